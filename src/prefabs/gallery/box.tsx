export { default } from "../modules/common/message_box_ui";
