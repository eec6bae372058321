import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { events } from "#framework/events";

/** Of sworn brothers the server tells only whoever has some, so nothing waits for them. */
const NEEDED: readonly number[] = [
	CommonConfig.COMPUTE_FIGHT_EFFECT_FRIEND,
	CommonConfig.COMPUTE_FIGHT_EFFECT_MEDAL,
	CommonConfig.COMPUTE_FIGHT_EFFECT_TECH,
	CommonConfig.COMPUTE_FIGHT_EFFECT_SOUL,
	CommonConfig.COMPUTE_FIGHT_EFFECT_OFFICER,
	CommonConfig.COMPUTE_FIGHT_EFFECT_STABLE,
	CommonConfig.COMPUTE_FIGHT_EFFECT_CITY_SKIN,
	CommonConfig.COMPUTE_FIGHT_EFFECT_BOOK,
];
const PANEL_Y = -150;
/** Milliseconds in which all comes that was there before the log-in, also on a slow line. */
const LOGGING_IN = 15_000;

/** Contributors that lower levels do without. */
const NEEDED_FROM: readonly (readonly [contributor: number, level: number])[] =
	[
		[CommonConfig.COMPUTE_FIGHT_EFFECT_FRIEND, CommonConfig.FRIEND_OPEN_LEVEL],
		[
			CommonConfig.COMPUTE_FIGHT_EFFECT_SOUL,
			CommonConfig.GENERAL_SOUL_OPEN_LEVEL,
		],
		[CommonConfig.COMPUTE_FIGHT_EFFECT_STABLE, CommonConfig.STABLE_LIMIT],
	];

/** The role's total fight power, which may be shown once everything that adds to it has arrived. */
export class FightForce {
	/** What the player saw last. */
	shown = 0;
	private readonly arrived = new Set<number>();
	/** What the role's level has done without. */
	private readonly spared = new Set<number>();
	private firstCame = 0;

	/** What comes for the first time now is new to the server, too. */
	get isSettled(): boolean {
		return clock.now - this.firstCame > LOGGING_IN;
	}

	/** A contributor's data are there; false when they were before. */
	mark(contributor: number): boolean {
		const isFirst = !this.arrived.has(contributor);
		if (!this.arrived.size) this.firstCame = clock.now;
		this.arrived.add(contributor);
		return isFirst;
	}

	clear(): void {
		this.shown = 0;
		this.arrived.clear();
		this.spared.clear();
	}

	/** Level 0 is that of a role whose city is still to come. */
	canCompute(level: number): boolean {
		if (!level) return false;
		for (const [contributor, from] of NEEDED_FROM)
			if (level < from) this.spared.add(contributor);
		return NEEDED.every((one) => this.arrived.has(one) || this.spared.has(one));
	}

	/** Shows a change and tells whoever listens. */
	change(power: number, height = PANEL_Y): void {
		if (!app.role.canComputeFight() || power === this.shown) return;
		const before = this.shown;
		app.role.battle.afterReplay(
			() => void app.ui.showChangeFightForce(before, power, height),
		);
		this.correct(power);
	}

	/** Takes a total in which the player has no part. */
	correct(power: number): void {
		if (power === this.shown) return;
		this.shown = power;
		if (app.server.inH5Sdk) void app.parentPage.reportPlayerInfo();
		events.emit(EventEnum.GENERAL_POWER_UPGRADE, power);
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.GENERAL_POWER_UPGRADE]: number;
	}
}
