import { CommonConfig as C } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";

const CONTRIBUTORS = 9;
const PANEL_Y = -150;

/** Contributors that lower levels do without. */
const NEEDED_FROM: readonly (readonly [contributor: number, level: number])[] =
	[
		[C.COMPUTE_FIGHT_EFFECT_FRIEND, C.FRIEND_OPEN_LEVEL],
		[C.COMPUTE_FIGHT_EFFECT_SWORN, C.GENERAL_SWORN_OPEN_LEVEL],
		[C.COMPUTE_FIGHT_EFFECT_SOUL, C.GENERAL_SOUL_OPEN_LEVEL],
		[C.COMPUTE_FIGHT_EFFECT_STABLE, C.STABLE_LIMIT],
	];

/** The role's total fight power, which may be shown once everything that adds to it has arrived. */
export class FightForce {
	/** What the player saw last. */
	shown = 0;
	private readonly arrived = new Set<number>([C.COMPUTE_FIGHT_EFFECT_SWORN]);

	/** A contributor's data are there. */
	mark(contributor: number): void {
		this.arrived.add(contributor);
	}

	clear(): void {
		this.shown = 0;
		this.arrived.clear();
		this.mark(C.COMPUTE_FIGHT_EFFECT_SWORN);
	}

	canCompute(level: number): boolean {
		for (const [contributor, from] of NEEDED_FROM)
			if (level < from) this.mark(contributor);
		return this.arrived.size === CONTRIBUTORS;
	}

	/** Shows a change and tells whoever listens. */
	change(power: number, height = PANEL_Y): void {
		if (!app.role.canComputeFight() || power === this.shown) return;
		const before = this.shown;
		app.role.battle.afterReplay(
			() => void app.ui.showChangeFightForce(before, power, height),
		);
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
