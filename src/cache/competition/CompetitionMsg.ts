/*
 * Sends the requests of the knock-out contest and takes in the replies, storing results in the
 * `Competition` cache and announcing them by events. Requests that exist in two forms go through
 * `ask`, which picks the one for this server or the one across servers by `cache.isLocal`. Replies
 * to brackets, battle records and pairs don't say what they answer, so each such request is noted
 * in an `Asked` when it is sent and looked up there when its reply is complete. Long answers
 * arrive in several messages and are gathered until an end message or a last index. `regist` has
 * to run before replies can be handled.
 */
import type { Listen } from "#cache/Cache";
import type { Competition, PlayerRef } from "#cache/Competition";
import {
	FightPairType,
	CompetitionStatus as Status,
} from "#core/enum/CompetitionEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { asWished } from "#engine/wishes";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Asked } from "#network/Asked";
import { ByteBuffer } from "#network/ByteBuffer";
import {
	Connection,
	type MessageId,
	type MessageValues,
	type ReceivedRecord,
} from "#network/Connection";
import { BattleRecord, type FightRecord } from "#network/protocol/competition";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { RecordOf } from "#network/protocol/RecordType";
import { decode } from "#network/RecordCodec";
import type { SentRequest } from "#network/Requests";
import { send } from "#network/send";
import {
	type ExchangeRules,
	exchangeEntry,
	hasSet,
} from "#rules/competitionRules";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { tellRefusal } from "#utils/refusal";
import { toast, warn } from "#utils/ui";

export type ZoneBattle = RecordOf<typeof BattleRecord>;
export type OwnMatch = RecordOf<typeof FightRecord>;

/** The result that ends a match's list of battles. */
export const NO_MORE_BATTLES = 7;
/**
 * The index of the piece that completes the config text.
 */
const LAST_CHUNK = -1;

/** What is asked on this server, and in the contest across all servers. */
const ACROSS = {
	[P.C_2_S_COMPETITION_GET_SIGNUP_NUM]:
		P.C_2_S_CROSS_SERVER_COMPETITION_GET_SIGNUP_NUM,
	[P.C_2_S_COMPETITION_SAVE]: P.C_2_S_CROSS_SERVER_COMPETITION_SAVE,
	[P.C_2_S_COMPETITION_ROB_ATTACK_SIDE]:
		P.C_2_S_CROSS_SERVER_COMPETITION_ROB_ATTACK_SIDE,
	[P.C_2_S_COMPETITION_CHEER]: P.C_2_S_CROSS_SERVER_COMPETITION_CHEER,
	[P.C_2_S_COMPETITION_GET_FIGHT_PAIR]:
		P.C_2_S_CROSS_SERVER_COMPETITION_GET_FIGHT_PAIR,
	[P.C_2_S_COMPETITION_CHANGE_FIGHT_PAIR]:
		P.C_2_S_CROSS_SERVER_COMPETITION_CHANGE_FIGHT_PAIR,
	[P.C_2_S_COMPETITION_GET_CHEER_PAIR]:
		P.C_2_S_CROSS_SERVER_COMPETITION_GET_CHEER_PAIR,
	[P.C_2_S_COMPETITION_GET_32FIGHT_PAIR]:
		P.C_2_S_CROSS_SERVER_COMPETITION_GET_32FIGHT_PAIR,
	[P.C_2_S_COMPETITION_GET_CHEER_HISTORY]:
		P.C_2_S_CROSS_SERVER_COMPETITION_GET_CHEER_HISTORY,
	[P.C_2_S_COMPETITION_GET_BATTLE_RECORD]:
		P.C_2_S_CROSS_SERVER_COMPETITION_GET_BATTLE_RECORD,
	[P.C_2_S_COMPETITION_GET_SELF_FIGHT_HISTORY]:
		P.C_2_S_CROSS_SERVER_COMPETITION_GET_SELF_FIGHT_HISTORY,
} as const;

/**
 * Copies just the two fields, since the object passed as a `PlayerRef` may carry more than the
 * message should.
 */
const refOf = ({ accid, serverID }: PlayerRef) => ({ accid, serverID });

