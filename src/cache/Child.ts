import { Cache } from "#cache/Cache";
import { CommonConfig } from "#core/config/CommonConfig";
import {
	CHILD_REBUILD_TYPE,
	CHILD_PANEL_TYPE as Panel,
	CHILD_SECTION as Section,
} from "#core/enum/ChildEnum";
import {
	CONFIDANT_TALK_EVENT,
	CONFIDANT_WOMEN_TALK_TYPE,
} from "#core/enum/ConfidantEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ServerRetEnum } from "#core/enum/ServerRetEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { escapeMarkup } from "#engine/richMarkup";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Asked, answeredRequest } from "#network/Asked";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { awakeGains } from "#rules/awakeRules";
import { lang } from "#static_data/lang";
import type { AwakeRow } from "#static_data/Tables";
import { ask } from "#utils/spend";
import { openView, toast, warn } from "#utils/ui";
import {
	ChildData,
	type ChildRecord,
	type ProjectRecord,
} from "./child/ChildData";
import { settleTerm, watchCareers } from "./child/careers";
import { panelOf, sayInSchool, showInSchool } from "./child/panels";
import { speakerOf } from "./confidant/speakers";

/** The role's children, and which of them the school is about. */
export class Child extends Cache {
	isAutoAwake = false;

	/** Those who are born, by position. */
	private readonly children = new Map<number, ChildData>();
	private curPos = 0;
	private hasUnborn = false;
	/** Cards of the awakening that are being taken; others may be dealt before the answer comes. */
	readonly takenCards = new Asked<number>();
	private isCityGuideDue = true;

	constructor() {
		super("Child");
		this.onRecords();
		this.onNames();
		this.onLessons();
		watchCareers(this, this.on);
	}

	get childDataArr(): ChildData[] {
		return [...this.children.values()];
	}

	/** Positions of the children who hold an exclusive weapon, by their general. */
	get weaponPos(): ReadonlyMap<number, number> {
		return new Map(
			this.childDataArr.flatMap(({ weaponId, generalId, pos }) =>
				weaponId ? [[generalId, pos] as const] : [],
			),
		);
	}

	get curChildInfo(): ChildData | undefined {
		return this.children.get(this.curPos);
	}

	/** True only when it is first read. */
	get showCityGuide(): boolean {
		const isDue = this.isCityGuideDue;
		this.isCityGuideDue = false;
		return isDue;
	}

	getChildByPos(pos: number): ChildData | undefined {
		return this.children.get(pos);
	}

	/** The child who has become this general. */
	getChildDataByGeneralId(id: number): ChildData | undefined {
		return this.childDataArr.findLast(({ generalId }) => generalId === id);
	}

	isWifePregnant(): boolean {
		return this.hasUnborn;
	}

	/** Makes it the current child. */
	requestChildDataChanged(child: ChildData): void {
		const { pos, section } = child;
		if (pos !== this.curPos && this.isAutoAwake)
			events.emit(EventEnum.CHILD_STOP_AUTO_AWAKE);
		this.curPos = pos;
		events.emit(EventEnum.CHILD_DATA_CHANGED, child);
		const isAwakening = section === Section.SEVEN || section === Section.EIGHT;
		if (isAwakening && !this.isAutoAwake)
			send(P.C_2_S_GENERAL_SCHOOL_AWAKE_INFO, { pos, refresh: 0 });
	}

	/** Asks the school to show how far the child has come. */
	showChildPanelBySection(child: ChildData): void {
		const panel = panelOf(child);
		if (panel) showInSchool({ ...panel, data: child });
		if (child.section === Section.ZERO) child.section = Section.ONE;
		else this.checkShowSetName(child);
	}

	checkShowSetName(child: ChildData): void {
		if (child.section !== Section.ONE) return;
		ask(() => ({
			question: lang("wifeandson.quname"),
			run: () => openView(V.CHILD_CHANGE_NAME_VIEW, child, false),
		}));
	}

