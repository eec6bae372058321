/*
 * Runs a series of explorations without asking the player, driven by the events that answer its
 * requests. tryNext starts a sweep or buys times; meetings on the way trade or fight and then move
 * on; endExploration and raise settle the secret room and the reward rate and take the reward. A
 * final reward raises the count, and the next ON_ANCIENT_ENTER or ON_ANCIENT_BUY_TIMES leads back
 * to tryNext. Spending goes through one purse, filled at the start with the price of the series,
 * and end stops the run and swaps the stop button for the take button.
 */
import type { AncientCityOneKeyConfig } from "#cache/ancient_city/AncientCityOneKeyConfig";
import { CommonConfig } from "#core/config/CommonConfig";
import {
	AncientBattleType,
	AncientExChangeType,
	AncientMode,
	AncientRewardType,
	BuyStrategy as Option,
	SilkStrategy,
} from "#core/enum/AncientCityEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PopupFrame } from "#core/look/PopupFrame";
import { PushButton } from "#core/look/PushButton";
import { listen } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { asWished } from "#engine/wishes";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { afterAll } from "#network/Requests";
import {
	Raise,
	REPAIR_PRICE,
	SweepKind,
	TOP_RATE,
	tradePrice,
} from "#rules/ancientRules";
import { lang } from "#static_data/lang";
import { canPay } from "#utils/price";
import { Purse } from "#utils/runs";
import { ask, type FreeAction, whileOpen } from "#utils/spend";
import { sum } from "#utils/sum";
import { warn } from "#utils/ui";
import { RunView } from "./RunView";
import { priceOfAll, roomPrice, seriesPrice } from "./seriesPrice";
import { goodsOnOffer } from "./steps";

const { EXPLORE_SECRETS_SMALL_RATE_COST, EXPLORE_SECRETS_BIG_RATE_COST } =
	CommonConfig;

/** A series of explorations, in which the options decide everything. */
export class AncientCityOneKeyRewardView extends RunView {
	private config!: AncientCityOneKeyConfig;
	private purse = new Purse(0);
	private finished = 0;
	private isStopRequested = false;

	override init(config: AncientCityOneKeyConfig): void {
		this.config = config;
	}

	override onLoad(): void {
		super.onLoad();
		const { battle } = app.role;
		const { skipReport } = battle;
		// Battle reports are skipped while this window exists; the earlier setting is kept and put
		// back when it closes.
		battle.skipReport = true;
		this.atEnd(() => Object.assign(battle, { skipReport }));
		this.state.mode = AncientMode.ONKEY;
		this.node.part("bg/title", Label).text = lang("dialog.ancientCity.text97");
		const stop = this.node.part("bg/btn_stop", PushButton);
		stop.onClick(() => {
			// A stop takes effect at the next tryNext, so the exploration under way is not broken
			// off.
			this.isStopRequested = true;
			stop.interactable = false;
		});
		this.node.part("bg/btn_take", PushButton).onClick(() => this.disposeSelf());
		this.node.part("bg", PopupFrame).onClose(() => {
			if (this.isRunning) ask(whileOpen(this, () => this.leaving()));
			else this.disposeSelf();
		});

		this.whileRunning(EventEnum.ON_ANCIENT_ENTER, () => this.tryNext());
		this.whileRunning(EventEnum.ON_ANCIENT_BUY_TIMES, () => this.tryNext());
		this.whileRunning(EventEnum.ON_ANCIENT_MEET_PLAYER, () =>
			this.meetPlayer(),
		);
		this.whileRunning(EventEnum.ON_ANCIENT_MEET_MERCHANT, () =>
			this.meetMerchant(),
		);
		this.whileRunning(EventEnum.ON_ANCIENT_MEET_GOLD_MERCHANT, () =>
			this.meetGoldMerchant(),
		);
		this.whileRunning(EventEnum.ON_ANCIENT_CHANGE_REWARD, () => this.raiseOn());
		this.whileRunning(EventEnum.ON_ANCIENT_STALLED, () => this.end());
		this.whileRunning(EventEnum.ON_ANCIENT_RESET, () => this.end());
		listen(this, EventEnum.ON_ANCIENT_REWARD, () => this.countReward());
		// The result of a fight with a player, won or lost, sends the move that meetPlayer left
		// out.
		this.whileRunning(EventEnum.ON_ANCIENT_BATTLE_RES, ({ battle_type }) => {
			if (battle_type === AncientBattleType.PLAYER) this.state.msg.moveReq();
		});
	}

	override start(): void {
		this.isRunning = true;
		this.purse = new Purse(seriesPrice(this.config));
		this.drawProgress();
		this.tryNext();
	}

	protected move(): void {
		this.state.msg.moveReq(Number(this.wants(Option.BUY_SECRET)));
	}

	private wants(option: Option): boolean {
		return this.config.getBuyStrategy(option);
	}

	private leaving(): FreeAction {
		return {
			question: "探索尚未结束，离开将放弃本次探索，确定离开吗？",
			run: () => this.disposeSelf(),
		};
	}

	private drawProgress(): void {
		this.node.part("bg/progress/value", Label).text =
			`${this.finished}/${this.config.times}`;
	}

	private pays(price: number): boolean {
		return this.purse.pay(price, lang("seatrade.nogold"));
	}

