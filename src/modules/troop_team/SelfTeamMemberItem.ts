/*
 * Draws one place of the own team, taken or vacant. The owner sets `pos` before `draw` and reads
 * `playerInfo` back when the place is tapped or dragged.
 */
import type { TeamMember } from "#cache/TroopTeam";
import { showFaint } from "#core/look/faint";
import { RowFrame } from "#core/look/RowFrame";
import { Seal } from "#core/look/Seal";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";

const ABOVE_LEVEL = 13;

/** A place in the own team. */
export class SelfTeamMemberItem extends Button {
	/** From 0, the leader's place. */
	pos = 0;
	playerInfo?: TeamMember;

	draw(member: TeamMember | undefined, isSelected = false): void {
		const { node } = this;
		this.playerInfo = member;
		this.interactable = !!member;
		node.ensure(RowFrame).isChosen = isSelected;
		showFaint(node, !member);
		// Position 0 reads as 1.
		node.part("place", Seal).text = String(this.pos + 1);
		node.part("name", Label).text = member?.name ?? "虚位以待";
		// Vacant places have no level line, so the name moves to 0.
		node.need("name").y = member ? ABOVE_LEVEL : 0;
		node.part("level", Label).text = member ? `Lv.${member.level}` : "";
	}
}
