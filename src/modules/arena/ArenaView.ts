/*
 * Runs the arena screen: it sends the requests of the chosen edition, keeps the server's last
 * state and draws rank, rivals and countdowns from it. The enter answer replaces that state as a
 * whole, and later answers change single values through amend, which redraws. Countdowns start in
 * count, when the server's time arrives, so whatever sets a cool-down asks for the time again. A
 * challenge passes the unsaved fighter, the times left, the cool-down and the pending rivals
 * before it is sent. ArenaFighter, ArenaEnemyView and the popups report back through callbacks or
 * get their data at opening.
 */
import type { ArenaBattle } from "#cache/Arena";
import { AchievementStatus } from "#core/enum/ArenaEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Countdown } from "#core/look/Countdown";
import { onTaps } from "#core/view/lookup";
import { SingleRequest } from "#core/view/SingleRequest";
import { listen, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import { sound } from "#engine/Sound";
import { app } from "#framework/app";
import {
	bindNobility,
	leadTo,
	openFormation,
	setUpHeadBar,
} from "#modules/contest/contestScreen";
import { Asked } from "#network/Asked";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import {
	challengePrice,
	MAX_CHALLENGE_TIMES,
	maxBuyTimes,
	nextSettlement,
} from "#rules/arenaRules";
import { lang, langById } from "#static_data/lang";
import { DialogOpener } from "#utils/DialogOpener";
import { WAIT } from "#utils/refusal";
import { ask, CHANGED, type PaidAction, spend, whileOpen } from "#utils/spend";
import { openTab, openView, toast, warn } from "#utils/ui";
import { ArenaAchievementView } from "./ArenaAchievementView";
import { replayDuel } from "./ArenaBattlesView";
import { ArenaEnemyView, type ArenaRival } from "./ArenaEnemyView";
import { ArenaFighter } from "./ArenaFighter";
import { ArenaShowRewardView } from "./ArenaShowRewardView";
import { CROSS_REQUESTS, LOCAL_REQUESTS } from "./editions";

type ArenaData = ReceivedRecord<typeof P.S_2_C_ENTER_ATHLETICS>;
/** Goods as [type, amount, 1 for "times the role's level"], by rank. */
export type RankRewards = Readonly<
	Record<number, readonly (readonly number[])[]>
>;

/** The ladder of duels: the role's rank, its fighter, and the rivals whom it may challenge. */
export class ArenaView extends ViewBase {
	/** The edition is chosen once; a change takes effect at the next opening. */
	readonly isCrossAthletics = app.role.arena.isCrossAthletics;
	/**
	 * Initialisers run in order, so this must stay below isCrossAthletics.
	 */
	readonly requests = this.isCrossAthletics ? CROSS_REQUESTS : LOCAL_REQUESTS;
	/** New rivals are on their way: the server takes no challenge of the old ones. */
	private readonly renewal = new SingleRequest(this);
	/** How many challenges were used before each of those that are under way. */
	private readonly duels = new Asked<number | undefined>();
	/**
	 * Empty until the config answer comes; ArenaShowRewardView takes an empty table for not yet
	 * known.
	 */
	configRewards: RankRewards = {};
	/**
	 * New duels are added at the end; ArenaBattlesView does the sorting.
	 */
	battles: readonly ArenaBattle[] = [];
	topBattles: readonly ArenaBattle[] = [];

	/**
	 * Missing until the first enter answer. Till then rank and cdTime read 0 and all challenges
	 * count as left.
	 */
	private data?: ArenaData;
	/** The server's second at which ranks are paid next, once it is known. */
	private settlement = 0;

	get rank(): number {
		return this.data?.rank ?? 0;
	}

	get canChallenge(): boolean {
		return this.challengesLeft > 0;
	}

	/** The server's second at which the cool-down ends; 0 without one. */
	get cdTime(): number {
		return this.data?.cd_time ?? 0;
	}

	/**
	 * The countdown needs the server's present time as well, so each new end asks for it and count
	 * does the rest.
	 */
	set cdTime(cd_time: number) {
		this.amend({ cd_time });
		this.askTime();
	}

	get fighter(): ArenaFighter {
		return this.node.part("screen/body/own", ArenaFighter);
	}

	private get challengesLeft(): number {
		return MAX_CHALLENGE_TIMES - (this.data?.challenge_times ?? 0);
	}

	override onLoad(): void {
		this.bindControls();
		this.bindDoors();
		this.receiveAnswers();
		// A new day resets the counts here without waiting for an answer from the server.
		listen(this, EventEnum.DAY_OVER, () =>
			this.amend({ challenge_times: 0, buy_times: 0 }),
		);
		// The requests go out after receiveAnswers, so that each answer finds its handler.
		send(this.requests.enter, {});
		send(this.requests.rewards, {});
		this.askTime();
		send(P.C_2_S_LOAD_ATHLETICS_ACHIEVEMENT_INFO, {});
		send(P.C_2_S_BATTLE_PROTECT_INFO, {});
	}

	override start(): void {
		// Closing goes through the fighter, so that an unsaved choice isn't lost without a
		// question.
		setUpHeadBar(this, (close) => this.fighter.unlessUnsaved(close));
		sound.playBgm("bgm_atk");
		this.drawReward();
	}

	/**
	 * The question about an unsaved fighter comes first. With no challenge left, the tap leads to
	 * buying more instead.
	 */
	challenge({ id }: ArenaRival): void {
		this.fighter.unlessUnsaved(() => {
			if (this.canChallenge)
				spend(whileOpen(this, () => this.offerChallenge(id)));
			else this.doBuyTimes();
		});
	}

	doBuyTimes(): void {
		spend(whileOpen(this, () => this.buyingTimes()));
	}

	private buyingTimes(): PaidAction | string {
		// A new day has begun while the question stood open.
		if (this.canChallenge) return CHANGED;
		const bought = this.data?.buy_times ?? 0;
		// The limit itself is refused: with 2 allowed, a player who has bought 2 gets this text.
		if (bought >= maxBuyTimes(app.role.vipLevel))
			return lang("athletics.res.text31");
		const price = challengePrice(bought);
		return {
			price,
			refusal: lang("athletics.res.text30"),
			question: lang("athletics.res.text33", price, bought),
			run: () => send(this.requests.buy, {}),
		};
	}

	private offerChallenge(rival: ArenaRival["id"]): PaidAction | string {
		// No comparison with the clock is needed, because count sets cd_time to 0 once the
		// cool-down is over.
		if (this.cdTime > 0) return lang("athletics.res.text29");
		if (this.renewal.isPending) return WAIT;
		const { hasNotGeneral } = this.fighter;
		return {
			question: hasNotGeneral ? lang("athletics.res.text28") : undefined,
			target: `${rival.server_id}/${rival.acc_id}`,
			// The count used so far is stored with the request, and the answer is compared with
			// it: 3 before and 4 after means that the duel was counted, 3 and 3 that it wasn't.
			run: () =>
				this.duels.add(
					this.data?.challenge_times,
					send(this.requests.challenge, rival),
				),
		};
	}

	private bindControls(): void {
		this.fighter.onSave = (general_id) =>
			send(this.requests.save, { general_id });
		onTaps(this.node, {
			// Run through renewal, whose isPending makes offerChallenge refuse while new rivals
			// are awaited.
			refresh: () => this.renewal.run(this.askForRivals),
			buy: () => this.doBuyTimes(),
		});
	}

	private bindDoors(): void {
		const door = (name: string) =>
			this.node.part(`screen/body/doors/button/btn_${name}`, Button);
		door("reward").onClick(() => this.offerReward());
		door("explain").onClick(() => this.explain());
		// The lists are read at the tap, since the handlers replace these arrays rather than
		// change them.
		door("top").onClick(() =>
			openView(V.ARENA_TOP_BATTLE_VIEW, this.topBattles),
		);
		door("history").onClick(() => openView(V.ARENA_HISTORY_VIEW, this.battles));
		door("protect").onClick(() => openView(V.ARENA_SHOW_PROTECT_VIEW));
		door("achievement").onClick(() =>
			this.node.part("achievements", ArenaAchievementView).show(),
		);
		door("general").onClick(() => openFormation(this));
		door("strategy").onClick(() => openTab(MOUDLE_TYPE.MODULE_STRATEGY_SIMPLE));
		bindNobility(this, door("nobility"));
		leadTo(door("rank"), V.ARENA_RANK_VIEW, () =>
			DialogOpener.show(V.ARENA_RANK_VIEW),
		);
		leadTo(door("exchange"), MOUDLE_TYPE.MODULE_EXCHANGE_CREDIT, () =>
			openTab(MOUDLE_TYPE.MODULE_EXCHANGE_CREDIT, this),
		);
	}

	private receiveAnswers(): void {
		receive(this, P.S_2_C_ENTER_ATHLETICS, (data) => this.enter(data));
		receive(this, P.S_2_C_GET_ATHLETICS_CONFIG, ({ config }) => {
			// The config comes as JSON text; if it has no reward entry, the table is empty.
			this.configRewards = JSON.parse(config).reward ?? {};
		});
		receive(this, P.S_2_C_ATHLETICS_CHANGE_PLAYER, ({ challangers }) =>
			this.drawRivals(challangers),
		);
		receive(this, P.S_2_C_ATHLETICS_GET_SERVER_TIME, ({ server_time }) =>
			this.count(server_time),
		);
		receive(
			this,
			P.S_2_C_ATHLETICS_CHALLENGE_PLAYER,
			({ challenge_times, cd_time }) => {
				// The new state may have come before this answer.
				const isCounted = challenge_times !== this.duels.take();
				this.amend({ challenge_times });
				// The setter also asks for the time, which starts the new countdown.
				this.cdTime = cd_time;
				if (isCounted) this.renewal.follow(this.askForRivals);
				else {
					// Somebody has another rank by now, or the server doesn't count this duel: its report may be late.
					const isCooling = cd_time > clock.serverUTCTime;
					// cd_time is a moment, not a length: an end still ahead of the clock makes the
					// cool-down the reason shown.
					warn(isCooling ? lang("athletics.res.text29") : "对手已更换");
					send(this.requests.enter, {});
				}
			},
		);
		receive(this, P.S_2_C_ATHLETICS_BATTLE_DATA, ({ rank, battle }) => {
			// The rank goes in before the replay starts, so the screen below already shows the new
			// one.
			this.amend({ rank });
			this.battles = [...this.battles, battle];
			replayDuel(battle, this);
		});
		receive(this, P.S_2_C_ATHLETICS_BUY_TIMES, ({ challenge_times }) => {
			// The answer doesn't tell how many purchases were made, so they are counted here; the
			// next price depends on this number.
			this.amend({
				challenge_times,
				buy_times: (this.data?.buy_times ?? 0) + 1,
			});
			// A purchase ends the cool-down too.
			this.cdTime = 0;
		});
		receive(this, P.S_2_C_ATHLETICS_COOL_DOWN, () => {
			this.cdTime = 0;
		});
		receive(this, P.S_2_C_ATHLETICS_BATTLE_SAVE_LIST, ({ battles }) => {
			this.topBattles = battles;
		});
		receive(this, P.S_2_C_ATHLETICS_BATTLE_RESULT, ({ battle }) => {
			// The result takes the place of the first entry: [a, b, c] with d becomes [d, b, c].
			this.topBattles = [battle, ...this.topBattles.slice(1)];
			replayDuel(battle, this);
		});
		receive(this, P.S_2_C_ATHLETICS_DRAW_REWARD, ({ res }) => {
			if (res === 1) toast(lang("passport.text34"));
		});
		listen(this, EventEnum.ARENA_REWARD_LOAD_SUCCESS, () => this.drawReward());
		listen(this, EventEnum.ARENA_ACHIEVEMENT_REWARD_UPDATE, () => {
			// The red dot stands while at least one achievement is FINISHED; those in state
			// GOT_REWARD don't light it.
			this.node.need(
				"screen/body/doors/button/btn_achievement/spRedPoint",
			).active = app.role.arena.achievementList.some(
				({ state }) => state === AchievementStatus.FINISHED,
			);
		});
	}

	private enter(data: ArenaData): void {
		// Must be read before data is assigned in the next step.
		const isFirst = !this.data;
		this.data = data;
		this.battles = data.battles;
		// The time asked for in onLoad may have been answered before this state came, when cdTime
		// was still 0, so it is asked again.
		if (data.cd_time > 0) this.askTime();
		this.drawStanding();
		this.drawRivals(data.challangers);
		// An uncounted duel makes the view enter again. The config is already requested by then,
		// and the fighter follows the save answers.
		if (!isFirst) return;
		send(this.requests.config, {});
		this.fighter.takeSaved(data.fight_general_id);
	}

	/**
	 * Changes the stored record in place. Values that come before the first enter answer are
	 * dropped, as there is no record to hold them.
	 */
	private amend(values: Partial<ArenaData>): void {
		if (!this.data) return;
		Object.assign(this.data, values);
		this.drawStanding();
	}

	/**
	 * Arrow fields, because both are passed on as callbacks and must keep this.
	 */
	private readonly askForRivals = () => send(this.requests.rivals, {});
	private readonly askTime = () => send(this.requests.time, {});

	private drawStanding(): void {
		const { node } = this;
		node.part("screen/body/own/rank", Label).text = this.rank;
		node.part("screen/body/op/times", Label).text = lang(
			"athletics.left.text6",
			this.challengesLeft,
			MAX_CHALLENGE_TIMES,
		);
		node.need("screen/body/op/buy").active = !this.canChallenge;
	}

	private drawRivals(rivals: readonly ArenaRival[]): void {
		// The cards are fixed nodes. Those without a rival are hidden, and rivals beyond the last
		// card aren't shown.
		for (const [i, card] of this.node
			.need("screen/body/enemy")
			.nodes.entries()) {
			const rival = rivals[i];
			card.active = rival !== undefined;
			if (rival)
				card.get(ArenaEnemyView)?.init(rival, () => this.challenge(rival));
		}
	}

	/** Starts both countdowns from the server's time. */
	private count(now: number): void {
		const settlement = nextSettlement(now);
		const left = settlement - now;
		// A settlement other than the remembered one means that ranks have been paid in between,
		// so the rewards are loaded anew. The first answer finds 0 here and skips this, as onLoad
		// has already asked.
		if (this.settlement && settlement !== this.settlement)
			send(this.requests.rewards, {});
		this.settlement = settlement;
		this.node
			.part("screen/body/own/settlement", Countdown)
			.run(left, { onEnd: this.askTime });
		// Exactly at the settlement nothing is left to count, so the time is asked again a second
		// later.
		if (!left) this.scheduleOnce(this.askTime, 1);

		// A cdTime of 1000 at 940 leaves 60 seconds; a past end or 0 leaves none.
		const rest = Math.max(0, this.cdTime - now);
		// This uses amend and not the cdTime setter. The setter would ask for the time, whose
		// answer would run count again and, with no rest, repeat without end.
		const onEnd = () => this.amend({ cd_time: 0 });
		this.node.part("screen/body/op/count_down", Countdown).run(rest, {
			// The number shown runs one behind: 60 gives 59 and 1 gives 0, while 0 itself clears
			// the text.
			format: (seconds) => (seconds ? langById(5356, (seconds - 1) % 60) : ""),
			onEnd,
		});
		// Clears an end that has already passed, because offerChallenge refuses as long as cdTime
		// is above 0.
		if (!rest) onEnd();
	}

	private drawReward(): void {
		this.node.need("screen/body/doors/button/btn_reward/glow").active =
			app.role.arena.arenaReward.length > 0;
	}

	private offerReward(): void {
		const { arena } = app.role;
		// With no reward waiting, the button opens the explanation instead.
		if (!arena.arenaReward.length) {
			this.explain();
			return;
		}
		ask(() => {
			const [first] = arena.arenaReward;
			// Looked up afresh within the question, since the reward may be gone by then; null
			// leaves nothing to ask.
			if (!first) return null;
			const goods = first.reward.map(({ desc }) => desc).join(",");
			return {
				question: lang(
					"athletics.res.text25",
					first.rank,
					goods,
					first.integral,
				),
				run: () => send(this.requests.draw, {}),
			};
		});
	}

	/**
	 * Passes what is known at the tap: rank 0 and an empty table if no answers have come yet.
	 */
	private explain(): void {
		this.node
			.part("explanation", ArenaShowRewardView)
			.open(this.rank, this.configRewards);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.ARENA_VIEW]: ArenaView;
	}
}