	sendChangeName(pos: number, name: string): void {
		const child = this.children.get(pos);
		const isFirst = child && !child.isNamed;
		send(
			isFirst
				? P.C_2_S_GENERAL_SCHOOL_CHILD_CREATE
				: P.C_2_S_GENERAL_SCHOOL_CHILD_RENAME,
			{ pos, name },
		);
	}

	/** Begins its schooling again. */
	restudy({ pos }: ChildData): void {
		const bAttri = CHILD_REBUILD_TYPE.EDUCATE;
		send(P.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD, { pos, bAttri });
		send(P.C_2_S_GENERAL_SCHOOL_CHILD_INFO, { pos });
	}

	/** Switches the blessing of the child's trainings. The server doesn't confirm it. */
	bless(child: ChildData, isOn: boolean): void {
		const { pos, project } = child;
		child.blessing = Number(isOn);
		if (project) child.project = { ...project, useGodBless: child.blessing };
		send(P.C_2_S_GENERAL_SCHOOL_USE_GOD_BLESS, { pos, bUse: child.blessing });
	}

	/** Whether its general can leave the roster for school; warns when he can't. */
	checkCanEducate({ generalId, name }: ChildData): boolean {
		const { general, equipment } = app.role;
		if (general.allGenerals.length === 1) warn(lang("child.hint.text4"));
		else if (!equipment.canUndress(generalId))
			warn(lang("child.hint.text5", escapeMarkup(name)));
		else return true;
		return false;
	}

	/** Adds what one awakening card brings. */
	updateChildAttr(card: AwakeRow, child: ChildData): void {
		const gains = awakeGains(card);
		child.leader += gains.leader;
		child.strength += gains.strength;
		child.intellect += gains.intellect;
		child.leaderInc += gains.leaderInc;
		child.strengthInc += gains.strengthInc;
		child.intellInc += gains.intellInc;
		events.emit(EventEnum.CHILD_DATA_CHANGED, child);
	}

	/** Any child has the skill, the current one too. */
	getOtherHasSkill(skillId: number): boolean {
		return this.childDataArr.some((child) => child.skillId === skillId);
	}

	/** A child other than the current one has the skill. */
	getSameSkillExist(skillId: number): boolean {
		return this.others.some((child) => child.skillId === skillId);
	}

	/** The skill can't be shared, and another child has it or may return to it. */
	getHaveCoexistSkill(skillId: number): boolean {
		return (
			!app.staticData.coexistJson.getAllSkillIds().includes(skillId) &&
			this.others.some(
				(child) =>
					child.skillId === skillId ||
					(!child.isGrownUp && child.oldSkill === skillId),
			)
		);
	}

	/** A child has this general's look, in any quality. */
	checkHeadFileExit(generalId: number): boolean {
		const nameOf = (id: number) => app.staticData.general.getItemById(id)?.name;
		return this.childDataArr.some(
			(child) =>
				child.generalId > 0 && nameOf(child.generalId) === nameOf(generalId),
		);
	}

	getSkillSeriesBySkillid(skillId: number): number | undefined {
		if (!skillId) return undefined;
		const tables = app.staticData;
		const seriesIn = (table: typeof tables.childSkill) =>
			table.getSeriesByCountryAndSkill(app.role.countryId, skillId)[0]
				?.seriesId;
		return (
			seriesIn(tables.purpleChildrenSkill) ??
			seriesIn(tables.redChildSkill) ??
			tables.childAwakeSkillJson.getSkillById(skillId)?.seriesId ??
			tables.childTrainSeries.getSeriesBySeriesType(
				seriesIn(tables.childSkill) ?? 0,
			)?.serid
		);
	}

	/** What a confidant of this dear level adds in a formation. */
	getFormationValueStr(level: number, rate: number): string {
		return level > app.staticData.womanLevelJson.getWomanMaxLv()
			? lang("wifeandson.arrive100")
			: `+${Number((level * rate).toFixed(2))}%`;
	}

	private get others(): ChildData[] {
		return this.childDataArr.filter(({ pos }) => pos !== this.curPos);
	}

