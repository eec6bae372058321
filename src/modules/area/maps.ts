import { InteractionStateEnum } from "#core/enum/GameEnum";
import type { ScaleDrag } from "#core/view/ScaleDrag";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import type { AreaMap } from "#static_data/Tables";

/** The space in which the tables count, from the top left. */
const SPACE = { width: 1000, height: 600 } as const;

/** Puts a node on a map, where a row of a table says. What stands lower is nearer. */
export function standOn(
	map: SceneNode,
	node: SceneNode,
	{ x, y }: { readonly x: number; readonly y: number },
): SceneNode {
	node.position.set(
		(x / SPACE.width - 0.5) * map.width,
		(0.5 - y / SPACE.height) * map.height,
	);
	node.zIndex = y;
	return map.addChild(node);
}

/** The end of a drag is no tap. */
export const isAtRest = (drag: ScaleDrag | null | undefined): boolean =>
	drag?.state === InteractionStateEnum.NORMAL;

export const tierOf = (areaId: number): number =>
	app.staticData.worldMap.getItemById(areaId)?.maxLevel ?? 0;

export function layoutOf(areaId: number): AreaMap | undefined {
	const { staticData } = app;
	const { areaMapId } = staticData.worldMap.getItemById(areaId) ?? {};
	return staticData.getByName(`DQ${areaMapId}`)?.json as AreaMap | undefined;
}
