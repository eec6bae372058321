import { Cache } from "#cache/Cache";
import {
	type GeneralData,
	type GeneralRecord,
	soloForces,
} from "#cache/general/GeneralData";
import { RecruitGeneralData } from "#cache/general/RecruitGeneralData";
import { Roster } from "#cache/general/Roster";
import { watchRecruiting } from "#cache/general/recruiting";
import { computeSkillAttr } from "#cache/general/skillText";
import { watchSkins } from "#cache/general/skins";
import { watchSoldiers } from "#cache/general/soldiers";
import { type Stage, watchStage } from "#cache/general/stage";
import { watchSuccession } from "#cache/general/succession";
import { watchTraining } from "#cache/general/training";
import { RolePower } from "#cache/role/RolePower";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import {
	type GENERAL_DIRLL_TYPE,
	GeneralUpdateEnum as Update,
} from "#core/enum/GeneralEnum";
import { EFFECT_TYPE, FEAST_COST_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { reincarnationsAt } from "#rules/generalRules";
import { FORCE_OF_SOUL_LEVEL, SOUL_NAMES, SOULS } from "#rules/soulRules";
import { drillTypeOf } from "#rules/trainingRules";
import { lang } from "#static_data/lang";
import type { GeneralSkinRow } from "#static_data/Tables";
import { sum } from "#utils/sum";
import { toast } from "#utils/ui";

type Page = ReceivedRecord<typeof P.S_2_C_ALLGENERAL_INFO>;
type Souls = ReceivedRecord<typeof P.S_2_C_GENERAL_SOUL_INFO>;
type Foods = ReceivedRecord<typeof P.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO>;
type Feast = Record<
	"general_id" | "lvl" | "current_exp" | "style" | "food_num",
	number
>;

const LAST_PAGE = -1;

/** Fields that the server changes one by one. */
const UPDATED = {
	[Update.EXP]: "current_exp",
	[Update.LEVEL]: "level",
	[Update.LEADER]: "leader",
	[Update.ATTACK]: "attack",
	[Update.MENTALITY]: "mental",
	[Update.CURRENT_SOLDIER_NUM]: "current_soldiers",
	[Update.MAX_SOLDIER_NUM]: "max_soldiers",
	[Update.BATTLE_SOLDIER]: "battle_soldier_id",
	[Update.NAVY_EXP]: "navy_exp",
	[Update.NAVY_LVL]: "navy_level",
} as const;

/** The stock of which each kind of feast tells the rest. */
const FOODS: Readonly<
	Record<number, `${"bun" | "meat" | "wine"}_num` | "reward_order">
> = {
	[FEAST_COST_TYPE.BUN]: "bun_num",
	[FEAST_COST_TYPE.MEAT]: "meat_num",
	[FEAST_COST_TYPE.WINE]: "wine_num",
	[FEAST_COST_TYPE.REWARD_ORDER]: "reward_order",
};

/** Sworn effects that are added up together: attributes, attack and defence, chances, soldiers. */
const LINK_SUMS: readonly (readonly number[])[] = [
	[EFFECT_TYPE.LEADER, EFFECT_TYPE.ATTACK, EFFECT_TYPE.MENTAL],
	[EFFECT_TYPE.ALL_ATTACK, EFFECT_TYPE.ALL_DEFENSE],
	[
		EFFECT_TYPE.CRIT_PROBABILITY,
		EFFECT_TYPE.BEAT_BACK_PROBABILITY,
		EFFECT_TYPE.REDUCTION_PERCENT,
	],
	[EFFECT_TYPE.MILITARY_STRENGTH],
];

/** The role's generals, and those that wait to be taken in. */
export class General extends Cache {
	/** Generals that can be taken in, in the order in which they came. */
	readonly recruitList = new Map<number, RecruitGeneralData>();
	mainGeneralId = 0;
	/** All pages of the roster have come. */
	isLoadAllGeneral = false;
	/** Free and paid rebuilds of soldiers, and paid quick drills. */
	isRebuildSoldierFree = 0;
	rebuildSoldierNums = 0;
	goldFlyTime = 0;
	usedDrillSlots = 0;
	/** The general whom lists show as chosen. */
	selGeneralId = 0;
	/** The next list with a confirm button chooses the general of a raid. */
	openFromBattle = false;
	/** New generals who are still to be announced, in order. */
	readonly generalIdsNewGot: number[] = [];
	/** The stocks for feasts, once they were asked for. */
	costItemsData?: Foods;
	/** Generals on the appointment stage. */
	readonly inheritCellGenerals = new Set<number>();
	stage?: Stage;

	/** The parts of the role's power as the server works them out. */
	fightForceAttrs?: ReceivedRecord<typeof P.S_2_C_RANK_POWER_ATTRI_INFO>;
	/** The server's power of each general. */
	readonly generalForceMap = new Map<number, number>();
	generalSoul?: Souls;
	/** What the souls add to power. */
	soulForceValue = 0;
	sealsData?: ReceivedRecord<typeof P.S_2_C_MEDAL_INFO>;
	/** The position, from 1, for which the list of seals is open; -1 for none. */
	selectSealPos = -1;
	/** Skins that the role has collected, by id. */
	readonly allCollectSkinMap = new Map<number, GeneralSkinRow>();

	readonly computeSkillAttr = computeSkillAttr;

	private readonly roster = new Roster();
	/** Free rebuilds that the latest roster has told. */
	private freeRebuilds = 0;

	constructor() {
		super("General");
		this.onRoster();
		// The roster is long, and seldom is any of its counts in use.
		this.listen(EventEnum.NEW_DAY, () => {
			const { freeRebuilds, isRebuildSoldierFree: left } = this;
			if (left < freeRebuilds || this.rebuildSoldierNums || this.goldFlyTime)
				send(P.C_2_S_ALLGENERAL_INFO, {});
		});
		watchRecruiting(this, this.on);
		watchSuccession(this, this.on);
		watchSoldiers(this, this.on);
		watchSkins(this, this.on);
		watchTraining(this, this.on);
		watchStage(this, this.on);
		this.onPower();
	}

	/** By id; best quality first, then highest id. */
	get generalList(): ReadonlyMap<number, GeneralData> {
		return this.roster.byId;
	}

	get allGenerals(): readonly GeneralData[] {
		return this.roster.list;
	}

	get mainGeneral(): GeneralData | undefined {
		return this.getGeneralById(this.mainGeneralId);
	}

	getGeneralById(id: number): GeneralData | undefined {
		return this.roster.byId.get(id);
	}

	/** How many generals the role may have. */
	getGenralMaxNum(): number {
		const { generalMaxNum, prestigeInfo } = app.role;
		return (
			generalMaxNum ||
			app.staticData.prestigeConfig.getRecruitNumByExp(prestigeInfo?.exp ?? 0)
		);
	}

	get isFull(): boolean {
		return this.generalList.size >= this.getGenralMaxNum();
	}

	/** His soldiers, as far as he may lead them. */
	getGeneralCurrentSoldiers(
		general: Pick<GeneralData, "current_soldiers" | "limit_soldier_num">,
	): number {
		const { current_soldiers: soldiers, limit_soldier_num: limit } = general;
		return limit ? Math.min(soldiers, limit) : soldiers;
	}

	addGeneral(record: GeneralRecord): void {
		this.roster.add(record);
	}

	delGeneral(id: number, next = 0): void {
		this.roster.delete(id);
		if (id !== this.mainGeneralId) return;
		this.mainGeneralId = next;
		// Only the roster tells whom the server takes in his place.
		if (!next) send(P.C_2_S_ALLGENERAL_INFO, {});
	}

	/** Hands the equipment and the places of one general to another; with 0 nobody follows him. */
	changeGeneral(id: number, next: number): void {
		app.role.equipment.passOn(id, next);
		this.delGeneral(id, next);
		app.role.formation.deleteGeneral(id, next);
		if (this.selGeneralId === id) this.selGeneralId = next;
		if (this.inheritCellGenerals.delete(id) && next)
			this.inheritCellGenerals.add(next);
		for (const place of this.stage?.inherit_cell ?? [])
			if (place.general_id === id) Object.assign(place, { general_id: next });
		// Who has his seal now, only the list tells.
		send(P.C_2_S_SOUL_SEAL_INFO, {});
	}

	/** Sets one field of a general; one whom the role doesn't have is left alone. */
	amendGeneralData<Field extends keyof GeneralData>(
		id: number,
		value: GeneralData[Field],
		field: Field,
	): void {
		const general = this.getGeneralById(id);
		if (general) general[field] = value;
	}

	/** Takes the result of a feast. */
	generalRewardBack(feast: Feast): void {
		const { general_id, lvl, current_exp, style, food_num } = feast;
		const food = FOODS[style];
		if (food && this.costItemsData) this.costItemsData[food] = food_num;
		this.amendGeneralData(general_id, lvl, "countrol_level");
		this.amendGeneralData(general_id, { lvl, exp: current_exp }, "feast_data");
	}

	hasSkin(id: number): boolean {
		return this.allCollectSkinMap.has(id);
	}

	/** The collected skins that he can wear, behind his plain look; empty without any. */
	getSkinsByGeneralId(id: number): GeneralSkinRow[] {
		const skins = [...this.allCollectSkinMap.values()].filter((skin) =>
			skin.linkGenerals.some(({ ident }) => ident === id),
		);
		const plain =
			skins[0] &&
			app.staticData.generalSkin.getBaseSkinById(skins[0].generalId);
		return plain ? [plain, ...skins] : skins;
	}

	/** The drawing of his exclusive weapon. */
	getWeaponByGeneralId(id: number) {
		const { exclusiveWeapon, exclusiveWeaponDrawing } = app.staticData;
		const drawing = exclusiveWeapon.getWeaponByGid(id)?.drawingId;
		return drawing ? exclusiveWeaponDrawing.getItemById(drawing) : undefined;
	}

	/** His three attributes with all that adds to them. */
	getGeneralLeaderAttackMentalById(id: number) {
		const general = this.getGeneralById(id);
		return {
			leader: general?.totalLeader ?? 0,
			attack: general?.totalAttack ?? 0,
			mental: general?.totalMental ?? 0,
		};
	}

	/** What his sworn brothers add: attributes, attack and defence, chances, soldiers. */
	getGeneralLinkAddPower(id: number): number[] {
		const effects = this.getGeneralById(id)?.swornEffects ?? [];
		return LINK_SUMS.map((types) =>
			sum(
				effects.filter(({ effectType }) => types.includes(effectType)),
				({ value }) => value,
			),
		);
	}

	/** His strength in a duel, as far as the client can work it out. */
	computeGeneralAttack(id: number): number {
		const general = this.getGeneralById(id);
		if (!general) return 0;
		return (
			general.attack +
			general.tavern_add_attack +
			sum(soloForces(), Math.trunc) +
			app.role.stable.getHorseEffectByType(EFFECT_TYPE.ATTACK)
		);
	}

	/** The hardest drill that the role's VIP level or its own level allows. */
	getPatternType(): GENERAL_DIRLL_TYPE {
		return drillTypeOf(app.role.vipLevel, app.role.level);
	}

	/** The most reincarnations that the role's level allows. */
	getMaxReincarnationTime(): number {
		return reincarnationsAt(app.role.level);
	}

	private onRoster(): void {
		this.on(P.S_2_C_ALLGENERAL_INFO, (page) => this.takePage(page));
		this.on(P.S_2_C_UPDATE_GENARALINFO, ({ values }) => {
			for (const { general_id, type, value } of values)
				this.update(general_id, type as Update, value);
			events.emit(EventEnum.GENERAL_UPDATE);
		});
		this.on(P.S_2_C_EXCLUSIVE_WEAPON_INFOS, ({ weapons }) => {
			for (const weapon of weapons)
				this.roster.expect(weapon.general_id).weapon_info = weapon;
		});
		this.on(P.S_2_C_SET_MAIN_GENERAL, ({ ret, general_id }) => {
			if (ret !== 0) return;
			this.mainGeneralId = general_id;
			events.emit(EventEnum.ON_SET_MAIN_GENERAL, { general_id });
		});
		this.on(P.S_2_C_ADD_GENERAL_NUMS, ({ generalNums }) => {
			toast(lang("general.generallist.text3"));
			app.role.generalMaxNum = generalNums;
			events.emit(EventEnum.GENERAL_ADD_GENERAL_POS_EVENT);
		});
		this.on(P.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO, (foods) => {
			this.costItemsData = { ...foods };
		});
	}

	private takePage(page: Page): void {
		const successor =
			!this.mainGeneralId && this.getGeneralById(page.main_general_id);
		if (successor) toast(`挑战赛改由${successor.name}出战`);
		if (this.isLoadAllGeneral) this.roster.clear();
		this.roster.add(...page.generals);
		this.mainGeneralId = page.main_general_id;
		this.isRebuildSoldierFree = page.is_rebuild_soldier_free;
		this.freeRebuilds = page.is_rebuild_soldier_free;
		this.rebuildSoldierNums = page.rebuild_soldier_nums;
		this.goldFlyTime = page.gold_sudden_nums;
		this.isLoadAllGeneral = page.is_over === LAST_PAGE;
		if (this.isLoadAllGeneral) events.emit(EventEnum.GENERAL_LOAD_FINISHED);
	}

	private update(id: number, type: Update, value: number): void {
		const general = this.getGeneralById(id);
		const field = UPDATED[type];
		if (!general || !field) return;
		const isNew = general[field] !== value;
		general[field] = value;
		if (type === Update.MAX_SOLDIER_NUM)
			general.current_soldiers = Math.min(general.current_soldiers, value);
		if (type === Update.BATTLE_SOLDIER && isNew)
			events.emit(EventEnum.GENERAL_BATTLE_SOLDIER_UPDATE);
	}

	/** He waits to be taken in. One who waits already keeps his level. */
	addRecruit(id: number, level?: number): void {
		if (this.recruitList.has(id)) return;
		const general = this.getGeneralById(id);
		if (general) general.general_recruted = false;
		this.recruitList.set(id, new RecruitGeneralData(id, level));
	}

	private onPower(): void {
		this.on(P.S_2_C_RANK_POWER_ATTRI_INFO, (record) => {
			this.fightForceAttrs = record;
			app.role.fightForce = record.allPowerVal;
			this.generalForceMap.clear();
			for (const { generalId, value } of record.generalPowerInfos)
				this.generalForceMap.set(generalId, value);
		});
		this.on(P.S_2_C_GENERAL_SOUL_INFO, (souls) => this.takeSouls(souls));
		this.on(P.S_2_C_GENERAL_SOUL_LEVEL_UP, ({ extraExp: _, ...souls }) => {
			if (this.generalSoul) this.takeSouls({ ...this.generalSoul, ...souls });
		});
		this.on(P.S_2_C_SWORN_CONDITION_INFO, (record) => {
			this.roster.expect(record.general_id).updateNetSornData(record);
			app.role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_SWORN);
			events.emit(EventEnum.GENERAL_UPDATE);
			this.updatePower(record.general_id);
		});
		this.on(P.S_2_C_GENERAL_EXTRA_ATTR_COMPOSITIONS, (record) => {
			const general = this.getGeneralById(record.general_id);
			if (!general) return;
			general.attrCompositions = record.attr;
			events.emit(EventEnum.GENERAL_ATTR_COMPOSITIONS, record);
		});
		this.on(P.S_2_C_MEDAL_INFO, (record) => {
			this.sealsData = record;
		});
	}

	private takeSouls(souls: Souls): void {
		this.generalSoul = souls;
		events.emit(EventEnum.GENERAL_SOUL_UPDATE, souls);
		const before = this.soulForceValue;
		let levels = 0;
		for (const soul of SOUL_NAMES)
			levels += app.staticData.souls.getSoulLevel(SOULS[soul], souls[soul]);
		this.soulForceValue = FORCE_OF_SOUL_LEVEL * levels;
		app.role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_SOUL);
		RolePower.instance.updatePower(before, this.soulForceValue);
	}

	/** Works the role's power out again if the general is part of it. */
	updatePower(id: number): void {
		if (app.role.formation.generalInDefaultFormation(id))
			RolePower.instance.computeTotalPower();
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.ON_SET_MAIN_GENERAL]: { readonly general_id: number };
		[EventEnum.GENERAL_ATTR_COMPOSITIONS]: ReceivedRecord<
			typeof P.S_2_C_GENERAL_EXTRA_ATTR_COMPOSITIONS
		>;
		[EventEnum.GENERAL_SOUL_UPDATE]: ReceivedRecord<
			typeof P.S_2_C_GENERAL_SOUL_INFO
		>;
	}
}
