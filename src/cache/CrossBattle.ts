import { Cache } from "#cache/Cache";
import { CrossBattleMsg } from "#cache/cross_battle/CrossBattleMsg";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import type {
	CrossBattleGeneral,
	CrossBattleNpcAttack,
	CrossBattlePlayer,
	CrossBattleTeam,
	CrossBattleTeamStatusInfo,
} from "#network/protocol/cross_battle";
import type { Protocol as P } from "#network/protocol/ProtocolBase";
import type { RecordOf } from "#network/protocol/RecordType";
import { countBeaten, isSameOwner, RAID_ATTACKS } from "#rules/raidRules";
import { lang } from "#static_data/lang";
import type { RaidMap } from "#static_data/Tables";
import { warn } from "#utils/ui";

export type RaidTeam = RecordOf<typeof CrossBattleTeam>;
export type RaidMember = RecordOf<typeof CrossBattlePlayer>;
export type RaidGeneral = RecordOf<typeof CrossBattleGeneral>;
export type RaidFoe = RaidMap["Object"][string];
type Progress = Pick<
	ReceivedRecord<typeof P.S_2_C_CROSSBATTLE_PROGRESS_NTF>,
	"battleProgress" | "assistNum"
>;

/** Monday, Wednesday and Saturday, from noon until 21:59. */
const RAID_DAYS = [1, 3, 6];
const [FIRST_HOUR, LAST_HOUR] = [12, 21];

/** The map of each raid. */
const MAPS: Readonly<Record<number, "shanyueshili" | "shanyue2">> = {
	1: "shanyueshili",
	2: "shanyue2",
};

/** Raids that teams of several servers play together. `msg` sends their requests and writes the answers into it. */
export class CrossBattle extends Cache {
	/** The raid that the role is in; -1 for none. */
	battleID = -1;
	/** The role's own team. */
	team: RaidTeam | null = null;
	members: readonly RaidMember[] = [];
	/** Beaten foes, attacks left and assists of the role, once it has been told. */
	progress: Progress | null = null;
	/** The formation that the team's generals form; 0 for none. */
	formationID = 0;
	readonly msg = new CrossBattleMsg(this);

	/** Open teams in the order in which they came; null for one that is known by its id only. */
	private readonly teams = new Map<number, RaidTeam | null>();

	constructor() {
		super("CrossBattle");
		this.msg.regist(this.on);
		this.listen(EventEnum.ON_WORLD_VIEW_START, () => this.msg.toCrossBattle());
		this.listen(EventEnum.NEW_WORLD_LOADED, () => this.msg.toCrossBattle());
		this.listen(EventEnum.MAINCITY_LOAD, (isFirst) =>
			this.msg.reconnectReq(isFirst),
		);
		this.listen(EventEnum.RELOGIN_SUCCESS, () => {
			// If it still stands, the server tells of it again.
			this.team = null;
			this.msg.reconnectReq(true);
		});
		this.listen(EventEnum.BATTLE_SINGLE_EXIT, () => this.msg.onBattleExit());
		this.listen(EventEnum.DAY_OVER, () => this.beginDay());
	}

	// The open teams

	get allTeamLength(): number {
		return this.teams.size;
	}

	addTeam(team: RaidTeam): void {
		this.teams.set(team.teamId, team);
	}

	addEmptyTeam(id: number): void {
		if (!this.teams.has(id)) this.teams.set(id, null);
	}

	getTeam(id: number): RaidTeam | undefined {
		return this.teams.get(id) ?? undefined;
	}

	getTeamByIndex(index: number): { id?: number; team?: RaidTeam } {
		const [id, team] = [...this.teams][index] ?? [];
		return { id, team: team ?? undefined };
	}

	removeTeam(id: number): void {
		this.teams.delete(id);
	}

	clearTeams(): void {
		this.teams.clear();
	}

	onTeamStatus({
		teamId,
		status,
		playerNum,
	}: RecordOf<typeof CrossBattleTeamStatusInfo>): void {
		const team = this.getTeam(teamId);
		if (team) this.addTeam({ ...team, status, playerNum });
	}

	// The own team

	hasTeam(): boolean {
		return this.members.length > 0;
	}

	get selfMember(): RaidMember | undefined {
		const self = {
			accid: app.role.accId,
			serverName: app.role.peers.peerName,
		};
		return this.members.find((member) => isSameOwner(member, self));
	}

	isSelfMember(member: RaidMember): boolean {
		return member === this.selfMember;
	}

	getMemberByIndex(index: number): RaidMember | undefined {
		return this.members.find((member) => member.index === index);
	}

