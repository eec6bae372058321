/*
 * Shows the gifts for a role's first recharges, with the progress towards each, and lets the
 * player draw them. `readTiers` takes the tiers from the activity's rules once; `onLoad` fills in
 * what stays fixed, and `draw` what follows the role's state. `claim` only sends a request: the
 * goods are announced by `showClaimed`, when the event of the reward arrives.
 */
import { keyedRewards, toastRewards } from "#cache/activity/rewards";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { GoodsRow } from "#core/common/GoodsRow";
import { EventEnum } from "#core/enum/EventEnum";
import {
	ACTIVITY_TYPE,
	RechargeGiftEnum as Gift,
	REWARD_GOODS_TYPE as Kind,
} from "#core/enum/TypeEnum";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { ProgressBar } from "#engine/ProgressBar";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { CostInfoData } from "#utils/CostInfoData";
import { isRecord } from "#utils/isRecord";
import { warn } from "#utils/ui";

const MOST_GOODS = 5;
/** The state from which each tier counts as drawn. */
const DRAWN_FROM = [Gift.FIRST_GIFT_REWARD, Gift.GIFT_FINISH];

interface Tier {
	/** Gold that the role must have paid for. */
	readonly gold: number;
	readonly goods: readonly CostInfoData[];
}

/** The two gifts for a role's first recharges. */
export class RechargeGiftView extends PopView {
	private readonly tiers = readTiers();

	override onLoad(): void {
		for (const [i, { gold, goods }] of this.tiers.entries()) {
			const tier = this.node.need(`bg/tier${i}`);
			tier.active = true;
			tier.need("title").ensure(RichText).text = lang(
				`recharge.gitf.info${i}`,
				gold,
			);
			tier.need("goods").ensure(GoodsRow).show(goods);
		}
		// Takes the last general among the goods of both tiers, so one in the higher tier wins;
		// without a general a fixed head is shown.
		this.node.part("bg/general", GeneralPortrait).head =
			this.tiers
				.flatMap(({ goods }) => goods)
				.findLast(({ type }) => type === Kind.GENERAL)?.icon ?? "zhaoyun";
		this.node
			.part("bg/recharge_btn", PushButton)
			.onClick(() => app.role.pay.goToPay());
		this.node.part("bg/reward_btn", PushButton).onClick(() => this.claim());
		listen(this, EventEnum.RECHARGE_GIFT_UPDATE, () => this.draw());
		listen(this, EventEnum.RECHARGE_GIFT_REWARD, () => this.showClaimed());
		this.draw();
	}

	private draw(): void {
		const { activity, payAllGold } = app.role;
		for (const [i, { gold }] of this.tiers.entries()) {
			const tier = this.node.need(`bg/tier${i}`);
			// The bar stops at its end: with 540 paid, a tier of 60 shows 60 of 60.
			tier
				.need("paid")
				.ensure(ProgressBar)
				.show(Math.min(payAllGold, gold), gold);
			// States are compared by their order, so a tier stays marked in the later states too.
			// `DRAWN_FROM` has to keep the order of the tiers, as both share the index.
			tier.need("finish_icon").active =
				activity.firstPayReward >= (DRAWN_FROM[i] ?? 0);
		}
		this.node.part("bg/reward_btn", PushButton).isReady = isDue();
		this.node.part("bg/recharge_btn", PushButton).kind = isDue()
			? "patina"
			: "gilt";
	}

	private claim(): void {
		// When nothing is due no request goes out, and the warning depends on whether the role is
		// still at the state without a gift.
		if (isDue()) send(P.C_2_S_ONLINE_REWARD_FIRST_PAY, {});
		else if (app.role.activity.firstPayReward === Gift.UN_GIFT)
			warn("充值后方可领取");
		else warn(lang("dialog.firstRecharge.text4"));
	}

	private showClaimed(): void {
		const { firstPayReward } = app.role.activity;
		// The highest tier whose state is reached is the one just drawn. If none is, the index is
		// -1, the tier is undefined and no toast appears.
		const tier =
			this.tiers[DRAWN_FROM.findLastIndex((state) => firstPayReward >= state)];
		if (tier) toastRewards(tier.goods);
		this.draw();
	}
}

function isDue(): boolean {
	const { firstPayReward } = app.role.activity;
	return (
		firstPayReward === Gift.FIRST_GIFT || firstPayReward === Gift.SUPER_GIFT
	);
}

function readTiers(): Tier[] {
	// Each key is the gold of a tier, each value its gift. Entries that are no records drop out
	// before the cut to the length of `DRAWN_FROM`, so they take no tier's place.
	const rules = app.role.activity.getActivityDetailData(
		ACTIVITY_TYPE.FIRST_CHARGE,
	);
	// Keys that are whole numbers come in rising order.
	return Object.entries(rules)
		.flatMap(([gold, gift]) =>
			isRecord(gift)
				? { gold: Number(gold), goods: keyedRewards(gift).slice(0, MOST_GOODS) }
				: [],
		)
		.slice(0, DRAWN_FROM.length);
}
