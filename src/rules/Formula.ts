import { BuildEnum } from "#core/enum/BuildEnum";
import type { CDTimeEnum } from "#core/enum/GameEnum";
import { GeneralAvatarTypeEnum } from "#core/enum/GeneralEnum";
import {
	DEV_STRENGTH,
	type DISCOUNT_TYPE,
	MAX_LIMIT,
	OFFICIAL_FUNCTION,
} from "#core/enum/TypeEnum";
import { TypeXmlEnum } from "#core/enum/TypeXmlEnum";
import { app } from "#framework/app";
import type { PrestigeCfgRow } from "#static_data/Tables";
import { discounted } from "#utils/discounted";
import {
	type Force,
	type GeneralStrength,
	generalPower,
	type PowerGains,
} from "#utils/GeneralPower";
import { picturePath } from "#utils/picturePath";

/** The rules by which the client works out prices, caps and power before the server decides. */
export class Formula {
	// Power

	/** Fight power of a general, by default the role's own of that id; 0 when it has none. */
	static computeGeneralPower(
		id: number,
		general: GeneralStrength | null = app.role.general.getGeneralById(id) ??
			null,
	): number {
		if (!general) return 0;
		const power = generalPower(general, powerGains());
		console.debug("power of general", id, power);
		return power;
	}

	/** Says where the total is to be had. */
	static computeTotalPower(): void {
		console.warn("Formula computes no total power");
		console.warn("call computeTotalPower of RolePower to show it");
		console.warn("or addJob of RolePower, whose callback takes the number");
	}

	// Buildings

	/** Silver for the next level of a building, in digits. */
	static buildLevelUpMoney(
		coefficient: number,
		level: number,
		cost: number,
	): string {
		return String(levelUpMoney(coefficient, level, cost));
	}

	/** Silver for the next five levels together, in digits. */
	static buildLevelUp5Money(
		coefficient: number,
		level: number,
		cost: number,
	): string {
		let sum = 0;
		for (let i = 0; i < 5; i++)
			sum += levelUpMoney(coefficient, level + i, cost);
		return String(sum);
	}

	/** Seconds that the next level of a building keeps a queue busy. */
	static buildLevelUpTime(
		coefficient: number,
		level: number,
		buildTime: number,
	): number {
		return Math.round(buildTime + 4 * coefficient * (level + 1) ** 2);
	}

	/** VIP level that the n-th build queue needs, counted from 1. */
	static getBuildTeamNumNeedVip(queue: number): number {
		return Math.max(0, queue - 2);
	}

	/** Gold for one more build queue. */
	static buildTeamPrice(owned: number): number {
		return 50 + 50 * (owned - 2);
	}

	/** Price of one step of developing the city. */
	static devCost(kind: DEV_STRENGTH): number {
		if (kind === DEV_STRENGTH.GOLD) return 100;
		if (kind !== DEV_STRENGTH.SILVER) return 0;
		const level = buildingLevel(BuildEnum.MAIN_CITY);
		return DEV_PRICES.find(([limit]) => level <= limit)?.[1] ?? 0;
	}

	// Gold

	/** Gold that ends a cool-down with so many seconds left. */
	static getKillCDGold(kind: CDTimeEnum, seconds: number): number {
		const row = app.staticData.types.getTypeInfoById(kind, TypeXmlEnum.CD_GOLD);
		const minutesForOne = Number(row?.value ?? 0);
		if (!minutesForOne || seconds <= 0) return 0;
		return Math.ceil(seconds / (60 * minutesForOne));
	}

	/** What the role pays for that, with its discount; never nothing. */
	static getKillCDPrice(
		kind: CDTimeEnum,
		seconds: number,
		discount: DISCOUNT_TYPE,
	): number {
		return Math.max(
			1,
			discounted(Formula.getKillCDGold(kind, seconds), discount),
		);
	}

	/** Gold for military orders after so many purchases, before discounts. */
	static getBuyOrderCost(bought: number): number {
		if (bought === 0) return 0;
		return Math.min(500, 50 + 50 * Math.floor((bought - 1) / 3));
	}

