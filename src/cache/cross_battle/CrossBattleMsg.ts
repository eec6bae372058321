/*
 * Sends the role's raid requests and turns the server's records into changes of the `CrossBattle`
 * cache, mostly followed by an event, a message or a change of screen. Handling starts with
 * `regist`, which spreads the subscriptions over five methods by theme. Requests that must not run
 * twice share one `SingleRequest`; the others go out directly. Two things wait here before they
 * take effect: the chunks of a team list, until the last has come, and won or lost fights, until
 * their replay's turn. `onBattleExit` has to follow each replay, or the next one never starts.
 */
import type { Listen } from "#cache/Cache";
import type { CrossBattle, RaidMember, RaidTeam } from "#cache/CrossBattle";
import { sayInChat } from "#cache/chat/sayInChat";
import { THROWN_OUT } from "#cache/teamNews";
import { CrossPlayerStatus as Change } from "#core/enum/BattleGroupEnum";
import { ChatMsgType as Channel } from "#core/enum/ChatEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { SingleRequest } from "#core/view/SingleRequest";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Asked, answeredRequest } from "#network/Asked";
import type {
	MessageId,
	MessageValues,
	ReceivedRecord,
} from "#network/Connection";
import type {
	CrossBattleDropInfo,
	CrossBattlePlayerStatusInfo,
} from "#network/protocol/cross_battle";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { Id, RecordOf } from "#network/protocol/RecordType";
import { send } from "#network/send";
import {
	isBeaten,
	isSameOwner,
	MOST_ASSISTS,
	raidTeamLink,
} from "#rules/raidRules";
import { lang } from "#static_data/lang";
import { ask } from "#utils/spend";
import { isOpen, openView, toast, warn } from "#utils/ui";

/** A war flag with the member who got it. */
export type RaidDrop = Pick<
	RecordOf<typeof CrossBattleDropInfo>,
	"name" | "serverName" | "eqid" | "effects"
>;
type Result = ReceivedRecord<typeof P.S_2_C_CROSSBATTLE_BATTLERESULT_NTF>;

/** Seconds that the leader must let pass between two marks. */
const MARK_REST = 20;
/** Refusals with a text of their own. */
const JOIN_REFUSED = 110;
const INVITATION_REFUSED = 136;

/** The requests and replies of the raids. */
export class CrossBattleMsg {
	/** Server seconds of the last mark. */
	private lastMarkTime = Number.NEGATIVE_INFINITY;
	/** What the chunks of a team list have brought so far. */
	private readonly pendingIds: number[] = [];
	private readonly pendingTeams: RaidTeam[] = [];
	/** The fight that is being replayed, and those that wait behind it. */
	private readonly results: Result[] = [];
	/** The role's wishes to leave its team: without one, it is thrown out. */
	private readonly leaving = new Asked<true>();
	/** What must not be asked for twice. After a lost answer the server tells how things stand. */
	private readonly request: SingleRequest;

	constructor(private readonly cache: CrossBattle) {
		this.request = new SingleRequest(cache, () => this.reconnectReq(true));
	}

	enterBattleReq(battleID: number): void {
		send(P.C_2_S_CROSSBATTLE_ENTERBATTLE_REQ, { battleID });
	}

	creatTeamReq(limit: number): void {
		this.ask(P.C_2_S_CROSSBATTLE_CREATETEAM_REQ, { limit });
	}

	teamInfoReq(teamId: number): void {
		send(P.C_2_S_CROSSBATTLE_TEAMINFO_REQ, { teamId });
	}

	joinTeamReq(teamId: number): void {
		this.ask(P.C_2_S_CROSSBATTLE_JOINTEAM_REQ, { teamId });
	}

	leaveTeamReq(): void {
		// The wish is noted inside `run`, together with the request that is really sent. The leave
		// notice looks at `leaving` to tell a member who goes by himself from one who is thrown
		// out.
		this.request.run(() =>
			this.leaving.add(true, send(P.C_2_S_CROSSBATTLE_LEAVETEAM_REQ, {})),
		);
	}

	leaveBattleReq(): void {
		send(P.C_2_S_CROSSBATTLE_LEAVEBATTLE_REQ, {});
	}

	inviteReq(battleID: number, teamId: number): void {
		this.ask(P.C_2_S_CROSSBATTLE_INVITE_REQ, { battleID, teamId });
	}

