/*
 * Seats generals on positions and raises each to the least quality, level and reincarnations of
 * the role's top generals, keeping his own values in `beforeStage` until he is taken down. The
 * feature state holds the stage level and the positions, which `positionsOf` fills in as the
 * role's level opens them. Seating saves his values, raises him through `become` and then writes
 * his new id into the position; taking him down clears the position first and then gives the saved
 * values back. The stage level itself is bought by upgrades and feeds attack and defense effects
 * for all generals.
 */
import {
	GeneralTypeEnum,
	GeneralAppointStageEnum as Raise,
} from "#core/enum/GeneralEnum";
import { EFFECT_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { MAX_TOP_GENERAL, restPrice } from "#rules/trainingRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import { secondsUntil } from "../../gameTime";
import { goodsOf } from "../../goods";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { changeGeneralId, sendBonds } from "./changes";
import { endDrill } from "./drills";
import { type GeneralRecord, influenceGenerals } from "./influences";
import { generalRow, type Member } from "./Member";
import { sendPower } from "./power";
import { memberOf, membersOf } from "./roster";
import { effectsForAll, recordOf } from "./values";

/**
 * Sent as `stage_lvl` while the role is below the `cityLv` of row 0.
 */
const NOT_ACTIVE = -1;
/**
 * The lowest `qualityType` that `purpleCount` takes in.
 */
const PURPLE = 6;
/** Seconds that a position rests after its general has left. */
const REST = 8 * 3600;
/** A role with a past could still raise its stage so often. */
const PAST_LAG = 4;

/**
 * `type` and `pos` together identify a position, so no two entries may share both.
 */
interface Position {
	readonly type: number;
	/**
	 * Counted from 0, whereas the table counts from 1.
	 */
	readonly pos: number;
	/**
	 * 0 while the position is empty. Otherwise it is the id that the general has on the stage,
	 * which can differ from the one in his `beforeStage`.
	 */
	general_id: number;
	/** Server seconds at which its rest ends. */
	cd_time: number;
}

/** The appointment stage. A general on one of its positions is as high as the least of the five top generals. */
export const stage = new Feature("appointment stage", {
	fresh: () => ({ level: 0, positions: [] as Position[] }),
});

/**
 * Undefined beyond the last level, so callers either fall back to 0 or take it as the end of the
 * upgrades.
 */
const levelRow = (level: number) =>
	table("PointGeneralLvUp").PointGeneralLvUp[level];

const levelOf = (role: Role) =>
	role.level >= (levelRow(0)?.cityLv ?? 0) ? stage.of(role).level : NOT_ACTIVE;

stage.describe((role) => ({ point_level: stage.of(role).level }));

// Rows count from 0, so with 8 rows reached the highest is 7, and the lag of 4 leaves the stage at
// level 3. With five rows or fewer it stays at 0.
stage.past((role) => {
	const reached = Object.values(
		table("PointGeneralLvUp").PointGeneralLvUp,
	).filter(({ cityLv }) => cityLv <= role.level);
	if (!reached.length) return;
	stage.of(role).level = Math.max(0, reached.length - 1 - PAST_LAG);
	role.gain({ type: Kind.JIU_XI, num: 5 });
});

influenceGenerals("appointment stage", {
	// The table's numbers are divided by 100 here: 250 becomes an effect value of 2.5.
	forAll: (role) => {
		const row = levelRow(stage.of(role).level);
		return [
			{
				effectType: EFFECT_TYPE.ALL_ATTACK_PERCENT,
				value: (row?.effectAttack ?? 0) / 100,
			},
			{
				effectType: EFFECT_TYPE.ALL_DEFENSE_PERCENT,
				value: (row?.effectDefense ?? 0) / 100,
			},
		];
	},
	power: (role) => ({
		appointmentRate: (levelRow(stage.of(role).level)?.effectAttack ?? 0) / 100,
	}),
	// True from the appointment until the general is taken down, since `beforeStage` exists just
	// for that time.
	holds: (_, { beforeStage }) => !!beforeStage,
	// Keeps the position pointing at a general whose id changes while he is seated. The saved id
	// moves along too, or he would fall back to his former id on leaving.
	follow: (role, from, to) => {
		const position = stage
			.of(role)
			.positions.find(({ general_id }) => general_id === from);
		if (!position) return;
		position.general_id = to;
		// A child goes on with its upbringing meanwhile.
		const seated = memberOf(role, to)?.beforeStage;
		if (seated) seated.id = to;
		role.sendAll(stageInfo(role));
	},
});

/** The positions that the role's level has opened. */
function positionsOf(role: Role): Position[] {
	// Positions are added when first asked for and stay in the state afterwards, so a general and
	// a rest time survive later calls. The check by `type` and `pos` keeps repeated calls from
	// adding duplicates.
	const { Generals, Counsellors } = table("InheritActivation");
	const { positions } = stage.of(role);
	for (const { type, ActivationPos } of Object.values({
		...Generals,
		...Counsellors,
	}))
		for (const { pos: place, level } of ActivationPos) {
			// The table's place 1 is stored as `pos` 0.
			const pos = place - 1;
			const isKnown = positions.some(
				(one) => one.type === type && one.pos === pos,
			);
			if (level <= role.level && !isKnown)
				positions.push({ type, pos, general_id: 0, cd_time: 0 });
		}
	return positions;
}

const positionAt = (role: Role, type: number, pos: number) =>
	positionsOf(role).find((one) => one.type === type && one.pos === pos);

function positionRecord(role: Role, position: Position) {
	const { general_id } = position;
	// Without a `beforeStage` the old id falls back to the position's own `general_id` and the old
	// level to 0.
	const { id = general_id, level = 0 } =
		memberOf(role, general_id)?.beforeStage ?? {};
	return { ...position, old_general_id: id, old_level: level };
}

/**
 * Seated generals are left out, because their raised levels would otherwise feed back into the
 * measure by which others are raised. The filter makes a new array, so sorting it leaves the
 * roster's order alone.
 */
const topGenerals = (role: Role) =>
	membersOf(role)
		.filter(({ beforeStage }) => !beforeStage)
		.sort((a, b) => b.level - a.level)
		.slice(0, MAX_TOP_GENERAL);

const qualityOf = ({ id }: Member) => generalRow(id).qualityType;

/** What all the top generals have. */
const leastOf = (role: Role, value: (member: Member) => number) =>
	Math.min(...topGenerals(role).map(value));

/** Nobody counts by what the stage itself has made of him. */
const purpleCount = (role: Role) =>
	membersOf(role).filter(
		({ id, beforeStage }) =>
			generalRow(beforeStage?.id ?? id).qualityType >= PURPLE,
	).length;

/** Whom he would become by insights, up to a quality. A child's belongs to its upbringing. */
function raisedTo(quality: number, id: number): number {
	// Follows `nextId` step by step and stops before the first form above the limit. With a limit
	// of 6 and forms of quality 4, 5, 6 and 7, a general at 4 ends as the form at 6. One without a
	// next form, or of a type from `BOY_GENERAL` up, keeps his id.
	const { nextId, type } = generalRow(id);
	return nextId &&
		type < GeneralTypeEnum.BOY_GENERAL &&
		generalRow(nextId).qualityType <= quality
		? raisedTo(quality, nextId)
		: id;
}

function become(
	role: Role,
	member: Member,
	{ id = member.id, ...values }: NonNullable<Member["beforeStage"]>,
): void {
	// Level, exp and reincarnations are in place before the id changes, so the calls below already
	// work on the new values. A missing id means that he keeps the one he has.
	Object.assign(member, values);
	if (id === member.id) sendBonds(role, id);
	else changeGeneralId(role, member, id);
}

function stageInfo(role: Role): Reply {
	// Reckoned once and handed to each `recordOf`, which would otherwise gather these effects
	// again for every top general.
	const forAll = effectsForAll(role);
	const records = topGenerals(role).map((member) =>
		recordOf(role, member, forAll),
	);
	const least = (field: keyof GeneralRecord) =>
		Math.min(...records.map((record) => Number(record[field])));
	return reply(P.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY, {
		stage_lvl: levelOf(role),
		pur_gen_num: purpleCount(role),
		base_general_cell: topGenerals(role).map(({ id }, pos) => ({
			pos,
			general_id: id,
		})),
		inherit_cell: positionsOf(role).map((one) => positionRecord(role, one)),
		quality: leastOf(role, qualityOf),
		level: least("level"),
		reincarnation_times: least("reincarnation_times"),
		leader: least("leader"),
		attack: least("attack"),
		mental: least("mental"),
		tavern_soldiers: least("tavern_add_soldier_num"),
		navl_lvl: least("navy_level"),
	});
}

stage.on(P.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY, stageInfo);

stage.on(
	P.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_UP,
	(role, { type, pos, general_id }) => {
		const position = positionAt(role, type, pos);
		const member = memberOf(role, general_id);
		// The position must be open, empty and past its rest.
		if (
			!position ||
			position.general_id ||
			position.cd_time > clock.serverUTCTime
		)
			return undefined;
		// An unseated general outside the top list means that the list is full, so the minimums
		// below have values to compare.
		if (!member || member.beforeStage || topGenerals(role).includes(member))
			return undefined;
		if (generalRow(general_id).pointType !== type) return undefined;
		endDrill(role, member);
		// Read after `endDrill`, so whatever that changes in him belongs to the saved values.
		const { level, exp, reincarnations } = member;
		member.beforeStage = { id: general_id, level, exp, reincarnations };
		// The maximum keeps him from losing what he already has: with 3 reincarnations against a
		// least of 2 he stays at 3. The arguments are worked out before `become` alters him.
		become(role, member, {
			id: raisedTo(leastOf(role, qualityOf), general_id),
			level: Math.max(
				level,
				leastOf(role, (top) => top.level),
			),
			exp,
			reincarnations: Math.max(
				reincarnations,
				leastOf(role, (top) => top.reincarnations),
			),
		});
		// Written after `become`, because only then does `member.id` hold the raised id.
		position.general_id = member.id;
		return reply(P.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UP, {
			inherit_cell: positionRecord(role, position),
			general_info: recordOf(role, member),
		});
	},
);

stage.on(
	P.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN,
	(role, { type, pos }) => {
		const position = positionAt(role, type, pos);
		const member = position && memberOf(role, position.general_id);
		if (!position || !member?.beforeStage) return undefined;
		// Both are taken out first: the id is about to change back, and `beforeStage` is deleted
		// from the member.
		const { id: old_general_id, beforeStage } = member;
		delete member.beforeStage;
		// Emptied before `become`, so a change of his id finds no position in `follow` and cannot
		// seat him again.
		position.general_id = 0;
		// Whole seconds: at 1000.7 the rest ends at 1000 + 28800 = 29800.
		position.cd_time = Math.floor(clock.serverUTCTime) + REST;
		become(role, member, beforeStage);
		return reply(P.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN, {
			pos,
			pos_type: type,
			old_general_id,
			cd_time: position.cd_time,
			general_info: recordOf(role, member),
		});
	},
);

stage.on(
	P.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_CD,
	(role, { pos_type, pos }) => {
		const position = positionAt(role, pos_type, pos);
		if (!position) return undefined;
		const price = restPrice(secondsUntil(position.cd_time));
		// If the gold is lacking, the rest stays as it was and the reply repeats its end.
		if (role.payGold(price)) position.cd_time = 0;
		return reply(P.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_CD, {
			pos_type,
			pos,
			cd_time: position.cd_time,
		});
	},
);

stage.on(P.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE, (role) => {
	const state = stage.of(role);
	const next = levelRow(state.level + 1);
	// The last level, a low role level or too few purple generals get no answer, while a lack of
	// goods is answered with `ITEM_NOT_ENOUGH`.
	if (!next || role.level < next.cityLv || purpleCount(role) < next.purpleNum)
		return undefined;
	const isPaid = role.pay(...goodsOf(next.Reward));
	if (isPaid) state.level++;
	sendPower(role);
	return reply(P.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE, {
		ret: isPaid ? Raise.SUCCESS : Raise.ITEM_NOT_ENOUGH,
		level: state.level,
	});
});
