/*
 * Draws a single item in detail and keeps the drawing up to date. All drawing goes through one
 * method, which remembers the item, hides the card when there is none and otherwise fills each
 * section anew. The events subscribed to at loading call it again, with newer data for the same
 * item or with the item already held. Sections made of titles and values are built as pairs and
 * share one way of filling their rows, so a section without pairs disappears.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import type { FlagEffectData } from "#cache/equipment/FlagEffectData";
import { SHOW_TYPE } from "#core/enum/ChatEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { SYNTHESIS_TYPE } from "#core/enum/ItemEnum";
import { isEquipment, isFlag, isJewelry } from "#core/enum/itemKinds";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { langById } from "#static_data/lang";
import { qualityColor } from "#utils/qualityColor";
import { StringUtil } from "#utils/StringUtil";
import { openView } from "#utils/ui";
import { EquipmentCell } from "./EquipmentCell";
import { EquipmentLock } from "./EquipmentLock";
import { refineLines, wearerOf } from "./itemTexts";
import { drawStamp } from "./stamps";

/** Of the main attribute, by its `effectType`. */
const EFFECT_COLORS = [
	"#cca92f",
	"#ff3333",
	"#33ccff",
	"#33ccff",
	"#ffff00",
	"#ffff00",
	"#20e74c",
];
const NEEDED_LEVEL_COLOR = "#e73f5e";
const GAIN_COLOR = "#11cf6f";

const { rich } = StringUtil;

/** All that there is to know of an item, with its lock and a button to share it. It follows the item's changes. */
export class EquipmentCard extends Component {
	/** Items of a lower quality have no lock. */
	lockQuality = 6;

	private shown: EquipmentData | null = null;

	get item(): EquipmentData | null {
		return this.shown;
	}

	override onLoad(): void {
		// The event may be about another item, so it is compared by dbId. The object it brings
		// then replaces the one held.
		listen(this, EventEnum.EQUIP_LOAD_SINGLE_EQUIPMENT, (item) => {
			if (item.dbId === this.shown?.dbId) this.show(item);
		});
		// This event and the two below are used without an item of their own, so the one held is
		// drawn again. With none held, the card stays hidden.
		listen(this, EventEnum.FLAG_UPDATE_INFO, () => this.show(this.shown));
		listen(this, EventEnum.EQUIP_BIND_EQUIPMENT, () => this.show(this.shown));
		listen(this, EventEnum.EQUIP_REFINE_NET_BACK, () => this.show(this.shown));
	}

	/** Without an item the card is hidden. */
	show(item: EquipmentData | null): void {
		this.shown = item;
		this.node.active = item !== null;
		if (!item) return;
		this.drawHead(item);
		this.drawAttributes(item);
		this.drawRates(item);
		this.drawLines("refined_box", isEquipment(item) ? refineLines(item) : []);
		// The first flag effect is left out because drawAttributes shows it among the main values.
		this.drawLines("append_attr", item.flagEffects.slice(1).map(extraLine));
		this.drawStamps(item);
		// The description node is optional: a card laid out without it is drawn all the same.
		const description = this.node.find("description")?.get(RichText);
		if (description) description.text = item.description;
	}

	private drawHead(item: EquipmentData): void {
		const { node } = this;
		const wearer = wearerOf(item);
		const kind = app.staticData.types.getItemType(item.type).name ?? "";
		node.part("head/cell", EquipmentCell).show(item);
		node.part("head/name", Label).setFields({
			text: `${item.name}${isFlag(item) ? "+" : " Lv"}${item.level}`,
			color: qualityColor(item.qualityType),
		});
		node.part("head/wearer", RichText).text =
			`${kind} · ${rich(wearer.text, wearer.color)}`;
		const share = node.part("head/btnShare", Button);
		share.onClick(
			() => void app.ui.share(item.dbId, share.node, SHOW_TYPE.EQUIPMENT),
		);
		const lock = node.part("head/lock", EquipmentLock);
		// By default quality 5 hides the lock and quality 6 shows it. The limit is read while
		// drawing, so a changed lockQuality takes effect only with the next show.
		lock.node.active = item.qualityType >= this.lockQuality;
		lock.show(item);
	}

