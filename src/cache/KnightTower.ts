import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { KnightTowerTeamEnum as TeamState } from "#core/enum/KnightTowerEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Asked, answeredRequest } from "#network/Asked";
import type { ReceivedRecord } from "#network/Connection";
import type {
	KnightTowerPlayerInfo,
	KnightTowerTeamInfo,
	KnightTowerTeamNumInfo,
} from "#network/protocol/knight_tower";
import { Protocol as P, type RecordOf } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { isOpen, openView, toast } from "#utils/ui";
import { THROWN_OUT } from "./teamNews";

export type KnightTeam = RecordOf<typeof KnightTowerTeamInfo>;
export type KnightMember = RecordOf<typeof KnightTowerPlayerInfo>;
type Roster = ReceivedRecord<typeof P.S_2_C_KNIGHT_TOWER_PLAYER_INFO>;

interface BossChoice {
	readonly ident: number;
	readonly chaos_level: number;
}

/** The knights' tower, whose bosses teams fight together. */
export class KnightTower extends Cache {
	/** The open teams of the chosen boss, by their `create_id`. */
	readonly teamInfoMap = new Map<number, KnightTeam>();
	teamState: number = TeamState.NONE;
	selfTeamMemberInfo: Roster | undefined;
	/** A team met in the chat, which the role joins at the tower; -1 for none. */
	chatAutoJoinTeamId: number | bigint = -1;

	isBattle = false;
	/** The role's attacks in the running fight. */
	fightNum = 0;
	/** What the boss has left, and what he had when the role came. */
	bossSoldiers = 0;
	fullSoldiers = 0;
	/** What the last attack has cost him. */
	lastLoss = 0;

	private choice: BossChoice | undefined;
	private teamCounts?: readonly RecordOf<typeof KnightTowerTeamNumInfo>[];
	private endsAt = 0;
	/** The bosses whose teams are asked for: an empty list doesn't name its boss. */
	private readonly asked = new Asked<
		BossChoice & { readonly isAgain: boolean }
	>();
	/** The teams that the role has left, until the server says so. */
	private readonly left = new Set<number>();
	private isSearching = false;
	/** The role has come back while its team fights, and the screen is not open yet. */
	private isReturning = false;

	constructor() {
		super("KnightTower");
		this.followTeams();
		this.followFight();
	}

	/** The chosen boss and difficulty. */
	get teamNumInfo(): BossChoice {
		const [first] = app.staticData.knightTower.bosses;
		return this.choice ?? { ident: first?.ident ?? 0, chaos_level: 1 };
	}

	set teamNumInfo(choice: BossChoice) {
		this.choice = choice;
	}

	get selfTeamId(): number {
		return this.selfTeamMemberInfo?.create_id ?? -1;
	}

	get selfTeamInfo(): KnightTeam | undefined {
		return this.teamInfoMap.get(this.selfTeamId);
	}

	get boss() {
		return app.staticData.knightTower.getBossById(this.teamNumInfo.ident);
	}

	/** Seconds left of the running fight. */
	get downTime(): number {
		return this.isBattle ? Math.max(0, (this.endsAt - clock.now) / 1000) : 0;
	}

	/** Teams that gather for the chosen boss and difficulty, once the server has told. */
	get teamCount(): number | undefined {
		const { ident, chaos_level } = this.teamNumInfo;
		const told = this.teamCounts?.find(
			(one) => one.ident === ident && one.chaos_level === chaos_level,
		);
		return this.teamCounts && (told?.team_num ?? 0);
	}

	isSelf(serverId: string, name: string): boolean {
		return (
			name === app.role.accName && serverId === app.role.peers.localServerId
		);
	}

	clearTeamMap(): void {
		this.teamInfoMap.clear();
	}

