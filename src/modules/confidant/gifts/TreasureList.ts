import type { FamousData } from "#cache/confidant/FamousData";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { onStocksChange } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { RecyclingList } from "#engine/RecyclingList";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { WAIT } from "#utils/refusal";
import { ConfidantFmousItem } from "./ConfidantFmousItem";

/** Lets the player choose one treasure of the list on its node. The choice outlasts new data. */
export class TreasureList extends Component {
	private static readonly CHOSEN = "treasure-chosen";

	/** Treasures that are used up leave the list. */
	hidesSpent = false;
	/** What a button says that needs a choice. */
	refusal = WAIT;

	private chosenId = 0;

	override onLoad(): void {
		onStocksChange(this, heldTreasures, (changed) => {
			const treasures = this.treasures.map((treasure) => ({
				...treasure,
				count: changed.get(treasure.ident) ?? treasure.count,
			}));
			this.list.setData(
				treasures.filter(({ count }) => count > 0 || !this.hidesSpent),
			);
			this.node.emit(TreasureList.CHOSEN, false);
		});
	}

	get treasures(): readonly FamousData[] {
		return this.list.data;
	}

	get chosen(): FamousData | undefined {
		return this.treasures.find(({ ident }) => ident === this.chosenId);
	}

	/** `favourite` is the treasure that is marked as loved. */
	show(treasures: readonly FamousData[], favourite: number): void {
		const { list } = this;
		this.refusal = lang("confidant.hint.text13");
		list.onRow((row, treasure) => {
			const { ident } = treasure;
			const item = row.ensure(ConfidantFmousItem);
			item.setData(treasure);
			item.mark(ident === this.chosenId, ident === favourite);
			row.ensure(Button).onClick(() => this.choose(ident));
		});
		list.setData(treasures);
	}

	choose(ident: number): void {
		this.chosenId = ident;
		this.list.redraw();
		this.node.emit(TreasureList.CHOSEN, true);
	}

	/** New counts run it too: then nothing is newly chosen. */
	onChoose(handler: (isNew: boolean) => void): this {
		return this.handle(TreasureList.CHOSEN, handler);
	}

	private get list(): RecyclingList<FamousData> {
		return this.node.ensure(RecyclingList).of(ConfidantFmousItem);
	}
}

/** What is used up is no longer listed. */
function heldTreasures(): ReadonlyMap<number, number> {
	const held = app.role.material.getItemById(Kind.RARE);
	return new Map(typeof held === "number" ? [] : held);
}
