/*
 * Moves animals across a field and settles each tap as a shot. A hunt begins with startGame, which
 * copies the role's animals into a waiting list; update then sends them out one by one, moves the
 * running ones and ends the hunt through the host. Kills and escapes on the field pass through
 * report, which takes the animal out of the running set, so nothing later can report it again. The
 * arrow count lives in the role: shots lower it through the host, and update reads it back.
 */
import type { PointData } from "pixi.js";
import { Component } from "#engine/Component";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { ease, stopTweens, tween } from "#engine/Tween";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { picturePath } from "#utils/picturePath";

/** What the game tells the screen around it. */
export interface HuntingHost {
	/** Something lies over the hunt, which waits meanwhile. */
	readonly isCovered: boolean;
	showEnd(showToast: boolean): void;
	changeArrowVal(count: number): void;
}

interface Animal {
	readonly id: number;
	readonly node: SceneNode;
	/** Units a second; below 0 it runs to the left. */
	readonly speed: number;
	readonly hits: number;
	wounds: number;
}

/** Seconds from one animal to the next. */
const INTERVAL = 1.1;
/** Heights of the tracks, which the animals take in turn. */
const TRACKS = [-50, 60, -120, 10, -85];
/** A shot this far from an animal's middle still hits it; a finger hides what it aims at. */
const REACH = 80;
const FLIGHT_SECONDS = 0.1;

/** Runs a hunt: animals cross the field, and a tap shoots at them. Each is reported once. */
export class HuntingGameLogic extends Component {
	/** Prefabs. */
	animal: Element | null = null;
	arrow: Element | null = null;
	/**
	 * Set only during a hunt; update and shoot do nothing while it is null.
	 */
	private host: HuntingHost | null = null;
	private waiting: { id: number; type: number }[] = [];
	private readonly running = new Set<Animal>();
	private untilNext = 0;

	override onLoad(): void {
		this.node.onTouch("start", ({ point }) =>
			this.shoot(this.node.fromWorld(point)),
		);
	}

	startGame(host: HuntingHost): void {
		this.host = host;
		// A copy, so that emptying the list here leaves the role's own array as it is.
		this.waiting = [...app.role.hunting.animals];
		this.running.clear();
		this.untilNext = INTERVAL / 2;
		// The last hunt may have left nodes behind, such as a shot animal that was still fading.
		this.node.need("animals").clear();
		this.node.need("arrows").clear();
	}

	override update(seconds: number): void {
		if (!this.host || this.host.isCovered) return;
		this.untilNext -= seconds;
		if (this.untilNext <= 0) this.release();
		for (const animal of this.running) {
			animal.node.x += animal.speed * seconds;
			if (Math.abs(animal.node.x) <= this.edge) continue;
			this.report(animal, P.C_2_S_HUNTING_ANIMAL_GETAWAY);
			animal.node.destroy();
		}
		const isOver = !this.waiting.length && !this.running.size;
		this.node.part("left", Label).text =
			`猎物 ${this.waiting.length + this.running.size}`;
		if (isOver || !app.role.hunting.arrowVal) this.host.showEnd(true);
	}

	/** However the hunt ends, what is still alive has escaped. */
	override onDisable(): void {
		// The splice empties the waiting list while reading it, so a second call finds nothing to
		// send.
		const rest = [...this.running, ...this.waiting.splice(0)];
		this.host = null;
		this.running.clear();
		for (const { id } of rest) send(P.C_2_S_HUNTING_ANIMAL_GETAWAY, { id });
	}

	private get edge(): number {
		// A width of 1000 gives 580: animals start and vanish with their middle 80 outside the
		// border, as far as a tap on the border can reach.
		return this.node.width / 2 + REACH;
	}

