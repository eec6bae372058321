import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { type CharacterRecord, Feature } from "../Feature";
import { isFitName } from "../names";
import { reply } from "../Reply";
import type { Role } from "../Role";
import { SOLDIERS } from "../stocks";

/** Gold for each rename after the first. */
const RENAME_COST = 200;

/** Who the role is: its character record, VIP level, name and stored settings. */
export const character = new Feature("character", {
	fresh: () => ({
		/** The client's own settings, which it keeps here. */
		settings: "",
		/** All gold ever paid for. */
		paid: 0,
		/** VIP level that the player was told of last. */
		shownVip: 0,
		renames: 0,
	}),
});

character.onArrival((role) => {
	const { settings, shownVip, renames } = character.of(role);
	return [
		reply(P.S_2_C_CHAR_INFO, characterRecord(role)),
		accountRecord(role),
		reply(P.S_2_C_PROMPT_INFO, { promptInfo: String(shownVip) }),
		reply(P.S_2_C_MODITY_ACCNAME_COST, {
			cost: renames ? RENAME_COST : 0,
		}),
		reply(P.S_2_C_GAME_CONFIG, { config_info: settings }),
	];
});

// The client renews whatever else it knows of the role by itself.

character.on(P.C_2_S_GAME_CONFIG, (role, { config_info }) => {
	character.of(role).settings = config_info;
	return undefined;
});

character.on(P.C_2_S_VIEW_PROMPT, (role) => {
	character.of(role).shownVip = role.saved.vip;
	return undefined;
});

character.on(P.C_2_S_MODITY_ACCOUNT_NAME, (role, { name }) => {
	const state = character.of(role);
	const cost = { type: Kind.GOLD, num: state.renames ? RENAME_COST : 0 };
	const isFit = isFitName(name) && !role.game.isNameTaken(name);
	if (!isFit || !role.pay(cost))
		return reply(P.S_2_C_MODITY_ACCOUNT_NAME, { ret: 0 });
	state.renames++;
	role.saved.name = name;
	return reply(P.S_2_C_MODITY_ACCOUNT_NAME, { ret: 1 });
});

character.on(P.C_2_S_USE_CASH_GIFT, (role) => {
	const gift = { type: Kind.CASH_GIFT, num: role.amount(Kind.CASH_GIFT) };
	if (gift.num && role.pay(gift)) countPaid(role, gift.num);
	return reply(P.S_2_C_USE_CASH_GIFT, {
		cashGift: character.of(role).paid,
		vip: role.saved.vip,
	});
});

/** Hands out gold that the player has paid for. */
export function credit(role: Role, gold: number): void {
	role.gain({ type: Kind.GOLD, num: gold });
	bookPayment(role, gold);
}

/** Counts real money that is worth so much gold towards the VIP level. */
export function bookPayment(role: Role, gold: number): void {
	countPaid(role, gold);
	role.sendAll(accountRecord(role));
}

function countPaid(role: Role, gold: number): void {
	const state = character.of(role);
	state.paid += gold;
	const levels = Object.values(table("VipCfg").VipCfg);
	role.saved.vip = levels.filter(({ pay }) => pay <= state.paid).length - 1;
}

function accountRecord(role: Role) {
	return reply(P.S_2_C_ACCOUNT_INFO, {
		acc_name: role.name,
		golden: character.of(role).paid,
		vip_level: role.saved.vip,
		create_time: role.saved.createTime,
	});
}

function characterRecord(role: Role): CharacterRecord {
	const known: CharacterRecord = {
		accid: role.id,
		country_id: role.country,
		point_level: 0,
		gf_item_id: [0, 0, 0],
		comp_item_id: [0, 0],
		corps_id: 0,
		corps_stat: 0,
		corps_contribute: 0,
		money: role.amount(Kind.COIN),
		vip_level: role.saved.vip,
		golden_coins: role.amount(Kind.GOLD),
		city_defense_battle_credit: role.amount(Kind.EXPLOIT),
		has_free_change_name: character.of(role).renames > 0,
		military_order: role.amount(Kind.ORDERS),
		// Each country has its own start area, numbered as the countries are.
		world_area_id: role.country,
		area_id: 1,
		prestige: role.amount(Kind.PRESTIGE),
		soul: role.amount(Kind.SOULWILL),
		food: role.amount(Kind.FOOD),
		farmland_harvest_num: 0,
		geste: role.amount(Kind.MILITARY),
		train_nums: 0,
		insignia_num: role.amount(Kind.ARMYSOUL),
		extreme_vip_time: 0,
		init_general_id: 0,
		// The officer rank decides.
		general_nums_max: 0,
		income_find_state: 0,
		tavern_talk_nums: 0,
		counterpart_loc: [],
		current_instance_id: 0,
		current_sea_instance_id: 0,
		navy_level: 0,
		warehouse_num: 50,
		used_warehouse_num: 0,
		buy_military_times: 0,
		soldier_num: role.amount(SOLDIERS),
		silver_cross: 0,
		plunder_nums: 0,
		vip_reward_level: 0,
	};
	const parts = role.game.features.flatMap((feature) => feature.parts);
	return Object.assign(known, ...parts.map((part) => part(role)));
}
