/*
 * Switches the lobby between two states: the form for founding a team, or the member list with the
 * buttons for a leader or a follower. The cache decides which one is shown, at the start and again
 * whenever a team event arrives. Most taps just send a request, and the screen follows when the
 * matching event comes. Founding and fighting first check locally whether the request makes sense.
 */
import { CommonHeadView } from "#core/common/CommonHeadView";
import { EventEnum } from "#core/enum/EventEnum";
import { PushButton } from "#core/look/PushButton";
import { checkKnown } from "#core/view/checkKnown";
import { onTaps, showNodes } from "#core/view/lookup";
import { listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { sound } from "#engine/Sound";
import { app } from "#framework/app";
import { RAID_TEAM_SIZE } from "#rules/raidRules";
import { lang } from "#static_data/lang";
import { ask } from "#utils/spend";
import { warn } from "#utils/ui";
import { CreateTeamHasTeamItem } from "./CreateTeamHasTeamItem";
import { CreateTeamNoTeamItem } from "./CreateTeamNoTeamItem";

/** The lobby of the raids: the foes, the open teams, and the own team or the founding of one. */
export class CreateTeamView extends ViewBase {
	override onLoad(): void {
		const { node } = this;
		const { msg } = app.role.crossBattle;
		this.head.title = lang("crossBattle.text1");
		this.head.initData(() => this.onCloseClick());
		onTaps(node, {
			create_team: () => this.onCreateTeamClick(),
			// Both buttons send the same request. They differ in who sees them: "dismiss" is for
			// the leader, "quit" for the other members.
			dismiss: () => msg.leaveTeamReq(),
			quit: () => msg.leaveTeamReq(),
			fight: () => this.onFightClick(),
			// Sends the opposite of the present state: a ready flag of 1 gives 0, and 0 or a
			// missing own record gives 1.
			ready: () =>
				msg.readyReq(Number(!app.role.crossBattle.selfMember?.ready)),
		});
		for (const event of [
			EventEnum.CROSSBATTLE_HAS_NEW_TEAM,
			EventEnum.CROSSBATTLE_LEAVE_TEAM,
			EventEnum.CROSSBATTLE_UPDATE_MEMBERLIST,
		])
			listen(this, event, () => this.updateView());
		listen(this, EventEnum.CROSSBATTLE_ON_READY, (ready) =>
			this.onReadyAck(ready),
		);
	}

	override start(): void {
		this.updateView();
	}

	override updateView(): void {
		if (app.role.crossBattle.hasTeam()) this.hasNewTeam();
		else this.leaveTeam();
	}

	private get head(): CommonHeadView {
		return this.node.part("screen/common_head_ui", CommonHeadView);
	}

	private hasNewTeam(): void {
		const { crossBattle } = app.role;
		this.node
			.part("screen/body/create_team_right_item2", CreateTeamHasTeamItem)
			.updateData();
		this.showForms(true, crossBattle.isTeamLeader());
		// The label is set from the cache here too, since a ready event comes only on a change and
		// the team may be entered in either state.
		this.onReadyAck(crossBattle.selfMember?.ready ?? 0);
	}

	private leaveTeam(): void {
		this.showForms(false, false);
	}

	/**
	 * Callers pass isLeader as true only together with hasTeam. Without a team just the form and
	 * the "create_team" button remain; with one, exactly one of the pairs dismiss and fight or
	 * quit and ready is shown.
	 */
	private showForms(hasTeam: boolean, isLeader: boolean): void {
		this.head.hasWayBack = !hasTeam;
		showNodes(this.node, {
			create_team_right_item1: !hasTeam,
			create_team_right_item2: hasTeam,
			create_team: !hasTeam,
			dismiss: isLeader,
			fight: isLeader,
			quit: hasTeam && !isLeader,
			ready: hasTeam && !isLeader,
		});
	}

	private onReadyAck(ready: number): void {
		this.node.part("screen/body/bottom_parent/ready", PushButton).text = lang(
			ready ? "crossBattle.text19" : "crossBattle.text18",
		);
	}

	/** Leaves the raid. */
	private onCloseClick(): void {
		app.role.crossBattle.msg.leaveBattleReq();
		this.disposeSelf();
	}

	private onCreateTeamClick(): void {
		sound.playEffect("33-Attack1");
		const { progress, battleID, msg } = app.role.crossBattle;
		if (!checkKnown(progress)) return;
		const raid = progress.battleProgress.find(
			({ battleId }) => battleId === battleID,
		);
		// One foe with an attack left is enough: counts of 0, 0 and 2 pass, while 0, 0 and 0 are
		// refused. A raid that is missing from the progress is refused as well.
		if (!raid?.npcAttackNum.some(({ num }) => num > 0)) {
			warn(lang("crossBattle.text102"));
			return;
		}
		const limit = this.node
			.part("screen/body/create_team_right_item1", CreateTeamNoTeamItem)
			.calLimit();
		// calLimit has already told the player why there is no limit, so nothing more is said
		// here. The test is against undefined because a limit of 0 would fail a plain truth test.
		if (limit !== undefined) msg.creatTeamReq(limit);
	}

	private onFightClick(): void {
		const { members, msg } = app.role.crossBattle;
		// The leader's own ready flag is left out, as he has no ready button and would otherwise
		// hold up his team.
		const isLate = members.some(
			(member) => !member.ready && !app.role.crossBattle.isTeamLeader(member),
		);
		// Readiness is checked before the size. A team that is both too small and not ready gets
		// the question first; the fight is requested only when the team is full and everybody but
		// the leader is ready.
		if (isLate)
			ask(() => ({
				question: lang("crossBattle.text112"),
				run: () => msg.askMemberReadyReq(),
			}));
		else if (members.length < RAID_TEAM_SIZE) warn(lang("crossBattle.text21"));
		else msg.fightUIReq();
	}
}
