/*
 * Lists the waiting teams with their limits and a button to join. `reset` hands the cached teams
 * to a recycling list, which calls `drawRow` for its rows; a tap goes out through `onJoin`, which
 * the owner sets.
 */
import type { TeamInfo } from "#cache/TroopTeam";
import { TroopTeamLimitEnum } from "#core/enum/TroopTeamEnum";
import { PushButton } from "#core/look/PushButton";
import { RowFrame } from "#core/look/RowFrame";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { RecyclingList } from "#engine/RecyclingList";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { limitName } from "./teamRules";

/** The teams that wait at a foe. */
export class TeamListComp extends Component {
	/** What a tap on a team's button does. */
	onJoin: (team: TeamInfo) => void = () => {};

	/**
	 * The way to draw a row is given before the data that needs it.
	 */
	reset(): void {
		const { teamInfoAry } = app.role.troopTeam;
		this.node
			.part("list", RecyclingList<TeamInfo>)
			.onRow((row, team) => this.drawRow(row, team))
			.setData(teamInfoAry);
	}

	/**
	 * Rows are reused for other teams, so each part is set on every call, also when it is empty.
	 */
	private drawRow(row: SceneNode, team: TeamInfo): void {
		const { selfCreateId, npcInfo } = app.role.troopTeam;
		// Without known rules the maximum is 0, which leaves no team open to join.
		const most = npcInfo?.Legion?.[0]?.maxPlayer ?? 0;
		// A limit that isn't set yields false and is filtered out: level 30 alone reads "30级以上",
		// and no limit at all falls back to the name for "none".
		const limits = [
			team.limit_level > 0 && `${team.limit_level}级以上`,
			team.country_limit > 0 &&
				`限${app.staticData.types.getCountryTypeById(team.country_limit)?.name ?? ""}国`,
			team.corps_id > 0 && `限${team.corps_name}`,
			team.server_limit > 0 && lang("dialog.af.text5"),
		].filter(Boolean);
		row.ensure(RowFrame).isChosen = team.create_id === selfCreateId;
		row.part("name", Label).text = `${team.name} Lv${team.player_level}`;
		row.part("limits", Label).text =
			limits.join(" ") || limitName(TroopTeamLimitEnum.NONE);
		row.part("members", ProgressBar).show(team.players_count, most);
		const join = row.part("join_btn", PushButton);
		// A role with a team of its own can't join another; a team of 5 out of 5 is full.
		join.interactable = !selfCreateId && team.players_count < most;
		join.onClick(() => this.onJoin(team));
	}
}
