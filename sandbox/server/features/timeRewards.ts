import { CommonConfig } from "#core/config/CommonConfig";
import {
	REWARD_DIALOG_TYPE as Reward,
	SEVEN_LOGIN_REWARD,
} from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { LAST_ONLINE, offlineAmount } from "#rules/timeRewardRules";
import { table } from "#sandbox/content/pack";
import week from "../../content/activities/SEVENSTAR_LOGIN.json";
import { Feature } from "../Feature";
import { goodsOf } from "../goods";
import { type Answer, reply } from "../Reply";
import type { Role } from "../Role";

const { HOUR } = CommonConfig;
/** A player who goes without a word was seen last within this time. */
const WATCH_SECONDS = 30;
const LONGEST_ABSENCE = 24;
/** Ready accounts come back after so many hours. */
const NIGHT = 8;

/** Rewards for staying, for having been away, for coming back day after day. */
export const timeRewards = new Feature("time rewards", {
	fresh: () => ({
		/** The next reward for staying, the seconds that count for it, and since when more are added. */
		online: 1,
		stayed: 0,
		since: 0,
		seen: 0,
		/** Hours away that are not rewarded yet. */
		away: 0,
		/** Days with a log-in, the last one, and rewards taken for them. */
		days: 0,
		lastDay: 0,
		taken: 0,
		/** Rewards of the first week that were taken, from day 1 on. */
		week: [] as number[],
	}),
});

timeRewards.past((role) => {
	timeRewards.of(role).away = NIGHT;
});

timeRewards.every(WATCH_SECONDS, (game) => {
	for (const role of game.players)
		timeRewards.of(role).seen = clock.serverUTCTime;
});

timeRewards.onArrival((role) => {
	const state = timeRewards.of(role);
	const now = clock.serverUTCTime;
	const { seen, since } = state;
	if (seen) {
		state.stayed += Math.max(0, seen - since);
		// The computer's clock may have been set back.
		const hours = Math.max(0, Math.floor((now - seen) / HOUR));
		state.away = Math.min(state.away + hours, LONGEST_ABSENCE);
	}
	state.since = state.seen = now;
	countDay(role);
	return [onlineIndex(role), offlineIndex(role), onceIndex(role), weekOf(role)]
		.filter((answer) => answer !== undefined)
		.flat();
});

// Whoever stays past midnight has come back on the new day too.
timeRewards.every(1, (game) => {
	for (const role of game.players)
		if (countDay(role)) role.sendAll([daysOf(role), weekOf(role)]);
});

/** Returns whether the day is a new one. */
function countDay(role: Role): boolean {
	const state = timeRewards.of(role);
	const { day } = role.game;
	if (state.lastDay === day) return false;
	state.days++;
	state.lastDay = day;
	return true;
}

timeRewards.on(P.C_2_S_ONLINE_REWARD_INDEX, (role) =>
	[onlineIndex(role), offlineIndex(role)].filter(
		(answer) => answer !== undefined,
	),
);
// Without a next one the client still wants to know that the last one is taken.
timeRewards.on(
	P.C_2_S_ONLINE_REWARD_BETA_INDEX,
	(role) => onceIndex(role) ?? daysOf(role),
);
timeRewards.on(P.C_2_S_ACTIVITY_DAILY_NEW_LOGIN_INFO, (role) => daysOf(role));

timeRewards.on(P.C_2_S_ONLINE_REWARD, (role, { rewardType }) =>
	draws[rewardType]?.(role),
);

timeRewards.on(P.C_2_S_GET_SEVEN_DAYS_LOGIN_REWARD, (role, { day }) => {
	const state = timeRewards.of(role);
	const reward = Object.values(week.text)[day - 1];
	if (!reward || day > state.days || state.week.includes(day)) return undefined;
	state.week.push(day);
	const { costType: type, value: id, num } = reward;
	role.gain({ type, id, num });
	return [reply(P.S_2_C_GET_SEVEN_DAYS_LOGIN_REWARD, { day }), weekOf(role)];
});

/** How the reward of each kind is drawn. */
const draws: Readonly<Record<number, (role: Role) => Answer>> = {
	[Reward.ONLINE]: (role) => {
		const state = timeRewards.of(role);
		const row = table("OnlineReward").Online[state.online];
		if (!row || secondsLeft(role) > WATCH_SECONDS) return undefined;
		Object.assign(state, {
			online: state.online + 1,
			stayed: 0,
			since: clock.serverUTCTime,
		});
		role.gain(...goodsOf(row.Reward, role.level));
		return granted(Reward.ONLINE, row.ident);
	},
	[Reward.OFFLINE]: (role) => {
		const state = timeRewards.of(role);
		const row = offlineRow(role);
		if (!row || !state.away) return undefined;
		const { away } = state;
		state.away = 0;
		for (const { type, num } of goodsOf(row.Reward))
			role.gain({ type, num: offlineAmount(num, away, role.level) });
		return granted(Reward.OFFLINE, row.ident);
	},
	[Reward.ONCE]: (role) => {
		const state = timeRewards.of(role);
		const row = table("OnlineReward").SevenDay[state.taken + 1];
		if (!row || state.taken >= state.days) return undefined;
		state.taken++;
		role.gain(...goodsOf(row.Reward, role.level));
		return granted(Reward.ONCE, row.ident);
	},
};

const granted = (rewardType: number, ident: number) =>
	reply(P.S_2_C_ONLINE_REWARD_OK, { rewardType, ident });

const waiting = (rewardType: number, ident: number, leaveTime: number) =>
	reply(P.S_2_C_ONLINE_REWARD_INDEX, { rewardType, ident, leaveTime });

/** Seconds that the role must still stay. */
function secondsLeft(role: Role): number {
	const { online, stayed, since } = timeRewards.of(role);
	const needed = table("OnlineReward").Online[online]?.time ?? 0;
	return Math.max(0, needed - stayed - (clock.serverUTCTime - since));
}

function onlineIndex(role: Role) {
	const { online } = timeRewards.of(role);
	if (online > LAST_ONLINE) return undefined;
	return waiting(Reward.ONLINE, online, secondsLeft(role));
}

const offlineRow = ({ level }: Role) =>
	Object.values(table("OnlineReward").Offline).findLast(
		(row) => row.level <= level,
	);

function offlineIndex(role: Role) {
	const { away } = timeRewards.of(role);
	const row = offlineRow(role);
	return row && away ? waiting(Reward.OFFLINE, row.ident, away) : undefined;
}

function onceIndex(role: Role) {
	const next = timeRewards.of(role).taken + 1;
	return table("OnlineReward").SevenDay[next]
		? waiting(Reward.ONCE, next, 0)
		: undefined;
}

function daysOf(role: Role) {
	const { days: loginDay, taken: count } = timeRewards.of(role);
	return reply(P.S_2_C_ACTIVITY_NEW_LOGIN_DAY_INFO, { loginDay, count });
}

function weekOf(role: Role) {
	const { days, week: taken } = timeRewards.of(role);
	const { CAN_GET, GOT, CAN_NOT_GET } = SEVEN_LOGIN_REWARD;
	return reply(P.S_2_C_SEVEN_DAYS_LOGIN_REWARD_INFO, {
		dayData: Object.keys(week.text).map((_, i) => {
			const day = i + 1;
			const stat = taken.includes(day)
				? GOT
				: day <= days
					? CAN_GET
					: CAN_NOT_GET;
			return { day, stat };
		}),
	});
}
