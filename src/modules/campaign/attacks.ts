import { EightTroops } from "#cache/EightTroops";
import { MavoConfig } from "#core/config/MavoConfig";
import { BattlePveEnum } from "#core/enum/BattleEnum";
import { CampaignTypeEnum } from "#core/enum/CampaignEnum";
import type { Component } from "#engine/Component";
import { sound } from "#engine/Sound";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { SentRequest } from "#network/Requests";
import { send } from "#network/send";
import { isHard } from "#rules/campaignRules";
import type { MapObject } from "#static_data/InstanceMap";
import { lang } from "#static_data/lang";
import { ask, spend, whileOpen } from "#utils/spend";
import type { CampaignRecord } from "./foes";

/** A first fight is always shown; later ones unless the player skips them. */
export const wantsReplay = ({ ident }: MapObject): boolean =>
	!MavoConfig.IS_FILTER_REPORT ||
	!app.role.campaign.curPassNpcAry.includes(ident);

export function sendAttack(
	campaign: CampaignRecord,
	npc: MapObject,
	isShown: boolean,
): void {
	sound.playEffect("33-Attack1");
	offerRetry(campaign, npc, sendByKind(campaign, npc, isShown));
}

/** The family of all actions that attack this foe. */
export const attacksOn = (npc_id: number) => `attacks on ${npc_id}`;

/** Attacks a foe from a window. While nobody knows what became of the last attack on him, the player is asked first. */
export const strike = (window: Component, npc_id: number, run: () => void) =>
	spend(whileOpen(window, () => ({ family: attacksOn(npc_id), run })));

/** Attacks in the form that the campaign's kind needs. Hard fights and fronts are always shown. */
function sendByKind(
	{ ident, type }: CampaignRecord,
	npc: MapObject,
	isShown: boolean,
): SentRequest | undefined {
	if (type === CampaignTypeEnum.SHI_BING)
		return send(P.C_2_S_EIGHT_TROOS_BATTLE, {
			level: EightTroops.instance.mode,
			fronts: npc.fronts ?? 0,
			instanceId: ident,
			npcId: npc.ident,
			bShow: 1,
		});
	if (type === CampaignTypeEnum.ELITE)
		return send(P.C_2_S_ELITE_INSTANCE_ATTACK, {
			ident,
			is_show: Number(isShown),
		});
	if (!isHard(type))
		return engage(ident, npc, (foe) => attackFoe(foe, { isShown }));
	const foe = { instance_id: ident, npc_id: npc.ident };
	const request = attackHardFoe(foe, false);
	loadAchievements();
	return request;
}

/** If the player loses this attack, and is still on that campaign's map, he is asked whether he tries again. */
export function offerRetry(
	campaign: CampaignRecord,
	npc: MapObject,
	request: SentRequest | undefined,
): void {
	const { battle, campaign: maps } = app.role;
	const question =
		lang("notice.fighting.text10", npc.name) + lang("dialog.af.text9");
	const run = () => sendAttack(campaign, npc, true);
	const retry = () =>
		ask(() =>
			maps.isIn(campaign.ident, campaign.type)
				? { question, title: "", run }
				: null,
		);
	battle.defeats.add(retry, request);
}

/** A foe as requests name him. */
interface Foe {
	readonly instance_id: number;
	readonly npc_id: number;
}

export const attackHardFoe = (foe: Foe, isSweep: boolean) =>
	send(P.C_2_S_REQUEST_BATTLE_HARD_PVE, { ...foe, is_auto: Number(isSweep) });

export const attackFoe = (foe: Foe, { isShown = false, isPaid = false } = {}) =>
	send(P.C_2_S_REQUEST_BATTLE_PVE, {
		...foe,
		battle_type: BattlePveEnum.PVE_NORMAL,
		// The server takes 1 for the ordinary attack, whatever the name says.
		is_force_atk: Number(!isPaid),
		is_show: Number(isShown),
	});

/** How many attacks a foe has left, and what the next one costs. */
export const lookUp = (foe: Foe) => send(P.C_2_S_LOOKUP_INSTANCE_NPC_INFO, foe);

/** Sends an attack on a foe of a campaign, or a sweep, and asks what it has changed. */
export function engage(
	instance_id: number,
	{ ident: npc_id }: MapObject,
	attack: (foe: Foe) => SentRequest | undefined,
): SentRequest | undefined {
	const foe = { instance_id, npc_id };
	const request = attack(foe);
	lookUp(foe);
	loadAchievements();
	return request;
}

export function sendSweep(instance_id: number, { ident }: MapObject): void {
	send(P.C_2_S_INSTANCE_SWEEP, { instance_id, npc_id: ident, fight_num: 1 });
	loadAchievements();
}

/** The screen that has sent the player to this foe may count on them. */
function loadAchievements(): void {
	const { isShowPreFight, curCampaignId } = app.role.campaign;
	if (isShowPreFight)
		send(P.C_2_S_LOAD_ACHIEVEMENT, { instance_id: curCampaignId });
}
