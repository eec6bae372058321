/*
 * Builds the shared goods tip around EquipTipsItem, keeping the default cell.
 */
import { EquipTipsItem } from "#modules/tips/EquipTipsItem";
import { goodsTips } from "./parts";

export default goodsTips(EquipTipsItem);
