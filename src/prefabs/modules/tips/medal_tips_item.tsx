/*
 * Builds the shared goods tip around MedalTipsItem, keeping the default cell.
 */
import { MedalTipsItem } from "#modules/tips/MedalTipsItem";
import { goodsTips } from "./parts";

export default goodsTips(MedalTipsItem);
