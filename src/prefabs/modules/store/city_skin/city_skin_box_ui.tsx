/*
 * Gives the shared choice box the name city_skin_box_ui.
 */
import { ChoiceBox } from "../parts";

export default <ChoiceBox name="city_skin_box_ui" />;
