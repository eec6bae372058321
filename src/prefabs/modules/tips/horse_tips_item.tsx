/*
 * Builds the shared goods tip around HorseTipsItem, keeping the default cell.
 */
import { HorseTipsItem } from "#modules/tips/HorseTipsItem";
import { goodsTips } from "./parts";

export default goodsTips(HorseTipsItem);
