/*
 * Lists the rewards for battles, grades and ranks in three tabs and lets the player draw the first
 * two kinds. The opening screen passes in its season record and its list of drawn grades, and both
 * are used without copying. A draw button sends a request; the server's answer adds the key to the
 * matching list, rebuilds the rows and tells the opening screen. Each change of tab or data builds
 * the offers anew.
 */
import { GoodsRow } from "#core/common/GoodsRow";
import {
	DrawStatusEnum,
	MatchTypeEnum,
	RewardType,
} from "#core/enum/TournamentEnum";
import { Countdown } from "#core/look/Countdown";
import { PopupFrame } from "#core/look/PopupFrame";
import { RankMark } from "#core/look/RankMark";
import { ChildPopup } from "#core/view/ChildPopup";
import { receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { RecordList } from "#modules/contest/RecordList";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { QxRewardItem } from "#static_data/QxRankRewardJson";
import {
	countFor,
	inWords,
	rewardGoods,
	type SeasonRecord,
	secondsOfWeek,
} from "./season";

/** A row of one of the three tabs. */
interface RewardOffer {
	readonly title: string;
	readonly rewards: readonly QxRewardItem[];
	/** Left out for what can't be drawn here. */
	readonly status?: DrawStatusEnum;
	/**
	 * Present together with a status; rank rows have neither and so show no button.
	 */
	readonly draw?: () => void;
	/** Of the first three ranks, which show a medal for a title. */
	readonly medal?: number;
}

const TITLES = [
	"new.city.battle.help.text105",
	"new.city.battle.help.text106",
	"new.city.battle.help.text107",
] as const;
const MEDALS = 3;

function statusOf(isDrawn: boolean, isReached: boolean): DrawStatusEnum {
	// Drawn comes first, so a reward already taken isn't offered again although its condition
	// still holds.
	if (isDrawn) return DrawStatusEnum.GOT_IT;
	return isReached ? DrawStatusEnum.COMPLETED : DrawStatusEnum.UNCOMPLETED;
}

/**
 * Gives 1 for drawn and 0 for the rest, so subtracting two of them sorts drawn offers to the end.
 * The sort is stable, which keeps the order within both groups.
 */
const isDrawn = ({ status }: RewardOffer) =>
	Number(status === DrawStatusEnum.GOT_IT);

/** Rewards for battles, grades and ranks. It marks what is drawn in the screen's own lists. */
export class TournamentRewardView extends ChildPopup {
	private season!: SeasonRecord;
	/**
	 * The caller's own array after opening, until a draw info message puts the server's list in
	 * its place.
	 */
	private drawnGrades: number[] = [];
	private onDrawn = () => {};

	private get tabs(): ToggleGroup {
		return this.node.part("bg/btn_group", ToggleGroup);
	}

	override onLoad(): void {
		this.tabs.onChange(() => this.openTab());
		// A newly loaded season replaces the record, so that later marks go into the list the rows
		// are built from.
		receive(this, P.S_2_C_TOURNAMENT_LOAD, (season) => {
			this.season = season;
			this.fill();
		});
		receive(this, P.S_2_C_TOURNAMENT_DRAW_INTEGRAL_INFO, ({ draw_index }) => {
			this.drawnGrades = draw_index;
			this.fill();
		});
		receive(this, P.S_2_C_TOURNAMENT_DRAW_REWARD, ({ ident }) =>
			this.mark(this.season.draw_index, ident),
		);
		receive(this, P.S_2_C_TOURNAMENT_DRAW_INTEGRAL_REWARD, ({ integral }) =>
			this.mark(this.drawnGrades, integral),
		);
	}

	/**
	 * The fields must be set before the tab is opened, because filling the list reads the season
	 * and the drawn grades.
	 */
	init(season: SeasonRecord, drawnGrades: number[], onDrawn: () => void): void {
		const { node } = this;
		this.season = season;
		this.drawnGrades = drawnGrades;
		this.onDrawn = onDrawn;
		this.show();
		this.drawRank(season.rank);
		node.part("bg/points", Label).text = lang(
			"new.city.battle.help.text111",
			season.cur_integral,
		);
		node.part("bg/best", Label).text = lang(
			"new.city.battle.help.text112",
			season.max_integral,
		);
		this.tabs.index = RewardType.DAILY;
		// Called directly, so the list is filled even if the daily tab was already chosen and
		// setting the index changes nothing.
		this.openTab();
	}

	private drawRank(rank: number): void {
		this.node.part("bg/rank", Label).text = lang(
			"new.city.battle.help.text110",
			rank,
		);
	}

	/**
	 * The key is added before the rows are rebuilt, so the reward shows as drawn, and before the
	 * callback, so the opening screen counts it too. A key of 0 adds nothing but still refreshes
	 * both.
	 */
	private mark(drawn: number[], key: number): void {
		if (key) drawn.push(key);
		this.fill();
		this.onDrawn();
	}

	/**
	 * Sets title, countdown and rows for the chosen tab; an index without a title takes the first
	 * one. The countdown belongs to the rank tab and is stopped on the others. Scrolling to the
	 * top happens here and not in the filling, which also runs after each draw.
	 */
	private openTab(): void {
		const { node, tabs } = this;
		const time = node.part("bg/time", Countdown);
		node.part("bg", PopupFrame).title = lang(TITLES[tabs.index] ?? TITLES[0]);
		if (tabs.index === RewardType.RANK)
			time.run(secondsOfWeek, {
				format: (seconds) => lang("tournament.btn.text7", inWords(seconds)),
			});
		else time.stop();
		this.fill();
		node.part("bg/list", RecordList).scrollToTop();
	}

	/**
	 * Sorting in place is harmless to the static tables, since each branch below returns a newly
	 * mapped array.
	 */
	private fill(): void {
		const offers = this.offersOf(this.tabs.index).sort(
			(a, b) => isDrawn(a) - isDrawn(b),
		);
		this.node
			.part("bg/list", RecordList)
			.of(TournamentDrawRewardItemView)
			.setData(offers);
	}

	private offersOf(type: number): RewardOffer[] {
		const { season } = this;
		const { qxMatchReward, qxIntegralReward, qxRankReward } = app.staticData;
		if (type === RewardType.RANK)
			return qxRankReward.rows.map(({ name, rewardRankLimit, Reward }) => ({
				title: name,
				rewards: Reward,
				medal: rewardRankLimit <= MEDALS ? rewardRankLimit : undefined,
			}));
		if (type === RewardType.INTEGRAL)
			return qxIntegralReward.rows
				.toSorted((a, b) => a.integralLimit - b.integralLimit)
				.map(({ name, integralMin, integralLimit, Reward }) => ({
					title: `${name}\n${integralMin}~${integralLimit}`,
					rewards: Reward,
					status: statusOf(
						this.drawnGrades.includes(integralLimit),
						season.max_integral >= integralMin,
					),
					draw: () =>
						send(P.C_2_S_TOURNAMENT_DRAW_INTEGRAL_REWARD, {
							integral: integralLimit,
						}),
				}));
		return qxMatchReward.rows.map(({ ident, matchType, matchNum, Reward }) => {
			const count = countFor(matchType, season);
			// A kind of task that has no count becomes an empty row without a status, hence
			// without a button.
			if (count === undefined) return { title: "", rewards: [] };
			return {
				title: lang(
					matchType === MatchTypeEnum.FIGHT
						? "new.city.battle.help.text108"
						: "new.city.battle.help.text109",
					count,
					matchNum,
				),
				rewards: Reward,
				status: statusOf(season.draw_index.includes(ident), count >= matchNum),
				draw: () => send(P.C_2_S_TOURNAMENT_DRAW_REWARD, { ident }),
			};
		});
	}
}

export class TournamentDrawRewardItemView extends ListItem<RewardOffer> {
	override setData({ title, rewards, status, draw, medal }: RewardOffer): void {
		const { node } = this;
		node.part("title", Label).text = medal ? "" : title;
		node.need("medal").active = medal !== undefined;
		if (medal) node.part("medal", RankMark).rank = medal;
		node.part("rewards", GoodsRow).show(rewardGoods(rewards));
		node.part("draw", Button).onClick(() => draw?.());
		// At most one of the three marks is active; an offer without a status shows none.
		node.need("draw").active = status === DrawStatusEnum.COMPLETED;
		node.need("drawn").active = status === DrawStatusEnum.GOT_IT;
		node.need("unreached").active = status === DrawStatusEnum.UNCOMPLETED;
	}
}
