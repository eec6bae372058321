/*
 * Lets the player pick one of two kinds of forage and a number, then hands both to a callback and
 * removes the panel. Sending stays with the caller that supplies the callback. A change of kind or
 * of stock goes through one redraw that ends by clamping the number, so the confirmed amount fits
 * the stock last drawn and the experience the horse lacked when the panel was set up.
 */
import type { HorseData } from "#cache/stable/HorseData";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { ItemCell } from "#core/look/ItemCell";
import { endWithout } from "#core/view/endWithout";
import { PopView } from "#core/view/PopView";
import { repeatWhileHeld } from "#core/view/repeatWhileHeld";
import { onGoodsChange } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { FORAGE_EXP, type Forage } from "#rules/stableRules";
import { Goods } from "#utils/Goods";

const BUTTONS = [
	["highBtn", Kind.FORAGE],
	["lowBtn", Kind.LOW_FORAGE],
] as const;

export const hasForage = (): boolean =>
	BUTTONS.some(([, kind]) => Goods.getResourceNum(kind) > 0);

/** Asks which forage a horse gets, and how much. The stable shows it itself, without the view manager. */
export class StableAddForagePanel extends PopView {
	private kind: Forage = Kind.FORAGE;
	private expLeft = 0;
	private count = 1;

	initData(horse: HorseData, feed: (kind: Forage, num: number) => void): void {
		this.expLeft = horse.expLeft;
		this.node.part("bg/body/btnBox", ConfirmRow).onConfirm(() => {
			if (this.count > 0) feed(this.kind, this.count);
			this.disposeSelf();
		});
		// Must follow the assignment of expLeft, because the redraw clamps the count against it;
		// with the initial 0 the count would drop to 0.
		this.apply(
			Goods.getResourceNum(Kind.FORAGE) ? Kind.FORAGE : Kind.LOW_FORAGE,
		);
	}

	override onLoad(): void {
		// Passing the current kind keeps the choice while the shown stock and the count are
		// brought up to date.
		onGoodsChange(this, () => this.apply(this.kind));
		endWithout(this, hasForage, EventEnum.GENERAL_FEAST_RESOURCES_INFO);
		const counter = this.node.need("bg/body/counter");
		repeatWhileHeld(counter.need("btnAdd"), () => this.setNum(this.count + 1));
		repeatWhileHeld(counter.need("btnSub"), () => this.setNum(this.count - 1));
		counter
			.part("btnMax", Button)
			.onClick(() => this.setNum(Number.POSITIVE_INFINITY));
	}

	override disposeSelf(): void {
		this.node.destroy();
	}

	private apply(chosen: Forage): void {
		this.kind = chosen;
		for (const [name, kind] of BUTTONS) {
			const node = this.node.need(`bg/body/kinds/${name}`);
			const goods = Goods.getCostInfo(kind, 0);
			node.part("name", Label).text = goods.name;
			node.ensure(ItemCell).setFields({
				quality: Goods.getQualityByType(kind),
				picture: goods.icon,
				count: Goods.getResourceNum(kind),
				state: kind === chosen ? "selected" : "normal",
			});
			for (const target of [node, node.need("name")])
				target.ensure(Button).onClick(() => {
					// A tap on the kind already chosen keeps the number; switching starts again
					// from 1.
					if (kind === chosen) return;
					this.count = 1;
					this.apply(kind);
				});
		}
		this.setNum(this.count);
	}

	/** Never more than the role has, or than fills the step. */
	private setNum(wanted: number): void {
		const each = FORAGE_EXP[this.kind];
		const owned = Goods.getResourceNum(this.kind);
		// Rounded up so that the last unit may overshoot: with 25 experience missing and 10 per
		// unit, 3 units fill the step, but an owned stock of 2 lowers that to 2.
		const most = Math.min(owned, Math.ceil(this.expLeft / each));
		// An infinite wish from btnMax comes out as the limit itself, and an empty stock or a step
		// below zero gives 0, with which confirming just closes the panel.
		this.count = Math.max(0, Math.min(wanted, most));
		this.node.part("bg/body/counter/lbTimes", Label).text = this.count;
		this.node.part("bg/body/gain/lbVal", Label).text = `+${this.count * each}`;
	}
}