	kickMemberReq(accid: Id, serverNameLen: number, serverName: string): void {
		send(P.C_2_S_CROSSBATTLE_KICKMEMBER_REQ, {
			accid,
			serverNameLen,
			serverName,
		});
	}

	readyReq(isReady: number): void {
		this.ask(P.C_2_S_CROSSBATTLE_READY_REQ, { isReady });
	}

	fightUIReq(): void {
		this.ask(P.C_2_S_CROSSBATTLE_FIGHTUI_REQ, {});
	}

	/** Marks the team's next target. */
	markReq(npcIndex: number): void {
		const now = clock.serverUTCTime;
		const elapsed = now - this.lastMarkTime;
		// A mark at second 100 bars others up to and including second 120; at 115 the warning
		// names 5 seconds. Before the first mark the elapsed time is infinite, so that one passes.
		if (elapsed <= MARK_REST) {
			warn(lang("crossBattle.text64", MARK_REST - elapsed));
			return;
		}
		// Set on sending rather than on the answer, so that quick taps are held back at once. A
		// refusal takes it back in `followFight`.
		this.lastMarkTime = now;
		send(P.C_2_S_CROSSBATTLE_MARK_REQ, { npcIndex });
	}

	/** Asks whether the role is in a team, and leads the player to it: once after each log-in, and when an answer was lost. */
	reconnectReq(isDue: boolean): void {
		if (isDue) send(P.C_2_S_CROSSBATTLE_RECONNECT_REQ, {});
	}

	dropReq(mark: number): void {
		send(P.C_2_S_CROSSBATTLE_DROP_REQ, { mark });
	}

	buyTimesReq(): void {
		send(P.C_2_S_CROSSBATTLE_BUY_REQ, {});
	}

	selectGeneralReq(generalId: number): void {
		send(P.C_2_S_CROSSBATTLE_SELECTGENERAL_REQ, { generalId });
	}

	openFormationReq(): void {
		send(P.C_2_S_CROSSBATTLE_OPENFORMATION_REQ, {});
	}

	/** Slot 0 takes the member's general off the grid. */
	moveGeneralReq(playerIndex: number, formationPos: number): void {
		send(P.C_2_S_CROSSBATTLE_MOVEGENERAL_REQ, { playerIndex, formationPos });
	}

	inspireGeneralReq(): void {
		this.ask(P.C_2_S_CROSSBATTLE_INSPIRE_REQ, {});
	}

	startFightReq(): void {
		this.ask(P.C_2_S_CROSSBATTLE_STARTFIGHT_REQ, {});
	}

	changeLeaderReq(playerIndex: number): void {
		send(P.C_2_S_CROSSBATTLE_CHANGELEADER_REQ, { playerIndex });
	}

	askMemberReadyReq(): void {
		send(P.C_2_S_CROSSBATTLE_ASKMEMBERREADY_REQ, {});
	}

	quickOnFormationReq(): void {
		send(P.C_2_S_CROSSBATTLE_QUICKONFORMATION_REQ, {});
	}

	/** Calls for members in the chat that fits the team's limits. */
	sendInvite(): void {
		const { cache } = this;
		const { team, battleID } = cache;
		if (!team) return;
		// Once the team has passed all its foes there is nothing left to recruit for, and the
		// player is warned instead.
		const { passCount, max } = cache.calPassCount(team.progress);
		if (passCount === max) {
			warn(lang("crossBattle.text103"));
			return;
		}
		const note =
			team.createStatus === 1 ? `(${lang("crossBattle.text109")})` : "";
		// `join` turns a missing raid name into an empty piece. `mark` counts from 0, so mark 2
		// among 8 foes reads as 3/8.
		const content = [
			app.staticData.raidCfgJson.getItemById(battleID)?.name,
			note,
			lang("crossBattle.text42"),
			`${team.mark + 1}/${max}`,
			lang("crossBattle.text43"),
			cache.members.length,
			lang("crossBattle.text44"),
			raidTeamLink({ ...team, raid: battleID, foes: max }),
		].join("");
		// A country limit outranks a crops limit: a team with both calls in the country channel,
		// and one with neither calls to everybody.
		const open = team.cropsId ? Channel.CHAT_CROPS : Channel.CHAT_ALL;
		sayInChat(team.countryId ? Channel.CHAT_COUNTRY : open, content);
	}

	regist(on: Listen): void {
		this.followList(on);
		this.followTeam(on);
		this.followMembers(on);
		this.followFight(on);
		this.followProgress(on);
	}

