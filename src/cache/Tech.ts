import { PowerCache } from "#cache/PowerCache";
import { POINTS, SHARES } from "#cache/role/effects";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { TechRow } from "#static_data/Tables";

/** A technology, and how far the role has come in it. */
export class TechInfo {
	readonly techInfo: TechRow | undefined;

	constructor(
		readonly techId: number,
		public techLevel: number,
	) {
		this.techInfo = app.staticData.tech.getItemById(techId);
	}

	/** What it adds to these effects together. */
	effectOf(kinds: ReadonlySet<number>): number {
		let sum = 0;
		for (const { effectType, baseValue, increase } of this.techInfo?.Effect ??
			[])
			if (kinds.has(effectType) && this.techLevel > 0)
				sum += baseValue + increase * this.techLevel;
		return sum;
	}
}

/** The role's technologies. */
export class Tech extends PowerCache {
	/** By id, in the order in which the server tells them. */
	techs: ReadonlyMap<number, TechInfo> = new Map();

	constructor() {
		super("Tech");
		this.on(P.S_2_C_TECHNOLOGY_LOAD, ({ techs }) => {
			this.techs = new Map(
				techs.map(({ id, level }) => [id, new TechInfo(id, level)]),
			);
			app.role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_TECH);
			this.weigh();
			events.emit(EventEnum.TECH_LOAD_FINISH, this.techs);
		});
		this.on(P.S_2_C_TECHNOLOGY_INTERSIFY, ({ id, level }) => {
			const tech = this.techs.get(id);
			if (!tech) return;
			tech.techLevel = level;
			this.weigh();
		});
	}

	private weigh(): void {
		this.setForce(this.sum(POINTS), this.sum(SHARES));
	}

	private sum(kinds: ReadonlySet<number>): number {
		let sum = 0;
		for (const tech of this.techs.values()) sum += tech.effectOf(kinds);
		return sum;
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		/** By id, in the order of the screen. */
		[EventEnum.TECH_LOAD_FINISH]: ReadonlyMap<number, TechInfo>;
	}
}
