/*
 * Lets the player raise a general's skill by one level, paying with the skill's own cards or with
 * common books. `init` fixes the upgrade row and binds the handlers; `draw` shows the level's
 * effects and ends in `drawPrices`, which alone is enough when only the number of cards changes.
 * `price`, `choice` and `isShort` are getters that read the general, the toggles and the role's
 * material afresh, so no amount is kept that could grow stale. After a raise the event brings a
 * new record, and everything is drawn from it.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind, SWEEP_POP_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ownedOfNeeded } from "#core/look/amounts";
import { Flash } from "#core/look/Flash";
import { ItemCell } from "#core/look/ItemCell";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { listen, onGoodsChange, receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { GeneralAttrItem } from "#modules/general/info/GeneralAttrItem";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { SkillUpgradeRow } from "#static_data/Tables";
import { picturePath } from "#utils/picturePath";
import { type PaidAction, spend } from "#utils/spend";
import { openView, warn } from "#utils/ui";
import { SkillCard, skillName } from "./SkillCard";

const NO_PRICE = "-/-";

/** Raises a general's skill with its own cards or with common books. */
export class GeneralSkillUpgradePopView extends PopView {
	/**
	 * `init` sets both fields before it binds a handler or draws, which is what lets them go
	 * without an initial value. The general is replaced after each raise; the upgrade row stays.
	 */
	private general!: GeneralData;
	private upgrade!: SkillUpgradeRow;

	private get body() {
		return this.node.need("bg/body");
	}

	override init(general: GeneralData): void {
		const { id, skill_id } = general;
		const upgrade = app.staticData.skillUpgrade.getItemById(skill_id);
		// Thrown before anything is set or bound, since every later step needs the row.
		if (!upgrade) throw new Error(`skill ${skill_id} has no levels`);
		this.general = general;
		this.upgrade = upgrade;

		const { body } = this;
		body.part("cards", ToggleGroup).onChange(() => this.drawPrices());
		// Only the first option leads to the sources, which is why its price alone is underlined
		// in `drawPrices`.
		body.part("cards/0/price", Button).onClick(() => this.openSources());
		body.part("buttons/btnUpgrade", Button).onClick(() => this.raise());
		body
			.part("buttons/btnShow", Button)
			.onClick(() => openView(V.GENERAL_SKILL_INFO_VIEW, { skill_id }, id));
		listen(this, EventEnum.GENERAL_SKILL_UPGRADE, (raised) => {
			if (raised.id !== id) return;
			// The price is worked out from the level in this record, so it has to be replaced
			// before drawing.
			this.general = raised;
			body.part("skill/icon/flash", Flash).play();
			this.draw();
		});
		// Any fight may drop cards, but only a hard one ends with the drop state.
		onGoodsChange(this, () => this.drawPrices());
		receive(this, P.S_2_C_BATTLE_DROPED_STATE, () => this.drawPrices());
		this.draw();
	}

	/** The cards to choose from; the place is the request's `is_spec`. */
	private get cards(): number[] {
		// The order must match the toggles in the view as well as the request: 0 is the skill's
		// own cards, 1 the common books.
		return [this.upgrade.type, CommonConfig.COMMON_SKILL_BOOK_ID];
	}

	private get choice(): number {
		return this.body.part("cards", ToggleGroup).index;
	}

	/** 0 at the highest level. */
	private get price(): number {
		// Costs are listed by the level to be reached: at level 4 the cost of level 5 is looked
		// up.
		return app.staticData.skillUpgradeCost.getCostByLevel(
			this.general.skill_level + 1,
		);
	}

	/**
	 * Compares the cards of the chosen kind only. At the highest level the price is 0 and this is
	 * false, so callers have to test the price as well.
	 */
	private get isShort(): boolean {
		return (
			app.role.material.getSkillCountById(this.cards[this.choice] ?? 0) <
			this.price
		);
	}

	private draw(): void {
		const { body, general } = this;
		const { toolTip, Effect } = this.upgrade;
		const { skill_id, skill_level: level } = general;
		// Computes the effect for a level of its own choice, not always the general's: the current
		// level for the first row, 1 for the gain of a step and 10, with `tenthOnly`, for that of
		// a tenth level.
		const effect = (at: number, tenthOnly = false) => ({
			val: app.role.general.computeSkillAttr(
				toolTip,
				at,
				Effect,
				true,
				tenthOnly,
			),
		});
		this.node.part("bg/title", Label).text = skillName(skill_id);
		body.part("skill", SkillCard).show(skill_id, level);
		const now = body.part("effects/now", GeneralAttrItem);
		now.initItem(lang("skill.upgrade.text2", level));
		now.updateAttr(effect(level));
		body.part("effects/step", GeneralAttrItem).updateAttr(effect(1));
		body.part("effects/tenth", GeneralAttrItem).updateAttr(effect(10, true));
		this.drawPrices();
	}

	private drawPrices(): void {
		const { body, price } = this;
		const { skillCard } = app.staticData;
		for (const [i, id] of this.cards.entries()) {
			const option = body.need(`cards/${i}`);
			const card = skillCard.findItem(id);
			const held = app.role.material.getSkillCountById(id);
			// Without a price there is no next level, so the dashes replace the count of owned and
			// needed cards.
			const text = price ? ownedOfNeeded(held, price) : NO_PRICE;
			option.part("cell", ItemCell).setFields({
				picture: picturePath(card?.icon),
				quality: card?.qualityType ?? 0,
			});
			option.part("price", RichText).text = i ? text : `<u>${text}</u>`;
		}
		body.part("cards/0/name", Label).text =
			skillCard.getItemById(this.upgrade.type)?.name ?? "";
		body.part("buttons/btnUpgrade", PushButton).isReady =
			!!price && !this.isShort;
	}

	private raise(): void {
		// The highest level has to be ruled out first: with a price of 0 nothing is short, and the
		// tap would go on to `spend`.
		if (!this.price) warn(lang("skill.upgrade.text9"));
		else if (this.isShort) this.openSources();
		else {
			// The kind of card is fixed at the tap, so a later change of the toggle doesn't switch
			// what is paid. The price is still read when `nextLevel` runs.
			const { choice } = this;
			spend(() => this.nextLevel(choice));
		}
	}

	/**
	 * `is_spec` serves twice: as the place in `cards` that names the card to pay with, and as the
	 * field that tells the server the same choice.
	 */
	private nextLevel(is_spec: number): PaidAction {
		const { id: general_id } = this.general;
		const ident = this.cards[is_spec] ?? 0;
		return {
			price: {
				kind: Kind.SKILL_CARD,
				ident,
				amount: this.price,
			},
			target: general_id,
			run: () => send(P.C_2_S_GENERAL_SKILL_LEVEL_UP, { general_id, is_spec }),
		};
	}

	/**
	 * Leads to the sources of the skill's own cards, even if the common books are the chosen kind
	 * that ran short.
	 */
	private openSources(): void {
		openView(
			V.GENERAL_SWEEP_VIEW,
			this.upgrade.type,
			SWEEP_POP_TYPE.SKILL_BOOK_TYPE,
		);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_SKILL_UPGRADE_VIEW]: GeneralSkillUpgradePopView;
	}
}
