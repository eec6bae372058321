/*
 * Offers the elite campaign that yields a material. show() hides the button and asks for the
 * campaign's state; the answer, matched by ident, brings the button back as an entrance or as a
 * sweep. Once a sweep is done, its rewards are announced and the state is asked for again, so that
 * the attacks left on the row follow the server. A new day asks again in the same way.
 */
import { CampaignTypeEnum } from "#core/enum/CampaignEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import type { PushButton } from "#core/look/PushButton";
import { onNewDay, receive } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { offerSweeps } from "#modules/elite/sweeps";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { sweptAmount } from "#rules/campaignRules";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { showReward } from "#utils/rewardNotice";
import { ask } from "#utils/spend";
import { toast, warn } from "#utils/ui";
import { ELITE_OF_MATERIAL } from "./itemWays";

type Info = ReceivedRecord<typeof P.S_2_C_ELITE_INSTANCE_INFO>;
type Sweep = ReceivedRecord<typeof P.S_2_C_ELITE_INSTANCE_AUTO_ATTACK>;

/** Kinds of goods that a sweep announces. */
const ANNOUNCED: readonly number[] = [
	Kind.COIN,
	Kind.MILITARY,
	Kind.REINFORCED,
];

/** The elite campaign that gives a material: to enter, or to sweep once it has been won. */
export class EliteWay extends Component {
	/**
	 * 0 means that ELITE_OF_MATERIAL has no campaign for the material; ask() then sends nothing,
	 * and the button stays hidden.
	 */
	private ident = 0;
	private button!: PushButton;

	override onLoad(): void {
		receive(this, P.S_2_C_ELITE_INSTANCE_INFO, (info) => {
			if (info.ident === this.ident) this.offer(info);
		});
		receive(this, P.S_2_C_ELITE_INSTANCE_AUTO_ATTACK, (sweep) => {
			if (sweep.ident !== this.ident) return;
			announce(sweep);
			// The sweep has used up attacks, and offer() renews the text, the button and its
			// handler from the next answer.
			this.ask();
			events.emit(EventEnum.GENERAL_ARMY_INTENSIFY_ITEM_WAY_EVENT);
		});
		onNewDay(this, () => this.ask());
	}

	/** The button waits for the server's answer. */
	show(material: number, button: PushButton): void {
		const { name, icon } = Goods.getCostInfo(Kind.MATERIAL, material);
		this.ident = ELITE_OF_MATERIAL[material] ?? 0;
		this.button = button;
		button.node.active = false;
		this.node.part("name", Label).text = name;
		this.node.part("icon", Sprite).path = icon;
		this.ask();
	}

	private ask(): void {
		if (this.ident) send(P.C_2_S_ELITE_INSTANCE_INFO, { ident: this.ident });
	}

	private offer({ ident, attack_left, auto_attack }: Info): void {
		const { button } = this;
		const place = app.staticData.eliteCfg.getItemById(ident)?.name ?? "";
		this.node.part("place", Label).text = `${place} · 剩余${attack_left}次`;
		button.node.active = true;
		button.text = lang(
			auto_attack ? "dialog.supercampaign.text2" : "fight.force.text20",
		);
		button.isReady = attack_left > 0;
		// The handler works with the attack_left and auto_attack of this very answer. With none
		// left the button isn't ready, but a tap is still answered with a warning.
		button.onClick(() => {
			if (attack_left <= 0) warn(lang("dialog.supercampaign.text32"));
			else if (auto_attack) this.sweep(attack_left);
			else
				ask(() => ({
					question: lang("dialog.supercampaign.text13", place, attack_left),
					run: () => {
						// The list closes only if the campaign has really been entered; otherwise
						// the player stays where he was.
						if (app.role.campaign.enterInstance(ident, CampaignTypeEnum.ELITE))
							app.ui.hide(V.ITEM_WAY_VIEW);
					},
				}));
		});
	}

	private sweep(left: number): void {
		// Taken out now, so that the sweep confirmed later goes to the campaign for which it was
		// offered.
		const { ident } = this;
		offerSweeps(ident, left, (attack_num) =>
			send(P.C_2_S_ELITE_INSTANCE_AUTO_ATTACK, { ident, attack_num }),
		);
	}
}

/**
 * Rewards are shown sweep by sweep: a count of 3 with two announced kinds gives six notices. The
 * merit in geste follows once, whatever the count, and gets a text of its own if the table lists
 * no MILITARY reward. A campaign without a row in the table has an empty list, so only geste is
 * told.
 */
function announce({ ident, count, geste }: Sweep): void {
	const rewards = app.staticData.eliteCard.getItemById(ident)?.Reward ?? [];
	for (let sweep = 0; sweep < count; sweep++)
		for (const reward of rewards.filter(({ costType }) =>
			ANNOUNCED.includes(costType),
		))
			showReward(
				reward.costType,
				reward.value,
				sweptAmount(reward, app.role.level),
			);
	showReward(Kind.MILITARY, 0, geste);
	if (!rewards.some(({ costType }) => costType === Kind.MILITARY))
		toast(lang("dialog.supercampaign.text24") + geste);
}