	/** Shows the drops of the fight whose replay has closed, and the next replay. */
	onBattleExit(): void {
		// A lost connection ends them all, and the game loads anew.
		if (app.role.isRelogin) this.results.length = 0;
		// A fight stays at the head of the queue while it is replayed and leaves it only here. An
		// empty queue means that the battle just closed was no raid replay, and nothing happens.
		const ended = this.results.shift();
		if (!ended) return;
		if (ended.isWin) {
			// An open one would keep showing the fight before.
			app.ui.hide(V.CROSSBATTLE_SELF_DROP_FLAG_VIEW);
			openView(V.CROSSBATTLE_SELF_DROP_FLAG_VIEW, ended.mark);
		}
		// Runs after a defeat as well, which opens no drop view but must not hold up the fights
		// behind it.
		this.replayNext();
	}

	/** Redraws or opens the team's screen; a lobby lies over a world map. */
	toCrossBattle(): void {
		const { team } = this.cache;
		const { ui, role } = app;
		// After a lost connection the game has to load first; the city then asks for the team again.
		if (!team || ui.getView(V.LOADING_RES_UI)) return;
		// Status 0 is a team still gathering in the lobby; any other value is a team in its fight.
		const screen = team.status
			? V.CROSSBATTLE_FIGHT_VIEW
			: V.CROSSBATTLE_CREATE_TEAM_VIEW;
		// An open screen is only redrawn. Otherwise the fight replaces all views, while the lobby
		// opens on top of a map that is already there; if none is, the map is what this call
		// brings up.
		const open = ui.getView(screen);
		if (open) open.updateView?.();
		else if (team.status) ui.show(screen, ViewShowType.REPLACE_ALL);
		else if (ui.getView(V.WORLD_MAP_VIEW) || ui.getView(V.NEW_WORLD_VIEW))
			openView(screen);
		else if (role.newWorld.isInSeason) role.newWorld.showMap();
		else ui.show(V.WORLD_MAP_VIEW, ViewShowType.REPLACE_ALL);
	}

	/**
	 * Not to be confused with the imported `ask`, which puts a question to the player: `this.ask`
	 * sends a request through the shared `SingleRequest`. The type parameter ties the values to
	 * the message id.
	 */
	private readonly ask = <Id extends MessageId>(
		id: Id,
		values: MessageValues<Id>,
	): void => this.request.run(() => send(id, values));

	private followList(on: Listen): void {
		const { cache } = this;
		const changed = () => events.emit(EventEnum.CROSSBATTLE_UPDATE_TEAMLIST);
		on(P.S_2_C_CROSSBATTLE_TEAMINFO_ACK, ({ teams }) => {
			for (const team of teams) cache.addTeam(team);
			events.emit(EventEnum.CROSSBATTLE_TEAM_LOAD);
		});
		on(P.S_2_C_CROSSBATTLE_NEWTEAM_NTF, ({ teams }) => {
			for (const team of teams) cache.addTeam(team);
			changed();
		});
		// Any status but 0 takes the team off the list; 0 updates the entry that is there.
		on(P.S_2_C_CROSSBATTLE_TEAMSTATUS_NTF, ({ teamStatus }) => {
			for (const entry of teamStatus)
				if (entry.status) cache.removeTeam(entry.teamId);
				else cache.onTeamStatus(entry);
			changed();
		});
		on(P.S_2_C_CROSSBATTLE_TEAMLIST_NTF, (chunk) => {
			// Chunks are only collected while their status is not 0, so the list on screen stays
			// whole until the last one. Ids 1 and 2 with status 1, then id 3 with status 0,
			// replace the list once, with three teams.
			this.pendingIds.push(...chunk.teamIds);
			this.pendingTeams.push(...chunk.teams);
			if (chunk.status) return;
			// The reset has to come first, as everything after it writes into the emptied cache.
			cache.reset();
			cache.battleID = chunk.battleID;
			// Bare ids go in before the described teams, so that a description is not overwritten
			// by an empty entry. `splice(0)` empties the buffers while reading them, and the next
			// list starts from nothing.
			for (const id of this.pendingIds.splice(0)) cache.addEmptyTeam(id);
			for (const team of this.pendingTeams.splice(0)) cache.addTeam(team);
			changed();
		});
		on(P.S_2_C_CROSSBATTLE_LEAVEBATTLE_ACK, ({ err_code }) => {
			if (!err_code) cache.reset();
		});
	}

