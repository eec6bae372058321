/*
 * Keeps the settings of the player's chores in memory and starts two of those chores itself on a
 * timer. The server's settings message fills the entries and starts the schedule; each tick then
 * hands the entries for sea trade and investment, if they are open, to the code that carries them
 * out. Changes go the other way: one entry is altered, and the whole set is sent back as a single
 * JSON text. Answers about which chores can run or have finished are worked in here before the
 * events that tell of them are emitted.
 */
import {
	AssistantData,
	type Slot,
	type SlotName,
	type StoredEntry,
} from "#cache/assistant/AssistantData";
import { autoInvest } from "#cache/assistant/autoInvest";
import {
	type FinishRecord,
	readFinishReport,
} from "#cache/assistant/finishReport";
import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { CDTimeEnum } from "#core/enum/GameEnum";
import { ServerRetEnum } from "#core/enum/ServerRetEnum";
import { ASSISTANT_SET_STATE, ASSISTANT_TYPE } from "#core/enum/TypeEnum";
import { clock, type Timer } from "#engine/clock";
import { report } from "#engine/fault";
import { app } from "#framework/app";
import { countdowns } from "#framework/countdowns";
import { events } from "#framework/events";
import { answeredRequest } from "#network/Asked";
import { Connection, type ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";

/** In milliseconds. */
const SCHEDULE_DELAY = 10_000;
const SCHEDULE_INTERVAL = 5000;

/** Does the player's daily chores, as he has settled it, and keeps some switches of other features. */
export class Assistant extends Cache {
	/** Today's salary is drawn; the country's choice of the day is made. */
	isDrawSalary = false;
	isGetNation = false;
	dailyInfo?: ReceivedRecord<typeof P.S_2_C_SHOW_DAILY_INFO>;
	/** A `WORKSHOP_SEL_TYPE`. */
	workShopCritType = 0;
	smeltSelCrit = false;
	smeltSelGold = false;
	travelBuyTimes = 0;
	/** Chores that can't run now. */
	readonly limitIdMap = new Set<number>();
	/** Whether each elite camp can be swept. */
	readonly eliteCanAttackMap = new Map<number, boolean>();
	/** What the last run has brought. */
	finishDataArr: FinishRecord[] = [];
	/** The wait for the schedule, then the schedule. */
	private timer?: Timer;
	/**
	 * Stays empty until `settingInfoMap` is first read, so go through that getter rather than this
	 * field.
	 */
	private readonly entries = new Map<number, AssistantData>();

	constructor() {
		super("Assistant");
		// Looks up `timer` only when the cache ends, so it cancels whichever one is held then, the
		// first wait or the repeating one.
		this.atEnd(() => this.timer?.cancel());
		this.on(P.S_2_C_ASSISTANT_SETTING, (record) => {
			this.load(record.settingInfo);
			this.isDrawSalary = record.isDrawSalary !== 0;
			this.isGetNation = record.isOfficerSelectDay !== 0;
			this.startSchedule();
		});
		this.on(P.S_2_C_DRAW_SALARY, ({ ret }) => {
			if (ret === ServerRetEnum.SUCCESS) this.isDrawSalary = true;
		});
		this.on(P.S_2_C_ASSISTANT_EXECUTABLE_INFO, ({ err, errCodes }) => {
			// The codes are matched by position with the ids of the request being answered. With
			// ids 4 and 9 and codes 0 and 2, only 9 is limited. Without such a request, or when
			// `err` is set, the set is left empty.
			const checked = answeredRequest(P.C_2_S_ASSISTANT_EXECUTABLE_INFO)?.ids;
			this.limitIdMap.clear();
			for (const [i, type] of checked?.entries() ?? [])
				if (!err && errCodes[i]) this.limitIdMap.add(type);
			// It only waits, and goes on by itself.
			if (countdowns.getCDTime(CDTimeEnum.DEVELOP) > 0)
				this.limitIdMap.delete(ASSISTANT_TYPE.INVEST);
			events.emit(EventEnum.ASSISTANT_EXECUTABLE_INFO);
		});
		this.on(P.S_2_C_ASSISTANT_FINISH, (record) => {
			// Zero and negative codes count as done. Booking comes before the event, so that its
			// listeners already see the salary as drawn.
			if (record.errCode <= 0) this.bookChore(record.ident);
			events.emit(EventEnum.ASSISTANT_FINISH, readFinishReport(record));
		});
		this.on(P.S_2_C_ELITE_INSTANCE_INFO, ({ ident, auto_attack }) => {
			this.eliteCanAttackMap.set(ident, auto_attack !== 0);
			events.emit(EventEnum.ASSISTANT_ELITE_CAN_ATTACK_INFO);
		});
		this.on(P.S_2_C_LOAD_SMELT_INFO, ({ selCrit, selGold }) => {
			this.smeltSelCrit = selCrit === ASSISTANT_SET_STATE.OPEN;
			this.smeltSelGold = selGold === ASSISTANT_SET_STATE.OPEN;
		});
		this.on(P.S_2_C_SMELT_SELECT_CRIT, ({ selCrit }) => {
			this.smeltSelCrit = selCrit === ASSISTANT_SET_STATE.OPEN;
		});
		this.on(P.S_2_C_SMELT_SELECT_GOLD, ({ selGold }) => {
			this.smeltSelGold = selGold === ASSISTANT_SET_STATE.OPEN;
		});
		this.on(P.S_2_C_ETCHED_HOUSE_CARAVAN_INFO, ({ buyNum }) => {
			this.travelBuyTimes = buyNum;
		});
		this.on(P.S_2_C_SHOW_DAILY_INFO, (info) => {
			this.dailyInfo = info;
		});
		this.on(P.S_2_C_LOAD_WORKSHOP, ({ selCrit }) => {
			this.workShopCritType = selCrit;
		});
		this.on(P.S_2_C_WORKSHOP_SELECT_CRIT, ({ selCrit }) => {
			this.workShopCritType = selCrit;
		});
	}

	/** One entry for each chore, by `ASSISTANT_TYPE`; others may put theirs beside them. */
	get settingInfoMap(): Map<number, AssistantData> {
		// Filled on first use, and only while there is no entry at all: a single entry put in
		// earlier would keep the chores from being added.
		if (!this.entries.size)
			for (const { ident } of Object.values(
				app.staticData.types.getAssistantTypes(),
			))
				this.entries.set(ident, new AssistantData(ident));
		return this.entries;
	}

	getSettingInfoById(type: number): AssistantData | undefined {
		return this.settingInfoMap.get(type);
	}

	/** Keeps a switch of another feature for this role. */
	keep(type: number, slot: SlotName, value: Slot): void {
		// This lookup also fills the map before a new type is added to it. An entry that exists
		// already is changed in place, so whoever holds it sees the new value.
		const entry = this.getSettingInfoById(type) ?? new AssistantData(type);
		entry.set(slot, value);
		this.settingInfoMap.set(type, entry);
		this.saveSettingData();
	}

	saveSettingData(): void {
		// Every entry is sent, not just the changed one. The numeric types become text keys in the
		// JSON, and `load` turns them back into numbers.
		const entries = [...this.settingInfoMap].map(([type, entry]) => [
			type,
			entry.jsonData,
		]);
		send(P.C_2_S_ASSISTANT_SETTING, {
			settingInfo: JSON.stringify(Object.fromEntries(entries)),
		});
	}

	/** Asks which of these chores can run now. */
	c2sAssistantExeInfo(rows: readonly { readonly ident: number }[]): void {
		// The order of the ids matters: the handler of the answer pairs them with the error codes
		// by index.
		const ids = rows.map(({ ident }) => ident);
		send(P.C_2_S_ASSISTANT_EXECUTABLE_INFO, { ids });
	}

	/**
	 * True also when nothing has been asked yet, since it only looks for a request that is still
	 * unanswered.
	 */
	checkIsLoadFinish(): boolean {
		const { requests } = Connection.get();
		return !requests.underWay(P.C_2_S_ASSISTANT_EXECUTABLE_INFO);
	}

	private startSchedule(): void {
		// The settings may arrive more than once; without this, each arrival would leave another
		// schedule running beside the new one.
		this.timer?.cancel();
		this.timer = clock.after(SCHEDULE_DELAY, () => {
			// The repeating timer takes the place of the elapsed wait in the same field, so one
			// `cancel` is enough at either stage.
			this.timer = clock.every(SCHEDULE_INTERVAL, () => this.doScheduled());
		});
	}

	private doScheduled(): void {
		// A tick without a connection is skipped, but the schedule goes on and works again once
		// the connection is open.
		if (!Connection.get().isOpen) return;
		const voyage = this.getSettingInfoById(ASSISTANT_TYPE.SEATRADE);
		if (voyage?.isOpen) app.role.seaTradeInfo.autoSeaTrade(voyage);
		const investment = this.getSettingInfoById(ASSISTANT_TYPE.INVEST);
		if (investment?.isOpen) autoInvest(investment);
	}

	private bookChore(type: number): void {
		if (type === ASSISTANT_TYPE.SALARY) this.isDrawSalary = true;
		// The camps' attacks are counted there.
		if (type === ASSISTANT_TYPE.ELITE_CAMP) send(P.C_2_S_SHOW_DAILY_INFO, {});
	}

	/** A new role has no text yet. */
	private load(text: string): void {
		if (!text) return;
		try {
			const stored = JSON.parse(text) as Record<string, StoredEntry>;
			for (const [type, entry] of Object.entries(stored))
				this.getSettingInfoById(Number(type))?.setData(entry);
		} catch (error) {
			// Text that can't be parsed is reported and not thrown on, so the settings handler
			// still sets its flags and starts the schedule. Entries read before the failure keep
			// their new data.
			report("reading the assistant's settings", error);
		}
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.ASSISTANT_FINISH]: FinishRecord;
	}
}
