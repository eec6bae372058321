/*
 * Keeps the technologies of each guild, takes members' payments into them and passes their effects
 * on to the generals. The list belongs to the game and not to a role, so what one member pays
 * raises the effects for all roles of that guild. A payment is checked, taken, noted in the day's
 * record and turned into points, and the answer is the whole list with its new levels.
 */
import { REWARD_GOODS_TYPE as Kind, TECH_TYPE } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	dailyCoinCap,
	goldCap,
	POINTS_A_GOLD,
	pointsOfLevel,
	TOP_GUILD_TECH,
} from "#rules/guildRules";
import { techEffects } from "#rules/techRules";
import { table } from "#sandbox/content/pack";
import { Dice } from "#sandbox/Dice";
import { Feature } from "../../Feature";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { type Effect, influenceGenerals } from "../generals/influences";
import { guild, guildOf, personInfo } from "./guild";

interface Technology {
	readonly tech_id: number;
	tech_level: number;
	cost_plan: number;
}

/** Members pay coin and gold into their guild's technologies. */
export const contributions = new Feature("guild contributions", {
	today: () => ({ money_contribute: 0, gold_contribute: 0 }),
	shared: () => ({ byGuild: {} as Record<number, Technology[]> }),
});

/**
 * Only the first cost entry of a technology counts; one without a row or a cost gives 0.
 */
const increaseOf = (id: number) =>
	table("Tech").Tech[id]?.Cost[0]?.increase ?? 0;

/**
 * Returns the stored list itself, not a copy, so that a change to an entry lasts and reaches the
 * other members. It is filled at the first call for a guild; later calls keep the levels reached.
 * A role without a guild gets an empty list, and hence no effects.
 */
function technologiesOf(role: Role): Technology[] {
	const own = guildOf(role);
	if (!own) return [];
	const { byGuild } = contributions.ofAll(role.game);
	byGuild[own.id] ??= Object.values(table("Tech").Tech)
		.filter(({ type }) => type === TECH_TYPE.CROP)
		.map(({ ident }) => {
			const dice = new Dice(`${own.id} ${ident}`);
			return {
				tech_id: ident,
				tech_level: dice.whole(2, 6),
				cost_plan: 100 * dice.whole(50, 300),
			};
		});
	return byGuild[own.id] ?? [];
}

/** What its guild's technologies give the role. */
export const guildEffects = (role: Role): Effect[] =>
	technologiesOf(role).flatMap(({ tech_id, tech_level }) => {
		const row = table("Tech").Tech[tech_id];
		return row ? techEffects(row, tech_level) : [];
	});

// The client's power doesn't know them.
influenceGenerals("guild technologies", { forAll: guildEffects });

const technologyList = (role: Role) =>
	reply(P.S_2_C_LOAD_CROPS_TECHNOLOGY, { tech_ary: technologiesOf(role) });

/**
 * Gives undefined for an unknown id, for a role without a guild and for a technology at the top
 * level, so one check in the callers refuses all three.
 */
const openTechnology = (role: Role, id: number) =>
	technologiesOf(role).find(
		({ tech_id, tech_level }) => tech_id === id && tech_level < TOP_GUILD_TECH,
	);

function advance(role: Role, tech: Technology, points: number): void {
	// A function, since the price changes with each level gained in the loop below.
	const needed = () => pointsOfLevel(tech.tech_level, increaseOf(tech.tech_id));
	tech.cost_plan += points;
	// One payment can raise several levels, and the rest stays for the next. With 500 points and
	// levels that cost 200, 250 and 300, two are gained and 50 points remain.
	while (tech.tech_level < TOP_GUILD_TECH && tech.cost_plan >= needed()) {
		tech.cost_plan -= needed();
		tech.tech_level++;
	}
	guild.of(role).contribution += points;
	role.sendAll(personInfo(role));
}

contributions.on(P.C_2_S_LOAD_CROPS_TECHNOLOGY, technologyList);

const paidToday = (role: Role) =>
	reply(P.S_2_C_PER_DAY_CONTRIBUTE, { ...contributions.of(role) });

contributions.on(P.C_2_S_PER_DAY_CONTRIBUTE, paidToday);

contributions.on(
	P.C_2_S_CONTRIBUTE,
	(role, { tech_id, contribute_cost: num }) => {
		const today = contributions.of(role);
		const tech = openTechnology(role, tech_id);
		const fits = today.money_contribute + num <= dailyCoinCap(role.level);
		// The payment stands last because it takes the coin; a refusal for another reason must
		// come before it.
		if (!tech || !fits || !role.pay({ type: Kind.COIN, num })) return undefined;
		today.money_contribute += num;
		advance(role, tech, num);
		return technologyList(role);
	},
);

contributions.on(
	P.C_2_S_GOLD_CONTRIBUTE,
	(role, { tech_id, contribute_cost: num }) => {
		const tech = openTechnology(role, tech_id);
		const pay = table("VipCfg").VipCfg[role.saved.vip]?.pay ?? 0;
		if (
			!tech ||
			num > goldCap(tech, increaseOf(tech_id), pay) ||
			!role.payGold(num)
		)
			return undefined;
		contributions.of(role).gold_contribute += num;
		// The day's record counts gold, but the technology and the member's contribution grow by
		// points: 10 gold add 10 to the record and 10 times `POINTS_A_GOLD` to the others.
		advance(role, tech, num * POINTS_A_GOLD);
		return technologyList(role);
	},
);
