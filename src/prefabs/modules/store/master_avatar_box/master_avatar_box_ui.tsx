/*
 * Gives the shared choice dialog the root name master_avatar_box_ui and changes nothing else.
 */
import { ChoiceBox } from "../parts";

export default <ChoiceBox name="master_avatar_box_ui" />;