	isTeamLeader(member = this.selfMember): boolean {
		return Boolean(this.team && member && isSameOwner(member, this.team));
	}

	getTeamLeader(): RaidMember | undefined {
		return this.members.find((member) => this.isTeamLeader(member));
	}

	// The role's progress

	/** The beaten foes of a raid, a bit for each place on its map. */
	getProgress(raid: number): number {
		return this.progressIn(raid)?.progress ?? 0;
	}

	updateProgress(mask: number): void {
		const { battleID } = this;
		this.progress ??= { battleProgress: [], assistNum: 0 };
		const known = this.progressIn(battleID);
		if (known) known.progress = mask;
		else
			this.progress.battleProgress.push({
				battleId: battleID,
				progress: mask,
				reset: 0,
				npcAttackNum_count: 0,
				npcAttackNum: [],
			});
	}

	/** Attacks left on a foe. */
	getNpcAttackNum(npc: number | string, raid: number): number {
		return (
			this.progressIn(raid)?.npcAttackNum.find(
				({ npcId }) => npcId === Number(npc),
			)?.num ?? 0
		);
	}

	updateNpcAttackNum(
		raid: number,
		{ npcId, num }: RecordOf<typeof CrossBattleNpcAttack>,
		isReset = false,
	): void {
		const known = this.progressIn(raid);
		if (!known) return;
		if (isReset) known.reset = 1;
		const foe = known.npcAttackNum.find((one) => one.npcId === npcId);
		if (foe) foe.num = num;
	}

	/** The attacks of the raid were bought back. */
	isReset(raid: number): boolean {
		return Boolean(this.progressIn(raid)?.reset);
	}

	isPass(raid: number): boolean {
		const { passCount, max } = this.calPassCount(this.getProgress(raid), raid);
		return this.progressIn(raid) !== undefined && passCount === max;
	}

	calPassCount(mask: number, raid = this.battleID) {
		return { passCount: countBeaten(mask), max: this.foesOf(raid).length };
	}

	/** With a new day come new attacks and assists. */
	private beginDay(): void {
		if (!this.progress) return;
		this.progress.assistNum = 0;
		for (const raid of this.progress.battleProgress) {
			Object.assign(raid, { progress: 0, reset: 0 });
			for (const foe of raid.npcAttackNum) foe.num = RAID_ATTACKS;
		}
		events.emit(EventEnum.CROSSBATTLE_UPDATE_PROGRESS);
	}

	// The map

	getRaidMap(raid = this.battleID): RaidMap | undefined {
		const name = MAPS[raid];
		return name && app.staticData.getByName(name)?.json;
	}

	/** The foes of a raid; everywhere else a foe is named by his place in this list. */
	foesOf(raid = this.battleID): RaidFoe[] {
		return Object.values(this.getRaidMap(raid)?.Object ?? {});
	}

	getRaidObjectByIndex(index: number): RaidFoe | undefined {
		return this.foesOf()[index];
	}

	// Coming and going

	reset(): void {
		this.battleID = -1;
		this.clearTeams();
		this.members = [];
		this.team = null;
		this.progress = null;
	}

	/** Joins the team of an invitation: its kind, the raid, a server name, the team. */
	joinFromChat([, raid, , team]: readonly string[]): void {
		const raidId = Number(raid);
		const teamId = Number(team);
		const row = app.staticData.raidCfgJson.findItem(raidId);
		if (!row || !Number.isSafeInteger(teamId)) return;
		if (app.role.level < row.need_level)
			warn(lang("crossBattle.text45", row.need_level));
		else if (this.hasTeam()) warn(lang("crossBattle.text16"));
		else {
			app.ui.hide(V.CHAT_VIEW);
			this.msg.inviteReq(raidId, teamId);
		}
	}

	/** Whether the raid is open to the role now. */
	canEnterBattle(raid: number, tells = true): boolean {
		const now = clock.serverDate;
		const hour = now.getHours();
		const level = app.staticData.raidCfgJson.getItemById(raid)?.need_level ?? 0;
		const isOpen =
			RAID_DAYS.includes(now.getDay()) &&
			hour >= FIRST_HOUR &&
			hour <= LAST_HOUR;
		if (isOpen && app.role.level >= level) return true;
		if (!tells) return false;
		warn(lang(isOpen ? "crossBattle.text45" : "crossBattle.text55", level));
		return false;
	}

	private progressIn(raid: number) {
		return this.progress?.battleProgress.find(
			({ battleId }) => battleId === raid,
		);
	}
}
