import type { Component } from "#engine/Component";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import type { TowerMap } from "#static_data/Tables";

export const floorTitle = (floor: number) =>
	lang("tower.total.reward.label1", floor);

/** Draws a floor's guards and troops once their file is there, unless the view has closed. */
export function withFloorFile(
	view: Component,
	floor: number,
	draw: (map: TowerMap) => void,
): void {
	app.staticData.loadFile<TowerMap>(`tower/lv_${floor}`).then(
		(map) => {
			if (view.isValid) draw(map);
		},
		(error) => console.error("Unable to load tower config file", error),
	);
}
