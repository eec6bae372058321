/*
 * Fills two kinds of list rows for the tower's teams: open teams that can be joined, and members
 * of the own team. Each setData copies one record into the row's labels and hands the callback
 * that came with it to a button. The team row also reads the player's own state from app.role at
 * that moment, so a later change of level or team shows only when setData runs again.
 */
import type { KnightMember, KnightTeam } from "#cache/KnightTower";
import { KnightTowerTeamEnum as TeamState } from "#core/enum/KnightTowerEnum";
import { PushButton } from "#core/look/PushButton";
import { RowFrame } from "#core/look/RowFrame";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";

interface OpenTeam {
	readonly team: KnightTeam;
	readonly join: () => void;
}

/** An open team in the list. */
export class KnightTowerTeamListItem extends ListItem<OpenTeam> {
	override setData({ team, join }: OpenTeam): void {
		const { node } = this;
		const { boss, teamState, selfTeamId } = app.role.knightTower;
		// A corps limit goes before a country limit: with crops_id 7 and country_limit 1 the label
		// names the corps alone. With both at 0 nothing follows the level.
		const limit =
			team.crops_id > 0
				? "，限本军团"
				: team.country_limit > 0
					? "，限本国"
					: "";
		node.ensure(RowFrame).isChosen = team.create_id === selfTeamId;
		node.part("team_name_txt", Label).text = team.name;
		node.part("level_txt", Label).text = `${team.limit_level}级以上${limit}`;
		// Without a boss the maximum counts as 0, so a team of 3 reads "3/0".
		node.part("team_txt", Label).text =
			`${team.player_count}/${boss?.maxCount ?? 0}`;
		const button = node.part("join_btn", PushButton).onClick(join);
		button.isReady = app.role.level >= team.limit_level;
		// Joining is offered only to a player whose teamState is NONE; for others the button is
		// gone, while too low a level merely leaves it not ready.
		button.node.active = teamState === TeamState.NONE;
	}
}

interface MemberChoice {
	readonly member: KnightMember;
	readonly isSelected: boolean;
	readonly select: () => void;
}

/** A member of the own team. */
export class KnightTowerMemberItem extends ListItem<MemberChoice> {
	override setData({ member, isSelected, select }: MemberChoice): void {
		const { node } = this;
		node.ensure(RowFrame).isChosen = isSelected;
		node.part("member_name_txt", Label).text = member.name;
		node.part("member_lv_txt", Label).text = `${member.level}级`;
		node.ensure(Button).onClick(select);
	}
}
