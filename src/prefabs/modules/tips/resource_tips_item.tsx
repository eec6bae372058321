/*
 * Builds the shared goods tip around ResouseTipsItem, keeping the default cell.
 */
import { ResouseTipsItem } from "#modules/tips/ResouseTipsItem";
import { goodsTips } from "./parts";

export default goodsTips(ResouseTipsItem);
