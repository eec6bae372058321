import { ViewModule as V } from "#core/enum/ViewModule";
import type { Samples } from "#core/view/samples";
import { switchTo } from "#utils/ui";

export default {
	/** In place of the city, whose HUD has no way back from here. */
	WORLD_MAP_VIEW: () => switchTo(V.WORLD_MAP_VIEW),
} satisfies Samples;
