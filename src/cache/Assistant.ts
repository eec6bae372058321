import {
	AssistantData,
	type Slot,
	type SlotName,
	type StoredEntry,
} from "#cache/assistant/AssistantData";
import { Cache } from "#cache/Cache";
import { report } from "#engine/fault";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";

/** Does the player's daily chores, as he has settled it, and keeps some switches of other features. */
export class Assistant extends Cache {
	/** Today's salary is drawn; the country's choice of the day is made. */
	isDrawSalary = false;
	isGetNation = false;
	dailyInfo?: ReceivedRecord<typeof P.S_2_C_SHOW_DAILY_INFO>;
	/** A `WORKSHOP_SEL_TYPE`. */
	workShopCritType = 0;
	private readonly entries = new Map<number, AssistantData>();

	constructor() {
		super("Assistant");
		this.on(P.S_2_C_ASSISTANT_SETTING, (record) => {
			this.load(record.settingInfo);
			this.isDrawSalary = record.isDrawSalary !== 0;
			this.isGetNation = record.isOfficerSelectDay !== 0;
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
		const entry = this.getSettingInfoById(type) ?? new AssistantData(type);
		entry.set(slot, value);
		this.settingInfoMap.set(type, entry);
		this.saveSettingData();
	}

	saveSettingData(): void {
		const entries = [...this.settingInfoMap].map(([type, entry]) => [
			type,
			entry.jsonData,
		]);
		send(P.C_2_S_ASSISTANT_SETTING, {
			settingInfo: JSON.stringify(Object.fromEntries(entries)),
		});
	}

	/** A new role has no text yet. */
	private load(text: string): void {
		if (!text) return;
		try {
			const stored = JSON.parse(text) as Record<string, StoredEntry>;
			for (const [type, entry] of Object.entries(stored))
				this.getSettingInfoById(Number(type))?.setData(entry);
		} catch (error) {
			report("reading the assistant's settings", error);
		}
	}
}
