/*
 * Shows the shared seven star screen around the wheel instead of the boxes.
 */
import { SevenStars, wheelRing } from "./sevenStars";

export default <SevenStars ring={wheelRing} />;
