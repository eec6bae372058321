/*
 * Opens the shared battles window under the title for the top duels.
 */
import { BattlesWindow } from "./battles";

export default <BattlesWindow title="巅峰对决" />;
