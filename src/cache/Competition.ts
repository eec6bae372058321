import { CompetitionMsg } from "#cache/competition/CompetitionMsg";
import {
	FightPairType,
	RoundStage,
	CompetitionStatus as Status,
	CompetitionZone as Zone,
} from "#core/enum/CompetitionEnum";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import type {
	CompetitionCheerInfo,
	CompetitionHeroInfo,
	CompetitionPlayerInfo,
	ItemExchangeInfo,
} from "#network/protocol/competition";
import type { Protocol as P } from "#network/protocol/ProtocolBase";
import type { Id, RecordOf } from "#network/protocol/RecordType";
import { setAt, zoneOf } from "#rules/competitionRules";
import { namesReport } from "#utils/reportPlace";
import { Cache } from "./Cache";

type StatusRecord = ReceivedRecord<typeof P.S_2_C_COMPETITION_STATUS>;
export type FightPair = ReceivedRecord<typeof P.S_2_C_COMPETITION_FIGHT_PAIR>;
export type BracketEntry = RecordOf<typeof CompetitionPlayerInfo>;
export type CheerRecord = RecordOf<typeof CompetitionCheerInfo>;
export type Hero = RecordOf<typeof CompetitionHeroInfo>;
type Purchase = RecordOf<typeof ItemExchangeInfo>;

/** Names a player across servers. */
export interface PlayerRef {
	readonly accid: Id;
	readonly serverID: string;
}

export interface CompetitionConfig {
	/** When each round is held, by its number: a text, or server seconds. */
	readonly schedule?: Readonly<Record<number, string | number>>;
}

/** Position of the first of the 32 leaves; the children of position p are 2p and 2p + 1. */
const FIRST_LEAF = 32;

export const isSamePlayer = (one: PlayerRef, other: PlayerRef): boolean =>
	one.accid === other.accid && one.serverID === other.serverID;

/** The knock-out contest. `msg` sends its requests and writes the answers into it. */
export class Competition extends Cache {
	/** The contest of this server; else that of several. */
	isLocal = true;
	hasSignedup = false;
	/** The role signs up by itself. */
	autoSign = false;
	/** Stage of the contest, a `CompetitionStatus`; 0 while it is closed. */
	status = 0;
	/** The set of the stage, from 1, and its `RoundStage`. */
	round = 1;
	maxRound = 0;
	roundStage: number = RoundStage.NONE;
	isSignUpStage = false;
	/** Seconds left of the stage, and of the set's stage. */
	countDown = 0;
	roundCountDown = 0;
	/** First levels of the low, middle and high zones. */
	matchLevel: readonly number[] = [];
	/** The zone that the screen shows. */
	zone: number = Zone.NONE;
	config: CompetitionConfig | null = null;
	points = { integral: 0, point: 0 };
	fightPair: FightPair | null = null;
	fpType: FightPairType = FightPairType.SELF;
	cheerRecords: readonly CheerRecord[] = [];
	heros: readonly Hero[] = [];
	/** What the role has done with the heroes today. */
	challenge = { challengeNum: 0, likeNum: 0 };
	readonly msg: CompetitionMsg = new CompetitionMsg(this);

	private times?: Pick<
		StatusRecord,
		"signUpEndTime" | "startTime" | "endTime" | "stageTimes"
	>;
	private readonly leaves = new Map<number, BracketEntry>();
	/** By activity. */
	private readonly purchases = new Map<number, readonly Purchase[]>();

	constructor() {
		super("Competition");
		this.msg.regist(this.on);
	}

	init(record: StatusRecord): void {
		this.status = record.status;
		this.isLocal = record.isLocal !== 0;
		this.hasSignedup = record.hasSignedup !== 0;
		this.maxRound = record.maxRound;
		this.matchLevel = record.matchLevel;
		const { signUpEndTime, startTime, endTime, stageTimes } = record;
		this.times = { signUpEndTime, startTime, endTime, stageTimes };
		this.cal();
	}

	isOpen(): boolean {
		return this.status !== Status.Close;
	}

	/** Works out the set and the countdowns from the server's time. */
	cal(): void {
		if (!this.times) return;
		const { signUpEndTime, startTime, endTime, stageTimes } = this.times;
		const now = clock.serverUTCTime;
		const { round, roundStage, left } = setAt(
			now - startTime,
			stageTimes,
			this.maxRound,
		);
		this.isSignUpStage = this.status === Status.First && now < signUpEndTime;
		this.countDown = Math.max(
			0,
			(this.isSignUpStage ? signUpEndTime : endTime) - now,
		);
		this.round = round;
		this.roundStage = roundStage;
		this.roundCountDown = left;
	}

	isSelf(player: PlayerRef): boolean {
		return isSamePlayer(player, {
			accid: app.role.accId,
			serverID: app.role.peers.localServerId,
		});
	}

	getPlayerZone(): number {
		return zoneOf(app.role.level, this.matchLevel);
	}

	init32Player(): void {
		this.leaves.clear();
	}

	addSimplePlayer(entry: BracketEntry): void {
		this.leaves.set(FIRST_LEAF - 1 + entry.serialNO, entry);
	}

	/** Who has reached a position of the bracket, 1 to 63: the very entry of his leaf. */
	getPlayerInTree(pos: number): BracketEntry | undefined {
		if (pos >= FIRST_LEAF) return this.leaves.get(pos);
		// The positions of one depth are the players of one stage, and the root is the winner.
		const stage = Math.floor(Math.log2(pos));
		if (this.status > stage) return undefined;
		return [2 * pos, 2 * pos + 1]
			.map((child) => this.getPlayerInTree(child))
			.find((entry) => entry && entry.round <= stage);
	}

	/** Both sides of the pair that came last. */
	get sides(): readonly FightPair["firstPlayer"][] {
		const { fightPair: pair } = this;
		return pair ? [pair.firstPlayer, pair.secondPlayer] : [];
	}

	/** Asks again for the pair that was asked for last. */
	fightPairRefresh(): void {
		const shown = this.sides.find(({ nameLen }) => nameLen);
		if (this.fpType === FightPairType.SELF) this.msg.fightPairReq();
		else if (this.fpType === FightPairType.CHEER) this.msg.cheerPairReq();
		else if (shown) this.msg.changePairReq(shown);
	}

	/** The role's cheer in the present stage. */
	roundCheerRecord(): CheerRecord | undefined {
		return this.cheerRecords.find(
			({ roundNumber }) => roundNumber === this.status,
		);
	}

	/** Books how often a hero has been praised. */
	takeLikes(player: PlayerRef, likeNum: number): void {
		for (const hero of this.heros)
			if (isSamePlayer(hero, player)) hero.likeNum = likeNum;
	}

	setExchangeHistroy({
		activityType,
		items,
	}: {
		activityType: number;
		items: readonly Purchase[];
	}): void {
		this.purchases.set(activityType, items);
	}

	updateHistroyItem(activityType: number, item: Purchase): void {
		this.purchases.set(activityType, [
			...(this.purchases.get(activityType) ?? []).filter(
				({ ident, index }) => ident !== item.ident || index !== item.index,
			),
			item,
		]);
	}

	/** How often an entry of an exchange list has been bought. */
	timesBought(activityType: number, ident: number, index: number): number {
		return (
			this.purchases
				.get(activityType)
				?.find((one) => one.ident === ident && one.index === index)?.num ?? 0
		);
	}

	showBattle(reportId: string): void {
		if (namesReport(reportId))
			app.role.battle.showBattle(reportId, app.role.peers.reportHost);
	}
}
