/*
 * Decides which buttons stand under a foe before a fight and which of them refuse. The result
 * follows from the situation alone, and nothing is stored between calls. offerOf lets byState
 * settle closed foes and elite campaigns, while the other counted campaigns go on to forBeaten or
 * forNext; last of all it adds the attack button for one type of foe.
 */
import {
	CampaignNpcStateEnum,
	CampaignTypeEnum,
	NpcTypeEnum as Npc,
} from "#core/enum/CampaignEnum";
import { isHard } from "#rules/campaignRules";
import type { MapObject } from "#static_data/InstanceMap";
import type { NpcInfo } from "./foes";

/** Above this level a first attack leads through the formation grid. */
export const GRID_LEVEL = 200;

/** Of those that are offered, the first one is what most players want. */
export const ACTIONS = [
	"force_attack_btn",
	"reset_btn",
	"attack_btn",
	"mop_up_btn",
	"formation_btn",
	"repeat_attack_btn",
	"guide_btn",
] as const;
export type Action = (typeof ACTIONS)[number];

/** What the buttons depend on. */
export interface Situation {
	readonly kind: number;
	readonly npc: Pick<MapObject, "type" | "qtyLimit" | "sweepType">;
	readonly state: CampaignNpcStateEnum;
	readonly info?: Pick<NpcInfo, "counts" | "is_can_atk" | "is_pass">;
	readonly level: number;
	readonly isGuided: boolean;
}

type Flags = Partial<Record<Action, boolean>>;

interface Offer {
	readonly shown: Flags;
	readonly disabled?: Flags;
}

/** Whether the server counts attacks on the foes of such campaigns. */
export const hasNpcInfo = (kind: number): boolean =>
	kind === CampaignTypeEnum.NORMAL ||
	kind === CampaignTypeEnum.ACTIVITY ||
	isHard(kind);

/** Which buttons the pre-fight view shows, and which of them refuse. */
export function offerOf(situation: Situation): Offer {
	const offer = byState(situation);
	// This type can be attacked in whatever state it is. The disabled flags stay as they were, so
	// in FUTURE_PLAY its attack button is shown but refuses.
	if (situation.npc.type !== Npc.CROPS) return offer;
	return { ...offer, shown: { ...offer.shown, attack_btn: true } };
}

function byState(situation: Situation): Offer {
	const { kind, state } = situation;
	if (state === CampaignNpcStateEnum.FUTURE_PLAY)
		return { shown: {}, disabled: { attack_btn: true } };
	if (state === CampaignNpcStateEnum.HIDE) return { shown: {} };
	if (kind === CampaignTypeEnum.ELITE) {
		// Only the attack depends on the state here; formation and guide stay for beaten elite
		// foes too.
		const attack_btn = state === CampaignNpcStateEnum.PLAYING;
		return { shown: { attack_btn, formation_btn: true, guide_btn: true } };
	}
	if (!hasNpcInfo(kind)) return { shown: {} };
	return state === CampaignNpcStateEnum.PASS
		? forBeaten(situation)
		: forNext(situation);
}

const isLeader = (type: number) => type === Npc.ELITE || type === Npc.GENERAL;

/**
 * A qtyLimit of 0 means that nothing runs out: counts 0 with qtyLimit 5 is used up, counts 0 with
 * qtyLimit 0 is not. Before the server's info is there, nothing counts as used up.
 */
const isUsedUp = ({ info, npc }: Situation) =>
	!!info && info.counts <= 0 && npc.qtyLimit > 0;

function forBeaten(situation: Situation): Offer {
	const { kind, npc, info, isGuided } = situation;
	// Leaders count in each kind of campaign that gets here, ordinary foes only in HARD ones.
	const isCounted =
		isLeader(npc.type) ||
		(npc.type === Npc.NORMAL && kind === CampaignTypeEnum.HARD);
	const isOut = isCounted && isUsedUp(situation);
	// In a NORMAL campaign used-up attacks bar the foe only if is_can_atk is 1; in the others
	// being used up is enough.
	const isBarred =
		isOut && (info?.is_can_atk === 1 || kind !== CampaignTypeEnum.NORMAL);
	// Paying and resetting exclude each other, as isHard picks one of them. Without info the
	// mop-up button is shown, since a missing count isn't 0.
	return {
		shown: {
			attack_btn: isGuided,
			formation_btn: npc.type !== Npc.CROPS,
			guide_btn: isCounted || npc.type === Npc.NORMAL,
			mop_up_btn: isCounted && npc.sweepType !== 1 && info?.counts !== 0,
			force_attack_btn: isOut && !isHard(kind),
			reset_btn: isOut && isHard(kind),
		},
		disabled: {
			attack_btn: isBarred,
			formation_btn: isBarred,
			mop_up_btn: isOut,
		},
	};
}

function forNext(situation: Situation): Offer {
	const { kind, npc, info, level } = situation;
	const isSingle = npc.type === Npc.NORMAL || isLeader(npc.type);
	const isActivity =
		kind === CampaignTypeEnum.ACTIVITY ||
		kind === CampaignTypeEnum.SKILL_ACTIVITY;
	const isOut = isLeader(npc.type) && isUsedUp(situation);
	// Paying takes the place of the plain attack, so the two are never shown together.
	const mayPay =
		isOut && kind === CampaignTypeEnum.NORMAL && info?.is_pass !== 0;
	// Formation and repeated attack share the level border for single foes: at 200 the formation
	// button is shown, at 201 the repeat button. Activities keep the formation button at any
	// level.
	return {
		shown: {
			attack_btn: isSingle && !mayPay,
			guide_btn: isSingle,
			formation_btn: isActivity || (isSingle && level <= GRID_LEVEL),
			repeat_attack_btn: !isActivity && isSingle && level > GRID_LEVEL,
			force_attack_btn: mayPay,
			reset_btn: isOut && kind !== CampaignTypeEnum.NORMAL,
		},
		disabled: { attack_btn: isOut && info?.is_can_atk === 1 },
	};
}
