import { onGoodsChange, receive } from "#core/view/subscriptions";
import type { Component } from "#engine/Component";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Goods } from "#utils/Goods";
import { INSIGHT_MATERIALS } from "#utils/trainingRules";
import type { InsightInfo } from "./InsightConfig";

const ownedNow = () =>
	INSIGHT_MATERIALS.map(({ kind }) => Goods.getResourceNum(kind));

/** Follows the stocks of the insight materials, and what this general is given. `take` hears of every change. */
export function followStocks(
	owner: Component,
	generalId: number,
	take: (info: InsightInfo) => void,
): void {
	let info: InsightInfo | undefined;
	/** How many the role's other records told of when the stocks came. */
	let owned = ownedNow();
	const change = (
		answer: Record<"general_id" | "style" | "food_num", number>,
		eaten: number,
	) => {
		const material = INSIGHT_MATERIALS.find(
			({ style }) => style === answer.style,
		);
		if (!material) return;
		app.role.material.updateResourceById(material.kind, answer.food_num);
		if (!info) return;
		info[`${material.name}_num`] = answer.food_num;
		if (answer.general_id === generalId) info[`${material.name}_exp`] = eaten;
		take(info);
	};
	// A window over this one may bring more of them.
	onGoodsChange(owner, () => {
		if (!info) return;
		const before = owned;
		owned = ownedNow();
		for (const [i, { name }] of INSIGHT_MATERIALS.entries())
			if (owned[i] !== before[i]) info[`${name}_num`] = owned[i] ?? 0;
		take(info);
	});
	receive(owner, P.S_2_C_GENERAL_EPIPHANY_INFO, (stocks) => {
		info = { ...info, ...stocks };
		owned = ownedNow();
		take(info);
	});
	receive(owner, P.S_2_C_GENERAL_EAT_FOOD, (answer) =>
		change(answer, answer.food_exp),
	);
	receive(owner, P.S_2_C_GENERAL_EXTRA_SPIT_OUT_FOOD, (answer) =>
		change(answer, 0),
	);
}
