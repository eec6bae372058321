/*
 * Stages a tower floor: it places the guards, walks the hero to them and plays the effects of
 * fighting and falling. It decides no fight; its owner calls show() first, then walkTo(),
 * showFighting() and beat() as the results come in. The marker stands over the guard whose turn it
 * is, and the fighting and death effects take their position from it. Guards are known by their
 * place, counted from 0 in the order of the map's objects.
 */
import { Component } from "#engine/Component";
import { EffectNode } from "#engine/EffectNode";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { sound } from "#engine/Sound";
import { tween } from "#engine/Tween";
import { GUARDS_A_FLOOR } from "#rules/towerRules";
import type { TowerMap } from "#static_data/Tables";
import { type GuardTarget, TowerGuardItem } from "./TowerGuardItem";

const WALK_SECONDS = 1;
const HERO_Z = 15;

/** A floor's guards and the hero who walks from one to the next. */
export class TowerField extends Component {
	/** Prefabs of a guard, and of the last one. */
	guard: Element | null = null;
	boss: Element | null = null;

	/**
	 * Index and place are the same, which targetAt() and beat() rely on.
	 */
	private guards: TowerGuardItem[] = [];

	/** The guard on a place, from 0. */
	targetAt(place: number): GuardTarget | undefined {
		return this.guards[place]?.target;
	}

	/** A hero who comes from the floor below stands before the first guard already. */
	show(map: TowerMap, isGoingOn: boolean): void {
		this.clear();
		for (const [place, row] of Object.values(map.Object).entries()) {
			// The last place of a full floor gets the boss prefab.
			const prefab = place === GUARDS_A_FLOOR - 1 ? this.boss : this.guard;
			if (!prefab) throw new Error("guards have no prefab");
			const guard = this.node
				.addChild(instantiate(prefab))
				.ensure(TowerGuardItem);
			guard.initItem(row, place);
			guard.setStatus(place === 0);
			this.guards.push(guard);
		}
		const first = this.targetAt(0);
		if (!first) return;
		const hero = this.node.need("hero");
		// With the first guard at (200, 100), a hero going on stands at (172, 85), which is the
		// spot walkTo() aims for, so the first walk is skipped. A newcomer starts at (100, 55) and
		// has to walk.
		const { x, y } = isGoingOn
			? spotBefore(first)
			: { x: first.x - 100, y: first.y - 45 };
		hero.position.set(x, y);
		hero.zIndex = HERO_Z;
		hero.active = true;
		playAt(this.node.part("marker", EffectNode), first.x - 10, first.y + 60);
	}

	clear(): void {
		// splice(0) empties the list while handing over its guards, so no destroyed guard can be
		// found by targetAt() afterwards.
		for (const { node } of this.guards.splice(0)) node.destroy();
		this.node.need("marker").active = false;
	}

	walkTo(target: GuardTarget, onEnd: () => void): void {
		const hero = this.node.need("hero");
		const spot = spotBefore(target);
		// Both sides come from spotBefore(), so a hero who already stands there compares as equal.
		// onEnd then runs at once, before walkTo() returns, with neither sound nor tween.
		if (hero.x === spot.x && hero.y === spot.y) {
			onEnd();
			return;
		}
		sound.playEffect("39-Move.mp3");
		this.setWalking(true);
		tween(hero)
			.to(WALK_SECONDS, spot)
			.call(() => {
				this.setWalking(false);
				onEnd();
			})
			.start();
	}

	showFighting(isFighting: boolean): void {
		const fighting = this.node.part("fighting", EffectNode);
		const { x, y } = this.node.need("marker");
		if (isFighting) playAt(fighting, x, y);
		else fighting.node.active = false;
	}

	/** The guard falls, and the next one can be attacked. */
	beat(place: number): void {
		const marker = this.node.need("marker");
		const death = this.node.part("death", EffectNode);
		// The marker still stands over the fallen guard here. It must not move to the next one
		// before its position has been used.
		playAt(
			death.onFinish(() => death.stop()),
			marker.x,
			marker.y + 30,
		);
		this.guards[place]?.upIcon();
		const next = this.guards[place + 1];
		// After the last guard there is nothing left to mark.
		marker.active = next !== undefined;
		if (!next) return;
		next.setStatus(true);
		marker.position.set(next.node.x, next.node.y + 55);
	}

	/** A standing hero is the walk held still. */
	private setWalking(isWalking: boolean): void {
		const walk = this.node.part("hero/walk", EffectNode);
		// Speed is 1 when walking and 0 when standing, so the same effect serves for both.
		walk.speed = Number(isWalking);
		walk.play();
	}
}

const spotBefore = ({ x, y }: GuardTarget) => ({ x: x - 28, y: y - 15 });

function playAt(effect: EffectNode, x: number, y: number): void {
	effect.node.position.set(x, y);
	effect.play();
}