/** The requests and replies of the knock-out contest. */
export class CompetitionMsg {
	/**
	 * Battles received so far for the list under way; its end message empties this again.
	 */
	private readonly battles: ZoneBattle[] = [];
	/** The zones whose lists are on their way; the answers don't name them. */
	private readonly brackets = new Asked<number>();
	/**
	 * The same for the lists of battle records.
	 */
	private readonly records = new Asked<number>();
	/** The pairs that are on their way. */
	private readonly pairs = new Asked<FightPairType>();
	/**
	 * The config's JSON text, as far as its pieces have arrived.
	 */
	private configText = "";

	constructor(private readonly cache: Competition) {}

	/**
	 * Has no counterpart in `ACROSS`, so the same message is sent whichever contest is shown.
	 */
	signupReq(): void {
		send(P.C_2_S_COMPETITION_SIGNUP, {});
	}

	autoSignReq(): void {
		send(P.C_2_S_COMPETITION_AUTOSIGNUP, {});
	}

	signupNumReq(): void {
		this.ask(P.C_2_S_COMPETITION_GET_SIGNUP_NUM, { type1: 1 });
	}

	saveReq(): void {
		this.ask(P.C_2_S_COMPETITION_SAVE, {});
	}

	robReq(): void {
		this.ask(P.C_2_S_COMPETITION_ROB_ATTACK_SIDE, {});
	}

	cheerReq(player: PlayerRef): void {
		this.ask(P.C_2_S_COMPETITION_CHEER, refOf(player));
	}

	fightPairReq(): void {
		this.askPair(FightPairType.SELF, P.C_2_S_COMPETITION_GET_FIGHT_PAIR, {});
	}

	changePairReq(player: PlayerRef): void {
		this.askPair(
			FightPairType.OTHER,
			P.C_2_S_COMPETITION_CHANGE_FIGHT_PAIR,
			refOf(player),
		);
	}

	cheerPairReq(): void {
		this.askPair(FightPairType.CHEER, P.C_2_S_COMPETITION_GET_CHEER_PAIR, {});
	}

	fightPlayers32Req(zone: number): void {
		// The players of a bracket are added to the cache message by message, so those of the zone
		// shown before are cleared first.
		this.cache.init32Player();
		const request = this.ask(P.C_2_S_COMPETITION_GET_32FIGHT_PAIR, {
			type1: zone,
		});
		this.brackets.add(zone, request);
	}

	cheerHistoryReq(): void {
		this.ask(P.C_2_S_COMPETITION_GET_CHEER_HISTORY, {});
	}

	battleRecordReq(zone: number): void {
		// Emptied in place, because the handlers hold a reference to this very array and wouldn't
		// see a new one.
		this.battles.length = 0;
		const request = this.ask(P.C_2_S_COMPETITION_GET_BATTLE_RECORD, {
			type1: zone,
		});
		this.records.add(zone, request);
	}

	selfFightHistoryReq(): void {
		this.ask(P.C_2_S_COMPETITION_GET_SELF_FIGHT_HISTORY, {});
	}

	configJsonReq(): void {
		// Pieces left from an earlier, unfinished or unreadable config would spoil the new text.
		this.configText = "";
		// Here the contest is told by a field of the message instead of by a different id.
		send(P.C_2_S_COMPETITION_GET_CONFIG, { isLocal: this.cache.isLocal });
	}

	pointsReq(): void {
		send(P.C_2_S_COMPETITION_POINTS_INFO, {});
	}

	/**
	 * `ident` and `index` together name an entry of the exchange rules; the handler of a
	 * successful exchange finds the reward by the same two.
	 */
	pointExchangeReq(ident: number, index: number): void {
		send(P.C_2_S_COMPETITION_POINTS_EXCHANGE, { ident, index });
	}

	pointExchangeHistroyReq(): void {
		send(P.C_2_S_COMPETITION__EXCHANGEINFO, {});
	}

	integralExchangeReq(ident: number, index: number): void {
		send(P.C_2_S_COMPETITION_INTERGRAL_EXCHANGE, { ident, index });
	}

	integralExchangeHistroyReq(): void {
		send(P.C_2_S_COMPETITION__EXCHANGEINTERGRALINFO, {});
	}

	/**
	 * This and the requests down to `challenge16Req` name the cross-server messages directly,
	 * whatever `cache.isLocal` says.
	 */
	fightHeroReq(hero: PlayerRef): void {
		send(P.C_2_S_CROSS_SERVER_COMPETITION_CHALLENGE_16FIGHT, refOf(hero));
	}

	lickHeroReq(hero: PlayerRef, useGold: boolean): void {
		send(P.C_2_S_CROSS_SERVER_COMPETITION_LIKE_16FIGHT, {
			...refOf(hero),
			useGold,
		});
	}

