/*
 * Draws the formation that the shared `selectId` names and lets the player place generals by
 * button, double tap or drag. Edits leave as requests, and events from the cache and the server
 * bring the redraw. `shownId` is the formation on screen and the one requests refer to, `chosen`
 * is the marked place, and `isPicked` tells whether the player chose that place himself. Automatic
 * choices give way to his pick, which a redraw forgets unless it is told to keep it.
 */
import type { FormationData } from "#cache/Formation";
import { GeneralHead } from "#core/common/GeneralHead";
import { EventEnum } from "#core/enum/EventEnum";
import { HEAD_MODULE_TYPE } from "#core/enum/ItemEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { listen, receive } from "#core/view/subscriptions";
import type { ViewBase } from "#core/view/ViewBase";
import { Component } from "#engine/Component";
import { DoubleTap } from "#engine/DoubleTap";
import { type Drag, Draggable } from "#engine/Draggable";
import { RecyclingList } from "#engine/RecyclingList";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { GeneralListPanel } from "#modules/general/list/GeneralListPanel";
import { onGeneralSelected } from "#modules/general/list/onGeneralSelected";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { toast } from "#utils/ui";
import {
	carrying,
	drawHeading,
	explainDrop,
	isOpen,
	markPlace,
	placesOf,
} from "./field";
import {
	GeneralFormationGeneralItem,
	type LocationData,
} from "./GeneralFormationGeneralItem";
import { GeneralFormationItem } from "./GeneralFormationItem";

/**
 * The object is sent as it is, so the keys keep the spelling of the protocol.
 */
export type PutUpRequest = Readonly<
	Record<"formation_id" | "genaral_battle_id" | "formation_pos", number>
>;

/** The tutorial has the player put this general on this place. */
const TAUGHT = { general: 5, location: 6 };

/**
 * A plain function, so that it can be handed over in the arena's event without the component.
 */
const putUp = (request: PutUpRequest) =>
	send(P.C_2_S_FORMATION_GENARAL_BATTLE, request);

/**
 * The first open place in the order of `placesOf` on which nobody stands; undefined when the
 * formation is full.
 */
const freePlace = (formation: FormationData) =>
	placesOf(formation).find(
		(place) => isOpen(place) && !formation.generals.get(place.location),
	);

/** Puts generals into the role's formations, and chooses the formation that fights. */
export class GeneralListFormationUI extends Component {
	/** The view from which the window was opened. */
	private opener?: ViewBase;
	/** The formation that is drawn, and its chosen place; 0 for none. */
	private shownId = 0;
	private chosen = 0;
	/** The player has tapped the chosen place himself. */
	private isPicked = false;

	updateInfo(opener?: ViewBase): void {
		this.opener = opener;
	}

	override onLoad(): void {
		// `selectId` is shared and may still name a formation from an earlier visit. The editor
		// begins with the default one.
		app.role.formation.selectId = app.role.formation.defaultID;
		this.generals.dragOf = ({ id }) => this.dragOf(id);
		this.button("btnFormate").onClick(() => this.moveSelected());
		this.button("btnSelect").onClick(() =>
			send(P.C_2_S_SET_DEFAULTFORMATION, { formation_id: this.shownId }),
		);
		listen(this, EventEnum.GENERAL_FORMATION_ITEM_SELECT, () => {
			// A tap on the formation already shown changes nothing and keeps the picked place.
			if (app.role.formation.selectId !== this.shownId) this.draw();
		});
		for (const event of [
			EventEnum.GENERAL_FORMATION_GENERAL_CHANGE,
			EventEnum.GENERAL_INSIGHT_NET_BACK,
		])
			listen(this, event, () => this.draw());
		// They also come when the role is loaded anew.
		receive(this, P.S_2_C_ALL_FORMATION_INFOS, () => this.draw(this.isPicked));
		receive(this, P.S_2_C_SET_DEFAULTFORMATION_RES, () =>
			toast(lang("general.soldier.formation.tip.1")),
		);
		onGeneralSelected(
			this,
			HEAD_MODULE_TYPE.GENERAL_FORMATION,
			({ id }, isTouched) => {
				// A tap on a general may move the mark to a free place. A selection without a
				// touch only moves it to where he stands, or leaves it if he isn't in the
				// formation.
				if (isTouched) this.offerFreePlace(id);
				// The list selects its first general after the formation is drawn.
				else if (!this.isPicked)
					this.choose(this.placeOf(id) || this.chosen, false);
				this.drawButtons(id);
				// `offerFreePlace` chooses without counting as a tutorial step, so the tap itself
				// is reported here.
				if (isTouched) this.teach(id);
			},
		);
	}

	override start(): void {
		app.guide.doNextGuide(2);
	}

	override onEnable(): void {
		this.draw();
	}

	/**
	 * Follows `shownId`, not `selectId`, so it keeps matching the screen until the next draw.
	 */
	private get formation(): FormationData | undefined {
		return app.role.formation.formationList.get(this.shownId);
	}

	/**
	 * Places count from 1, so 0 can mean that he isn't in the formation.
	 */
	private placeOf(general: number): number {
		return this.formation?.generals_pos.get(general) ?? 0;
	}

	private get generals(): GeneralListPanel {
		return this.node.part("nodeGeneralList", GeneralListPanel);
	}

	private get selectedGeneral(): number {
		return this.generals.selected?.id ?? 0;
	}

	private get grid(): SceneNode {
		return this.node.need("formationInfoNode/listNode");
	}

	private button(name: string): PushButton {
		return this.node.part(`formationInfoNode/${name}`, PushButton);
	}

