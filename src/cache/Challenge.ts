import {
	ChallengeRemainTimeEnum,
	ChallengeResultEnum,
	ChallengeTypeEnum,
	KingState,
	ChallengeTopTypeEnum as Stage,
} from "#core/enum/ChallengeEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { countdowns } from "#framework/countdowns";
import { events } from "#framework/events";
import { answeredRequest } from "#network/Asked";
import type { ReceivedRecord } from "#network/Connection";
import type {
	ChallengeBattleInfo,
	ChallengePlayerInfo,
} from "#network/protocol/challenge_cup";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { RecordOf } from "#network/protocol/RecordType";
import { send } from "#network/send";
import { Cache } from "./Cache";

type Contest = ReceivedRecord<typeof P.S_2_C_UPDATE_CHALLENGE_CUP>;
export type Challenger = RecordOf<typeof ChallengePlayerInfo>;
export type ChallengeBattle = RecordOf<typeof ChallengeBattleInfo>;

/** The countdown until the next dare. */
export const DARE_COOL_DOWN = "dare_chall_cd_time";

const Time = ChallengeRemainTimeEnum;

/** The countdowns of a contest: until it opens, to sign up, and of the stage. */
export const timeKeysOf = (type: number) =>
	type === ChallengeTypeEnum.CHALLENGE_NATION
		? {
				remain: Time.NATION_REMAIN_TIME,
				apply: Time.NATION_REMAIN_APPLY_TIME,
				cup: Time.NATION_REMAIN_CUP_TIME,
			}
		: {
				remain: Time.CHALLENGE_REMAIN_TIME,
				apply: Time.CHALLENGE_REMAIN_APPLY_TIME,
				cup: Time.CHALLENGE_REMAIN_CUP_TIME,
			};

const STAGE_EVENTS = {
	[Stage.TOP_32]: EventEnum.ON_CHALLENGE_TOP32_LOAD_SUCCESS,
	[Stage.TOP_16]: EventEnum.ON_CHALLENGE_TOP16_LOAD_SUCCESS,
	[Stage.TOP_8]: EventEnum.ON_CHALLENGE_TOP8_LOAD_SUCCESS,
	[Stage.TOP_4]: EventEnum.ON_CHALLENGE_TOP4_LOAD_SUCCESS,
	[Stage.TOP_2]: EventEnum.ON_CHALLENGE_TOP2_LOAD_SUCCESS,
	[Stage.TOP_1]: EventEnum.ON_CHALLENGE_TOP1_LOAD_SUCCESS,
} as const;

/** What is known of one of the two contests. */
class Course {
	record?: Contest;
	isSignUp = false;
	isJoin = false;
	holders: readonly Challenger[] = [];
	/** The players of a stage, from the last 32 on, and which one it is. */
	players: Challenger[] = [];
	playersStage: number = Stage.NONE;
	battles: ChallengeBattle[] = [];
	/** The place on which the role has bet; null before a bet. */
	bet: number | null = null;
	/** Bets by place. */
	bets = new Map<number, number>();
}

/** The challenge cup and the contest of kings. Its members are those of `currentChallengeType`. */
export class Challenge extends Cache {
	/** Whether the contest of kings can be entered. */
	kingState: number = KingState.HIDE;
	/** The contest whose screen was opened last. */
	currentChallengeType: number = ChallengeTypeEnum.CHALLENGE_CUP;
	darePos = 0;

	/** The contest of the dare that was answered last. */
	daredType = 0;
	private readonly courses = new Map<number, Course>();
	/** The contest to which the chunks of a list belong. */
	private loading = new Course();

