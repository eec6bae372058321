import type { MessageId, ReceivedRecord } from "#network/Connection";
import type { Deed } from "../../deeds";
import { Feature, type Memory } from "../../Feature";
import type { Answer } from "../../Reply";
import type { Role } from "../../Role";
import { allActivities, type Round, roundOf } from "./schedule";

/** What a role is sent about an activity, where it differs from the activity's file. */
export interface Announcement {
	/** False: the activity counts as closed for this role. */
	readonly isOffered?: (role: Role) => boolean;
	/** The `value` of the day's record. */
	readonly value?: (role: Role) => number;
	/** The status word. It follows the rules, and goes out again whenever it has changed. */
	readonly status?: (role: Role) => number;
	/** Further records that follow the rules. */
	readonly records?: (role: Role) => Answer;
}

/**
 * What players do in one activity. A role's state begins anew with each round,
 * and requests and deeds reach the feature only while a round runs.
 */
export class ActivityFeature<
	Own extends object = object,
	Day extends object = object,
	Shared extends object = object,
> extends Feature<Own, Day, Shared> {
	announcement: Announcement = {};

	constructor(
		/** An `ACTIVITY_TYPE`. */
		readonly type: number,
		private readonly start: Memory<Own, Day, Shared> = {},
	) {
		super(`activity ${type}`, start);
	}

	/** The activity's name, as players read it. */
	get title(): string {
		return allActivities.get(this.type)?.name ?? "";
	}

	roundOf(role: Role): Round | undefined {
		return roundOf(this.type, role);
	}

	runsFor(role: Role): boolean {
		return this.roundOf(role) !== undefined;
	}

	announce(announcement: Announcement): this {
		this.announcement = announcement;
		return this;
	}

	override of(role: Role): Own & Day {
		const state: Own & Day & { round?: number } = super.of(role);
		const round = this.roundOf(role)?.startTime ?? state.round;
		if (state.round !== undefined && state.round !== round)
			Object.assign(state, this.start.fresh?.(role), this.start.today?.(role));
		state.round = round;
		return state;
	}

	override on<Id extends MessageId>(
		id: Id,
		handler: (role: Role, record: ReceivedRecord<Id>) => Answer,
	): this {
		return this.onIf(id, (role) => this.runsFor(role), handler);
	}

	override onDeed(
		deed: Deed,
		job: (role: Role, times: number) => Answer,
	): this {
		return super.onDeed(deed, (role, times) =>
			this.runsFor(role) ? job(role, times) : undefined,
		);
	}
}
