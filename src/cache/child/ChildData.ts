import { MavoPath } from "#config/MavoPath";
import { CommonConfig } from "#core/config/CommonConfig";
import {
	CHILD_CITY_QUARTER,
	CHILD_SEX_TYPE,
	CHILD_SECTION as Section,
} from "#core/enum/ChildEnum";
import { REQUIREMENT_TYPE as Affair } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";
import { CITY_AFFAIRS, cityBase, digsFor } from "#rules/childCityRules";
import { RebuildSign } from "#rules/childRules";
import type { ExclusiveWeaponData } from "#static_data/ExclusiveWeaponData";
import { lang } from "#static_data/lang";
import type { RedChildrenCityRow, SpeicalEvtRow } from "#static_data/Tables";
import { picturePath } from "#utils/picturePath";
import {
	type ChildPurpleData,
	type PurpleRecord,
	purpleValues,
} from "./ChildPurpleData";

export type ChildRecord = ReceivedRecord<
	typeof P.S_2_C_GENERAL_SCHOOL_CHILD_INFO
>["child"];

/** A child's training of today. */
export type ProjectRecord = ReceivedRecord<
	typeof P.S_2_C_GENERAL_SCHOOL_PROJECT_INFO
>;

export type AwakeRecord = ReceivedRecord<
	typeof P.S_2_C_GENERAL_SCHOOL_AWAKE_INFO
>;

export type Outcome = SpeicalEvtRow["Type"][string];

export type CityEvent = ReceivedRecord<
	typeof P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_EVENT
>["events"][number];

/** One child. The object stays the same for as long as the cache does. */
export class ChildData {
	pos = 0;
	name = "";
	sex = 0;
	characterId = 0;
	hobbyId = 0;
	teacherId = 0;
	leader = 0;
	strength = 0;
	intellect = 0;
	leaderInc = 0;
	strengthInc = 0;
	intellInc = 0;
	/** Trainings of both kinds, up to `CHILD_TRAIN_RANK2`. */
	trainProgress = 0;
	/** Missing until a training has asked for it. */
	project?: ProjectRecord;
	/** Whether the player wants it blessed, 0 or 1; from when he switches it until the next project arrives. */
	blessing?: number;
	/** A `CHILD_SECTION`. */
	section = 0;
	/** Its look, and later its place in the roster. */
	generalId = 0;
	/** From before it took on another quality. */
	formerGeneralId = 0;
	occId = 0;
	skillId = 0;
	/** From before the last restudy. */
	oldOccId = 0;
	oldSkill = 0;
	awakeSoldierNum = 0;
	rebuildSign = 0;
	weaponId = 0;
	/** Found while awakening. */
	hasSkillIds: readonly number[] = [];
	/** The events that the awakening offers. */
	cards: readonly number[] = [];

	refreshCityNum = 0;
	/** The cities on offer, then the chosen one. */
	cityList: readonly number[] = [];
	/** The city of the term whose skill is yet to be chosen. */
	governedCityId = 0;
	quarter = 0;
	redSkills: readonly number[] = [];
	/** By `REQUIREMENT_TYPE`. */
	readonly affairMap = new Map<number, number>();
	readonly eventMap = new Map<number, number>();
	/** What has happened since the player has last ended a quarter. */
	incidents: readonly CityEvent[] = [];
	/** Achievements of all its terms. */
	readonly accomplishMap = new Set<number>();
	purpleData?: ChildPurpleData;
	/** Found by digging in the purple drill. */
	readonly digAchievements = new Set<number>();

	private isLocked = false;
	private unlocksAt = 0;
	private series?: number;

