/*
 * Lets the player arrange the fighting formation by dragging. A drag from outside or from a cell
 * ends in `put` or in taking the general out, and neither moves an army on the grid by itself. The
 * cells are redrawn from the role's data when a formation or general event arrives, so the grid
 * keeps showing the agreed state until then.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { InteractionStateEnum } from "#core/enum/GameEnum";
import { listen } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import { type Drag, Draggable } from "#engine/Draggable";
import { type Element, instantiate } from "#engine/jsx-runtime";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { FormationArmy } from "./FormationArmy";
import { FormationCell } from "./FormationCell";

/** An army that is let go sooner than so many milliseconds was flicked off the grid. */
const FLICK = 150;

/** The role's side of the grid: the formation that fights. It changes only when the server has agreed. */
export class OwnGrid extends Component {
	/** Prefab of the army that follows the finger. */
	dragArmy: Element | null = null;
	private pressedAt = 0;

	override onLoad(): void {
		for (const { army } of this.cells) {
			// The time of the press is kept here because the drop needs to know how long the army
			// was held.
			army.node.onTouch("start", () => {
				this.pressedAt = clock.now;
			});
			army.node.ensure(Draggable).offer(this.dragOfArmy(army));
		}
		listen(this, EventEnum.GENERAL_FORMATION_GENERAL_CHANGE, () => this.draw());
		listen(this, EventEnum.GENERAL_UPDATE, () => this.draw());
		this.draw();
	}

	get cells(): FormationCell[] {
		return this.node.all(FormationCell);
	}

	/** Carries a general onto the grid. */
	dragOf(general: () => number): Drag {
		// `general` is a function because the drag of a cell is offered once, in `onLoad`, while
		// the army in that cell changes with later draws.
		return {
			ghost: () => this.ghostOf(general()),
			targets: () =>
				this.cells
					.filter(({ state }) => state === InteractionStateEnum.ENABLE)
					.map(({ node }) => node),
			onOver: (target) => this.aimAt(target),
			onEnd: () => this.aimAt(null),
			onDrop: (target, point) => {
				// A drop that hits no open cell may still lie on a locked one, which then tells
				// when it opens.
				if (target) put(general(), target);
				else this.cells.find(({ node }) => node.coversWorld(point))?.explain();
			},
		};
	}

	private dragOfArmy(army: FormationArmy): Drag {
		return {
			...this.dragOf(() => army.generalId),
			// Replaces the drop of `dragOf`. Held for 200 ms and dropped on an open cell, the army
			// moves there; let go after 90 ms, or beside the open cells, it leaves the formation.
			onDrop: (target) => {
				if (target && clock.now - this.pressedAt >= FLICK)
					put(army.generalId, target);
				else app.role.formation.takeOut(army.generalId);
			},
		};
	}

	private ghostOf(general: number): SceneNode | null {
		const node = this.dragArmy && instantiate(this.dragArmy);
		if (!node) return null;
		const army = node.ensure(FormationArmy);
		// Set before the army is filled, since filling is what writes or omits the name.
		army.isMoveCopy = true;
		army.updatGeneralSoliers(general);
		node.opacity = 210;
		return node;
	}

	private aimAt(target: SceneNode | null): void {
		// Null matches no cell, so it puts out all the lights.
		for (const cell of this.cells) cell.isAimedAt = cell.node === target;
	}

	private draw(): void {
		const formation = app.role.formation.getDefaultFormation();
		if (!formation) return;
		const row = app.staticData.formation.getItemById(formation.formation_id);
		for (const cell of this.cells) {
			// A place that the formation's row does not list counts as 0, which means it never
			// opens.
			cell.open(row?.new_location[cell.locationId] ?? 0, formation.lvl);
			// An empty place passes 0, for which the army clears itself.
			cell.army.updatGeneralSoliers(
				formation.generals.get(cell.locationId) ?? 0,
			);
		}
	}
}

function put(general: number, cell: SceneNode): void {
	send(P.C_2_S_FORMATION_GENARAL_BATTLE, {
		formation_id: app.role.formation.defaultID,
		genaral_battle_id: general,
		formation_pos: cell.ensure(FormationCell).locationId,
	});
}