	/**
	 * The order of the pairs is the order of the rows. A flag words its required level differently
	 * and leaves it uncoloured. An effectType outside the colour table gets the title colour.
	 */
	private drawAttributes(item: EquipmentData): void {
		const { needLvl, effectName, effectCurVal, effectType } = item;
		const color = EFFECT_COLORS[effectType] ?? colors.title;
		const needed = langById(5296, needLvl);
		const lines: Line[] = [
			isFlag(item)
				? [langById(55), needLvl + langById(54)]
				: [langById(47), rich(needed, NEEDED_LEVEL_COLOR)],
			[langById(48), effectName + rich(` +${effectCurVal}`, color)],
		];
		const [main] = item.flagEffects;
		if (isEquipment(item) && !isJewelry(item))
			lines.push([langById(50), String(item.epSoldierNum)]);
		if (main) {
			const value = rich(
				`${main.effectRegulation}${main.percent}%`,
				GAIN_COLOR,
			);
			lines.push([langById(75), `${main.effectName} ${value}`]);
		}
		this.drawLines("attr_list", lines);
	}

	private drawRates(item: EquipmentData): void {
		const rates = this.node.need("rates");
		// Items that aren't equipment have their labels filled too, but the box around them is
		// hidden. Fractions are rounded down, so 12.7 reads 12%.
		rates.active = isEquipment(item);
		for (const [type, rate] of [
			[SYNTHESIS_TYPE.CRIT, item.critRateVal],
			[SYNTHESIS_TYPE.BATE_BACK, item.beatBackRateVal],
			[SYNTHESIS_TYPE.DEC_INJURE, item.decInjureRateVal],
		] as const)
			rates.part(`${type}/value`, Label).text = `${Math.floor(rate)}%`;
	}

	private drawLines(name: string, lines: readonly Line[]): void {
		const list = this.node.need(name);
		list.active = lines.length > 0;
		// Goes over the rows of the scene, not over the lines: with 2 lines and 4 rows, the last 2
		// rows are emptied and hidden. A section therefore needs at least as many rows as it can
		// get lines.
		for (const [i, row] of list.nodes.entries()) {
			const [title = "", value = ""] = lines[i] ?? [];
			row.active = i < lines.length;
			row.part("title", Label).text = title;
			row.part("value", RichText).text = value;
		}
	}

	private drawStamps({ hasNotch, stampsData }: EquipmentData): void {
		const stamps = this.node.need("stamps");
		stamps.active = hasNotch;
		for (const [i, id] of stampsData.entries()) {
			// Stamp types count from 1: the id at index 0 belongs to type 1 and is drawn in node1.
			const stamp_type = i + 1;
			const stamp_data = app.staticData.etched.getEtchedType(stamp_type, id);
			const cell = stamps.part(`node${stamp_type}`, ItemCell);
			drawStamp(cell, stamp_data);
			cell.node.ensure(Button).onClick(() => {
				// A place without a stamp can be tapped as well, but opens nothing.
				if (stamp_data)
					openView(V.GENERAL_STAMP_VIEW, { stamp_data, stamp_type });
			});
		}
	}
}

/** A title, and a value as rich text. */
export type Line = readonly [title: string, value: string];

function extraLine(effect: FlagEffectData): Line {
	const { effectName, effectRegulation, percent } = effect;
	// Cuts towards zero, so -3.7 reads -3%, where rounding down would give -4%. An effect of
	// exactly 0 gets the same colour as a loss.
	const value = `${effectRegulation}${Math.trunc(percent)}%`;
	return [effectName, rich(value, percent > 0 ? GAIN_COLOR : colors.bad)];
}
