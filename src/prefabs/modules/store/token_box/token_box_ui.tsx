/*
 * Gives the shared choice dialog the root name token_box_ui and changes nothing else.
 */
import { ChoiceBox } from "../parts";

export default <ChoiceBox name="token_box_ui" />;
