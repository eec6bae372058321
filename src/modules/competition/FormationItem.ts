import { GeneralHead } from "#core/common/GeneralHead";
import { EventEnum } from "#core/enum/EventEnum";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Draggable } from "#engine/Draggable";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import type { FormationGenaralLoc } from "#network/protocol/competition";
import type { RecordOf } from "#network/protocol/RecordType";

export type FormationLocation = RecordOf<typeof FormationGenaralLoc>;

/** Tells whoever drags a slot's general where he stands. */
export class FormationGeneralDrag extends Draggable {
	data: FormationLocation | null = null;
}

/** One slot of a formation's grid. Generals who are dragged out of a list can be dropped on it. */
export class FormationItem extends Component {
	/** An empty slot still shows its ground. */
	alwaysShowBg = false;

	private slot = 0;
	private location?: FormationLocation;

	get index(): number {
		return this.slot;
	}

	init(index: number, click?: (location: FormationLocation) => void): void {
		this.slot = index;
		this.node
			.ensure(Button)
			.onClick(() => this.location && click?.(this.location));
	}

	override onLoad(): void {
		listen(this, EventEnum.CROSSBATTLE_ON_LIST_GENERAL_DRAG, ({ e, fun }) => {
			if (this.node.coversWorld(e.point)) fun(this.slot);
		});
	}

	/** Without a location the slot is empty; a click still passes the last one. */
	refresh(location?: FormationLocation): void {
		const head = this.node.part("bg/icon", GeneralHead);
		this.node.need("bg").active = this.alwaysShowBg || location !== undefined;
		head.node.active = location !== undefined;
		if (!location) return;
		this.location = location;
		if (!app.staticData.general.getItemById(location.general_id)) return;
		head.show(location.general_id);
		head.node.ensure(FormationGeneralDrag).data = location;
	}

	updateGeneralName(name: string): void {
		this.node.part("bg/icon/name", Label).text = name;
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.CROSSBATTLE_ON_LIST_GENERAL_DRAG]: {
			readonly e: {
				readonly point: { readonly x: number; readonly y: number };
			};
			readonly fun: (index: number) => void;
		};
	}
}
