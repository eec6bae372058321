/*
 * Runs timed knock-out cups in which players hold numbered places and, in one contest, roles bet
 * on the last eight. The clock decides which stage is due; `course` finds or draws the round and
 * fights the stages still lacking, and the listings, bets and seats go through it first. `record`,
 * `flagsOf` and `hasBet` read the stored round as it is and start nothing. Rounds and past
 * champions are shared by all roles, by contest type, while the best stage lies with the role. The
 * last fight pays the prizes in the same call.
 */
import {
	ChallengeResultEnum,
	ChallengeTypeEnum,
	KingState,
	ChallengeTopTypeEnum as Stage,
} from "#core/enum/ChallengeEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import type { ChallengeBattleInfo } from "#network/protocol/challenge_cup";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { ValuesOf } from "#network/protocol/RecordType";
import { BET_PRICE, PLACES } from "#rules/challengeRules";
import { Dice } from "#sandbox/Dice";
import { Feature } from "../../Feature";
import type { Army } from "../../fight/Army";
import type { Game } from "../../Game";
import { type Phase, Phases } from "../../Phases";
import type { Player } from "../../players";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { mailRewards } from "../activities/rewards";
import { duel, entrant } from "./duels";

/** A cup's phases are its stages; the first one is the sign-up period of `TOP_64`. */
const PHASES = [
	["sign-up", 300],
	[Stage.TOP_64, 20],
	[Stage.TOP_32, 30],
	[Stage.TOP_16, 30],
	[Stage.TOP_8, 120],
	[Stage.TOP_4, 30],
	[Stage.TOP_2, 30],
	[Stage.TOP_1, 60],
	[Stage.NONE, 20],
] as const;

/**
 * Taken from PHASES: either "sign-up" or one of the stage values, so a phase added there widens
 * this type by itself.
 */
type CupPhase = (typeof PHASES)[number][0];

/**
 * A fixed sum for each backer of the champion, however many there are; a bet on anyone else is
 * lost.
 */
const BET_PRIZE = 10 * BET_PRICE;

/**
 * A player's place in one round. The place decides who meets whom; `reached` is raised by
 * `advance`, and a loser keeps the stage at which he fell.
 */
interface Holder {
	readonly pos: number;
	readonly id: number;
	/** The last stage that he has reached. */
	reached: number;
}

/** One round of a cup. */
interface Course {
	readonly round: number;
	/** The stage up to which it has been fought. */
	stage: number;
	/**
	 * Kept in ascending order of place, since `fightStage` lets the first of two neighbours
	 * attack.
	 */
	holders: Holder[];
	readonly battles: ValuesOf<typeof ChallengeBattleInfo>[];
	/** The places on which roles have bet, by role. */
	readonly bets: Record<number, number>;
}

/** The challenge cup and the contest of kings. */
export const cups = new Feature("cups", {
	fresh: () => ({
		betsByItself: false,
		/** The best stage, by contest. */
		best: {} as Record<number, number>,
		/** The contest whose screen the role opened last; only it is sent in full. */
		watches: 0,
	}),
	// There is one course for a contest, overwritten when the next round is drawn. Of a past round
	// only the champion stays.
	shared: () => ({
		courses: {} as Record<number, Course>,
		/** Ids of the champions, the latest last, by contest. */
		champions: {} as Record<number, number[]>,
	}),
});

interface CupRules {
	/**
	 * Also the key for the stored courses, champions and best stages, so two cups must not share
	 * it.
	 */
	readonly type: ChallengeTypeEnum;
	readonly code: string;
	readonly title: string;
	/**
	 * The lowest level at which a role may enter; the players of `field` are not tested against
	 * it.
	 */
	readonly level: number;
	/** Who holds the places when a round begins. */
	readonly field: readonly Player[];
	readonly armyFor: (player: Player) => Army;
}

/** A knock-out of 64. A round is drawn and fought only once somebody has looked at it. */
export class Cup {
	readonly phases: Phases<CupPhase>;

	constructor(readonly rules: CupRules) {
		this.phases = new Phases<CupPhase>(cups, {
			code: rules.code,
			phases: PHASES,
			onBegin: (game, phase) => this.begin(game, phase),
		});
	}

	private get takesBets(): boolean {
		return this.rules.type === ChallengeTypeEnum.CHALLENGE_CUP;
	}

