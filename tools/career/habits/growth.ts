/*
 * Spends what a player has gathered on lasting strength: insights, horses, troops, weapons, skills
 * and elite campaigns. Purchases go through offers, which buyForInsights and trade share. Where a
 * habit repeats a request, it compares the role's state before and after, or checks the stock
 * again, to know when to stop.
 */
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { insightCosts } from "#rules/trainingRules";
import { table } from "#sandbox/content/pack";
import { elite } from "#sandbox/server/features/campaigns/elite";
import { stable } from "#sandbox/server/features/estate/stable";
import { troops } from "#sandbox/server/features/estate/troops";
import { generalRow } from "#sandbox/server/features/generals/Member";
import { lineUp } from "#sandbox/server/features/generals/roster";
import { weaponEntry } from "#sandbox/server/features/growth/weapons";
import { hasLost, noteOutcome } from "../Player";
import type { Habit } from "./Habit";

/** What the next insights of those who fight still lack, from the trader. */
export const buyForInsights: Habit = ({ role, ask }) => {
	for (const { member } of lineUp(role))
		for (const { kind, cost } of insightCosts(generalRow(member.id))) {
			// The amount is checked again for each offer, so once one purchase covers the cost,
			// further offers of that kind are left alone. An offer is bought at most once for each
			// cost looked at.
			for (const [ident, { resourceType }] of offers())
				if (resourceType === kind && role.amount(kind) < cost)
					ask(P.C_2_S_TIME_LIMIT_SHOP_BUY, { ident });
		}
};

const offers = () =>
	Object.entries(table("TimeLimitShop").Item).map(
		([ident, row]) => [Number(ident), row] as const,
	);

/** What he trades, and how much of it he keeps. */
const TRADED: Readonly<Record<number, number>> = {
	[Kind.FOOD]: 5_000_000,
	[Kind.MILITARY]: 1_000_000,
	[Kind.PURPLE_JADE]: 50_000,
};

/** Trades what lies around for whatever the trader gives for it. */
export const trade: Habit = ({ role, ask }) => {
	// What remains after paying must not fall below the amount kept. With 5,250,000 food and a
	// price of 100,000, two purchases go through and a third, leaving 4,950,000, does not.
	// Currencies missing from TRADED compare with Infinity and are never spent.
	for (const [ident, { buyType, buyCost, count }] of offers())
		for (let i = 0; i < count; i++)
			if (role.amount(buyType) - buyCost >= (TRADED[buyType] ?? Infinity))
				ask(P.C_2_S_TIME_LIMIT_SHOP_BUY, { ident });
};

/** One horse of each bloodline; all the forage goes to the first that can still grow. */
export const keepHorses: Habit = ({ role, ask }) => {
	for (const { ident, level } of Object.values(table("Horses").Horses))
		if (level === 1) ask(P.C_2_S_HORSE_UNLOCK, { ident });
	// Read after the unlocking, so that horses gained just now are trained and fed as well.
	for (const blood of Object.keys(stable.of(role).horses).map(Number)) {
		if (!stable.of(role).horses[blood]?.since)
			ask(P.C_2_S_HORSE_TRAIN, { blood });
		// Measured anew for each horse: only forage that the ones before did not take is offered.
		const num = role.amount(Kind.LOW_FORAGE);
		if (num) ask(P.C_2_S_HORSE_FEED_LOW_FORAGE, { blood, num });
	}
};

/** Elite troops learn, and follow the generals who may command them. */
export const trainTroops: Habit = ({ role, ask }) => {
	for (const { id: soldier_id, skills, general } of troops.of(role).held) {
		ask(P.C_2_S_GENERAL_EXTRA_TRAIN_MILITARY_MASION, { soldier_id });
		for (const pos of skills.keys())
			ask(P.C_2_S_GENERAL_EXTRA_MILITARY_MASION_SKILL_LEVELUP, {
				soldier_id,
				pos,
			});
		// Searched again for each troop, because a general assigned a moment ago is no longer
		// free. Troops that already have a general keep him.
		const free = lineUp(role).find(({ member }) =>
			troops.of(role).held.every((troop) => troop.general !== member.id),
		);
		if (free && !general)
			ask(P.C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL, {
				soldier_id,
				general_id: free.member.id,
			});
	}
};

export const forgeWeapons: Habit = ({ role, ask }) => {
	for (const { member } of lineUp(role))
		for (;;) {
			// The request states the rank and level that the weapon has now, 0 and 0 if there is
			// no entry yet, so both are read again before each attempt.
			const { ex_rank: rank = 0, ex_level: level = 0 } =
				weaponEntry(role, member.id) ?? {};
			ask(P.C_2_S_EXCLUSIVE_WEAPON_UPGRADE, {
				general_id: member.id,
				rank,
				level,
			});
			const now = weaponEntry(role, member.id);
			// An unchanged weapon means that the upgrade didn't happen; without this exit the same
			// request would repeat endlessly.
			if (!now || (now.ex_rank === rank && now.ex_level === level)) break;
		}
};

/** The lord spreads his points over all skills. */
export const learn: Habit = ({ ask }) => {
	for (const [tree, { Skill }] of Object.entries(table("MajestySkill").Type))
		for (const skill of Object.keys(Skill))
			ask(P.C_2_S_MASTER_ALLOC_SKILL, {
				skill_type: Number(tree),
				effect_type: Number(skill),
			});
};

export const holdSeniorFeasts: Habit = ({ role, ask }) => {
	for (const { member } of lineUp(role))
		ask(P.C_2_S_SENIOR_REWARD_GENERAL, { general_id: member.id, upLevel: 1 });
};

/** The hardest elite campaign that he can win, then sweeps. */
export const fightElites: Habit = (player) => {
	const { role, ask } = player;
	const open = Object.values(table("EliteCfg").EliteCfg).filter(
		({ needLevel }) => needLevel <= role.level,
	);
	for (const { ident } of open)
		while (elite.of(role).left && !elite.of(role).cleared.includes(ident)) {
			// Kept from before the attack: a drop in the attempts left, say from 5 to 4, is what
			// counts as a victory here.
			const { left } = elite.of(role);
			const place = `elite campaign ${ident}`;
			if (hasLost(player, place)) break;
			ask(P.C_2_S_ELITE_INSTANCE_ATTACK, { ident, is_show: 0 });
			noteOutcome(player, place, elite.of(role).left < left);
		}
	// Taken afresh after the fights. The sweep uses every attempt left on the last entry of
	// cleared, and is skipped if nothing is cleared.
	const { left, cleared } = elite.of(role);
	const ident = cleared.at(-1);
	if (ident && left)
		ask(P.C_2_S_ELITE_INSTANCE_AUTO_ATTACK, { ident, attack_num: left });
};
