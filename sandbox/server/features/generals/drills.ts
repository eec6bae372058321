/*
 * Keeps the drill ground: slots, running drills and the experience they yield. A drill is stored
 * under its general's id with an end and a mark up to which it is paid. A check every few seconds
 * moves that mark forward through settle, or closes the drill through endDrill, which settles
 * first. Requests start or stop a drill, buy a slot, or buy levels at once for a general in drill;
 * experience goes through gainExp, which also tells the client.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { BuildEnum } from "#core/enum/BuildEnum";
import { SUDDEN_FLIGHT_TYPE } from "#core/enum/GeneralEnum";
import {
	DISCOUNT_TYPE,
	GOLD_PAY_TYPE,
	REWARD_GOODS_TYPE as Kind,
} from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	drillSlotPrice,
	drillTypeOf,
	FIRST_DRILL_SLOTS,
	goldFlightPrice,
	missingExp,
} from "#rules/trainingRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import { servicePrice } from "../../goods";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { discountOf } from "../activities/discounts";
import { buildingLevel } from "../city";
import { expOfLevel, gainExp } from "./experience";
import { influenceGenerals } from "./influences";
import type { Member } from "./Member";
import { memberOf, roster } from "./roster";

const DONE = 0;
const REFUSED = 1;
const ON_LAND = 0;
const { MINUTE } = CommonConfig;
/** Experience a minute, for each level of the drill ground. */
const EXP_A_GROUND_LEVEL = 66;
const CHECK_SECONDS = 5;

interface Drill {
	readonly type: number;
	/** Server seconds: its end, and up to when its experience has been given. */
	readonly end: number;
	/**
	 * Moves in whole minutes only, so a started minute is kept for the next check.
	 */
	paidUntil: number;
}

/** Generals in drill gain experience by the clock, or a level at once for merit or gold. */
export const drills = new Feature("drills", {
	fresh: () => ({
		slots: FIRST_DRILL_SLOTS,
		/** By general. */
		running: {} as Record<number, Drill>,
	}),
});

drills.describe((role) => ({ train_nums: drills.of(role).slots }));

// A role with a past has bought all but two of the slots that its VIP level allows, though never
// fewer than the first ones.
drills.past((role) => {
	drills.of(role).slots = Math.max(FIRST_DRILL_SLOTS, mostSlots(role) - 2);
});

influenceGenerals("drill", {
	record: (role, { id }) => {
		const drill = drills.of(role).running[id];
		if (!drill) return {};
		// A drill can outlive its end until the next check, so the time left is held at 1 or more
		// while the entry exists.
		const left = Math.max(1, Math.ceil(drill.end - clock.serverUTCTime));
		return { train_type: drill.type, train_time: left };
	},
	// The drill moves along when a general gets another id. When he leaves, to is 0 and the drill
	// is dropped without a last payment.
	follow: (role, from, to) => {
		const { running } = drills.of(role);
		const drill = running[from];
		delete running[from];
		if (drill && to) running[to] = drill;
	},
});

/**
 * 0 when the table has no row for the VIP level, which rules out buying slots.
 */
const mostSlots = (role: Role) =>
	table("VipCfg").VipCfg[role.saved.vip]?.trainingQueue ?? 0;

const usedSlots = (role: Role) => Object.keys(drills.of(role).running).length;

// Object.entries takes a copy of the list, so endDrill may delete from running inside the loop.
// Its keys are strings, hence the Number.
drills.every(CHECK_SECONDS, (game) => {
	for (const role of game.players)
		for (const [id, drill] of Object.entries(drills.of(role).running)) {
			const member = memberOf(role, Number(id));
			if (!member) continue;
			if (drill.end <= clock.serverUTCTime) endDrill(role, member);
			else settle(role, member, drill);
		}
});

/** Gives the experience of the whole minutes that have passed. */
function settle(role: Role, member: Member, drill: Drill): void {
	// Capped at the end, so a late check pays nothing beyond the drill's time.
	const now = Math.min(clock.serverUTCTime, drill.end);
	const minutes = Math.floor((now - drill.paidUntil) / MINUTE);
	if (minutes <= 0) return;
	// Advance by the minutes paid, not to now: after 2.5 minutes two are paid and the half still
	// counts next time.
	drill.paidUntil += minutes * MINUTE;
	const ground = Math.max(1, buildingLevel(role, BuildEnum.GROUND));
	const effect = table("Types").TrainingIntensity[0]?.Type[drill.type]?.effect;
	// Three minutes on a ground of level 10 with an effect of 1.5 give 3 * 66 * 10 * 1.5 = 2970. A
	// ground of level 0 counts as 1, and a type without a row as factor 1.
	gainExp(role, member, minutes * EXP_A_GROUND_LEVEL * ground * (effect ?? 1));
}

