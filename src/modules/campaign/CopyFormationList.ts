/*
 * Lists the role's formations and marks the one that fights. A tap only sends a request; the mark
 * moves when the change event comes and the role's default formation differs from `chosen`. The
 * callback follows the mark, so whoever sets it hears of agreed changes and not of taps.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { describeFormation } from "#modules/general/formation/GeneralFormationItem";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";

/** The role's formations; a tap makes one the formation that fights. */
export class CopyFormationList extends Component {
	item: Element | null = null;
	/** Called when the server has agreed to another formation. */
	changeFormationCallback: ((id: number) => void) | null = null;

	private readonly items = new Map<number, SceneNode>();
	private chosen = 0;

	override onLoad(): void {
		const { formationList, defaultID } = app.role.formation;
		for (const formation of formationList.values()) {
			// Without a prefab the list stays empty, but the listener below is still set up.
			if (!this.item) break;
			const { formation_id } = formation;
			const { name, icon } = describeFormation(formation);
			const item = this.node.addChild(instantiate(this.item));
			item.label = `formation_${formation_id}`;
			item.part("icon", Sprite).path = icon;
			item.part("name", Label).text = name;
			item.ensure(Button).onClick(() => {
				if (formation_id !== this.chosen)
					send(P.C_2_S_SET_DEFAULTFORMATION, { formation_id });
			});
			this.items.set(formation_id, item);
		}
		this.mark(defaultID);
		listen(this, EventEnum.GENERAL_FORMATION_GENERAL_CHANGE, () => {
			const id = app.role.formation.defaultID;
			// The event can come while the default is still the same; the callback must stay
			// silent then. With 1 chosen, a default of 3 marks 3 and calls back with 3.
			if (id === this.chosen) return;
			this.mark(id);
			this.changeFormationCallback?.(id);
		});
	}

	private mark(chosen: number): void {
		this.chosen = chosen;
		for (const [id, item] of this.items)
			item.need("selected").active = id === chosen;
	}
}