	private release(): void {
		const next = this.waiting.shift();
		if (!next || !this.animal) return;
		const { id, type } = next;
		const row = app.staticData.huntingJson.getItemById(type);
		// An animal of unknown type counts as escaped. The pause is not renewed here, so the next
		// update sends out the one after it.
		if (!row) {
			send(P.C_2_S_HUNTING_ANIMAL_GETAWAY, { id });
			return;
		}
		this.untilNext = INTERVAL;
		// Id 12 with type 3 makes an odd sum, so the animal starts at the left and runs right; an
		// even sum mirrors start, speed and figure.
		const way = (id + type) % 2 ? 1 : -1;
		const node = this.node.need("animals").addChild(instantiate(this.animal));
		node.position.set(
			-way * this.edge,
			TRACKS[this.waiting.length % TRACKS.length] ?? 0,
		);
		// A smaller y comes out in front: the track at -120 gets 120, the one at 60 gets -60.
		node.zIndex = -node.y;
		const figure = node.part("figure", Sprite);
		figure.path = picturePath(row.icon);
		figure.node.scaleX = way;
		const stride = 45 / row.speed;
		tween(figure.node)
			.to(stride, { y: 14 }, ease.sineOut)
			.to(stride, { y: 0 }, ease.sineIn)
			.repeat()
			.start();
		node.need("life").active = row.hit > 1;
		node.part("life", ProgressBar).progress = 1;
		this.running.add({
			id,
			node,
			speed: way * row.speed,
			hits: row.hit,
			wounds: 0,
		});
	}

	private shoot(aim: PointData): void {
		const { arrowVal } = app.role.hunting;
		if (!this.host || arrowVal <= 0) return;
		this.host.changeArrowVal(arrowVal - 1);
		this.loose(aim);
		const distance = ({ node }: Animal) =>
			Math.hypot(node.x - aim.x, node.y - aim.y);
		// One arrow wounds at most one animal, and does so at once; the flight of the arrow is
		// only for show.
		const [nearest] = [...this.running].sort(
			(a, b) => distance(a) - distance(b),
		);
		if (nearest && distance(nearest) <= REACH) this.wound(nearest);
	}

	/** Turns the bow to the aim, and lets an arrow fly there. */
	private loose({ x, y }: PointData): void {
		if (!this.arrow) return;
		const bow = this.node.need("bow");
		// Angle 0 points towards greater y. An aim 100 to the right and 100 up gives atan2(-100,
		// 100), which is -45 degrees.
		bow.angle = (Math.atan2(bow.x - x, y - bow.y) * 180) / Math.PI;
		const arrow = this.node.need("arrows").addChild(instantiate(this.arrow));
		arrow.position.copyFrom(bow.position);
		arrow.angle = bow.angle;
		tween(arrow)
			.to(FLIGHT_SECONDS, { x, y })
			.to(0.3, { opacity: 0 })
			.call(() => arrow.destroy())
			.start();
	}

	private wound(animal: Animal): void {
		const { node, hits } = animal;
		animal.wounds++;
		node.part("life", ProgressBar).progress = 1 - animal.wounds / hits;
		if (animal.wounds < hits) {
			tween(node).to(0.08, { scale: 0.82 }).to(0.12, { scale: 1 }).start();
			return;
		}
		// From here update no longer moves the animal and shoot no longer finds it, so it can fall
		// and fade where it was hit.
		this.report(animal, P.C_2_S_HUNTING_ANIMAL_KILL);
		const figure = node.need("figure");
		// The running motion repeats without end and would fight the fall over the figure's y.
		stopTweens(figure);
		tween(figure)
			.to(0.25, { angle: 80 * figure.scaleX, y: -20 })
			.start();
		node.need("shot").active = true;
		tween(node)
			.delay(0.4)
			.to(0.3, { opacity: 0 })
			.call(() => node.destroy())
			.start();
	}

	private report(
		animal: Animal,
		fate:
			| typeof P.C_2_S_HUNTING_ANIMAL_KILL
			| typeof P.C_2_S_HUNTING_ANIMAL_GETAWAY,
	): void {
		this.running.delete(animal);
		send(fate, { id: animal.id });
	}
}
