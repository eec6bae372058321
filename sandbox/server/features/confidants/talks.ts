import { CommonConfig } from "#core/config/CommonConfig";
import { CONFIDANT_TALK_TYPE as Op } from "#core/enum/ConfidantEnum";
import { DISCOUNT_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lovedGain, talkPrice } from "#rules/confidantRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import { goodsOf } from "../../goods";
import { type Answer, type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { discountOf } from "../activities/discounts";
import { sendPower } from "../generals/power";
import { bondsRecord } from "./bonds";
import {
	bondOf,
	endear,
	household,
	isBeauty,
	isConfidant,
	isOfTerrace,
	isWife,
	personRow,
} from "./household";
import { proposalAfterTalk } from "./marriage";
import { pregnancyAfterTalk } from "./offspring";
import { dismiss, infoRecord, isOldEnough, search } from "./search";

const LEAVE = -1;
const TALK_EXP = 10;
/** A stranger is met by chance and talks once each time, so she warms up sooner. */
const STRANGER_EXP = 30;
/** The chance of a talk that brings twice as much. */
const LUCK = 0.1;
const LAST_TALK_KIND = 4;

/** Talks with townspeople and beauties, and gifts. */
export const talks = new Feature("talks");

talks.on(P.C_2_S_CONFIDANT_NPC_REWARD, (role, { npcId }) => {
	const events = Object.values(personRow(npcId)?.Event ?? {});
	const event = role.game.dice.pick(events);
	if (!event || !isPresent(role, npcId) || !payForTalk(role)) return undefined;
	const goods = goodsOf(event.Reward, role.level);
	role.gain(...goods);
	dismiss(role, npcId);
	return reply(P.S_2_C_CONFIDANT_NPC_REWARD, {
		npcId,
		rewardId: event.ident,
		reward: goods.map(({ type, id, num }) => ({ type, num: id ?? num })),
	});
});

talks.on(P.C_2_S_CONFIDANT_TALK, (role, { npcId, ident, num }) => {
	if (!isWithinReach(role, npcId)) return undefined;
	if (ident > 0) return give(role, npcId, ident, num);
	if (ident !== LEAVE) return talk(role, npcId);
	dismiss(role, npcId);
	return outcome(role, npcId, { op: Op.LEAVE, ident, num });
});

talks.on(P.C_2_S_CONFIDANT_FAMOUS_INFO, (role) =>
	reply(P.S_2_C_CONFIDANT_FAMOUS_INFO, {
		famous: role.items(Kind.RARE).map(([ident, count]) => ({ ident, count })),
	}),
);

talks.on(P.C_2_S_CONFIDANT_RED_FAMOUS_INFO, (role) =>
	reply(P.S_2_C_CONFIDANT_RED_FAMOUS_INFO, {
		famous: Object.values(table("Famous").Famous)
			.filter(({ ident }) => isFavourite(ident))
			.map(({ ident }) => ({ ident, count: role.amount(Kind.RARE, ident) })),
	}),
);

const isFavourite = (treasure: number) =>
	Object.values(table("Women").Woman).some(
		({ famousType }) => famousType === treasure,
	);

const isPresent = (role: Role, id: number) =>
	search.of(role).present.includes(id);

/** Those of the terrace can be visited without a search. */
const isWithinReach = (role: Role, id: number) =>
	isOldEnough(role) &&
	isBeauty(id) &&
	(isPresent(role, id) ||
		isOfTerrace(id) ||
		isConfidant(role, id) ||
		isWife(role, id));

function payForTalk(role: Role): boolean {
	const state = search.of(role);
	const discount = discountOf(role, DISCOUNT_TYPE.CONFIDANT_TALK);
	const num = talkPrice(state.talks, discount);
	if (num && !role.payGold(num)) return false;
	state.talks++;
	role.did("talk");
	return true;
}

/** Returns how it went first, then what follows from it; nothing when it can't be paid for. */
function talk(role: Role, id: number): Reply[] | undefined {
	if (!payForTalk(role)) return undefined;
	const { dice } = role.game;
	const isLucky = dice.chance(LUCK);
	const isStranger =
		bondOf(role, id).level < CommonConfig.CONFIDANT_BASE_LV && !isOfTerrace(id);
	const exp = (isStranger ? STRANGER_EXP : TALK_EXP) * (isLucky ? 2 : 1);
	endear(role, id, exp);
	sendPower(role);
	return [
		outcome(role, id, {
			op: Op.TALK,
			ident: dice.whole(0, LAST_TALK_KIND),
			num: 1,
			add_exp: 2 * exp + Number(isLucky),
		}),
		...(isWife(role, id)
			? pregnancyAfterTalk(role)
			: proposalAfterTalk(role, id)),
	];
}

const freeTalksLeft = (role: Role): number =>
	CommonConfig.CONFIDANT_TOTAL_TALKS - search.of(role).talks;

const companions = (role: Role): number[] => {
	const { wife, confidants } = household.of(role);
	return wife ? [wife, ...confidants] : confidants;
};

export const hasFreeTalks = (role: Role): boolean =>
	isOldEnough(role) && freeTalksLeft(role) > 0 && companions(role).length > 0;

/** Has the free talks that are left, with the wife and the confidants in turn. */
export function talkForFree(role: Role): void {
	const partners = companions(role);
	for (let i = 0; hasFreeTalks(role); i++) {
		const [, ...news] = talk(role, partners[i % partners.length] ?? 0) ?? [];
		role.sendAll(news);
	}
	// The client makes a message of each talk it is told of, so it gets the outcome of all.
	role.sendAll([bondsRecord(role), infoRecord(role)]);
}

function give(role: Role, id: number, ident: number, num: number): Answer {
	const treasure = table("Famous").Famous[ident];
	const favourite = personRow(id)?.famousType;
	const bond = bondOf(role, id);
	// A stranger takes nothing, unless she can be courted with rare things.
	const takesIt =
		bond.level >= CommonConfig.CONFIDANT_BASE_LV ||
		(favourite && isFavourite(ident));
	if (!treasure || !takesIt || num < 1) return undefined;
	if (!role.pay({ type: Kind.RARE, id: ident, num })) return undefined;
	const isLoved = favourite === ident;
	const exp = treasure.effectVal * num;
	endear(role, id, isLoved && !isConfidant(role, id) ? lovedGain(exp) : exp);
	bond.happy = Math.min(bond.level, bond.happy + num);
	sendPower(role);
	const other = favourite ? Op.OTHER_FAMOUS : Op.FAMOUS;
	return outcome(role, id, {
		op: isLoved ? Op.LOVE_FAMOUS : other,
		ident,
		num,
	});
}

const outcome = (
	role: Role,
	npcId: number,
	fields: { op: number; ident: number; num: number; add_exp?: number },
) =>
	reply(P.S_2_C_CONFIDANT_TALK, {
		npcId,
		happlyLevel: bondOf(role, npcId).happy,
		add_exp: 0,
		...fields,
	});

declare module "#sandbox/server/deeds" {
	interface Deeds {
		/** With a townsperson, a beauty or the wife. */
		talk: true;
	}
}
