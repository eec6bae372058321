import { Cache } from "#cache/Cache";
import { TAVERN_NPC_TYPE } from "#core/enum/TavernEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { isSpecialGeneral } from "#rules/tavernRules";
import { isRecord } from "#utils/isRecord";
import type { TavernNpcData } from "./TavernNpcData";

/** Switches of the automatic talks by the names under which the server keeps them. */
const SWITCHES = {
	isDrink: "isDrink",
	isGeneral: "isGeneral",
	isNpc: "isNpc",
	isBackNpc: "isBackNpc",
	autoBuyCount: "isAuotBuy",
	casualTalk: "isCasualTalk",
	isSpecialGeneral: "isSpeGeneral",
} as const;
type Switch = keyof typeof SWITCHES;

/** The talks' settings as the server keeps them: numbers as texts, one switch in a list. */
type Stored = Partial<Record<Switch, unknown>> & {
	readonly count?: unknown;
	readonly gList?: number[];
	readonly nNpc?: number[];
};

/** The part of the tavern that the game configuration keeps: how automatic talks go. */
export abstract class TavernSettings extends Cache {
	// With whom the lord talks by himself
	isGeneral = false;
	isNpc = false;
	isBackNpc = false;
	isSpeGeneral = false;
	/** When there is nobody to talk to, he invites them for a drink instead of going on. */
	isDrink = false;
	isAuotBuy = false;
	isCasualTalk = false;
	/** A run of automatic talks is going on. */
	isAuto = false;
	/** Talks that are left to be made so. */
	autoCount = 0;
	/** Generals whom the talks shall help, and the chosen guests. */
	autoGeneralList: number[] = [];
	autoNpcList: number[] = [];

	/** Whether a run talks with this guest. */
	chooses({ npcId, npcType }: TavernNpcData): boolean {
		if (npcType === TAVERN_NPC_TYPE.GENERAL) return this.isGeneral;
		if (npcType === TAVERN_NPC_TYPE.BACK) return this.isBackNpc;
		if (npcType === TAVERN_NPC_TYPE.GOD)
			return this.isNpc || this.autoNpcList.includes(npcId);
		return isSpecialGeneral(npcType) && this.isSpeGeneral;
	}

	/** Whether any guest may come with whom a run talks. */
	get awaitsAnybody(): boolean {
		const { activity } = app.role;
		const gods = app.staticData.npcDialog.getInfosByType(TAVERN_NPC_TYPE.GOD);
		return (
			this.isGeneral ||
			this.isSpeGeneral ||
			this.isNpc ||
			gods.some(({ ident }) => this.autoNpcList.includes(ident)) ||
			(this.isBackNpc && activity.isActivityOpen(ACTIVITY_TYPE.TAVERN))
		);
	}

	/** Takes the tavern's part of the role's settings. */
	parseTavernData({ tavern }: Readonly<Record<string, unknown>>): void {
		if (!tavern) return;
		const stored = tavern as Stored;
		for (const [name, member] of Object.entries(SWITCHES))
			this[member] = Boolean(Number(stored[name as Switch] ?? 0));
		// It was stored when the run began.
		if (!this.isAuto) this.autoCount = Number(stored.count ?? 0);
		this.autoGeneralList = stored.gList ?? [];
		this.autoNpcList = stored.nNpc ?? [];
	}

	/** Keys of the entry that this client doesn't know stay as they are. */
	saveTavernData(settings: Record<string, unknown>): void {
		const switches = Object.entries(SWITCHES).map(([name, member]) => [
			name,
			String(Number(this[member])),
		]);
		settings.tavern = {
			...(isRecord(settings.tavern) && settings.tavern),
			...Object.fromEntries(switches),
			isBackNpc: [Number(this.isBackNpc)],
			count: String(this.autoCount),
			gList: this.autoGeneralList,
			nNpc: this.autoNpcList,
		};
	}
}
