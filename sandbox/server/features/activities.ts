import { ACTIVITY_TYPE as Type } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol } from "#network/protocol/ProtocolBase";
import { Feature } from "../Feature";
import { type Reply, reply } from "../Reply";
import type { Role } from "../Role";

/** What runs for some days, as its file tells. */
interface Activity {
	readonly type: number;
	readonly name: string;
	/** 0: it is not run. */
	readonly days: number;
	readonly opensAtLevel: number;
	/** It takes turns with the activity of that file. */
	readonly after?: string;
	/** State that a role begins with: of the day's record, of the status word, and of records by their names. */
	readonly info: {
		readonly value?: number;
		readonly status_info?: number;
		readonly [record: string]: unknown;
	};
	readonly text: unknown;
}

const files = import.meta.glob<Activity>("../../content/activities/*.json", {
	eager: true,
	import: "default",
});
const nameOf = (path: string) => path.replace(/.*\/|\.json/g, "");

/** Activities by the names of their types. */
const known = new Map(
	Object.entries(files).map(([path, activity]) => [nameOf(path), activity]),
);
const byType = new Map([...known.values()].map((one) => [one.type, one]));

/** They open a window by themselves in the middle of the city, and nobody has built it yet. */
const LATER: readonly number[] = [Type.PATFACE, Type.VIP_MANAGEMENT];
/** These have no day's record; they tell their state in one of their own. */
const OWN_RECORDS = {
	[Type.FESTIVAL]: Protocol.S_2_C_FESTIVAL_STAT,
	[Type.ACCUMULATE]: Protocol.S_2_C_PAY_ACTIVITY_STATE,
} as const;

const DAY = 86_400;
const CHECK_SECONDS = 5;
const CLOSED = -1;

/** Tells roles which activities run, and their rules. What players do in them belongs to features of their own. */
export const activities = new Feature("activities");

/** When each activity that a role was told of has begun, by type. */
const told = new WeakMap<Role, Map<number, number>>();

activities.onArrival((role) => {
	told.delete(role);
	return newsOf(role);
});

activities.every(CHECK_SECONDS, (game) => {
	for (const role of game.players) role.tell(newsOf(role));
});

activities.on(Protocol.C_2_S_ACTIVITY_INFO, (role, { activityType }) => {
	const activity = byType.get(activityType);
	const time = activity && timeOf(activity, role);
	if (!activity || !time) return undefined;
	const { status_info } = activity.info;
	const rules = reply(Protocol.S_2_C_ACTIVITY_INFO, {
		activityType,
		index: 0,
		...time,
		activityInfo: textOf(activity),
	});
	return status_info === undefined
		? rules
		: [
				rules,
				reply(Protocol.S_2_C_ACTIVITY_STATUS_INFO, {
					activity_type: activityType,
					status_info,
				}),
			];
});

/** What has begun or ended since the role heard of activities. */
function newsOf(role: Role): Reply[] {
	const before = told.get(role) ?? new Map<number, number>();
	const now = new Map<number, number>();
	for (const activity of byType.values()) {
		const time = timeOf(activity, role);
		if (time) now.set(activity.type, time.startTime);
	}
	told.set(role, now);
	const ended = [...before.keys()].filter((type) => !now.has(type));
	const begun = [...now].filter(([type, start]) => before.get(type) !== start);
	return [
		...ended.map((type) => recordOf(type, role, CLOSED)),
		...begun.map(([type]) => recordOf(type, role)),
	];
}

function recordOf(
	type: number,
	role: Role,
	value = byType.get(type)?.info.value ?? 0,
): Reply {
	const activity = byType.get(type);
	const isRunning = value !== CLOSED;
	if (type in OWN_RECORDS)
		return reply(OWN_RECORDS[type as keyof typeof OWN_RECORDS], {
			state: isRunning ? 1 : 0,
		});
	return reply(Protocol.S_2_C_ACTIVITY_DAY, {
		activityType: type,
		value,
		...((activity && timeOf(activity, role)) ?? { startTime: 0, endTime: 0 }),
		activityName: activity?.name ?? "",
	});
}

/** From when until when the activity runs for the role; nothing when it doesn't. */
function timeOf(activity: Activity, role: Role) {
	const { days, type, opensAtLevel } = activity;
	if (!days || role.level < opensAtLevel || LATER.includes(type)) return;
	const today = dayOf(clock.serverUTCTime);
	const { rest, wait } = turnsOf(activity);
	const round = today - (today % (days + rest));
	const isOwn = type === Type.SEVENSTAR_LOGIN;
	const first = isOwn ? dayOf(role.saved.createTime) : round + wait;
	return first <= today && today < first + days
		? { startTime: midnightOf(first), endTime: midnightOf(first + days) }
		: undefined;
}

/** Days that others have between two turns of the activity, and how many of them come first. */
function turnsOf({ after, type }: Activity) {
	const leader = after ? (known.get(after)?.days ?? 0) : 0;
	const followers = [...known.values()].filter(
		(one) => one.after && known.get(one.after)?.type === type,
	);
	const rest = leader || Math.max(0, ...followers.map(({ days }) => days));
	return { rest, wait: leader };
}

/** Days since 1970 by the local calendar. */
function dayOf(seconds: number): number {
	const date = new Date(seconds * 1000);
	const [year, month, day] = [
		date.getFullYear(),
		date.getMonth(),
		date.getDate(),
	];
	return Date.UTC(year, month, day) / (DAY * 1000);
}

/** When that day begins here, in server seconds. */
const midnightOf = (day: number): number =>
	new Date(1970, 0, 1 + day).getTime() / 1000;

/** The rules as JSON, with today's dates in them. */
function textOf({ text }: Activity): string {
	const today = midnightOf(dayOf(clock.serverUTCTime));
	const { date } = clock;
	const month = date.getFullYear() * 100 + date.getMonth() + 1;
	const days = new Date(date.getFullYear(), date.getMonth() + 1, 0).getDate();
	const rules = JSON.stringify(text ?? {})
		.replaceAll("{host}/images/", "/res/images/")
		.replaceAll("{host}", "/operator")
		.replace(/\{today\+(\d+)\}/g, (_, after) => String(today + Number(after)));
	const filled = JSON.parse(rules);
	const monthly = filled["{month}"];
	if (Array.isArray(monthly)) {
		delete filled["{month}"];
		filled[month] = monthly.slice(0, days);
	}
	return JSON.stringify(filled);
}