	/**
	 * Sign-up counts as TOP_64, the stage at which a fresh course stands, so nothing is fought
	 * while it lasts.
	 */
	stageAt(game: Game): number {
		const { name } = this.phases.at(game);
		return name === "sign-up" ? Stage.TOP_64 : name;
	}

	/** The running round, fought up to the present stage. */
	course(game: Game): Course {
		const { round } = this.phases.at(game);
		const course = this.drawn(game) ?? this.drawLots(game, round);
		// The closing phase has the stage NONE, which counts as false here, so the round is then
		// fought out to its winner.
		const due = this.stageAt(game) || Stage.TOP_1;
		// A late first look catches up in one call: when TOP_8 is due, a fresh course fights the
		// stages of 64, 32 and 16.
		while (course.stage < due) this.fightStage(game, course);
		return course;
	}

	record(role: Role) {
		const { game } = role;
		const { name, end } = this.phases.at(game);
		// Goes into different fields by phase: apply_time and cup_time during sign-up, cup_time
		// and chip_in_time while bets are taken, remain_time in the closing phase, and none during
		// TOP_1.
		const left = end - clock.serverUTCTime;
		const { type } = this.rules;
		const champions = this.champions(game);
		const last = champions.at(-1) ?? 0;
		const isBetting = this.takesBets && name === Stage.TOP_8;
		return {
			...this.flagsOf(role),
			cc_type: this.stageAt(game),
			is_can_chip_in: isBetting,
			best_grade: cups.of(role).best[type] ?? Stage.NONE,
			champion: entrant(game, last).name,
			champion_count: champions.filter((id) => id === last).length,
			remain_time: name === Stage.NONE ? left : 0,
			apply_time: name === "sign-up" ? left : 0,
			cup_time: name === Stage.NONE || name === Stage.TOP_1 ? 0 : left,
			chip_in_time: isBetting ? left : 0,
			king_state: KingState.SHOW,
		};
	}

	/**
	 * Winners move up together with the course, so whoever lags behind its stage is out. Without a
	 * drawn course both flags are false.
	 */
	flagsOf({ game, id }: Role) {
		const course = this.drawn(game);
		const own = course?.holders.find((holder) => holder.id === id);
		return {
			cup_type: this.rules.type,
			is_sign_up: own !== undefined,
			is_join: own !== undefined && own.reached === course?.stage,
		};
	}

	/** Before the first round that the sandbox has fought, somebody had already won one. */
	private champions(game: Game): readonly number[] {
		const { type, field } = this.rules;
		// The first of the field counts as that earlier winner, and is stored when `payPrizes`
		// puts the first real champion behind him.
		return cups.ofAll(game).champions[type] ?? [field[0]?.id ?? 0];
	}

	/** The players of the stage; from the last eight on, always those eight. */
	names(game: Game): Reply[] {
		const { holders, stage } = this.course(game);
		const head = { cup_type: this.rules.type, cc_type: stage };
		if (stage < Stage.TOP_32) return [];
		// At TOP_32 those who have gone on once are listed. At TOP_4 the limit stays at TOP_8, so
		// the four who have just lost are still shown.
		const players = holders
			.filter(({ reached }) => reached >= Math.min(stage, Stage.TOP_8))
			.map((holder) => infoOf(game, holder));
		return [
			reply(P.S_2_C_CHALLENGE_NAME_BEGIN, head),
			reply(P.S_2_C_CHALLENGE_NAME, { players }),
			reply(P.S_2_C_CHALLENGE_NAME_END, head),
		];
	}

	battles(game: Game): Reply[] {
		const head = { cup_type: this.rules.type };
		return [
			reply(P.S_2_C_CUP_BATTLE_INFO_BEGIN, head),
			reply(P.S_2_C_CUP_BATTLE_INFO, { battles: this.course(game).battles }),
			reply(P.S_2_C_CUP_BATTLE_INFO_END, head),
		];
	}

