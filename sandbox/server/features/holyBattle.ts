/*
 * Lets a role fight lists of guards, one for the day and one for the week, and rewards tasks for
 * the number beaten. What is stored is just the places of beaten guards and the tasks already
 * paid; guards alive, progress and blessings are worked out from these and the tables whenever
 * they are needed. Beaten guards of the week strengthen the role's army in later fights. Both
 * handlers check a request against this derived state before they change a round.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { ReportFieldTypeEnum } from "#core/enum/BattleReportEnum";
import {
	EHolyBattleDayWeek,
	EHolyBattleGuardType as GuardType,
	HolyTaskState,
} from "#core/enum/HolyBattleEnum";
import { EFFECT_TYPE } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { endOfWeek } from "#rules/tournamentRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../Feature";
import { strengthened } from "../fight/Army";
import { fight } from "../fight/fight";
import { fairArmy } from "../fight/foes";
import { goodsOf } from "../goods";
import { type Reply, reply } from "../Reply";
import type { Role } from "../Role";
import { armyOf } from "./generals/army";

const { DAY, WEEK } = EHolyBattleDayWeek;
const GUARDS_AN_ARMY = 5;
/** What a beaten demon adds to the attack, and a beaten stone guard to the defence. */
const BLESSING = 0.1;
const REFUSED = 1;

/** What a role has done in the present day or week. */
const newRound = () => ({
	/** Places in the list of guards. */
	beaten: [] as number[],
	/** Tasks whose reward has been taken. */
	taken: [] as number[],
});

/** Guards as strong as the role, renewed every day or every week. Their fights cost no soldiers. */
export const holyBattle = new Feature("holy battle", {
	fresh: () => ({
		/** When the week of the round ends, in milliseconds. */
		week: 0,
		weekly: newRound(),
	}),
	today: () => ({ daily: newRound() }),
});

/**
 * Returns the live round, so that callers can push into it. The weekly round is replaced at the
 * first call after the week's end has changed; a new role's 0 matches no week, so it gets a new
 * round too. Beaten guards and taken tasks are thus cleared together.
 */
function roundOf(role: Role, dayWeek: number) {
	const state = holyBattle.of(role);
	const week = endOfWeek(clock.date);
	if (state.week !== week) Object.assign(state, { week, weekly: newRound() });
	return dayWeek === DAY ? state.daily : state.weekly;
}

function guardsOf(role: Role, dayWeek: number) {
	const enemies = Object.values(table("HolyBattleEnemy").HolyBattleEnemy);
	const { beaten } = roundOf(role, dayWeek);
	// The filter comes before the numbering, so a place counts within its own list: place 0 of the
	// day and place 0 of the week are different guards. The client's `index` and the numbers in
	// `beaten` both rely on this order of the table.
	return Object.values(table("HolyBattleMap").HolyBattleMap)
		.filter((place) => place.dayWeek === dayWeek)
		.map(({ guardType }, index) => ({
			enemyId:
				enemies.find(
					(row) => row.dayWeek === dayWeek && row.guardType === guardType,
				)?.ident ?? 0,
			guardType,
			alive: Number(!beaten.includes(index)),
		}));
}

/** Of type 0, all guards count. */
const countBeaten = (role: Role, dayWeek: number, type: number) =>
	guardsOf(role, dayWeek).filter(
		({ alive, guardType }) => !alive && (!type || guardType === type),
	).length;

/**
 * Only guards of the week count, but the blessing also holds in fights against those of the day.
 * Two beaten demons give 0.1 * 2 = 0.2, so the attack is multiplied by 1.2.
 */
const blessingOf = (role: Role, type: number) =>
	BLESSING * countBeaten(role, WEEK, type);

const tasksOf = (role: Role) =>
	Object.values(table("HolyBattleTask").HolyBattleTask).map(
		({ ident, dayWeek, guardType, num }) => {
			const progress = countBeaten(role, dayWeek, guardType);
			// For a task that asks for 3 guards, 2 beaten leave it open and 3 reach it. A reward
			// already taken overrides both.
			const open = progress < num ? HolyTaskState.OPEN : HolyTaskState.REACHED;
			return {
				ident,
				progress,
				state: roundOf(role, dayWeek).taken.includes(ident)
					? HolyTaskState.TAKEN
					: open,
			};
		},
	);

