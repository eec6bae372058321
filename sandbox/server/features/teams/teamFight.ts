/*
 * Settles a team's battle against a foe and shares out its outcome. checkAttack decides whether a
 * role may go, and is asked here again for the roles of the team just before the fight. fightFoe
 * then turns the remaining players into armies, runs one battle for them all, and books price,
 * losses and spoils role by role. The team is emptied through setMembers at the end, whether it
 * won or lost.
 */
import { ReportFieldTypeEnum as Field } from "#core/enum/BattleReportEnum";
import { BattleReportTypeEnum } from "#core/enum/GameEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { fightTeams, Refusal, refuseFight, replayOf } from "../../fight/fight";
import { foeArmy } from "../../fight/foes";
import { playerArmy } from "../../fight/playerArmy";
import type { Game } from "../../Game";
import { playersIn, rolesIn } from "../../parties";
import type { Reply } from "../../Reply";
import type { Role } from "../../Role";
import { checkArmy } from "../campaigns/attack";
import { attacksLeft, countWin, isWayFree } from "../campaigns/fights";
import { mapOf } from "../campaigns/maps";
import { beat, hasBeaten } from "../campaigns/progress";
import { reward, spoilsOf } from "../campaigns/spoils";
import { spendSoldiers } from "../generals/army";
import { setMembers, type Team, type TeamFoe } from "./Team";

/** The first win over a foe is free. */
const priceOf = (role: Role, { foe }: TeamFoe) => ({
	type: Kind.ORDERS,
	num: Number(hasBeaten(role, foe.ident)),
});

/** The refusal, when the role can't go against this foe. */
export function checkAttack(role: Role, target: TeamFoe): Reply | undefined {
	if (
		!isWayFree(role, target.row, target.foe) ||
		attacksLeft(role, target.foe) <= 0
	)
		return refuseFight(Refusal.OUT_OF_REACH);
	// The price is 0 orders until the foe is beaten, then 1. The army is looked at once the orders
	// suffice.
	return role.has(priceOf(role, target))
		? checkArmy(role)
		: refuseFight(Refusal.NO_ORDERS);
}

/** The team fights and disbands; every role in it pays, loses soldiers and gains for itself. */
export function fightFoe(game: Game, team: Team, target: TeamFoe): void {
	const { row, foe, rules } = target;
	// Refused roles drop out first, so that the armies below belong to players who can go.
	for (const role of rolesIn(game, team)) {
		const refusal = checkAttack(role, target);
		if (!refusal) continue;
		role.sendAll(refusal);
		setMembers(
			game,
			team,
			team.members.filter((id) => id !== role.id),
		);
	}
	const players = playersIn(game, team);
	// When nobody is left, setMembers has already taken the team off the list.
	if (!players.length) return;
	const armies = players.map(playerArmy);
	const troops = foe.troops
		.split(",")
		.flatMap((id) => mapOf(row).Troop[id] ?? []);
	const fought = fightTeams(
		game,
		{ name: players[0]?.name ?? "", armies },
		{ name: foe.name, armies: troops.map((troop) => foeArmy(troop)) },
		{
			fieldType: Field.PVE,
			instanceId: row.ident,
			npcId: foe.ident,
			mostWins: rules.maxVictory,
		},
	);
	// Players, armies and attackersLeft share one index. Sample people have no role and are
	// skipped.
	for (const [i, { role }] of players.entries()) {
		const [army, left] = [armies[i], fought.attackersLeft[i]];
		if (!role || !army || !left) continue;
		// Pay before win: beat would otherwise make the first victory cost an order.
		role.pay(priceOf(role, target));
		spendSoldiers(role, army, left);
		role.did("fight in a team");
		if (fought.isWon) win(role, target);
		role.sendAll(replayOf(fought.reportId, BattleReportTypeEnum.GROUP));
	}
	setMembers(game, team, []);
}

/** Team battles have no grades. */
const GRADE = 3;

function win(role: Role, { row, foe }: TeamFoe): void {
	const spoils = spoilsOf(role, foe);
	reward(role, foe, spoils);
	countWin(role, foe);
	role.send(P.S_2_C_MULTIBATTLE_GETREWARD, {
		drop_items: spoils.map(({ type, id = 0, num }) => ({
			cost_type: type,
			id,
			num,
		})),
	});
	beat(role, row.ident, foe.ident, GRADE);
}
