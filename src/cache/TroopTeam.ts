import { Cache, type Listen } from "#cache/Cache";
import { THROWN_OUT } from "#cache/teamNews";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { asWished } from "#engine/wishes";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { answeredRequest } from "#network/Asked";
import {
	Connection,
	type MessageValues,
	type ReceivedRecord,
} from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { Id } from "#network/protocol/RecordType";
import { send } from "#network/send";
import type { MapObject } from "#static_data/InstanceMap";
import { lang } from "#static_data/lang";
import { openView, warn } from "#utils/ui";

type Join = MessageValues<typeof P.C_2_S_MUTI_NPC_BATTLE_JION>;
export type TeamInfo = ReceivedRecord<
	typeof P.S_2_C_MUTI_NPC_BATTLE_TEAM_INFO
>["team_info_ary"][number];
export type TeamMember = ReceivedRecord<
	typeof P.S_2_C_MUTI_NPC_BATTLE_PLAYER_INFO
>["player_info_ary"][number];

/** The teams that wait at one foe, for as long as the role stands before him. Every change emits `TROOP_TEAM_UPDATE`. */
export class TroopTeam extends Cache {
	instanceId = 0;
	npcInfo: MapObject | null = null;
	teamInfoAry: readonly TeamInfo[] = [];
	/** The role's own team, 0 without one. */
	selfCreateId: Id = 0;
	/** The role leads that team. */
	isCreateTeam = false;
	/** Its members, in fighting order. */
	teamPlayerInfoAry: readonly TeamMember[] = [];
	/** Engine time of the last invitation. */
	inviteTimeStamp = 0;
	/** A team that the role joins as soon as it stands before the foe. */
	joinObj: Join | null = null;
	/** The role has fought since it came into its latest team. */
	private hasSetOut = false;

	constructor() {
		super("TroopTeam");
		this.follow(P.S_2_C_MUTI_NPC_BATTLE_TEAM_INFO, ({ team_info_ary }) => {
			for (const team of team_info_ary) this.addTeam(team);
			this.sendAutoJoin();
		});
		this.follow(P.S_2_C_MUTI_NPC_BATTLE_PLAYER_INFO, (record) => {
			if (answeredRequest(P.C_2_S_MUTI_NPC_BATTLE_CREATE))
				this.isCreateTeam = true;
			if (answeredRequest(P.C_2_S_MUTI_NPC_BATTLE_JION))
				this.isCreateTeam = false;
			if (record.create_id !== this.selfCreateId) this.hasSetOut = false;
			this.selfCreateId = record.create_id;
			this.teamPlayerInfoAry = record.player_info_ary;
		});
		this.follow(
			P.S_2_C_MUTI_NPC_BATTLE_PLAYER_COUNT,
			({ create_id, count }) => {
				const team = this.getTeam(create_id);
				if (team) team.players_count = count;
			},
		);
		this.follow(P.S_2_C_MUTI_NPC_BATTLE_DISMISS, (record) =>
			this.removeTeam(record),
		);
		this.follow(P.S_2_C_MUTI_NPC_BATTLE_LEAVE, () => this.partFromTeam());
		this.follow(P.S_2_C_BATTLE_RES, () => {
			this.hasSetOut = true;
		});
	}

	/** Comes to a foe. */
	standBefore(instanceId: number, npcInfo: MapObject): void {
		Object.assign(this, { instanceId, npcInfo });
		// What the server has told by then may be about the foe before.
		Connection.get().keepAlive.behind(() => {
			if (!this.teamInfoAry.length) return;
			this.teamInfoAry = [];
			events.emit(EventEnum.TROOP_TEAM_UPDATE);
			this.askForTeams();
		});
	}

	/** Asks which teams wait at the foe; from then on the server tells of them. */
	askForTeams(): void {
		const { instanceId: instance_id, npcInfo } = this;
		if (npcInfo)
			send(P.C_2_S_MUTI_NPC_BATTLE_SHOW, {
				instance_id,
				npc_id: npcInfo.ident,
			});
	}

	getTeam(id: Id): TeamInfo | undefined {
		return this.teamInfoAry.find(({ create_id }) => create_id === id);
	}

	addTeam(team: TeamInfo): void {
		const known = this.getTeam(team.create_id);
		if (known) Object.assign(known, team);
		else this.teamInfoAry = [...this.teamInfoAry, team];
	}

	removeTeam({ create_id: id }: { create_id: Id }): void {
		this.teamInfoAry = this.teamInfoAry.filter(
			({ create_id }) => create_id !== id,
		);
		if (id === this.selfCreateId) this.partFromTeam();
	}

	create(team: MessageValues<typeof P.C_2_S_MUTI_NPC_BATTLE_CREATE>): void {
		send(P.C_2_S_MUTI_NPC_BATTLE_CREATE, team);
	}

	join(join: Join): void {
		send(P.C_2_S_MUTI_NPC_BATTLE_JION, join);
	}

	/** Breaks the team up if the role leads it. */
	leave(): void {
		send(P.C_2_S_MUTI_NPC_BATTLE_LEAVE, {});
	}

	/** Sets out to a team that was met in the chat. */
	autoJoinCropsBattle(join: Join): void {
		this.joinObj = join;
		const id = Number(join.instance_id);
		const kind = app.staticData.campaign.getById(id)?.type;
		if (this.npcInfo?.ident === join.npc_id) this.sendAutoJoin();
		else if (
			kind !== undefined &&
			!app.role.campaign.enterInstance(id, kind, true)
		)
			this.checkAutoJoin();
	}

	/** Leads on to the teams of that foe, once his map is open. */
	checkAutoJoin(): void {
		const { map, curCampaignId } = app.role.campaign;
		const npc = this.joinObj && map.getObjectById(Number(this.joinObj.npc_id));
		if (npc) openView(V.TROOP_TEAM_VIEW, curCampaignId, npc);
	}

	sendAutoJoin(): void {
		const { joinObj } = this;
		if (!joinObj || joinObj.npc_id !== this.npcInfo?.ident) return;
		this.joinObj = null;
		asWished(() => this.join(joinObj));
	}

	clear(): void {
		this.instanceId = 0;
		this.npcInfo = null;
		this.teamInfoAry = [];
		this.hasSetOut = false;
		this.leaveTeam();
	}

	/** Tells why, unless the player has left by himself or the team has set out, of which its report tells. */
	private partFromTeam(): void {
		const { selfCreateId: team, npcInfo: foe } = this;
		this.leaveTeam();
		if (answeredRequest(P.C_2_S_MUTI_NPC_BATTLE_LEAVE)) return;
		Connection.get().keepAlive.afterRest(() => {
			if (this.hasSetOut || foe !== this.npcInfo) return;
			warn(this.getTeam(team) ? THROWN_OUT : lang("dialog.af.dismiss"));
		});
	}

	private leaveTeam(): void {
		this.selfCreateId = 0;
		this.isCreateTeam = false;
		this.teamPlayerInfoAry = [];
	}

	/** Messages that come after the role has left the foe are dropped. */
	private readonly follow: Listen = (id, store) =>
		this.on(id, (record) => {
			if (!this.npcInfo) return;
			store(record);
			events.emit(EventEnum.TROOP_TEAM_UPDATE);
		});
}
