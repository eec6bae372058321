/*
 * Gives the shared choice dialog the root name skin_box_ui and changes nothing else.
 */
import { ChoiceBox } from "../parts";

export default <ChoiceBox name="skin_box_ui" />;
