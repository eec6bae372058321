/*
 * Keeps the days of the month that a role has signed and gives the reward for each new one.
 * Handlers and the mask reach the list through signedDays, which empties it when the month has
 * changed.
 */
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import file from "../../../content/activities/NEW_SIGN.json";
import { goodsOf } from "../../goods";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { ActivityFeature } from "./ActivityFeature";

const { sginDay, vipGold, vipLv, "{month}": REWARDS } = file.text;

/** A reward for each day of the month; VIPs may make up missed days for gold. */
export const signIn = new ActivityFeature(ACTIVITY_TYPE.NEW_SIGN, {
	fresh: () => ({ month: 0, signed: [] as number[] }),
});

// A few days were missed, no more than one make-up signs.
signIn.past((role) => {
	// Leaves out 4, 13 and 22: on the 20th, the days 4 and 13 are still open.
	signedDays(role).push(...earlierDays().filter((day) => day % 9 !== 4));
});

function record(role: Role) {
	const { date } = clock;
	return reply(P.S_2_C_LOAD_ACTIVITY_SIGN_INFO, {
		year: date.getFullYear(),
		month: date.getMonth() + 1,
		day: date.getDate(),
		last_sign_day: Math.max(0, ...signedDays(role)),
		sign_info: maskOf(role),
	});
}

signIn.on(P.C_2_S_LOAD_ACTIVITY_SIGN_INFO, record);

signIn.on(P.C_2_S_ACTIVITY_SIGN_IN, (role, { is_resign }) => {
	const signed = signedDays(role);
	// Signed days fall out before the cut, so a make-up takes the earliest missed days. A repeated
	// request for today leaves an empty list and gains nothing.
	const days = (is_resign ? earlierDays() : [clock.date.getDate()])
		.filter((day) => !signed.includes(day))
		.slice(0, sginDay);
	if (
		is_resign &&
		(role.saved.vip < vipLv || !role.payGold(vipGold * days.length))
	)
		return undefined;
	for (const day of days) {
		const [costType = 0, value = 0, doubledFrom = 0] = REWARDS[day - 1] ?? [];
		const goods = goodsOf([{ costType, value }]);
		role.gain(...goods, ...(role.saved.vip >= doubledFrom ? goods : []));
		signed.push(day);
	}
	return reply(P.S_2_C_ACTIVITY_SIGN_IN, {
		is_resign,
		sign_info: maskOf(role),
	});
});

/** The days of this month that the role has signed. */
function signedDays(role: Role): number[] {
	const state = signIn.of(role);
	const month = Math.floor(role.game.day / 100);
	if (state.month !== month) Object.assign(state, { month, signed: [] });
	// Callers push into this array, so it must be the stored one and not a copy.
	return state.signed;
}

const earlierDays = () =>
	Array.from({ length: clock.date.getDate() - 1 }, (_, i) => i + 1);

/**
 * Day 1 is bit 0: days 1 and 3 give 1 | 4 = 5.
 */
const maskOf = (role: Role) =>
	signedDays(role).reduce((mask, day) => mask | (1 << (day - 1)), 0);
