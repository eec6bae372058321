/*
 * Runs the tournament's main screen, from loading the season to starting a match and showing its
 * battle. On loading it registers its handlers, then asks the server for season, drawn rewards,
 * log and rank; the answers fill the screen in whatever order they come. A match goes from the
 * start button through a request to a result message, then through the effects to the battle.
 * While that lasts, the start button is blocked and the log is held back. The season record and
 * the list of drawn grades are shared with the reward popup, which changes them.
 */
import { MavoPath } from "#config/MavoPath";
import { GoodsRow } from "#core/common/GoodsRow";
import { CommonConfig } from "#core/config/CommonConfig";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Countdown } from "#core/look/Countdown";
import { PushButton } from "#core/look/PushButton";
import { checkKnown } from "#core/view/checkKnown";
import { keepAsking } from "#core/view/keepAsking";
import {
	onNewDay,
	onRise,
	receive,
	tellOutcome,
} from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import { sound } from "#engine/Sound";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { countdowns } from "#framework/countdowns";
import {
	bindNobility,
	leadTo,
	openFormation,
	setUpHeadBar,
} from "#modules/contest/contestScreen";
import { RecordList } from "#modules/contest/RecordList";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { creditLimit, endOfWeek } from "#rules/tournamentRules";
import { lang } from "#static_data/lang";
import { ask, type FreeAction, whileOpen } from "#utils/spend";
import { openTab, openView, toast, warn } from "#utils/ui";
import {
	countFor,
	inWords,
	rewardGoods,
	type SeasonRecord,
	secondsOfWeek,
	WEEK_COUNTDOWN,
} from "./season";
import { TournamentBattleItemView } from "./TournamentBattleItemView";
import { TournamentExplainView } from "./TournamentExplainView";
import { TournamentMatchSuccessView } from "./TournamentMatchSuccessView";
import { TournamentRewardView } from "./TournamentRewardView";

type BattleResult = ReceivedRecord<typeof P.S_2_C_TOURNAMENT_BATTLE_RESULT>;
type BattleLog = ReceivedRecord<typeof P.S_2_C_TOURNAMENT_LOAD_LOG>;

/** Higher ones tell that there was no battle. */
const LAST_RESULT = 1;

/** Grades with a ground of their own. */
const GROUNDS: Readonly<Record<number, number>> = { 5: 2, 6: 2, 7: 3, 8: 3 };

/** The season of matched battles: points, grade, rewards and the log. */
export class TournamentView extends ViewBase {
	/**
	 * Undefined until the first season message; what needs it either checks for that or returns
	 * early.
	 */
	tournamentInfo?: SeasonRecord;

	/** The highest points of the grades whose rewards are drawn. */
	private drawnGrades: number[] = [];
	/**
	 * The last log received, kept so that it can be drawn once a match is over.
	 */
	private log?: BattleLog;
	/**
	 * True from the search until the effects have ended or no battle came of it. It is this
	 * screen's own state, apart from the flag of the same name in the battle role.
	 */
	private isMatching = false;

	override onLoad(): void {
		this.bindDoors();
		this.node
			.part("screen/body/middle/start", Button)
			.onClick(() => this.startMatch());
		receive(this, P.S_2_C_TOURNAMENT_LOAD, (season) => {
			// A season that comes while the screen is inactive is dropped.
			if (this.isActive) this.takeSeason(season);
		});
		receive(this, P.S_2_C_TOURNAMENT_DRAW_INTEGRAL_INFO, ({ draw_index }) => {
			this.drawnGrades = draw_index;
			this.checkCanDrawReward();
		});
		receive(this, P.S_2_C_TOURNAMENT_LOAD_LOG, (log) => {
			this.log = log;
			// During a match it would tell the result too early.
			if (!this.isMatching) this.drawLog();
		});
		receive(this, P.S_2_C_TOURNAMENT_LOAD_RANK_END, ({ my_rank }) => {
			this.node.part("screen/body/left/rank/value", Label).text = my_rank;
		});
		// Gives the warning for a failed match; the handler after it releases the start button for
		// the same message.
		tellOutcome(P.S_2_C_TOURNAMENT_BATTLE_RESULT, ({ ret }) => {
			if (ret > LAST_RESULT) warn("未能匹配对手，请稍后再试");
		});
		receive(this, P.S_2_C_TOURNAMENT_BATTLE_RESULT, (result) =>
			this.play(result),
		);
		receive(
			this,
			P.S_2_C_TOURNAMENT_BATTLE_RESULT_NOTIFY,
			({ pp: _, ...standing }) => {
				// Asked for before the season check, so the log is renewed even when no season is
				// known yet.
				send(P.C_2_S_TOURNAMENT_LOAD_LOG, {});
				const season = this.tournamentInfo;
				if (!season) return;
				// Changes the existing record instead of replacing it, so a reward popup that
				// holds it sees the new points.
				Object.assign(season, standing);
				// Keeps the best at or above the present points: a best of 1200 becomes 1250 when
				// the points reach 1250, and stays 1200 when they fall to 1180.
				season.max_integral = Math.max(
					season.max_integral,
					season.cur_integral,
				);
				this.drawGrade(season);
				this.checkCanDrawReward();
			},
		);
		receive(this, P.S_2_C_TOURNAMENT_SAVE_FORMATION, () =>
			toast(lang("new.city.battle.help.text98")),
		);
		onNewDay(this, () => {
			// The season's answer would end the matching state and free the start button in the
			// middle of a match.
			if (this.isMatching) return;
			send(P.C_2_S_TOURNAMENT_LOAD, {});
			send(P.C_2_S_TOURNAMENT_DRAW_INTEGRAL_INFO, {});
		});
		onRise(this, () => {
			// The credit limit depends on the role's level, so the grade is drawn again.
			if (this.tournamentInfo) this.drawGrade(this.tournamentInfo);
		});
		keepAsking(this, () => {
			// The answer writes a new rank on the screen, so it isn't asked for while a match is
			// going on.
			if (!this.isMatching) send(P.C_2_S_TOURNAMENT_LOAD_RANK, {});
		});
		send(P.C_2_S_TOURNAMENT_LOAD, {});
		send(P.C_2_S_BATTLE_PROTECT_INFO, {});
		send(P.C_2_S_TOURNAMENT_DRAW_INTEGRAL_INFO, {});
		send(P.C_2_S_TOURNAMENT_LOAD_LOG, {});
		send(P.C_2_S_TOURNAMENT_LOAD_RANK, {});
	}

