import { CommonConfig } from "#core/config/CommonConfig";
import { GeneralTypeEnum } from "#core/enum/GeneralEnum";
import { EFFECT_TYPE, GENERAL_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import { GeneralInfo } from "#network/protocol/general";
import { Protocol as P, type RecordOf } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { shownGrowth } from "#rules/childRules";
import type { GeneralRow, GeneralSkinRow } from "#static_data/Tables";
import { picturePath } from "#utils/picturePath";
import { sum } from "#utils/sum";

/** A general as the server describes him. */
export type GeneralRecord = RecordOf<typeof GeneralInfo>;
type Sworn = ReceivedRecord<typeof P.S_2_C_SWORN_CONDITION_INFO>;
type Weapon = ReceivedRecord<
	typeof P.S_2_C_EXCLUSIVE_WEAPON_INFOS
>["weapons"][number];
type Compositions = ReceivedRecord<
	typeof P.S_2_C_GENERAL_EXTRA_ATTR_COMPOSITIONS
>["attr"];

const SOLDIER_FIELDS = [
	"soldier_id_1",
	"soldier_id_2",
	"rebuild_soldier_id_1",
	"rebuild_soldier_id_2",
	"battle_soldier_id",
	"lock_soldier_id",
] as const;

/** Fields that a skin can change. */
const LOOKS = ["name", "skill_id", "general_skin_id"] as const;
type Plain = Omit<GeneralRecord, (typeof LOOKS)[number]>;

const ZEROS: Partial<Plain> = Object.fromEntries(
	GeneralInfo.fields
		.filter((field) => !LOOKS.some((look) => look === field))
		.map((field) => [field, 0]),
);

/** Holds a member for every field of the record, 0 until it is known. */
const Fields = class {
	constructor() {
		Object.assign(this, ZEROS);
	}
} as new () => Plain;

/** These grow up or leave; they never become another general. */
const WITHOUT_NEXT: readonly number[] = [
	GeneralTypeEnum.BOY_GENERAL,
	GeneralTypeEnum.GIRL_GENERAL,
	GeneralTypeEnum.TERVAN_GENERAL,
];

/** One general: what the server tells of him, his row of the table, and what sworn brothers add. */
export class GeneralData extends Fields {
	general_json?: GeneralRow;
	quality_type = 0;
	occupationType = 1;
	/** The general that he can become. */
	next_id = 0;
	/** How many effects of each bond of sworn brothers are at work. */
	readonly sworn_data = new Map<number, number>();
	/** What they add, by `EFFECT_TYPE`. */
	readonly sworn_addon = new Map<number, number>();
	weapon_info?: Weapon;
	/** Where leadership, strength and intellect come from, once it was asked for. */
	attrCompositions: Compositions = [];
	/** His command level and its experience, once it was asked for. */
	feast_data?: { lvl: number; exp: number };
	/** What his reinforced soldiers have become; only the one-page screen fills it. */
	own_soldiers?: ReadonlyMap<number, number>;
	/** The role has him; false for one who only could be taken in. */
	general_recruted = false;

	private ownName = "";
	private ownSkill = 0;
	private skinId = 0;

	/** Children are known by the name that was chosen for them, all others by the table's. */
	get name(): string {
		if (this.skin) return this.skin.name;
		return this.general_json && !this.isChild
			? this.general_json.name
			: this.ownName;
	}

	set name(name: string) {
		this.ownName = name;
	}

	get skill_id(): number {
		return this.skin?.skillID || this.ownSkill;
	}

	set skill_id(id: number) {
		this.ownSkill = id;
	}

	get general_skin_id(): number {
		return this.skinId;
	}

	set general_skin_id(id: number) {
		this.skinId = id;
	}

	get isChild(): boolean {
		const type = this.general_json?.type;
		return type === GENERAL_TYPE.TYPE_6 || type === GENERAL_TYPE.TYPE_7;
	}

	get isSuperGeneral(): boolean {
		return this.general_json?.identification === 1;
	}

	get familyKey(): number | undefined {
		return app.staticData.general.getFamilyKeyByGeneralId(this.id);
	}

	/** Path of his portrait, whatever he wears. */
	get norIconFile(): string {
		return picturePath(this.general_json?.icon);
	}

	get generalIconFile(): string {
		return this.skin?.iconFile ?? this.norIconFile;
	}

	get sworn_add_leader(): number {
		return this.sworn_addon.get(EFFECT_TYPE.LEADER) ?? 0;
	}

	get sworn_add_attack(): number {
		return this.sworn_addon.get(EFFECT_TYPE.ATTACK) ?? 0;
	}

	get sworn_add_mental(): number {
		return this.sworn_addon.get(EFFECT_TYPE.MENTAL) ?? 0;
	}

	get totalLeader(): number {
		return (
			this.leader +
			this.tavern_add_leader +
			(app.role.general.fightForceAttrs?.horseLeaderAttr ?? 0) +
			this.sworn_add_leader
		);
	}

	get totalAttack(): number {
		return (
			this.attack +
			this.tavern_add_attack +
			(app.role.general.fightForceAttrs?.horseAttackAttr ?? 0) +
			this.sworn_add_attack
		);
	}

	get totalMental(): number {
		return (
			this.mental +
			this.tavern_add_mentality +
			(app.role.general.fightForceAttrs?.horseMentalityAttr ?? 0) +
			this.sworn_add_mental
		);
	}

	/** Growth a level. */
	get baseLeaderInc(): number {
		return this.growth("leaderIncrease", "leaderInc");
	}

	get baseAttackInc(): number {
		return this.growth("strengthIncrease", "strengthInc");
	}

	get baseMentalInc(): number {
		return this.growth("intellectIncrease", "intellInc");
	}

	/** The tavern shows attributes with the fraction of their growth. */
	get tavernTotalLeader(): number {
		return (
			withFraction(this.leader, this.baseLeaderInc) + this.tavern_add_leader
		);
	}

	get tavernTotalAttack(): number {
		return (
			withFraction(this.attack, this.baseAttackInc) + this.tavern_add_attack
		);
	}

	get tavernTotalMental(): number {
		return (
			withFraction(this.mental, this.baseMentalInc) + this.tavern_add_mentality
		);
	}

	/** His strength in a duel. While its sources are unknown it is 0, and reading it asks for them. */
	get generalAttack(): number {
		const sources = this.attrCompositions[1]?.vals;
		if (!sources) {
			send(P.C_2_S_GENERAL_EXTRA_ATTR_COMPOSITIONS, { id: this.id });
			return 0;
		}
		return Math.trunc(sum([...sources, ...soloForces()]));
	}

	get isDrilling(): boolean {
		return ![0, CommonConfig.GENERAL_MAX_VALUE_ID].includes(this.train_time);
	}

	/** The effects of his bonds that are at work. */
	get swornEffects() {
		const { generalLinkData } = app.staticData;
		return [...this.sworn_data].flatMap(
			([bond, progress]) =>
				generalLinkData.getItemById(bond)?.Effect.slice(0, progress) ?? [],
		);
	}

	/** Puts one soldier in another's place wherever he uses it; false when he doesn't. */
	replaceSoldier(from: number, to: number): boolean {
		const fields = SOLDIER_FIELDS.filter((field) => this[field] === from);
		for (const field of fields) this[field] = to;
		return fields.length > 0;
	}

	/** Takes all that the record tells; the rest stays as it was. */
	updateNetInfo(record: Partial<GeneralRecord>): void {
		Object.assign(this, record);
		const row = app.staticData.general.getItemById(this.id);
		if (!row) return;
		this.updateJsonInfo(row);
		if (row.nextId > 0 && !WITHOUT_NEXT.includes(row.type))
			this.next_id = row.nextId;
	}

	updateJsonInfo(row: GeneralRow): void {
		this.general_json = row;
		this.quality_type = row.qualityType;
		this.occupationType = row.occupationType;
	}

	/** Takes how far bonds have come; those that the record doesn't name stay as they are. */
	updateNetSornData({ items }: Pick<Sworn, "items">): void {
		for (const { ident, progress } of items)
			this.sworn_data.set(ident, progress);
		this.sworn_addon.clear();
		for (const { effectType, value } of this.swornEffects) {
			const others = this.sworn_addon.get(effectType) ?? 0;
			this.sworn_addon.set(effectType, others + Math.trunc(value));
		}
	}

	/** A child grows as it was brought up. */
	private growth(
		ofRow: `${"leader" | "strength" | "intellect"}Increase`,
		ofChild: `${"leader" | "strength" | "intell"}Inc`,
	): number {
		const child =
			this.isChild && app.role.child.getChildDataByGeneralId(this.id);
		if (!child) return this.general_json?.[ofRow] ?? 0;
		return shownGrowth(
			child.purpleData ? child.purple[ofChild].cur : child[ofChild],
		);
	}

	private get skin(): GeneralSkinRow | undefined {
		return this.skinId
			? app.staticData.generalSkin.getGeneralDataBySkin(this.skinId)
			: undefined;
	}
}

const withFraction = (value: number, growth: number) =>
	Math.ceil(value - growth) + growth;

/** What each of the role's solo weapons adds to the strength in a duel. */
export function soloForces(): number[] {
	const { gfItemId, equipment } = app.role;
	return gfItemId.flatMap((id) => {
		const item = equipment.allEquipList.get(id);
		return item?.effectType === EFFECT_TYPE.SOLO_FORCE
			? item.effectJsonVal
			: [];
	});
}
