/*
 * Keeps the guards, tasks and effects that the server last reported and finds the guard for a map
 * row. Successful replies put new arrays in place of the stored ones and then emit an event, so
 * listeners already read the new state. Guards lie in two lists, one for the day and one for the
 * week, and a map row's ident is turned into a list and a position in it before the lookup.
 */
import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { EHolyBattleDayWeek, HolyTaskState } from "#core/enum/HolyBattleEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type {
	HolyBattleEffectInfo,
	HolyBattleGuardInfo,
	HolyBattleTaskInfo,
} from "#network/protocol/holy_battle";
import { Protocol as P, type RecordOf } from "#network/protocol/ProtocolBase";
import type { HolyBattleMapRow } from "#static_data/Tables";

export type HolyGuard = RecordOf<typeof HolyBattleGuardInfo>;
type HolyTask = RecordOf<typeof HolyBattleTaskInfo>;
type HolyEffect = RecordOf<typeof HolyBattleEffectInfo>;

const { DAY, WEEK } = EHolyBattleDayWeek;
/** The first rows of the map hold the day's guards, the others the week's. */
export const DAY_GUARDS = 6;
export const TASK_REWARD = 0;

/** The holy battle: its guards of the day and of the week, tasks and effects. */
export class HolyBattle extends Cache {
	tasks: readonly HolyTask[] = [];
	effects: readonly HolyEffect[] = [];

	private readonly guards = new Map<number, readonly HolyGuard[]>();

	constructor() {
		super("HolyBattle");
		this.on(P.S_2_C_HOLY_BATTLE_INFO, ({ dayGuards, weekGuards }) => {
			this.guards.set(DAY, dayGuards).set(WEEK, weekGuards);
			events.emit(EventEnum.HOLY_BATTLE_INFO);
		});
		this.on(
			P.S_2_C_HOLY_BATTLE_ATTACK_GUARD,
			({ ret, dayWeek, index, alive, reportId }) => {
				if (ret !== 0) return;
				// Only the guard at the 0-based index gets a new alive value, in a copied list; an
				// index outside the list changes nothing.
				this.guards.set(
					dayWeek,
					this.guardsOf(dayWeek).map((guard, at) =>
						at === index ? { ...guard, alive } : guard,
					),
				);
				app.role.battle.showBattle(reportId);
				events.emit(EventEnum.HOLY_BATTLE_ATTACK_GUARD);
			},
		);
		this.on(P.S_2_C_HOLY_BATTLE_REFRESH_GUARD, ({ ret, dayWeek, guards }) => {
			if (ret !== 0) return;
			this.guards.set(dayWeek, guards);
			events.emit(EventEnum.HOLY_BATTLE_REFRESH_GUARD);
		});
		this.on(P.S_2_C_HOLY_BATTLE_TASK_INFO, ({ tasks }) => {
			this.tasks = tasks;
			events.emit(EventEnum.HOLY_BATTLE_TASK_INFO);
		});
		this.on(P.S_2_C_HOLY_BATTLE_FIGHT_EFFECT_INFO, ({ effects }) => {
			this.effects = effects;
			events.emit(EventEnum.HOLY_BATTLE_FIGHT_EFFECT_INFO);
		});
		this.on(P.S_2_C_HOLY_BATTLE_GET_REWARD, ({ ret, rewardType, ident }) => {
			// Replies for other reward types leave the tasks alone and emit nothing from here.
			if (ret !== 0 || rewardType !== TASK_REWARD) return;
			this.tasks = this.tasks.map((task) =>
				task.ident === ident ? { ...task, state: HolyTaskState.TAKEN } : task,
			);
			events.emit(EventEnum.HOLY_BATTLE_GET_REWARD);
		});
	}

	hasReward(): boolean {
		return this.tasks.some(({ state }) => state === HolyTaskState.REACHED);
	}

	guardsOf(dayWeek: number): readonly HolyGuard[] {
		// Before the first guards arrive this is an empty list, so lookups give undefined instead
		// of throwing.
		return this.guards.get(dayWeek) ?? [];
	}

	/** The list that holds the guard of a map row. */
	listOf(ident: number): EHolyBattleDayWeek {
		return ident <= DAY_GUARDS ? DAY : WEEK;
	}

	/**
	 * Map rows count from 1 across both lists, while each list counts from 0. Ident 6 gives 5 in
	 * the day's list; ident 7 gives 7 - 1 - 6 = 0 in the week's.
	 */
	mapIndexToServerIndex(ident: number): number {
		return ident - 1 - (this.listOf(ident) === DAY ? 0 : DAY_GUARDS);
	}

	getEnemy(index: number, dayWeek: number): HolyGuard | undefined {
		return this.guardsOf(dayWeek)[index];
	}

	/** The guard who stands on a map row. */
	guardAt({ ident }: HolyBattleMapRow): HolyGuard | undefined {
		return this.getEnemy(this.mapIndexToServerIndex(ident), this.listOf(ident));
	}
}
