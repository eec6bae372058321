import { GoodsLine } from "#core/common/GoodsLine";
import { EventEnum } from "#core/enum/EventEnum";
import { LEGION_COST } from "#core/enum/LegionEnum";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { listen, onGoodsChange, tellOutcome } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { MOST_NOTICES } from "#rules/seasonRules";
import { lang } from "#static_data/lang";
import { spend } from "#utils/spend";
import { toast, warn } from "#utils/ui";

const noticesSent = () => app.role.legion.legionDetailInfo?.recruit_num ?? 0;

/** Sends a notice that calls players into the legion. */
export class LegionRecruitView extends PopView {
	override onLoad(): void {
		this.node.part("bg/body/rt_tip", RichText).text = lang(
			"new.world.legion.pop.adv.label1",
		);
		this.node.part("bg/body/btn_send", Button).onClick(() => this.sendNotice());
		tellOutcome(P.S_2_C_NEWWORLD_RECRUITMENT_TALENTS, ({ result }) => {
			if (result === 0) toast("招募公告已发布");
		});
		listen(this, EventEnum.NEW_WORLD_LEGION_INFO_UPDATE, () => this.draw());
		onGoodsChange(this, () => this.draw());
		this.draw();
	}

	private draw(): void {
		const { node } = this;
		node.part("bg/body/rt_left", RichText).text = lang(
			"new.world.legion.pop.adv.label0",
			`${MOST_NOTICES - noticesSent()}/${MOST_NOTICES}`,
		);
		node.part("bg/body/price", GoodsLine).showPrice(LEGION_COST.ADVERTISEMENT);
		node.part("bg/body/btn_send", PushButton).interactable =
			noticesSent() < MOST_NOTICES;
	}

	private sendNotice(): void {
		if (app.role.newWorld.isWarOpening) warn(lang("new.world.recruit.tips"));
		else
			spend(() => ({
				price: LEGION_COST.ADVERTISEMENT,
				refusal: lang("goldNotEnough"),
				run: () =>
					send(P.C_2_S_NEWWORLD_RECRUITMENT_TALENTS, {})?.ifInDoubt(() =>
						send(P.C_2_S_NEWWORLD_LEGION_DETAILINFO, {}),
					),
			}));
	}
}
