import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule } from "#core/enum/ViewModule";
import { clock } from "#engine/clock";
import { stage } from "#engine/Stage";
import { app } from "#framework/app";
import { GeneralListPanel } from "#modules/general/list/GeneralListPanel";
import type { Budget } from "./Budget";
import { timeOf } from "./Comparison";

const GENERALS = 200;
const FRAMES = 60;
/** In frames; the first opening waits for its files. */
const LONGEST_OPENING = 3000;
/** A brisk flick: a new row every third frame. */
const SCROLL_A_FRAME = 30;

/** No role may have so many, so only the client gets them. */
function fillRoster(): void {
	const { general } = app.role;
	const [model] = general.allGenerals;
	for (const id of app.staticData.general.generalMap.keys())
		if (
			model &&
			general.allGenerals.length < GENERALS &&
			!general.getGeneralById(id)
		)
			general.addGeneral({
				...model,
				id,
				name: "",
				skill_id: model.skill_id,
				general_skin_id: 0,
			});
}

function frame(): void {
	clock.frame(1 / 60);
	stage.draw();
}

/** Opens the window anew, and returns its list as soon as that has been drawn. */
async function openRoster() {
	fillRoster();
	app.ui.hideAll();
	const start = performance.now();
	app.ui.showMoudle(MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL, null, null);
	for (let i = 0; i < LONGEST_OPENING; i++) {
		await new Promise((goOn) => setTimeout(goOn));
		clock.frame(1 / 60);
		const window = app.ui.getView(ViewModule.COMMON_VIEW);
		const list = window?.node.getBelow(GeneralListPanel)?.svGeneralList;
		if (!list?.rows.size) continue;
		stage.draw();
		return { list, time: performance.now() - start };
	}
	throw new Error("the roster has not opened");
}

export default [
	{
		name: `a roster of ${GENERALS} generals opened and drawn`,
		limit: 50,
		run: async () => (await openRoster()).time,
	},
	{
		name: "a frame in which it scrolls",
		limit: 4,
		async run() {
			const { list } = await openRoster();
			const time = timeOf(() => {
				for (let i = 0; i < FRAMES; i++) {
					list.scrollY += SCROLL_A_FRAME;
					frame();
				}
			});
			return time / FRAMES;
		},
	},
] satisfies Budget[];