	constructor() {
		super("Challenge");
		this.on(P.S_2_C_UPDATE_CHALLENGE_CUP, (contest) => this.take(contest));
		this.on(P.S_2_C_ENTER_CHALLENGE_CUP, (contest) => this.take(contest));
		this.on(P.S_2_C_JOIN_CHALLENGE_CUP, ({ cup_type, ret }) => {
			if (ret === ChallengeResultEnum.WIN) this.join(cup_type);
		});
		this.on(
			P.S_2_C_REQUEST_TOP64,
			({ cup_type, is_sign_up, is_join, players }) => {
				Object.assign(this.courseOf(cup_type), {
					isSignUp: is_sign_up !== 0,
					isJoin: is_join !== 0,
					holders: players,
				});
				if (this.isCurrent(cup_type))
					events.emit(EventEnum.ON_CHALLENGE_TOP64_LOAD_SUCCESS, players);
			},
		);
		this.on(P.S_2_C_DARE_CHALLENGER, (answer) => {
			this.daredType =
				answeredRequest(P.C_2_S_DARE_CHALLENGER)?.cup_type ?? this.daredType;
			countdowns.setCDTime(DARE_COOL_DOWN, answer.cd_time);
			events.emit(EventEnum.ON_CHALLENGE_DARE_CALLBACK, answer);
			if (answer.ret === ChallengeResultEnum.WIN) this.join(this.daredType);
		});
		this.on(P.S_2_C_UPDATE_CHALLENGER_CDTIME, ({ cd_time }) =>
			countdowns.setCDTime(DARE_COOL_DOWN, cd_time),
		);
		this.on(P.S_2_C_CHALLENGE_CUP_RESULT, ({ cup_type, ret }) => {
			this.courseOf(cup_type).isJoin = ret === ChallengeResultEnum.WIN;
		});
		this.handleLists();
		this.handleBets();
	}

	get challengeData(): Contest | undefined {
		return this.current.record;
	}

	get challengeCCType(): number {
		return this.challengeData?.cc_type ?? Stage.NONE;
	}

	/** Seconds left to sign up. */
	get applyTime(): number {
		return countdowns.getCDTime(timeKeysOf(this.currentChallengeType).apply);
	}

	get isChallengeApplyTime(): boolean {
		return this.applyTime > 0;
	}

	get isChallengeChipInTime(): boolean {
		return (
			this.isCurrent(ChallengeTypeEnum.CHALLENGE_CUP) &&
			countdowns.getCDTime(Time.CHALLENGE_REMAIN_CHIP_IN_TIME) > 0
		);
	}

	get isSignUp(): boolean {
		return this.current.isSignUp;
	}

	get isJoinChallenge(): boolean {
		return this.current.isJoin;
	}

	get top64Players(): readonly Challenger[] {
		return this.current.holders;
	}

	get stagePlayers(): readonly Challenger[] {
		return this.current.players;
	}

	/** Those of them who are in the present stage, as far as the server has told: the list may come before the stage. */
	get field(): readonly Challenger[] {
		const { challengeCCType: stage, current } = this;
		if (stage === Stage.TOP_64) return current.holders;
		return stage === current.playersStage ? current.players : [];
	}

	/** Everybody of the contest whose face is known, also after its end. */
	get knownPlayers(): readonly Challenger[] {
		return [...this.current.players, ...this.current.holders];
	}

	get battle(): readonly ChallengeBattle[] {
		return this.current.battles;
	}

	get isChip(): boolean {
		return this.current.bet !== null;
	}

	/** How many have bet on a place, and whether the role is one of them. */
	betsOn(pos: number): { count: number; isOwn: boolean } {
		return {
			count: this.current.bets.get(pos) ?? 0,
			isOwn: this.current.bet === pos,
		};
	}

	/** Fights the holder of a place for it. */
	dare(cup_type: number, pos: number): void {
		this.darePos = pos;
		send(P.C_2_S_DARE_CHALLENGER, { cup_type, pos });
	}

	/** Bets on the player of a place among the last eight of the cup. */
	betOn(pos: number): void {
		const cup_type = ChallengeTypeEnum.CHALLENGE_CUP;
		send(P.C_2_S_CHIP_MONEY, { cup_type, pos });
	}

	private get current(): Course {
		return this.courseOf(this.currentChallengeType);
	}

	private isCurrent(type: number): boolean {
		return type === this.currentChallengeType;
	}

	private courseOf(type: number): Course {
		const course = this.courses.get(type) ?? new Course();
		this.courses.set(type, course);
		return course;
	}

	/** Books that the role has a place. */
	private join(cup_type: number): void {
		const course = this.courseOf(cup_type);
		Object.assign(course, { isSignUp: true, isJoin: true });
		if (this.isCurrent(cup_type))
			events.emit(EventEnum.ON_CHALLENGE_TOP64_LOAD_SUCCESS, course.holders);
	}

