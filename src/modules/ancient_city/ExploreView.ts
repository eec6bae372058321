/*
 * Shows an exploration that the player leads step by step. Loading sets up the listeners and then
 * asks for layer 1; the events that follow draw the layer, open windows for what is met and add up
 * the rewards. The go button sends the next move or, at the end, opens the ending. Handlers set
 * with whileLeading run while state.mode is NORMAL, because other ways of exploring share the same
 * state. However the window closes, that state is reset.
 */
import { AncientCity } from "#cache/AncientCity";
import { CommonHeadView } from "#core/common/CommonHeadView";
import {
	AncientBattleType,
	AncientMode,
	AncientRewardType,
} from "#core/enum/AncientCityEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { RowFrame } from "#core/look/RowFrame";
import { listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { LAST_LAYER } from "#rules/ancientRules";
import { lang } from "#static_data/lang";
import { ask } from "#utils/spend";
import { isOpen, openView, warn } from "#utils/ui";
import { Prospect } from "./Prospect";
import { placePicture, sceneryOf } from "./pictures";
import { RewardTally } from "./RewardTally";
import {
	afterFight,
	enterNextLayer,
	goodsOfReward,
	guardPicture,
	openEnding,
	openMeetings,
	warnOfLostJade,
} from "./steps";

/** An exploration by hand: the player decides about each step and about what is met. */
export class ExploreView extends ViewBase {
	private readonly state = AncientCity.instance;
	private hasBegun = false;

	override onLoad(): void {
		const { state, body } = this;
		const head = this.node.part("screen/common_head_ui", CommonHeadView);
		head.title = state.city?.name ?? "";
		head.initData(() => this.leave());
		body.part("scene/canvas/picture", Sprite).path = sceneryOf(state.curCityId);
		body.part("scene/place", Sprite).path = placePicture(state.curCityId);
		body.part("btn_go", Button).onClick(() => this.goOn());

		// Asked at the moment of the event, since the mode may change while the window is open.
		const leads = () => state.mode === AncientMode.NORMAL;
		const whileLeading = (event: EventEnum, job: () => void) =>
			listen(this, event, () => {
				if (leads()) job();
			});
		openMeetings(this, leads);
		whileLeading(EventEnum.ON_ANCIENT_ENTER_SCENE, () => {
			this.hasBegun = true;
			this.drawLayer();
		});
		whileLeading(EventEnum.ON_ANCIENT_MOVE, () =>
			this.write("一路无事，继续向前"),
		);
		whileLeading(EventEnum.ON_ANCIENT_MEET_NPC, () =>
			openView(V.ANCIENT_CITY_NPC),
		);
		whileLeading(EventEnum.ON_ANCIENT_TREASURE, () => {
			if (state.layer < LAST_LAYER) enterNextLayer();
		});
		whileLeading(EventEnum.ON_ANCIENT_REWARD, () => this.takeReward());
		whileLeading(EventEnum.ON_ANCIENT_RESET, () => this.disposeSelf());
		// If no layer has been entered yet, the exploration did not start and the player is told
		// that no times are left; the window closes in both cases.
		whileLeading(EventEnum.ON_ANCIENT_ENTER, () => {
			if (!this.hasBegun) warn(lang("dialog.ancientCity.text124"));
			this.disposeSelf();
		});
		// The troop's window has closed for a further attack.
		afterFight(this, AncientBattleType.NPC, (isWon) => {
			if (isOpen(V.ANCIENT_CITY_NPC)) return;
			// A win moves on; a defeat opens the troop's window again.
			if (isWon) state.msg.moveReq();
			else openView(V.ANCIENT_CITY_NPC);
		});
		warnOfLostJade(this);
		this.atEnd(() => state.reset());
		this.drawLayer();
		// Sent last, so that the listeners are in place when the answer comes.
		state.msg.enterSceneReq(state.curCityId, 1);
	}

	private get body() {
		return this.node.need("screen/body");
	}

	private write(text: string): void {
		this.body.part("scene/words/text", Label).text = text;
	}

	private drawLayer(): void {
		const { layer } = this.state;
		for (const [i, row] of this.body.need("layers").nodes.entries()) {
			// With layer 3, rows 1 and 2 are passed, row 3 is chosen and its guard in colour, and
			// the guards from row 4 on are grey. Layer 0 greys them all and writes no text.
			const isPassed = i + 1 < layer;
			row.ensure(RowFrame).isChosen = i + 1 === layer;
			row.need("passed").active = isPassed;
			row
				.part("guard", Sprite)
				.setFields({ path: guardPicture(i + 1), grey: i >= layer });
			row.part("name", Label).color = i < layer ? colors.title : colors.quiet;
		}
		if (layer > LAST_LAYER) this.write("密室幽深，似有人把守");
		else if (layer) this.write(`来到第${lang(`number.num${layer}`)}层`);
	}

	private goOn(): void {
		const { msg, isAtEnd } = this.state;
		// Away from the end, a tap does nothing while a battle replay is due.
		if (isAtEnd) openEnding();
		else if (!app.role.battle.isReplayDue) msg.once(() => msg.moveReq());
	}

	private takeReward(): void {
		const { reward_type, rewards = [] } = this.state.rewards ?? {};
		this.body.part("gains/content", RewardTally).add(rewards);
		if (rewards.length)
			this.body
				.part("empty", Prospect)
				.giveWay(this.body.part("heading/title", Label));
		// A FINAL reward is shown in a window; a CUR one leads to the ending if the city has been
		// walked to its end, and otherwise just stays in the tally.
		if (reward_type === AncientRewardType.FINAL)
			openView(V.COMMON_REWARD_UI, rewards.map(goodsOfReward));
		else if (reward_type === AncientRewardType.CUR && this.state.isAtEnd) {
			this.write("已至古城尽头");
			openEnding();
		}
	}

	private leave(): void {
		ask(() => ({
			question: lang("dialog.ancientCity.text48"),
			// The escape goes out before the window closes, since closing resets the state.
			run: () => {
				this.state.msg.escape();
				this.disposeSelf();
			},
		}));
	}
}
