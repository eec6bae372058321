/*
 * Shows the places of the role's own team and turns taps and drags on them into requests to the
 * server. Nothing is changed locally when a member is kicked or moved: the team in
 * `app.role.troopTeam` changes with the server's answer, and the owner then calls `updateSelfTeam`
 * to draw it. That method is the centre of the component; it finds the selected member again, adds
 * missing places and redraws each place and button. The invitation has a pause of its own, redrawn
 * on each tick of the countdowns.
 */
import { sayInChat } from "#cache/chat/sayInChat";
import type { TeamMember } from "#cache/TroopTeam";
import { ChatMsgType as Channel } from "#core/enum/ChatEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { PushButton } from "#core/look/PushButton";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import { type Drag, Draggable } from "#engine/Draggable";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { countdowns } from "#framework/countdowns";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";
import { SelfTeamMemberItem } from "./SelfTeamMemberItem";
import { invitationText } from "./teamRules";

/**
 * The pause is kept under this key outside the component, so it doesn't end when the component
 * goes.
 */
const INVITE_CD = "selfTeamComp_inviteCd";
const INVITE_PAUSE = 10;
const LEADER_BUTTONS = [
	"dissolution_btn",
	"invite_btn",
	"kick_btn",
	"fire_btn",
];
/** A dragged member looks larger until he is over a place. */
const LIFTED = 1.2;

/**
 * Dissolving and signing out are the same request; which of the two buttons is visible depends on
 * whether the role leads.
 */
const leave = () => app.role.troopTeam.leave();

/** The role's own team. Its leader orders, kicks, invites and starts; a member can only leave. */
export class SelfTeamComp extends Component {
	/** Prefab of a member's place. */
	cell: Element | null = null;
	/**
	 * Chosen by a tap on a place; the member that `kick` sends away.
	 */
	private selected?: TeamMember;

	override onLoad(): void {
		const { node } = this;
		node.part("dissolution_btn", Button).onClick(leave);
		node.part("sign_out_btn", Button).onClick(leave);
		node.part("invite_btn", Button).onClick(() => this.invite());
		node.part("kick_btn", Button).onClick(() => this.kick());
		node.part("fire_btn", Button).onClick(() => this.fire());
		listen(this, EventEnum.CD_TIME_UPDATE, () => this.drawInvitation());
	}

	updateSelfTeam(): void {
		const { node } = this;
		const {
			isCreateTeam,
			teamPlayerInfoAry: members,
			npcInfo,
		} = app.role.troopTeam;
		// An update may bring new objects for the same people, so the selected member is found
		// again by name and server. If he has left, the selection is dropped.
		const { name, server_id } = this.selected ?? {};
		const selected = members.find(
			(one) => one.name === name && one.server_id === server_id,
		);
		this.selected = selected;
		for (const button of LEADER_BUTTONS)
			node.need(button).active = isCreateTeam;
		node.need("sign_out_btn").active = !isCreateTeam;
		node.part("hint", Label).text = isCreateTeam
			? "拖动队员可调整出战顺序"
			: "等待队长下令出战";
		// The leader can't kick himself, and without a selection there is nobody to kick.
		node.part("kick_btn", PushButton).interactable =
			!!selected && name !== app.role.accName;
		node.part("fire_btn", PushButton).isReady = this.isComplete;
		// Two members in a team for up to five get five places, three of them vacant. Should the
		// members exceed the known maximum, they still get a place each.
		this.addCells(
			Math.max(members.length, npcInfo?.Legion?.[0]?.maxPlayer ?? 0),
		);
		// Beyond the end of the list `members[cell.pos]` is undefined, just as `selected` is when
		// nobody is chosen. Without the `!!selected` test all vacant places would be marked then.
		for (const cell of this.cells)
			cell.draw(
				members[cell.pos],
				!!selected && members[cell.pos] === selected,
			);
		this.drawInvitation();
	}

	private get cells(): SelfTeamMemberItem[] {
		return this.node.need("grid_layout").all(SelfTeamMemberItem);
	}

