/*
 * Places one guard on the floor map and turns a tap on him into a request to move the hero there.
 * initItem sets who he is and where he stands, and setStatus and upIcon then govern whether taps
 * count. The tap sends `target`, which carries both the position and the identity of the guard.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { showFaint } from "#core/look/faint";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { events } from "#framework/events";
import type { TowerMap } from "#static_data/Tables";
import { picturePath } from "#utils/picturePath";

type GuardRow = TowerMap["Object"][string];

/** A guard who is to be attacked. */
export interface GuardTarget {
	readonly x: number;
	readonly y: number;
	readonly npc_ident: number;
	readonly npc_index: number;
}

const LOCKED_TINT = 0x9a9088;

/** A guard on a floor of the tower. */
export class TowerGuardItem extends Component {
	ident = 0;

	private place = 0;
	private isOpen = true;

	/**
	 * Built on each read, so it gives the node's position at the time of the tap.
	 */
	get target(): GuardTarget {
		const { x, y } = this.node;
		return { x, y, npc_ident: this.ident, npc_index: this.place };
	}

	initItem(row: GuardRow, place: number): void {
		const { node } = this;
		this.ident = row.ident;
		this.place = place;
		node.label = String(place);
		node.position.set(row.x, row.y);
		node.part("icon", Sprite).path = picturePath(row.icon);
		node.part("name", Label).text = `${row.name} ${row.level}级`;
		node.ensure(Button).onClick(() => {
			// isOpen is tested at the tap, so setStatus and upIcon take effect without setting the
			// handler again.
			if (this.isOpen) events.emit(EventEnum.TOWER_HERO_MOVE, this.target);
		});
	}

	/** Only an open guard can be attacked. */
	setStatus(isOpen: boolean): void {
		this.isOpen = isOpen;
		// White leaves the picture's own colours as they are.
		this.node.need("icon").tint = isOpen ? 0xffffff : LOCKED_TINT;
	}

	/** Shows him beaten. */
	upIcon(): void {
		// Closes him as well, so a beaten guard no longer answers taps.
		this.isOpen = false;
		const icon = this.node.part("icon", Sprite);
		icon.grey = true;
		showFaint(icon.node);
		this.node.need("name").active = false;
		this.node.need("beaten").active = true;
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.TOWER_HERO_MOVE]: GuardTarget;
	}
}