	private followTeam(on: Listen): void {
		const { cache } = this;
		on(P.S_2_C_CROSSBATTLE_CREATETEAM_ACK, (record) => {
			if (!record.err_code) this.enterTeam(record);
		});
		// An accepted join counts only for the raid that the cache holds; for another raid the
		// answer is dropped without a word. An invitation, by contrast, switches the raid.
		on(P.S_2_C_CROSSBATTLE_JOINTEAM_ACK, (record) => {
			if (record.err_code === JOIN_REFUSED) warn(lang("crossBattle.text91"));
			else if (record.err_code) warn(lang("crossBattle.text100"));
			else if (record.battleID === cache.battleID) this.enterTeam(record);
		});
		on(P.S_2_C_CROSSBATTLE_INVITE_ACK, (record) => {
			const { err_code, battleID, players, team } = record;
			if (err_code) {
				const isKnown = err_code === INVITATION_REFUSED;
				warn(lang(isKnown ? "crossBattle.text92" : "crossBattle.text100"));
				return;
			}
			// The list holds the teams of one raid.
			if (battleID !== cache.battleID) cache.clearTeams();
			// Raid, members and team change together, before `toCrossBattle` reads the team to
			// choose a screen.
			Object.assign(cache, { battleID, members: players, team });
			const listed = cache.getTeam(team.teamId);
			// Only a team that the list knows already gets the new head count; an unlisted one is
			// not added.
			if (listed) cache.addTeam({ ...listed, playerNum: team.playerNum });
			this.toCrossBattle();
		});
		on(P.S_2_C_CROSSBATTLE_TEAMINFO_NTF, ({ players, team }) => {
			Object.assign(cache, { members: players, team });
		});
		on(P.S_2_C_CROSSBATTLE_RECONNECT_ACK, ({ err_code, battleID }) => {
			// A refusal has three outcomes. A team without a pending wish to leave stays as it is,
			// and a team with one is left. Without a team, an open lobby makes the role enter the
			// raid again.
			if (err_code) {
				// After a lost connection this is asked for twice: who is back in his team may be refused then.
				if (cache.team && !this.leaving.all.length) return;
				// It has ended while the player was away.
				if (cache.hasTeam()) this.leaveTeam(lang("dialog.af.dismiss"));
				else if (cache.battleID > 0 && isOpen(V.CROSSBATTLE_CREATE_TEAM_VIEW))
					this.enterBattleReq(cache.battleID);
				return;
			}
			// Only the raid is taken from this answer. `toCrossBattle` does nothing while the
			// cache holds no team, so the team's own record must have come before.
			cache.battleID = battleID;
			this.toCrossBattle();
		});
		on(P.S_2_C_CROSSBATTLE_LEAVETEAM_ACK, ({ err_code }) => {
			if (!err_code) this.leaveTeam(lang("milleniumprison.leaveteam"));
		});
		// Whoever leaves by himself may be told, too.
		on(P.S_2_C_CROSSBATTLE_LEAVETEAM_NTF, () =>
			this.leaveTeam(
				this.leaving.all.length
					? lang("milleniumprison.leaveteam")
					: THROWN_OUT,
			),
		);
		// Notices about other teams are ignored; only the role's own team can be dissolved under
		// it.
		on(P.S_2_C_CROSSBATTLE_DISMISS_NTF, ({ teamId }) => {
			if (this.isOwn(teamId)) this.leaveTeam(lang("dialog.af.dismiss"));
		});
	}

