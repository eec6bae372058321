import { CommonConfig } from "#core/config/CommonConfig";
import { BuildEnum } from "#core/enum/BuildEnum";
import {
	EFFECT_TYPE,
	REWARD_GOODS_TYPE as Kind,
	MAIL_TYPE,
} from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { ORDERS_SKILL, ordersKept } from "#rules/campaignRules";
import { Formula } from "#rules/Formula";
import { sum } from "#utils/sum";
import { Feature } from "../Feature";
import type { Role } from "../Role";
import { SOLDIERS } from "../stocks";
import { foodOf, silverOf } from "./campaigns/spoils";
import { buildingLevel } from "./city";
import { gainOf } from "./gains";
import { skillPoints } from "./lord";
import { post } from "./mail";

const { MINUTE, DAY } = CommonConfig;
/** Recruits a minute, for each level of the main city and of the barracks. */
const RECRUITS = 750;
/** Seconds in which a military order comes. */
const ORDER_TIME = 10 * MINUTE;
/** A day's taxes are worth as many fights. */
const TAXED_FIGHTS = 100;
/** What each level of the buildings that pay them adds to a day's taxes. */
const TAX_A_LEVEL = 0.01;
/** Merchants buy up what the country people grow: so much food for a piece of silver. */
const FOOD_FOR_SILVER = 10;
const SILVER_PAYERS = [BuildEnum.HOUSE, BuildEnum.MINT, BuildEnum.WORK_SHOP];
const SILVER_EFFECTS = [
	EFFECT_TYPE.LEVY_PERCENT,
	EFFECT_TYPE.WORKSHOP_TRADE_PERCENT,
];

/** What nobody can levy or conscript by hand: recruits and military orders come by the clock, taxes by mail. */
export const supplies = new Feature("supplies", {
	fresh: ({ saved: { createTime } }) => ({
		/** Server seconds up to which they have been given. */
		recruited: createTime,
		ordered: createTime,
		taxed: createTime,
	}),
});

supplies.past((role) => recruit(role, Number.POSITIVE_INFINITY));

supplies.every(10, (game) => {
	const now = clock.serverUTCTime;
	for (const role of game.players) {
		const state = supplies.of(role);
		const minutes = Math.floor((now - state.recruited) / MINUTE);
		state.recruited += minutes * MINUTE;
		const levels = role.level + buildingLevel(role, BuildEnum.CAMP);
		recruit(role, minutes * levels * RECRUITS);
		const orders = Math.floor((now - state.ordered) / ORDER_TIME);
		state.ordered += orders * ORDER_TIME;
		sendOrders(role, orders);
		if (now - state.taxed < DAY) continue;
		state.taxed = now;
		sendTaxes(role);
	}
});

function recruit(role: Role, soldiers: number): void {
	const room = Formula.maxSoldierNum(role.level) - role.amount(SOLDIERS);
	const num = Math.min(soldiers, room);
	if (num > 0) role.gain({ type: SOLDIERS, num });
}

/** Who has more than he keeps, from purchases and rewards, loses none. */
function sendOrders(role: Role, orders: number): void {
	const most = ordersKept(skillPoints(role, ORDERS_SKILL));
	const num = Math.min(orders, most - role.amount(Kind.ORDERS));
	if (num > 0) role.gain({ type: Kind.ORDERS, num });
}

function sendTaxes(role: Role): void {
	post(role, {
		type: MAIL_TYPE.MAIL_TYPE_SYSTEM,
		from: "郡府主簿",
		title: "今日赋税",
		content: "各乡赋税已收齐入册，请主公查收。",
		reward: JSON.stringify({
			[Kind.COIN]: silverTaxes(role),
			[Kind.FOOD]: foodTaxes(role),
		}),
	});
}

/** The market's dialog tells how much food its merchants trade. They pay in silver: of food there is enough. */
function silverTaxes(role: Role): number {
	const levels = sum(SILVER_PAYERS, (payer) => buildingLevel(role, payer));
	const gain = TAX_A_LEVEL * levels + gainOf(role, ...SILVER_EFFECTS);
	const traded = Formula.getTradeFoodNum(buildingLevel(role, BuildEnum.MARKET));
	return (
		Math.round(TAXED_FIGHTS * silverOf(role.level) * (1 + gain)) +
		traded / FOOD_FOR_SILVER
	);
}

function foodTaxes(role: Role): number {
	const gain = gainOf(role, EFFECT_TYPE.SMELT);
	return Math.round(TAXED_FIGHTS * foodOf(role.level) * (1 + gain));
}
