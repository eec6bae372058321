import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Feature } from "../../Feature";
import type { Game } from "../../Game";
import { type Reply, repliesOf, reply } from "../../Reply";
import type { Role } from "../../Role";
import { ActivityFeature, type Announcement } from "./ActivityFeature";
import {
	type Activity,
	allActivities,
	dayOf,
	midnightOf,
	type Round,
	roundOf,
	turns,
} from "./schedule";

/** These have no day's record; they send their state in one of their own. */
const OWN_RECORDS: Partial<
	Record<
		number,
		typeof P.S_2_C_FESTIVAL_STAT | typeof P.S_2_C_PAY_ACTIVITY_STATE
	>
> = {
	[ACTIVITY_TYPE.FESTIVAL]: P.S_2_C_FESTIVAL_STAT,
	[ACTIVITY_TYPE.ACCUMULATE]: P.S_2_C_PAY_ACTIVITY_STATE,
};

const CHECK_SECONDS = 5;
const CLOSED = -1;

/** Announces activities and sends their rules. What players do in one belongs to an `ActivityFeature`. */
export const activities = new Feature("activities");

/** What a role has been sent since it arrived. */
interface Sent {
	readonly day: number;
	readonly running: ReadonlySet<number>;
}

const sent = new WeakMap<Role, Sent>();

activities.onArrival((role) => {
	const before = sent.get(role);
	// What has ended while he was away is told, too.
	if (before) sent.set(role, { ...before, day: 0 });
	return newsOf(role);
});

activities.every(CHECK_SECONDS, tellNews);

activities.code("TURN", (game) => {
	const state = turns.ofAll(game);
	state.areSwapped = !state.areSwapped;
	tellNews(game);
});

function tellNews({ players }: Game): void {
	for (const role of players) role.sendAll(newsOf(role));
}

activities.on(P.C_2_S_ACTIVITY_INFO, (role, { activityType }) => {
	const activity = allActivities.get(activityType);
	const round = offeredRound(activityType, role);
	if (!activity || !round) return undefined;
	return [
		reply(P.S_2_C_ACTIVITY_INFO, {
			activityType,
			index: 0,
			...round,
			activityInfo: textOf(activity),
		}),
		...statusRecord(role, activityType),
		...repliesOf(announcementOf(activityType, role).records?.(role)),
	];
});

/** The activity's status word as a message; none if it has no such word. */
export function statusRecord(role: Role, activity_type: number): Reply[] {
	const status_info = statusOf(activity_type, role);
	if (status_info === undefined) return [];
	return [reply(P.S_2_C_ACTIVITY_STATUS_INFO, { activity_type, status_info })];
}

const statusOf = (type: number, role: Role) =>
	announcementOf(type, role).status?.(role) ??
	allActivities.get(type)?.info.status_info;

function announcementOf(type: number, { game }: Role): Announcement {
	for (const feature of game.features)
		if (feature instanceof ActivityFeature && feature.type === type)
			return feature.announcement;
	return {};
}

function offeredRound(type: number, role: Role): Round | undefined {
	const round = roundOf(type, role);
	return round && (announcementOf(type, role).isOffered?.(role) ?? true)
		? round
		: undefined;
}

/** What has begun or ended since the last time. On a new day everything is announced again, since rules hold dates. */
function newsOf(role: Role): Reply[] {
	const { day } = role.game;
	const before = sent.get(role);
	const running = new Set(
		[...allActivities.keys()].filter((type) => offeredRound(type, role)),
	);
	sent.set(role, { day, running });
	const ended = [...(before?.running ?? [])].filter((t) => !running.has(t));
	const begun = [...running].filter(
		(type) => before?.day !== day || !before.running.has(type),
	);
	return [...ended, ...begun].map((type) => dayRecord(type, role));
}

/** Whether the activity runs for the role, and until when. */
export function dayRecord(type: number, role: Role): Reply {
	const round = offeredRound(type, role);
	const own = OWN_RECORDS[type];
	if (own) return reply(own, { state: round ? 1 : 0 });
	const { name = "", info } = allActivities.get(type) ?? {};
	return reply(P.S_2_C_ACTIVITY_DAY, {
		activityType: type,
		value: round
			? (announcementOf(type, role).value?.(role) ?? info?.value ?? 0)
			: CLOSED,
		...(round ?? { startTime: 0, endTime: 0 }),
		activityName: name,
	});
}

/** What a server sends whose operator closes an activity at once. */
export const closingOf = (activityType: number): Reply =>
	reply(P.S_2_C_ACTIVITY_DAY, {
		activityType,
		value: CLOSED,
		startTime: 0,
		endTime: 0,
		activityName: allActivities.get(activityType)?.name ?? "",
	});

/** The rules as JSON, with today's dates in them. */
function textOf({ text }: Activity): string {
	const today = midnightOf(dayOf(clock.serverUTCTime));
	const { date } = clock;
	const month = date.getFullYear() * 100 + date.getMonth() + 1;
	const days = new Date(date.getFullYear(), date.getMonth() + 1, 0).getDate();
	const rules = JSON.stringify(text ?? {})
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
