/*
 * Lets a raid member's general be dragged onto the places of the fight view. Any Draggable can be
 * equipped through the one function; the list's own class merely calls it when its data is set. A
 * drop on a place goes out as an event carrying a callback, so the listener works out the slot
 * from the point and the callback then sends the move request.
 */
import type { RaidMember } from "#cache/CrossBattle";
import { GeneralHead } from "#core/common/GeneralHead";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Draggable } from "#engine/Draggable";
import { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { shownView } from "#utils/ui";

const SIZE = 84;

/** Lets a member's general be carried onto the team's grid. The leader moves all, the others their own. */
export class ListGeneralDrag extends Draggable {
	set data(member: RaidMember) {
		carryGeneral(this, member);
	}
}

/** `onMiss` runs when he is dropped beside the grid. */
export function carryGeneral(
	drag: Draggable,
	member: RaidMember,
	onMiss = () => {},
): void {
	const { crossBattle } = app.role;
	// A function, so that the view is looked up at each call; while it is not shown there are no
	// places, and the ghost below is null.
	const places = () => shownView(V.CROSSBATTLE_FIGHT_VIEW)?.places ?? [];
	drag.offer({
		ghost: () => {
			const mayMove =
				crossBattle.isTeamLeader() || crossBattle.isSelfMember(member);
			return places().length && mayMove ? headOf(member) : null;
		},
		targets: places,
		onDrop: (target, point) => {
			if (!target) onMiss();
			else
				events.emit(EventEnum.CROSSBATTLE_ON_LIST_GENERAL_DRAG, {
					e: { point },
					fun: (slot) => crossBattle.msg.moveGeneralReq(member.index, slot),
				});
		},
	});
}

function headOf({ general }: RaidMember): SceneNode {
	const node = new SceneNode("carried");
	node.resize(SIZE, SIZE);
	node.add(GeneralHead).show(general.generalId);
	return node;
}
