/*
 * Shows a senior seal with the two ordinary ones that go into it, and offers to combine them once
 * the role owns both. A missing ingredient can be bought here through its add button. Both actions
 * are passed on as functions, so ownership and price are read when they are called and not when
 * the panel was drawn.
 */
import { CommonTips } from "#core/common/CommonTips";
import { PayButton } from "#core/common/PayButton";
import { TIPS_PATH } from "#core/enum/TipsPathEnum";
import { FactRows } from "#core/look/FactRows";
import { ItemCell } from "#core/look/ItemCell";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import {
	SEAL_COMBINE_INSIGNIA,
	SPARE,
	sealPrice,
	UNOWNED,
} from "#rules/sealRules";
import { lang } from "#static_data/lang";
import type { SeniorMedalRow } from "#static_data/Tables";
import { type PaidAction, spend } from "#utils/spend";
import { insignia } from "./SealIntensifyPanel";
import { drawSeal, longFact, sealLook } from "./sealLooks";
import { checkSealLevel, goldText, isOwned } from "./sealPurchase";

/** Makes a senior seal of two ordinary ones. */
export class SealCombinePanel extends Component {
	show(row: SeniorMedalRow): void {
		const { node } = this;
		const { effects } = drawSeal(node.part("stand/cell", ItemCell), row.ident);
		node.part("facts", FactRows).show(effects.map(longFact));
		showIngredient(node.need("stand/first"), row.mm1);
		showIngredient(node.need("stand/second"), row.mm2);
		const isComplete = () => isOwned(row.mm1) && isOwned(row.mm2);
		const button = node.part("btnCombine", PayButton);
		// This holds for the moment of drawing, whereas the function passed to `offer` checks
		// again on each call.
		button.isReady = isComplete();
		button.offer(() =>
			isComplete()
				? {
						price: insignia(SEAL_COMBINE_INSIGNIA),
						...lossOf(row),
						target: row.ident,
						run: () =>
							send(P.C_2_S_MEDAL_COMBINE, {
								medal_id1: row.mm1,
								medal_id2: row.mm2,
							}),
					}
				: "尚未集齐合成所需的兵符",
		);
	}
}

/** Asks first if seals that are worn go into the new one, which lies in the bag until it is put on. */
function lossOf({ mm1, mm2 }: SeniorMedalRow): Partial<PaidAction> {
	// A seal without a record counts as `UNOWNED`, which like `SPARE` is not above `SPARE`, so
	// neither leads to a question.
	const worn = [mm1, mm2].filter(
		(id) => (app.role.medal.getSeal(id)?.pos ?? UNOWNED) > SPARE,
	);
	if (!worn.length) return {};
	const names = worn.map((id) => sealLook(id).name).join("、");
	return {
		question: `${names}正在佩戴，合成后将失去其加成，佩戴新兵符后才有新的加成。确定合成吗？`,
	};
}

function showIngredient(node: SceneNode, id: number): void {
	// The level is left undefined just to reach the last argument, which says whether the seal is
	// owned.
	drawSeal(node.ensure(ItemCell), id, undefined, isOwned(id));
	const tips = node.ensure(CommonTips);
	// Asked through a function, so the tips follow the ownership at that time; an ingredient still
	// missing gives no path.
	tips.pfbFun = () => (isOwned(id) ? TIPS_PATH.MEDAL : null);
	tips.paramFun = () => [id, 0];
	const add = node.part("add", Button);
	add.node.active = !isOwned(id);
	// The handler holds this `id` and is set on each showing, so the button buys the ingredient
	// now on display.
	add.onClick(() => spend(() => purchaseOf(id)));
}

function purchaseOf(id: number): PaidAction | null {
	const row = app.staticData.medal.getItemById(id);
	// The order counts: `checkSealLevel` needs the row, and for a seal already owned the level is
	// not checked at all.
	if (!row || isOwned(id) || !checkSealLevel(row)) return null;
	// Without a record the price is that for a progress of 0.
	const price = sealPrice(row, app.role.medal.getSeal(id)?.count ?? 0);
	return {
		price,
		askFirst: true,
		refusal: lang("train.auto.train.text4"),
		question: lang(
			"dialog.medal.text17",
			row.Condition[0]?.desc ?? "",
			goldText(price),
			row.name,
		),
		run: () => send(P.C_2_S_BUY_MEDAL, { medal_id: id }),
	};
}