	challengeInfoReq(hero: PlayerRef): void {
		send(P.C_2_S_CROSS_SERVER_COMPETITION_CHALLENGE_16FIGHTINFO, refOf(hero));
	}

	challenge16Req(): void {
		send(P.C_2_S_CROSS_SERVER_COMPETITION_CHALLENGE_16FIGHTID, {});
	}

	/** Registers the handlers of all replies but the status, which the role takes. */
	regist(on: Listen): void {
		this.handleSignUp(on);
		this.handleMatches(on);
		this.handleRecords(on);
		this.handleHeroes(on);
		this.handleExchange(on);
	}

	/**
	 * Takes only ids that are keys of `ACROSS`, so a request without a cross-server form doesn't
	 * compile here. The cast hides from the compiler whether the other message has the same
	 * fields; whoever adds a pair to the table has to make sure of it.
	 */
	private ask<Id extends keyof typeof ACROSS>(
		id: Id,
		values: MessageValues<Id>,
	): SentRequest | undefined {
		return send(this.cache.isLocal ? id : (ACROSS[id] as MessageId), values);
	}

	/**
	 * All three kinds of pair are answered by the same message. The kind is therefore put in
	 * `cache.fpType` on asking, and noted with the request, so that the reply to an earlier
	 * request can be told from the wanted one.
	 */
	private askPair<Id extends keyof typeof ACROSS>(
		type: FightPairType,
		id: Id,
		values: MessageValues<Id>,
	): void {
		this.cache.fpType = type;
		this.pairs.add(type, this.ask(id, values));
	}

	private handleSignUp(on: Listen): void {
		const { cache } = this;
		on(P.S_2_C_COMPETITION_SIGNUP_RES, ({ res }) => {
			// A `res` of 0 is a refusal. The number of sign-ups is asked for after either outcome.
			cache.hasSignedup = res !== 0;
			if (!res) tellRefusal();
			this.signupNumReq();
		});
		on(P.S_2_C_COMPETITION_SIGNUP_NUM, (record) =>
			events.emit(EventEnum.COMPETITION_ON_SIGNUP_NUM, record),
		);
		on(P.S_2_C_COMPETITION_AUTOSIGNUP_INFO, ({ bAutoSignedUp }) => {
			cache.autoSign = bAutoSignedUp !== 0;
		});
		on(P.S_2_C_COMPETITION_AUTOSIGNUP, ({ bAutoSignedUp }) => {
			cache.autoSign = bAutoSignedUp !== 0;
			// Switching it on also signs up a role that hasn't done so yet, but only on this
			// server; in the contest across servers the player just gets a warning.
			if (!cache.autoSign || cache.hasSignedup) return;
			if (cache.isLocal) asWished(() => this.signupReq());
			else warn(lang("dialog.competition.text175"));
		});
		on(P.S_2_C_COMPETITION_CONFIGJSON, ({ config, index }) => {
			// The last piece carries text too, so it is appended before the index is checked. The
			// pieces `{"a":` and `1}`, the second with index -1, are parsed as `{"a":1}`.
			this.configText += config;
			if (index !== LAST_CHUNK) return;
			try {
				cache.config = JSON.parse(this.configText);
			} catch {
				// Text that can't be parsed leaves the previous config in place, and no event is
				// emitted.
				return;
			}
			events.emit(EventEnum.COMPETITION_ON_CONFIG_LOADED);
		});
	}

	private handleMatches(on: Listen): void {
		const { cache } = this;
		on(P.S_2_C_COMPETITION_SAVE_RES, ({ res }) => {
			if (res) toast(lang("dialog.competition.text69"));
			else tellRefusal();
		});
		on(P.S_2_C_COMPETITION_ROB_ATTACK_SIDE_NOTICE, () =>
			cache.fightPairRefresh(),
		);
		on(P.S_2_C_COMPETITION_CHEER_RES, ({ status }) => {
			// Asked for even after a refusal, so that the history is brought up to date in both
			// cases.
			this.cheerHistoryReq();
			// A refused cheer leaves the player at the match that he is looking at.
			if (!hasSet(status, cache.round)) {
				warn(lang("dialog.challenge.text15"));
				return;
			}
			toast(lang("dialog.challenge.text14"));
			// After a cheer that counted, another pair is fetched, which replaces the one on show.
			this.cheerPairReq();
		});
		on(P.S_2_C_COMPETITION_FIGHT_PAIR, (pair) => {
			// Without this check, a late reply could put a pair of one kind on show while
			// `cache.fpType` already names another.
			if (!this.pairs.takeLatest()) return;
			cache.fightPair = pair;
			events.emit(EventEnum.COMPETITION_ON_FIGHT_PAIR, pair);
		});
		on(P.S_2_C_COMPETITION_FIGHT_PLAYERS, ({ players }) => {
			// No event here: the bracket is announced once, by the end message below.
			for (const player of players) cache.addSimplePlayer(player);
		});
		on(P.S_2_C_COMPETITION_FIGHT_PLAYERS_END, () => {
			if (this.brackets.takeLatest())
				events.emit(EventEnum.COMPETITION_ON_32PLAYER_LOAD_END);
			// Behind a list that has stalled, the players of the next one are there already.
			else if (Connection.get().requests.answered) cache.init32Player();
		});
	}

