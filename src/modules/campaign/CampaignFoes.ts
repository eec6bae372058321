import { isMainLine } from "#cache/Campaign";
import { EightTroops } from "#cache/EightTroops";
import {
	CampaignNpcStateEnum,
	CampaignTypeEnum,
	NpcTypeEnum,
} from "#core/enum/CampaignEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ScaleDrag } from "#core/view/ScaleDrag";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { isCondition, isFrontOpen } from "#rules/frontRules";
import type { MapObject } from "#static_data/InstanceMap";
import { mapPlace } from "#utils/mapPlace";
import { roadMarks } from "#utils/roadMarks";
import { openView } from "#utils/ui";
import { fleetsAt } from "./berths";
import { firstSight } from "./firstSight";
import { TroopView } from "./TroopView";

/** From an object's place to the middle of its picture. */
const FOE_SHIFT = { x: 50, y: -40 } as const;
const FRONT_SHIFT = { x: 135, y: -124 } as const;

/** The foes on a campaign's map, and the roads between them. */
export class CampaignFoes extends Component {
	troopItem: Element | null = null;
	roadMark: Element | null = null;
	/** Lies over a place that nobody has seen yet. */
	mist: Element | null = null;
	/** Whoever camps in the water has come by ship. */
	ship: Element | null = null;

	private readonly troops = new Map<number, TroopView>();
	private kind: number = CampaignTypeEnum.NORMAL;
	/** Nobody has seen this map yet. */
	private isNew = true;

	/** Empties the map for another campaign. */
	reset(): void {
		for (const { node } of this.troops.values()) node.destroy();
		this.troops.clear();
		this.isNew = true;
		for (const name of ["ships", "roads", "mists"])
			this.node.need(name).clear();
	}

	/** Places everything anew when the window has got another size. */
	fit(): void {
		if (!this.troops.size) return;
		this.reset();
		this.draw(this.kind);
	}

	draw(kind: number): void {
		this.kind = kind;
		const { campaign } = app.role;
		const pointed: TroopView[] = [];
		for (const npc of campaign.map.objects) {
			const troop = this.troops.get(npc.ident) ?? this.add(npc);
			if (!troop) return;
			troop.show(npc, kind, this.stateOf(npc));
			for (const layer of ["roads", "ships"] as const)
				this.groupOf(npc, layer).active = troop.node.active;
			this.mistOver(npc).active = !troop.node.active;
			troop.hasArrow = this.isPointedAt(npc);
			if (troop.hasArrow) pointed.push(troop);
		}
		if (this.isNew && campaign.map.data.ships) this.moorShips();
		if (this.isNew || pointed[0]) this.look(pointed[0]);
		this.isNew = false;
	}

	private get drag(): ScaleDrag | undefined {
		return this.node.getAbove(ScaleDrag) ?? undefined;
	}

	private stateOf(npc: MapObject): CampaignNpcStateEnum {
		return this.kind === CampaignTypeEnum.SHI_BING
			? frontState(npc)
			: app.role.campaign.stateOf(npc);
	}

	private isPointedAt(npc: MapObject): boolean {
		if (app.guide.isGuideStart || this.kind === CampaignTypeEnum.SHI_BING)
			return false;
		const isEntrance =
			npc.type === NpcTypeEnum.HIDE && this.kind !== CampaignTypeEnum.ELITE;
		return !isEntrance && this.stateOf(npc) === CampaignNpcStateEnum.PLAYING;
	}

	/** Shows the whole campaign, as far as the screen allows, and first of all the next foe. */
	private look(next?: TroopView): void {
		// The fronts have a HUD of their own.
		if (this.kind === CampaignTypeEnum.SHI_BING) return;
		const camps = [...this.troops.values()]
			.filter(({ node }) => node.active)
			.map(({ node }) => node.position);
		this.drag?.setMapPosi(firstSight(camps, this.node, next?.node.position));
	}

	private placeOf(npc: MapObject) {
		const shift =
			this.kind === CampaignTypeEnum.SHI_BING ? FRONT_SHIFT : FOE_SHIFT;
		const { x, y } = mapPlace(this.node, npc);
		return { x: x + shift.x, y: y + shift.y };
	}

