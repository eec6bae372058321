/*
 * Hands the goods tip to GeneralTipsItem and keeps the plain ItemCell.
 */
import { GeneralTipsItem } from "#modules/tips/GeneralTipsItem";
import { goodsTips } from "./parts";

export default goodsTips(GeneralTipsItem);
