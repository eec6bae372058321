/*
 * Shows the shared tower result popup under the title #5197#.
 */
import { TowerResult } from "./parts";

export default <TowerResult title="#5197#" />;
