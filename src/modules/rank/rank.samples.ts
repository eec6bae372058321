/*
 * Samples that open the ranking window and switch it to the tab whose toggle bears the given name.
 */
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import type { Samples } from "#core/view/samples";
import { needed, until } from "#core/view/samples";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { openTabIfAllowed } from "#utils/ui";
import { RankView } from "./RankView";

/** Opens the rankings on one of their tabs. */
const ranking = (button: string) => async () => {
	openTabIfAllowed(MOUDLE_TYPE.MODULE_RANK);
	// The window hides its rows until an answer is drawn, so an active first row means that the
	// ranking has arrived and the tabs can be used.
	const row = await until(() => {
		const first = app.ui.getView(V.COMMON_VIEW)?.node.search("row0");
		return first?.active && first;
	});
	needed(row.getAbove(RankView)?.node.search(button)?.get(Toggle)).check();
};

export default {
	"tab30.attack": ranking("beat_btn"),
	"tab30.legions": ranking("legion_btn"),
} satisfies Samples;
