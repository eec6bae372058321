import { NameLabel } from "#core/common/NameLabel";
import { common, middleOf } from "#engine/boxes";
import { EffectNode } from "#engine/EffectNode";
import { InputBlocker } from "#engine/InputBlocker";
import { Label } from "#engine/Label";
import { type Box, SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { blurred } from "./blurred";
import { holds } from "./boxes";
import { Overlaps } from "./overlaps";

const NOWHERE: Box = { x: 0, y: 0, width: 0, height: 0 };

/** Text numbers and keys that no table has turned into a text; "lv.40" is a level. */
const UNTRANSLATED = /^#\d+#$|^(?!lv\.\d)[a-z]\w*(\.\w+)+$/;

/** What is left of a value that was not there. */
export const BROKEN_VALUE = /undefined|NaN|Infinity|\[object /;

/** Whether a line of `audit` is about a picture itself, not about a text or a place. */
export const isOfPicture = (fault: string): boolean =>
	fault.startsWith("picture");

/** What a player would see to be wrong in the scene, a line each. */
export function audit(scene: SceneNode): string[] {
	const screen = scene.boxInWorld();
	const found: string[] = [];
	const overlaps = new Overlaps();
	const look = (
		node: SceneNode,
		clipped: boolean,
		opening: Box,
		scaled = 1,
	) => {
		if (!node.active || !node.alpha) return;
		const scale =
			scaled * Math.min(Math.abs(node.scaleX), Math.abs(node.scaleY));
		found.push(...blurred(node, scale));
		overlaps.add(node, opening);
		const label = node.get(Label);
		if (label?.text) found.push(...faultsOf(label));
		const missing = missingPicture(node);
		if (missing) found.push(`picture is missing: ${missing} in ${node.path}`);
		const lost = !clipped && isLost(node, label !== null, screen);
		if (lost) found.push(`outside the screen: ${node.path}`);
		// What stands in a lost window is lost with it, and a map moves under the screen.
		const hides = lost || node.clips || isMap(node, screen);
		const seen = node.clips ? common(opening, node.boxInWorld()) : opening;
		for (const child of node.nodes)
			look(child, clipped || hides, seen ?? NOWHERE, scale);
	};
	look(scene, false, screen);
	return [...found, ...overlaps.found];
}

function faultsOf(label: Label): string[] {
	const { node, text } = label;
	const faults: string[] = [];
	if (UNTRANSLATED.test(text)) faults.push("text is missing");
	if (BROKEN_VALUE.test(text)) faults.push("value is missing");
	// A tap shows the whole of a name.
	if (label.isCut && !(label instanceof NameLabel)) faults.push("text is cut");
	if (node.parentNode && sticksOut(node, node.parentNode))
		faults.push("text overflows its box");
	return faults.map((fault) => `${fault}: "${text}" in ${node.path}`);
}

/** What the node was to show and does not, although nothing is on its way any more. */
function missingPicture(node: SceneNode): string | undefined {
	const sprite = node.get(Sprite);
	if (sprite?.path && !sprite.texture) return sprite.path;
	const effect = node.get(EffectNode);
	return effect?.path && effect.isPlaying && !effect.hasFrames
		? effect.path + effect.movement
		: undefined;
}

/** The node begins inside its parent's box and ends outside. Labels beside a picture are fine. */
function sticksOut(node: SceneNode, parent: SceneNode): boolean {
	const { width, height, anchorX, anchorY } = parent;
	if (!width || !height) return false;
	const room = { x: -anchorX * width, y: -anchorY * height, width, height };
	const box = node.boxInParent();
	return parent.covers(middleOf(box)) && !holds(room, box);
}

/** Texts and whatever can be tapped must be seen whole; of pictures a part is enough. */
function isLost(node: SceneNode, isText: boolean, screen: Box): boolean {
	const box = node.boxInWorld();
	if (!box.width || !box.height || holds(box, screen)) return false;
	const takesTaps = node.touchListeners.length && !node.get(InputBlocker);
	if (isText || takesTaps) return !holds(screen, box);
	// Particles, which no prefab describes, drift in and out.
	if (!node.source) return false;
	const draws = node.children.some((child) => !(child instanceof SceneNode));
	return draws && !common(screen, box);
}

function isMap(node: SceneNode, screen: Box): boolean {
	const box = node.boxInWorld();
	return holds(box, screen) && !holds(screen, box);
}
