/*
 * Settles one lord's attack on another lord's city within a single request. The handler first
 * looks for reasons to refuse, then takes an order, lets both armies fight, and books losses,
 * rewards and the rest that follows. The attacker's client gets its waiting times and the replay.
 */
import { ReportFieldTypeEnum } from "#core/enum/BattleReportEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Feature } from "../Feature";
import { fight, Refusal, refuseFight, replayOf } from "../fight/fight";
import { playerArmy } from "../fight/playerArmy";
import { findPlayer } from "../players";
import { coolDownList, startWait, waitOf } from "./coolDowns";
import { armyOf, spendSoldiers } from "./generals/army";

/** Seconds that the army rests after an attack. */
const REST = 60;

/** Attacks on another lord's city, a mail's strike back among them. The defender loses nothing. */
export const cityAttacks = new Feature("cityAttacks");

cityAttacks.on(P.C_2_S_REQUEST_BATLE_PVP, (role, { attacked_name }) => {
	const foe = findPlayer(role.game, attacked_name);
	const army = armyOf(role);
	if (!foe || foe.role === role) return refuseFight(Refusal.OUT_OF_REACH);
	if (waitOf(role, "fight_time")) return refuseFight(Refusal.COOLING_DOWN);
	if (!army.fighters.length) return refuseFight(Refusal.NO_GENERALS);
	if (!army.fighters.some(({ soldiers }) => soldiers > 0))
		return refuseFight(Refusal.NO_SOLDIERS);
	// Comes last among the checks because it takes the order: an attack refused above costs
	// nothing.
	if (!role.pay({ type: Kind.ORDERS, num: 1 }))
		return refuseFight(Refusal.NO_ORDERS);

	// Grows with the foe's level: a win over level 30 brings 5 + 2 * 30 = 65.
	const merit = { type: Kind.MILITARY, num: 5 + 2 * foe.level };
	const fought = fight(role.game, army, playerArmy(foe), {
		fieldType: ReportFieldTypeEnum.PVP,
		rewards: ({ isWon }) => (isWon ? [merit] : []),
	});
	// Losses count whether the fight is won or not, and so does the rest below, which the check of
	// `fight_time` reads at the next attack.
	spendSoldiers(role, army, fought.attacker.left);
	role.gain(...fought.rewards);
	if (fought.isWon) role.did("win a fight");
	startWait(role, "fight_time", REST);
	return [coolDownList(role), replayOf(fought.reportId)];
});
