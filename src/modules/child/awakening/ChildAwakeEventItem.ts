/*
 * Draws one card of the awakening and passes a tap on it to the panel as an event. The panel calls
 * `deal` with an offer and a place, which stores the card, paints it and lets it rise into view;
 * `showItemDisappear` fades it out again and reports when that is over. The stored card is the
 * very object from the offer, so the panel can find an item by comparing references.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { EventEnum } from "#core/enum/EventEnum";
import { type Fact, FactRows } from "#core/look/FactRows";
import { Frame } from "#core/look/Frame";
import { ItemCell, rimOf } from "#core/look/ItemCell";
import { partOf, showNodes } from "#core/view/lookup";
import { onGoodsChange } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { ease, stopTweens, tween } from "#engine/Tween";
import { events } from "#framework/events";
import { awakeGains } from "#rules/awakeRules";
import type { AwakeRow } from "#static_data/Tables";
import { qualityColor } from "#utils/qualityColor";
import { type AwakeData, type AwakeOffer, goldPrice } from "./AwakeOffer";
import { sceneOf } from "./eventKinds";

/** The quality whose colours a card has, by its grade from 1. */
const QUALITIES = [1, 2, 6, 7, 8];
const SECONDS = { rise: 0.22, between: 0.06, vanish: 0.2 };
const DEPTH = -60;

/** A card of the awakening; a tap offers it to the panel. */
export class ChildAwakeEventItem extends Component {
	awakeData?: AwakeData;
	/** It would carry the run of events on. */
	isDoubleHit = false;

	override onLoad(): void {
		this.node.ensure(Button).onClick(() => {
			if (this.awakeData)
				events.emit(EventEnum.CHILD_AWAKE_SEL_EVENT, this.awakeData);
		});
		// This can run before any card is dealt; `drawCost` then falls back to an empty price.
		onGoodsChange(this, () => this.drawCost());
	}

	/** Shows the card that lies at this place, or nothing. */
	deal(offer: AwakeOffer, place: number): void {
		const { node } = this;
		const card = offer.cards[place];
		this.awakeData = card;
		node.active = !!card;
		if (!card) return;
		this.draw(card);
		// Reckoned at dealing, against the run as it stands before this card is taken.
		this.isDoubleHit = offer.isHit(card);
		showNodes(node, { hit: this.isDoubleHit });
		// The item may still be vanishing from the last deal. That tween has to end before scale,
		// opacity and height are reset, or it would go on changing the new card.
		stopTweens(node);
		node.scale.set(1);
		Object.assign(node, { opacity: 0, y: DEPTH });
		// Later places start later: place 3 waits 0.18 seconds and has risen after 0.4.
		tween(node)
			.delay(place * SECONDS.between)
			.to(SECONDS.rise, { opacity: 255, y: 0 }, ease.cubicOut)
			.start();
	}

	/** Takes the card off the table, and then runs the job. */
	showItemDisappear(done?: () => void): void {
		const { node } = this;
		stopTweens(node);
		tween(node)
			.to(SECONDS.vanish, { opacity: 0, scale: 1.12 }, ease.sineIn)
			.call(() => done?.())
			.start();
	}

	private draw(card: AwakeData): void {
		const { node } = this;
		const { eventType, effectValue, icon, name, row } = card;
		const { promise = "" } = card;
		// Grades count from 1, so grade 3 reads index 2 and gets quality 6; a grade outside 1 to 5
		// gets quality 1.
		const quality = QUALITIES[effectValue - 1] ?? 1;
		partOf(node, "scene", Sprite).path = sceneOf(
			row?.effectType ?? `extra_${eventType}`,
		);
		partOf(node, "rim", Frame).frame = rimOf(quality);
		partOf(node, "icon", ItemCell).setFields({ picture: icon, quality });
		partOf(node, "name", Label).setFields({
			text: name,
			color: qualityColor(quality),
		});
		partOf(node, "gains", FactRows).show(row ? gainsOf(row) : []);
		partOf(node, "promise", Label).text = promise;
		this.drawCost();
	}

	private drawCost(): void {
		// Shows what the card itself costs, without the price of the awakening. Gold goes before
		// goods, and an event card has 0 gold, so its goods are shown.
		const { gold = 0, costList = [] } = this.awakeData ?? {};
		partOf(this.node, "cost", GoodsLine).showPrice(
			gold ? goldPrice(gold) : costList,
		);
	}
}

function gainsOf(row: AwakeRow): Fact[] {
	const { leader, strength, intellect } = awakeGains(row);
	const gains: Fact[] = [
		["统率", leader],
		["武力", strength],
		["智力", intellect],
	];
	// Gains of 0 are left out. The outer `Number` drops trailing zeros, so 1.5 reads "+1.5" and
	// not "+1.50".
	return gains
		.filter(([, gain]) => gain)
		.map(([title, gain]) => [title, `+${Number(Number(gain).toFixed(2))}`]);
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.CHILD_AWAKE_SEL_EVENT]: AwakeData;
	}
}