	/** Opens the tower, at a boss if one is named. A role with a team comes to its team. */
	enterKnightTower(boss?: number): void {
		if (this.teamState !== TeamState.NONE) this.chatAutoJoinTeamId = -1;
		else if (boss && app.staticData.knightTower.getBossById(boss))
			this.teamNumInfo = { ident: boss, chaos_level: 1 };
		this.isSearching = this.chatAutoJoinTeamId >= 0;
		if (this.isBattle) this.showFight();
		else if (this.isSearching) this.loadTeams();
		else openView(V.KNIGHT_TOWER_VIEW);
	}

	/** Asked again, an answer says nothing once the player has turned to another boss. */
	loadTeams(isAgain = false): void {
		const { teamNumInfo } = this;
		this.asked.add(
			{ ...teamNumInfo, isAgain },
			send(P.C_2_S_KNIGHT_TOWER_TEAM_NUM_INFO, teamNumInfo),
		);
	}

	join({ ident, create_id, server_id }: KnightTeam): void {
		send(P.C_2_S_KNIGHT_TOWER_TEAM_JOIN, { ident, create_id, server_id });
	}

	/** Breaks the team up if the role leads it. Not every server answers, so the role is out at once. */
	leave(): void {
		// The button stands until the list of teams comes.
		if (this.selfTeamId < 0) return;
		const request = send(P.C_2_S_KNIGHT_TOWER_TEAM_LEAVE, {});
		if (!request) return;
		request.end("answered");
		const { left, selfTeamId } = this;
		left.add(selfTeamId);
		clock.after(PATIENCE, () => left.delete(selfTeamId));
		this.forgetTeam();
		this.loadTeams(true);
	}

	private followTeams(): void {
		this.on(P.S_2_C_KNIGHT_TOWER_TEAM_NUM, ({ team_num_ary }) => {
			this.teamCounts = team_num_ary;
		});
		this.on(P.S_2_C_KNIGHT_TOWER_TEAM_INFO, ({ team_info_ary }) => {
			const asked = this.asked.take();
			// The player may have turned to another boss meanwhile.
			const { ident, chaos_level } =
				team_info_ary[0] ?? asked ?? this.teamNumInfo;
			const isChosen =
				ident === this.teamNumInfo.ident &&
				chaos_level === this.teamNumInfo.chaos_level;
			if ((this.isSearching || asked?.isAgain) && !isChosen) return;
			this.clearTeamMap();
			for (const team of team_info_ary)
				this.teamInfoMap.set(team.create_id, team);
			if (this.isSearching) {
				this.searchInvitation();
				return;
			}
			this.teamNumInfo = { ident, chaos_level };
			events.emit(EventEnum.KNIGHT_TOWER_TEAM_INFO);
		});
		this.on(P.S_2_C_KNIGHT_TOWER_PLAYER_COUNT, ({ create_id, count }) => {
			const team = this.teamInfoMap.get(create_id);
			if (!team) return;
			this.teamInfoMap.set(create_id, { ...team, player_count: count });
			events.emit(EventEnum.KNIGHT_TOWER_TEAM_INFO);
		});
		this.on(P.S_2_C_KNIGHT_TOWER_PLAYER_INFO, (roster) => {
			this.selfTeamMemberInfo = roster;
			const team = this.selfTeamInfo;
			const leader = team ?? roster.player_info_ary[0];
			if (team)
				this.teamNumInfo = { ident: team.ident, chaos_level: team.chaos_level };
			this.teamState =
				leader && this.isSelf(leader.server_id, leader.name)
					? TeamState.TEAM_LEADER
					: TeamState.TEAM_MEMBER;
			events.emit(EventEnum.KNIGHT_TOWER_PLAYER_INFO);
		});
		this.on(P.S_2_C_KNIGHT_TOWER_PLAYER_LEAVE, ({ server_id, name }) => {
			if (!this.isSelf(server_id, name)) return;
			const [team = this.selfTeamId] = this.left;
			const isWished =
				this.left.delete(team) ||
				answeredRequest(P.C_2_S_KNIGHT_TOWER_TEAM_LEAVE);
			this.leaveTeam(
				isWished ? lang("milleniumprison.leaveteam") : THROWN_OUT,
				team,
			);
		});
		this.on(P.S_2_C_KNIGHT_TOWER_TEAM_DISMISS, ({ create_id }) => {
			const wasListed = this.teamInfoMap.delete(create_id);
			if (create_id === this.selfTeamId || this.left.delete(create_id))
				this.leaveTeam(lang("dialog.af.dismiss"), create_id);
			if (wasListed) events.emit(EventEnum.KNIGHT_TOWER_TEAM_INFO);
		});
	}