	// Caps

	/** The most silver that the role can store. */
	static getMaxCoin(): number {
		const wharf = buildingLevel(BuildEnum.CARGO_WHARF);
		return (
			Formula._getMaxCoin(buildingLevel(BuildEnum.COIN_STORE)) +
			(wharf ? Formula._getMaxCoin(wharf) : 0)
		);
	}

	/** Silver that fits into one building of that level. */
	static _getMaxCoin(level: number): number {
		const x = level;
		if (x <= 100) return 30_000_000 + 700_000 * x;
		if (x <= 130) return 3_000_000 * x - 200_000_000;
		if (x <= 150) return 15_500_000 * x - 1_825_000_000;
		return (
			((((4 * x - 3000) * x + 970_000) * x - 90_000_000) * x + 775_000_000) / 2
		);
	}

	/** The most food that the role can store. */
	static foodUpLimit(): number {
		const { level, mainCity } = app.role;
		const haven = buildingLevel(
			mainCity.getBuildIdByBuildType(BuildEnum.HAVEN),
		);
		return Formula.foodLimit(level, haven);
	}

	/** The most food for a role of that level with a haven of that level. */
	static foodLimit(level: number, haven: number): number {
		if (level < 100) return 10_000 * (400 + 16 * level);
		if (level < 130) return 10_000 * (200 * level - 18_000);
		if (level <= 200) return 10_000 * (200 * (level + haven) - 18_000);
		return 10_000 * (300 * (level + haven) - 38_000);
	}

	/** Food that may be traded at this level of the market. */
	static getTradeFoodNum(level: number): number {
		const capped = Math.min(level, 250);
		return (
			200_000 * Math.max(0, capped - 200) +
			20_000 * Math.max(0, Math.min(capped, 200) - 100) +
			4_000 * Math.min(capped, 100)
		);
	}

	static maxSoldierNum(level: number): number {
		return 5 * (90_000 + 45_000 * (level - 1));
	}

	/** War flags that the role can keep. */
	static maxFlagNum(level = app.role.level): number {
		return 50 + Math.max(0, level - 220);
	}

	// Officer ranks

	/** Fields that the role's rank allows. */
	static getFieldNums(): number {
		return allowedByRank(OFFICIAL_FUNCTION.FIELD_NUM);
	}

	/** The first rank that allows more fields. */
	static getNextFieldOfficial(count: number): PrestigeCfgRow | undefined {
		return nextRank(OFFICIAL_FUNCTION.FIELD_NUM, count);
	}

	/** Mines that the role's rank allows. */
	static getOreNums(): number {
		return allowedByRank(OFFICIAL_FUNCTION.ORE_NUM);
	}

	/** The first rank that allows more mines. */
	static getNextOreOfficial(count: number): PrestigeCfgRow | undefined {
		return nextRank(OFFICIAL_FUNCTION.ORE_NUM, count);
	}

	// Experience

	/** Experience that fills this level of the lord. */
	static getMasterTotalExp(level: number): number {
		if (level > 800) return 2500 + 8 * (level - 800);
		return Math.min(2500, 20 * (level + 1) + 50 * Math.floor(level / 10));
	}

	static getGeneralUpgradeExp(level: number): number {
		const rate = app.staticData.types.getMaxLimitById(
			MAX_LIMIT.GENERAL_UP_EXP_RATE,
		);
		return level * level * Math.trunc(Number(rate?.value ?? 0));
	}

	// Protection

	static getBlessLevel(level: number): number {
		if (level < 150) return 500;
		return Math.min(6500, 500 + 500 * Math.floor((level - 141) / 10));
	}

	static getBlessRate(level: number, blessing: number): number {
		if (level <= 150) return 0.8;
		if (level <= 200) return 120 / level;
		if (level <= 270) {
			const full = 1600 * Math.floor((level - 1) / 10) + blessing;
			return 120 / level + (1.2 * blessing) / full;
		}
		const extra = 0.5 * (level - 270);
		return 120 / 270 + (7800 - 1.2 * extra) / (48_100 - extra);
	}

