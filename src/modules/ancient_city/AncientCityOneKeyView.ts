/*
 * Lets the player choose the number and the options of a series of explorations and shows its
 * price before it starts. The saved config fills the toggles once at load; from then on the
 * widgets hold the choice, and the config getter reads it back for the price and for saving. A
 * changed toggle or number refreshes the price, and a change of level or of the counters renews
 * the bounds. Closing and starting both save the options; starting also hands them to the next
 * window.
 */
import { AncientCity } from "#cache/AncientCity";
import { AncientCityOneKeyConfig } from "#cache/ancient_city/AncientCityOneKeyConfig";
import { RunPrice } from "#core/common/RunPrice";
import { BuyStrategy } from "#core/enum/AncientCityEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { NumberPicker } from "#core/look/NumberPicker";
import { PopupFrame } from "#core/look/PopupFrame";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { followLevels, listen } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { Toggle } from "#engine/Toggle";
import { ToggleGroup } from "#engine/ToggleGroup";
import { lang } from "#static_data/lang";
import { openView, warn } from "#utils/ui";
import { seriesPrice } from "./seriesPrice";

/** Numbers of the captions, by `BuyStrategy` and by `SilkStrategy`. */
const OPTION_TEXTS = [112, 114, 115, 126, 127, 128];
const SILK_TEXTS = [117, 118, 119, 120];

/** The options for a series of explorations. */
export class AncientCityOneKeyView extends PopView {
	private readonly state = AncientCity.instance;
	/** So many explorations are chosen until the player chooses another number. */
	private proposed = 0;

	override onLoad(): void {
		const { node, state, count, silk } = this;
		const config = state.getConfig();
		const frame = node.part("bg", PopupFrame);
		frame.title = state.city?.name ?? "";
		frame.onClose(() => this.saveAndClose());
		caption(node.need("bg/options").all(Toggle), OPTION_TEXTS);
		caption(silk.toggles, SILK_TEXTS);
		for (const option of Object.values(BuyStrategy))
			this.toggleOf(option).isOn = config.getBuyStrategy(option);
		silk.index = config.silk;
		this.price.offer(() => seriesPrice(this.config));
		count.onChange(() => this.price.refresh());
		for (const toggle of node.all(Toggle))
			toggle.onToggle(() => this.price.refresh());

		followLevels(this, () => this.drawTimes());
		listen(this, EventEnum.ON_ANCIENT_ENTER, () => this.drawTimes());
		count.leadToMost(node.part("bg/btn_max", PushButton));
		node.part("bg/btn_explore", PushButton).onClick(() => {
			if (count.value)
				openView(V.ANCIENT_CITY_ONEKEY_REWARD, this.saveAndClose());
			else warn(lang("dialog.ancientCity.text124"));
		});
	}

	private drawTimes(): void {
		const { node, state, count } = this;
		// Compared before the bounds change. If 5 was proposed and 4 times are left now, a picker
		// still at 5 follows to 4, while one that the player has set to 3 is left alone.
		const isOwnChoice = count.value !== this.proposed;
		count.setBounds(1, state.leftTimes + state.leftBuyTimes);
		if (!isOwnChoice) {
			count.value = state.leftTimes;
			// Read back from the picker, which may hold another number than leftTimes when that is
			// below the lower bound of 1.
			this.proposed = count.value;
		}
		node.part("bg/btn_explore", PushButton).isReady = count.max > 0;
		node.part("bg/left", Label).text =
			`剩余${state.leftTimes}次，可购买${state.leftBuyTimes}次`;
		this.price.refresh();
	}

	private get price(): RunPrice {
		return this.node.part("bg/price", RunPrice);
	}

	private get count(): NumberPicker {
		return this.node.part("bg/count", NumberPicker);
	}

	private get silk(): ToggleGroup {
		return this.node.part("bg/silk", ToggleGroup);
	}

	private toggleOf(option: BuyStrategy): Toggle {
		return this.node.part(`bg/options/option${option}`, Toggle);
	}

	private get config(): AncientCityOneKeyConfig {
		const config = new AncientCityOneKeyConfig();
		config.times = this.count.value;
		// A negative index is stored as 0.
		config.silk = Math.max(0, this.silk.index);
		for (const option of Object.values(BuyStrategy))
			config.setBuyStrategy(option, this.toggleOf(option).isOn);
		return config;
	}

	private saveAndClose(): AncientCityOneKeyConfig {
		// Read once, before the window goes, so that the saved object and the returned one are the
		// same.
		const { config } = this;
		this.state.saveConfig(config);
		this.disposeSelf();
		return config;
	}
}

/**
 * Pairs captions with toggles by position, so the texts must follow the order of the toggles and
 * be at least as many.
 */
function caption(toggles: readonly Toggle[], texts: readonly number[]): void {
	for (const [i, { node }] of toggles.entries())
		node.part("text", Label).text = lang(`dialog.ancientCity.text${texts[i]}`);
}
