/*
 * Brings the cross-battle views into states worth showing by sending the role's own requests and
 * waiting on the crossBattle cache until the answers show there. The helpers build on one another:
 * the lobby leads to a found team, that to a full one, and that to the fight view. They share the
 * one team in app.role.crossBattle, so a sample may start from what an earlier one left behind. A
 * suffix after the view's name marks a further state of the same view.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { answer, needed, type Samples, until } from "#core/view/samples";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { RAID_TEAM_SIZE } from "#rules/raidRules";
import { openView } from "#utils/ui";

async function showLobby(): Promise<void> {
	const { crossBattle } = app.role;
	// Right after another request this one counts as a second tap.
	await until(() => {
		// The request sits inside the condition, so a check that still finds a team sends it
		// again; sent once outside, it could be swallowed and the wait would not end.
		if (crossBattle.hasTeam()) crossBattle.msg.leaveTeamReq();
		return !crossBattle.hasTeam();
	});
	openView(V.CROSSBATTLE_CREATE_TEAM_VIEW);
	await until(() => crossBattle.progress);
}

/** A team of a sample before will do. */
async function found(): Promise<void> {
	const { crossBattle, general } = app.role;
	// With a team at hand showLobby is skipped, because it would leave that team first.
	if (crossBattle.hasTeam()) openView(V.CROSSBATTLE_CREATE_TEAM_VIEW);
	else {
		await showLobby();
		crossBattle.msg.creatTeamReq(0);
	}
	crossBattle.msg.selectGeneralReq(needed(general.allGenerals[0]).id);
	await until(() => crossBattle.selfMember?.general.generalId);
}

/** Waits for four others; the view stands already. */
async function gather(): Promise<void> {
	const { crossBattle } = app.role;
	// The length is checked as well because every() holds for an empty list: a team of one would
	// pass at once. The first member is not asked whether he is ready.
	await until(
		() =>
			crossBattle.members.length === RAID_TEAM_SIZE &&
			crossBattle.members.slice(1).every(({ ready }) => ready),
	);
}

async function setOut(): Promise<void> {
	await found();
	openView(V.CROSSBATTLE_FIGHT_VIEW);
	await gather();
	const { crossBattle } = app.role;
	crossBattle.msg.fightUIReq();
	await until(() =>
		crossBattle.members.every(({ general }) => general.generalId),
	);
}

/** Of a foe whom the role has not beaten. */
async function showDrops(): Promise<void> {
	openView(V.CROSSBATTLE_SELF_DROP_FLAG_VIEW, 0);
	await answer(P.S_2_C_CROSSBATTLE_DROP_ACK);
}

export default {
	CROSSBATTLE_CREATE_TEAM_VIEW: showLobby,
	"CROSSBATTLE_CREATE_TEAM_VIEW.team": async () => {
		await found();
		await gather();
	},
	CROSSBATTLE_FIGHT_VIEW: setOut,
	"CROSSBATTLE_FIGHT_VIEW.formation": async () => {
		await setOut();
		events.emit(EventEnum.CROSSBATTLE_OPEN_FORMATION);
		app.role.crossBattle.msg.quickOnFormationReq();
		// A formationID of zero counts as none, so the wait goes on until the quick line-up has
		// been answered.
		await until(() => app.role.crossBattle.formationID);
	},
	CROSSBATTLE_GENERAL_DETAIL_VIEW: async () => {
		await setOut();
		const { members, selfMember } = app.role.crossBattle;
		const other = needed(members.find((member) => member !== selfMember));
		openView(V.CROSSBATTLE_GENERAL_DETAIL_VIEW, other.general);
	},
	CROSSBATTLE_SELF_DROP_FLAG_VIEW: async () => {
		await showDrops();
		const [name, serverName] = [app.role.accName, app.role.peers.peerName];
		const effects = [{ effect_type: 1, effect_value: 0.05 }];
		const drop = { name, serverName, eqid: 402, effects };
		// Emitted locally, and only after showDrops has seen the server's answer, so that answer
		// cannot come later and replace this drop.
		events.emit(EventEnum.CROSSBATTLE_ON_DROP, { drops: [drop] });
	},
	"CROSSBATTLE_SELF_DROP_FLAG_VIEW.none": showDrops,
	CROSSBATTLE_PRE_DROP_FLAG_VIEW: async () => {
		await showLobby();
		openView(V.CROSSBATTLE_PRE_DROP_FLAG_VIEW);
	},
} satisfies Samples;
