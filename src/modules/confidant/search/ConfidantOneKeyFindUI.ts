/*
 * Keeps a set of ticked person ids while the player sets up an automatic search, and hands it on
 * with the number of talks. Opening copies the choice saved last into that set. Ticks and tab
 * changes then go through `choose` and `showKind`, which both end in `draw`, so the list, the
 * count, the start button and the price are refreshed together. Starting saves the choice, closes
 * the view and emits the choice as an event; nothing is searched here.
 */
import { ConfidantData } from "#cache/confidant/ConfidantData";
import { RunPrice } from "#core/common/RunPrice";
import { EventEnum } from "#core/enum/EventEnum";
import { NumberPicker } from "#core/look/NumberPicker";
import { PushButton } from "#core/look/PushButton";
import { onTaps, partOf } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import { Toggle } from "#engine/Toggle";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { warn } from "#utils/ui";
import { ConfidantTickItem } from "./ConfidantTickItem";

/** Sets up the automatic search: how many talks, and with whom. */
export class ConfidantOneKeyFindUI extends PopView {
	/**
	 * Holds the ids of both tabs at once, so switching tabs keeps the ticks: with 3 townspeople
	 * and 2 beauties ticked, the count is 5 on either tab.
	 */
	private readonly chosen = new Set<number>();
	/** The townspeople or the beauties, by the open tab. */
	private listed: ConfidantData[] = [];

	override onLoad(): void {
		const { node } = this;
		const { times, persons } = app.role.confidant.searches.autoCache.choice;
		for (const id of persons) this.chosen.add(id);
		const picker = partOf(node, "times", NumberPicker);
		picker.value = times;
		const price = partOf(node, "price", RunPrice);
		price.offer(() => app.role.confidant.searches.autoPrice(picker.value));
		picker.onChange(() => price.refresh());
		this.list.onRow((row, person) => {
			row.ensure(ConfidantTickItem).setData(person);
			const tick = row.ensure(Toggle);
			tick.isOn = this.chosen.has(person.id);
			tick.onToggle(({ isOn }) => this.choose([person], isOn));
		});
		partOf(node, "kinds", ToggleGroup).onChange(() => this.showKind());
		partOf(node, "all", Toggle).onToggle(({ isOn }) =>
			this.choose(this.listed, isOn),
		);
		onTaps(node, { btnStart: () => this.begin() });
		this.showKind();
	}

	private get list(): RecyclingList<ConfidantData> {
		return partOf(this.node, "persons", RecyclingList).of(ConfidantTickItem);
	}

	private showKind(): void {
		const wantsBeauties = partOf(this.node, "kinds", ToggleGroup).index === 1;
		this.listed = app.staticData.womenJson.rows
			.map((row) => new ConfidantData(row))
			.filter(({ isBeauty }) => isBeauty === wantsBeauties)
			// A search never finds the wife.
			.filter(({ id }) => !app.role.confidant.getIsWife(id))
			.sort((a, b) => b.iconType - a.iconType);
		this.list.scrollToTop();
		this.draw();
	}

	private choose(persons: readonly ConfidantData[], isChosen: boolean): void {
		for (const { id } of persons)
			if (isChosen) this.chosen.add(id);
			else this.chosen.delete(id);
		this.draw();
	}

	private draw(): void {
		const { node, chosen, listed } = this;
		// A saved choice may hold someone who has since become the wife. She has no row to untick,
		// so she must go before the count and the start button are worked out.
		chosen.delete(app.role.confidant.wifeId);
		this.list.setData(listed);
		// `every` is true for an empty list, so a tab with nobody in it shows this as ticked.
		partOf(node, "all", Toggle).isOn = listed.every(({ id }) => chosen.has(id));
		partOf(node, "count", Label).text = `已选 ${chosen.size} 人`;
		partOf(node, "btnStart", PushButton).isReady = chosen.size > 0;
		partOf(node, "price", RunPrice).refresh();
	}

	private begin(): void {
		if (!this.chosen.size) {
			warn("请先选择要交谈的人物");
			return;
		}
		const choice = {
			times: partOf(this.node, "times", NumberPicker).value,
			persons: [...this.chosen],
		};
		app.role.confidant.searches.autoCache.save(choice);
		this.disposeSelf();
		events.emit(EventEnum.CONFIDANT_START_AUTO_FIND, choice);
	}
}
