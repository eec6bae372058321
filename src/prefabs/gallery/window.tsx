export { default } from "../modules/common/common_window_ui";
