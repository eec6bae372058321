import type { MessageId, ReceivedRecord } from "#network/Connection";
import type { Deed } from "../../deeds";
import { Feature, type Memory } from "../../Feature";
import type { Goods } from "../../goods";
import type { Answer } from "../../Reply";
import type { Role } from "../../Role";
import { mailGoods } from "./rewards";
import { allActivities, type Round, roundOf } from "./schedule";

/** What a role is sent about an activity, where it differs from the activity's file. */
export interface Announcement {
	/** False: the activity counts as closed for this role. */
	readonly isOffered?: (role: Role) => boolean;
	/** The `value` of the day's record. */
	readonly value?: (role: Role) => number;
	/** The status word. It follows the rules. */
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
	private undrawn?: (role: Role) => readonly Goods[];
	private isDaily = false;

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

	/** Each day counts as a round of its own for what is remembered of a role. */
	everyDay(): this {
		this.isDaily = true;
		return this;
	}

	/** Names what a role has earned in a round but not drawn. It follows by letter when the next round begins. */
	postUndrawn(undrawn: (role: Role) => readonly Goods[]): this {
		this.undrawn = undrawn;
		return this;
	}

	override of(role: Role): Own & Day {
		const state: Own & Day & { round?: number } = super.of(role);
		const round = this.isDaily
			? role.game.day
			: (this.roundOf(role)?.startTime ?? state.round);
		const isOver = state.round !== undefined && state.round !== round;
		state.round = round;
		if (!isOver) return state;
		const left = this.undrawn?.(role) ?? [];
		Object.assign(state, this.start.fresh?.(role), this.start.today?.(role));
		if (left.length)
			mailGoods(
				role,
				this.title,
				"上一轮活动已结束，主公尚未领取的奖励随信奉上。",
				left,
			);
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
