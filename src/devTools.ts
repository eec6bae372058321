import { instantiate } from "#engine/jsx-runtime";
import type { SceneNode } from "#engine/SceneNode";
import { stage } from "#engine/Stage";
import { app } from "#framework/app";
import { StaticData } from "#static_data/StaticData";
import { loadPrefab } from "./prefabs";

/**
 * What development pages offer besides the game: the running scene for tools
 * and tests, and single pages of the gallery ("?gallery=kit"). True when such a
 * page has been opened in place of the game.
 */
export async function openForTools(canvas: SceneNode): Promise<boolean> {
	Object.assign(globalThis, { __game: { scene: stage.scene, app } });
	const page = new URLSearchParams(location.search).get("gallery");
	if (!page) return false;
	await StaticData.instance.preloadJsonRes();
	canvas.need("mainBg").active = false;
	const node = instantiate(await loadPrefab(`prefabs/gallery/${page}`));
	canvas.need("UIRoot/ui").addChild(node);
	return true;
}
