/*
 * Makes the smaller help window; its text scrolls within 552 by 346.
 */
import { helpWindow } from "./helpWindow";

export default helpWindow("common_help_small_ui", [640, 460]);
