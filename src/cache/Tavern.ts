import { Cache } from "#cache/Cache";
import { ViewModule } from "#core/enum/ViewModule";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { openView } from "#utils/ui";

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

/** The tavern and its guests. */
export class Tavern extends Cache {
	// With whom the lord talks by himself
	isGeneral = false;
	isNpc = false;
	isBackNpc = false;
	isSpeGeneral = false;
	/** When there is nobody to talk to, he invites them for a drink instead of going on. */
	isDrink = false;
	isAuotBuy = false;
	isCasualTalk = false;
	/** Talks that are left to be made so. */
	autoCount = 0;
	/** Generals whom the talks shall help, and the chosen guests. */
	autoGeneralList: number[] = [];
	autoNpcList: number[] = [];

	constructor() {
		super("Tavern");
		this.on(P.S_2_C_TAVERN_LOAD_TAVERN_INFO, () =>
			openView(ViewModule.TAVERN_VIEW),
		);
	}

	/** Takes the tavern's part of the role's settings. */
	parseTavernData({ tavern }: Readonly<Record<string, unknown>>): void {
		if (!tavern) return;
		const stored = tavern as Stored;
		for (const [name, member] of Object.entries(SWITCHES))
			this[member] = Boolean(Number(stored[name as Switch] ?? 0));
		this.autoCount = Number(stored.count ?? 0);
		this.autoGeneralList = stored.gList ?? [];
		this.autoNpcList = stored.nNpc ?? [];
	}

	saveTavernData(settings: Record<string, unknown>): void {
		const switches = Object.entries(SWITCHES).map(([name, member]) => [
			name,
			String(Number(this[member])),
		]);
		settings.tavern = {
			...Object.fromEntries(switches),
			isBackNpc: [Number(this.isBackNpc)],
			count: String(this.autoCount),
			gList: this.autoGeneralList,
			nNpc: this.autoNpcList,
		};
	}
}
