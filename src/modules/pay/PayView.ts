/*
 * Shows the player's own VIP level with his progress, and below it one level at a time with its
 * rights and gift. load copies the level and the bought gifts from the role and draws both parts;
 * turn changes only the level on show, which may then differ from the player's own. A purchase
 * goes through spend, and its answer reaches takeGifts, which redraws the gift and names what was
 * got.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { EventEnum } from "#core/enum/EventEnum";
import { ASSISTANT_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { onTaps } from "#core/view/lookup";
import { listen, onGoodsChange, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { answeredRequest } from "#network/Asked";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { describeRewards } from "#utils/describeRewards";
import { Goods } from "#utils/Goods";
import { goodsText } from "#utils/goodsText";
import { canPay } from "#utils/price";
import { StringUtil } from "#utils/StringUtil";
import { spend } from "#utils/spend";
import { openView, toast } from "#utils/ui";
import { PayViewItemView } from "./PayViewItemView";

const { HIDE_VIP_LVL } = ASSISTANT_TYPE;
/**
 * Stars of a fixed number, so their length tells nothing of the real sums.
 */
const HIDDEN_WAY = "*".repeat(38);
const HIDDEN_SUM = "*".repeat(21);
const WHITE = 0xffffff;
const YELLOW = 0xfcff00;
const GOLD = 0xf1be36;

/** What VIP levels bring, how far the player is, and a gift for each level. */
export class PayView extends ViewBase {
	/** The eye's pictures: with the player's VIP level shown, and hidden. */
	_eyeIcons: readonly string[] = [];

	/** The level on show, and which gifts are bought: bit n stands for level n. */
	private level = 0;
	private bought = 0;

	override onLoad(): void {
		receive(this, P.S_2_C_BUY_VIP_REWARD_GIFT, ({ rewardInfo }) =>
			this.takeGifts(rewardInfo),
		);
		listen(this, EventEnum.ACCOUNT_INFO_UPDATE, () => this.load());
		// A change of goods can decide whether the price can be met.
		onGoodsChange(this, () => this.drawGift());
		this.load();
		onTaps(this.body, {
			btnPay: () => openView(V.PAY_CONFIRM_VIEW),
			btnBuy: () => this.buyGift(),
			btnPrevious: () => this.turn(-1),
			btnNext: () => this.turn(1),
			btnEye: () => this.toggleEye(),
		});
		this.header.need("btnPay").active = app.role.pay.getCanPay();
		send(P.C_2_S_USE_CASH_GIFT, {});
	}

	private get body(): SceneNode {
		return this.node.need("screen/body");
	}

	private get header(): SceneNode {
		return this.body.need("header");
	}

	private get gift(): SceneNode {
		return this.body.need("gift");
	}

	/**
	 * Runs on each account update too, which brings the view back to the player's own level if he
	 * had turned to another.
	 */
	private load(): void {
		this.level = app.role.vipLevel;
		this.bought = app.role.vipBuyGiftInfo;
		this.drawHeader();
		this.drawLevel();
	}

	// The player's own level

	private get isHidden(): boolean {
		// Without a stored setting this is undefined, not 1, so the level is shown.
		const setting = app.role.assistant.getSettingInfoById(HIDE_VIP_LVL);
		return setting?.get("s1") === 1;
	}

	private drawHeader(): void {
		const { header, isHidden } = this;
		const { vipLevel, payAllGold } = app.role;
		const { vipConfig } = app.staticData;
		const isTop = vipLevel >= vipConfig.topLevel;
		// At the top level the player's own row is used in place of a next one.
		const next = vipConfig.getVipConfigByLvl(isTop ? vipLevel : vipLevel + 1);
		const needed = next?.pay ?? 0;
		header.part("btnEye/icon", Sprite).path =
			this._eyeIcons[isHidden ? 1 : 0] ?? "";
		header.part("level", Label).text = `VIP ${vipLevel}`;
		header.need("level").active = !isHidden;
		header.need("hidden_level").active = isHidden;
		const bar = header.part("bar", ProgressBar);
		// Both sums count from the start, not from the last level: 300 paid of 1000 needed gives
		// 0.3. A hidden level leaves the bar empty, so that it gives nothing away.
		bar.progress = isHidden ? 0 : isTop ? 1 : payAllGold / needed;
		header.part("bar/lab_pay_info", Label).text = isHidden
			? HIDDEN_SUM
			: `${payAllGold}/${needed}`;
		// With 300 paid of 1000 needed, the text says that 700 are missing.
		header.part("way", RichText).text = isHidden
			? HIDDEN_WAY
			: isTop
				? lang("vippay.maxlevel")
				: wayTo(vipLevel + 1, needed - payAllGold);
	}

	private toggleEye(): void {
		// Has to come before the redraw, which reads the setting again.
		app.role.assistant.keep(HIDE_VIP_LVL, "s1", this.isHidden ? 0 : 1);
		this.drawHeader();
	}

