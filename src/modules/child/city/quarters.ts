import type { ChildData } from "#cache/child/ChildData";
import {
	CHILD_REBUILD_TYPE,
	CHILD_CITY_QUARTER as Quarter,
	CHILD_SECTION as Section,
} from "#core/enum/ChildEnum";
import {
	REQUIREMENT_TYPE as Affair,
	HYPER_TEXT_TYPE,
	REWARD_GOODS_TYPE as Kind,
} from "#core/enum/TypeEnum";
import type { SingleRequest } from "#core/view/SingleRequest";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import {
	QUARTER_PRICE,
	quarterUpkeep,
	recallRefund,
} from "#utils/childCityRules";
import { MessageBox } from "#utils/MessageBox";
import { canPay, checkPrice, type GoodsPrice, stockOf } from "#utils/spend";
import { warn } from "#utils/ui";
import { askForCity } from "./askForCity";

const upkeepOf = ({ city }: ChildData): readonly GoodsPrice[] =>
	quarterUpkeep(city?.quality ?? 0);

/** In gold: nothing as long as free changes are left. */
const feeOf = (child: ChildData): number =>
	child.getAffairVal(Affair.RESET_TIME) > 0 ? 0 : QUARTER_PRICE;

export const quarterPrice = (child: ChildData): readonly GoodsPrice[] =>
	[{ kind: Kind.GOLD, amount: feeOf(child) }, ...upkeepOf(child)].filter(
		({ amount }) => amount > 0,
	);

const isLast = ({ quarter }: ChildData): boolean => quarter >= Quarter.SEVEN;

/** Free digs would be lost with the term. */
const hasDigsToDo = (child: ChildData): boolean =>
	isLast(child) && child.getAffairVal(Affair.LEFT_TREASURE_TIME) > 0;

/** For a button that ends the quarter. */
export const nextStepOf = (child: ChildData) => ({
	text: lang(`wifeandson.city.${isLast(child) ? "text8" : "text5"}`),
	kind:
		canPay(quarterPrice(child)) && !hasDigsToDo(child)
			? ("gilt" as const)
			: ("clay" as const),
});

export const termText = ({ quarter }: ChildData): string =>
	lang("child.city.text1", Math.floor(quarter / 4) + 1, quarter + 1);

/** Asks whether the quarter, and with the last one the term, shall end. */
export function askToEndQuarter(
	child: ChildData,
	request: SingleRequest,
): void {
	if (hasDigsToDo(child)) {
		warn(lang("child.city.text2"));
		return;
	}
	const step = lang(isLast(child) ? "child.city.text4" : "child.city.text5");
	const upkeep = upkeepOf(child);
	const question = [
		child.getAffairVal(Affair.ACTION) > 0 &&
			lang("wifeandson.city.text15", step),
		feeOf(child) > 0 && lang("child.city.text6", feeOf(child)),
		lang(
			isLast(child) ? "wifeandson.city.text.new.1" : "wifeandson.city.text7",
			...upkeep.map(({ amount }) => amount),
		),
	];
	MessageBox.Show(question.filter(Boolean).join(""), null, () => {
		if (!checkPrice(feeOf(child), lang("cities.battle.text120"))) return;
		const missing = upkeep.map((goods) =>
			Math.max(0, goods.amount - stockOf(goods)),
		);
		if (missing.some(Boolean))
			app.ui.showHyperText(
				lang("child.city.text7", ...missing),
				HYPER_TEXT_TYPE.DIY,
			);
		else
			request.run(() =>
				send(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER, {
					pos: child.pos,
				}),
			);
	});
}

/** Asks whether the child shall come home before the end of its term. */
export function askToReturn(child: ChildData, leave: () => void): void {
	const { pos, quarter, redOut, city } = child;
	if (quarter === Quarter.ZERO) {
		warn(lang("wifeandson.city.backhome2"));
		return;
	}
	const refund = recallRefund(city?.quality ?? 0, quarter);
	const question = lang(
		"wifeandson.city.backhome1",
		...refund.map(({ amount }) => amount),
	);
	const loss = redOut ? `\n${lang("wifeandson.city.backhome3")}` : "";
	MessageBox.Show(question + loss, null, () => {
		if (redOut)
			send(P.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD, {
				pos,
				bAttri: CHILD_REBUILD_TYPE.PRACTICE,
			});
		child.section = redOut ? Section.TWELVE : Section.NINE;
		child.leaveCity();
		send(P.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD_STOP, { pos });
		askForCity(child);
		leave();
	});
}
