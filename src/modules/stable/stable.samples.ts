/*
 * Brings the stable views into states worth looking at, by opening them and pressing through a
 * list of paths.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { type Samples, until } from "#core/view/samples";
import { Button } from "#engine/Button";
import { app } from "#framework/app";
import { openView } from "#utils/ui";

/**
 * Waits for each node before going on, since a press may first have to create the next one. A node
 * without a Button is merely waited for.
 */
async function press(...paths: string[]) {
	openView(V.STABLE_VIEW);
	const { node } = await until(() => app.ui.getView(V.STABLE_VIEW));
	for (const path of paths) {
		const button = await until(() => node.find(`screen/body/${path}`));
		button.get(Button)?.click();
	}
}

const horse = (index: number) => `StableSelPanel/body/content/listItem${index}`;

export default {
	"STABLE_VIEW.picker": () => press("btnHorse", horse(2), "values/toShow"),
	"STABLE_VIEW.forage": () => press("btnHorse", horse(0), "actions/btnEat"),
	STABLE_HORSE_VIEW: () => openView(V.STABLE_HORSE_VIEW, 1),
} satisfies Samples;
