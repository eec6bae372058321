import { WALLET_STATUS } from "#core/enum/BuildEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Feature } from "../Feature";
import { reply } from "../Reply";
import type { Role } from "../Role";
import { silverOf } from "./campaigns/spoils";

const { WALLET_ONE: COPPER, WALLET_TOW: GOLDEN } = WALLET_STATUS;
/** Seconds online after which each one shows, and its kind, by its place in the city. The first place covers a name. */
const ENVELOPES = [
	[5400, GOLDEN],
	[60, COPPER],
	[300, COPPER],
	[600, GOLDEN],
	[1200, COPPER],
	[1800, GOLDEN],
	[2700, COPPER],
	[3600, GOLDEN],
] as const;
const COUNT_SECONDS = 5;

/** Red envelopes in the main city for those who stay. */
export const redEnvelopes = new Feature("red envelopes", {
	today: () => ({ online: 0, opened: [] as number[] }),
});

redEnvelopes.every(COUNT_SECONDS, (game) => {
	for (const role of game.players) {
		const state = redEnvelopes.of(role);
		// The new day has others.
		if (!state.online) role.sendAll(walletOf(role));
		state.online += COUNT_SECONDS;
	}
});

redEnvelopes.onArrival((role) => walletOf(role));

redEnvelopes.on(P.C_2_S_GET_WALLET_REWARD, (role, { index: time }) => {
	const { online, opened } = redEnvelopes.of(role);
	const [, kind] = ENVELOPES.find(([due]) => due === time) ?? [];
	// The page counts by its own clock.
	const isDue = online + COUNT_SECONDS >= time && !opened.includes(time);
	if (!kind || !isDue) return undefined;
	opened.push(time);
	const reward =
		kind === GOLDEN
			? { type: Kind.GOLD, num: 5 }
			: { type: Kind.COIN, num: 2 * silverOf(role.level) };
	role.gain(reward);
	return reply(P.S_2_C_GET_WALLET_REWARD, {
		WalletReward: [{ index: time, cost_type: reward.type, value: reward.num }],
	});
});

function walletOf(role: Role) {
	const { online, opened } = redEnvelopes.of(role);
	return reply(P.S_2_C_LOAD_WALLET_INFO, {
		daily_online_time: online,
		wallet: ENVELOPES.map(([show_time, kind]) => ({
			reward_status: opened.includes(show_time) ? 0 : kind,
			show_time,
		})),
	});
}