const progressRecords = (role: Role): Reply[] => [
	reply(P.S_2_C_HOLY_BATTLE_TASK_INFO, { tasks: tasksOf(role) }),
	reply(P.S_2_C_HOLY_BATTLE_FIGHT_EFFECT_INFO, {
		effects: [
			{
				effectType: EFFECT_TYPE.ALL_ATTACK_PERCENT,
				effectValue: blessingOf(role, GuardType.DEMON),
			},
			{
				effectType: EFFECT_TYPE.ALL_DEFENSE_PERCENT,
				effectValue: blessingOf(role, GuardType.STONE),
			},
		].filter(({ effectValue }) => effectValue > 0),
	}),
];

const records = (role: Role): Reply[] => [
	...progressRecords(role),
	reply(P.S_2_C_HOLY_BATTLE_INFO, {
		dayGuards: guardsOf(role, DAY),
		weekGuards: guardsOf(role, WEEK),
	}),
];

holyBattle.on(P.C_2_S_HOLY_BATTLE_INFO, records);

holyBattle.on(P.C_2_S_HOLY_BATTLE_ATTACK_GUARD, (role, { dayWeek, index }) => {
	const { level } = role;
	const guard = guardsOf(role, dayWeek)[index];
	const row =
		guard?.alive && table("HolyBattleEnemy").HolyBattleEnemy[guard.enemyId];
	// `ret` tells whether the attack was accepted, not whether it was won: a lost fight gives 0
	// with `alive` 1.
	const result = (ret: number, alive: number, reportId = "") =>
		reply(P.S_2_C_HOLY_BATTLE_ATTACK_GUARD, {
			ret,
			dayWeek,
			index,
			alive,
			reportId,
		});
	// `row` is falsy for a place outside the list, a guard already beaten or an enemy without a
	// row, so none of them can be fought.
	if (!row || level < CommonConfig.HOLY_BATTLE_OPEN_LEVEL)
		return result(REFUSED, guard?.alive ?? 0);

	const army = strengthened(
		armyOf(role),
		1 + blessingOf(role, GuardType.DEMON),
		1 + blessingOf(role, GuardType.STONE),
	);
	const generals = Array<number>(GUARDS_AN_ARMY).fill(row.generalId);
	// The foe takes the role's own level, and its five generals are all the same one.
	const foe = fairArmy(
		{ name: row.name, level, generals },
		{ soldiers: row.strength },
	);
	const { isWon, rewards, reportId } = fight(role.game, army, foe, {
		fieldType: ReportFieldTypeEnum.PVE,
		rewards: (outcome) => (outcome.isWon ? goodsOf(row.Reward) : []),
	});
	role.gain(...rewards);
	// Must come before the progress records below, which then already count this guard. A defeat
	// leaves the guard alive for another try.
	if (isWon) roundOf(role, dayWeek).beaten.push(index);
	role.did("fight a holy battle");
	return [...progressRecords(role), result(0, Number(!isWon), reportId)];
});

holyBattle.on(P.C_2_S_HOLY_BATTLE_GET_REWARD, (role, { rewardType, ident }) => {
	const row = table("HolyBattleTask").HolyBattleTask[ident];
	const task = tasksOf(role).find((one) => one.ident === ident);
	// A reward already taken is refused as well, because its state is no longer REACHED. The
	// refusal carries the present progress along.
	if (rewardType !== 0 || !row || task?.state !== HolyTaskState.REACHED)
		return [
			...progressRecords(role),
			reply(P.S_2_C_HOLY_BATTLE_GET_REWARD, {
				ret: REFUSED,
				rewardType,
				ident,
			}),
		];
	// Noted in the round of the task's own day or week, where `tasksOf` looks it up; without this
	// the same reward could be taken again.
	roundOf(role, row.dayWeek).taken.push(ident);
	role.gain(...goodsOf(row.Reward));
	return reply(P.S_2_C_HOLY_BATTLE_GET_REWARD, { ret: 0, rewardType, ident });
});

declare module "#sandbox/server/deeds" {
	interface Deeds {
		"fight a holy battle": true;
	}
}
