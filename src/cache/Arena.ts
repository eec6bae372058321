/*
 * Keeps the arena state that the server reports and passes changes on through events. A status
 * message is stored first, then leads to requests for the points and for the waiting rewards of an
 * open arena. Their answers fill the fields before an event goes out, so listeners can read the
 * new values directly. The waiting rewards form a queue: drawing one, or the assistant's
 * finishing, removes entries and adds their points to the total held here.
 */
import { chatLink } from "#cache/chat/chatText";
import { AchievementStatus } from "#core/enum/ArenaEnum";
import { ChatMsgType as Channel, ChatShowType } from "#core/enum/ChatEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ASSISTANT_TYPE } from "#core/enum/TypeEnum";
import { escapeMarkup } from "#engine/richMarkup";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import type {
	ArenaAchievementInfo,
	ArenaBattleInfo,
} from "#network/protocol/arena";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { RecordOf } from "#network/protocol/RecordType";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";
import { tellRefusal } from "#utils/refusal";
import { Cache } from "./Cache";

type Edition = ReceivedRecord<typeof P.S_2_C_ATHLETICS_STATUS>;
export type ArenaBattle = RecordOf<typeof ArenaBattleInfo>;
export type ArenaAchievement = RecordOf<typeof ArenaAchievementInfo>;

/** What the rank of one day has earned. */
export interface ArenaReward {
	readonly rank: number;
	readonly integral: number;
	readonly reward: readonly CostInfoData[];
}

const OPEN = 0;
const NAME_COLOR = "#099337";

/** The arena: that of this server, and that of several. */
export class Arena extends Cache {
	/** Rewards that wait; the first one is drawn next. */
	arenaReward: readonly ArenaReward[] = [];
	currentIntegral = 0;
	currentExchangeTimes = 0;
	battleCount = 0;
	achievementList: readonly ArenaAchievement[] = [];

	/**
	 * Both can be held at once, since a new status replaces only its own kind; undefined until the
	 * server has told of that kind.
	 */
	private local?: Edition;
	private cross?: Edition;

	constructor() {
		super("Arena");
		this.on(P.S_2_C_ATHLETICS_STATUS, (status) => this.takeStatus(status));
		this.on(P.S_2_C_ATHLETICS_GET_INTEGRAL, ({ exchange_times, integral }) => {
			this.currentExchangeTimes = exchange_times;
			this.currentIntegral = integral;
			events.emit(EventEnum.ARENA_INTEGRAL_LOAD_SUCCESS);
		});
		this.on(P.S_2_C_ATHLETICS_VIEW_REWARD, ({ len, reward }) => {
			// With a `len` of 0 nothing is parsed and the present list stays.
			if (len) this.takeRewards(reward.split("#").map(readReward));
		});
		this.on(P.S_2_C_ATHLETICS_DRAW_REWARD, ({ res }) => {
			if (res !== 1) return tellRefusal();
			// Only the result code is read from the answer, so the head of the queue counts as the
			// reward drawn: with 120 points and a first entry worth 30, the total becomes 150.
			const [first, ...rest] = this.arenaReward;
			if (!first) return;
			this.currentIntegral += first.integral;
			this.takeRewards(rest);
		});
		// The assistant draws them all, and no list follows that says so.
		this.on(P.S_2_C_ASSISTANT_FINISH, ({ ident, errCode }) => {
			if (ident !== ASSISTANT_TYPE.ARENA_REWARD || errCode > 0) return;
			for (const { integral } of this.arenaReward)
				this.currentIntegral += integral;
			// Emptying the list after the sum keeps a repeated message from adding the same points
			// twice.
			this.takeRewards([]);
		});
		this.on(P.S_2_C_LOAD_ATHLETICS_ACHIEVEMENT_INFO, (record) => {
			this.achievementList = record.achievement_list.toSorted(
				(a, b) => placeOf(a) - placeOf(b) || a.type - b.type,
			);
			this.battleCount = record.battle_count;
			events.emit(EventEnum.ARENA_ACHIEVEMENT_REWARD_UPDATE);
		});
		// Serves only as a signal that the battle count and the points have changed; both are
		// asked for anew.
		this.on(P.S_2_C_ATHLETICS_BATTLE_DATA, () => {
			send(P.C_2_S_LOAD_ATHLETICS_ACHIEVEMENT_INFO, {});
			this.getIntegral();
		});
		this.on(P.S_2_C_ATHLETICS_BATTLE_RESULT, ({ battle }) =>
			this.announce(battle),
		);
	}

	get isLocalAthletics(): boolean {
		return this.local?.status === OPEN;
	}

