import { MavoPath } from "#config/MavoPath";
import { BattleSpeedEnum } from "#core/enum/BattleEnum";
import { EffectNode } from "#engine/EffectNode";
import { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import type { TxCfgRow } from "#static_data/Tables";
import { fileNameOf } from "#utils/fileNameOf";
import { replaySettings } from "./replaySettings";

/** Pictures that no skill names. */
export const COUNTER_EFFECT = "TX023";
export const CRITICAL_EFFECT = "TX024";
export const FULL_MORALE_EFFECT = "TX026";

/** Where an effect stands and how large it is; a negative `scaleX` mirrors it. */
export interface Placement {
	readonly x?: number;
	readonly y?: number;
	readonly scaleX?: number;
	readonly scaleY?: number;
}

/** Plays a battle effect once and removes it, unless the caller makes it loop. */
export function addEffect(
	parent: SceneNode,
	name: string,
	{ x = 0, y = 0, scaleX = 1, scaleY = 1 }: Placement = {},
): EffectNode {
	const node = new SceneNode(name);
	node.position.set(x, y);
	node.scale.set(scaleX, scaleY);
	const effect = node.add(EffectNode);
	effect.sample = BattleSpeedEnum.SAMPLE_NORMAL;
	effect.speed = replaySettings.SPEED;
	effect.removeAtEnd = true;
	effect.path = MavoPath.BATTLE_EFFECT + name;
	parent.addChild(node);
	return effect;
}

/** The row of a picture's part, else that of the whole picture. */
export function effectRow(name: string, suffix = ""): TxCfgRow | undefined {
	const { txCfg } = app.staticData;
	return txCfg.getTxObjById(name + suffix) ?? txCfg.getTxObjById(name);
}

/** Tables may leave these numbers empty. */
export const placementOf = (row?: TxCfgRow): Required<Placement> => ({
	x: row?.shiftX || 0,
	y: row?.shiftY || 0,
	scaleX: row?.scaleX || 1,
	scaleY: row?.scaleY || 1,
});

/** "effects/hit.png" is the picture "HIT". */
export const pictureName = (file = ""): string =>
	fileNameOf(file).toUpperCase();
