/*
 * Builds the `ChatMsgMyItem` row, mirrored with its portrait at the right.
 */
import { ChatMsgMyItem } from "#modules/chat/ChatMsgMyItem";
import { speechRow } from "./rows";

export default speechRow(ChatMsgMyItem, "msg_self", -1);