	override start(): void {
		setUpHeadBar(this);
		sound.playBgm("bgm_maincity_2");
	}

	/** Lights the reward button while something can be drawn. */
	checkCanDrawReward(): void {
		const season = this.tournamentInfo;
		// The drawn grades can arrive before the season; the check runs again when the season is
		// taken over.
		if (!season) return;
		const { qxMatchReward, qxIntegralReward } = app.staticData;
		this.node.need("screen/body/doors/button/reward/glow").active =
			qxMatchReward.rows.some(
				({ ident, matchType, matchNum }) =>
					!season.draw_index.includes(ident) &&
					(countFor(matchType, season) ?? -1) >= matchNum,
			) ||
			qxIntegralReward.rows.some(
				({ integralLimit }) =>
					!this.drawnGrades.includes(integralLimit) &&
					season.cur_integral > integralLimit,
			);
	}

	private bindDoors(): void {
		const { node } = this;
		const door = (name: string) =>
			node.part(`screen/body/doors/button/${name}`, Button);
		// Returns a click handler that asks the question first and sends the formation only from
		// the confirmed action. The flag is 1 for the first door and 0 for the last.
		const save = (question: string, is_attack: number) => () =>
			ask(() => ({
				question,
				run: () => send(P.C_2_S_TOURNAMENT_SAVE_FORMATION, { is_attack }),
			}));
		door("first").onClick(save(lang("new.city.battle.help.text96"), 1));
		door("last").onClick(save(lang("new.city.battle.help.text97"), 0));
		door("general").onClick(() => openFormation(this));
		door("rank").onClick(() => openView(V.TOURNAMENT_RANK_VIEW));
		door("bless").onClick(() => openView(V.ARENA_SHOW_PROTECT_VIEW));
		door("reward").onClick(() => {
			const season = this.tournamentInfo;
			if (checkKnown(season))
				node
					.part("rewards", TournamentRewardView)
					.init(season, this.drawnGrades, () => this.checkCanDrawReward());
		});
		bindNobility(this, door("nobility"));
		leadTo(door("exchange"), MOUDLE_TYPE.MODULE_EXCHANGE_CREDIT, () =>
			openTab(MOUDLE_TYPE.MODULE_EXCHANGE_CREDIT, this),
		);
		node.part("screen/body/report/explain", Button).onClick(() => {
			const season = this.tournamentInfo;
			if (checkKnown(season))
				node
					.part("explanation", TournamentExplainView)
					.init(season.cur_integral, season.rank);
		});
	}

	/**
	 * Takes over a whole season record: it ends the matching state, redraws grade and rank
	 * rewards, and sets the week's countdown before starting the labels that show it.
	 */
	private takeSeason(season: SeasonRecord): void {
		const { node } = this;
		this.tournamentInfo = season;
		this.setMatching(false);
		this.drawGrade(season);
		this.drawRankRewards(season);
		const now = clock.serverDate;
		countdowns.setCDTime(
			WEEK_COUNTDOWN,
			Math.floor((endOfWeek(now) - now.getTime()) / 1000),
		);
		for (const time of node.need("screen/body/left").all(Countdown))
			time.run(secondsOfWeek, { format: inWords });
		node.need("screen/body/middle/glow").active = true;
		this.checkCanDrawReward();
	}

