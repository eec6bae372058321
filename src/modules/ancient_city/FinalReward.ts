/*
 * Shows the reward won at the end of an exploration and lets the player raise its rate for gold
 * before taking it. The two raises are described as data and drawn by one loop, so both follow the
 * same rules. A raise changes nothing here by itself: it sends a request, and the events for a
 * changed reward or treasure redraw the window from the shared state.
 */
import { PayButton } from "#core/common/PayButton";
import { CommonConfig } from "#core/config/CommonConfig";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { listen } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { sound } from "#engine/Sound";
import { Raise, SMALL_RATE, TOP_RATE } from "#rules/ancientRules";
import { lang } from "#static_data/lang";
import { spend } from "#utils/spend";
import { Encounter } from "./Encounter";
import { RewardTally } from "./RewardTally";
import { costQuestion, paidStep } from "./steps";

const RAISES = [
	{
		button: "btn_small",
		done: "small_done",
		kind: Raise.SMALL,
		price: CommonConfig.EXPLORE_SECRETS_SMALL_RATE_COST,
		tip: ConsumeTipEnum.ANCIENT_CITY_5,
		top: SMALL_RATE,
	},
	{
		button: "btn_big",
		done: "big_done",
		kind: Raise.BIG,
		price: CommonConfig.EXPLORE_SECRETS_BIG_RATE_COST,
		tip: ConsumeTipEnum.ANCIENT_CITY_6,
		top: TOP_RATE,
	},
] as const;

/** The reward at the end of an exploration, which gold multiplies. */
export class FinalReward extends Encounter {
	override onLoad(): void {
		super.onLoad();
		const { msg } = this.state;
		this.onStep("btn_take", () => {
			msg.getRewardReq(0);
			this.disposeSelf();
		});
		listen(this, EventEnum.ON_ANCIENT_CHANGE_REWARD, () => this.draw());
		listen(this, EventEnum.ON_ANCIENT_TREASURE, () => this.draw());
		this.draw();
	}

	private draw(): void {
		const { treasure, msg } = this.state;
		const bg = this.node.need("bg");
		// A rate of 0, or one not yet set, is shown as 1.
		bg.part("rate", Label).text = lang(
			"ancientCity.pass.ex_3",
			this.state.rate || 1,
		);
		// Kinds already on display keep their cells, so a redraw after a raise flashes just the
		// counts that differ.
		bg.part("rewards", RewardTally).replace(treasure?.rewards ?? []);
		for (const { button: name, done, kind, price, tip, top } of RAISES) {
			// Kept as a function so that a late press compares the rate of that moment: once it
			// has reached `top`, `raise` gives null instead of a paid step.
			const mayRaise = () => this.state.rate < top;
			const question = costQuestion("dialog.ancientCity.text105", price);
			const raise = () =>
				mayRaise()
					? paidStep(price, question, tip, () => msg.changeReq(kind))
					: null;
			const button = bg.part(name, PayButton);
			button.interactable = mayRaise();
			button.offer(raise);
			bg.need(done).active = !mayRaise();
			button.onClick(() => {
				sound.playEffect("20-Reincarnation.mp3");
				spend(raise);
			});
		}
	}
}
