/*
 * Gives `Splash` the country `wu` and its two lines.
 */
import { Splash } from "./splash";

export default (
	<Splash name="guide_enter_wu" country="wu" lines={["坐断东南", "虎踞江东"]} />
);
