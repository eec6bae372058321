import { EventEnum } from "#core/enum/EventEnum";
import { listen } from "#core/view/subscriptions";
import type { Component } from "#engine/Component";

/** Runs when a horse of the role has grown, risen or come, or the stable itself has changed. */
export function onHorseChange(owner: Component, job: () => void): void {
	for (const event of [
		EventEnum.STABLE_INFO,
		EventEnum.STABLE_HORSE_INFO,
		EventEnum.STABLE_UNLOCK_HORSE,
		EventEnum.STABLE_UPGRADE_STAR,
		EventEnum.STABLE_SPEEDUP,
		EventEnum.STABLE_FEED_FORAGE,
		EventEnum.STABLE_TRAIN_HORSE,
		EventEnum.STABLE_BUY_POS,
		EventEnum.STABLE_BUFF,
	] as const)
		listen(owner, event, () => job());
}
