/*
 * Draws the members of the own team and sends the leader's requests about them. A redraw goes
 * through updateData, which reads the whole team from the cache; CreateTeamView calls it when the
 * team changes, and a tap on a row stores that member and calls it again. The buttons look at the
 * stored member at the moment of the tap. A request changes nothing here by itself, so the rows
 * stay as they are until the next redraw.
 */
import type { RaidMember } from "#cache/CrossBattle";
import { GeneralHead } from "#core/common/GeneralHead";
import { colors } from "#core/look/colors";
import { PushButton } from "#core/look/PushButton";
import { RowFrame } from "#core/look/RowFrame";
import { onTaps, partOf, showNodes } from "#core/view/lookup";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import { raiseBanner } from "#modules/contest/banner";
import { isSameOwner, RAID_TEAM_SIZE } from "#rules/raidRules";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";

/** The members of the own team. The leader selects one to hand over the team or to send him away. */
export class CreateTeamHasTeamItem extends Component {
	private selected: RaidMember | undefined;

	override onLoad(): void {
		const { msg } = app.role.crossBattle;
		onTaps(this.node, {
			kick: () =>
				this.withSelected(({ accid, serverNameLen, serverName }) =>
					msg.kickMemberReq(accid, serverNameLen, serverName),
				),
			entrust: () =>
				this.withSelected(({ index }) => msg.changeLeaderReq(index)),
			invite: () => msg.sendInvite(),
		});
	}

	updateData(): void {
		const { crossBattle } = app.role;
		const { members } = crossBattle;
		const isLeader = crossBattle.isTeamLeader();
		// The cache may hold new records since the last draw, so the selection is found again by
		// its owner. The rows below compare by identity and need the record from the present list.
		// If the selected member has left, nothing is found and the selection lapses.
		this.selected = members.find(
			(member) => this.selected && isSameOwner(member, this.selected),
		);
		const hasChoice = this.chosenOther !== undefined;
		partOf(this.node, "kick", PushButton).isReady = hasChoice;
		partOf(this.node, "entrust", PushButton).isReady = hasChoice;
		this.node.part("count", Label).text = `${members.length}/${RAID_TEAM_SIZE}`;
		showNodes(this.node, {
			kick: isLeader,
			entrust: isLeader,
			invite: isLeader && members.length < RAID_TEAM_SIZE,
		});
		this.node
			.part("members", DataScrollList)
			.of(MemberItem)
			.setData(
				members.map((member) => ({
					member,
					isSelected: member === this.selected,
					// The whole list is drawn again because the row selected before must lose its
					// mark and both buttons depend on the choice.
					onMemberClick: () => {
						this.selected = member;
						this.updateData();
					},
				})),
			);
	}

	/** The selected member, unless it is the role itself. */
	private get chosenOther(): RaidMember | undefined {
		// The own row can be selected and gets its frame, but it doesn't count as a choice, so the
		// leader can't send himself away or hand the team to himself.
		const { selected } = this;
		return selected && !app.role.crossBattle.isSelfMember(selected)
			? selected
			: undefined;
	}

	private withSelected(job: (member: RaidMember) => void): void {
		const { chosenOther } = this;
		if (chosenOther) job(chosenOther);
		else warn("请先选择一名队员");
	}
}

interface MemberChoice {
	readonly member: RaidMember;
	readonly isSelected: boolean;
	readonly onMemberClick: () => void;
}

export class MemberItem extends ListItem<MemberChoice> {
	override setData({ member, isSelected, onMemberClick }: MemberChoice): void {
		const { node } = this;
		const isLeader = app.role.crossBattle.isTeamLeader(member);
		node.ensure(RowFrame).isChosen = isSelected;
		node.ensure(Button).onClick(onMemberClick);
		// The id is 0 until the member has chosen a general. The head is then hidden and the
		// banner carries the member's name instead.
		const { generalId } = member.general;
		node.need("head").active = generalId > 0;
		if (generalId) node.part("head", GeneralHead).show(generalId);
		raiseBanner(node.need("flag"), generalId ? "" : member.name);
		node.part("name", Label).text = member.name;
		node.part("level", Label).text = `${member.level}级`;
		node.need("leader").active = isLeader;
		node.part("state", Label).setFields(stateOf(member, isLeader));
	}
}

function stateOf({ offline, ready }: RaidMember, isLeader: boolean) {
	// The order decides: an offline leader is shown as offline, and a leader who is online gets
	// his title whatever his ready flag says.
	if (offline) return { text: lang("crossBattle.text83"), color: colors.quiet };
	if (isLeader) return { text: "队长", color: colors.title };
	return ready
		? { text: "已准备", color: colors.gain }
		: { text: "未准备", color: colors.quiet };
}
