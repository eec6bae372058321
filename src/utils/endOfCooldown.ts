/*
 * Builds the offer to end a running cool-down early for gold, or returns a text when there is none
 * to end. The seconds left are read once, and the price made from them goes into the refusal and
 * the question too, so the three agree within one call. A later price needs another call.
 */
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { CDTimeEnum } from "#core/enum/GameEnum";
import {
	type DISCOUNT_TYPE,
	REWARD_GOODS_TYPE as Kind,
} from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { countdowns } from "#framework/countdowns";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { Formula } from "#rules/Formula";
import { lang } from "#static_data/lang";
import { StringUtil } from "./StringUtil";
import type { PaidAction } from "./spend";

const TITLE = "4144";

/** Offers the end of a cool-down for gold; for build queues, of the one with that index. */
export function endOfCooldown(
	kind: CDTimeEnum,
	discount: DISCOUNT_TYPE,
	index = 0,
): PaidAction | string {
	// Build queues have a time for each index; other kinds share one countdown, and `index` merely
	// travels along in the request.
	const isQueue = kind === CDTimeEnum.BUILD;
	const seconds = isQueue
		? app.role.mainCity.getBuildTeamTime(index)
		: countdowns.getCDTime(kind);
	if (seconds <= 0) return lang("error.train.error7");
	const price = Formula.getKillCDPrice(kind, seconds, discount);
	return {
		price,
		isFalling: true,
		refusal: `${lang("sysset.notice.text10")}${price}${lang("sysset.notice.text11")}`,
		question: lang(
			"bug.text3",
			StringUtil.getResImgStr(Kind.GOLD),
			`*${price}`,
		),
		title: TITLE,
		// Only the build queues' question can be switched off.
		consumeTip: isQueue
			? ConsumeTipEnum.BUILD_COLD_DOWN
			: ConsumeTipEnum.WITHOUT,
		target: index,
		run: () => send(P.C_2_S_DELETE_CD_TIME, { cd_type: kind, index }),
	};
}
