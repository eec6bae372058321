/*
 * Draws the tree of the last eight, or the last champion while no contest runs. Each draw reads
 * the players afresh from the role and fills the rounds from the eight down to the winner; the
 * events listed here repeat it. A tap in betting time is remembered as the target and told by an
 * event, so that the window around the tree can place the bet.
 */
import type { Challenger } from "#cache/Challenge";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { ChallengeTopTypeEnum as Stage } from "#core/enum/ChallengeEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { listen } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { setGrey } from "#engine/grey";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { lang } from "#static_data/lang";
import { ChallengePlayerView, levelText } from "./ChallengePlayerView";
import { bestStageText, stageTitle } from "./stages";

const EVENTS = [
	EventEnum.ON_CHALLENGE_TOP8_LOAD_SUCCESS,
	EventEnum.ON_CHALLENGE_TOP4_LOAD_SUCCESS,
	EventEnum.ON_CHALLENGE_TOP2_LOAD_SUCCESS,
	EventEnum.ON_CHALLENGE_TOP1_LOAD_SUCCESS,
	EventEnum.ON_CHALLENGE_CHIP_UPDATE,
];

/** The last eight on their way to the title. A tap chooses whom to bet on. */
export class ChallengeTopFightView extends Component {
	/**
	 * The pos of the tapped player, or 0 while nobody is chosen. It outlasts redraws by events;
	 * only init clears it.
	 */
	private target = 0;

	override onLoad(): void {
		for (const event of EVENTS) listen(this, event, () => this.draw());
	}

	init(): void {
		this.target = 0;
		this.draw();
	}

	private draw(): void {
		const { challenge } = app.role;
		const stage = challenge.challengeCCType;
		// Before TOP_8 the list is empty and the tree's places stay hidden. The filter makes a new
		// array, so sorting doesn't disturb the role's own list.
		const eight = challenge.stagePlayers
			.filter(
				({ best_grade }) => stage >= Stage.TOP_8 && best_grade >= Stage.TOP_8,
			)
			.sort((a, b) => a.pos - b.pos);
		this.node.need("closed").active = stage === Stage.NONE;
		this.node.need("tree").active = stage !== Stage.NONE;
		if (stage === Stage.NONE) this.drawChampion();
		for (const reached of [
			Stage.TOP_8,
			Stage.TOP_4,
			Stage.TOP_2,
			Stage.TOP_1,
		]) {
			// Filtering keeps the order by pos. Someone whose best grade is TOP_4 stands in the
			// rounds TOP_8 and TOP_4, but not further on.
			const players = eight.filter(({ best_grade }) => best_grade >= reached);
			for (const [i, place] of this.node
				.need(`tree/stage${reached}`)
				.all(ChallengePlayerView)
				.entries()) {
				const player = players[i];
				place.init(player, player ? noteOf(player, reached) : "", () =>
					this.choose(player),
				);
				// The frame appears only in the first round, though the same player may stand in
				// later ones.
				place.selected = reached === Stage.TOP_8 && player?.pos === this.target;
				// Grey marks those who went no further in a round that is over: in stage TOP_4, a
				// player with best grade TOP_8 turns grey.
				setGrey(place.node, reached < stage && player?.best_grade === reached);
			}
		}
	}

	/** Between two contests the last winner stands on the field. */
	private drawChampion(): void {
		const { challengeData: contest, knownPlayers } = app.role.challenge;
		const closed = this.node.need("closed");
		const { champion = "", champion_count = 0 } = contest ?? {};
		// The contest gives the champion only by name. If no known player bears it, the name
		// stands without a portrait.
		const winner = knownPlayers.find(({ name }) => name === champion);
		const face = closed.part("face", GeneralPortrait);
		face.node.active = winner !== undefined;
		if (winner) face.showLord(winner.img_type, winner.img_id);
		closed.part("champion", Label).text = champion;
		closed.part("times", Label).text = champion
			? `卫冕冠军 · ${champion_count}${lang("dialog.challenge.text4")}`
			: "";
	}

	private choose(player?: Challenger): void {
		// Outside betting time a tap changes nothing and sends no event.
		if (!player || !app.role.challenge.isChallengeChipInTime) return;
		this.target = player.pos;
		this.draw();
		events.emit(EventEnum.ON_CHALLENGE_CHIP_TARGET_SELECTED, player);
	}
}

function noteOf(player: Challenger, stage: number): string {
	const { challenge } = app.role;
	if (stage === Stage.TOP_2) {
		// In the final only the loser gets his grade, and only once the stage has moved on; until
		// then both bear the round's title.
		const hasLost =
			challenge.challengeCCType > stage && player.best_grade === stage;
		return hasLost ? bestStageText(stage) : stageTitle(stage);
	}
	if (stage !== Stage.TOP_8) return bestStageText(stage);
	// In the first round the bets on a player replace his level as soon as there are some.
	const { count, isOwn } = challenge.betsOn(player.pos);
	if (!count) return levelText(player);
	return `${lang(isOwn ? "competition.tip.19" : "competition.tip.18")} ${count}`;
}
