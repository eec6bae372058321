import { Cache } from "#cache/Cache";
import { CommonConfig } from "#core/config/CommonConfig";
import { DailyTypeEnum as Daily } from "#core/enum/DailyEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";

type Info = ReceivedRecord<typeof P.S_2_C_SHOW_DAILY_INFO>;

/** Entries of the daily hub where something can wait to be done: from which level on, and how often still. */
const CHORES: Readonly<
	Record<number, readonly [level: number, left: (info: Info) => number]>
> = {
	[Daily.TIGER_PRISON_PASS]: [
		CommonConfig.TIGER_PRISON_PASS_OPEN_LEVEL,
		(info) => (info.world_boss_state === 1 ? info.world_boss_hit_left_time : 0),
	],
	[Daily.EXPLORE_SECRETS]: [
		CommonConfig.EXPLORE_SECRETS_OPEN_LEVEL,
		(info) => info.left_quest_times,
	],
	[Daily.ELITE_INSTANCE]: [
		CommonConfig.ELITE_INSTANCE_OPEN_LEVEL,
		(info) => info.elite_attack_left_num,
	],
	[Daily.SMASH_JAR]: [
		CommonConfig.SMASH_OPEN_LEVEL,
		() => app.role.jar.hitCount,
	],
};

/** What is left to do today. */
export class DailyActivity extends Cache {
	private info?: Info;

	constructor() {
		super("DailyActivity");
		this.on(P.S_2_C_SHOW_DAILY_INFO, (info) => {
			this.info = info;
			events.emit(EventEnum.DAILY_ACTIVITY_UPDATE);
		});
	}

	// How often still, or already; -1 until it is known

	get left_quest_times(): number {
		return this.info?.left_quest_times ?? -1;
	}

	get city_challenge_num(): number {
		return this.info?.city_challenge_num ?? -1;
	}

	get elite_attack_left_num(): number {
		return this.info?.elite_attack_left_num ?? -1;
	}

	/** Whether something of the hub's entry, a `DailyTypeEnum`, waits to be done. */
	hasRedPoint(ident: number): boolean {
		const [level, left] = CHORES[ident] ?? [];
		if (!this.info || !left || app.role.level < Number(level)) return false;
		return left(this.info) > 0;
	}

	hasTotalRedPoint(): boolean {
		return Object.values(Daily).some((ident) => this.hasRedPoint(ident));
	}
}
