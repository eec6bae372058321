/*
 * Builds the shared goods tip around MaterialTipsItem, keeping the default cell.
 */
import { MaterialTipsItem } from "#modules/tips/MaterialTipsItem";
import { goodsTips } from "./parts";

export default goodsTips(MaterialTipsItem);
