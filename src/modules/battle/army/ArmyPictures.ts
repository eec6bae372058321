import { BattleAtkEffectEnum, BattleSpeedEnum } from "#core/enum/BattleEnum";
import { TypeXmlEnum } from "#core/enum/TypeXmlEnum";
import type { EffectNode } from "#engine/EffectNode";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import {
	addEffect,
	COUNTER_EFFECT,
	CRITICAL_EFFECT,
	effectRow,
	FULL_MORALE_EFFECT,
	type Placement,
	pictureName,
	placementOf,
} from "#modules/battle/effects";
import { replaySettings } from "#modules/battle/replaySettings";

/** The effect table counts from a point that lies this far from the holders. */
const Y_CORRECT = 20;
const MARK_GAP = 30;

/** The row of a buff; reports may name buffs that the table lacks. */
export const buffRow = (id: number) =>
	app.staticData.types.getTypeInfoById(id, TypeXmlEnum.BUFF);

/** The effects that play on one army. Those of skills obey the player's switch; loops and marks always show. */
export class ArmyPictures {
	private readonly loops = new Map<number, SceneNode>();
	private moraleLoop?: SceneNode;

	constructor(
		private readonly army: SceneNode,
		/** 1 when the army faces right, else -1. */
		private readonly facing: number,
	) {}

	hit(name: string, suffix = ""): void {
		const row = name && effectRow(name, suffix);
		if (!row || !replaySettings.IS_EFFECT) return;
		const place = placementOf(row);
		this.add("effectIcon", name + suffix, {
			...place,
			x: -place.x,
			y: place.y - Y_CORRECT,
		});
	}

	/** `onEnd` is called also when nothing is shown. */
	launch(name: string, onEnd?: () => void, suffix = ""): void {
		const row = name && effectRow(name, suffix);
		if (!row || !replaySettings.IS_EFFECT) {
			onEnd?.();
			return;
		}
		const place = placementOf(row);
		this.add("launchIcon", name + suffix, {
			...place,
			y: place.y + Y_CORRECT,
			scaleX: place.scaleX * this.facing,
		}).onFinish(onEnd ?? null);
	}

	/** Shows that a buff or the morale changes. */
	change(name: string): void {
		if (!name || !replaySettings.IS_EFFECT) return;
		const { x, y } = placementOf(effectRow(name));
		this.add("changeIcon", name, { x: x * this.facing, y: y + Y_CORRECT });
	}

	/** Stamps a blow as critical, as a counter, or as both. */
	mark(effect: number): void {
		const { CRITICAL, BACK, CRITICAL_BACK } = BattleAtkEffectEnum;
		const isBoth = effect === CRITICAL_BACK;
		if (effect === BACK || isBoth) this.add("markIcon", COUNTER_EFFECT);
		if (effect === CRITICAL || isBoth)
			this.add("markIcon", CRITICAL_EFFECT, { y: isBoth ? MARK_GAP : 0 });
	}

	/** Keeps a loop for each of these buffs that has one. */
	showBuffs(buffs: ReadonlyMap<number, number>): void {
		for (const [id, loop] of this.loops) {
			if (buffs.has(id)) continue;
			loop.destroy();
			this.loops.delete(id);
		}
		for (const id of buffs.keys()) {
			const name = pictureName(buffRow(id)?.iconClass);
			if (!name || this.loops.has(id)) continue;
			const loop = this.add("buffIcon", name, placementOf(effectRow(name)));
			loop.setFields({
				loop: true,
				sample: BattleSpeedEnum.BUFF_SAMPLE_NORMAL,
			});
			this.loops.set(id, loop.node);
		}
	}

	showFullMorale(isFull: boolean): void {
		if (isFull && !this.moraleLoop) {
			const loop = this.add("moralefullIcon", FULL_MORALE_EFFECT);
			loop.loop = true;
			this.moraleLoop = loop.node;
		}
		if (this.moraleLoop) this.moraleLoop.active = isFull;
	}

	/** Removes all that plays only once. */
	stop(): void {
		for (const holder of ["effectIcon", "launchIcon", "changeIcon", "markIcon"])
			this.army.need(holder).clear();
	}

	private add(holder: string, name: string, place?: Placement): EffectNode {
		return addEffect(this.army.need(holder), name, place);
	}
}
