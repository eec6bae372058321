/*
 * A list row for one foe, with the attacks left against him and a button that fights, resets or
 * pays. The counts come from the server: `setData` draws the names and sends a lookup, and the
 * count and the button are drawn only when the answer arrives. Each way of attacking ends in
 * another lookup, directly or through the messages that close a battle. The answers are written
 * into the link itself, where the functions that build the paid actions read them.
 */
import type { EquipmentLinkData } from "#cache/equipment/DropSources";
import { NpcTypeEnum } from "#core/enum/CampaignEnum";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { onNewDay, receive } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import {
	attackFoe,
	attackHardFoe,
	attacksOn,
	strike,
} from "#modules/campaign/attacks";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { forceAttackPrice, isTeamFoe, RESET_PRICE } from "#rules/campaignRules";
import { lang } from "#static_data/lang";
import { checkPrice } from "#utils/price";
import { qualityColor } from "#utils/qualityColor";
import { type PaidAction, spend } from "#utils/spend";
import { warn } from "#utils/ui";

/** They would lie over the foe's own view. */
const SKILL_VIEWS = [
	V.GENERAL_SWEEP_VIEW,
	V.GENERAL_SKILL_UPGRADE_VIEW,
	V.GENERAL_SKILL_INFO_VIEW,
];

/** A foe who drops what the player is short of. He is fought from here, without a replay. */
export class GeneralSweepItem extends ListItem<EquipmentLinkData> {
	private link!: EquipmentLinkData;

	private get foe() {
		return foeOf(this.link);
	}

	override onLoad(): void {
		// An answer reaches every row that listens, so each picks out its own foe by both ids.
		receive(this, P.S_2_C_INSTANCE_NPCINFO, (info) => {
			const { instance_id, npc_id } = this.foe;
			if (info.instance_id !== instance_id || info.npc_id !== npc_id) return;
			// Written to the list's own datum, so the counts stay with the foe and not with this
			// row.
			this.link.leftTime = info.counts;
			this.link.forceTime = info.force_couts;
			this.updateLeftTime(!!info.is_can_atk);
		});
		// Won or lost, a fight may have changed the count, so it is asked for again. The link is
		// read when the message comes, as the row may show another foe by then.
		for (const end of [
			P.S_2_C_BATTLE_DROPED_INFO,
			P.S_2_C_BATTLE_FAILED,
		] as const)
			receive(this, end, () => load(this.link));
		onNewDay(this, () => load(this.link));
	}

	override setData(link: EquipmentLinkData): void {
		const { node } = this;
		const { equipName = "", equipQuality = 0 } = link;
		this.link = link;
		node.part("campaign", Label).text = link.campaignName;
		node.part("npc", Label).text = link.npcName;
		node.part("item", Label).setFields({
			text: equipName,
			color: qualityColor(equipQuality),
		});
		load(link);
	}

	private updateLeftTime(isInReach: boolean): void {
		// Without a total the foe has no limit, and the label says so instead of giving a count.
		const { leftTime = 0, totalTime } = this.link;
		this.node.part("count", Label).text = totalTime
			? `(${leftTime}/${totalTime})`
			: "不限次数";
		const button = this.node.part("btnFight", PushButton);
		button.node.active = true;
		button.text = lang(leftTime > 0 ? "dialog.pvp.text1" : "lk.armydialog.cz");
		button.isReady = isInReach;
		button.onClick(() => this.onFightEvent());
	}

	private onFightEvent(): void {
		const { linkType, leftTime = 0 } = this.link;
		const isElite = linkType === NpcTypeEnum.ELITE;
		// The order sets what a tap does. Lack of military orders stops every kind of foe; team
		// foes are then visited on the map, never fought from here. With no attacks left, an elite
		// foe is offered a reset and any other a paid attack. Only then comes a normal fight.
		if (app.role.militaryOrder < 1)
			warn(lang("milleniumprison.militoryOrderlack"));
		else if (isTeamFoe(linkType)) this.visit();
		else if (leftTime <= 0 && isElite) spend(() => resetOf(this.link));
		else if (leftTime <= 0) spend(() => paidAttackOf(this.link));
		else
			strike(this, this.link.npcId, () => {
				const request = isElite
					? attackHardFoe(this.foe, true)
					: attackFoe(this.foe);
				// If it stays unclear whether the attack went through, the lookup shows what the
				// server counted.
				request?.ifInDoubt(() => load(this.link));
			});
	}

	private visit(): void {
		const { campaignId, npcId, leftTime = 0 } = this.link;
		if (leftTime <= 0) {
			warn(lang("world.boss.battle.text64"));
			return;
		}
		// Runs only once an attack is known to be left; a refused visit leaves the player's views
		// open.
		for (const view of SKILL_VIEWS) app.ui.hide(view);
		app.ui.hide(V.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_GENERAL_DEFAULT);
		app.role.campaign.showCampaign(campaignId, npcId);
	}
}

const foeOf = ({ campaignId, npcId }: EquipmentLinkData) => ({
	instance_id: campaignId,
	npc_id: npcId,
});

const load = (link: EquipmentLinkData) =>
	send(P.C_2_S_LOOKUP_INSTANCE_NPC_INFO, foeOf(link));

function resetOf(link: EquipmentLinkData): PaidAction | string | null {
	const { vipLevel } = app.role;
	const { leftTime = 0, forceTime = 0 } = link;
	const refusal = lang("playerinfo.buyorder.error3");
	// An attack may have come back since the tap, for instance through a new day's lookup. Then
	// there is nothing to reset, and the action is dropped.
	if (leftTime > 0 || !checkPrice(RESET_PRICE, refusal)) return null;
	// With VIP level 2, a foe with `forceTime` 2 can still be reset; at 3 the refusal names VIP
	// level 3.
	if (forceTime > vipLevel) return lang("lk.attack.error7", vipLevel + 1);
	return {
		price: RESET_PRICE,
		refusal,
		question: lang("sweep.skill.tip.1"),
		target: link.npcId,
		consumeTip: ConsumeTipEnum.STORM_NPC,
		run: () => {
			// The reset is sent before the lookup, so that the lookup answers with the restored
			// count.
			send(P.C_2_S_LOOKUP_INSTANCE_NPC_RESET, foeOf(link));
			load(link);
		},
	};
}

function paidAttackOf(link: EquipmentLinkData): PaidAction {
	// The price follows from the paid attacks so far, so it must be worked out when the action is
	// built, not when the row is drawn. An unknown count is taken as 0.
	const price = forceAttackPrice(link.forceTime ?? 0);
	return {
		price,
		refusal: lang("lk.attack.error3"),
		question: `${lang("lk.armydialog.text2")}${price}${lang("gold")}`,
		consumeTip: ConsumeTipEnum.STORM_NPC,
		family: attacksOn(link.npcId),
		run: () => {
			attackFoe(foeOf(link), { isPaid: true });
			// The next attack takes more.
			load(link);
		},
	};
}
