/*
 * Runs an activity in which roles donate lots of goods for points. A donation adds the same number
 * to two places: the role's own points, which the shop takes as payment, and its score in the
 * contest, which sets its rank and counts towards its country's total. Boxes open by that total.
 * Buying therefore never lowers a rank or closes a box. Handlers that refuse a request answer with
 * the whole record.
 */
import { ACTIVITY_TYPE, COUNTRY_TYPE } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { info, text } from "../../../content/activities/SACRIFICE.json";
import { multiplied } from "../../goods";
import { rankIn } from "../../players";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { ActivityFeature } from "../activities/ActivityFeature";
import { listedGoods } from "../activities/rewards";
import { dayOf } from "../activities/schedule";
import { Contest } from "./Contest";

const START = info.S_2_C_SACRIFICE_HEAVEN_INFO;
const BEST_RIVAL = 6000;
const LISTED = 20;

/** Goods are offered to heaven, for the giver's points and the country's boxes. */
export const sacrifice = new ActivityFeature(ACTIVITY_TYPE.SACRIFICE, {
	// Points are a balance that purchases reduce; the score of the contest is kept apart.
	fresh: () => ({
		points: 0,
		/** Thresholds of the boxes claimed. */
		boxes: [] as number[],
		bought: {} as Record<number, number>,
	}),
});

/**
 * Ranks count from 1 and the rows of rewards from 0, so rank 1 takes row 0.
 */
export const sacrificeRanking = new Contest(
	sacrifice,
	BEST_RIVAL,
	(places, role) => text.rank[rankIn(places, role.id) - 1],
);

/** A round goes by the number of its first day. */
const indexOf = (role: Role) => dayOf(sacrifice.roundOf(role)?.startTime ?? 0);

/**
 * Adds the scores of the country's ranked players to a fixed start. With a start of 1,000 and
 * scores of 300 and 200, the total is 1,500. A country without a start begins at 0.
 */
function totalOf(role: Role, country: number): number {
	const starts: Record<number, number> = {
		[COUNTRY_TYPE.SHU]: START.pointShu,
		[COUNTRY_TYPE.WU]: START.pointWu,
		[COUNTRY_TYPE.WEI]: START.pointWei,
	};
	return sacrificeRanking
		.places(role)
		.filter(({ player }) => player.country === country)
		.reduce((sum, { value }) => sum + value, starts[country] ?? 0);
}

const totals = (role: Role) => ({
	activityIdenx: indexOf(role),
	pointShu: totalOf(role, COUNTRY_TYPE.SHU),
	pointWu: totalOf(role, COUNTRY_TYPE.WU),
	pointWei: totalOf(role, COUNTRY_TYPE.WEI),
});

const ownPoints = (role: Role) => ({
	sacrificeNum: sacrifice.of(role).points,
	sacrificeAddNum: sacrificeRanking.scoreOf(role),
});

function record(role: Role) {
	const { boxes, bought } = sacrifice.of(role);
	// The message gets its own copy of the boxes, so a later claim doesn't change a record already
	// built.
	return reply(P.S_2_C_SACRIFICE_HEAVEN_INFO, {
		...totals(role),
		...ownPoints(role),
		box: [...boxes],
		shopInfos: Object.entries(bought).map(([id, buyNum]) => ({
			shopIndex: Number(id),
			buyNum,
		})),
	});
}

sacrifice.on(P.C_2_S_SACRIFICE_HEAVEN_INFO, record);

sacrifice.on(P.C_2_S_SACRIFICE_HEAVEN_TIME_LIST, (role) => {
	const round = sacrifice.roundOf(role);
	return reply(P.S_2_C_SACRIFICE_HEAVEN_TIME_LIST, {
		timeInfos: round ? [{ activityIdenx: indexOf(role), ...round }] : [],
	});
});

const lotOf = (type: number, id: number) =>
	text.donate.find(
		({ resourceType, value }) => resourceType === type && value === id,
	);

