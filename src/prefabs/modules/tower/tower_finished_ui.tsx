/*
 * Shows the shared tower result popup under the title for success.
 */
import { TowerResult } from "./parts";

export default <TowerResult title="闯关成功" />;
