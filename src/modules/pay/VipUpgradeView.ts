/*
 * Fills a popup once, when it starts. It reads the old and the new level from the role, draws both
 * as digit pictures, then builds rows of rights and cells of rewards by copying template nodes
 * that already sit in the scene. Nothing here listens for later changes, so the window keeps
 * showing what the role held at that moment.
 */
import { MavoPath } from "#config/MavoPath";
import { GoodsItem } from "#core/common/GoodsItem";
import { EventEnum } from "#core/enum/EventEnum";
import { PopView } from "#core/view/PopView";
import { Button } from "#engine/Button";
import { instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { describeRewards } from "#utils/describeRewards";

const DIGIT = `${MavoPath.IMAGES_UI}vip/ui_vip_`;

/** Congratulates on a new VIP level, with what it brings. */
export class VipUpgradeView extends PopView {
	override start(): void {
		send(P.C_2_S_VIEW_PROMPT, {});
		events.emit(EventEnum.VIP_UPGRADE);
		const { vipFrom, vipLevel, pay } = app.role;
		const { node } = this;
		this.writeLevel("from", vipFrom);
		// At level 0 the "to" digits are left as the scene has them.
		if (vipLevel > 0) this.writeLevel("to", vipLevel);
		node.part("bg/lb_reward_title", Label).text = lang(
			"lvl.gift.text5",
			vipLevel,
		);
		this.listRights(vipLevel);
		this.showRewards(vipLevel);
		node.part("bg/btn_close", Button).onClick(() => this.disposeSelf());
		node.part("bg/btn_pay", Button).onClick(() => pay.goToPay());
	}

	/** A picture for each digit. */
	private writeLevel(name: "from" | "to", level: number): void {
		// Level 12 puts "1" on place 0 and "2" on place 1; a place without a node is skipped, and
		// places beyond the last digit stay untouched.
		for (const [place, digit] of [...String(level)].entries()) {
			const sprite = this.node.find(`bg/ui_vippay/${name}_${place}`);
			sprite?.get(Sprite)?.setFields({ path: DIGIT + digit });
		}
	}

	private listRights(level: number): void {
		const list = this.node.need("bg/sv_desc/content");
		const template = list.need("item");
		// A level without a config row simply gets no rows.
		const rights =
			app.staticData.vipConfig.getVipConfigByLvl(level)?.Item ?? [];
		for (const { content } of rights) {
			const row = instantiate(template);
			// Only the copy is switched on, so the template can stay hidden in the scene.
			row.active = true;
			row.part("text", Label).text = content;
			list.addChild(row);
		}
	}

	private showRewards(level: number): void {
		const box = this.node.need("bg/reward_box");
		const template = box.need("reward_item");
		const rewards = app.staticData.vipGift.getVipRewardByLvl(level)?.Reward;
		for (const goods of describeRewards(rewards ?? [])) {
			const cell = instantiate(template);
			cell.active = true;
			cell.get(GoodsItem)?.setData(goods);
			box.addChild(cell);
		}
	}
}
