/*
 * Shows the current wish and the stocks, and lets the player unfold the choices to make another
 * wish. Choosing sends a request and changes nothing here at once; the choices fold when the
 * answer comes. The wish is read from the command role data at each draw, so the panel keeps only
 * whether the choices are moving.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { EventEnum } from "#core/enum/EventEnum";
import { ItemCell } from "#core/look/ItemCell";
import { RowFrame } from "#core/look/RowFrame";
import { listen, onGoodsChange, receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { tween } from "#engine/Tween";
import { app } from "#framework/app";
import { countOf, materialInfo, wishLook } from "#modules/command/materials";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { SKILL_MATERIALS, TALLY, Wish } from "#rules/troopRules";

/**
 * The order has to match the numbered choice nodes; 0, the wish for any material, comes last.
 */
const WISHES = [...SKILL_MATERIALS, 0];
const STOCKS = [TALLY, ...SKILL_MATERIALS];
const UNFOLDING = 0.1;

/** The wish for the tasks' second reward, above what the role has of all that they bring. */
export class WishPanel extends Component {
	private isMoving = false;

	override onLoad(): void {
		const toggle = () => this.unfold(!this.node.need("choices").active);
		this.node.need("wish").ensure(Button).onClick(toggle);
		this.node.part("btnWish", Button).onClick(toggle);
		listen(this, EventEnum.COMMAND_DISPATCH_INFO_EVENT, () => this.draw());
		onGoodsChange(this, () => this.draw());
		receive(this, P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_WISH, () =>
			this.unfold(false),
		);
		this.draw();
	}

	private draw(): void {
		const { node } = this;
		const wish = app.role.command.dispatchSkillReward;
		node.part("wish", ItemCell).picture = wishLook(wish).icon;
		node.part("name", Label).text = wishLook(wish).name;
		for (const [i, id] of STOCKS.entries()) {
			const cell = node.part(`stocks/stock${i}`, GoodsItem);
			cell.setData(materialInfo({ id, num: countOf(id) }));
			// Has to follow setData, so that a stock of 0 or 1 is written on the cell itself. From
			// 2 on the cell stays as setData drew it.
			if (countOf(id) <= 1) cell.node.ensure(ItemCell).count = countOf(id);
		}
		for (const [i, id] of WISHES.entries()) {
			const choice = node.need(`choices/choice${i}`);
			choice.ensure(RowFrame).isChosen = id === wish;
			choice.part("icon", Sprite).path = wishLook(id).icon;
			choice.ensure(Button).onClick(() => this.choose(id));
		}
	}

	private choose(itemId: number): void {
		const wishType = itemId ? Wish.MATERIAL : Wish.RANDOM;
		// The current wish needs no request, so the choices just fold.
		if (itemId === app.role.command.dispatchSkillReward) this.unfold(false);
		else
			send(P.C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_WISH, {
				wishType,
				itemId,
			});
	}

	private unfold(isOpen: boolean): void {
		const choices = this.node.need("choices");
		// Calls during a move or for the state already reached are dropped, so two tweens never
		// work on the same scale.
		if (this.isMoving || choices.active === isOpen) return;
		this.isMoving = true;
		// The node has to be active during the move in both directions; when folding, it is
		// switched off only at the end.
		choices.active = true;
		choices.scale.y = isOpen ? 0 : 1;
		tween(choices)
			.to(UNFOLDING, { scaleY: isOpen ? 1 : 0 })
			.call(() => {
				this.isMoving = false;
				choices.active = isOpen;
			})
			.start();
	}
}
