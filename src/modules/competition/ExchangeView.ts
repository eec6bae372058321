/*
 * Sells goods for contest points, in a local and a cross-server form chosen by isLocal. The rules
 * of the matching activity are flattened into a list of offers, each with what is left of its
 * limit, the points in hand and its own purchase action. Loading requests points and purchase
 * history; their events, new rules and an activity event each rebuild the whole list, so the rows
 * hold no state that must be kept up to date.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { EventEnum } from "#core/enum/EventEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { ownedOfNeeded } from "#core/look/amounts";
import { colorText } from "#core/look/colors";
import { PushButton } from "#core/look/PushButton";
import { listen, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { onNewRules } from "#modules/activity/watchRules";
import { RecordList } from "#modules/contest/RecordList";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { ExchangeEntry, ExchangeRules } from "#rules/competitionRules";
import { Goods } from "#utils/Goods";
import { spend } from "#utils/spend";

/**
 * A rule entry together with what its row needs to draw itself and to buy.
 */
interface Offer extends ExchangeEntry {
	/**
	 * Can be negative if more was bought than the rules now allow; the row shows 0 then.
	 */
	readonly rest: number;
	readonly points: number;
	buy(): void;
}

/** Goods for the points of the local or the cross-server contest. */
export class ExchangeView extends ViewBase {
	/**
	 * Has to be set before onLoad(), which takes the activity type from it once to watch for new
	 * rules. A later change would leave that watch on the old type.
	 */
	isLocal = true;

	override onLoad(): void {
		for (const event of [
			EventEnum.COMPETITION_ON_EXCHANGE_HISTROY,
			EventEnum.COMPETITION_ON_EXCHANGE_SUCCESS,
			// The offers are an activity's.
			EventEnum.ACTIVITY_DAY,
		])
			listen(this, event, () => this.draw());
		receive(this, P.S_2_C_COMPETITION_POINTS_INFO, () => this.draw());
		onNewRules(this, this.type, () => {
			this.draw();
			this.load();
		});
		this.load();
	}

	private get type(): number {
		return this.isLocal
			? ACTIVITY_TYPE.FULL_CUP_INTEGRAL
			: ACTIVITY_TYPE.FULL_CUP_MATCHPOINT;
	}

	private load(): void {
		const { msg } = app.role.competition;
		msg.pointsReq();
		if (this.isLocal) msg.integralExchangeHistroyReq();
		else msg.pointExchangeHistroyReq();
	}

	private draw(): void {
		const { competition, activity } = app.role;
		const { isLocal, type } = this;
		const points = pointsOf(isLocal);
		const offers = Object.entries(
			activity.getActivityInfo<ExchangeRules>(type) ?? {},
		).flatMap(([key, group]) =>
			Object.values(group).map((entry, index): Offer => {
				// Object keys are strings, while the count of purchases and the requests take the
				// group's number. The index is the entry's place within its group.
				const ident = Number(key);
				const rest = entry.count - competition.timesBought(type, ident, index);
				return {
					...entry,
					rest,
					points,
					buy: () =>
						spend(() => {
							// Limit and points are read afresh here, because rest and points date
							// from the last draw and may have changed since.
							if (competition.timesBought(type, ident, index) >= entry.count)
								return "兑换次数已用完";
							if (pointsOf(isLocal) < entry.integral) return "积分不足";
							return {
								target: [ident, index].join(),
								run: () =>
									isLocal
										? competition.msg.integralExchangeReq(ident, index)
										: competition.msg.pointExchangeReq(ident, index),
							};
						}),
				};
			}),
		);
		this.node.part("body/side/points", Label).text = points;
		this.node
			.part("body/goods/list", RecordList)
			.of(ExchangeItem)
			.setData(offers);
	}
}

function pointsOf(isLocal: boolean): number {
	const { integral, point } = app.role.competition.points;
	return isLocal ? integral : point;
}

export class ExchangeItem extends ListItem<Offer> {
	override setData({
		reward,
		integral,
		count,
		rest,
		points,
		buy,
	}: Offer): void {
		const { node } = this;
		const goods = Goods.getCostInfoNew(...reward);
		node.part("goods", GoodsItem).setData(goods);
		node
			.part("name", Label)
			.setFields({ text: goods.name, color: colorText(goods.color) });
		// With a limit of 5 and 6 already bought, rest is -1 and the row reads 0/5.
		node.part("rest", Label).text = `剩余 ${Math.max(0, rest)}/${count}`;
		node.part("price", RichText).text =
			`积分 ${ownedOfNeeded(points, integral)}`;
		// Having exactly the price is enough, in line with the check in buy.
		node.part("buy", PushButton).onClick(buy).isReady =
			rest > 0 && points >= integral;
	}
}