	/** Falls a little at some levels. */
	static getNobilityRate(level: number): number {
		const i = level + 1;
		const d = i % 10 ? 10 : 11;
		if (i <= 30) return 0.002 * i + 0.012 * (1 - Math.floor(i / d));
		if (i <= 70)
			return (
				0.003 * i -
				0.05 -
				0.003 * Math.floor((i - 31) / d) -
				0.005 * Math.floor((i - 30) / 10)
			);
		return i <= 100 ? 0.166 + 0.003 * (i - 70) : 0.256;
	}

	// Portraits

	/** Path of a lord's portrait by its `GeneralAvatarTypeEnum`; nothing when no table knows it. */
	static generalIcon(type: number, id: number): string | undefined {
		const { general, generalSkin, majestyHead } = app.staticData;
		if (id === 0)
			return Formula.generalIcon(
				GeneralAvatarTypeEnum.INIT_GENERAL,
				DEFAULT_PORTRAIT,
			);
		if (type === GeneralAvatarTypeEnum.IMG_COUNT)
			return generalSkin.getGeneralDataBySkin(id)?.iconFile;
		const heads =
			type > GeneralAvatarTypeEnum.GREEN_GENERAL ? majestyHead : general;
		const row = heads.getItemById(id);
		return row && picturePath(row.icon);
	}
}

const DEFAULT_PORTRAIT = 27;

/** Silver a step of development costs, up to these levels of the main city. */
const DEV_PRICES = [
	[80, 100],
	[150, 200],
	[180, 400],
	[999, 1000],
] as const;

function levelUpMoney(coefficient: number, level: number, cost: number) {
	const next = level + 1;
	return Math.floor((coefficient * next * next * 10) / (101 + level) + cost);
}

function buildingLevel(id: number): number {
	return app.role.mainCity.getBuildLevelById(id);
}

function allowedByRank(kind: OFFICIAL_FUNCTION): number {
	const { prestigeInfo } = app.role;
	if (!prestigeInfo) return 1;
	const { prestigeConfig } = app.staticData;
	const rank = prestigeConfig.getOfficerByExp(prestigeInfo.exp);
	let allowed = 1;
	for (const official of prestigeConfig.official)
		if (official.ident <= (rank?.ident ?? 0))
			allowed = allowance(official, kind) ?? allowed;
	return allowed;
}

function nextRank(
	kind: OFFICIAL_FUNCTION,
	count: number,
): PrestigeCfgRow | undefined {
	return app.staticData.prestigeConfig.official.find(
		(official) => (allowance(official, kind) ?? 0) > count,
	);
}

/** What the rank allows, if its first right is of that kind. */
function allowance(
	official: PrestigeCfgRow,
	kind: OFFICIAL_FUNCTION,
): number | undefined {
	const first = official.Function?.[0];
	return first?.funcType === kind ? first.value : undefined;
}

function powerGains(): PowerGains {
	const { role, staticData } = app;
	const appointment = staticData.pointGeneralLvUp.getItemById(role.pointLevel);
	return {
		level: role.level,
		confidants: role.confidant,
		medals: role.medal,
		technologies: role.tech,
		books: bookForce(),
		souls: role.general.soulForceValue,
		horses: role.stable.horseForceValue,
		officerRate: staticData.prestigeConfig.getOfficerForceRate(),
		citySkinRate: role.cityShape.forceValue,
		appointmentRate: Math.trunc(appointment?.effectAttack ?? 0) / 100,
	};
}

/** The client's own sums, or the server's while there are none. */
function bookForce(): Force {
	const { militaryBook, general } = app.role;
	return {
		forceValue:
			militaryBook.forceValue || (general.fightForceAttrs?.bookVal ?? 0),
		forceRate:
			militaryBook.forceRate || (general.fightForceAttrs?.bookRate ?? 0),
	};
}
