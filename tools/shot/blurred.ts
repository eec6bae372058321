import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { HurtTxt } from "#modules/battle/army/HurtTxt";

/** Pictures bear being shown so many times larger than they are, texts hardly any. */
const MOST = 1.5;
const MOST_OF_TEXT = 1.05;

/** Light, haze and plain grounds have no lines that could blur. */
const SOFT =
	/^ui\/(common\/(dim|marquee|scrim_\w+|toast|window_ground)|daily\/mist)$|\/(QT168|season_map)$/;

/** A text or picture that is blurred, because it is shown well above its own size. `scale` is that of its node in the scene. */
export function blurred(node: SceneNode, scale: number): string[] {
	const text = node.get(Label)?.text;
	// Numbers of a battle swell while they fly.
	if (text && scale > MOST_OF_TEXT && !node.get(HurtTxt))
		return [`text is blurred: "${text}" in ${node.path}`];
	const sprite = node.get(Sprite);
	if (
		!sprite?.path ||
		!sprite.texture ||
		sprite.slice ||
		SOFT.test(sprite.path)
	)
		return [];
	const { width, height } = sprite.texture;
	const times = scale * Math.min(node.width / width, node.height / height);
	return times > MOST
		? [`picture is blurred: ${sprite.path} in ${node.path}`]
		: [];
}