	private followMembers(on: Listen): void {
		const { cache } = this;
		on(P.S_2_C_CROSSBATTLE_NEWMEMBER_NTF, ({ teamId, players }) => {
			if (!this.isOwn(teamId)) return;
			// A newcomer replaces any entry of the same owner and goes to the end, so a repeated
			// notice does not list him twice.
			for (const player of players)
				cache.members = [
					...cache.members.filter((member) => !isSameOwner(member, player)),
					player,
				];
			events.emit(EventEnum.CROSSBATTLE_UPDATE_MEMBERLIST);
		});
		on(P.S_2_C_CROSSBATTLE_MEMBERSTATUSCHANGE_NTF, (record) => {
			if (!this.isOwn(record.teamId)) return;
			for (const change of record.playerStatus) this.changeMember(change);
			events.emit(EventEnum.CROSSBATTLE_UPDATE_MEMBERLIST);
		});
		on(P.S_2_C_CROSSBATTLE_READY_ACK, ({ err_code }) => {
			// The mark is taken from the request that this record answers. If none is found,
			// nothing is announced.
			const asked = answeredRequest(P.C_2_S_CROSSBATTLE_READY_REQ);
			if (!err_code && asked)
				events.emit(EventEnum.CROSSBATTLE_ON_READY, asked.isReady);
		});
		on(P.S_2_C_CROSSBATTLE_ASKMEMBERREADY_NTF, () => {
			const question = lang("crossBattle.text113");
			// The box is looked up together with its question, so that repeated notices do not
			// pile up the same one. This local `isOpen` hides the imported function of that name
			// inside the handler.
			const isOpen = app.ui.getView(V.MESSAGE_BOX_VIEW, question);
			if (cache.selfMember?.ready === 0 && !isOpen)
				ask(() => ({ question, run: () => this.readyReq(1) }));
		});
		on(P.S_2_C_CROSSBATTLE_GENERAL_NTF, ({ generals, formationId }) => {
			// A member for whom no general came keeps the one he had. The list and its members are
			// new objects afterwards, so a member reference kept from before no longer follows the
			// cache.
			cache.members = cache.members.map((member) => ({
				...member,
				general:
					generals.find((one) => isSameOwner(one, member)) ?? member.general,
			}));
			cache.formationID = formationId;
			events.emit(EventEnum.CROSSBATTLE_UPDATE_GENERAL);
		});
	}

	private followFight(on: Listen): void {
		const { cache } = this;
		on(P.S_2_C_CROSSBATTLE_FIGHTUI_ACK, ({ err_code }) => {
			if (err_code) warn(lang("politics.failth"));
		});
		on(P.S_2_C_CROSSBATTLE_STARTFIGHT_ACK, ({ err_code }) => {
			if (!err_code) return;
			// Without a team the index is -1. The first text is told only if the foe is found and
			// has attacks left; otherwise the player reads that his attacks on this foe are used
			// up.
			const foe = cache.getRaidObjectByIndex(cache.team?.mark ?? -1);
			const left = foe && cache.getNpcAttackNum(foe.ident, cache.battleID);
			warn(left ? lang("politics.failth") : "对此敌军的讨伐次数已用完");
		});
		on(P.S_2_C_CROSSBATTLE_FIGHT_NTF, ({ teamId }) => {
			if (!cache.team || !this.isOwn(teamId)) return;
			// Must precede `toCrossBattle`, which picks the fight screen by this status and would
			// otherwise stay with the lobby.
			cache.team.status = 1;
			this.toCrossBattle();
		});
		on(P.S_2_C_CROSSBATTLE_MARK_ACK, ({ err_code }) => {
			// A refused mark costs no rest: the elapsed time is infinite again, and the leader may
			// mark at once.
			if (err_code) this.lastMarkTime = Number.NEGATIVE_INFINITY;
		});
		on(P.S_2_C_CROSSBATTLE_MARK_NTF, ({ index }) => {
			if (cache.team) cache.team.mark = index;
			events.emit(EventEnum.CROSSBATTLE_ON_MARK);
		});
		on(P.S_2_C_CROSSBATTLE_OPENFORMATION_NTF, () =>
			events.emit(EventEnum.CROSSBATTLE_OPEN_FORMATION),
		);
		on(P.S_2_C_CROSSBATTLE_INSPIRE_ACK, ({ err_code }) => {
			if (err_code) warn(lang("crossBattle.text81"));
			else toast(lang("crossBattle.text82"));
		});
		on(P.S_2_C_CROSSBATTLE_BATTLERESULT_NTF, (result) => {
			// Progress is counted on arrival, not when the replay ends, so the cache may be ahead
			// of the fight on screen.
			if (result.isWin) this.countWin(result);
			events.emit(EventEnum.CROSSBATTLE_ON_BATTLE_RESULT);
			this.results.push(result);
			// Length 1 means that no replay was running, so this one starts now. Later results
			// wait for `onBattleExit`.
			if (this.results.length === 1) this.replayNext();
		});
		on(P.S_2_C_CROSSBATTLE_DROP_ACK, (answer) => {
			if (!answer.err_code) events.emit(EventEnum.CROSSBATTLE_ON_DROP, answer);
		});
	}

