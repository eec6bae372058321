import { Cache } from "#cache/Cache";
import { RolePower } from "#cache/role/RolePower";
import { ColorConfig } from "#core/config/ColorConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import {
	SupremacyFunctionErrorCode as Gate,
	SupremacyRewardState,
	SupremacyRewardType,
} from "#core/enum/SupremacyEnum";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { scheduler } from "#framework/scheduler";
import { answeredRequest } from "#network/Asked";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { locks } from "#static_data/SupremacyJson";
import { StringUtil } from "#utils/StringUtil";
import { warn } from "#utils/ui";

type StageList = ReceivedRecord<typeof P.S_2_C_SUPREMACY_LIST_INFO>;
export type Stage = StageList["stateInfos"][number];

/** Frames after which the role's fight power is asked for; by then it has arrived. */
const SETTLING = 120;
/** Stages that keep purple generals within bounds. */
const HIT_STAGES: readonly number[] = [11, 12];

const red = (text: string | number) =>
	StringUtil.rich(String(text), ColorConfig.RED);

/** The stages that the whole server goes through, and the features that they open. */
export class Supremacy extends Cache {
	/** The stage that the player looks at. */
	curChooseState = 1;
	private current = 1;
	private readonly stages = new Map<number, Stage>();
	/** The server wants to know when the role's fight power reaches this; 0: never. */
	private powerBound = 0;
	private skillState = 0;

	constructor() {
		super("Supremacy");
		this.on(P.S_2_C_SUPREMACY_LIST_INFO, (record) => this.takeList(record));
		this.on(P.S_2_C_SUPREMACY_FIRST_INFO, (record) => {
			const { curChooseState } = this;
			const { stateId = curChooseState } =
				answeredRequest(P.C_2_S_SUPREMACY_FIRST_INFO) ?? {};
			if (stateId === curChooseState)
				events.emit(EventEnum.SUPREMACY_ON_FIRST_INFO, record);
		});
		this.on(P.S_2_C_SUPREMACY_DRAW_REWARD, (record) => this.takeDraw(record));
		this.on(
			P.S_2_C_SUPREMACY_REQ_CLIENT_NOTIFY_CHARCTER_POWER,
			({ powerBound }) => {
				this.powerBound = powerBound;
			},
		);
		this.on(P.S_2_C_SUPREMACY_SKILL_STAT, ({ isOpen }) => {
			this.skillState = isOpen;
		});
		this.listen(EventEnum.GENERAL_POWER_UPGRADE, this.reportPower);
		this.listen(EventEnum.ON_COMMON_MENU_CREATE, (menu) => {
			if (menu === MOUDLE_TYPE.MODULE_SUPREMACY) this.showRedPoint();
		});
		scheduler.afterFrames(SETTLING, () => {
			if (!this.isValid) return;
			RolePower.instance.addJob(this.reportPower);
			// A change whose job has lost its place to this one still counts.
			RolePower.instance.complete();
		});
	}

	// The gate

	/** Whether the feature, a `SUPREMACY_FUNTION_TYPE`, may be used; a toast tells why not. */
	isFunctionOpen(type: number, toast = true): boolean {
		if (!this.stages.size) return false;
		const gate = this.checkFunction(type);
		if (gate !== Gate.OK && toast) this.explain(type, gate);
		return gate === Gate.OK;
	}

	/** The level of the main city that the feature still waits for; 0 when that is reached. */
	missingLevel(type: number): number {
		const { limitLevel = 0 } =
			app.staticData.supremacy.getFunctionInfoByType(type) ?? {};
		return app.role.level < limitLevel ? limitLevel : 0;
	}

	/** The server plays by the second set of skill tables. */
	get isSupremacySkill(): boolean {
		return this.skillState > 0;
	}

	private checkFunction(type: number): Gate {
		const { supremacy } = app.staticData;
		const feature = supremacy.getFunctionInfoByType(type);
		if (!feature) return Gate.NO_CONFIG;
		if (this.missingLevel(type)) return Gate.LEVEL_LIMIT;
		if (feature.obj?.allways_pass) return Gate.OK;
		const lock = supremacy
			.getAllTasks()
			.find((row) => this.stages.has(row.ident) && locks(row, type));
		return !lock || this.isStateFinish(lock.ident)
			? Gate.OK
			: Gate.FUNCTION_LIMIT;
	}

	private explain(type: number, gate: Gate): void {
		const { supremacy } = app.staticData;
		const feature = supremacy.getFunctionInfoByType(type);
		if (!feature) return;
		if (gate === Gate.LEVEL_LIMIT)
			warn(lang("dailyMission.text", red(feature.limitLevel)));
		if (gate !== Gate.FUNCTION_LIMIT) return;
		const stage = supremacy.getTaskByFuntion(feature);
		if (stage)
			warn(lang("supremacy.task.text_10", red(stage.name), red(stage.ident)));
	}