	private handleRecords(on: Listen): void {
		const { cache, battles } = this;
		on(P.S_2_C_COMPETITION_FIGHT_HISTORY, (history) => {
			const { hasSignedup, status } = cache;
			const { records } = history;
			// Rounds before the first known match get a placeholder. If the last record is of
			// round `First - 2`, `First` and `First - 1` are filled in; with no records at all,
			// the current status takes the place of that last round. The rows are added to the
			// received record itself, so the event below carries them.
			if (hasSignedup && status !== Status.Close && status !== Status.First) {
				const last = records.at(-1)?.roundNumber ?? status;
				for (let round: number = Status.First; round > last; round--)
					records.push(placeholder(round));
			}
			events.emit(EventEnum.COMPETITION_ON_SELF_FIGHT_HISTROY, history);
		});
		on(P.S_2_C_COMPETITION_CHEER_HISTORY, (history) => {
			cache.cheerRecords = history.records;
			events.emit(EventEnum.COMPETITION_ON_CHEER_HISTROY, history);
		});
		// Only the first `dataLen` bytes belong to the entries. Each message is decoded by itself
		// and nothing is carried over, so an entry has to lie whole within one message.
		on(P.S_2_C_COMPETITION_BATTLE_RECORD, ({ dataLen, pp }) =>
			battles.push(...wholeEntries(pp.rest.subarray(0, dataLen))),
		);
		on(P.S_2_C_COMPETITION_BATTLE_RECORD_END, () => {
			// Taken out even when the list is no longer wanted; otherwise its battles would end up
			// in the next one. `splice` returns a separate array, so listeners may keep theirs
			// while new battles are gathered.
			const loaded = battles.splice(0);
			if (this.records.takeLatest())
				events.emit(EventEnum.COMPETITION_ON_BATTLE_RECORD_LOAD_END, loaded);
		});
	}

	private handleHeroes(on: Listen): void {
		const { cache } = this;
		on(P.S_2_C_COMPETITION_LIKE, (record) => {
			// Likes are counted only on success, but the event goes out either way and listeners
			// have to look at `res`.
			if (record.res) cache.takeLikes(record, record.likeNum);
			else warn("今日不能再点赞了");
			events.emit(EventEnum.COMPETITION_ON_LIKE, record);
		});
		on(P.S_2_C_COMPETITION_CHALLENGE, (record) => {
			if (!record.res) warn("今日不能再切磋了");
			events.emit(EventEnum.COMPETITION_ON_FIGHT, record);
		});
		on(P.S_2_C_COMPETITION_CHALLENGEINFO, (record) =>
			events.emit(EventEnum.COMPETITION_ON_SINGLE_HERO, record),
		);
		on(P.S_2_C_COMPETITION_CHALLENGEID, (record) => {
			cache.challenge = record;
		});
		on(P.S_2_C_COMPETITION_CHALLENGEINFOS, (record) => {
			// `sort` works in place, so the record in the event has its players in the same
			// ascending order of rounds.
			cache.heros = record.players.sort((a, b) => a.round - b.round);
			events.emit(EventEnum.COMPETITION_ON_HERO_LOAD, record);
		});
	}

