/*
 * Gives readers of the player's role a structural type, so any object with these members will do,
 * a small stand-alone one as much as the full role. It holds no logic and leaves nothing behind at
 * run time. Its fields are mostly readonly to the reader, which does not freeze them: the role
 * behind them may change between two reads.
 */
import type { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import type { Force, GeneralStrength, HorseForce } from "./GeneralPower";

/** What prices, stocks, formulas and jumps read of the player's role. */
export interface RoleState {
	/**
	 * Local storage puts it before each key as text, so account 12 and key "x" share the entry
	 * "12x"; a number, a string and a bigint of the same digits give the same prefix.
	 */
	readonly accId: string | number | bigint;
	readonly level: number;
	readonly pointLevel: number;
	readonly worldAreaId: number;
	readonly prestigeInfo?: { readonly exp: number } | null;

	readonly money: number;
	readonly gold: number;
	readonly geste: number;
	readonly food: number;
	readonly weaponSoul: number;
	readonly militaryOrder: number;
	/**
	 * May be missing or null, so check before reading; the count inside is not readonly, so
	 * holders of this type may also set it.
	 */
	readonly charInfo?: { buy_military_times: number } | null;
	isCanBuyOrder(): boolean;
	/** Factor of a price. */
	getDiscountById(type: number): number;
	readonly tipSetting: { getResult(kind: ConsumeTipEnum): boolean };

	/**
	 * The item comes as unknown, so a caller has to narrow it before reading anything from it.
	 */
	readonly material: { getItemById(kind: number): unknown };
	readonly rewardResource: {
		readonly bunNum: number;
		readonly meatNum: number;
		readonly wineNum: number;
		readonly pearl: number;
		readonly jade: number;
		readonly censer: number;
		readonly amber: number;
		readonly sapphire: number;
		readonly langyaJade: number;
	};
	readonly confidant: Force & { readonly breakBookNum: number };
	readonly medal: Force;
	readonly tech: Force;
	readonly militaryBook: Force;
	readonly cityShape: { readonly forceValue: number };
	readonly stable: {
		readonly forageNum: number;
		readonly lowForageNum: number;
		readonly horseForceValue: HorseForce;
	};
	readonly general: {
		readonly soulForceValue: number;
		readonly fightForceAttrs?: {
			readonly bookRate: number;
			readonly bookVal: number;
		} | null;
		getGeneralById(id: number): GeneralStrength | null | undefined;
	};

	readonly mainCity: {
		getBuildLevelById(id: number): number;
		/**
		 * Leads from a building type to the id that getBuildLevelById takes; showBuildLevelView
		 * wants the type itself.
		 */
		getBuildIdByBuildType(type: number): number;
		/** Seconds that a build queue still works. */
		getBuildTeamTime(index: number): number;
		showBuildLevelView(type: number): void;
	};
	readonly supremacy: { isFunctionOpen(type: number): boolean };
	readonly campaign: {
		enterInstance(id: number, type: number): unknown;
		getLastCampaignIdByType(type: number): number;
	};
	readonly knightTower: { enterKnightTower(): void };
	readonly newWorld: {
		readonly playerStatus: number;
		readonly hasLegion: boolean;
		enterNewWorld(): void;
	};
	readonly competition: { isOpen(): boolean };
	readonly activity: { checkActivityOpen(type: number): boolean };
}
