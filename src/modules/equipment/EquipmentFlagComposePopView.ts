/*
 * Pages through the recipes and sends the request to compose a flag from the one on display.
 * Opening draws the first recipe, and each arrow calls show with the neighbouring id, which binds
 * the arrows, the goods row and the pay button to the new recipe. The result arrives separately,
 * in the receiver that onLoad sets up, and is announced by a toast.
 */
import { GoodsRow } from "#core/common/GoodsRow";
import { PayButton } from "#core/common/PayButton";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { partOf } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { toast } from "#utils/ui";

/**
 * The arrows go by these bounds and not by the recipe table, so a further recipe is reached only
 * if LAST_RECIPE is raised.
 */
const FIRST_RECIPE = 1;
const LAST_RECIPE = 2;

/** Makes a flag of cloth; the server picks one of those that the recipe lists. */
export class EquipmentFlagComposePopView extends PopView {
	override init(): void {
		this.show(FIRST_RECIPE);
	}

	override onLoad(): void {
		receive(this, P.S_2_C_EQUIPMENT_EXTRA_FLAG_COMPOSE, ({ eqId }) => {
			const name = app.staticData.equipment.getItemById(eqId)?.name ?? "";
			toast(lang("bless.award.congra") + name);
		});
	}

	private show(ident: number): void {
		const recipe = app.staticData.flagCompose.getItemById(ident);
		if (!recipe) return;
		const pager = this.node.need("bg/body/selcet_node");
		pager.part("lb", Label).text = recipe.name;
		for (const [name, other] of [
			["left_btn", ident - 1],
			["right_btn", ident + 1],
		] as const) {
			const arrow = pager.part(name, Button).onClick(() => this.show(other));
			// On recipe 1 the left arrow would lead to 0 and is hidden, while the right one leads
			// to 2.
			arrow.node.active = other >= FIRST_RECIPE && other <= LAST_RECIPE;
		}
		this.node
			.part("bg/body/content", GoodsRow)
			.show(
				recipe.Flag.map(({ value }) =>
					Goods.getCostInfo(Kind.EQUIPMENT, value),
				),
			);
		partOf(this.node, "compose_btn", PayButton).offer(() => ({
			price: { kind: Kind.CLOTH, amount: recipe.cost },
			refusal: lang("equip.flag.tip.2"),
			question: lang("flag.sale.tip.1", recipe.cost, recipe.name),
			run: () => send(P.C_2_S_EQUIPMENT_EXTRA_FLAG_COMPOSE, { ident }),
		}));
	}
}