	/**
	 * Draws what depends on points and credit, for a new season, a new standing and a rise alike.
	 * Points without a grade get a substitute name and leave the credit line as it was.
	 */
	private drawGrade({ cur_integral: points, cur_credit }: SeasonRecord): void {
		const { node } = this;
		const grades = app.staticData.qxIntegralReward;
		const grade = grades.getGradeByIntegral(points);
		const ident = grades.getGradeIdent(points);
		node.part("screen/body/middle/points/value", Label).text = points;
		const name = grade?.name ?? lang("new.city.battle.integral.text0");
		node.part("screen/body/middle/grade_name", Label).text = name;
		node.part("screen/body/left/grade/value", Label).text = name;
		node.part("screen/body/middle/grade", Sprite).path =
			`${MavoPath.TOURNAMENT}ui_level-${ident}`;
		node.part("screen/body/middle/grade_bg", Sprite).path =
			`${MavoPath.TOURNAMENT}ui_level_bg_1-${GROUNDS[ident] ?? 1}`;
		node.part("screen/body/middle/next/value", Label).text =
			grades.getGradeNextName(points);
		node
			.part("screen/body/left/grade_rewards", GoodsRow)
			.show(rewardGoods(grades.getReward(points)));
		if (grade)
			node.part("screen/body/middle/credit/value", Label).text =
				`${cur_credit}/${creditLimit(grade.toplimit, app.role.level)}`;
	}

	private drawRankRewards({ rank }: SeasonRecord): void {
		this.node
			.part("screen/body/left/rank_rewards", GoodsRow)
			.show(rewardGoods(app.staticData.qxRankReward.getReward(rank)));
	}

	/**
	 * Shows the newest battles first and leaves out entries without a name. Filtering makes a new
	 * array, so sorting doesn't reorder the stored log. The log has one report address for all its
	 * battles, copied here into each row for the replay. Without a log the list is empty.
	 */
	private drawLog(): void {
		const { battles = [], report_address = "" } = this.log ?? {};
		const entries = battles
			.filter(({ name }) => name)
			.sort((a, b) => b.timestamp - a.timestamp);
		this.node
			.part("screen/body/report/list", RecordList)
			.of(TournamentBattleItemView)
			.setData(entries.map((entry) => ({ ...entry, report_address })));
	}

	private setMatching(isMatching: boolean): void {
		this.isMatching = isMatching;
		this.node.part("screen/body/middle/start", PushButton).isReady =
			!isMatching;
	}

	private startMatch(): void {
		const season = this.tournamentInfo;
		if (this.isMatching || !checkKnown(season)) return;
		// Searching is possible from one day before the season's start; earlier clicks get a
		// warning.
		if (clock.serverUTCTime < season.start_time - CommonConfig.DAY) {
			warn(lang("new.city.battle.help.text115"));
			return;
		}
		// The role's flag can still be set when this screen isn't matching, which means an earlier
		// search has no known result; the player is then asked before searching again.
		if (app.role.battle.isMatching)
			ask(whileOpen(this, () => this.anotherMatch()));
		else this.search();
	}

	/**
	 * Reads the flag anew when called and returns null if it has been cleared in the meantime.
	 */
	private anotherMatch(): FreeAction | null {
		return app.role.battle.isMatching
			? {
					question: "上一次匹配尚无结果，再次匹配可能多打一场，确定吗？",
					run: () => this.search(),
				}
			: null;
	}

	/**
	 * Both flags are set right after sending, without waiting for an answer, so a second click
	 * can't send another request.
	 */
	private search(): void {
		send(P.C_2_S_TOURNAMENT_ENTER_MATCH, {});
		app.role.battle.isMatching = true;
		this.setMatching(true);
	}

	private play(result: BattleResult): void {
		// A result of 0 or 1 keeps the start button blocked during the effects; 2 or more frees
		// it, and the method ends there.
		this.setMatching(result.ret <= LAST_RESULT);
		if (!this.isMatching) return;
		this.node
			.part("match", TournamentMatchSuccessView)
			.play(result.atk_player, result.def_player, () => {
				// The state ends before the log is drawn, and the log is drawn from the last one
				// received, which may have come during the effects.
				this.setMatching(false);
				app.role.battle.showBattle(result.report_id, result.report_address);
				this.drawLog();
			});
	}
}

/**
 * Ties the view's key to this class for the type checker and does nothing at run time.
 */
declare module "#core/view/Views" {
	interface Views {
		[V.TOURNAMENT_VIEW]: TournamentView;
	}
}
