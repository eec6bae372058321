/*
 * Opens the windows of the school and the city in chosen states, so that each can be looked at by
 * itself. The states build on the one child in the data who governs a city. `governorWith` puts
 * the changes on a new object that has this child as its prototype: methods and other fields still
 * come from the child, while the changed ones hide its own.
 */
import type { ChildData } from "#cache/child/ChildData";
import { showInSchool } from "#cache/child/panels";
import {
	CHILD_SKILL_PANEL_TYPE,
	CHILD_SECTION as Section,
	CHILD_PANEL_TYPE as Shown,
} from "#core/enum/ChildEnum";
import { REQUIREMENT_TYPE as Affair } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import type { Samples } from "#core/view/samples";
import { answer, needed } from "#core/view/samples";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { openView } from "#utils/ui";

/** The child who governs Luoyang. */
function governor(): ChildData {
	// The city opens its rules when it is first seen.
	void app.role.child.showCityGuide;
	return needed(
		app.role.child.childDataArr.find(({ governedCityId }) => governedCityId),
	);
}

/** A copy in another state; the child itself keeps its own. */
const governorWith = (state: Partial<ChildData>): ChildData =>
	Object.assign(Object.create(governor()), state);

/** The same, when all that is free has been used up. */
const spentGovernor = () =>
	governorWith({
		affairMap: new Map([
			...governor().affairMap,
			[Affair.ACTION, 0],
			[Affair.RESET_TIME, 0],
			[
				Affair.USE_TREASURE_TIMES,
				governor().getAffairVal(Affair.TOTAL_TREASURE_TIME),
			],
		]),
	});

/**
 * Called without achievements it gives an empty set, which shows the empty window.
 */
const winner = (...achievements: number[]) =>
	governorWith({ accomplishMap: new Set(achievements) });

/**
 * Waits for the answer to the opening of the school. A sample that changes the child afterwards
 * won't have its changes overwritten by that answer.
 */
async function openSchool(): Promise<ChildData> {
	const child = governor();
	openView(V.CHILD_SCHOOL_VIEW, child);
	await answer(P.S_2_C_GENERAL_SCHOOL_CHILD_INFO);
	return child;
}

/**
 * A key is the name of a view, with a dot and a state where there are several.
 */
export default {
	"CHILD_SCHOOL_VIEW.term": async () => {
		const data = await openSchool();
		showInSchool({
			type: Shown.RED_CHILD_SELECT_SKILL,
			panelType: CHILD_SKILL_PANEL_TYPE.CITY,
			data,
		});
	},
	"CHILD_SCHOOL_VIEW.governor": () => openSchool(),
	"CHILD_SCHOOL_VIEW.cities": async () => {
		const data = await openSchool();
		// Unlike the copies above, this changes the child itself, because the school shows that
		// one. The section has to be one before governing, or the panel would draw the governed
		// city and not the list.
		Object.assign(data, { section: Section.TEN, cityList: [24, 8, 3] });
		showInSchool({ type: Shown.CHILD_CITY, data });
	},
	CHILD_CITY_VIEW: () => openView(V.CHILD_CITY_VIEW, governor()),
	"CHILD_CITY_VIEW.spent": () => openView(V.CHILD_CITY_VIEW, spentGovernor()),
	// The farm is passed as the wanted affair, so its row shows the mark.
	CHILD_CITY_AFFAIRS_VIEW: () =>
		openView(V.CHILD_CITY_AFFAIRS_VIEW, governor(), Affair.FARM),
	"CHILD_CITY_AFFAIRS_VIEW.spent": () =>
		openView(V.CHILD_CITY_AFFAIRS_VIEW, spentGovernor()),
	CHILD_CITY_DIG_VIEW: () => openView(V.CHILD_CITY_DIG_VIEW, governor()),
	// The ids and values stand in for what a quarter would bring; no child is needed for this
	// window.
	CHILD_CITY_QUARTER_RESULT_VIEW: () =>
		openView(V.CHILD_CITY_QUARTER_RESULT_VIEW, [
			{ id: 55, value: 1 },
			{ id: 14, value: 14 },
			{ id: 10, value: 9 },
		]),
	CHILD_ACHIEVE_GET_VIEW: () =>
		openView(V.CHILD_ACHIEVE_GET_VIEW, [54, 57, 563]),
	CHILD_ACHIEVEMENT_VIEW: () =>
		openView(V.CHILD_ACHIEVEMENT_VIEW, winner(54, 57, 563)),
	"CHILD_ACHIEVEMENT_VIEW.empty": () =>
		openView(V.CHILD_ACHIEVEMENT_VIEW, winner()),
} satisfies Samples;
