import { CommonConfig } from "#core/config/CommonConfig";
import { CDTimeEnum } from "#core/enum/GameEnum";
import { DISCOUNT_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { NO_WAIT_VIP, searchPrice } from "#rules/confidantRules";
import { table } from "#sandbox/content/pack";
import { Dice } from "#sandbox/Dice";
import { Feature } from "../../Feature";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { discountOf } from "../activities/discounts";
import { startWait, waitOf } from "../coolDowns";
import { bondOf, household, isBeauty, isConfidant, isWife } from "./household";

const WAIT = "bosom_friend_cd_time";
/** Seconds that each search adds to the wait, below this VIP level. */
const WAIT_A_SEARCH = 30 * 60;
/** Set in the wait that is sent, unless it must be bought off. */
const MAY_SEARCH = 1 << 31;
const ADVANCED_A_DAY = 100;

/** How likely a person is met, by grade. */
const PLAIN = [10, 5, 1, 0];
const ADVANCED = [4, 5, 4, 1];

/** Where a role has searched last, and whom it has found there. */
export const search = new Feature("search", {
	fresh: () => ({
		/** 0 until it has looked around for the first time. */
		place: 0,
		present: [] as number[],
		/** The wait has passed its limit, and must run out or be bought off. */
		isWeary: false,
	}),
	today: () => ({ talks: 0, advanced: 0 }),
});

export function dismiss(role: Role, id: number): void {
	const state = search.of(role);
	state.present = state.present.filter((other) => other !== id);
}

export function infoRecord(role: Role) {
	const { place, present, talks, advanced } = search.of(role);
	return reply(P.S_2_C_CONFIDANT_INFO, {
		placeId: place,
		cdTime: waitOf(role, WAIT) | (mustRest(role) ? 0 : MAY_SEARCH),
		talkNum: talks,
		searchNum: advanced,
		heliBook: role.amount(Kind.BREAK_BOOK),
		npc: [...present],
		surplusLookforCount: ADVANCED_A_DAY - advanced,
		confidants: household.of(role).confidants.map((ident) => {
			const { level, happy } = bondOf(role, ident);
			return { ident, level, happyLv: happy };
		}),
	});
}

search.on(P.C_2_S_CONFIDANT_INFO, (role) => {
	if (isOldEnough(role) && !search.of(role).place)
		wander(role, PLAIN, new Dice(`first search ${role.id}`));
	return infoRecord(role);
});

search.on(P.C_2_S_CONFIDANT_SEARCH, (role) => {
	if (!isOldEnough(role) || mustRest(role)) return undefined;
	if (role.saved.vip < NO_WAIT_VIP) {
		const wait = waitOf(role, WAIT) + WAIT_A_SEARCH;
		const price = table("Types").CDGold[0]?.Type[CDTimeEnum.LOOKING_SOMEONE];
		startWait(role, WAIT, wait);
		search.of(role).isWeary = wait > 60 * (price?.max ?? 0);
	}
	wander(role, PLAIN);
	return infoRecord(role);
});

search.on(P.C_2_S_CONFIDANT_ADVANCED_SEARCH, (role) => {
	const state = search.of(role);
	const discount = discountOf(role, DISCOUNT_TYPE.CONFIDANT_HIGH_TALK);
	const isPaid =
		isOldEnough(role) &&
		state.advanced < ADVANCED_A_DAY &&
		role.payGold(searchPrice(state.advanced, discount));
	if (!isPaid) return reply(P.S_2_C_CONFIDANT_ADVANCED_SEARCH, { ret: 1 });
	state.advanced++;
	wander(role, ADVANCED);
	return [
		reply(P.S_2_C_CONFIDANT_ADVANCED_SEARCH, { ret: 0 }),
		infoRecord(role),
	];
});

export const isOldEnough = (role: Role): boolean =>
	role.level >= CommonConfig.CONFIDANT_LIMIT;

const mustRest = (role: Role) =>
	search.of(role).isWeary && waitOf(role, WAIT) > 0;

/** Who begins to like him is met more often, until she is his confidant. */
const familiarity = (role: Role, id: number): number =>
	isConfidant(role, id) ? 1 : 1 + (household.of(role).bonds[id]?.level ?? 0);

/** Leads the role to another place with three to five persons. */
function wander(
	role: Role,
	weights: readonly number[],
	dice = role.game.dice,
): void {
	const state = search.of(role);
	const places = Object.values(table("Types").ConfidantScene[0]?.Type ?? {});
	const others = places.filter(({ ident }) => ident !== state.place);
	state.place = dice.pick(others)?.ident ?? 1;
	state.present = [];
	for (let left = dice.whole(3, 5); left > 0; left--) {
		const met = dice.weighted(
			Object.values(table("Women").Woman),
			({ ident, iconType }) =>
				state.present.includes(ident) || isWife(role, ident)
					? 0
					: (weights[iconType] ?? 0) * familiarity(role, ident),
		);
		if (!met) break;
		state.present.push(met.ident);
		if (isBeauty(met.ident)) bondOf(role, met.ident);
	}
}
