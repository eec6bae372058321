/*
 * Runs a prize draw that is built twice, from the box's file and from the wheel's, each with a
 * record of its own for a role. Keys are bought with gold, a draw spends one and raises the count
 * of draws, and that count opens chests and gives the score. Handlers change the record first and
 * build the answer from it afterwards, so the client sees the new state. Chests left waiting are
 * also listed as goods for the mail.
 */
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { MOST_KEYS, priceOfKeys } from "#rules/keyPrices";
import boxFile from "../../../content/activities/SEVENSTAR_BOX.json";
import wheelFile from "../../../content/activities/SEVENSTAR_SPIN.json";
import { Feature } from "../../Feature";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { ActivityFeature } from "./ActivityFeature";
import { drop, hasBit, type Listed, listedGoods } from "./rewards";

const SCORE_A_DRAW = 10;

/** Draws from ten slots for keys. The box and the wheel differ only in their files. */
function variant({ type, info, text }: typeof boxFile | typeof wheelFile) {
	const start = info.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD;
	const feature = new ActivityFeature(type, {
		fresh: () => ({
			keys: start.times,
			bought: 0,
			draws: 0,
			/** A bit for each chest. */
			opened: 0,
			chosen: [...start.cfgList],
		}),
	});
	const slots = text.reward.map(({ reward: [weight, ...candidates] }) => ({
		weight: Number(weight),
		candidates: candidates as Listed,
	}));
	const chests = text.expend_num.map(([, draws, ...rewards]) => ({
		draws: Number(draws),
		rewards: rewards as Listed,
	}));
	const fixed = "fixedaward" in text ? text.fixedaward : [];

	function waitingChests(role: Role): number {
		const { draws, opened } = feature.of(role);
		const reached = chests.filter((chest) => chest.draws <= draws).length;
		// Relies on chests sorted by draws: the lowest `reached` bits are set and the opened ones
		// cleared. With three reached and opened = 1, 7 & ~1 = 6, so chests 1 and 2 wait.
		return ((1 << reached) - 1) & ~opened;
	}

	function record(role: Role) {
		const { keys, bought, draws, chosen } = feature.of(role);
		return reply(P.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD, {
			times: keys,
			openIndex: waitingChests(role),
			exp: draws,
			buyTimes: bought,
			integral: draws * SCORE_A_DRAW,
			cfgList: chosen,
		});
	}

	feature.announce({ records: record });

	feature.postUndrawn((role) =>
		chests.flatMap(({ rewards }, index) =>
			hasBit(waitingChests(role), index) ? listedGoods(rewards, role) : [],
		),
	);

	feature.onIf(
		P.C_2_S_ACTIVITY_ROTARY_DRAW_LOAD,
		(role, { activityType }) => activityType === type && feature.runsFor(role),
		record,
	);

	feature.on(P.C_2_S_ACTIVITY_ROTARY_DRAW_THIRD, (role) => {
		const state = feature.of(role);
		const slot = role.game.dice.weighted(slots, ({ weight }) => weight);
		if (!slot || state.keys <= 0) return record(role);
		const index1 = slots.indexOf(slot);
		const index2 = state.chosen[index1] ?? 0;
		state.keys--;
		state.draws++;
		// The slice is an empty list when the slot has no candidate at index2; then only the fixed
		// goods are gained.
		const won = slot.candidates.slice(index2, index2 + 1);
		role.gain(...listedGoods([...fixed, ...won], role));
		const integral = state.draws * SCORE_A_DRAW;
		return [
			reply(P.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD, { index1, index2, integral }),
			record(role),
		];
	});

	feature.on(P.C_2_S_ACTIVITY_ROTARY_DRAW_THIRD_CFG, (role, { posInfo }) => {
		// A choice is taken whole or not at all: each index must name a candidate of its slot.
		// Slots left out of a shorter list draw their first candidate.
		if (posInfo.every((index, slot) => slots[slot]?.candidates[index]))
			feature.of(role).chosen = [...posInfo];
		return undefined;
	});

	feature.on(P.C_2_S_ACTIVITY_ROTARY_DRAW_TIMES, (role, { times }) => {
		const state = feature.of(role);
		const prices = {
			baseGold: text.cost_golden,
			addGold: text.cost_golden_increase,
			maxGold: text.costlimit,
			curBuyTimes: state.bought,
		};
		// The range is checked before payGold, so no gold goes for a refused number of keys. The
		// price starts from the keys bought before.
		const isBought =
			times > 0 &&
			times <= MOST_KEYS &&
			role.payGold(priceOfKeys(prices, times));
		if (!isBought) return undefined;
		state.keys += times;
		state.bought += times;
		return record(role);
	});

	feature.on(P.C_2_S_ACTIVITY_ROTARY_DRAW_OPEN_CHEST, (role, { index }) => {
		const chest = chests[index];
		if (!chest || !hasBit(waitingChests(role), index)) return undefined;
		// Marked before the record is built, so the answer no longer offers this chest.
		feature.of(role).opened |= 1 << index;
		return [drop(role, chest.rewards), record(role)];
	});

	return feature;
}

export const sevenStarBox = variant(boxFile);
export const sevenStarWheel = variant(wheelFile);

/** Clients ask for both variants and keep the last answer, so the one that rests must stay silent. */
export const restingStars = new Feature("resting seven stars").on(
	P.C_2_S_ACTIVITY_ROTARY_DRAW_LOAD,
	() => undefined,
);