	// The stages

	/** 0 or less: this server has no stages. */
	get curState(): number {
		return this.current;
	}

	isOpen(): boolean {
		const { length } = app.staticData.supremacy.getAllTasks();
		return length > 0 && this.current > 0 && this.current <= length + 1;
	}

	isClosed(): boolean {
		return this.current <= 0;
	}

	stateInfo(id: number): Stage | undefined {
		return this.stages.get(id);
	}

	isStateOpen(id: number): boolean {
		return Boolean(this.stages.get(id)?.endTime);
	}

	isStateFinish(id: number): boolean {
		const end = this.stages.get(id)?.endTime;
		return Boolean(end && end < clock.serverUTCTime);
	}

	/** State of the reward that the whole server gets. */
	globalRewardState(id: number): SupremacyRewardState {
		const { REACH, FINISH, UNREACH } = SupremacyRewardState;
		if (!this.isStateOpen(id)) return UNREACH;
		const state = this.stages.get(id)?.globalReward;
		if (state === REACH && this.isStateFinish(id)) return REACH;
		return state === FINISH ? FINISH : UNREACH;
	}

	hasFirstRewardRedPoint(id: number): boolean {
		return this.stages.get(id)?.firstReward === SupremacyRewardState.REACH;
	}

	hasGlobalRewardRedPoint(id: number): boolean {
		return this.globalRewardState(id) === SupremacyRewardState.REACH;
	}

	hasStateRedPoint(id: number): boolean {
		return this.hasFirstRewardRedPoint(id) || this.hasGlobalRewardRedPoint(id);
	}

	hasTotalRedPoint(): boolean {
		return [...this.stages.keys()].some((id) => this.hasStateRedPoint(id));
	}

	isHitLimit(id: number): boolean {
		return HIT_STAGES.includes(id);
	}

	isStatePurpleGeneralLimit(id: number): boolean {
		return app.role.purpleGeneralStatus && this.isHitLimit(id);
	}

	/** Asks who has reached the chosen stage's target first. */
	loadFirstPlayers(): void {
		const { curChooseState: stateId } = this;
		send(P.C_2_S_SUPREMACY_FIRST_INFO, { stateId });
	}

	// Messages

	private takeList(record: StageList): void {
		this.current = record.curStateId;
		this.stages.clear();
		for (const stage of record.stateInfos)
			this.stages.set(stage.stateId, stage);
		if (!this.isClosed() && !app.guide.isGuideStart)
			events.emit(EventEnum.SUPREMACY_ON_LIST_INFO, record);
	}

	private takeDraw(
		record: ReceivedRecord<typeof P.S_2_C_SUPREMACY_DRAW_REWARD>,
	): void {
		const stage = this.stages.get(record.stateId);
		if (!stage) return;
		const reward =
			record.rewardType === SupremacyRewardType.SERVER
				? "globalReward"
				: "firstReward";
		stage[reward] = SupremacyRewardState.FINISH;
		events.emit(EventEnum.SUPREMACY_ON_TAKE_REWAD, record);
		this.showRedPoint();
	}

	private showRedPoint(): void {
		events.emit(EventEnum.ON_COMMON_MENU_REDPOINT_STATE_CHANGE, {
			menu_id: MOUDLE_TYPE.MODULE_SUPREMACY,
			is_show: this.hasTotalRedPoint(),
		});
	}

	/** Tells the server once that the role is as strong as it wanted to know. */
	private readonly reportPower = (power: number) => {
		if (this.powerBound <= 0 || power < this.powerBound) return;
		this.powerBound = 0;
		send(P.C_2_S_SUPREMACY_UPDATE_CHARACTER_POWER, {});
	};
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.ON_COMMON_MENU_REDPOINT_STATE_CHANGE]: {
			readonly menu_id: number;
			readonly is_show: boolean;
		};
		[EventEnum.SUPREMACY_ON_LIST_INFO]: ReceivedRecord<
			typeof P.S_2_C_SUPREMACY_LIST_INFO
		>;
		[EventEnum.SUPREMACY_ON_FIRST_INFO]: ReceivedRecord<
			typeof P.S_2_C_SUPREMACY_FIRST_INFO
		>;
		[EventEnum.SUPREMACY_ON_TAKE_REWAD]: ReceivedRecord<
			typeof P.S_2_C_SUPREMACY_DRAW_REWARD
		>;
	}
}
