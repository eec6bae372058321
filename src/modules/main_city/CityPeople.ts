/*
 * Creates the walkers of the city and hands each one's looks, way, words and tap action to an
 * `NpcMove`, which then moves it by itself. Merchants depend on the role's progress when they are
 * added; patrol people come from the role's list and later from events. All go through `add` into
 * `people`, which `update` reads to sort them by depth against the buildings.
 */
import type { PatrolNpc } from "#cache/Patrol";
import { MavoPath } from "#config/MavoPath";
import { isClosed } from "#core/config/closedScreens";
import { NpcDirect } from "#core/enum/BuildEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Component } from "#engine/Component";
import { EffectNode } from "#engine/EffectNode";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { openTab, openView } from "#utils/ui";
import { ABOVE_BUILDINGS, depthOf } from "./layers";
import { NpcMove } from "./NpcMove";

/** The merchant of rarities comes once this campaign is won. */
const MERCHANT_CAMPAIGN = 18;
/** Level from which exchanges are offered. */
const EXCHANGE_LEVEL = 50;
const FRAMES_A_SECOND = 5;

interface Person {
	/** Effects that show the person from the back, from the front and from the sides. */
	readonly looks: readonly (readonly [NpcDirect, string])[];
	/**
	 * The first point is where the person starts. With no points the person doesn't walk; with
	 * one, the person stands there facing down.
	 */
	readonly path: readonly { readonly x: number; readonly y: number }[];
	/**
	 * A language key, not the text itself; it is looked up when the person speaks.
	 */
	readonly says?: string;
	readonly onTap: (mover: NpcMove) => void;
}

const { UP, DOWN, LEFT, RIGHT } = NpcDirect;
/**
 * Without side looks, `NpcMove` falls back on these two. On the way from (408, 253) to (146, 41)
 * it wants LEFT, as 262 across exceeds 212 down, and shows DOWN instead.
 */
const bothWays = (name: string): Person["looks"] => [
	[UP, name],
	[DOWN, `${name}_down`],
];

/** Those who walk in the city: merchants, and whomever patrols meet. */
export class CityPeople extends Component {
	/** Prefab of one person. */
	_npcPfb: Element | null = null;

	private people: SceneNode[] = [];

	override onLoad(): void {
		listen(this, EventEnum.ON_PATROL_NPC_ADD, (npc) =>
			this.addSinglePatrolNpc(npc),
		);
		listen(this, EventEnum.ON_PATROL_NPC_REMOVE, ({ ident }) => {
			// `data` holds the ident of a patrol person. The list is shortened before the nodes
			// are destroyed, so `update` never meets a destroyed one here.
			const gone = this.people.filter((person) => person.data === ident);
			this.people = this.people.filter((person) => !gone.includes(person));
			for (const person of gone) person.destroy();
		});
	}

	/** Whoever walks behind a building is hidden by it; what somebody says is not. */
	override update(): void {
		for (const person of this.people)
			person.zIndex = person.get(NpcMove)?.isSpeaking
				? ABOVE_BUILDINGS
				: depthOf(person.y);
	}

	addRunNpc(): void {
		this.addSmsrNpc();
		this.addNwgNpc();
		this.addPatrolNpc();
	}

	addSmsrNpc(): void {
		if (!app.role.campaign.isPassInstance(MERCHANT_CAMPAIGN)) return;
		// Words are spoken at the end nearer to the map's middle: (146, 41) is about 152 units
		// away and (408, 253) about 480, so this one speaks at the first point.
		this.add({
			looks: bothWays("smsr"),
			path: [
				{ x: 146, y: 41 },
				{ x: 408, y: 253 },
			],
			says: "maincity.dialog.text01",
			onTap: () => openView(V.SECRET_BUSINESSMAN_VIEW),
		});
	}

	addNwgNpc(): void {
		if (app.role.level < EXCHANGE_LEVEL) return;
		const menu = MOUDLE_TYPE.MODULE_EXCHANGE_CREDIT;
		if (isClosed(menu)) return;
		this.add({
			looks: bothWays("nwg"),
			path: [
				{ x: -313, y: -243 },
				{ x: -28, y: -40 },
			],
			says: "maincity.nwg.tips",
			onTap: () => {
				const city = this.node.getAbove(ViewBase);
				openTab(menu, city);
			},
		});
	}

	addPatrolNpc(): void {
		for (const npc of app.role.patrol.npcInfos ?? [])
			this.addSinglePatrolNpc(npc);
	}

	addSinglePatrolNpc(npc: PatrolNpc): void {
		const row = app.staticData.patrol.getNpcInfo(npc.ident);
		// The same person can come from the role's list and from an event; the ident lets in only
		// one. Without a row there is no picture to build, so nobody is added.
		if (!row || this.people.some(({ data }) => data === npc.ident)) return;
		const name = `patrol/npc${row.iconClass}`;
		const person = this.add({
			looks: [
				[UP, `${name}_up`],
				[DOWN, `${name}_down`],
				[LEFT, `${name}_left`],
				[RIGHT, `${name}_right`],
			],
			path: app.role.patrol.getPath(npc.ident),
			onTap: () => openView(V.PATROL_TALK_VIEW, npc),
		});
		// Both the duplicate check above and the removal event find the person by this value.
		// Without the prefab `add` returns nothing to mark.
		if (person) person.data = npc.ident;
	}

	private add({ looks, path, says, onTap }: Person): SceneNode | undefined {
		if (!this._npcPfb) return undefined;
		const node = instantiate(this._npcPfb);
		const mover = node.ensure(NpcMove);
		// Looks and points must be in place before `toNextPoint`, which at once picks a look and
		// reads the way. The first `addPath` also sets the node's position.
		for (const [direct, effect] of looks) mover.addAnim(direct, show(effect));
		for (const point of path) mover.addPath(point);
		mover.callback = () => onTap(mover);
		if (says) mover.tipsCallback = () => lang(says);
		this.people.push(node);
		this.node.addChild(node);
		mover.toNextPoint();
		return node;
	}
}

function show(effect: string): EffectNode {
	// Each look gets a node of its own, since `NpcMove` shows one direction by switching whole
	// nodes on and off.
	const shown = new SceneNode(effect).add(EffectNode);
	shown.setFields({
		loop: true,
		sample: FRAMES_A_SECOND,
		path: MavoPath.EFFECT_UI + effect,
	});
	return shown;
}