	parseByMsg(record: ChildRecord): void {
		const { stage, trainNum, lockTime } = record;
		const { CHILD_TRAIN_RANK1, CHILD_TRAIN_RANK2 } = CommonConfig;
		this.pos = record.pos;
		this.name = record.name;
		this.sex = record.sex;
		this.characterId = record.characterId;
		this.hobbyId = record.hobbyId;
		this.teacherId = record.teacherId;
		this.leader = record.leader;
		this.strength = record.attack;
		this.intellect = record.mentality;
		this.leaderInc = record.leaderIncrease;
		this.strengthInc = record.attackIncrease;
		this.intellInc = record.mentalityIncrease;
		this.trainProgress =
			stage > Section.FOUR
				? CHILD_TRAIN_RANK2
				: trainNum + (stage > Section.THREE ? CHILD_TRAIN_RANK1 : 0);
		// The server isn't told that a birth has been shown.
		if (stage !== Section.ZERO || this.section !== Section.ONE)
			this.section = stage;
		if (stage < Section.SEVEN || stage > Section.EIGHT)
			this.cards = this.hasSkillIds = [];
		if (record.generalId !== this.generalId)
			this.formerGeneralId = record.generalId && this.generalId;
		this.generalId = record.generalId;
		this.occId = record.occupationId;
		this.skillId = record.skillId;
		this.oldOccId = record.oldOccupationId;
		this.oldSkill = record.oldSkillId;
		this.awakeSoldierNum = record.awakeSoldierNums;
		this.rebuildSign = record.rebuildSign;
		this.weaponId = record.weaponId;
		this.isLocked = lockTime < 0;
		this.unlocksAt = clock.serverUTCTime + lockTime;
	}

	loadPurpleData({ pos, stage, skillId, weaponId, ...values }: PurpleRecord) {
		if (pos !== this.pos) return;
		this.section = stage;
		this.weaponId = weaponId;
		this.purpleData = { ...values, skillIds: skillId };
	}

	takeAwakening({ awakeValue, hadSkill, project }: AwakeRecord): void {
		if (hadSkill.length) this.hasSkillIds = hadSkill;
		this.cards = project;
		if (awakeValue >= CommonConfig.CHILD_AWAKE_MAX_PROGRESS)
			this.section = Math.max(this.section, Section.EIGHT);
	}

	/** A special event of the awakening has brought soldiers, if it has ended well. */
	live(event: number): void {
		this.awakeSoldierNum = Math.min(
			CommonConfig.ADD_SOLIDER_LIMIT,
			this.awakeSoldierNum + (this.outcomeOf(event)?.minValue ?? 0),
		);
	}

	/** How a special event ends for this child. */
	outcomeOf(event: number): Outcome | undefined {
		const { speicalEvtJson } = app.staticData;
		return speicalEvtJson.getTypeMap(event).get(this.characterId);
	}

	/** Ends its term in a city. */
	leaveCity(): void {
		this.governedCityId = 0;
		this.cityList = [];
		this.resetRedChildData();
	}

	/** Forgets what it did in a city. */
	resetRedChildData(): void {
		this.quarter = 0;
		this.redSkills = [];
		this.affairMap.clear();
		this.eventMap.clear();
	}

	/** Below 0 locked, 0 free, otherwise the seconds until the lock lifts. */
	get lockTime(): number {
		if (this.isLocked) return -1;
		return Math.max(0, this.unlocksAt - clock.serverUTCTime);
	}

	get isGirl(): boolean {
		return this.sex === CHILD_SEX_TYPE.FEMALE;
	}

	get isNamed(): boolean {
		return this.section > Section.ONE;
	}

	/** It has left school as a general. */
	get isGrownUp(): boolean {
		return this.section >= Section.SIX;
	}

	get sexName(): string {
		return lang(this.isGirl ? "wifeandson.girl" : "wifeandson.boy");
	}

	get relateName(): string {
		return lang(`wifeandson.${this.isGirl ? "daughter" : "son"}${this.pos}`);
	}

	get characterName(): string {
		const { types } = app.staticData;
		return types.getTemperaTypeData(this.characterId)?.name ?? "";
	}

