/*
 * Puts WifeTipsItem in the goods tip, with PortraitCell replacing ItemCell.
 */
import { PortraitCell } from "#core/look/PortraitCell";
import { WifeTipsItem } from "#modules/tips/BeautyTipsItem";
import { goodsTips } from "./parts";

export default goodsTips(WifeTipsItem, PortraitCell);