	private followFight(): void {
		this.on(
			P.S_2_C_KNIGHT_TOWER_TEAM_START,
			({ down_time, boss_soldier_num }) => {
				this.beginFight(down_time, boss_soldier_num, 0);
				this.showFight();
			},
		);
		this.on(P.S_2_C_KNIGHT_TOWER_TEAM_RECONNECT, (record) => {
			this.teamNumInfo = {
				ident: record.ident,
				chaos_level: record.chaos_level,
			};
			this.beginFight(
				record.down_time,
				record.boss_soldier_num,
				record.fight_num,
			);
			this.isReturning = true;
			if (app.ui?.getView(V.MENU_VIEW)) this.showFight();
		});
		for (const event of [EventEnum.MAINCITY_LOAD, EventEnum.RELOGIN_SUCCESS])
			this.listen(event, () => {
				if (this.isReturning && this.isBattle) this.showFight();
			});
		this.on(
			P.S_2_C_KNIGHT_TOWER_PLAYER_ATTACK,
			({ boss_soldier_num, server_id, name }) => {
				this.lastLoss = Math.max(0, this.bossSoldiers - boss_soldier_num);
				this.bossSoldiers = boss_soldier_num;
				if (this.isSelf(server_id, name)) this.fightNum++;
			},
		);
		this.on(P.S_2_C_KNIGHT_TOWER_RESULT, () => this.forgetTeam());
	}

	/** An invitation doesn't name the difficulty, so one after the other is asked for. */
	private searchInvitation(): void {
		const { ident, chaos_level } = this.teamNumInfo;
		const isFound = this.teamInfoMap.has(Number(this.chatAutoJoinTeamId));
		if (
			!isFound &&
			app.staticData.knightTower.getTroopByIdLevel(ident, chaos_level + 1)
		) {
			this.teamNumInfo = { ident, chaos_level: chaos_level + 1 };
			this.loadTeams();
			return;
		}
		this.isSearching = false;
		if (!isFound) this.teamNumInfo = { ident, chaos_level: 1 };
		// The screen looks for the invitation when it opens.
		app.ui.hide(V.KNIGHT_TOWER_VIEW);
		openView(V.KNIGHT_TOWER_VIEW);
	}

	private beginFight(seconds: number, soldiers: number, attacks: number): void {
		if (!this.isBattle) this.fullSoldiers = soldiers;
		this.isBattle = true;
		this.endsAt = clock.now + seconds * 1000;
		this.bossSoldiers = soldiers;
		this.fightNum = attacks;
	}

	/** With its flag, the screen doesn't send the start again. */
	private showFight(): void {
		this.isReturning = false;
		if (!isOpen(V.KNIGHT_FIGHT_VIEW)) openView(V.KNIGHT_FIGHT_VIEW, true);
	}

	private forgetTeam(): void {
		this.isReturning = false;
		this.selfTeamMemberInfo = undefined;
		this.teamState = TeamState.NONE;
		this.isBattle = false;
		this.fightNum = 0;
	}

	private leaveTeam(news: string, team: number): void {
		toast(news);
		const isOut = this.selfTeamId < 0;
		// The role may have another one by now.
		if (!isOut && team !== this.selfTeamId) return;
		this.forgetTeam();
		// The leader may have started at the same moment.
		app.ui.hide(V.KNIGHT_FIGHT_VIEW);
		if (isOut) return;
		events.emit(EventEnum.KNIGHT_TOWER_PLAYER_INFO);
		this.loadTeams();
	}
}
