import { CampaignTypeEnum } from "#core/enum/CampaignEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Feature } from "../../Feature";
import { Refusal, refuseFight } from "../../fight/fight";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { roundOf } from "../activities/schedule";
import { offerGeneral } from "../generals/changes";
import {
	allCampaigns,
	type CampaignRow,
	campaignRow,
	mainLineOf,
	mapOf,
} from "./maps";

const FIRST = 1;
/** Whoever has won it may fight the hard campaigns. */
const OPENS_HARD = 39;
const FIGHTS_TASK = 1;
const CAMPS_TASK = 3;
/** A role with a past has won the campaigns that are this far below its level, and a few foes of the next. */
const PAST_LEVELS = 5;
const PAST_FOES = 4;
const PAST_GRADE = 3;

/** Who waits to be recruited once a campaign is won. */
const JOINS: Readonly<Record<number, number>> = {
	1: 2361,
	2: 2972,
	3: 3001,
	4: 3011,
	6: 3031,
	7: 2462,
	8: 2882,
	9: 2671,
	11: 2512,
	12: 2781,
	13: 2932,
	14: 2591,
	16: 2271,
	17: 2412,
	18: 2222,
	19: 2572,
};

/** The activity during which campaigns of a kind are open. */
const ACTIVITIES: Readonly<Record<number, number>> = {
	[CampaignTypeEnum.ACTIVITY]: ACTIVITY_TYPE.INSTANCE_ACTIVITY,
	[CampaignTypeEnum.SKILL_ACTIVITY]: ACTIVITY_TYPE.JINENGSHU_CAMPAIGN,
};

/** How far roles have come in the campaigns. */
export const campaigns = new Feature("campaigns", {
	fresh: () => ({
		/** In the order in which they were opened. */
		opened: [FIRST],
		current: FIRST,
		/** The best grade against each beaten foe. */
		grades: {} as Record<number, number>,
	}),
});

export const hasBeaten = (role: Role, foe: number): boolean =>
	foe in campaigns.of(role).grades;

export function hasWon(role: Role, campaign: number): boolean {
	const row = campaignRow(campaign);
	const { grades } = campaigns.of(role);
	return !!row && mainLineOf(row).every(({ ident }) => ident in grades);
}

export function mayEnter(role: Role, row: CampaignRow): boolean {
	const activity = ACTIVITIES[row.type];
	if (activity) return !!roundOf(activity, role) && role.level >= row.level;
	return (
		row.type === CampaignTypeEnum.SHI_BING ||
		campaigns.of(role).opened.includes(row.ident)
	);
}

/** Books a win. After a first one it sends what has changed: the foe, new campaigns, a general. */
export function beat(role: Role, campaign: number, foe: number, grade: number) {
	const { grades } = campaigns.of(role);
	const isFirst = !hasBeaten(role, foe);
	grades[foe] = Math.min(grade, grades[foe] ?? grade);
	if (!isFirst) return;
	role.send(P.S_2_C_ADD_PASS_NPCID, { instance_id: campaign, npc_id: foe });
	const instance_id_ary = openNext(role).map(({ ident }) => ident);
	if (instance_id_ary.length)
		role.send(P.S_2_C_ADD_NEW_INSTANCE, { instance_id_ary });
	const general = JOINS[campaign];
	const row = campaignRow(campaign);
	const isLastFoe = row && mainLineOf(row).at(-1)?.ident === foe;
	if (general && isLastFoe && hasWon(role, campaign))
		offerGeneral(role, general);
}

campaigns.measure(FIGHTS_TASK, (role) => role.count("win a fight"));
campaigns.measure(CAMPS_TASK, (role, id) => beatenIn(role, id).length);

campaigns.describe((role) => {
	const { opened, current } = campaigns.of(role);
	return { counterpart_loc: opened, current_instance_id: current };
});

campaigns.past((role) => {
	const state = campaigns.of(role);
	const ahead = allCampaigns().filter(({ ident }) => ident === FIRST);
	for (const row of ahead) {
		if (row.bindObjectId) continue;
		const isWon = row.level + PAST_LEVELS <= role.level;
		const foes = mainLineOf(row).slice(0, isWon ? undefined : PAST_FOES);
		for (const { ident } of foes) state.grades[ident] = PAST_GRADE;
		if (row.type === CampaignTypeEnum.NORMAL && !row.countryType)
			state.current = row.ident;
		ahead.push(...openNext(role));
	}
});

campaigns.on(P.C_2_S_LOAD_INSTANCE_PASSED_NPC, (role, { instance_id }) =>
	reply(P.S_2_C_INSTANCE_INFO, infoOf(role, instance_id)),
);

campaigns.on(P.C_2_S_ENTER_INSTANCE, (role, { instance_id }) => {
	const row = campaignRow(instance_id);
	if (!row || !mayEnter(role, row)) return refuseFight(Refusal.OUT_OF_REACH);
	campaigns.of(role).current = instance_id;
	return reply(P.S_2_C_INSTANCE_INFO, infoOf(role, instance_id));
});

campaigns.on(P.C_2_S_ACTIVITY_INSTANCE_INFO, (role, { activity_type }) => {
	const open = allCampaigns().filter(
		(row) => ACTIVITIES[row.type] === activity_type && mayEnter(role, row),
	);
	const row = open.find(({ ident }) => !hasWon(role, ident)) ?? open.at(-1);
	return row
		? reply(P.S_2_C_ACTIVITY_INSTANCE_INFO, infoOf(role, row.ident))
		: refuseFight(Refusal.OUT_OF_REACH);
});

// Achievements are a closed screen, and nobody waits for an answer.
campaigns.on(P.C_2_S_LOAD_ACHIEVEMENT, () => undefined);

const infoOf = (role: Role, instance_id: number) => ({
	instance_id,
	npc_id_ary: beatenIn(role, instance_id),
});

function beatenIn(role: Role, campaign: number): number[] {
	const row = campaignRow(campaign);
	return Object.keys(row ? mapOf(row).Object : {})
		.map(Number)
		.filter((foe) => hasBeaten(role, foe));
}

/** Opens what the role's wins allow. The main line comes last: clients go on with the last campaign. */
function openNext(role: Role): CampaignRow[] {
	const { opened } = campaigns.of(role);
	const news = allCampaigns()
		.filter((row) => !opened.includes(row.ident) && isEarned(role, row))
		.sort((a, b) => b.countryType - a.countryType);
	opened.push(...news.map(({ ident }) => ident));
	return news;
}

function isEarned(role: Role, row: CampaignRow): boolean {
	if (row.countryType && row.countryType !== role.country) return false;
	if (!hasWon(role, row.parentId)) return false;
	if (row.type !== CampaignTypeEnum.HARD) return true;
	const earlier = campaignRow(row.parentId)?.parentId;
	const before = allCampaigns().find(
		({ type, parentId }) =>
			type === CampaignTypeEnum.HARD && parentId === earlier,
	);
	return hasWon(role, before?.ident ?? OPENS_HARD);
}