	private tryNext(): void {
		const { msg, curCityId, leftTimes, leftBuyTimes, buyTimesCost } =
			this.state;
		const mayBuy =
			leftBuyTimes > 0 && this.wants(Option.BUY_TIMES) && canPay(buyTimesCost);
		// The order matters: a stop wins over the rest, then the wanted number, and times that are
		// left are used before more are bought. With 3 wanted, 3 finished and 2 times left, the
		// second branch ends the run without a warning.
		if (this.isStopRequested) this.end(lang("dialog.ancientCity.text122"));
		else if (this.finished >= this.config.times) this.end();
		else if (leftTimes > 0) msg.sweepReq(curCityId, SweepKind.ONE_KEY);
		else if (mayBuy && this.purse.pay(buyTimesCost)) msg.buyTimesReq();
		else this.end(lang("dialog.ancientCity.text124"));
	}

	private end(reason?: string): void {
		this.isRunning = false;
		if (reason) warn(reason);
		this.node.need("bg/btn_stop").active = false;
		this.node.need("bg/btn_take").active = true;
	}

	/**
	 * After a refusal the move is sent here at once; after agreeing, the handler of
	 * ON_ANCIENT_BATTLE_RES sends it, so that one meeting does not lead to two moves.
	 */
	private meetPlayer(): void {
		const agrees = this.wants(Option.AGREE_CHALLENGE);
		this.state.msg.challengeReq(agrees ? 1 : 0);
		if (agrees) return;
		this.move();
		this.write((line) => line.initPlayer(false));
	}

	private meetMerchant(): void {
		const isBuying = this.wants(Option.BUY_JADE_MERCHANT);
		this.trade(AncientExChangeType.JADE, "initMerchant", () => {
			// The balance is counted down here, because the loop sends its requests without
			// waiting for answers. With 100 jade and amounts of 60 and 50, the first leaves 40 and
			// is sent if the purse allows it; the second gives -10, warns and ends the loop.
			let jade = app.role.jade.orangeJade;
			for (const good of isBuying ? goodsOnOffer("AncientTrade") : []) {
				const amount = tradePrice(good, good.qtyLimit);
				jade -= amount;
				if (jade < 0) warn(lang("etched.zhuzao.text12"));
				if (jade < 0 || !this.purse.pay({ kind: Kind.ORANGE_JADE, amount }))
					break;
				this.state.msg.exchangeReq(good.ident, good.qtyLimit);
			}
		});
	}

	private meetGoldMerchant(): void {
		// The gold merchant's goods are bought together or not at all, so the whole sum is charged
		// at once.
		const total = priceOfAll("AncientGoldTrade");
		this.trade(AncientExChangeType.GOLD, "initGoldMerchant", () => {
			if (this.wants(Option.BUY_GOLD_MERCHANT) && this.pays(total))
				this.state.msg.goldBuyAllReq();
		});
	}

	/** Buys from a merchant, writes whether the server has sold anything, and goes on. */
	private trade(
		merchant: AncientExChangeType,
		write: "initMerchant" | "initGoldMerchant",
		buy: () => void,
	): void {
		const bought = () => sum(this.state.boughtFrom(merchant).values());
		const before = bought();
		const sent = Connection.get().requests.during(() => asWished(buy));
		afterAll(sent, () => {
			// The answers come later, when the window may be closed or the run ended; a move would
			// then be out of place.
			if (!this.isValid || !this.isRunning) return;
			this.write((line) => line[write](bought() > before));
			this.move();
		});
	}

	private countReward(): void {
		if (this.state.rewards?.reward_type !== AncientRewardType.FINAL) return;
		this.finished++;
		this.drawProgress();
	}

	/**
	 * The room is entered if there is one, the option is on, REPAIR_PRICE can be paid and the
	 * purse still covers roomPrice; if one of these fails, raise settles the reward instead.
	 */
	protected endExploration(): void {
		const { hasRoomAhead, msg } = this.state;
		// A refused repair would cost the whole exploration.
		const enters = this.wants(Option.ENTER_SECRET) && canPay(REPAIR_PRICE);
		if (hasRoomAhead) this.write((line) => line.initEnter(enters));
		if (hasRoomAhead && enters && this.purse.take(roomPrice(this.config)))
			msg.repairReq();
		else this.raise();
	}

	private raise(): void {
		const { msg } = this.state;
		const { silk } = this.config;
		const [kind, price] =
			silk === SilkStrategy.ONCE20
				? [Raise.SMALL, EXPLORE_SECRETS_SMALL_RATE_COST]
				: [Raise.BIG, EXPLORE_SECRETS_BIG_RATE_COST];
		if (silk !== SilkStrategy.NEVER && this.pays(price)) msg.changeReq(kind);
		else msg.getRewardReq(0);
	}

	/**
	 * Runs after a change of the reward rate. The one-time strategies take the reward here after
	 * their single raise; ALWAYS goes round through raise and ON_ANCIENT_CHANGE_REWARD until
	 * TOP_RATE is reached, the cost can't be paid or the purse refuses.
	 */
	private raiseOn(): void {
		const { msg, rate } = this.state;
		const goesOn =
			this.config.silk === SilkStrategy.ALWAYS &&
			rate < TOP_RATE &&
			canPay(EXPLORE_SECRETS_BIG_RATE_COST);
		if (goesOn) this.raise();
		else msg.getRewardReq(0);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.ANCIENT_CITY_ONEKEY_REWARD]: AncientCityOneKeyRewardView;
	}
}