sacrifice.on(
	P.C_2_S_SACRIFICE_HEAVEN_ITEM_NUM,
	(role, { itemType, itemId }) => {
		const lot = lotOf(itemType, itemId);
		// Counts whole lots: 25 pieces in lots of 10 give 2. Goods that can't be donated give 0.
		return reply(P.S_2_C_SACRIFICE_HEAVEN_ITEM_NUM, {
			itemValue: lot ? Math.floor(role.amount(itemType, itemId) / lot.num) : 0,
		});
	},
);

sacrifice.on(
	P.C_2_S_SACRIFICE_HEAVEN_DONATE,
	(role, { itemType: type, itemId: id, num }) => {
		const lot = lotOf(type, id);
		// The role pays only after this check, so nothing is taken for unknown goods, an empty
		// donation or a closed contest.
		const isOpen = lot && num > 0 && sacrificeRanking.isOpen(role);
		// The client's number counts lots, not pieces: 3 lots of 10 cost 30 pieces and bring 3
		// times the lot's points.
		if (!isOpen || !role.pay({ type, id, num: num * lot.num }))
			return record(role);
		// Both additions must stay equal, or the balance and the ranking would drift apart by more
		// than what was spent.
		sacrifice.of(role).points += num * lot.point;
		sacrificeRanking.add(role, num * lot.point);
		return reply(P.S_2_C_SACRIFICE_HEAVEN_DONATE, ownPoints(role));
	},
);

sacrifice.on(P.C_2_S_SACRIFICE_HEAVEN_REWARD_BOX, (role, { box }) => {
	const { boxes } = sacrifice.of(role);
	const row = text.nation.find(({ donate }) => donate === box);
	// A box is known by its threshold, and can be claimed once. The country's total decides, so a
	// role need not have donated itself.
	if (!row || boxes.includes(box) || totalOf(role, role.country) < box)
		return record(role);
	boxes.push(box);
	role.gain(...listedGoods(row.rewards, role));
	return reply(P.S_2_C_SACRIFICE_HEAVEN_COUNTRY_REWARD_BOX, { box });
});

sacrifice.on(P.C_2_S_SACRIFICE_HEAVEN_BUY, (role, { shopIndex, num }) => {
	const state = sacrifice.of(role);
	const row = text.shop.find(({ shopId }) => shopId === shopIndex);
	// The limit covers earlier purchases too: with a limit of 5 and 3 bought, asking for 3 more
	// makes 6 and is refused.
	const buyNum = (state.bought[shopIndex] ?? 0) + num;
	// A number below 1 has to be turned away, as it would lower the count and raise the points.
	if (
		!row ||
		num < 1 ||
		buyNum > row.limitNum ||
		num * row.donate > state.points
	)
		return record(role);
	state.bought[shopIndex] = buyNum;
	state.points -= num * row.donate;
	// The row describes the reward for one purchase, so it is multiplied by the number bought.
	role.gain(...multiplied(listedGoods([row.reward], role), num));
	return reply(P.S_2_C_SACRIFICE_HEAVEN_BUY, {
		shopIndex,
		buyNum,
		sacrificeNum: state.points,
	});
});

sacrifice.on(P.C_2_S_SACRIFICE_HEAVEN_OLD_ALL_RANK, (role) => {
	const activityIdenx = indexOf(role);
	// The role's own rank is looked up in the full list, while the list sent below stops after
	// LISTED places.
	const places = sacrificeRanking.places(role);
	return [
		reply(P.S_2_C_SACRIFICE_HEAVEN_COUNTRY_OLD_ALL_RANK, totals(role)),
		reply(P.S_2_C_SACRIFICE_HEAVEN_RANK, {
			activityIdenx,
			selfRank: rankIn(places, role.id),
			selfValue: sacrificeRanking.scoreOf(role),
		}),
		reply(P.S_2_C_SACRIFICE_HEAVEN_SUB_RANK, {
			activityIdenx,
			rankInfos: places.slice(0, LISTED).map(({ rank, player, value }) => ({
				rank,
				name: player.name,
				country_id: player.country,
				value,
			})),
		}),
		reply(P.S_2_C_SACRIFICE_HEAVEN_SUB_RANK_END, { activityIdenx }),
	];
});
