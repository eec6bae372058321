/*
 * Draws the selected formation with the confidants on its places, and turns taps, double taps and
 * drags into requests. Apart from the automatic placing, each edit ends in `assign`, which sends
 * the complete placement and leaves the cache alone; events and the server's reply then cause a
 * redraw. The state is spread over three owners: the chosen place lives here, the selected
 * confidant in the list component, and the selected formation in `app.role.formation`.
 */
import type { ConfidantData } from "#cache/confidant/ConfidantData";
import type { BeautyFormationData } from "#cache/Formation";
import { EventEnum } from "#core/enum/EventEnum";
import { PushButton } from "#core/look/PushButton";
import { onTaps, partOf } from "#core/view/lookup";
import { listen, receive } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { DoubleTap } from "#engine/DoubleTap";
import { type Drag, Draggable } from "#engine/Draggable";
import { RecyclingList } from "#engine/RecyclingList";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import {
	carrying,
	drawHeading,
	isOpen,
	markPlace,
	type Place,
	placesOf,
} from "./field";
import { GeneralBeautyListUI } from "./GeneralBeautyListUI";
import {
	drawFace,
	GeneralFormationBeautyItem,
} from "./GeneralFormationBeautyItem";
import { GeneralFormationItem } from "./GeneralFormationItem";

/** Puts confidants on the places of the role's formations, where they support the generals. */
export class GeneralBeautyFormationUI extends Component {
	/** The chosen place; it stays when another formation is selected. */
	private chosen = 0;

	override onLoad(): void {
		// The list offers no drag for rows it draws while this is unset.
		this.beauties.dragOf = (beauty) => this.dragOf(beauty);
		this.beauties.onSelect(() => this.drawButton());
		onTaps(this.node, {
			btnFormate: () => this.moveSelected(),
			btnAuto: () => {
				const formation_id = this.formation?.formation_id;
				if (formation_id)
					send(P.C_2_S_AUTO_BOSOM_FRIEND_BATTLE, { formation_id });
			},
		});
		for (const event of [
			EventEnum.GENERAL_FORMATION_ITEM_SELECT,
			EventEnum.GENERAL_BEAUTY_FORMATION_BATTLE,
		])
			listen(this, event, () => this.draw());
		receive(this, P.S_2_C_LOAD_ALL_BOSOM_FRIEND_BATTLE, () => this.draw());
	}

	/**
	 * Draws are skipped while the node is inactive, so showing it again has to catch up.
	 */
	override onEnable(): void {
		this.draw();
	}

	private get formation(): BeautyFormationData | undefined {
		const { beautyFormationList, selectId } = app.role.formation;
		return beautyFormationList?.get(selectId);
	}

	private get beauties(): GeneralBeautyListUI {
		return this.node.part("beautyListNode", GeneralBeautyListUI);
	}

	private get grid(): SceneNode {
		return this.node.need("formationInfoNode/listNode");
	}

	private draw(): void {
		const { node, formation } = this;
		if (!node.activeInTree) return;
		node
			.part("formationListNode/listNode", RecyclingList)
			.of(GeneralFormationItem)
			.setData(app.role.formation.beautyFormationList ?? []);
		// The list of formations above is filled even when none is selected, so that the player
		// can still pick one.
		this.grid.active = !!formation;
		if (!formation) return;
		drawHeading(node, formation);
		const places = placesOf(formation);
		for (const place of places) this.drawPlace(place, formation);
		const open = places.filter(isOpen).map(({ location }) => location);
		// The chosen place is kept only if it is open in this formation too. With 4 chosen and 1,
		// 2 and 3 open, the choice falls to 1; with none open it is 0.
		this.choose(open.includes(this.chosen) ? this.chosen : (open[0] ?? 0));
		this.drawButton();
	}

	private drawPlace(place: Place, { beauties }: BeautyFormationData): void {
		const { location } = place;
		const { confidantsMap } = app.role.confidant;
		// Id 0 stands for an empty place, here as well as in the requests.
		const beauty = confidantsMap.get(beauties.get(location) ?? 0);
		const cell = this.grid.part(String(location), GeneralFormationBeautyItem);
		cell.initItem(place, beauty);
		const open = cell.node.need("haveNode");
		open
			.ensure(DoubleTap)
			.onClick(() => this.choose(location))
			.onDouble(() => beauty && this.assign({ [location]: 0 }));
		// An empty place offers null, which leaves nothing to drag from it.
		open.ensure(Draggable).offer(beauty ? this.dragOf(beauty, location) : null);
	}

	private drawButton(): void {
		const id = this.beauties.selected?.id ?? 0;
		const isIn = this.formation?.beauties_pos.has(id);
		partOf(this.node, "btnFormate", PushButton).setFields({
			text: lang(
				isIn
					? "dialog.formation.formation.off"
					: "dialog.formation.formation.on",
			),
			kind: isIn ? "patina" : "gilt",
		});
	}

	private choose(location: number): void {
		this.chosen = location;
		markPlace(this.grid, location);
	}

	private moveSelected(): void {
		const { formation, chosen } = this;
		const id = this.beauties.selected?.id;
		// A chosen place of 0 means that the formation has no open one, so there is nowhere to put
		// her.
		if (!formation || !chosen || !id) return;
		if (formation.beauties.get(chosen) === id) this.assign({ [chosen]: 0 });
		else this.put(id, chosen);
	}

	/** One who is pulled from her place leaves the formation, unless she is dropped on another open one. */
	private dragOf(beauty: ConfidantData, from?: number): Drag {
		return {
			...carrying(
				this.node,
				(ghost) => drawFace(ghost, beauty),
				() => this.chosen,
			),
			// Without a `from` she was pulled out of the list, and a drop beside the places
			// changes nothing.
			onDrop: (target) => {
				if (target) this.put(beauty.id, Number(target.label));
				else if (from) this.assign({ [from]: 0 });
			},
		};
	}

	/** Whoever stands there takes her old place, if she had one. */
	private put(id: number, location: number): void {
		const from = this.formation?.beauties_pos.get(id);
		const other = this.formation?.beauties.get(location) ?? 0;
		// If she stands on 2 and confidant 8 on 5, putting her on 5 gives {2: 8, 5: her id}. An
		// empty target leaves 0 on her old place. When both places are the same, the later key
		// wins and she stays.
		this.assign({ ...(from && { [from]: other }), [location]: id });
	}

	/** A request lists all places of the formation, the unchanged ones too. */
	private assign(changes: Readonly<Record<number, number>>): void {
		const { formation } = this;
		if (!formation) return;
		// Places whose `limit_lvl` is 0 are left out. `??` matters for the ids: a 0 in `changes`
		// empties the place, where `||` would bring back whoever stands there now.
		send(P.C_2_S_BOSOM_FRIEND_BATTLE, {
			formation_id: formation.formation_id,
			battle: placesOf(formation)
				.filter(({ limit_lvl }) => limit_lvl > 0)
				.map(({ location: pos }) => ({
					pos,
					id: changes[pos] ?? formation.beauties.get(pos) ?? 0,
				})),
		});
	}
}
