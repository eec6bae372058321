/** From this level on a role may be in a guild. */
export const GUILD_LEVEL = 60;
/** Points that one gold gives a guild technology; a coin gives one. */
export const POINTS_A_GOLD = 150;
export const TOP_GUILD_TECH = 100;
/** The setting with which nobody is accepted automatically. */
export const AUTO_JOIN_OFF = "-1,-1";

/** Coin that a role may contribute on one day. */
export const dailyCoinCap = (roleLevel: number): number => 10 * roleLevel;

/** Points from this level of a guild technology to the next. */
export const pointsOfLevel = (level: number, increase: number): number =>
	level * increase + Number(level === TOP_GUILD_TECH - 1);

/** The most gold of one contribution: what the technology still needs, within the VIP level's limit. */
export function goldCap(
	{ tech_level, cost_plan }: { tech_level: number; cost_plan: number },
	increase: number,
	vipPay: number,
): number {
	let needed = -cost_plan;
	for (let level = tech_level; level < TOP_GUILD_TECH; level++)
		needed += pointsOfLevel(level, increase);
	return Math.max(0, Math.min(Math.ceil(needed / POINTS_A_GOLD), vipPay));
}

/** The least values of a setting "level,contribution"; none while it is off. */
export function readAutoJoin(setting: string) {
	const [, level, contribution] = /^(\d+),(\d+)$/.exec(setting) ?? [];
	return level
		? { level: Number(level), contribution: Number(contribution) }
		: undefined;
}
