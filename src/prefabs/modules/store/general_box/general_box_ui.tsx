/*
 * Gives the shared choice dialog the root name general_box_ui and changes nothing else.
 */
import { ChoiceBox } from "../parts";

export default <ChoiceBox name="general_box_ui" />;