	bets(role: Role): Reply[] {
		const { holders, bets, round } = this.course(role.game);
		const { type: cup_type } = this.rules;
		// Adds the real bets to an invented crowd of 2 to 24. Its dice are made from round and
		// place, not taken from the game, so nothing else sways the number; 10 invented and 2 real
		// bets show as 12.
		const chips = holders
			.filter(({ reached }) => this.takesBets && reached >= Stage.TOP_8)
			.map(({ pos }) => ({
				pos,
				count:
					new Dice(`bets ${round} ${pos}`).whole(2, 24) +
					Object.values(bets).filter((bet) => bet === pos).length,
			}));
		return [
			reply(P.S_2_C_CHIP_IN_STAT, {
				cup_type,
				is_chip: role.id in bets,
				pos: bets[role.id] ?? 0,
			}),
			reply(P.S_2_C_CHIP_IN_COUNT, { cup_type, chips }),
		];
	}

	hasBet({ game, id }: Role): boolean {
		return id in (this.drawn(game)?.bets ?? {});
	}

	bet(role: Role, pos: number): boolean {
		const { holders, bets, stage } = this.course(role.game);
		// An empty place, or one whose holder has been knocked out, is refused.
		const isOffered =
			this.takesBets &&
			stage === Stage.TOP_8 &&
			holders.some((one) => one.pos === pos && one.reached === stage);
		// Payment is tried last because it takes the coins; a second bet in the same round must be
		// turned away before that.
		if (
			!isOffered ||
			role.id in bets ||
			!role.pay({ type: Kind.COIN, num: BET_PRICE })
		)
			return false;
		bets[role.id] = pos;
		return true;
	}

	/**
	 * Ask this before `seat`, which checks neither level nor phase and would give a role that is
	 * already in the round a second place.
	 */
	mayEnter(role: Role): boolean {
		return (
			role.level >= this.rules.level &&
			this.phases.at(role.game).name === "sign-up" &&
			!this.flagsOf(role).is_sign_up
		);
	}

	/** Puts a role on a place, and its holder out. */
	seat(role: Role, pos: number): void {
		const course = this.course(role.game);
		const holder = { pos, id: role.id, reached: Stage.TOP_64 };
		course.holders = [
			...course.holders.filter((one) => one.pos !== pos),
			holder,
		].sort((a, b) => a.pos - b.pos);
		// The stage is set already; this call is needed for the role's best stage.
		this.advance(role.game, holder, Stage.TOP_64);
		for (const watcher of this.watchers(role.game))
			if (watcher === role)
				role.send(P.S_2_C_UPDATE_CHALLENGE_CUP, this.record(role));
			else
				watcher.send(P.S_2_C_CHALLENGE_COUNT, { count: course.holders.length });
	}

	private watchers(game: Game): Role[] {
		return game.players.filter(
			(role) => cups.of(role).watches === this.rules.type,
		);
	}

	/**
	 * Returns the stored course if it belongs to the running round. It may lag behind the stage
	 * that is due.
	 */
	private drawn(game: Game): Course | undefined {
		const { round } = this.phases.at(game);
		const course = cups.ofAll(game).courses[this.rules.type];
		return course?.round === round ? course : undefined;
	}

	private drawLots(game: Game, round: number): Course {
		const { dice } = game;
		// Places run from 1 to PLACES, as the blocks in `fightStage` expect. A shorter field
		// leaves some empty.
		const places = dice.shuffled(
			Array.from({ length: PLACES }, (_, i) => i + 1),
		);
		const holders = this.rules.field.map(({ id }, i) => ({
			pos: places[i] ?? 0,
			id,
			reached: Stage.TOP_64 as number,
		}));
		const course = {
			round,
			stage: Stage.TOP_64,
			holders: holders.sort((a, b) => a.pos - b.pos),
			battles: [],
			bets: {},
		};
		cups.ofAll(game).courses[this.rules.type] = course;
		return course;
	}

	private begin(game: Game, { name }: Phase<CupPhase>): void {
		const watchers = this.watchers(game);
		// A round that has been drawn goes on without watchers, so its duels are fought and its
		// prizes paid.
		if (this.drawn(game)) this.course(game);
		if (name === Stage.TOP_8 && this.takesBets)
			for (const role of game.allRoles.filter(
				(one) => cups.of(one).betsByItself,
			)) {
				// This draws the round if nobody has looked at it yet. The strongest of the last
				// eight gets the bet, which `bet` still refuses if the role has already bet or
				// lacks the coins.
				const favourite = this.course(game)
					.holders.filter(({ reached }) => reached === name)
					.sort(
						(a, b) => entrant(game, b.id).power - entrant(game, a.id).power,
					)[0];
				this.bet(role, favourite?.pos ?? 0);
			}
		// Must come before the records are sent, as these read the stored course without bringing
		// it up to date.
		if (watchers.length) this.course(game);
		for (const role of game.players)
			role.send(P.S_2_C_UPDATE_CHALLENGE_CUP, this.record(role));
		for (const role of watchers)
			role.sendAll([
				...this.names(game),
				...this.bets(role),
				...this.battles(game),
			]);
	}

