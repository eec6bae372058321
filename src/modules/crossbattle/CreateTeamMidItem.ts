/*
 * Lists the open teams of the present raid with a button to join each. The cache may know a team
 * by its id alone; its record is then requested and the row is left out for now. When a team event
 * arrives, everything is drawn again from the cache, so the list fills up as the records come in.
 * Progress events touch only the label with the assists.
 */
import type { RaidTeam } from "#cache/CrossBattle";
import { EventEnum } from "#core/enum/EventEnum";
import { PortraitCell } from "#core/look/PortraitCell";
import { PushButton } from "#core/look/PushButton";
import { RowFrame } from "#core/look/RowFrame";
import { listen } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { RAID_TEAM_SIZE } from "#rules/raidRules";
import { picturePath } from "#utils/picturePath";
import { assistText, groundOf, limitText } from "./raidLook";

/** The open teams of the raid, the latest first. */
export class CreateTeamMidItem extends Component {
	/** Teams whose records are on their way. */
	private readonly asked = new Set<number>();

	override onLoad(): void {
		for (const event of [
			EventEnum.CROSSBATTLE_UPDATE_TEAMLIST,
			EventEnum.CROSSBATTLE_TEAM_LOAD,
			EventEnum.CROSSBATTLE_HAS_NEW_TEAM,
			EventEnum.CROSSBATTLE_LEAVE_TEAM,
		])
			listen(this, event, () => {
				// This has to come first, as the next line counts the rows that it sets. The first
				// draw in onLoad doesn't touch the "no_team" note, because an empty list may then
				// only mean that no answer has come yet.
				this.updataData();
				this.node.need("no_team").active = !this.teams.data.length;
			});
		listen(this, EventEnum.CROSSBATTLE_UPDATE_PROGRESS, () =>
			this.updateAssist(),
		);
		this.updataData();
	}

	private get teams(): DataScrollList<OpenTeam> {
		return this.node.part("teams", DataScrollList).of(TeamItem);
	}

	private updataData(): void {
		const { crossBattle } = app.role;
		const slots = Array.from({ length: crossBattle.allTeamLength }, (_, i) =>
			crossBattle.getTeamByIndex(i),
		);
		// A new list names them without their records again.
		for (const { id = 0, team } of slots)
			if (team) this.asked.delete(id);
			else if (!this.asked.has(id)) {
				// Several events can arrive before the answer does, and each runs this loop. The
				// remembered id keeps them from sending the same request again.
				this.asked.add(id);
				crossBattle.msg.teamInfoReq(id);
			}
		// Slots without a record are dropped and the rest is turned round. If the slots hold teams
		// 7, 8 and 9 and the record of 8 is still missing, the rows are 9, 7. The reversed array
		// is a new one, so the cache keeps its order.
		const teams = slots.flatMap(({ team }) => team ?? []).reverse();
		this.node.part("ground/canvas/picture", Sprite).path = groundOf();
		this.node.part("ground/raid", Label).text =
			app.staticData.raidCfgJson.findItem(crossBattle.battleID)?.name ?? "";
		this.teams.setData(
			teams.map((team) => ({
				team,
				onJoin: () => crossBattle.msg.joinTeamReq(team.teamId),
			})),
		);
		this.updateAssist();
	}

	private updateAssist(): void {
		if (app.role.crossBattle.progress)
			this.node.part("aid_num", Label).text = assistText();
	}
}

interface OpenTeam {
	readonly team: RaidTeam;
	readonly onJoin: () => void;
}

/** An open team with its present target. */
export class TeamItem extends ListItem<OpenTeam> {
	override setData({ team, onJoin }: OpenTeam): void {
		const { node } = this;
		const { crossBattle } = app.role;
		const target = crossBattle.getRaidObjectByIndex(team.mark);
		// For a player without a team the right side is undefined, which equals no team's id, so
		// no row is framed.
		node.ensure(RowFrame).isChosen = team.teamId === crossBattle.team?.teamId;
		const isFull = team.playerNum >= RAID_TEAM_SIZE;
		node.part("target", PortraitCell).picture = picturePath(target?.headIcon);
		node.part("team_name", Label).text = team.name;
		node.part("limit", Label).text =
			`${limitText(team)} · 目标 ${target?.name ?? ""}`;
		node.part("member_num", Label).text = `${team.playerNum}/${RAID_TEAM_SIZE}`;
		const join = node.part("join", PushButton);
		// Having a team hides the button altogether, while a full team keeps it visible but not
		// ready.
		join.node.active = !crossBattle.hasTeam();
		join.isReady = !isFull;
		join.onClick(onJoin);
	}
}
