/*
 * Answers requests to view, take, give up, extend, double, patrol and plunder fields. The holdings
 * themselves live in the shared state of the holdings module; this feature keeps only each role's
 * plunder count. A handler checks the field and its holder, then takes any payment, and only then
 * changes the holding. Most changes go through keep or handOver, which save and announce them,
 * while fights over a held field go through march.
 */
import { ReportFieldTypeEnum } from "#core/enum/BattleReportEnum";
import {
	REWARD_GOODS_TYPE as Kind,
	OFFICIAL_FUNCTION,
} from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	DOUBLING_TIER,
	doubling,
	EXTENSION_GOLD,
	EXTENSION_LEVEL,
	FREE_PATROL_VIP,
	PATROL_GOLD,
	PLUNDERS_A_DAY,
} from "#rules/areaRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import { Refusal, refuseFight } from "../../fight/fight";
import { secondsUntil } from "../../gameTime";
import { findPlayer } from "../../players";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { city } from "../city";
import { rankOf } from "../officerRank";
import { march, marchRefusal } from "./cityAttacks";
import {
	countsOf,
	exists,
	type Field,
	handOver,
	holdingOf,
	isFarmland,
	keep,
	ownersOf,
	payYield,
	termOf,
	yieldOf,
} from "./holdings";
import { tierOf } from "./homes";

/** Seconds for which a patrol or a plunder protects a field. */
const PROTECTION = 1800;
/** A plunder brings what the field yields in so many seconds. */
const LOOT_SECONDS = 1800;
const LOOT = { FOOD: 2, COIN: 3 } as const;
const FIELDS_TASK = 23;

/** What roles do with the farmlands and mines of the areas. */
export const fields = new Feature("fields", {
	// Counts plunders made, not those left; the plunder handler compares it with PLUNDERS_A_DAY.
	today: () => ({ plunders: 0 }),
});

/**
 * Holdings store the field object they are given, so this copy keeps anything else in a request
 * out of the saved state.
 */
const placeOf = ({ area_id, page_id, seq_no }: Field): Field => ({
	area_id,
	page_id,
	seq_no,
});

function ownHolding(role: Role, field: Field) {
	const holding = holdingOf(role.game, field);
	return holding?.owner === role.id ? holding : undefined;
}

/**
 * The exists check matters because holdingOf can work out a sample owner for any numbers, even for
 * a page that the area lacks.
 */
function ownerOf({ game }: Role, field: Field) {
	const holding = exists(field) ? holdingOf(game, placeOf(field)) : undefined;
	return { holding, owner: holding && findPlayer(game, holding.owner) };
}

/** Whether the role's rank allows one more field of this kind. */
function hasRoomFor(role: Role, field: Field): boolean {
	const { fram_nums, silver_nums } = countsOf(role);
	const [held, kind] = isFarmland(field)
		? [fram_nums, OFFICIAL_FUNCTION.FIELD_NUM]
		: [silver_nums, OFFICIAL_FUNCTION.ORE_NUM];
	const { ident: rank } = rankOf(role);
	// Of the rows up to the role's rank, the last one in table order that names this kind decides.
	// If rank 1 allows 2 and rank 3 allows 3, a role of rank 2 may take a second field but no
	// third. Without such a row the limit is 1.
	const allowed = Object.values(table("PrestigeCfg").PrestigeCfg)
		.flatMap((row) => (row.ident <= rank && row.Function) || [])
		.findLast(({ funcType }) => funcType === kind);
	return held < (allowed?.value ?? 1);
}

fields.describe((role) => ({ plunder_nums: fields.of(role).plunders }));

fields.measure(FIELDS_TASK, (role) => role.count("take a resource land"));

fields.on(P.C_2_S_REQUEST_AREA_RES_INDO, ({ game }, page) =>
	ownersOf(game, page, Object.keys(table("AreaRes").Object).map(Number)),
);

fields.on(P.C_2_S_REQUEST_RES_OWNER_INFO, (role, field) => {
	const { holding, owner } = ownerOf(role, field);
	return reply(P.S_2_C_RES_OWNER_INFO, {
		owner_name: owner?.name ?? "",
		lvl: owner?.level ?? 0,
		countryId: owner?.country ?? 0,
		area_id: field.area_id,
		keep_time: secondsUntil(holding?.end),
		plunderCdTime: secondsUntil(holding?.protectedUntil),
		add_time_num: Number(holding?.isExtended ?? false),
		plunderFlag: Number(holding?.isDoubled ?? false),
	});
});

/** Only the army's own rest stands between two occupations. */
fields.on(P.C_2_S_RES_OCCUPANCY_INFO, (role) => {
	const { fram_nums, silver_nums } = countsOf(role);
	return reply(P.S_2_C_RES_OCCUPANCY_INFO, {
		cdTime: 0,
		farmResOccupyNum: fram_nums,
		silverResOccupyNum: silver_nums,
	});
});