	private onRecords(): void {
		this.on(P.S_2_C_GENERAL_SCHOOL_CHILDREN_INFO, ({ childs }) => {
			const births = childs.flatMap(({ birthTime }) =>
				birthTime > 0 ? [birthTime] : [],
			);
			this.hasUnborn = births.length > 0;
			for (const record of childs) this.takeListed(record);
		});
		this.on(P.S_2_C_GENERAL_SCHOOL_CHILD_INFO, ({ child: record }) => {
			const child = this.store(record);
			// The player may have chosen another child meanwhile.
			if (child === this.curChildInfo) this.requestChildDataChanged(child);
			else events.emit(EventEnum.CHILD_DATA_CHANGED, child);
			this.checkGeneral(child);
			if (child.isGrownUp) this.showChildPanelBySection(child);
		});
	}

	private takeListed(record: ChildRecord): void {
		const { pos, stage, birthTime } = record;
		if (birthTime > 0) {
			const days = Math.ceil(birthTime / CommonConfig.DAY);
			events.emit(EventEnum.CONFIDANT_HINT_PREGANT, days);
			return;
		}
		this.store(record);
		if (stage > Section.NINE)
			send(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_INFO, { pos });
		if (stage > Section.TWELVE)
			send(P.C_2_S_PURPLE_CHILD_POLITICS_INFO, { pos });
	}

	private store(record: ChildRecord): ChildData {
		const child = this.children.get(record.pos) ?? new ChildData();
		// No other message takes a child who is back at school out of the roster.
		if (child.isGrownUp && record.stage < Section.SIX) {
			app.role.general.changeGeneral(child.generalId, 0);
			app.role.general.recruitList.delete(child.generalId);
		}
		child.parseByMsg(record);
		// The answer to the choice of a skill, which ends a term, was lost.
		if (child.isTermOver && child.section > Section.ELEVEN) settleTerm(child);
		else if (child.city && child.section !== Section.ELEVEN) child.leaveCity();
		this.children.set(child.pos, child);
		return child;
	}

	/** He may have joined the roster, have taken on another quality, or wait on the recruit list. */
	private checkGeneral({ isGrownUp, generalId: general_id }: ChildData): void {
		const { general } = app.role;
		const isKnown =
			general.getGeneralById(general_id) || general.recruitList.has(general_id);
		if (!isGrownUp || isKnown) return;
		send(P.C_2_S_GETRECRUIT_GENERAL_IDS, {});
		send(P.C_2_S_GENERAL_INFOS, { general_id });
	}

	private onNames(): void {
		this.on(P.S_2_C_GENERAL_SCHOOL_CHILD_NAME, ({ pos, name }) =>
			events.emit(EventEnum.CHILD_SCHOOL_RAND_NAME, { pos, name }),
		);
		this.on(P.S_2_C_GENERAL_SCHOOL_CHILD_CREATE, ({ pos, ret, name }) => {
			const child = this.children.get(pos);
			if (!child || !isAccepted(ret)) return;
			child.section = Section.TWO;
			rename(child, name);
			// The talk leads to the choice of a teacher for the current child.
			if (child !== this.curChildInfo) return;
			const [talk] = app.staticData.womenTalkJson.getTalkListByType(
				CONFIDANT_WOMEN_TALK_TYPE.TYPE_4,
			);
			sayInSchool(
				speakerOf(talk, {
					name: lang("wifeandson.city.teacher1"),
					talkEvent: CONFIDANT_TALK_EVENT.CHILD_FIRST_STUDY,
				}),
			);
		});
		this.on(P.S_2_C_GENERAL_SCHOOL_CHILD_RENAME, ({ pos, ret }) => {
			const child = this.children.get(pos);
			const { name } =
				answeredRequest(P.C_2_S_GENERAL_SCHOOL_CHILD_RENAME) ?? {};
			if (child && isAccepted(ret) && name) rename(child, name);
		});
	}

