/*
 * Gives the shared choice dialog the root name stone_box_ui and changes nothing else.
 */
import { ChoiceBox } from "../parts";

export default <ChoiceBox name="stone_box_ui" />;
