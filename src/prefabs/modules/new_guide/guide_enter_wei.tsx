/*
 * Gives `Splash` the country `wei` and its two lines.
 */
import { Splash } from "./splash";

export default (
	<Splash
		name="guide_enter_wei"
		country="wei"
		lines={["唯才是举", "志在千里"]}
	/>
);
