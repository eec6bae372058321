/*
 * Lets a role fight the troop of its current layer, raise its own strength for gold, and fight a
 * player met on the way. The running exploration holds the state: a win over the troop sets the
 * layer to "won", after which the next move in layers.ts hands out the reward, and a loss sets it
 * to "lost", which makes the next attack cost gold. The guide list fights with sample people and
 * leaves the layer as it is.
 */
import {
	AncientBattleType,
	AncientRewardType,
} from "#core/enum/AncientCityEnum";
import { ReportFieldTypeEnum as Field } from "#core/enum/BattleReportEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { attackAgainPrice, INSPIRE_PRICE } from "#rules/ancientRules";
import { Feature } from "../../Feature";
import { strengthened } from "../../fight/Army";
import { fight, Refusal, refuseFight, replayOf } from "../../fight/fight";
import { foeArmy } from "../../fight/foes";
import { playerArmy } from "../../fight/playerArmy";
import { findPlayer, rivals } from "../../players";
import { reply } from "../../Reply";
import { armyOf } from "../generals/army";
import { cityRow, explorations, handOut, type Layer } from "./explorations";
import { onStep } from "./layers";

/** The general who leads each kind of soldiers in a troop. */
const LEADERS: Readonly<Record<string, number>> = {
	步: 9006,
	骑: 9007,
	弓: 9008,
	术: 9009,
};
const ENGINEER = 9010;
const LEVELS_A_LAYER = 5;
/** Per cent that an inspiration adds to attack or defence, and the most. */
const INSPIRATION = 10;
const MOST_INSPIRATION = 50;
const GUIDES = 4;
const STAKE = { type: Kind.ORANGE_JADE, num: 1 };

/** Fights in the ancient city, with its troops and with other lords. They cost no soldiers. */
export const ancientFights = new Feature("ancient fights");

/**
 * The level grows by 5 a layer and by 5 for the second position: layer 3 at position 2 gives 5 *
 * (3 + 2 - 2) = 15 above the city's limit. Undefined when the city, layer or position has no
 * entry.
 */
function troopOf(city: number, layer: number, position: number) {
	const row = cityRow(city);
	const troop = row?.Layer[layer]?.Troop[position];
	if (!row || !troop) return undefined;
	// Each match in `armys` is a one-digit place and the kind behind its comma; a kind that
	// LEADERS lacks is led by ENGINEER.
	return foeArmy({
		name: troop.name,
		level: row.levelLimit + LEVELS_A_LAYER * (layer + position - 2),
		formationId: troop.formationId,
		Army: [...troop.armys.matchAll(/(\d),([^,]*)/g)].map(
			([, place, kind = ""]) => ({
				index: Number(place),
				generalId: LEADERS[kind] ?? ENGINEER,
			}),
		),
	});
}

const outcome = (battle_type: AncientBattleType, isWon: boolean) =>
	reply(P.S_2_C_ANCIENT_CITY_BATTLE_RES, { battle_type, res: Number(isWon) });

const facesTroop = ({ at }: Layer) => at === "troop" || at === "lost";

onStep(ancientFights, P.C_2_S_ANCIENT_CITY_ATTACK, (role, { city, layer }) => {
	const troop = troopOf(city, layer.number, layer.troop);
	const [attack, defence] = layer.inspiration;
	const army = strengthened(armyOf(role), 1 + attack / 100, 1 + defence / 100);
	// Both refusals come before the payment, so no gold is taken for a fight that cannot happen.
	if (!troop || !facesTroop(layer)) return refuseFight(Refusal.OUT_OF_REACH);
	if (!army.fighters.length) return refuseFight(Refusal.NO_GENERALS);
	if (layer.at === "lost") {
		if (!role.payGold(attackAgainPrice(layer.retries)))
			return refuseFight(Refusal.OTHER);
		// Counted after the payment, since the price depends on the retries so far.
		layer.retries++;
	}
	const fieldType = Field.PVE_ANCIENT_CITY;
	const { isWon, reportId } = fight(role.game, army, troop, { fieldType });
	layer.at = isWon ? "won" : "lost";
	if (isWon) role.did("win a fight");
	return [outcome(AncientBattleType.NPC, isWon), replayOf(reportId)];
});

/** The lower of the two values rises. */
onStep(ancientFights, P.C_2_S_ANCIENT_CITY_INSPIRE, (role, { layer }) => {
	const { inspiration } = layer;
	// Equal values raise attack first: [10, 10] becomes [20, 10], then [20, 20]. Since the lower
	// one is tested, both can reach the most.
	const lower = inspiration[0] <= inspiration[1] ? 0 : 1;
	const isPaid =
		facesTroop(layer) &&
		inspiration[lower] < MOST_INSPIRATION &&
		role.payGold(INSPIRE_PRICE);
	if (isPaid) inspiration[lower] += INSPIRATION;
	const [attack, defence] = inspiration;
	const res = Number(isPaid);
	return reply(P.S_2_C_ANCIENT_CITY_INSPIRE, { res, attack, defence });
});

onStep(
	ancientFights,
	P.C_2_S_ANCIENT_CITY_CHALLENGE,
	(role, run, { agree }) => {
		const { layer } = run;
		const rival = layer.at === "player" && findPlayer(role.game, layer.rival);
		// Cleared before the answer is read, so declining also ends the meeting and a second
		// request finds no rival.
		if (rival) layer.at = "nothing";
		if (!agree) return undefined;
		const army = armyOf(role);
		if (!rival) return refuseFight(Refusal.OUT_OF_REACH);
		if (!army.fighters.length) return refuseFight(Refusal.NO_GENERALS);
		const { isWon, reportId } = fight(role.game, army, playerArmy(rival), {
			fieldType: Field.PVE_ANCIENT_CITY,
		});
		// The client hears of a lost jade only if the role had one to pay.
		if (isWon)
			role.sendAll(handOut(role, AncientRewardType.CHALLENGE, [STAKE]));
		else if (role.pay(STAKE))
			role.send(P.S_2_C_ANCIENT_CITY_GET_LOSE_JADE, { cost_type: STAKE.type });
		return [outcome(AncientBattleType.PLAYER, isWon), replayOf(reportId)];
	},
);

/** The sample people fight the troop, the weakest who may enter first, until a few have won. */
ancientFights.on(P.C_2_S_ANCIENT_CITY_LOOKUP_GUIDE, (role, record) => {
	const { game } = role;
	// Outside an exploration the first position stands in.
	const position = explorations.of(role).run?.layer.troop ?? 1;
	const troop = troopOf(record.city_id, record.layer, position);
	const guides = [];
	for (const rival of rivals.toReversed()) {
		if (!troop || guides.length >= GUIDES) break;
		if (rival.level < troop.level) continue;
		const { isWon, reportId } = fight(game, playerArmy(rival), troop, {
			isAmongRivals: true,
			fieldType: Field.PVE_ANCIENT_CITY,
		});
		const { name, level, power } = rival;
		if (isWon) guides.push({ name, level, power, report_id: reportId });
	}
	return reply(P.S_2_C_ANCIENT_CITY_LOOKUP_GUIDE, { guides });
});
