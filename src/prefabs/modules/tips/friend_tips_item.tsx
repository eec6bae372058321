/*
 * Puts FriendTipsItem in the goods tip, with PortraitCell replacing ItemCell.
 */
import { PortraitCell } from "#core/look/PortraitCell";
import { FriendTipsItem } from "#modules/tips/BeautyTipsItem";
import { goodsTips } from "./parts";

export default goodsTips(FriendTipsItem, PortraitCell);
