/*
 * Fills a page with fixed samples of buttons, goods lines, a countdown, an avatar, ranking lines
 * and heads. All but the heads are set once on loading. The heads can be selected by a double tap
 * and swapped by dragging; each swap changes the list of generals and draws all heads again.
 */
import { Avatar } from "#core/common/Avatar";
import { GeneralHead } from "#core/common/GeneralHead";
import { GoodsLine } from "#core/common/GoodsLine";
import { PayButton } from "#core/common/PayButton";
import { type Ranked, RankLine } from "#core/common/RankLine";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Countdown } from "#core/look/Countdown";
import { Component } from "#engine/Component";
import { DoubleTap } from "#engine/DoubleTap";
import { Draggable } from "#engine/Draggable";
import { instantiate } from "#engine/jsx-runtime";
import { Goods } from "#utils/Goods";
import type { GoodsPrice } from "#utils/price";

/**
 * `owned` is a function in a price, so a fixed number is wrapped here and the sample does not
 * depend on a role's stock.
 */
const price = (kind: number, owned: number, amount: number): GoodsPrice => ({
	kind,
	amount,
	owned: () => owned,
});

/**
 * The keys are also node names: `onLoad` looks for a button under each, so key and node must be
 * renamed together. In `short`, 60 owned do not cover the 200 asked.
 */
const PRICES = {
	enough: price(Kind.COIN, 864200, 50000),
	short: price(Kind.GOLD, 60, 200),
	beside: price(Kind.GOLD, 3680, 20),
};

/**
 * The entries cover the cases a line must bear: a long name, no note, no avatar, rank 0, and
 * values as numbers or as ready text.
 */
const RANKING: readonly Ranked[] = [
	{
		rank: 1,
		name: "建安主公",
		note: "虎豹骑",
		country: 3,
		avatar: [1, 1447],
		values: [312, "9999万"],
	},
	{
		rank: 2,
		name: "天下英雄唯使君与操耳是也",
		country: 1,
		avatar: [1, 1490],
		values: [298, "1286.4万"],
	},
	{
		rank: 3,
		name: "江东周郎",
		country: 2,
		avatar: [1, 1467],
		values: [280, "986万"],
	},
	{ rank: 1286, name: "襄阳陈登", country: 1, values: [96, "71.9万"] },
	{ rank: 0, name: "常山赵子龙", country: 1, values: [12, 8640], isOwn: true },
];

/** Fills the gallery's page of pieces with samples. */
export class PiecesPage extends Component {
	/** Table ids of the generals in the heads; 0 is an empty place. */
	private readonly generals = [1490, 1489, 1467, 1447, 519, 27, 0];

	override onLoad(): void {
		const { node } = this;
		for (const [name, price] of Object.entries(PRICES))
			node.part(name, PayButton).offer(() => ({ price, run: () => {} }));
		node
			.need("bg")
			.getBelow(GoodsLine)
			?.showPrice([PRICES.enough, price(Kind.ORDERS, 6, 10)]);
		const goods = [
			Goods.getCostInfo(Kind.COIN, 12000),
			Goods.getCostInfo(Kind.GOLD, 300),
			Goods.getCostInfo(Kind.ORDERS, 5),
		];
		node.part("goods", GoodsLine).show(goods);
		node.part("named", GoodsLine).show(goods);
		node.part("countdown", Countdown).run(5076);
		node.part("lord/avatar", Avatar).show(1, 0);
		const lines = node.all(RankLine);
		// Samples beyond the number of lines on the page are dropped.
		for (const [i, ranked] of RANKING.entries()) lines[i]?.setData(ranked);
		this.drawHeads();
	}

	private drawHeads(): void {
		const { generals } = this;
		const heads = this.node.need("heads").nodes;
		for (const [i, node] of heads.entries()) {
			const head = node.ensure(GeneralHead);
			const general = generals[i] ?? 0;
			// An empty place is 0 in the list but null for the head.
			head.show(general || null);
			node.ensure(DoubleTap).onDouble(() => {
				head.state = head.state === "selected" ? "normal" : "selected";
			});
			node.ensure(Draggable).offer({
				ghost: () => {
					if (!general) return null;
					const ghost = instantiate(node);
					ghost.ensure(GeneralHead).show(general);
					return ghost;
				},
				targets: () => heads,
				onDrop: (target) => {
					if (!target) return;
					const other = heads.indexOf(target);
					// `general` still holds the dragged id, so the swap needs no further variable.
					// Dropping 1490 from place 0 on the empty place 6 leaves 0 in place 0 and 1490
					// in place 6.
					generals[i] = generals[other] ?? 0;
					generals[other] = general;
					// The handlers hold the general of their last drawing; without a new one the
					// next drag would carry the old id.
					this.drawHeads();
				},
			});
		}
	}
}
