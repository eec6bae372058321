/*
 * Lets roles trade contest points for goods, with one shop for each of two activities. Both come
 * from the same factory; isLocal picks the request codes and tells addPoints which balance to
 * charge. Each shop remembers per role how often an entry was taken, and a purchase goes from
 * looking up the entry through limit and payment to the goods.
 */
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { type ExchangeRules, exchangeEntry } from "#rules/competitionRules";
import { reply } from "../../../Reply";
import type { Role } from "../../../Role";
import { ActivityFeature } from "../../activities/ActivityFeature";
import { listedGoods } from "../../activities/rewards";
import { allActivities } from "../../activities/schedule";
import { addPoints, competition, pointsRecord } from "./knockout";

competition.on(P.C_2_S_COMPETITION_POINTS_INFO, pointsRecord);

competition.past((role) => {
	// A role of level 30 gets an integral of 150 and a point value of 60, replacing what it had.
	Object.assign(competition.of(role), {
		integral: 5 * role.level,
		point: 2 * role.level,
	});
});

/** Goods for the points of one edition, as an activity's file lists them. */
function exchange(activityType: number, isLocal: boolean) {
	const feature = new ActivityFeature(activityType, {
		fresh: () => ({
			items: [] as { ident: number; index: number; num: number }[],
		}),
	});
	const history = (role: Role) =>
		reply(P.S_2_C_COMPETITION_EXCHANGEINFO, {
			activityType,
			items: feature.of(role).items,
		});

	feature.on(
		isLocal
			? P.C_2_S_COMPETITION__EXCHANGEINTERGRALINFO
			: P.C_2_S_COMPETITION__EXCHANGEINFO,
		history,
	);

	feature.on(
		isLocal
			? P.C_2_S_COMPETITION_INTERGRAL_EXCHANGE
			: P.C_2_S_COMPETITION_POINTS_EXCHANGE,
		(role, { ident, index }) => {
			const { items } = feature.of(role);
			const entry = exchangeEntry(
				allActivities.get(activityType)?.text as ExchangeRules,
				ident,
				index,
			);
			const item = items.find(
				(one) => one.ident === ident && one.index === index,
			) ?? { ident, index, num: 0 };
			// The order matters: addPoints takes the points, so it comes last, after the entry is
			// found and its limit has room. A refusal answers with the unchanged history.
			if (
				!entry ||
				item.num >= entry.count ||
				!addPoints(role, isLocal, -entry.integral)
			)
				return history(role);
			// The count is 0 only for a fresh item, which joins the list on its first purchase;
			// later purchases raise the stored item in place.
			if (!item.num++) items.push(item);
			role.gain(...listedGoods([entry.reward], role));
			return reply(P.S_2_C_COMPETITION_EXCHANGE, { activityType, ...item });
		},
	);
	return feature;
}

export const integralExchange = exchange(ACTIVITY_TYPE.FULL_CUP_INTEGRAL, true);
export const pointExchange = exchange(ACTIVITY_TYPE.FULL_CUP_MATCHPOINT, false);
