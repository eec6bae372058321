import type { ChildData } from "#cache/child/ChildData";
import { CHILD_REBUILD_TYPE } from "#core/enum/ChildEnum";
import { DISCOUNT_TYPE } from "#core/enum/TypeEnum";
import { escapeMarkup } from "#engine/richMarkup";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { RESTUDY_PRICE } from "#utils/childRules";
import { discounted } from "#utils/discounted";
import { spend } from "#utils/spend";
import { warn } from "#utils/ui";

/** Asks whether the child shall begin its schooling again. `run` is given the job that sends the request. */
export function askToRestudy(
	child: ChildData,
	run: (job: () => void) => void,
	refusal?: string,
): void {
	if (child.lockTime) {
		warn(lang("wifeandson.advance.text26"));
		return;
	}
	const price = restudyPrice();
	const request = { pos: child.pos, bAttri: CHILD_REBUILD_TYPE.EDUCATE };
	spend({
		price,
		question: lang(
			"wifeandson.refreshxunlian2",
			price,
			escapeMarkup(child.name),
		),
		askFirst: true,
		refusal,
		run: () => run(() => send(P.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD, request)),
	});
}

export const restudyPrice = () =>
	discounted(RESTUDY_PRICE, DISCOUNT_TYPE.CHILD_EDUCATE_RESTUDY);
