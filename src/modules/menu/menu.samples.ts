/*
 * Gives a way to bring three views on screen: two come with the city, one by showing a text.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import type { Samples } from "#core/view/samples";
import { app } from "#framework/app";
import { switchTo } from "#utils/ui";

export default {
	MENU_VIEW: () => switchTo(V.MAIN_CITY_VIEW),
	RIGHT_TOP_BAR_VIEW: () => switchTo(V.MAIN_CITY_VIEW),
	TOP_LANTERN_BAR_UI: () => app.ui.ShowLanternTxt("百战老将攻克虎牢关！"),
} satisfies Samples;
