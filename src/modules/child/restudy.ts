import type { ChildData } from "#cache/child/ChildData";
import { DISCOUNT_TYPE } from "#core/enum/TypeEnum";
import { escapeMarkup } from "#engine/richMarkup";
import { app } from "#framework/app";
import { RESTUDY_PRICE } from "#rules/childRules";
import { lang } from "#static_data/lang";
import { discounted } from "#utils/discounted";
import { spend } from "#utils/spend";

/** Asks whether the child shall begin its schooling again. `onSent` runs once the request is on its way. */
export function askToRestudy(
	child: ChildData,
	refusal?: string,
	onSent?: () => void,
): void {
	const { pos, trainProgress } = child;
	spend(() => {
		// It has begun again meanwhile.
		if (child.trainProgress < trainProgress) return null;
		const price = restudyPrice();
		return {
			price,
			question: lang(
				"wifeandson.refreshxunlian2",
				price,
				escapeMarkup(child.name),
			),
			target: pos,
			askFirst: true,
			refusal,
			run: () => {
				app.role.child.restudy(child);
				onSent?.();
			},
		};
	});
}

export const restudyPrice = () =>
	discounted(RESTUDY_PRICE, DISCOUNT_TYPE.CHILD_EDUCATE_RESTUDY);
