/*
 * Shows one reward in a goods cell, redraws it when its count is set and can flash to mark a
 * change.
 */
import type { AncientReward } from "#cache/ancient_city/AncientCityMsg";
import { GoodsItem } from "#core/common/GoodsItem";
import { Flash } from "#core/look/Flash";
import { Component } from "#engine/Component";
import { goodsOfReward } from "./steps";

/** A cell with goods whose count can grow. */
export class Rewarditem extends Component {
	/**
	 * Filled by `init`, which must run before the count is read or set.
	 */
	data!: AncientReward;

	init(reward: AncientReward): void {
		this.data = reward;
		this.node.ensure(GoodsItem).setData(goodsOfReward(reward));
	}

	get showNum(): number {
		return this.data.value;
	}

	set showNum(value: number) {
		// Works on a copy, so the reward object that the caller handed in keeps its own value.
		this.init({ ...this.data, value });
	}

	play(): void {
		this.node.part("flash", Flash).play();
	}
}
