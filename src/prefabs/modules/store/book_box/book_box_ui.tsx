/*
 * Gives the shared choice box the name book_box_ui.
 */
import { ChoiceBox } from "../parts";

export default <ChoiceBox name="book_box_ui" />;
