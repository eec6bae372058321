/*
 * Fills the roster on the client and hands its tab to `listBudgets`, which times opening and
 * scrolling. The filling comes before each opening, but adds nothing once the number is reached.
 */
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { app } from "#framework/app";
import { GeneralListPanel } from "#modules/general/list/GeneralListPanel";
import { listBudgets } from "./listBudgets";

const GENERALS = 200;

/** No role may have so many, so only the client gets them. */
function fillRoster(): void {
	const { general } = app.role;
	// The first general is the pattern for the added ones; an empty roster stays empty.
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

export default listBudgets({
	name: `a roster of ${GENERALS} generals`,
	tab: MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL,
	fill: fillRoster,
	// Gives undefined until the panel is there, which keeps the opening waiting.
	listIn: (window) => window.getBelow(GeneralListPanel)?.svGeneralList,
});