	private handleExchange(on: Listen): void {
		const { cache } = this;
		on(P.S_2_C_COMPETITION_POINTS_INFO, (points) => {
			cache.points = points;
		});
		on(P.S_2_C_COMPETITION_EXCHANGEINFO, (history) => {
			cache.setExchangeHistroy(history);
			events.emit(EventEnum.COMPETITION_ON_EXCHANGE_HISTROY);
		});
		on(P.S_2_C_COMPETITION_EXCHANGE, ({ activityType, ident, index, num }) => {
			// The history is updated before the event, so that listeners already find the new
			// count.
			cache.updateHistroyItem(activityType, { ident, index, num });
			const entry = exchangeEntry(
				app.role.activity.getActivityInfo<ExchangeRules>(activityType),
				ident,
				index,
			);
			// The reply doesn't say what was won; the reward is looked up in the activity's rules.
			// If they have no such entry, no goods are announced, but the points are still asked
			// for again.
			if (entry) takeGoods(...entry.reward);
			this.pointsReq();
			events.emit(EventEnum.COMPETITION_ON_EXCHANGE_SUCCESS);
		});
	}
}

function takeGoods(type: number, id: number, count: number): void {
	// Either `false` or the result of the lookup, so goods of other kinds skip the collection and
	// only get the toast.
	const skin =
		type === Kind.GENERAL_SKIN &&
		app.staticData.generalSkin.getGeneralDataBySkin(id);
	// Entered at once, keyed by the row's `ident`, so the skin counts as collected without a
	// further message.
	if (skin) app.role.general.allCollectSkinMap.set(skin.ident, skin);
	toast(
		lang("athletics.exchange.text13", Goods.getCostInfo(type, id).name, count),
	);
}

/** An entry that is cut off, and all behind it, is left out. */
function wholeEntries(bytes: Uint8Array): ZoneBattle[] {
	const buffer = new ByteBuffer(bytes);
	const entries: ZoneBattle[] = [];
	try {
		// Relies on `decode` moving the buffer forward by one entry. Two whole entries followed by
		// half a third give an array of two and a warning; no bytes at all give an empty array.
		while (buffer.remaining > 0) entries.push(decode(BattleRecord, buffer));
	} catch {
		console.warn("a battle record is cut off");
	}
	return entries;
}

/** A round that the role passed without a match. */
const placeholder = (roundNumber: number): OwnMatch => ({
	roundNumber,
	accountNameLen: 0,
	accountName: "",
	serverIDLen: 0,
	serverID: "",
	firstBattleResult: NO_MORE_BATTLES,
	firstBattleReportId: "-1",
	secondBattleResult: NO_MORE_BATTLES,
	secondBattleReportId: "-1",
	thirdBattleResult: NO_MORE_BATTLES,
	thirdBattleReportId: "-1",
	forthBattleResult: 0,
	forthBattleReportId: "",
	fifthBattleResult: 0,
	fifthBattleReportId: "",
});

/**
 * The events that are emitted above without a payload, such as the one for the loaded config, have
 * no entry here.
 */
declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.COMPETITION_ON_SIGNUP_NUM]: ReceivedRecord<
			typeof P.S_2_C_COMPETITION_SIGNUP_NUM
		>;
		[EventEnum.COMPETITION_ON_FIGHT_PAIR]: ReceivedRecord<
			typeof P.S_2_C_COMPETITION_FIGHT_PAIR
		>;
		[EventEnum.COMPETITION_ON_SELF_FIGHT_HISTROY]: ReceivedRecord<
			typeof P.S_2_C_COMPETITION_FIGHT_HISTORY
		>;
		[EventEnum.COMPETITION_ON_CHEER_HISTROY]: ReceivedRecord<
			typeof P.S_2_C_COMPETITION_CHEER_HISTORY
		>;
		/**
		 * Unlike the others, this payload isn't a received record but the battles gathered from
		 * several messages.
		 */
		[EventEnum.COMPETITION_ON_BATTLE_RECORD_LOAD_END]: readonly ZoneBattle[];
		[EventEnum.COMPETITION_ON_LIKE]: ReceivedRecord<
			typeof P.S_2_C_COMPETITION_LIKE
		>;
		[EventEnum.COMPETITION_ON_FIGHT]: ReceivedRecord<
			typeof P.S_2_C_COMPETITION_CHALLENGE
		>;
		[EventEnum.COMPETITION_ON_SINGLE_HERO]: ReceivedRecord<
			typeof P.S_2_C_COMPETITION_CHALLENGEINFO
		>;
		[EventEnum.COMPETITION_ON_HERO_LOAD]: ReceivedRecord<
			typeof P.S_2_C_COMPETITION_CHALLENGEINFOS
		>;
	}
}