	get isCrossAthletics(): boolean {
		return this.cross?.status === OPEN;
	}

	/** The server has said that none is open. */
	get isClosed(): boolean {
		// Before the first status arrives this is false, so "not told yet" is not taken for
		// "closed".
		const isKnown = Boolean(this.local ?? this.cross);
		return isKnown && !this.isLocalAthletics && !this.isCrossAthletics;
	}

	/** Where the reports of its battles lie. */
	get reportAddress(): string {
		// The local arena wins when both are open; with neither open, the last cross status still
		// gives its address.
		const status = this.isLocalAthletics ? this.local : this.cross;
		return status?.master_address ?? "";
	}

	getIntegral(): void {
		send(P.C_2_S_ATHLETICS_GET_INTEGRAL, {});
	}

	/** Marks an achievement's reward as taken. */
	updateAchievementReward(type: number, id: number): void {
		// Changes the entry in place without sorting again, so it keeps its position until the
		// next list is loaded.
		for (const one of this.achievementList)
			if (one.type === type && one.ach_id === id)
				one.state = AchievementStatus.GOT_REWARD;
		events.emit(EventEnum.ARENA_ACHIEVEMENT_REWARD_UPDATE);
	}

	private takeRewards(rewards: readonly ArenaReward[]): void {
		this.arenaReward = rewards;
		events.emit(EventEnum.MENU_BTN_ARENA_OPENED, undefined);
		events.emit(EventEnum.ARENA_REWARD_LOAD_SUCCESS, rewards);
	}

	private takeStatus(status: Edition): void {
		if (status.is_local === 1) this.local = status;
		else if (status.is_local === 0) this.cross = status;
		this.getIntegral();
		// When both are open, only the rewards of the cross-server arena are requested.
		if (this.isCrossAthletics)
			send(P.C_2_S_CROSS_SERVER_ATHLETICS_VIEW_REWARD, {});
		else if (this.isLocalAthletics) send(P.C_2_S_ATHLETICS_VIEW_REWARD, {});
	}

	/** Tells the chat of a duel for one of the first three ranks. */
	private announce(battle: ArenaBattle): void {
		const run = (text: string, color: string) =>
			`<color=${color}>${text}</color>`;
		const link = [
			ChatShowType.SKILL_REPORT,
			battle.general_report_id,
			battle.player_report_id,
			this.reportAddress,
		];
		// Names are escaped because they stand inside markup. A `def_rank` of 1 picks text2 and 3
		// picks text4.
		app.role.chatMgr.appendMsg({
			s_content:
				run(escapeMarkup(battle.atk_name), NAME_COLOR) +
				run(lang("athletics.topthree.text1"), "#ffffdd") +
				run(escapeMarkup(battle.def_name), NAME_COLOR) +
				lang(`athletics.topthree.text${battle.def_rank + 1}`) +
				chatLink(link.join(","), lang("athletics.topthree.text5")),
			msg_type: Channel.CHAT_SYSTEM,
			s_msg_type: ChatShowType.SYSTEM_MSG_1,
		});
		events.emit(EventEnum.ON_CHAT_MESSAGE, undefined);
	}
}

/**
 * Sort key: -1 for finished, 0 for other states, 1 for taken, so rewards ready to collect come
 * first.
 */
const placeOf = ({ state }: ArenaAchievement) =>
	Number(state === AchievementStatus.GOT_REWARD) -
	Number(state === AchievementStatus.FINISHED);

/**
 * Fractions are cut and unreadable pieces become 0: "3,x,2.9" gives 3, 0, 2.
 */
const numbersOf = (text: string) =>
	text.split(",").map((piece) => Math.trunc(Number(piece)) || 0);

/** Reads "rank,points:type,amount,flag;type,amount,flag". */
function readReward(entry: string): ArenaReward {
	const [head = "", goods] = entry.split(":");
	const [rank = 0, integral = 0] = numbersOf(head);
	// "2,50:1,100,1;3,5,0" gives rank 2, 50 points and two goods. Missing goods must yield an
	// empty list here, as splitting an empty text would produce one entry of type 0.
	const amounts = (goods ? goods.split(";") : []).map(numbersOf);
	return {
		rank,
		integral,
		// Some are given once for each level, so they grow while they wait.
		get reward() {
			return amounts.map(([type = 0, amount = 0, flag]) =>
				Goods.getCostInfoNew(type, 0, amount, 1, 1, flag === 1),
			);
		},
	};
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.MENU_BTN_ARENA_OPENED]: true | undefined;
		[EventEnum.ARENA_REWARD_LOAD_SUCCESS]: readonly ArenaReward[];
	}
}
