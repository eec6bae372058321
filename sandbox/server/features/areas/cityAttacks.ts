import { ReportFieldTypeEnum as Field } from "#core/enum/BattleReportEnum";
import { REWARD_GOODS_TYPE as Kind, MAIL_TYPE } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { escapeMarkup } from "#engine/richMarkup";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { ATTACK_TIER, CONQUEST_LEVEL } from "#rules/areaRules";
import people from "../../../content/people.json";
import { Feature } from "../../Feature";
import { fight, Refusal, refuseFight, replayOf } from "../../fight/fight";
import { playerArmy } from "../../fight/playerArmy";
import { findPlayer, type Player, playerOf } from "../../players";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { checkArmy } from "../campaigns/attack";
import { city } from "../city";
import { coolDownList, startWait, waitOf } from "../coolDowns";
import { meritFor } from "../gains";
import { armyOf, spendSoldiers } from "../generals/army";
import { post } from "../mail";
import { homeOf, tierOf } from "./homes";
import { announceCity, protectionOf, standingOf } from "./neighbours";

/** Seconds that the army rests after an attack, and for which a beaten city is protected. */
const REST = 60;
const PROTECTION = 600;
const ORDER = { type: Kind.ORDERS, num: 1 };

/** Attacks on another lord's city, a mail's strike back among them, and conquests. The defender loses no goods. */
export const cityAttacks = new Feature("city attacks");

/** What keeps the role's army from marching. */
export function marchRefusal(role: Role): Reply | undefined {
	if (waitOf(role, "fight_time")) return refuseFight(Refusal.COOLING_DOWN);
	const refusal = checkArmy(role);
	if (refusal || role.has(ORDER)) return refusal;
	return refuseFight(Refusal.NO_ORDERS);
}

/** What a scout writes to whoever was attacked: when he has lost, and when he has won. */
const NEWS = {
	[Field.PVP]: ["攻破我城", "来犯我城，已被击退"],
	[Field.PVP_CONQUER]: ["攻破我城，迫我奉其为宗主", "欲征服我城，已被击退"],
	[Field.PVP_OCCUPY_RES]: ["夺走我军所占资源地", "来夺资源地，已被击退"],
} as const;

function tellOfAttack(
	{ role }: Player,
	{ name }: Role,
	news: string,
	report: string,
): void {
	if (!role) return;
	// A link ends with a quote, and its parts with a comma.
	const revenge = /[',]/.test(name)
		? ""
		: ` <a href='attack:9,${name}'>反击</a>`;
	post(role, {
		type: MAIL_TYPE.MAIL_TYPE_BATTLE,
		from: "斥候",
		title: "遇袭急报",
		content: `${escapeMarkup(name)}${news}。<a href='report:6,${report}'>查看战报</a>${revenge}`,
	});
}

/** Fights another lord for an order; the army rests afterwards. The other one is told by mail. */
export function march(role: Role, foe: Player, fieldType: keyof typeof NEWS) {
	const army = armyOf(role);
	role.pay(ORDER);
	const merit = meritFor(role, 5 + 2 * foe.level);
	const fought = fight(role.game, army, playerArmy(foe), {
		fieldType,
		rewards: ({ isWon }) => (isWon ? [merit] : []),
	});
	spendSoldiers(role, army, fought.attacker.left);
	role.gain(...fought.rewards);
	if (fought.isWon) role.did("win a fight");
	startWait(role, "fight_time", REST);
	const [lost, held] = NEWS[fieldType];
	tellOfAttack(foe, role, fought.isWon ? lost : held, fought.reportId);
	return {
		isWon: fought.isWon,
		replies: [coolDownList(role), replayOf(fought.reportId)],
	};
}

/** A mail offers to strike back at him, which holds wherever he lives. */
const isRaider = ({ name }: Player) =>
	people.mails.some(({ content }) => content.includes(`,${name}'>`));

/** A vassal who beats his lord is free. */
function leaveLord(role: Role, beaten: Player): void {
	const own = standingOf(role.game, playerOf(role));
	if (own.lord === beaten.id) own.lord = 0;
}

cityAttacks.on(P.C_2_S_REQUEST_BATLE_PVP, (role, { attacked_name }) => {
	const { game } = role;
	const foe = findPlayer(game, attacked_name);
	if (!foe || foe.role === role) return refuseFight(Refusal.OUT_OF_REACH);
	if (!isRaider(foe)) {
		const tier = tierOf(city.of(role).area);
		if (tierOf(homeOf(game, foe).area) !== tier)
			return refuseFight(Refusal.OUT_OF_REACH);
		if (tier < ATTACK_TIER) return refuseFight(Refusal.LEVEL_TOO_LOW);
	}
	if (protectionOf(game, foe)) return refuseFight(Refusal.PROTECTED);
	const refusal = marchRefusal(role);
	if (refusal) return refusal;

	const { isWon, replies } = march(role, foe, Field.PVP);
	standingOf(game, playerOf(role)).attacks++;
	role.did("attack a lord");
	if (isWon) {
		standingOf(game, foe).protectedUntil = clock.serverUTCTime + PROTECTION;
		leaveLord(role, foe);
	}
	for (const player of [playerOf(role), foe]) announceCity(game, player);
	return replies;
});

cityAttacks.on(P.C_2_S_CONQUER_CHARAC, (role, { player_name }) => {
	const { game } = role;
	const foe = findPlayer(game, player_name);
	const mayConquer =
		foe?.country === role.country &&
		foe.role !== role &&
		Math.min(role.level, foe.level) >= CONQUEST_LEVEL &&
		homeOf(game, foe).area === city.of(role).area &&
		standingOf(game, foe).lord !== role.id &&
		!protectionOf(game, foe);
	if (!mayConquer) return reply(P.S_2_C_CONQUER_RES, { ret: 1 });
	const refusal = marchRefusal(role);
	if (refusal) return refusal;

	const { isWon, replies } = march(role, foe, Field.PVP_CONQUER);
	if (isWon) {
		standingOf(game, foe).lord = role.id;
		leaveLord(role, foe);
	}
	return [reply(P.S_2_C_CONQUER_RES, { ret: 0 }), ...replies];
});

declare module "#sandbox/server/deeds" {
	interface Deeds {
		"attack a lord": true;
	}
}
