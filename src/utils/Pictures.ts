import { EffectNode, type FrameOrder } from "#engine/EffectNode";
import { setGrey } from "#engine/grey";
import { resources } from "#engine/Resources";
import type { RichText } from "#engine/RichText";
import { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";

/** How a frame effect plays; loops at 12 frames a second unless told otherwise. */
export interface PlayOptions {
	readonly speed?: number;
	/** Frames per second. */
	readonly sample?: number;
	readonly loop?: boolean;
	readonly order?: FrameOrder;
}

/**
 * Shows pictures and effects whose paths come from tables and servers. On each
 * component the newest request wins; an empty path changes nothing, and what
 * does not come leaves everything as it is.
 */
export class Pictures {
	/** `shown` tells that the picture is on the screen. */
	static showAsyncImage(
		sprite: Sprite,
		path: string,
		shown?: () => void,
	): void {
		if (!path) return;
		const isShowing =
			sprite.path === path &&
			sprite.texture === resources.peek(path, "picture");
		if (isShowing) shown?.();
		else if (shown)
			sprite.node.once(Sprite.SHOWN, () => {
				if (sprite.path === path) shown();
			});
		sprite.path = path;
	}

	/** Plays an effect as its prefab says and shows its node. One that runs already goes on. */
	static playAsyncAni(
		effect: EffectNode,
		path: string,
		started?: () => void,
	): void {
		whenLoaded(effect, path, () => {
			if (!effect.isPlaying) effect.restart();
			effect.node.active = true;
			started?.();
		});
	}

	/** Plays all frames of an atlas from the first on. A hidden node stays hidden. */
	static playPlistAsyncAni(
		effect: EffectNode,
		path: string,
		started?: (() => void) | null,
		{
			speed = 1,
			sample = 12,
			loop = true,
			order = "forward",
		}: PlayOptions = {},
	): void {
		whenLoaded(effect, path, () => {
			Object.assign(effect, { speed, sample, loop, order });
			effect.restart();
			started?.();
		});
	}

	/** Plays one movement of a figure and shows its node. */
	static playSpineAni(
		effect: EffectNode,
		movement: string,
		path: string,
	): void {
		if (effect.movement !== movement) effect.stop();
		effect.movement = movement;
		Pictures.playAsyncAni(effect, path);
	}

	/** Takes the colour from a node or gives it back; its descendants may keep theirs. */
	static setGray(node: SceneNode, grey = true, below = true): void {
		setGrey(node, grey && below);
		for (const drawn of node.children)
			if (!(drawn instanceof SceneNode)) setGrey(drawn, grey && !below);
	}

	/** Lets the links of a text call these handlers, and no others. */
	static createRichTextCallBack(
		text: RichText,
		handlers: Readonly<Record<string, (param: string) => void>>,
	): void {
		for (const [name, handler] of Object.entries(handlers))
			text.onLink(name, handler);
	}
}

/** Asks the effect for the path, and goes on when this is still its newest request. */
function whenLoaded(effect: EffectNode, path: string, go: () => void): void {
	if (!path) return;
	if (effect.path === path && resources.peek(path, "atlas")) {
		go();
		return;
	}
	effect.node.once(EffectNode.LOADED, () => {
		if (effect.path === path) go();
	});
	effect.path = path;
}