	/** Neighbours fight; one without a neighbour goes on. */
	private fightStage(game: Game, course: Course): void {
		const { stage, holders, battles } = course;
		// Blocks double with the stage: at stage 1 places 1 and 2 meet, at stage 2 the winners
		// among places 1 to 4, at stage 3 those among 1 to 8. At most two are left in a block.
		const width = 2 ** stage;
		for (let first = 0; first < PLACES; first += width) {
			const [one, other] = holders.filter(
				({ pos, reached }) =>
					reached === stage && pos > first && pos <= first + width,
			);
			if (one && !other) this.advance(game, one, stage + 1);
			if (!one || !other) continue;
			const [attacker, defender] = [
				entrant(game, one.id),
				entrant(game, other.id),
			];
			const { isWon, reportId } = duel(
				game,
				attacker,
				defender,
				this.rules.armyFor,
			);
			battles.push({
				battle_serial: battles.length + 1,
				cc_type: stage,
				atk_name: attacker.name,
				def_name: defender.name,
				is_win: isWon,
				general_report_id: reportId,
			});
			this.advance(game, isWon ? one : other, stage + 1);
			// For the defender the inner test is false, so a lost attack gives false === false and
			// he is told WIN. Players without a role get no message.
			for (const { role } of [attacker, defender])
				role?.send(P.S_2_C_CHALLENGE_CUP_RESULT, {
					cup_type: this.rules.type,
					cc_type: stage,
					ret:
						isWon === (role === attacker.role)
							? ChallengeResultEnum.WIN
							: ChallengeResultEnum.LOSE,
				});
		}
		// The stage comes to TOP_1 once in a round, so the prizes are paid once.
		course.stage++;
		if (course.stage === Stage.TOP_1) this.payPrizes(game, course);
	}

	private advance(game: Game, holder: Holder, stage: number): void {
		const role = game.role(holder.id);
		const { type } = this.rules;
		holder.reached = stage;
		// The best stage can't sink: a role with 5 that now stands at 2 keeps 5.
		if (role)
			cups.of(role).best[type] = Math.max(cups.of(role).best[type] ?? 0, stage);
	}

	private payPrizes(game: Game, { holders, bets }: Course): void {
		const { type, title } = this.rules;
		// Roles that lost their first fight get a letter too. With 64 places, reaching stage 3
		// names the last 16, as 64 >> 2 is 16, and the amounts are 600 and 15.
		for (const { id, pos, reached } of holders) {
			const role = game.role(id);
			const result =
				reached === Stage.TOP_1
					? "夺得冠军"
					: `跻身${PLACES >> (reached - 1)}强`;
			if (role)
				mailRewards(
					role,
					`${title}奖励`,
					`主公在本届${title}中${result}，特此嘉奖。`,
					[
						[Kind.COIN, 1, 200 * reached],
						[Kind.GOLD, 0, 5 * reached],
					],
				);
			if (reached !== Stage.TOP_1) continue;
			// The cut to 99 also limits champion_count in `record`.
			cups.ofAll(game).champions[type] = [...this.champions(game), id].slice(
				-99,
			);
			for (const backer of game.allRoles.filter((one) => bets[one.id] === pos))
				mailRewards(
					backer,
					"助威奖励",
					`${entrant(game, id).name}夺得${title}冠军，主公慧眼识人。`,
					[[Kind.COIN, 0, BET_PRIZE]],
				);
		}
	}
}

/**
 * Here best_grade is the stage reached in this round, whereas in `record` it is the role's best of
 * all rounds.
 */
export function infoOf(game: Game, { pos, id, reached }: Holder) {
	const { name, level, country, imgType, imgId, power } = entrant(game, id);
	return {
		pos,
		acc_id: id,
		name,
		level,
		country_id: country,
		img_type: imgType,
		img_id: imgId,
		power,
		best_grade: reached,
	};
}
