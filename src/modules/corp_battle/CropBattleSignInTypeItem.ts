/*
 * Holds the battles of one row and the index of the chosen one, and draws that battle's area and
 * date. `setData` fills the row silently; `choose` is what emits the event, after which the
 * listener reads `currentData`. Whether the row is available or selected is kept in the active
 * flags of its child nodes, not in fields.
 */
import type { GuildBattle } from "#cache/CorpBattle";
import { EventEnum } from "#core/enum/EventEnum";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { lang } from "#static_data/lang";
import { Pictures } from "#utils/Pictures";

export interface BattleChoice {
	readonly city_obj: { readonly name: string };
	readonly battle_info: GuildBattle;
}

/** The battles for one kind of area. A tap chooses the next one, and `CROPS_CHECK_SEL` is emitted on the node. */
export class CropBattleSignInTypeItem extends Component {
	private battles: readonly BattleChoice[] = [];
	private chosen = 0;

	override onLoad(): void {
		// A tap on the row chooses the current battle again; only `checkNode` moves on, and it
		// wraps around: with 3 battles, index 2 is followed by 0.
		this.node.ensure(Button).onClick(() => this.choose(this.chosen));
		this.node
			.part("info/content/checkNode", Button)
			.onClick(() => this.choose((this.chosen + 1) % this.battles.length));
	}

	get currentData(): BattleChoice | undefined {
		return this.battles[this.chosen];
	}

	get available(): boolean {
		return this.node.need("info/content").active;
	}

	set available(available: boolean) {
		Pictures.setGray(this.node, !available);
		this.node.need("info/empty").active = !available;
		this.node.need("info/content").active = available;
	}

	get selected(): boolean {
		return this.node.need("sel").active;
	}

	set selected(selected: boolean) {
		this.node.need("sel").active = selected;
	}

	setData(battles: readonly BattleChoice[]): void {
		this.battles = battles;
		// Goes back to the first battle, since the old index could lie beyond the end of a shorter
		// list.
		this.chosen = 0;
		this.available = battles.length > 0;
		this.node.need("info/content/checkNode").active = battles.length > 1;
		this.draw();
	}

	choose(index: number): void {
		// A row without battles neither changes nor emits.
		if (!this.available) return;
		this.chosen = index;
		this.draw();
		// Comes after the index is set, so that a listener finds the new battle; it is emitted
		// even if the index is the same.
		this.node.emit(EventEnum.CROPS_CHECK_SEL);
	}

	private draw(): void {
		if (!this.currentData) return;
		const {
			city_obj,
			battle_info: { year, season },
		} = this.currentData;
		this.node.part("info/content/nameLb", Label).text = city_obj.name;
		this.node.part("info/content/timeLb", Label).text =
			year + lang(`playerinfo.year.season${season}`);
	}
}
