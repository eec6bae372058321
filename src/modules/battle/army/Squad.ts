import { MavoPath } from "#config/MavoPath";
import type { ActionEnum } from "#core/enum/ActionEnum";
import {
	BattleSideEnum,
	SoldierFillTypeEnum as Fill,
} from "#core/enum/BattleEnum";
import { Component } from "#engine/Component";
import { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import type { SoldierRow } from "#static_data/Tables";
import { Soldier } from "./Soldier";

/** Places, from the one that is held longest. */
const SOLDIER_DIE_POS_LEFT = [5, 4, 2, 8, 6, 7, 1, 9, 3];
const SOLDIER_DIE_POS_RIGHT = [5, 6, 2, 8, 4, 9, 3, 7, 1];
const SOLDIER_DIE_POS_ELITE = [5, 1, 7, 3, 9];
const MIDDLE = 5;
const LONERS: readonly number[] = [
	Fill.BOSS,
	Fill.MYTHICAL_ANIMALS,
	Fill.WORLD_BOSS,
];

const CAVALRY = 2;
const GAP = { foot: 31, horse: 40, rows: 15, slant: 13 };
const SIZE = { usual: 0.58, leader: 0.72, loner: 0.95, worldBoss: 1.4 };

/** Up to nine soldiers around the node's position; the fewer men an army has, the fewer stand. */
export class Squad extends Component {
	private soldiers: Soldier[] = [];

	/** Numbers of the places on which a soldier stands. */
	get places(): number[] {
		return this.standing.map(({ node }) => Number(node.label.at(-1)));
	}

	/** Lays out a full army of this kind, facing the enemy of its side. An unknown kind shows nobody. */
	show(soldierId: number, side: number, share = 1): void {
		for (const { node } of this.soldiers) node.destroy();
		const row = app.staticData.soldier.findItem(soldierId);
		const facing = side === BattleSideEnum.RIGHT ? -1 : 1;
		this.soldiers = row?.file
			? placesOf(row, facing).map((place) =>
					this.addSoldier(row, place, facing),
				)
			: [];
		this.setShare(share, false);
	}

	/** Lets as many stand as this share of the full strength needs. */
	setShare(share: number, areSeenFalling = true): void {
		const count = Math.ceil(share * this.soldiers.length);
		for (const [at, soldier] of this.soldiers.entries()) {
			if (at >= count && soldier.isStanding) soldier.fall(areSeenFalling);
			else if (at < count && !soldier.isStanding) soldier.rise();
		}
	}

	/** All who stand play the action. Without any, `onEnd` is called at once. */
	play(action: ActionEnum, onEnd?: () => void): void {
		const [first, ...others] = this.standing;
		for (const soldier of others) soldier.play(action);
		if (first) first.play(action, onEnd);
		else onEnd?.();
	}

	private get standing(): Soldier[] {
		return this.soldiers.filter(({ isStanding }) => isStanding);
	}

	private addSoldier(row: SoldierRow, place: number, facing: number): Soldier {
		const across = ((place - 1) % 3) - 1;
		const down = Math.floor((place - 1) / 3) - 1;
		const { forward, up, size } = standOf(row, place);
		const gap = row.type === CAVALRY ? GAP.horse : GAP.foot;
		const node = new SceneNode(`soldier_${place}`);
		node.position.set(
			across * gap + (forward - down * GAP.slant) * facing,
			up - down * GAP.rows,
		);
		node.scale.set(size * facing, size);
		node.zIndex = place;
		const soldier = node.add(Soldier);
		soldier.pace = 0.8 + ((place * 7) % 9) / 20;
		soldier.isFoe = facing < 0;
		soldier.setFilePath(pictureOf(row, place));
		this.node.addChild(node);
		return soldier;
	}
}

/** Paths of the pictures that an army of this kind needs. */
export function squadPictures(soldierId: number): string[] {
	const row = app.staticData.soldier.findItem(soldierId);
	return row?.file ? [pictureOf(row, 1), pictureOf(row, MIDDLE)] : [];
}

function placesOf({ fillType }: SoldierRow, facing: number): readonly number[] {
	if (LONERS.includes(fillType)) return [MIDDLE];
	if (fillType === Fill.ELITE_ARMY) return SOLDIER_DIE_POS_ELITE;
	return facing > 0 ? SOLDIER_DIE_POS_LEFT : SOLDIER_DIE_POS_RIGHT;
}

function pictureOf({ file, fillType }: SoldierRow, place: number): string {
	const path = MavoPath.BATTLE_ARMY + file;
	if (fillType !== Fill.ELITE_ARMY) return path;
	return path + (place === MIDDLE ? "_2" : "_1");
}

/** How far a soldier leaves his place in the grid, and how large he is. */
function standOf({ fillType }: SoldierRow, place: number) {
	if (fillType === Fill.WORLD_BOSS)
		return { forward: 0, up: -10, size: SIZE.worldBoss };
	if (LONERS.includes(fillType))
		return { forward: 22, up: -10, size: SIZE.loner };
	if (fillType === Fill.ELITE_ARMY)
		return place === MIDDLE
			? { forward: 20, up: 8, size: SIZE.leader }
			: { forward: 5, up: -2, size: SIZE.usual };
	const isSetOff = fillType === Fill.STAGGER && place > 6;
	return { forward: isSetOff ? 22 : 0, up: 0, size: SIZE.usual };
}
