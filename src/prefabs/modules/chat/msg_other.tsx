/*
 * Builds the `ChatMsgOtherItem` row, with its portrait at the left.
 */
import { ChatMsgOtherItem } from "#modules/chat/ChatMsgOtherItem";
import { speechRow } from "./rows";

export default speechRow(ChatMsgOtherItem, "msg_other", 1);
