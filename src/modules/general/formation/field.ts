import type { PointData } from "pixi.js";
import { Button } from "#engine/Button";
import type { Drag } from "#engine/Draggable";
import { instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { warn } from "#utils/ui";
import { describeFormation, type FormationHead } from "./GeneralFormationItem";

export const LOCATIONS = [1, 2, 3, 4, 5, 6, 7, 8, 9] as const;
/** Size of the dragged head, over a place and elsewhere. */
const OVER_TARGET = 0.8;
const CARRIED = 1.2;

/** One of the nine places of a formation. */
export interface Place {
	readonly formation_id: number;
	readonly location: number;
	/** The formation's level at which it opens; 0 where the formation has no such place. */
	readonly limit_lvl: number;
	readonly cur_lvl: number;
}

export const isOpen = ({ limit_lvl, cur_lvl }: Place) =>
	limit_lvl > 0 && limit_lvl <= cur_lvl;

export function placesOf({ formation_id, lvl }: FormationHead): Place[] {
	const opens =
		app.staticData.formation.getItemById(formation_id)?.new_location;
	return LOCATIONS.map((location) => ({
		formation_id,
		location,
		limit_lvl: opens?.[location] ?? 0,
		cur_lvl: lvl,
	}));
}

/** Gives a cell one of its three looks: closed, empty, or with a head. */
export function drawCell(
	cell: SceneNode,
	place: Place,
	isTaken: boolean,
): void {
	const open = cell.need("haveNode");
	open.active = isOpen(place);
	open.need("empty").active = !isTaken;
	open.need("head").active = isTaken;
	cell.need("noNode").active = !open.active;
	cell.need("noNode/lock").active = place.limit_lvl > 0;
	cell.part("noNode/lock/level", Label).text = `阵型${place.limit_lvl}级开启`;
	const lock = cell.need("noNode/lock");
	lock.ensure(Button).onClick(() => explainLock(lock));
}

const explainLock = (lock: SceneNode) => warn(lock.part("level", Label).text);

/** Tells when a place opens on which somebody was dropped too early. */
export function explainDrop(grid: SceneNode, point: PointData): void {
	const lock = grid.nodes
		.map((cell) => cell.need("noNode/lock"))
		.find((node) => node.activeInTree && node.coversWorld(point));
	if (lock) explainLock(lock);
}

export function drawHeading(editor: SceneNode, formation: FormationHead): void {
	const { name, level, bonus, description, icon } =
		describeFormation(formation);
	const heading = editor.need("formationInfoNode/spBg");
	heading.part("typeLb", Label).text = name;
	heading.part("lvLb", Label).text = level;
	heading.part("upLb", Label).text = bonus;
	heading.part("descLb", Label).text = description;
	heading.part("icon", Sprite).path = icon;
}

/** Marks the cell of this place, and no other. */
export function markPlace(grid: SceneNode, location: number): void {
	for (const cell of grid.nodes)
		cell.need("haveNode/spSelected").active = Number(cell.label) === location;
}

/** How a head is carried over an editor's grid; the caller draws it and says what a drop does. */
export function carrying(
	editor: SceneNode,
	drawHead: (ghost: SceneNode) => void,
	chosen: () => number,
): Omit<Drag, "onDrop"> {
	const grid = editor.need("formationInfoNode/listNode");
	return {
		ghost: () => {
			const ghost = instantiate(editor.need("moveSp"));
			ghost.active = true;
			ghost.scale.set(CARRIED);
			drawHead(ghost);
			return ghost;
		},
		targets: () => grid.nodes.filter((cell) => cell.need("haveNode").active),
		onOver: (target, ghost) => {
			ghost.scale.set(target ? OVER_TARGET : CARRIED);
			markPlace(grid, Number(target?.label));
		},
		onEnd: () => markPlace(grid, chosen()),
	};
}
