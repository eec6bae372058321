import { ChatMsgPlayerItem } from "./ChatMsgPlayerItem";

/** What the player himself has said. */
export class ChatMsgMyItem extends ChatMsgPlayerItem {}