	get hobbyName(): string {
		return app.staticData.types.getHobbyName(this.hobbyId);
	}

	get skillName(): string {
		return app.staticData.skill.getItemById(this.skillId)?.name ?? "";
	}

	/** The series of its skill; once known, it stays. */
	get seriesType(): number | undefined {
		this.series ??= app.role.child.getSkillSeriesBySkillid(this.skillId);
		return this.series;
	}

	get quality(): number {
		return this.generalRow?.qualityType ?? 0;
	}

	get headFile(): string {
		const icon = this.generalRow?.icon;
		return icon
			? picturePath(icon)
			: MavoPath.GENERAL_IMG + (this.isGirl ? "SJ004" : "SJ003");
	}

	get beAwake(): boolean {
		return (this.rebuildSign & RebuildSign.AWAKE) !== 0;
	}

	get reAwake(): boolean {
		return (this.rebuildSign & RebuildSign.AWAKE_AGAIN) !== 0;
	}

	get redOut(): boolean {
		return (this.rebuildSign & RebuildSign.RED) !== 0;
	}

	get isPurpleState(): boolean {
		return (this.rebuildSign & RebuildSign.PURPLE) !== 0;
	}

	get purple() {
		return purpleValues(this.purpleData);
	}

	/** Its exclusive weapon, which a hero may bear as well; each has its own rank. */
	get weapon(): ExclusiveWeaponData | undefined {
		const { generalId: general, name } = this;
		return app.staticData.exclusiveWeapon
			.getWeaponById(this.weaponId)
			?.borneBy({ general, isOwned: true, name });
	}

	getProfessionName(withSoldiers = false): string {
		const { name } = app.staticData.types.getOccupation(this.occId);
		const soldiers = withSoldiers && this.getSoldierTypeDesc();
		if (!name) return lang("childskillitem.soldier0");
		return soldiers ? `${name}(${soldiers})` : name;
	}

	getSoldierTypeDesc(): string {
		const { types } = app.staticData;
		const { soldierId1, soldierId2 } = types.getOccupation(this.occId);
		if (!soldierId1 || !soldierId2) return "";
		return [soldierId1, soldierId2]
			.map((kind) => types.getSoldierType(kind)?.name)
			.join("、");
	}

	/** The city of its present term. */
	get city(): RedChildrenCityRow | undefined {
		return app.staticData.childCity.getItemById(this.governedCityId);
	}

	/** 0 as soon as its term is over. */
	get selectedCityId(): number {
		return this.isTermOver ? 0 : this.governedCityId;
	}

	/** All quarters have passed, and a skill is to be chosen. */
	get isTermOver(): boolean {
		return this.quarter >= CHILD_CITY_QUARTER.EIGHT;
	}

	/** The sum of affairs with which the city began. */
	get baseCount(): number {
		return cityBase(this.city?.quality ?? 0);
	}

	/** A value of the governed city, by `REQUIREMENT_TYPE`. */
	getAffairVal(type: number): number {
		const stored = (affair: number) => this.affairMap.get(affair) ?? 0;
		const { free, gold } = digsFor(
			CITY_AFFAIRS.reduce<number>(
				(sum, one) => sum + stored(one),
				-this.baseCount,
			),
		);
		const allFree = free + stored(Affair.TREASURE_TIMES);
		switch (type) {
			case Affair.TOTAL_TREASURE_TIME:
				return allFree;
			case Affair.LEFT_TREASURE_TIME:
				return allFree - stored(Affair.USE_TREASURE_TIMES);
			case Affair.TOTAL_GOLD_TREASURE_TIME:
				return gold;
			case Affair.LEFT_GOLD_TREASURE_TIME:
				return gold - stored(Affair.GOLD_TREASURE_TIMES);
			default:
				return stored(type);
		}
	}

	private get generalRow() {
		return app.staticData.general.getItemById(this.generalId);
	}
}