	private add(npc: MapObject): TroopView | undefined {
		if (!this.troopItem) return undefined;
		const node = this.node.addChild(instantiate(this.troopItem));
		node.label = String(npc.ident);
		node.position.copyFrom(this.placeOf(npc));
		// What stands lower is nearer.
		node.zIndex = npc.y + 1;
		node.ensure(Button).onClick(() => this.tap(npc));
		for (const start of this.startsOf(npc)) this.layRoad(start, npc);
		const troop = node.ensure(TroopView);
		this.troops.set(npc.ident, troop);
		return troop;
	}

	/** The foes from which a road leads to this one; two fronts share a single road. */
	private startsOf(npc: MapObject): MapObject[] {
		const { map } = app.role.campaign;
		if (this.kind !== CampaignTypeEnum.SHI_BING) {
			const premise = map.getObjectById(npc.premiseObjectId);
			return premise ? [premise] : [];
		}
		const isBetween = (one: MapObject, other: MapObject) =>
			isCondition(one, other) || isCondition(other, one);
		return map.objects.filter(
			(other) => other.ident < npc.ident && isBetween(other, npc),
		);
	}

	/** Holds the marks of the roads that end at a foe, or the ships beside him, and hides with him. */
	private groupOf(
		{ ident, y }: MapObject,
		layer: "roads" | "ships",
	): SceneNode {
		const groups = this.node.need(layer);
		const name = `of_${ident}`;
		const known = groups.find(name);
		if (known) return known;
		const group = groups.addChild(new SceneNode(name));
		group.zIndex = y;
		return group;
	}

	private mistOver(npc: MapObject): SceneNode {
		const mists = this.node.need("mists");
		const name = `over_${npc.ident}`;
		const known = mists.find(name);
		if (known) return known;
		const mist = mists.addChild(
			this.mist ? instantiate(this.mist) : new SceneNode(),
		);
		mist.label = name;
		mist.position.copyFrom(this.placeOf(npc));
		// Neighbours don't look alike.
		mist.scale.set(npc.ident % 2 ? 1 : -1.1, 1);
		return mist;
	}

	private layRoad(start: MapObject, end: MapObject): void {
		if (!this.roadMark) return;
		const [from, to] = [this.placeOf(start), this.placeOf(end)];
		// The many roads of a formation would run into each other.
		const isStraight = this.kind === CampaignTypeEnum.SHI_BING;
		for (const place of roadMarks(from, to, isStraight))
			this.groupOf(end, "roads")
				.addChild(instantiate(this.roadMark))
				.position.copyFrom(place);
	}

	private moorShips(): void {
		if (!this.ship) return;
		const { objects } = app.role.campaign.map;
		const camps = objects.map((npc) => this.placeOf(npc));
		const roads = this.node.need("roads").nodes;
		const marks = roads.flatMap(({ nodes }) =>
			nodes.map(({ position }) => position),
		);
		const fleets = fleetsAt(camps, marks);
		for (const [i, npc] of objects.entries())
			for (const { x, y, scale } of fleets[i] ?? []) {
				const ship = instantiate(this.ship);
				ship.position.set(x, y);
				ship.scale.set(scale);
				this.groupOf(npc, "ships").addChild(ship);
			}
	}

	private tap(npc: MapObject): void {
		if (!this.drag?.isAtRest) return;
		const { campaign } = app.role;
		const { campaign: table } = app.staticData;
		if (this.kind === CampaignTypeEnum.SHI_BING) {
			if (frontState(npc) !== CampaignNpcStateEnum.PLAYING) return;
			const row = table.getById(campaign.curCampaignId);
			const troop = campaign.map.getTroopOf(npc);
			openView(V.BROKEN_FORMATION_VIEW, row, npc, troop);
		} else if (npc.type !== NpcTypeEnum.HIDE || !isMainLine(this.kind))
			campaign.showPreFight(npc.ident);
		else if (campaign.checkPremise(npc)) {
			const side = table.getCampaignByBindObjectId(npc.ident);
			if (side)
				campaign.enterInstance(side.ident, CampaignTypeEnum.NORMAL, true);
		}
	}
}

function frontState(npc: MapObject): CampaignNpcStateEnum {
	const { passFronts } = EightTroops.instance;
	if (passFronts.includes(npc.fronts ?? 0)) return CampaignNpcStateEnum.PASS;
	return isFrontOpen(npc, passFronts)
		? CampaignNpcStateEnum.PLAYING
		: CampaignNpcStateEnum.FUTURE_PLAY;
}
