/*
 * Lays out one name in the two-column list of first achievers.
 */
import { ListText } from "#look/texts";
import { FirstPassItem } from "#modules/supremacy/FirstPassItem";

export default (
	<FirstPassItem name="supremacy_first_pass_item" size={[280, 34]}>
		<ListText name="name" />
	</FirstPassItem>
);
