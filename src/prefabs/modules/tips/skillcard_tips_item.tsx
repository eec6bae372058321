/*
 * Uses GoodsTipsItem to fill the goods tip, with the default cell.
 */
import { GoodsTipsItem } from "#modules/tips/GoodsTipsItem";
import { goodsTips } from "./parts";

export default goodsTips(GoodsTipsItem);
