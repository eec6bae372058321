/*
 * Brings the game into the state in which each view or tab can be shown, and opens it. Simple
 * entries open a view directly, while others first send requests and wait for the answers, because
 * the view needs a drilling general, a taken position or a free one. The helpers work on the role
 * that is loaded at the time of the call.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { ON_LAND } from "#cache/general/training";
import { CommonConfig } from "#core/config/CommonConfig";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { GeneralPosTypeEnum } from "#core/enum/GeneralEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { SWEEP_POP_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { answer, needed, type Samples, until } from "#core/view/samples";
import { BoundList } from "#engine/BoundList";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { openTabIfAllowed, openView } from "#utils/ui";

const ZHOU_CANG = 5;
/** Nobody has drilled him yet, whichever role has him. */
const LATECOMER = "周仓";
const { GENERAL } = GeneralPosTypeEnum;

/**
 * A function, not a constant, so that the list is read when a sample runs.
 */
const best = () => needed(app.role.general.allGenerals[0]);
/** One who still has much to gain. */
const pupil = () => needed(app.role.general.allGenerals[5]);
/**
 * Generals without a next_id are passed over, since the samples that use this need one who can
 * still advance.
 */
const ofQuality = (quality: number) =>
	needed(
		app.role.general.allGenerals.find(
			({ quality_type, next_id }) => quality_type === quality && next_id,
		),
	);

function openTab(tab: number, selected = best()): void {
	// Selected before the tab opens, so that the tab finds this general as the current one.
	app.role.general.selGeneralId = selected.id;
	openTabIfAllowed(tab);
}

/** The server refuses who drills already. */
async function drill({ id, isDrilling }: GeneralData): Promise<void> {
	// Without this return, a refused request would be followed by a wait for an answer to a
	// successful one.
	if (isDrilling) return;
	send(P.C_2_S_ADD_TRAIN_GENERAL, { general_id: id, style: ON_LAND });
	await answer(P.S_2_C_ADD_GENERAL_RES);
}

/** Opens the stage with a general on its first position. */
async function openStage() {
	const { allGenerals, stage } = app.role.general;
	const position = needed(stage?.inherit_cell[0]);
	// A general is appointed only if the first position is free, so samples can run one after
	// another. The search starts from the end of the list, which leaves the generals at its front
	// to the other samples where possible.
	if (!position.general_id) {
		const { id } = needed(
			allGenerals.findLast((one) => one.general_json?.pointType === GENERAL),
		);
		send(P.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_UP, {
			type: GENERAL,
			pos: 0,
			general_id: id,
		});
		await answer(P.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UP);
	}
	openTab(MOUDLE_TYPE.MOUDLE_GENERAL_POINT);
	// The tab's window may appear later than the call that opens it.
	await until(() => app.ui.getView(V.COMMON_VIEW));
	return position;
}

/** Nobody can be chosen for a position that is taken, or rests. */
async function vacate(pos: number): Promise<void> {
	const position = app.role.general.stage?.inherit_cell[pos];
	if (!position?.general_id) return;
	// Two steps are needed: removing the general starts a rest, and the second request ends it.
	// Each waits for its answer, since the rest can end only after it has begun.
	send(P.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN, { type: GENERAL, pos });
	await answer(P.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN);
	send(P.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_CD, { pos_type: GENERAL, pos });
	await answer(P.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_CD);
}

/**
 * A key names the view or tab, and a part after the dot names a variant of it. The satisfies
 * clause checks the entries against Samples while keeping their exact types.
 */
export default {
	GENERAL_GOT_NEW_VIEW: () => openView(V.GENERAL_GOT_NEW_VIEW, ZHOU_CANG),
	"tab14.drilling": async () => {
		await drill(pupil());
		openTab(MOUDLE_TYPE.MOUDLE_GENERAL_DRILL, pupil());
	},
	GENERAL_RAPID_DRILL_VIEW: async () => {
		const general = needed(
			app.role.general.allGenerals.find(({ name }) => name === LATECOMER),
		);
		await drill(general);
		openView(V.GENERAL_RAPID_DRILL_VIEW, general);
	},
	tab16: async () => {
		openTab(MOUDLE_TYPE.MOUDLE_GENERAL_RECRUIT);
		// Window, panel and data arrive one after another, so each is awaited in turn. Selecting
		// row 0 makes sense only once the list has data.
		const window = await until(() => app.ui.getView(V.COMMON_VIEW));
		const panel = await until(() => window.node.search("nodeRecruit"));
		const list = panel.part("list", BoundList);
		await until(() => list.data.length);
		list.select(0);
	},
	tab53: () => openTab(MOUDLE_TYPE.MOUDLE_GENERAL_FEAST),
	"tab53.ordinary": () => openTab(MOUDLE_TYPE.MOUDLE_GENERAL_FEAST, pupil()),
	GENERAL_FEAST_TIPS: () =>
		openView(
			V.GENERAL_FEAST_TIPS,
			best(),
			() => {},
			ConsumeTipEnum.ONE_KEY_REWARD_NEW,
		),
	GENERAL_INSIGHT_VIEW: () => openView(V.GENERAL_INSIGHT_VIEW, ofQuality(6)),
	"GENERAL_INSIGHT_VIEW.purple": () =>
		openView(V.GENERAL_INSIGHT_VIEW, ofQuality(5)),
	"GENERAL_INSIGHT_VIEW.last": () => openView(V.GENERAL_INSIGHT_VIEW, best()),
	GENERAL_SKILL_INFO_VIEW: () =>
		openView(
			V.GENERAL_SKILL_INFO_VIEW,
			{ skill_id: best().skill_id, skill_lvl: best().skill_level },
			best().id,
			best(),
		),
	GENERAL_SKILL_UPGRADE_VIEW: () =>
		openView(V.GENERAL_SKILL_UPGRADE_VIEW, best()),
	GENERAL_SWEEP_VIEW: () =>
		openView(
			V.GENERAL_SWEEP_VIEW,
			CommonConfig.COMMON_SKILL_BOOK_ID,
			SWEEP_POP_TYPE.SKILL_BOOK_TYPE,
		),
	GENERAL_POINT_STATE_VIEW: openStage,
	GENERAL_POINT_CHOOSE_GENERAL_VIEW: async () => {
		await openStage();
		// The second position, because openStage puts a general on the first.
		const pos = 1;
		await vacate(pos);
		openView(V.GENERAL_POINT_CHOOSE_GENERAL_VIEW, GENERAL, pos);
	},
	GENERAL_POINT_DOWN_GENERAL_VIEW: async () => {
		// openStage runs to its end first, so the view gets a position that has had a general put
		// on it.
		openView(V.GENERAL_POINT_DOWN_GENERAL_VIEW, await openStage());
	},
	SWORN_VIEW: () => openView(V.SWORN_VIEW, best().id),
	INSIGHT_VIEW: () => openView(V.INSIGHT_VIEW, ofQuality(3).id),
} satisfies Samples;