	private followProgress(on: Listen): void {
		const { cache } = this;
		const changed = () => events.emit(EventEnum.CROSSBATTLE_UPDATE_PROGRESS);
		on(P.S_2_C_CROSSBATTLE_PROGRESS_NTF, (progress) => {
			cache.progress = progress;
			changed();
		});
		on(P.S_2_C_CROSSBATTLE_ATTACKNUM_NTF, ({ npc }) => {
			for (const foe of npc) cache.updateNpcAttackNum(cache.battleID, foe);
		});
		on(P.S_2_C_CROSSBATTLE_BUY_ACK, ({ err_code, battleID, npcAttackNum }) => {
			if (err_code) {
				warn(lang("pay.text20"));
				return;
			}
			toast(lang("pay.text19"));
			// The answer names its own raid, whereas the notice above is booked on the raid in the
			// cache.
			for (const foe of npcAttackNum)
				cache.updateNpcAttackNum(battleID, foe, true);
			changed();
		});
	}

	private isOwn(teamId: number): boolean {
		// Without a team the left side is undefined and matches no id.
		return this.cache.team?.teamId === teamId;
	}

	private enterTeam({
		battleID,
		players,
		team,
	}: {
		battleID: number;
		players: RaidMember[];
		team: RaidTeam;
	}): void {
		// All three are replaced before the event, so that its listeners read the new team.
		Object.assign(this.cache, { battleID, members: players, team });
		events.emit(EventEnum.CROSSBATTLE_HAS_NEW_TEAM);
	}

	private leaveTeam(news: string): void {
		// Has to be checked before the team is cleared. When both an answer and a notice report
		// the same leaving, the second finds no team and stays silent, though the event is emitted
		// again.
		if (this.cache.hasTeam()) toast(news);
		Object.assign(this.cache, { members: [], team: null });
		events.emit(EventEnum.CROSSBATTLE_LEAVE_TEAM);
	}

	private changeMember({
		index,
		status,
		value,
	}: RecordOf<typeof CrossBattlePlayerStatusInfo>): void {
		const { cache } = this;
		// A change for an index that nobody holds is skipped. What `value` means depends on the
		// status: the ready mark, the new index or the offline state, each written into the member
		// itself.
		const member = cache.getMemberByIndex(index);
		if (!member) return;
		if (status === Change.READY) member.ready = value;
		else if (status === Change.MOVE) member.index = value;
		else if (status === Change.RECONNECT) member.offline = value;
		else if (status === Change.BE_LEADER && cache.team) {
			// The team carries its leader's identity, so a change of leader copies these three
			// fields and leaves the member list alone.
			const { accid, name, serverName } = member;
			Object.assign(cache.team, { accid, name, serverName });
		} else if (status === Change.LEAVE || status === Change.KICK)
			cache.members = cache.members.filter((one) => one !== member);
	}

	/** A win over a foe whom the role has beaten before is an assist. */
	private countWin({ mark, nextMark }: Result): void {
		const { cache } = this;
		// Read before the new bit is set; afterwards every win would look like one over a foe
		// already beaten.
		const beaten = cache.getProgress(cache.battleID);
		if (
			cache.progress &&
			isBeaten(beaten, mark) &&
			cache.progress.assistNum < MOST_ASSISTS
		)
			cache.progress.assistNum++;
		// Bit n stands for the foe at mark n: progress 5 (binary 101) and a win at mark 1 give 7
		// (binary 111). Setting a bit twice changes nothing.
		cache.updateProgress(beaten | (1 << mark));
		for (const member of cache.members) member.progress |= 1 << mark;
		// The role's own progress counts even without a team; the rest concerns the team's record
		// and its next target.
		if (!cache.team) return;
		cache.team.progress |= 1 << mark;
		cache.team.mark = nextMark;
	}

	private replayNext(): void {
		// Reads the head without removing it, since its presence in the queue is what marks a
		// replay as running.
		const [next] = this.results;
		if (next) app.role.battle.showBattle(next.reportId, next.address);
	}
}

/**
 * Merged into the framework's interface, so that the payloads of these two events are
 * type-checked.
 */
declare module "#framework/events" {
	interface EventPayloads {
		/** The mark that the role has asked for: 1 ready, 0 not. */
		[EventEnum.CROSSBATTLE_ON_READY]: number;
		[EventEnum.CROSSBATTLE_ON_DROP]: { readonly drops: readonly RaidDrop[] };
	}
}