fields.on(P.C_2_S_REQUEST_OOCCUPY_RES, (role, field) => {
	const { owner } = ownerOf(role, field);
	// A field can be taken only in the area of the role's own city, and only if it is free or held
	// by a fellow countryman; plunder is for the other countries.
	const isInReach =
		exists(field) &&
		field.area_id === city.of(role).area &&
		hasRoomFor(role, field) &&
		(!owner || (owner.country === role.country && owner.role !== role));
	if (!isInReach) return refuseFight(Refusal.OUT_OF_REACH);
	// A free field needs neither an order nor a rested army. For a held one this must come before
	// march, which pays the order without checking.
	const refusal = owner && marchRefusal(role);
	if (refusal) return refusal;
	const fought =
		owner && march(role, owner, ReportFieldTypeEnum.PVP_OCCUPY_RES);
	// Without an owner there was no fight, and the field is simply taken. After a defeat the
	// holding stays as it was.
	if (!fought || fought.isWon) {
		handOver(role.game, placeOf(field), role);
		role.did("take a resource land");
		role.did(isFarmland(field) ? "take a farm" : "take a mine");
	}
	return fought?.replies;
});

fields.on(P.C_2_S_REQUEST_ABANDON_RES, (role, field) => {
	// Without an heir, handOver pays out the remaining yield and saves owner 0.
	if (ownHolding(role, field)) handOver(role.game, placeOf(field));
	return undefined;
});

fields.on(P.C_2_S_PLUNDER_RES_TIME_ADD, (role, field) => {
	const holding = ownHolding(role, field);
	// Payment comes last in the chain, so a request that fails an earlier condition costs no gold.
	const isPaid =
		holding &&
		!holding.isExtended &&
		role.level >= EXTENSION_LEVEL &&
		role.payGold(EXTENSION_GOLD);
	if (!isPaid) return undefined;
	// This changes the saved holding in place, so it needs no keep; the announcement carries
	// neither the end nor this flag. With a term of 8 hours, 3 hours left become 11, once per
	// holding.
	holding.isExtended = true;
	holding.end += termOf(role.level);
	return reply(P.S_2_C_PLUNDER_RES_TIME_ADD, {
		use_num: 1,
		keep_time: secondsUntil(holding.end),
	});
});

fields.on(P.C_2_S_DOUBLE_RES_PRODUCT, (role, field) => {
	const holding = ownHolding(role, field);
	const isPaid =
		holding &&
		!holding.isDoubled &&
		tierOf(field.area_id) >= DOUBLING_TIER &&
		role.pay({ type: Kind.COIN, num: doubling(role.level).price });
	if (isPaid) {
		// The yield so far must be paid before doubling, since payYield applies the factor to the
		// whole unpaid stretch: 40 plain seconds would otherwise count as 80. It also moves
		// paidUntil, which the copy below must carry over.
		payYield(role.game, holding);
		keep(role.game, { ...holding, isDoubled: true });
	}
	return reply(P.S_2_C_DOUBLE_RES_PRODUCT, { ret: isPaid ? 0 : 1 });
});

fields.on(P.C_2_S_PATROL_RES, (role, field) => {
	const holding = ownHolding(role, field);
	// Only a doubled field can be patrolled. A high enough vip level skips payGold altogether.
	const isPaid =
		holding?.isDoubled &&
		(role.saved.vip >= FREE_PATROL_VIP || role.payGold(PATROL_GOLD));
	if (!isPaid) return undefined;
	// Protection runs from now and is not added up: with 600 seconds left, a patrol gives 1800,
	// not 2400.
	const protectedUntil = clock.serverUTCTime + PROTECTION;
	keep(role.game, { ...holding, protectedUntil });
	return reply(P.S_2_C_PATROL_RES, {});
});

fields.on(P.C_2_S_PLUNDER_RES, (role, field) => {
	const { holding, owner } = ownerOf(role, field);
	const state = fields.of(role);
	const isInReach =
		holding?.isDoubled &&
		owner &&
		owner.country !== role.country &&
		tierOf(field.area_id) === tierOf(city.of(role).area) &&
		state.plunders < PLUNDERS_A_DAY;
	if (!isInReach) return refuseFight(Refusal.OUT_OF_REACH);
	if (secondsUntil(holding.protectedUntil))
		return refuseFight(Refusal.PROTECTED);
	// The plunderer's level sets the loot, not the owner's. At 50 a minute, 1800 seconds bring
	// 1500. The owner's end and paidUntil stay untouched, so his own yield goes on.
	const loot = yieldOf(field, role.level, LOOT_SECONDS);
	role.gain(loot);
	const protectedUntil = clock.serverUTCTime + PROTECTION;
	// A sample owner's holding may so far only have been computed; saving it makes the protection
	// last.
	keep(role.game, { ...holding, protectedUntil });
	// The count rises here, past every refusal, so a refused plunder does not use up the day's
	// limit.
	return reply(P.S_2_C_PLUNDER_RES, {
		resType: isFarmland(field) ? LOOT.FOOD : LOOT.COIN,
		resBenifit: loot.num,
		plunderNums: ++state.plunders,
	});
});

declare module "#sandbox/server/deeds" {
	interface Deeds {
		"take a resource land": true;
		"take a farm": true;
		"take a mine": true;
	}
}
