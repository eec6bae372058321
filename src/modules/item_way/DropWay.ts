/*
 * Shows one foe who drops an item and fights him from the row. show() fills the row and asks the
 * server about the foe; the answer sets isAttackable and writes the attacks left into the link,
 * and from these two the button's state and the reaction to a tap are derived. An attack goes
 * through the SingleRequest, but its outcome arrives as a message of its own, which ends the
 * attack and, after a win, asks for the counts again. The handlers read link and button, so show()
 * has to come before the first answer.
 */
import type { EquipmentLinkData } from "#cache/equipment/DropSources";
import { BattleResultEnum } from "#core/enum/BattleEnum";
import { AttackLogicEnum, CampaignTypeEnum } from "#core/enum/CampaignEnum";
import { isCastMaterial } from "#core/enum/itemKinds";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import type { PushButton } from "#core/look/PushButton";
import { SingleRequest } from "#core/view/SingleRequest";
import { onNewDay, receive } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { AttackLogic } from "#modules/campaign/AttackLogic";
import { attackFoe, attackHardFoe, strike } from "#modules/campaign/attacks";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { isTeamFoe } from "#rules/campaignRules";
import { lang } from "#static_data/lang";
import { picturePath } from "#utils/picturePath";
import { qualityColor } from "#utils/qualityColor";
import { warn } from "#utils/ui";

/** A foe who drops the item; once he is within reach, he is attacked right here, without a replay. */
export class DropWay extends Component {
	private link!: EquipmentLinkData;
	private button!: PushButton;
	private isAttackable = false;
	/**
	 * Runs when an attack stays without an answer. The count is asked for anew, since the attack
	 * may have taken place all the same. isFighting stays set on purpose of the flow: an outcome
	 * that comes late must still pass the check in its handler.
	 */
	private readonly request = new SingleRequest(this, () => {
		this.endAttack();
		this.lookUp();
	});
	/** The outcome of this row's attack hasn't come yet. */
	private isFighting = false;
	/** This row has switched replays off for its attack. */
	private skipsReport = false;

	override onLoad(): void {
		receive(this, P.S_2_C_INSTANCE_NPCINFO, (info) => {
			const { link } = this;
			// Rows listen to the same message, so an answer about another row's foe has to be
			// dropped here.
			if (info.instance_id !== link.campaignId || info.npc_id !== link.npcId)
				return;
			this.isAttackable = Boolean(info.is_pass || info.is_can_atk);
			if (this.isAttackable) {
				link.leftTime = info.counts;
				link.forceTime = info.force_couts;
			}
			this.drawButton();
		});
		receive(this, P.S_2_C_BATTLE_DROPED_INFO, ({ win_type }) => {
			// Only win_type is read from the message, so this flag alone ties the outcome to this
			// row. Clearing it at once makes a second outcome pass unheeded.
			if (!this.isFighting) return;
			this.isFighting = false;
			this.endAttack();
			if (win_type === BattleResultEnum.WIN) this.lookUp();
			else warn(lang("sweep.error.tip.1"));
		});
		receive(this, P.S_2_C_BATTLE_FAILED, () => {
			// Needs no check of isFighting: in a row that isn't fighting, neither line changes
			// anything.
			this.isFighting = false;
			this.endAttack();
		});
		onNewDay(this, () => this.lookUp());
		// A row that goes away in the middle of an attack must give the shared replay switch back.
		this.atEnd(() => this.endAttack());
	}

	show(link: EquipmentLinkData, button: PushButton): void {
		const { node } = this;
		const row = app.staticData.equipment.getItemById(link.equipId ?? 0);
		this.link = link;
		this.button = button;
		node.part("icon", Sprite).path = picturePath(row?.icon);
		node.part("campaignName", Label).text = link.campaignName;
		node.part("npcLabel", Label).text = link.npcName;
		node.part("itemName", Label).setFields({
			text: row && !isCastMaterial(row) ? row.name : "",
			color: qualityColor(row?.qualityType ?? 0),
		});
		button.text = lang("itemWay.btn2");
		button.onClick(() => this.go());
		this.drawButton();
		this.lookUp();
	}

	private get hasAttacks(): boolean {
		return (this.link.leftTime ?? 0) > 0;
	}

	private drawButton(): void {
		// Within reach, the attacks left decide; otherwise it is whether go() could open the
		// campaign. A foe within reach with a leftTime of 0 thus gets a button that isn't ready,
		// even if his campaign is passed.
		const isOpen = this.isAttackable
			? this.hasAttacks
			: app.role.campaign.isPassInstance(this.link.campaignId);
		this.button.isReady = isOpen;
	}

	private get foe() {
		return { instance_id: this.link.campaignId, npc_id: this.link.npcId };
	}

	private lookUp(): void {
		send(P.C_2_S_LOOKUP_INSTANCE_NPC_INFO, this.foe);
	}

	private go(): void {
		// The checks run from reach to military orders to attacks left, and the first that fails
		// is the one the player is told of. A team foe passes the same checks, but is then sought
		// out in his campaign instead of being struck from here.
		const { campaignId, campaignType, linkType } = this.link;
		if (!this.isAttackable) {
			if (app.role.campaign.isPassInstance(campaignId)) this.openCampaign();
			else warn(lang("lk.campass.text4"));
		} else if (app.role.militaryOrder < 1)
			warn(lang("milleniumprison.militoryOrderlack"));
		else if (!this.hasAttacks)
			warn(
				lang(
					isTeamFoe(linkType)
						? "world.boss.battle.text64"
						: "itemWay.alart.timeLimit",
				),
			);
		else if (isTeamFoe(linkType)) {
			app.ui.hide(V.GENERAL_SWEEP_VIEW);
			app.ui.hide(V.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_GENERAL_DEFAULT);
			this.openCampaign();
		} else
			AttackLogic.instance.attacklogic(
				AttackLogicEnum.CD,
				false,
				campaignType,
				() =>
					strike(this, this.link.npcId, () =>
						this.request.run(() => this.attack()),
					),
			);
	}

	/** The list would lie over the campaign, so it closes. */
	private openCampaign(): void {
		app.role.campaign.showCampaign(this.link.campaignId, this.link.npcId);
		app.ui.hide(V.ITEM_WAY_VIEW);
	}

	private attack(): void {
		// Set before the request goes out, so that its outcome finds the flag.
		this.isFighting = true;
		if (this.link.campaignType === CampaignTypeEnum.HARD) {
			// The switch belongs to the whole role, not to this row; skipsReport remembers who
			// turned it on.
			this.skipsReport = app.role.battle.skipReport = true;
			attackHardFoe(this.foe, true);
		} else attackFoe(this.foe);
	}

	private endAttack(): void {
		// Because of this check the method may be called twice, or by a row that never attacked,
		// without touching a switch that something else has set.
		if (this.skipsReport) this.skipsReport = app.role.battle.skipReport = false;
	}
}
