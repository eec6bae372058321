/*
 * Opens the pass and switches to its second toggle, the daily tasks, waiting first until the view
 * exists because the toggles belong to it.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { type Samples, until } from "#core/view/samples";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { openView } from "#utils/ui";

export default {
	"EMPEROR_EDICT_VIEW.tasks": async () => {
		openView(V.EMPEROR_EDICT_VIEW);
		const { node } = await until(() => app.ui.getView(V.EMPEROR_EDICT_VIEW));
		node.part("screen/body/btn_group", ToggleGroup).toggles[1]?.check();
	},
} satisfies Samples;
