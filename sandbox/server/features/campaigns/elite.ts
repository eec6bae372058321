import { ReportFieldTypeEnum as Field } from "#core/enum/BattleReportEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { sweptAmount } from "#rules/campaignRules";
import { campaignMap, table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import { Refusal, refuseFight } from "../../fight/fight";
import type { Goods } from "../../goods";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { attack, checkArmy } from "./attack";

/** Wins and sweeps a day, in all elite campaigns together. */
export const ELITE_ATTACKS = 10;
/** A role with a past has cleared the campaigns that opened this far below its level. */
const PAST_LEVELS = 25;

/** Elite campaigns: their foes are fought one after the other, again and again. Whoever has come through once may sweep. */
export const elite = new Feature("elite campaigns", {
	fresh: () => ({
		/** Foes beaten in the present run, by campaign. */
		steps: {} as Record<number, number>,
		cleared: [] as number[],
	}),
	today: () => ({ left: ELITE_ATTACKS }),
});

elite.past((role) => {
	elite.of(role).cleared = Object.values(table("EliteCfg").EliteCfg)
		.filter(({ needLevel }) => needLevel + PAST_LEVELS <= role.level)
		.map(({ ident }) => ident);
});

elite.on(P.C_2_S_ELITE_INSTANCE_ENTER, (role, { ident }) =>
	openMap(role, ident)
		? reply(P.S_2_C_ELITE_INSTANCE_PROCESS, {
				ident,
				index: elite.of(role).steps[ident] ?? 0,
			})
		: refuseFight(Refusal.LEVEL_TOO_LOW),
);

function infoOf(role: Role, ident: number) {
	const { left, cleared } = elite.of(role);
	return reply(P.S_2_C_ELITE_INSTANCE_INFO, {
		ident,
		attack_left: left,
		auto_attack: Number(cleared.includes(ident)),
	});
}

elite.on(P.C_2_S_ELITE_INSTANCE_INFO, (role, { ident }) => infoOf(role, ident));
// The attacks left are the same in all of them.

elite.on(P.C_2_S_ELITE_INSTANCE_ATTACK, (role, { ident, is_show }) => {
	const state = elite.of(role);
	const map = openMap(role, ident);
	const foes = Object.values(map?.Object ?? {});
	const index = state.steps[ident] ?? 0;
	const foe = foes[index];
	if (!map || !foe || !state.left) return refuseFight(Refusal.OUT_OF_REACH);
	const refusal = checkArmy(role);
	if (refusal) return refusal;
	const { isWon } = attack(role, {
		map,
		foe,
		isShown: !!is_show,
		fieldType: Field.PVE_ELITE,
		instanceId: ident,
		npcId: foe.ident,
	});
	if (isWon) {
		state.left--;
		state.steps[ident] = (index + 1) % foes.length;
		if (foe === foes.at(-1) && !state.cleared.includes(ident))
			state.cleared.push(ident);
	}
	const result = Number(isWon);
	return reply(P.S_2_C_ELITE_INSTANCE_ATTACK, { ident, index, result });
});

elite.on(P.C_2_S_ELITE_INSTANCE_AUTO_ATTACK, (role, { ident, attack_num }) => {
	const goods = sweepElite(role, ident, attack_num);
	if (!goods) return refuseFight(Refusal.OUT_OF_REACH);
	return reply(P.S_2_C_ELITE_INSTANCE_AUTO_ATTACK, {
		ident,
		count: attack_num,
		geste: goods.find(({ type }) => type === Kind.MILITARY)?.num ?? 0,
	});
});

/** Sweeps so many times and returns what the role has gained; nothing when it may not. */
export function sweepElite(
	role: Role,
	ident: number,
	times: number,
): Goods[] | undefined {
	const state = elite.of(role);
	const card = table("EliteCard").EliteCard[ident];
	if (!card || !state.cleared.includes(ident)) return undefined;
	if (times < 1 || times > state.left) return undefined;
	state.left -= times;
	const goods = card.Reward.map((row) => ({
		type: row.costType,
		id: row.value,
		num: times * sweptAmount(row, role.level),
	}));
	role.gain(...goods);
	return goods;
}

/** The campaign's map, if the role's level has opened it. */
function openMap(role: Role, ident: number) {
	const row = table("EliteCfg").EliteCfg[ident];
	const file = table("MapCfg").Elite[0]?.Map[ident]?.file;
	return row && file && role.level >= row.needLevel
		? campaignMap(file, "elite")
		: undefined;
}
