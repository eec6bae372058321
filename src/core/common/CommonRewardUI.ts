import type { ViewModule as V } from "#core/enum/ViewModule";
import { ViewEnum } from "#core/enum/ViewModule";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import type { SceneNode } from "#engine/SceneNode";
import { ease, tween } from "#engine/Tween";
import type { CostInfoData } from "#utils/CostInfoData";
import { GoodsItem } from "./GoodsItem";

const FIRST_ITEM = 0.3;
const NEXT_ITEM = 0.075;
/** Of three lines of items. */
const MOST_HEIGHT = 398;
/** Room for a line above the items and for their names below. */
const BAR_MARGIN = 130;

/** Shows what the player has gained; a tap closes it once everything is there. */
export class CommonRewardUI extends ViewBase {
	override viewType: ViewEnum = ViewEnum.TIPS;
	/** Prefab of one reward. */
	_rewardItemPfb: Element | null = null;

	private rewards: readonly CostInfoData[] = [];
	private isClosable = false;

	override init(rewards: CostInfoData | readonly CostInfoData[]): void {
		this.rewards = [rewards].flat();
	}

	override onLoad(): void {
		this.node.part("bg", Button).onClick(() => {
			if (this.isClosable) this.disposeSelf();
		});
		if (!this.rewards.length) {
			this.disposeSelf();
			return;
		}
		const items = this.rewards.map((reward) => this.addItem(reward));
		const layout = this.node.part("layout", Layout);
		layout.updateNow();
		this.fit(layout);
		// The items grow and shrink now, but keep their places.
		layout.enabled = false;
		const { height, scale } = layout.node;
		this.node.need("bgBar").height = height * scale.y + BAR_MARGIN;
		this.moveIn();
		for (const [i, item] of items.entries())
			appear(item, FIRST_ITEM + i * NEXT_ITEM, () => {
				this.isClosable = i === items.length - 1;
			});
	}

	private addItem(reward: CostInfoData): SceneNode {
		if (!this._rewardItemPfb) throw new Error("rewards have no prefab");
		const item = instantiate(this._rewardItemPfb);
		this.node.need("layout").addChild(item);
		item.get(GoodsItem)?.loadData(reward);
		return item;
	}

	/** Further lines would lie below the screen: the items become smaller, and more of them stand in each. */
	private fit(layout: Layout): void {
		const { node } = layout;
		const { width } = node;
		while (node.height * node.scale.y > MOST_HEIGHT) {
			node.scale.set(node.scale.y - 0.1);
			node.width = width / node.scale.y;
			layout.updateNow();
		}
	}

	private moveIn(): void {
		const { node } = this;
		const bar = start(node.need("bgBar"), { scaleY: 0.05, opacity: 50 });
		tween(bar).to(0.3, { scaleY: 1, opacity: 255 }, ease.sineOut).start();
		const title = start(node.need("getTxt"), { y: 82, opacity: 180 });
		tween(title).to(0.3, { y: 132 }, ease.sineOut).start();
		tween(title).to(0.1, { opacity: 255 }).start();
		const ground = start(node.need("getTxtBg"), { y: 60, opacity: 0 });
		tween(ground)
			.delay(0.1)
			.to(0.2, { y: 110, opacity: 255 }, ease.sineOut)
			.start();
	}
}

const start = (node: SceneNode, state: Partial<SceneNode>): SceneNode =>
	Object.assign(node, state);

/** A reward jumps in and settles. */
function appear(item: SceneNode, delay: number, onEnd: () => void): void {
	item.scale.set(0.5);
	item.opacity = 0;
	tween(item)
		.delay(delay)
		.to(0, { opacity: 100 })
		.to(0.05, { scale: 1.1 })
		.to(0.1, { scale: 1, opacity: 255 })
		.call(onEnd)
		.start();
}

declare module "#core/view/Views" {
	interface Views {
		[V.COMMON_REWARD_UI]: CommonRewardUI;
	}
}
