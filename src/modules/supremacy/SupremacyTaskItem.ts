/*
 * Shows the chosen stage in detail and sends the requests for its two rewards. The stage is not
 * kept here but read from `curChooseState`, so every method works on the current choice. A new
 * choice draws everything, while later news redraws just the state, the rewards' buttons or the
 * names. Taking a reward changes nothing at once: the display follows when the answer arrives as
 * an event.
 */
import { MavoPath } from "#config/MavoPath";
import { EventEnum } from "#core/enum/EventEnum";
import {
	SupremacyRewardState,
	SupremacyRewardType,
} from "#core/enum/SupremacyEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { keepAsking } from "#core/view/keepAsking";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { ScrollView } from "#engine/ScrollView";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import type { PayloadOf } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { SupremacyRow } from "#static_data/Tables";
import { showReward } from "#utils/rewardNotice";
import { openView } from "#utils/ui";
import { FirstPlayers } from "./FirstPlayers";
import { StageReward } from "./StageReward";
import { featuresOf, targetOf, timeOf } from "./stageTexts";

const PICTURES = `${MavoPath.MODULES_UI}Supremacy/`;
const RED = "#d14e4c";
const { FIRST, SERVER } = SupremacyRewardType;

/** The chosen stage: what it asks of the lords, what it opens, what it brings and to whom. */
export class SupremacyTaskItem extends Component {
	override onLoad(): void {
		this.node
			.part("notice_btn", Button)
			.onClick(() => openView(V.SUPREMACY_RULE_VIEW));
		this.first.onTake(() => this.take(FIRST));
		this.server.onTake(() => this.take(SERVER));
		listen(this, EventEnum.SUPREMACY_ON_TASK_CHOOSE, () => this.draw());
		listen(this, EventEnum.SUPREMACY_ON_LIST_INFO, () => this.drawState());
		listen(this, EventEnum.SUPREMACY_ON_FIRST_INFO, ({ players }) => {
			const { node } = this.players;
			const wasShown = node.active;
			this.players.show(players);
			// The block of names changes the height of the content only when it appears or
			// vanishes; otherwise the player's place in the list is left alone.
			if (node.active !== wasShown) this.scroll();
		});
		listen(this, EventEnum.SUPREMACY_ON_TAKE_REWAD, (drawn) => {
			// The state comes before the scroll, which looks at the button that `drawState` has
			// just set.
			this.drawState();
			this.loadPlayers();
			this.scroll();
			showRewards(drawn);
		});
		keepAsking(this, () => this.loadPlayers());
	}

	private get stage(): number {
		return app.role.supremacy.curChooseState;
	}

	private get row(): SupremacyRow | undefined {
		return app.staticData.supremacy.getItemById(this.stage);
	}

	private get first(): StageReward {
		return this.node.part("list/content/first", StageReward);
	}

	private get server(): StageReward {
		return this.node.part("list/content/server", StageReward);
	}

	private get players(): FirstPlayers {
		return this.node.part("list/content/first_names", FirstPlayers);
	}

	private draw(): void {
		const { node, row, stage } = this;
		if (!row) return;
		node.part("stage/background", Sprite).path =
			`${PICTURES}ui_a_3043_${stage}`;
		node.part("stage/title", Sprite).path = `${PICTURES}ui_d_3008_${stage}`;
		node.part("list/content/features/text", RichText).text = featuresOf(row);

		const rewards = row.FirstRewards?.[0]?.Reward;
		// A stage without rewards for the first hides the whole block, whereas an empty list of
		// rewards would still show it.
		this.first.node.active = rewards !== undefined;
		this.first.fill(rewards);
		const [forAll] = row.GlobalRewards;
		this.server.fill(forAll?.Reward);
		const condition = node.part("list/content/server/condition", Label);
		// A missing condition counts as type 0, and type 0 hides the line.
		condition.node.active = Number(forAll?.conditionType ?? 0) !== 0;
		condition.text = forAll?.conditionDesc || lang("world.nocityfeature");

		// Closes the list and empties the names of the stage shown before, so they don't stand
		// under the new one until the answer comes. Closing also turns the surrounding layout on
		// again.
		this.players.open(false);
		this.players.show([]);
		this.drawState();
		this.loadPlayers();
		this.scroll();
	}

	private loadPlayers(): void {
		const { supremacy } = app.role;
		// Asks only when the server has already told of the stage.
		if (supremacy.stateInfo(this.stage)) supremacy.loadFirstPlayers();
	}

	private drawState(): void {
		const { node, row, stage } = this;
		const { supremacy } = app.role;
		const state = supremacy.stateInfo(stage);
		// Its last second still belongs to the stage.
		node.part("stage/time", Countdown).until((state?.endTime ?? 0) + 1, {
			// The countdown aims one second past the end, and that second is taken off again for
			// the text. With the end at 1000 and the time at 990, `left` is 11 and 10 is shown.
			format: (left) => timeOf(stage, left - 1),
		});
		const isOpen = supremacy.isStateOpen(stage);
		this.first.show(
			(state?.firstReward as SupremacyRewardState) ?? null,
			isOpen,
		);
		// Without a state null is passed, which hides the button.
		this.server.show(state ? supremacy.globalRewardState(stage) : null, isOpen);
		node.part("list/content/target/text", RichText).text = row
			? targetOf(row, state?.progress ?? 0)
			: "";
		// The colour below needs the state, and the texts above have already been emptied if there
		// is no row.
		if (!row || !state) return;

		node.part("list/content/server/condition", Label).color =
			state.globalReward === SupremacyRewardState.UNREACH ? RED : colors.good;
	}

	/** What can be taken comes into sight. */
	private scroll(): void {
		const list = this.node.part("list", ScrollView);
		// The server's reward lies towards the end of the list. If it can't be taken, the list
		// starts at the top.
		if (this.server.isWaiting) list.scrollToBottom();
		else list.scrollToTop();
	}

	/**
	 * `rewardType` tells the two rewards apart; the stage is the one chosen at the moment of the
	 * tap.
	 */
	private take(rewardType: number): void {
		send(P.C_2_S_SUPREMACY_DRAW_REWARD, {
			stateId: this.stage,
			rewardType,
		});
	}
}

function showRewards({ rewards }: PayloadOf<"SUPREMACY_ON_TAKE_REWAD">): void {
	for (const { costType, value, num } of rewards)
		showReward(costType, value, num);
}