/** Ends his drill and sends that; false when he has none. */
export function endDrill(role: Role, member: Member): boolean {
	const { running } = drills.of(role);
	const drill = running[member.id];
	if (!drill) return false;
	// Must come before the delete, for the last whole minutes are paid from this entry.
	settle(role, member, drill);
	delete running[member.id];
	role.send(P.S_2_C_OVER_GENERAL_RES, {
		general_id: member.id,
		style: ON_LAND,
		res: DONE,
	});
	return true;
}

drills.on(P.C_2_S_SCHOOL_FIELD_INFO, (role) =>
	reply(P.S_2_C_SCHOOL_FIELD_INFO, {
		amy_train_nums: usedSlots(role),
		navy_train_nums: 0,
	}),
);

drills.on(P.C_2_S_ADD_TRAIN_GENERAL, (role, { general_id, style }) => {
	const { running, slots } = drills.of(role);
	const member = memberOf(role, general_id);
	// He must not be drilling already, a slot must be free, and he must stand below his lord's
	// level, as gainExp lifts him no further. A general on the appointment stage is refused too.
	const begins =
		member &&
		!running[general_id] &&
		usedSlots(role) < slots &&
		member.level < role.level &&
		!member.beforeStage;
	const now = clock.serverUTCTime;
	if (begins)
		running[general_id] = {
			type: drillTypeOf(role.saved.vip, role.level),
			end: now + CommonConfig.DRILL_TIME,
			paidUntil: now,
		};
	if (begins) role.did("drill");
	return reply(P.S_2_C_ADD_GENERAL_RES, {
		general_id,
		style,
		res: begins ? DONE : REFUSED,
		training_num: usedSlots(role),
	});
});

drills.on(P.C_2_S_OVER_TRAIN_GENERAL, (role, { general_id, style }) => {
	const member = memberOf(role, general_id);
	// endDrill has already sent the result, so a reply here would report it twice.
	if (member && endDrill(role, member)) return undefined;
	return reply(P.S_2_C_OVER_GENERAL_RES, { general_id, style, res: REFUSED });
});

drills.on(P.C_2_S_ADD_TRAIN_SOLT, (role) => {
	// The price follows from the slots held now. The limit is tested first, so a role at its limit
	// is not charged.
	const state = drills.of(role);
	const isBought =
		state.slots < mostSlots(role) && role.payGold(drillSlotPrice(state.slots));
	if (isBought) state.slots++;
	return reply(P.S_2_C_ADD_TRAINSOLT_RES, {
		res: isBought ? DONE : REFUSED,
		nums: state.slots,
	});
});

drills.on(P.C_2_S_SUDDEN_FLIGHT, (role, request) => {
	const { general_id, style, sfType } = request;
	const member = memberOf(role, general_id);
	if (!member || !drills.of(role).running[general_id]) return undefined;
	// The type named SILVER is the one paid in gold, for a single level; other types pay in merit
	// for as many levels as asked, up to the lord's.
	const isGold = sfType === SUDDEN_FLIGHT_TYPE.SILVER;
	const levels = Math.min(
		isGold ? 1 : request.level,
		role.level - member.level,
	);
	if (levels < 1) return undefined;
	const state = roster.of(role);
	// Level 1 takes 1 * 1 * rate, so this reads the bare rate from the table.
	const rate = expOfLevel(1);
	const exp = missingExp(member, levels, rate);
	const limit = servicePrice(GOLD_PAY_TYPE.GOLD_BREAK_LIMIT);
	const discount = discountOf(role, DISCOUNT_TYPE.DRILL_GOLD);
	// Merit is the experience divided by the rate, without the fraction: 221 rates of experience
	// cost 221. The gold price depends on how many gold flights came before.
	const price = isGold
		? {
				type: Kind.GOLD,
				num: goldFlightPrice(state.goldFlights, limit, discount),
			}
		: { type: Kind.MILITARY, num: Math.trunc(exp / rate) };
	// Nothing has changed up to here, so a failed payment leaves the general and the flight count
	// as they were.
	if (!role.pay(price)) return undefined;
	if (isGold) state.goldFlights++;
	role.did("drill");
	gainExp(role, member, exp);
	return reply(P.S_2_C_SUDDLEN_RES, {
		style,
		general_id,
		cool_down_time: 0,
		level: member.level,
	});
});
