import { PowerCache } from "#cache/PowerCache";
import { POINTS, SHARES } from "#cache/role/effects";
import { CommonConfig } from "#core/config/CommonConfig";
import { BuildEnum } from "#core/enum/BuildEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	isNavy,
	techCap,
	techCost,
	techEffects,
	techForce,
} from "#rules/techRules";
import type { TechRow } from "#static_data/Tables";
import { gainText } from "#utils/gainText";

/** A technology, and how far the role has come in it. */
export class TechInfo {
	constructor(
		readonly techInfo: TechRow,
		public techLevel: number,
	) {}

	get techId(): number {
		return this.techInfo.ident;
	}

	get isNavyTech(): boolean {
		return isNavy(this.techInfo);
	}

	get upCost(): number {
		return this.costAfter(0);
	}

	/** Of the next level after so many more. */
	costAfter(levels: number): number {
		return techCost(this.techInfo, this.techLevel + levels);
	}

	/** The level of the building that limits it. */
	get buildLevel(): number {
		const { level, mainCity } = app.role;
		return this.isNavyTech
			? level
			: mainCity.getBuildLevelById(BuildEnum.MILITARY);
	}

	/** Levels that it could rise now, merit aside. */
	get levelsLeft(): number {
		const cap = techCap(this.techInfo, this.buildLevel);
		return Math.max(0, cap - this.techLevel);
	}

	get isMaxLevel(): boolean {
		return this.levelsLeft === 0;
	}

	checkIsFormation(): boolean {
		return this.placeLevels.length > 0;
	}

	getFormationPosNum(level: number): number {
		return this.placeLevels.filter((opens) => opens <= level).length;
	}

	/** The next level that adds a place; 0 when none does. */
	getFormationNextAddNumLevel(): number {
		return this.placeLevels.find((opens) => opens > this.techLevel) ?? 0;
	}

	getEffectDisplay(level = this.techLevel): string {
		const isShare = !Number.isInteger(this.techInfo.Effect[0]?.increase);
		const [effect] = techEffects(this.techInfo, level);
		return effect ? gainText(effect.value, isShare) : "";
	}

	/** The levels at which its formation's places open, lowest first. */
	private get placeLevels(): number[] {
		const formation = app.staticData.formation.rows.find(
			({ techId }) => techId === this.techId,
		);
		return Object.values(formation?.new_location ?? {})
			.filter((level) => level > 0)
			.sort((a, b) => a - b);
	}
}

/** The role's technologies. The navy is not among them: its level is the role's `navyLevel`. */
export class Tech extends PowerCache {
	/** By id, in the server's order. */
	techs: ReadonlyMap<number, TechInfo> = new Map();

	constructor() {
		super("Tech");
		this.on(P.S_2_C_TECHNOLOGY_LOAD, ({ techs }) => {
			this.techs = new Map(
				techs.flatMap(({ id, level }) => {
					const row = app.staticData.tech.getItemById(id);
					return row ? [[id, new TechInfo(row, level)]] : [];
				}),
			);
			app.role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_TECH);
			this.updatePower();
			events.emit(EventEnum.TECH_LOAD_FINISH, this.techs);
		});
		this.on(P.S_2_C_TECHNOLOGY_INTERSIFY, ({ id, level }) => {
			const tech = this.techs.get(id);
			if (!tech) return;
			tech.techLevel = level;
			this.updatePower();
		});
		this.on(P.S_2_C_NAVY_LEVEL_UP, ({ level }) => {
			app.role.navyLevel = level;
		});
	}

	private updatePower(): void {
		const levels = [...this.techs.values()].map(
			({ techInfo, techLevel }) => [techInfo, techLevel] as const,
		);
		this.setForce(techForce(levels, POINTS), techForce(levels, SHARES));
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		/** By id, in the order of the screen. */
		[EventEnum.TECH_LOAD_FINISH]: ReadonlyMap<number, TechInfo>;
	}
}
