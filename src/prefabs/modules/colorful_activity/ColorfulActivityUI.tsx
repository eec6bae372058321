/*
 * Sets up the festival's activity screen from the shared screen, entry and resource bar.
 */
import { ColorfulActivityUI } from "#modules/colorful_activity/ColorfulActivityUI";
import { ActivityScreen, entry, resourceBar } from "../activity/parts";

export default (
	<ColorfulActivityUI name="ColorfulActivityUI" entry={entry}>
		<ActivityScreen title="盛典" />
		{resourceBar}
	</ColorfulActivityUI>
);
