import { CommonConfig } from "#core/config/CommonConfig";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Feature } from "../../Feature";
import type { Role } from "../../Role";

/** What runs for some days, as its file in `content/activities/` says. */
export interface Activity {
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

/** One run of an activity, in server seconds. */
export interface Round {
	readonly startTime: number;
	readonly endTime: number;
}

const { DAY } = CommonConfig;

const files = import.meta.glob<Activity>("../../../content/activities/*.json", {
	eager: true,
	import: "default",
});

/** Activities by the names of their types. */
const byName = new Map(
	Object.entries(files).map(([path, activity]) => [
		path.replace(/.*\/|\.json/g, ""),
		activity,
	]),
);

export const allActivities: ReadonlyMap<number, Activity> = new Map(
	[...byName.values()].map((activity) => [activity.type, activity]),
);

/** Which of two activities that take turns comes first. */
export const turns = new Feature("turns of activities", {
	shared: () => ({ areSwapped: false }),
});

/** The round that runs for the role now. Rounds count from the day on which the role was made. */
export function roundOf(type: number, role: Role): Round | undefined {
	const activity = allActivities.get(type);
	if (!activity?.days || role.level < activity.opensAtLevel) return undefined;
	const { days } = activity;
	const { rest, wait } = turnsOf(activity);
	const before = turns.ofAll(role.game).areSwapped ? rest - wait : wait;
	const today = dayOf(clock.serverUTCTime);
	const born = dayOf(role.saved.createTime);
	const runsOnce = type === ACTIVITY_TYPE.SEVENSTAR_LOGIN;
	const first = runsOnce
		? born
		: today - ((today - born) % (days + rest)) + before;
	return first <= today && today < first + days
		? { startTime: midnightOf(first), endTime: midnightOf(first + days) }
		: undefined;
}

/** Days that others have between two turns of the activity, and how many of them come first. */
function turnsOf({ after, type }: Activity) {
	const leader = after ? (byName.get(after)?.days ?? 0) : 0;
	const followers = [...byName.values()].filter(
		(one) => one.after && byName.get(one.after)?.type === type,
	);
	const rest = leader || Math.max(0, ...followers.map(({ days }) => days));
	return { rest, wait: leader };
}

/** Days since 1970 by the local calendar. */
export function dayOf(seconds: number): number {
	const date = new Date(seconds * 1000);
	const utc = Date.UTC(date.getFullYear(), date.getMonth(), date.getDate());
	return utc / (DAY * 1000);
}

/** When that day begins here, in server seconds. */
export const midnightOf = (day: number): number =>
	new Date(1970, 0, 1 + day).getTime() / 1000;