	// The level on show

	private turn(by: number): void {
		const level = this.level + by;
		// Levels run from 0 to the top one; a step beyond either end changes nothing.
		if (level < 0 || level > app.staticData.vipConfig.topLevel) return;
		this.level = level;
		this.drawLevel();
	}

	private drawLevel(): void {
		const { level, body } = this;
		const { vipConfig } = app.staticData;
		const row = vipConfig.getVipConfigByLvl(level);
		body
			.part("rights/list", DataScrollList)
			.of(PayViewItemView)
			.setData(row?.Item ?? []);
		body.part("rights/title", RichText).text = lang(
			"athletics.instruction.text42",
			level,
			row?.pay ?? 0,
		);
		body.need("rights/btnPrevious").active = level > 0;
		body.need("rights/btnNext").active = level < vipConfig.topLevel;
		// The gift belongs to the level on show, so it changes with every turn.
		this.drawGift();
	}

	private drawGift(): void {
		const { level, gift, isBought } = this;
		const offer = app.staticData.vipShopGift.findItem(level);
		const content = giftBox(level)?.Reward ?? [];
		gift.active = offer !== undefined;
		// A level without an offer hides the whole gift, and nothing below needs filling.
		if (!offer) return;
		gift.part("title", Label).text = lang(
			"athletics.instruction.text43",
			level,
		);
		gift
			.part("content", DataScrollList)
			.of(GoodsItem)
			.setData(describeRewards(content));
		gift.part("buy_node/originalCost", Label).text = offer.originalCost;
		gift.part("buy_node/nowCost", Label).text = offer.nowCost;
		gift.need("buy_node").active = !isBought;
		gift.need("buyed").active = isBought;
		const button = gift.part("buy_node/btnBuy", PushButton);
		// Only the level decides whether the button can be pressed. A gift that is too dear leaves
		// it pressable but not ready, and spend holds the refusal text.
		button.interactable = level <= app.role.vipLevel;
		button.isReady = canPay(Number(offer.nowCost));
	}

	// The gift

	private get isBought(): boolean {
		// With bought at 5, binary 101, the gifts of levels 0 and 2 are bought and that of level 1
		// is not.
		return isIn(this.bought, this.level);
	}

	private buyGift(): void {
		// Fixed at the tap, so turning to another level while the question is open does not change
		// which gift is bought.
		const { level } = this;
		const offer = app.staticData.vipShopGift.findItem(level);
		if (!offer) return;
		const price = Number(offer.nowCost);
		// Asks the role's own bits, not the copy in this view. A gift that is already bought gives
		// null, so there is no deal.
		spend(() =>
			isIn(app.role.vipBuyGiftInfo, level)
				? null
				: {
						price,
						refusal: lang("vippay.text04"),
						question: lang("discountshop.text05", price),
						target: level,
						run: () => send(P.C_2_S_BUY_VIP_REWAES_GIFT, { vipLevel: level }),
						// The deal counts as done once the role's bits include this level.
						onDealt: () => isIn(app.role.vipBuyGiftInfo, level),
					},
		);
	}

	private takeGifts(bought: number): void {
		this.bought = bought;
		this.drawGift();
		// He may have turned the page since.
		const request = answeredRequest(P.C_2_S_BUY_VIP_REWAES_GIFT);
		// Without a request of this view's kind, or when its level is not among the bought ones,
		// the redraw is all that happens and no toast appears.
		if (!request || !isIn(bought, request.vipLevel)) return;
		const [done, got] = [lang("vippay.text02"), lang("vippay.text03")];
		const box = giftBox(request.vipLevel);
		// If no box is found, gift stays undefined and the toast falls back on the plain name.
		const gift = box && Goods.getCostInfo(Kind.EQUIPMENT, box.ident);
		const name = `${box?.name ?? ""}*1`;
		toast(done + got + (gift ? goodsText(gift, name) : name));
	}
}

/**
 * The first reward of an offer is the box itself, an equipment item whose own Reward lists the
 * contents. No offer or no reward gives undefined.
 */
function giftBox(level: number) {
	const { vipShopGift, equipment } = app.staticData;
	const id = vipShopGift.findItem(level)?.Reward[0]?.value;
	return id === undefined ? undefined : equipment.getItemById(id);
}

/** Whether the gift of a VIP level is among those bought. */
const isIn = (bought: number, level: number): boolean =>
	(bought & (1 << level)) !== 0;

/**
 * Joins four coloured pieces: for level 4 with 700 missing, the 700 is yellow and VIP4 is gold.
 */
function wayTo(level: number, missing: number): string {
	return [
		StringUtil.rich(lang("vippay.repay"), WHITE),
		StringUtil.rich(missing + lang("vippay.gold"), YELLOW),
		StringUtil.rich(lang("vippay.upgradeto"), WHITE),
		StringUtil.rich(` VIP${level}`, GOLD),
	].join("");
}
