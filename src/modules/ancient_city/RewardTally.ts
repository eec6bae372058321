/*
 * Keeps a tally of rewards with one cell for each kind, so that a repeated reward changes a count
 * instead of adding a cell. Adding and replacing share `put` and differ just in the function that
 * works out the new count.
 */
import type { AncientReward } from "#cache/ancient_city/AncientCityMsg";
import { Component } from "#engine/Component";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { Rewarditem } from "./Rewarditem";

/** One cell for each kind of goods, in the order of arrival; put it on a `Layout`. */
export class RewardTally extends Component {
	/**
	 * The template for new cells; while it is null, rewards of a kind not yet shown are dropped.
	 */
	cell: Element | null = null;

	private readonly cells = new Map<string, Rewarditem>();

	get rewards(): AncientReward[] {
		return [...this.cells.values()].map(({ data }) => data);
	}

	add(rewards: readonly AncientReward[]): void {
		for (const reward of rewards)
			this.put(reward, (shown) => shown + reward.value);
	}

	/** The counts take the place of those shown. */
	replace(rewards: readonly AncientReward[]): void {
		// Kinds absent from `rewards` keep their cells and counts.
		for (const reward of rewards) this.put(reward, () => reward.value);
	}

	clear(): void {
		// The map and the nodes are emptied together; a cell left in the map would take later
		// counts without being on display.
		this.cells.clear();
		this.node.clear();
	}

	private put(reward: AncientReward, count: (shown: number) => number): void {
		// The id alone is not enough, since orange jade and coins can both come with id 0.
		const key = `${reward.cost_type} ${reward.id}`;
		const known = this.cells.get(key);
		if (known && count(known.showNum) !== known.showNum) {
			known.showNum = count(known.showNum);
			known.play();
		} else if (!known && this.cell) {
			const item = this.node
				.addChild(instantiate(this.cell))
				.ensure(Rewarditem);
			item.init(reward);
			this.cells.set(key, item);
		}
	}
}
