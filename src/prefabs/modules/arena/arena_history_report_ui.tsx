/*
 * Opens the shared battles window under the title for one's own reports.
 */
import { BattlesWindow } from "./battles";

export default <BattlesWindow title="我的战报" />;