	private onLessons(): void {
		this.on(P.S_2_C_GENERAL_SCHOOL_PROJECT_INFO, (record) => {
			const child = this.children.get(record.pos);
			if (!child) return;
			this.takeProject(child, record);
		});
		this.on(P.S_2_C_GENERAL_SCHOOL_PROJECT_TRAIN, ({ stage }) => {
			if (stage <= Section.TWO) return;
			// It doesn't name the child who has finished.
			for (const { section, project, pos } of this.childDataArr)
				if (section === Section.TWO && project)
					send(P.C_2_S_GENERAL_SCHOOL_CHILD_INFO, { pos });
		});
		this.on(P.S_2_C_GENERAL_SCHOOL_CHILD_HEAD, ({ pos }) => {
			const data = this.children.get(pos);
			if (!data) return;
			const { teacherId } = data;
			if (teacherId > 0)
				send(P.C_2_S_GENERAL_SCHOOL_CHILD_TEACHER, { pos, teacherId });
			send(P.C_2_S_GENERAL_SCHOOL_CHILD_INFO, { pos });
			showInSchool({ type: Panel.SECTION_INFO, data });
		});
		this.on(P.S_2_C_GENERAL_SCHOOL_CHILD_REBUILD, () => {
			const { pos = 0 } =
				answeredRequest(P.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD) ?? {};
			const data = this.children.get(pos);
			if (data) showInSchool({ type: Panel.CHOOSE_TEACHER, data });
		});
		this.on(P.S_2_C_GENERAL_SCHOOL_AWAKE_INFO, (record) => {
			const child = this.children.get(record.pos);
			if (child) child.takeAwakening(record);
			events.emit(EventEnum.CHILD_AWAKE_INFO, record);
		});
		this.on(
			P.S_2_C_GENERAL_SCHOOL_AWAKE_TRAIN,
			({ pos, index, specEvt: event }) => {
				const child = this.children.get(pos);
				if (!child) return;
				child.live(event);
				const { awakeJson } = app.staticData;
				const ident = this.takenCards.take() ?? child.cards[index] ?? 0;
				const card = awakeJson.getItemById(ident);
				if (card) this.updateChildAttr(card, child);
			},
		);
	}

	private takeProject(child: ChildData, record: ProjectRecord): void {
		const { project: former, blessing = record.useGodBless } = child;
		const { tainNum } = record;
		const project = { ...record, useGodBless: blessing };
		child.teacherId = record.teacherId;
		child.project = project;
		// The record was on its way when the player switched, or his request was lost. If the next one says the same, the server has refused.
		if (record.useGodBless !== blessing) this.bless(child, blessing === 1);
		child.blessing = undefined;
		// There has been a training. What it has raised is asked for when the child is chosen again.
		if (former && tainNum > 0 && tainNum !== former.tainNum)
			child.trainProgress++;
		events.emit(EventEnum.CHILD_PROJECT_UPDATE, project);
	}
}

/** Tells the player what the server thinks of a name. */
function isAccepted(ret: number): boolean {
	const isDone = ret === ServerRetEnum.SUCCESS;
	if (isDone) toast(lang("wifeandson.qunamesuc"));
	else warn(lang("child.hint.text1"));
	return isDone;
}

function rename(child: ChildData, name: string): void {
	child.name = name;
	app.role.general.amendGeneralData(child.generalId, name, "name");
	events.emit(EventEnum.CHILD_SCHOOL_RENAME, { pos: child.pos });
}

declare module "#framework/events" {
	interface EventPayloads {
		/** The days until the birth. */
		[EventEnum.CONFIDANT_HINT_PREGANT]: number;
		[EventEnum.CHILD_DATA_CHANGED]: ChildData;
		[EventEnum.CHILD_SCHOOL_RENAME]: { readonly pos: number };
		[EventEnum.CHILD_SCHOOL_RAND_NAME]: {
			readonly pos: number;
			readonly name: string;
		};
		[EventEnum.CHILD_PROJECT_UPDATE]: ProjectRecord;
		[EventEnum.CHILD_AWAKE_INFO]: ReceivedRecord<
			typeof P.S_2_C_GENERAL_SCHOOL_AWAKE_INFO
		>;
	}
}
