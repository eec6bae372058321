import { CommonConfig } from "#core/config/CommonConfig";
import { CampaignTypeEnum, NpcTypeEnum } from "#core/enum/CampaignEnum";

/** Whether only a team may attack such a foe. */
export const isTeamFoe = (type: number): boolean => type >= NpcTypeEnum.CROPS;

/** Gold that gives a foe of a hard campaign his attacks back. */
export const RESET_PRICE = 20;

/** Gold for an attack beyond a foe's limit, after so many paid ones. */
export const forceAttackPrice = (paid: number): number => 2 * paid + 6;

/** Whether campaigns of this kind are fought with the hard request. */
export const isHard = (kind: number): boolean =>
	kind === CampaignTypeEnum.HARD || kind === CampaignTypeEnum.SKILL_ACTIVITY;

/** What a campaign is called where the reader can't see its kind: hard ones bear the names of the normal ones. */
export const campaignTitle = (row: { name: string; type: number }): string =>
	row.type === CampaignTypeEnum.HARD ? `困难·${row.name}` : row.name;

/** Military orders that one attack takes. */
export function ordersFor(kind: number): number {
	if (kind === CampaignTypeEnum.ELITE) return 0;
	return isHard(kind) ? 3 : 1;
}

/** The lord's skill that lets him keep more military orders. */
export const ORDERS_SKILL = 41;

/** The most military orders that somebody keeps who has given that skill so many points. */
export const ordersKept = (points: number): number =>
	Math.min(CommonConfig.MAX_MILITY, 100 + 3 * points);

/** The merit of a win: more against a foe above the role's level, less against one below. */
export function meritOf(
	{ level = 0, baseMerit = 0 }: { level?: number; baseMerit?: number },
	roleLevel: number,
): number {
	const factor = level - roleLevel > 10 ? 1.5 : level / Math.max(1, roleLevel);
	return Math.floor(baseMerit * Math.max(0.75, factor));
}

/** How much of a reward one sweep of an elite campaign brings. */
export function sweptAmount(
	reward: { minValue: number; maxValue: number; multiplyLv: number },
	roleLevel: number,
): number {
	const amount = Math.floor((reward.minValue + reward.maxValue) / 2);
	return reward.multiplyLv === 1 ? amount * roleLevel : amount;
}
