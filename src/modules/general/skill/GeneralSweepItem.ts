import type { EquipmentLinkData } from "#cache/equipment/DropSources";
import { NpcTypeEnum } from "#core/enum/CampaignEnum";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { SingleRequest } from "#core/view/SingleRequest";
import { receive } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import { attackFoe, attackHardFoe } from "#modules/campaign/attacks";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { forceAttackPrice, isTeamFoe, RESET_PRICE } from "#utils/campaignRules";
import { qualityColor } from "#utils/qualityColor";
import { checkPrice, spend } from "#utils/spend";
import { warn } from "#utils/ui";

/** They would lie over the foe's own view. */
const SKILL_VIEWS = [
	ViewModule.GENERAL_SWEEP_VIEW,
	ViewModule.GENERAL_SKILL_UPGRADE_VIEW,
	ViewModule.GENERAL_SKILL_INFO_VIEW,
];

/** A foe who drops what the player is short of. He is fought from here, without a replay. */
export class GeneralSweepItem extends ListItem<EquipmentLinkData> {
	private link!: EquipmentLinkData;
	private readonly request = new SingleRequest(this);

	private get foe() {
		return { instance_id: this.link.campaignId, npc_id: this.link.npcId };
	}

	override onLoad(): void {
		receive(this, P.S_2_C_INSTANCE_NPCINFO, (info) => {
			const { instance_id, npc_id } = this.foe;
			if (info.instance_id !== instance_id || info.npc_id !== npc_id) return;
			this.request.answered();
			this.link.leftTime = info.counts;
			this.link.forceTime = info.force_couts;
			this.updateLeftTime(!!info.is_can_atk);
		});
		for (const end of [
			P.S_2_C_BATTLE_DROPED_INFO,
			P.S_2_C_BATTLE_FAILED,
		] as const)
			receive(this, end, () => {
				this.request.answered();
				this.load();
			});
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
		this.load();
	}

	private load(): void {
		send(P.C_2_S_LOOKUP_INSTANCE_NPC_INFO, this.foe);
	}

	private updateLeftTime(isInReach: boolean): void {
		const { leftTime = 0, totalTime } = this.link;
		this.node.part("count", Label).text = totalTime
			? `(${leftTime}/${totalTime})`
			: "不限次数";
		const button = this.node.part("btnFight", PushButton);
		button.node.active = true;
		button.text = lang(leftTime > 0 ? "dialog.pvp.text1" : "lk.armydialog.cz");
		button.kind = isInReach ? "patina" : "clay";
		button.onClick(() => this.onFightEvent());
	}

	private onFightEvent(): void {
		const { linkType, leftTime = 0 } = this.link;
		const isElite = linkType === NpcTypeEnum.ELITE;
		if (app.role.militaryOrder < 1)
			warn(lang("milleniumprison.militoryOrderlack"));
		else if (isTeamFoe(linkType)) this.visit();
		else if (leftTime <= 0 && isElite) this.offerReset();
		else if (leftTime <= 0) this.offerAttack();
		else if (isElite) this.request.run(() => attackHardFoe(this.foe, true));
		else this.attack(false);
	}

	private visit(): void {
		const { campaignId, npcId, leftTime = 0 } = this.link;
		if (leftTime <= 0) {
			warn(lang("world.boss.battle.text64"));
			return;
		}
		for (const view of SKILL_VIEWS) app.ui.hide(view);
		app.ui.hide(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_GENERAL_DEFAULT);
		app.role.campaign.showCampaign(campaignId, npcId);
	}

	private offerReset(): void {
		const { vipLevel } = app.role;
		const refusal = lang("playerinfo.buyorder.error3");
		if (!checkPrice(RESET_PRICE, refusal)) return;
		if ((this.link.forceTime ?? 0) > vipLevel)
			warn(lang("lk.attack.error7", vipLevel + 1));
		else
			spend({
				price: RESET_PRICE,
				refusal,
				question: lang("sweep.skill.tip.1"),
				consumeTip: ConsumeTipEnum.STORM_NPC,
				run: () =>
					this.request.run(() =>
						send(P.C_2_S_LOOKUP_INSTANCE_NPC_RESET, this.foe),
					),
			});
	}

	private offerAttack(): void {
		const price = forceAttackPrice(this.link.forceTime ?? 0);
		spend({
			price,
			refusal: lang("lk.attack.error3"),
			question: `${lang("lk.armydialog.text2")}${price}${lang("gold")}`,
			consumeTip: ConsumeTipEnum.STORM_NPC,
			run: () => this.attack(true),
		});
	}

	private attack(isPaid: boolean): void {
		this.request.run(() => attackFoe(this.foe, { isPaid }));
	}
}
