import { Cache } from "#cache/Cache";
import type { GeneralData, GeneralRecord } from "#cache/general/GeneralData";
import { RecruitGeneralData } from "#cache/general/RecruitGeneralData";
import { Roster } from "#cache/general/Roster";
import { watchRecruiting } from "#cache/general/recruiting";
import { watchSuccession } from "#cache/general/succession";
import { RolePower } from "#cache/role/RolePower";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { GeneralUpdateEnum as Update } from "#core/enum/GeneralEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { GeneralSkinRow } from "#static_data/Tables";

type Page = ReceivedRecord<typeof P.S_2_C_ALLGENERAL_INFO>;
type Souls = ReceivedRecord<typeof P.S_2_C_GENERAL_SOUL_INFO>;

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

/** The goods that raise each soul. */
const SOULS = {
	dragon: Kind.DRAG,
	tiger: Kind.TIGER,
	suzaku: Kind.ROSEFINCH,
	basaltic: Kind.BASALT,
	roc: Kind.ROC,
} as const;
const FORCE_OF_SOUL_LEVEL = 10;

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
	/** The general whom lists show as chosen. */
	selGeneralId = 0;
	/** The general whose place the next unknown one takes. */
	switchGeneralId = 0;
	/** Generals on the appointment stage. */
	readonly inheritCellGenerals = new Set<number>();

	/** The parts of the role's power as the server works them out. */
	fightForceAttrs?: ReceivedRecord<typeof P.S_2_C_RANK_POWER_ATTRI_INFO>;
	/** The server's power of each general. */
	readonly generalForceMap = new Map<number, number>();
	generalSoul?: Souls;
	/** What the souls add to power. */
	soulForceValue = 0;
	sealsData?: ReceivedRecord<typeof P.S_2_C_MEDAL_INFO>;
	/** Skins that the role has collected, by id. */
	readonly allCollectSkinMap = new Map<number, GeneralSkinRow>();

	private readonly roster = new Roster();

	constructor() {
		super("General");
		this.onRoster();
		watchRecruiting(this, this.on);
		watchSuccession(this, this.on);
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

	delGeneral(id: number): void {
		this.roster.delete(id);
	}

	/** Hands the equipment and the places of one general to another; with 0 nobody follows him. */
	changeGeneral(id: number, next: number): void {
		app.role.equipment.passOn(id, next);
		this.delGeneral(id);
		app.role.formation.deleteGeneral(id, next);
	}

	hasSkin(id: number): boolean {
		return this.allCollectSkinMap.has(id);
	}

	private onRoster(): void {
		this.on(P.S_2_C_ALLGENERAL_INFO, (page) => this.takePage(page));
		this.on(P.S_2_C_UPDATE_GENARALINFO, ({ values }) => {
			for (const { general_id, type, value } of values)
				this.update(general_id, type as Update, value);
			events.emit(EventEnum.GENERAL_UPDATE);
		});
		this.on(P.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY, (stage) => {
			for (const { general_id } of stage.inherit_cell)
				if (general_id) this.inheritCellGenerals.add(general_id);
		});
		this.on(P.S_2_C_EXCLUSIVE_WEAPON_INFOS, ({ weapons }) => {
			for (const weapon of weapons) {
				const bearer = this.getGeneralById(weapon.general_id);
				if (bearer) bearer.weapon_info = weapon;
			}
		});
		this.on(P.S_2_C_GENERAL_EXTRA_ALL_SKIN_LIST, ({ skinList }) => {
			this.allCollectSkinMap.clear();
			for (const id of skinList) {
				const skin = app.staticData.generalSkin.getGeneralDataBySkin(id);
				if (skin) this.allCollectSkinMap.set(skin.ident, skin);
			}
		});
	}

	private takePage(page: Page): void {
		if (this.isLoadAllGeneral) this.roster.clear();
		this.roster.add(...page.generals);
		this.mainGeneralId = page.main_general_id;
		this.isRebuildSoldierFree = page.is_rebuild_soldier_free;
		this.rebuildSoldierNums = page.rebuild_soldier_nums;
		this.goldFlyTime = page.gold_sudden_nums;
		this.isLoadAllGeneral = page.is_over === LAST_PAGE;
		if (this.isLoadAllGeneral) events.emit(EventEnum.GENERAL_LOAD_FINISHED);
	}

	private update(id: number, type: Update, value: number): void {
		const general = this.getGeneralById(id);
		const field = UPDATED[type];
		if (!general || !field) return;
		general[field] = value;
		if (type === Update.MAX_SOLDIER_NUM)
			general.current_soldiers = Math.min(general.current_soldiers, value);
		if (type === Update.BATTLE_SOLDIER)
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
		this.on(P.S_2_C_SWORN_CONDITION_INFO, (record) => {
			this.getGeneralById(record.general_id)?.updateNetSornData(record);
			this.weigh(record.general_id);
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
		for (const [soul, kind] of Object.entries(SOULS))
			levels += app.staticData.souls.getSoulLevel(
				kind,
				souls[soul as keyof typeof SOULS],
			);
		this.soulForceValue = FORCE_OF_SOUL_LEVEL * levels;
		app.role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_SOUL);
		RolePower.instance.weigh(before, this.soulForceValue);
	}

	/** Works the role's power out again if the general is part of it. */
	weigh(id: number): void {
		if (app.role.formation.generalInDefaultFormation(id))
			RolePower.instance.computeTotalPower();
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.GENERAL_SOUL_UPDATE]: ReceivedRecord<
			typeof P.S_2_C_GENERAL_SOUL_INFO
		>;
	}
}
