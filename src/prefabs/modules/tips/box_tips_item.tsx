/*
 * Gives the shared goods tip to BoxTipsItem, with the default ItemCell.
 */
import { BoxTipsItem } from "#modules/tips/BoxTipsItem";
import { goodsTips } from "./parts";

export default goodsTips(BoxTipsItem);
