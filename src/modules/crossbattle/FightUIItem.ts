/*
 * Draws the panel over a raid's map from app.role.crossBattle and turns its taps into events,
 * views and requests. On load it wires buttons, general cards and listeners and then fills itself;
 * later battle results and member changes fill it again from the same shared cache, so no copy of
 * the team is kept here. Leaving works in two steps: the tap sends a request, and the resulting
 * event leads to the world map. The rows of the sliding list are reused by position, and offer the
 * leader a way to remove a member.
 */
import type { RaidMember } from "#cache/CrossBattle";
import { MavoPath } from "#config/MavoPath";
import { GeneralHead } from "#core/common/GeneralHead";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Seal } from "#core/look/Seal";
import { fixSafeArea } from "#core/manager/ui/ScreenFit";
import { onTaps } from "#core/view/lookup";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { EffectNode } from "#engine/EffectNode";
import { Label } from "#engine/Label";
import { tween } from "#engine/Tween";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { RAID_TEAM_SIZE } from "#rules/raidRules";
import { lang } from "#static_data/lang";
import { ask } from "#utils/spend";
import { toWorld } from "#utils/taskJumps";
import { openView, warn } from "#utils/ui";
import { CrossBattleGeneralItem } from "./CrossBattleGeneralItem";
import { askToKick } from "./kicking";
import { assistText } from "./raidLook";

/**
 * Indexed by battleID - 1, so raid 1 reads "易" and raid 2 "难"; for another ID updateData falls
 * back to an empty text.
 */
const MODES = ["易", "难"];
/** How far the list of members slides, and in how many seconds. */
const SLIDE = 490;
const SLIDE_SECONDS = 0.3;

/** What lies over the map of a raid: the generals who are sent, the members, and the ways on. */
export class FightUIItem extends Component {
	override onLoad(): void {
		const { node } = this;
		fixSafeArea(node.need("body"));
		onTaps(node, {
			btn_exit: () => this.onQuitClick(),
			btn_formation: () => events.emit(EventEnum.CROSSBATTLE_OPEN_FORMATION),
			btn_drops: () => openView(V.CROSSBATTLE_PRE_DROP_FLAG_VIEW),
			show_list: () => this.slide(true),
			hide_list: () => this.slide(false),
			invite_item: () => this.onInviteClick(),
		});
		for (const [position, card] of node.all(CrossBattleGeneralItem).entries())
			card.init(position);
		for (const event of [
			EventEnum.CROSSBATTLE_ON_BATTLE_RESULT,
			EventEnum.CROSSBATTLE_UPDATE_MEMBERLIST,
		])
			listen(this, event, () => this.updateData());
		// The way out hangs on this event and not on the tap, so the map opens when the team has
		// really been left.
		listen(this, EventEnum.CROSSBATTLE_LEAVE_TEAM, () => toWorld());
		const opening = node.part("enter_anim", EffectNode);
		opening.onFinish(() => {
			opening.node.active = false;
		});
		opening.path = `${MavoPath.ANIMATION}crossbattle/enter_battle_${app.role.crossBattle.battleID}`;
		this.updateData();
	}

	/** Shows or hides what dims the map behind the formation, which would cover half of the members' list. */
	set bgState(isShown: boolean) {
		// Since body/edge holds the list and its show button, switching it off takes both away
		// while the formation is open.
		this.node.need("bg").active = isShown;
		this.node.need("body/edge").active = !isShown;
	}

	updateData(): void {
		const { node } = this;
		const { crossBattle } = app.role;
		const { members, battleID } = crossBattle;
		node.part("body/title", Label).text =
			app.staticData.raidCfgJson.findItem(battleID)?.name ?? "";
		node.part("body/mode", Seal).text = MODES[battleID - 1] ?? "";
		node.part("body/assist_num", Label).text = assistText();
		// Row i shows members[i]. With three members, rows 0 to 2 are filled and the later ones
		// are switched off.
		for (const [i, row] of this.list.all(FightMemberItem).entries()) {
			const member = members[i];
			row.node.active = member !== undefined;
			if (member) row.updateData(member);
		}
		this.list.need("member_layout/invite_item").active =
			crossBattle.isTeamLeader() && members.length < RAID_TEAM_SIZE;
	}

	private get list() {
		return this.node.need("body/edge/team_list");
	}

	private slide(isIn: boolean): void {
		const { list } = this;
		const hide = list.part("hide_list", Button);
		this.node.need("body/edge/show_list").active = !isIn;
		// Until the tween has ended the hide button is dead, so a tap can't send the list back
		// while it is still coming in.
		hide.interactable = false;
		// The list has to be active before it moves in; on the way out the callback switches it
		// off after the movement.
		list.active = true;
		tween(list)
			.to(SLIDE_SECONDS, { x: isIn ? -SLIDE : 0 })
			.call(() => {
				hide.interactable = true;
				list.active = isIn;
			})
			.start();
	}

	private onInviteClick(): void {
		const { crossBattle } = app.role;
		if (crossBattle.isTeamLeader()) crossBattle.msg.sendInvite();
		else warn(lang("crossBattle.text58"));
	}

	private onQuitClick(): void {
		ask(() => ({
			question: lang("crossBattle.text41"),
			// Runs after the role has agreed, and merely asks the server to leave.
			run: () => app.role.crossBattle.msg.leaveTeamReq(),
		}));
	}
}

/** A member in the list that slides in. */
export class FightMemberItem extends Component {
	updateData(member: RaidMember): void {
		const { node } = this;
		const { crossBattle } = app.role;
		// With an argument isTeamLeader asks about that member, and without one about the role
		// itself.
		const isLeader = crossBattle.isTeamLeader(member);
		// A member who hasn't chosen yet has generalId 0, which becomes null here.
		node.part("icon", GeneralHead).show(member.general.generalId || null);
		node.part("name", Label).text = member.name;
		node.part("level", Label).text = `${member.level}级`;
		node.need("leader").active = isLeader;
		const kick = node.part("kick", Button);
		kick.node.active = crossBattle.isTeamLeader() && !isLeader;
		// The handler holds the member of this call, because the row may stand for somebody else
		// after the list has changed.
		kick.onClick(() => askToKick(member, member.name));
	}
}
