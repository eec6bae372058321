/*
 * Builds the shared goods tip around CommandTipsItem, keeping the default cell.
 */
import { CommandTipsItem } from "#modules/tips/CommandTipsItem";
import { goodsTips } from "./parts";

export default goodsTips(CommandTipsItem);
