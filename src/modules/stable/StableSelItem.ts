/*
 * Draws one entry of the horse picker and reports a tap on it as an event that carries the horse.
 * The entry knows nothing of the stable view, which listens for that event and decides what to
 * show.
 */
import type { HorseData } from "#cache/stable/HorseData";
import { MavoPath } from "#config/MavoPath";
import { EventEnum } from "#core/enum/EventEnum";
import { showFaint } from "#core/look/faint";
import { RowFrame } from "#core/look/RowFrame";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { EffectNode } from "#engine/EffectNode";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { events } from "#framework/events";

/** The number of the picture for a horse that has nothing left to learn. */
const FINISHED = 10;

/** A horse in the picker. */
export class StableSelItem extends Component {
	show(horse: HorseData, isSelected: boolean): void {
		const { node } = this;
		const isLocked = horse.isShowLock();
		const mayUnlock = isLocked && horse.checkCanUnlock();
		// A finished horse takes the fixed picture number instead of its level, so the sprite path
		// below ends in 10 for it.
		const step = horse.isFinished ? FINISHED : horse.level;
		node.part("name", Label).text = horse.name;
		node.part("horse", EffectNode).path = horse.atlas;
		showFaint(node.need("horse"), isLocked);
		node.need("train").active = horse.isTrain;
		// One of three marks shows at a time: the lock while the horse can't be unlocked yet,
		// toUnlock once it can, and the rank for a horse that isn't locked.
		node.need("lock").active = isLocked && !mayUnlock;
		node.need("toUnlock").active = mayUnlock;
		node.need("rankSp").active = !isLocked;
		node.part("rankSp", Sprite).path = `${MavoPath.STABLE}ui_order1_${step}`;
		node.ensure(RowFrame).isChosen = isSelected;
		node
			.ensure(Button)
			.onClick(() => events.emit(EventEnum.STABEL_ON_SEL_HORSE, horse));
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.STABEL_ON_SEL_HORSE]: HorseData;
	}
}
