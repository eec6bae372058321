/*
 * Shows the shared seven star screen around the ring of boxes.
 */
import { boxRing, SevenStars } from "./sevenStars";

export default <SevenStars ring={boxRing} />;
