/*
 * Opens the drill windows as samples, keyed by the window's name and, after a dot, by the state to
 * be shown. Each sample first awaits drilled(), which waits for a child with drill data, asks the
 * server for its records and returns after the answer. Samples that alter the cached child do so
 * after that and before they open the window, so the late answer cannot undo the change and the
 * window draws the altered state.
 */
import type { ChildData } from "#cache/child/ChildData";
import {
	CHILD_ACHIEVE_ITEM_TYPE,
	CHILD_SECTION as Section,
	CHILD_PURPLE_TRAIN_TYPE as Subject,
} from "#core/enum/ChildEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { answer, needed, type Samples, until } from "#core/view/samples";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { achievementOf } from "#modules/child/achievements/achievement";
import { askForChild } from "#modules/child/SchoolPanel";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { openView } from "#utils/ui";
import { askForDrill } from "./askForDrill";

/** The child under drill as the server has it, whatever another sample has made of it. */
async function drilled(): Promise<ChildData> {
	const child = await until(() =>
		app.role.child.childDataArr.find(({ purpleData }) => purpleData),
	);
	askForChild(child);
	askForDrill(child);
	await answer(P.S_2_C_PURPLE_CHILD_POLITICS_INFO);
	return child;
}

export default {
	CHILD_PURPLE_VIEW: async () => openView(V.CHILD_PURPLE_VIEW, await drilled()),
	"CHILD_PURPLE_VIEW.achievement": async () => {
		const child = await drilled();
		const [won] = child.digAchievements;
		openView(V.CHILD_PURPLE_VIEW, child);
		// The window has to exist before the event goes out, as it is the window that shows the
		// achievement.
		await until(() => app.ui.getView(V.CHILD_PURPLE_VIEW));
		events.emit(EventEnum.CHILD_PURPLE_SHOW_ACHIEVE, {
			status: true,
			data: achievementOf(needed(won), CHILD_ACHIEVE_ITEM_TYPE.PURPLE),
		});
	},
	"CHILD_PURPLE_VIEW.first": async () => {
		const child = await drilled();
		Object.assign(child, { rebuildSign: 0 });
		openView(V.CHILD_PURPLE_VIEW, child);
	},
	"CHILD_PURPLE_VIEW.finished": async () => {
		const child = await drilled();
		const drill = needed(child.purpleData);
		Object.assign(child, { section: Section.FOURTEEN, weaponId: 102 });
		// The cooldown ends later than the server's present time, so it is still running when the
		// window draws. The child needs a weapon for this, hence the weaponId above.
		Object.assign(drill, {
			trainTotalNum: 50,
			weaponCd: clock.serverUTCTime + 50_000,
		});
		openView(V.CHILD_PURPLE_VIEW, child);
	},
	CHILD_PURPLE_TRAIN_VIEW: async () =>
		openView(V.CHILD_PURPLE_TRAIN_VIEW, await drilled(), Subject.STRENGTH),
	CHILD_PURPLE_DIG_VIEW: async () => {
		const child = await drilled();
		Object.assign(needed(child.purpleData), { skillIds: [31, 32, 33, 34, 35] });
		openView(V.CHILD_PURPLE_DIG_VIEW, child);
	},
	CHILD_PURPLE_WEAPON_SELECT_VIEW: async () =>
		openView(
			V.CHILD_PURPLE_WEAPON_SELECT_VIEW,
			await drilled(),
			[31, 32, 33, 34],
		),
} satisfies Samples;
