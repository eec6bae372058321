/*
 * Gives `Splash` the country `shu` and its two lines.
 */
import { Splash } from "./splash";

export default (
	<Splash
		name="guide_enter_shu"
		country="shu"
		lines={["仁义为本", "共扶汉室"]}
	/>
);
