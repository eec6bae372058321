/*
 * Makes the larger help window; its text scrolls within 772 by 486.
 */
import { helpWindow } from "./helpWindow";

export default helpWindow("common_help_middle_ui", [860, 600]);