	private draw(keepsPlace = false): void {
		if (!this.node.activeInTree) return;
		const { formationList, selectId } = app.role.formation;
		// A place chosen in one formation means nothing in another. Clearing it also ends the
		// player's pick on the next line.
		if (selectId !== this.shownId) this.chosen = 0;
		this.isPicked = keepsPlace && this.chosen > 0;
		// Has to be set before `this.formation` is read below, which looks up this id.
		this.shownId = selectId;
		this.node
			.part("formationListNode/listNode", RecyclingList)
			.of(GeneralFormationItem)
			.setData(formationList);
		const { formation } = this;
		if (!formation) return;

		drawHeading(this.node, formation);
		for (const place of placesOf(formation))
			this.drawPlace({
				...place,
				general_id: formation.generals.get(place.location) ?? 0,
			});
		const own = !this.isPicked && this.placeOf(app.role.general.selGeneralId);
		// In a full formation the first open place is taken, though somebody stands there.
		const free = freePlace(formation) ?? placesOf(formation).find(isOpen);
		// The selected general's own place comes first, then the one already chosen, then a free
		// one. With 3 chosen and him on 5 the mark goes to 5, unless 3 was picked by the player.
		// The last argument is evaluated before `choose` changes the field, so the very first
		// choice is no step.
		this.choose(own || this.chosen || free?.location || 0, this.chosen !== 0);
		this.drawButtons(this.selectedGeneral);
	}

	private drawPlace(place: LocationData): void {
		const { location, general_id } = place;
		const cell = this.grid.part(String(location), GeneralFormationGeneralItem);
		cell.initItem(place);
		const open = cell.node.need("haveNode");
		open
			.ensure(DoubleTap)
			.onClick(() => {
				// Set before the buttons are drawn, because a picked place turns the button gold
				// even when the formation is full.
				this.isPicked = true;
				this.choose(location, true);
				// A double tap on an empty place does nothing, as its `general_id` is 0.
				this.drawButtons(this.selectedGeneral);
			})
			.onDouble(() => general_id && this.takeDown(general_id));
		open
			.ensure(Draggable)
			.offer(general_id ? this.dragOf(general_id, true) : null);
	}

	private drawButtons(general: number): void {
		const { formation, isPicked } = this;
		const isIn = formation?.generals_pos.has(general);
		// Gold would invite the player to send somebody to the bench unawares.
		const isMeant = isPicked || (formation && freePlace(formation));
		// It is gold only for a general outside the formation, and only with a picked place or a
		// free one.
		this.button("btnFormate").setFields({
			text: lang(
				isIn
					? "dialog.formation.formation.off"
					: "dialog.formation.formation.on",
			),
			kind: isIn || !isMeant ? "patina" : "gilt",
		});
		// The formation that is already the default cannot be set again.
		this.button("btnSelect").interactable =
			this.shownId !== app.role.formation.defaultID;
	}

	/** One who comes from the bench takes nobody's place while there is a free one, unless the player has chosen it. */
	private offerFreePlace(general: number): void {
		const { formation } = this;
		// The mark stays where it is if the player picked it or if the general already has a
		// place.
		if (!formation || this.isPicked || formation.generals_pos.has(general))
			return;
		const free = freePlace(formation);
		if (free) this.choose(free.location, false);
	}

	/** The place that a formation begins with is no step of the tutorial. */
	private choose(location: number, isStep: boolean): void {
		this.chosen = location;
		markPlace(this.grid, location);
		// Only the place the tutorial teaches is reported, and `teach` then checks the general.
		if (isStep && location === TAUGHT.location)
			this.teach(this.selectedGeneral);
	}

	private teach(general: number): void {
		if (general === TAUGHT.general && app.guide.isGuideStart)
			app.guide.doNextGuide(1);
	}

	private moveSelected(): void {
		const { formation, selectedGeneral: general } = this;
		if (!formation || !general) return;
		// The button takes down a general who stands anywhere in the formation, whichever place is
		// chosen; the chosen place matters only for one from the bench.
		if (formation.generals_pos.has(general)) this.takeDown(general);
		else if (this.chosen) this.putUp(general, this.chosen);
	}

	/** One who stands in the formation leaves it when he is dropped outside the grid. */
	private dragOf(general: number, isPlaced = false): Drag {
		const { grid } = this;
		return {
			...carrying(
				this.node,
				(ghost) =>
					ghost
						.ensure(GeneralHead)
						.show(app.role.general.getGeneralById(general)),
				() => this.chosen,
			),
			// A drop on a place puts him there, even from another place. One already placed leaves
			// when dropped outside the grid. What remains, a drop between the places or a bench
			// general dropped elsewhere, is only explained.
			onDrop: (target, point) => {
				if (target) this.putUp(general, Number(target.label));
				else if (isPlaced && !grid.coversWorld(point)) this.takeDown(general);
				else explainDrop(grid, point);
			},
		};
	}

	/** The arena may have to ask first, and sends the request itself. */
	private putUp(genaral_battle_id: number, formation_pos: number): void {
		const request = {
			formation_id: this.shownId,
			genaral_battle_id,
			formation_pos,
		};
		// With the arena as opener the request is not sent here; the listener gets it together
		// with the function that sends it.
		if (this.opener?.viewModule === V.ARENA_VIEW)
			events.emit(EventEnum.GENERAL_FORMATION_UP_WITH_ARENA, [
				request,
				putUp,
				this,
			]);
		else putUp(request);
	}

	private takeDown(general: number): void {
		app.role.formation.takeOut(general, this.shownId);
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		/**
		 * The order has to match the array that `putUp` emits.
		 */
		[EventEnum.GENERAL_FORMATION_UP_WITH_ARENA]: readonly [
			request: PutUpRequest,
			putUp: (request: PutUpRequest) => void,
			editor: GeneralListFormationUI,
		];
	}
}