	private take(contest: Contest): void {
		const { cup_type, cc_type } = contest;
		const keys = timeKeysOf(cup_type);
		const course = this.courseOf(cup_type);
		// The places are dealt anew.
		if (cc_type === Stage.TOP_64 && course.record?.cc_type !== cc_type)
			course.holders = [];
		Object.assign(course, {
			record: contest,
			isSignUp: contest.is_sign_up !== 0,
			isJoin: contest.is_join !== 0,
		});
		countdowns.setCDTime(keys.remain, contest.remain_time);
		countdowns.setCDTime(keys.apply, contest.apply_time);
		countdowns.setCDTime(keys.cup, contest.cup_time);
		if (cup_type === ChallengeTypeEnum.CHALLENGE_CUP)
			countdowns.setCDTime(
				Time.CHALLENGE_REMAIN_CHIP_IN_TIME,
				contest.chip_in_time,
			);
		if (contest.king_state !== this.kingState) {
			this.kingState = contest.king_state;
			events.emit(EventEnum.ON_KING_CHALLENGE_STATE);
		}
		if (this.isCurrent(cup_type)) events.emit(EventEnum.CHALLENGE_UPDATE_TIME);
	}

	private handleLists(): void {
		this.on(P.S_2_C_CHALLENGE_NAME_BEGIN, ({ cup_type, cc_type }) => {
			this.loading = this.courseOf(cup_type);
			this.loading.players = [];
			this.loading.playersStage = cc_type;
		});
		this.on(P.S_2_C_CHALLENGE_NAME, ({ players }) =>
			this.loading.players.push(...players),
		);
		this.on(P.S_2_C_CHALLENGE_NAME_END, ({ cup_type, cc_type }) => {
			const event = STAGE_EVENTS[cc_type as keyof typeof STAGE_EVENTS];
			if (event && this.isCurrent(cup_type))
				events.emit(event, this.stagePlayers);
		});
		this.on(P.S_2_C_CUP_BATTLE_INFO_BEGIN, ({ cup_type }) => {
			this.loading = this.courseOf(cup_type);
			this.loading.battles = [];
		});
		this.on(P.S_2_C_CUP_BATTLE_INFO, ({ battles }) =>
			this.loading.battles.push(...battles),
		);
		this.on(P.S_2_C_CUP_BATTLE_INFO_END, ({ cup_type }) => {
			if (this.isCurrent(cup_type))
				events.emit(EventEnum.ON_CHALLENGE_BATTLE_LOAD_SUCCESS);
		});
	}

	private handleBets(): void {
		this.on(P.S_2_C_CHIP_MONEY, ({ ret }) => {
			const cup = this.courseOf(ChallengeTypeEnum.CHALLENGE_CUP);
			const { pos = 0 } = answeredRequest(P.C_2_S_CHIP_MONEY) ?? {};
			if (ret !== ChallengeResultEnum.WIN || cup.bet !== null) return;
			cup.bet = pos;
			cup.bets.set(pos, (cup.bets.get(pos) ?? 0) + 1);
			events.emit(EventEnum.ON_CHALLENGE_CHIP_UPDATE);
		});
		this.on(P.S_2_C_CHIP_IN_STAT, ({ cup_type, is_chip, pos }) => {
			this.courseOf(cup_type).bet = is_chip ? pos : null;
			if (this.isCurrent(cup_type))
				events.emit(EventEnum.ON_CHALLENGE_CHIP_UPDATE);
		});
		this.on(P.S_2_C_CHIP_IN_COUNT, ({ cup_type, chips }) => {
			this.courseOf(cup_type).bets = new Map(
				chips.map(({ pos, count }) => [pos, count]),
			);
			if (this.isCurrent(cup_type))
				events.emit(EventEnum.ON_CHALLENGE_CHIP_UPDATE);
		});
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.ON_CHALLENGE_TOP64_LOAD_SUCCESS]: readonly Challenger[];
		[EventEnum.ON_CHALLENGE_TOP32_LOAD_SUCCESS]: readonly Challenger[];
		[EventEnum.ON_CHALLENGE_TOP16_LOAD_SUCCESS]: readonly Challenger[];
		[EventEnum.ON_CHALLENGE_TOP8_LOAD_SUCCESS]: readonly Challenger[];
		[EventEnum.ON_CHALLENGE_TOP4_LOAD_SUCCESS]: readonly Challenger[];
		[EventEnum.ON_CHALLENGE_TOP2_LOAD_SUCCESS]: readonly Challenger[];
		[EventEnum.ON_CHALLENGE_TOP1_LOAD_SUCCESS]: readonly Challenger[];
		[EventEnum.ON_CHALLENGE_DARE_CALLBACK]: ReceivedRecord<
			typeof P.S_2_C_DARE_CHALLENGER
		>;
		[EventEnum.ON_CHALLENGE_CHIP_TARGET_SELECTED]: { readonly pos: number };
		[EventEnum.ON_CHALLENGE_BATTLE_PLAYING]:
			| { readonly general_report_id: string }
			| undefined;
	}
}