	/**
	 * Starts from the places that exist, so repeated calls add what is missing and no place gets
	 * its handlers twice. Surplus places stay, and without a prefab none are made.
	 */
	private addCells(count: number): void {
		for (let pos = this.cells.length; this.cell && pos < count; pos++) {
			const cell = this.node
				.need("grid_layout")
				.addChild(instantiate(this.cell))
				.ensure(SelfTeamMemberItem);
			cell.pos = pos;
			cell.onClick(() => {
				this.selected = cell.playerInfo;
				this.updateSelfTeam();
			});
			cell.node.add(Draggable).offer(this.dragOf(cell));
		}
	}

	private dragOf(cell: SelfTeamMemberItem): Drag {
		// Members may change places during a drag.
		let member: TeamMember | undefined;
		return {
			ghost: () => {
				// Kept from the start of the drag, so that the drop moves the member who was
				// lifted even if his place shows someone else by then.
				member = cell.playerInfo;
				const mayMove =
					app.role.troopTeam.isCreateTeam && member?.name !== app.role.accName;
				// No ghost for a vacant place, for the leader himself or for a player who doesn't
				// lead.
				if (!member || !mayMove || !this.cell) return null;
				const ghost = instantiate(this.cell).ensure(SelfTeamMemberItem);
				ghost.pos = cell.pos;
				ghost.draw(member, true);
				ghost.node.scale.set(LIFTED);
				return ghost.node;
			},
			targets: () =>
				this.cells
					.filter(({ pos, playerInfo }) => pos > 0 && playerInfo)
					.map(({ node }) => node),
			onOver: (target, ghost) => ghost.scale.set(target ? 1 : LIFTED),
			onDrop: (target) => {
				if (!member || !target) return;
				// `new_pos` counts from 0 like `pos`; the third place sends 2.
				send(P.C_2_S_MUTI_NPC_BATTLE_ORER_CHANGE, {
					player_name: member.name,
					server_id: member.server_id,
					new_pos: target.ensure(SelfTeamMemberItem).pos,
				});
			},
		};
	}

	private kick(): void {
		if (!this.selected) return;
		const { name: player_name, server_id } = this.selected;
		send(P.C_2_S_MUTI_NPC_BATTLE_PLAYER_KICK, { player_name, server_id });
	}

	/** Whether the team has as many members as the enemy asks for. */
	private get isComplete(): boolean {
		const { teamPlayerInfoAry, npcInfo } = app.role.troopTeam;
		// With a minimum of 3, two members are too few. A foe without team rules asks for 0, so
		// any team is complete.
		const least = npcInfo?.Legion?.[0]?.minPlayer ?? 0;
		return teamPlayerInfoAry.length >= least;
	}

	/**
	 * Checks for itself and tells the player why the fight can't start yet.
	 */
	private fire(): void {
		if (this.isComplete)
			send(P.C_2_S_MUTI_NPC_BATTLE_START, { battle_type: 1 });
		else warn(lang("dialog.af.error6"));
	}

	private invite(): void {
		const { troopTeam } = app.role;
		const { instanceId, npcInfo, teamPlayerInfoAry } = troopTeam;
		const team = troopTeam.getTeam(troopTeam.selfCreateId);
		// The line needs details of the team and the foe; until both are known a tap does nothing
		// and starts no pause.
		if (!team || !npcInfo) return;
		sayInChat(
			team.country_limit ? Channel.CHAT_COUNTRY : Channel.CHAT_ALL,
			invitationText(instanceId, npcInfo, team, teamPlayerInfoAry.length),
		);
		troopTeam.inviteTimeStamp = clock.now;
		// Has to come before the drawing, which reads the countdown to disable the button at once.
		countdowns.setCD(INVITE_CD, INVITE_PAUSE);
		this.drawInvitation();
	}

	private drawInvitation(): void {
		const left = countdowns.getCDTime(INVITE_CD);
		const button = this.node.part("invite_btn", PushButton);
		button.kind = this.isComplete ? "patina" : "gilt";
		button.interactable = !left;
		// While the pause lasts the button shows the time left; an ended countdown is falsy and
		// gives way to the usual label.
		button.text = left || lang("dialog.af.info10");
	}
}
