import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import type { AreaMap } from "#static_data/Tables";
import { mapPlace } from "#utils/mapPlace";

/** Puts a node on a map, where a row of a table says. What stands lower is nearer. */
export function standOn(
	map: SceneNode,
	node: SceneNode,
	place: { readonly x: number; readonly y: number },
): SceneNode {
	node.position.copyFrom(mapPlace(map, place));
	node.zIndex = place.y;
	return map.addChild(node);
}

export const tierOf = (areaId: number): number =>
	app.staticData.worldMap.getItemById(areaId)?.maxLevel ?? 0;

export function layoutOf(areaId: number): AreaMap | undefined {
	const { staticData } = app;
	const { areaMapId } = staticData.worldMap.getItemById(areaId) ?? {};
	return staticData.getByName(`DQ${areaMapId}`)?.json as AreaMap | undefined;
}
