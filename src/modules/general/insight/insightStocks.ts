/*
 * Merges what is known about a general's insight materials into one object and hands it to a
 * callback. The server's info answer starts that object; until then other changes don't reach the
 * callback. Afterwards, changed goods and the answers about food are written into it.
 */
import { onStocksChange, receive } from "#core/view/subscriptions";
import type { Component } from "#engine/Component";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { INSIGHT_MATERIALS } from "#rules/trainingRules";
import { Goods } from "#utils/Goods";
import type { InsightInfo } from "./InsightConfig";

const ownedNow = () =>
	new Map(
		INSIGHT_MATERIALS.map(({ name, kind }) => [
			name,
			Goods.getResourceNum(kind),
		]),
	);

/** Follows the stocks of the insight materials, and what this general is given. `take` hears of every change. */
export function followStocks(
	owner: Component,
	generalId: number,
	take: (info: InsightInfo) => void,
): void {
	let info: InsightInfo | undefined;
	const change = (
		answer: Record<"general_id" | "style" | "food_num", number>,
		eaten: number,
	) => {
		const material = INSIGHT_MATERIALS.find(
			({ style }) => style === answer.style,
		);
		if (!material) return;
		// Runs before the test of info, so the role's own store is updated even if no info answer
		// has come.
		app.role.material.updateResourceById(material.kind, answer.food_num);
		if (!info) return;
		info[`${material.name}_num`] = answer.food_num;
		// The stock belongs to the role, whichever general ate; the eaten amount counts only for
		// the one followed.
		if (answer.general_id === generalId) info[`${material.name}_exp`] = eaten;
		take(info);
	};
	// A window over this one may bring more of them.
	onStocksChange(owner, ownedNow, (changed) => {
		if (!info) return;
		for (const [name, num] of changed) info[`${name}_num`] = num;
		take(info);
	});
	receive(owner, P.S_2_C_GENERAL_EPIPHANY_INFO, (stocks) => {
		info = { ...info, ...stocks };
		take(info);
	});
	receive(owner, P.S_2_C_GENERAL_EAT_FOOD, (answer) =>
		change(answer, answer.food_exp),
	);
	receive(owner, P.S_2_C_GENERAL_EXTRA_SPIT_OUT_FOOD, (answer) =>
		change(answer, 0),
	);
}
