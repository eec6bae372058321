/*
 * Shows what the next level of an item brings and costs, and requests one level or as many as the
 * role can pay for. Both buttons build a PaidAction and hand it to spend, and null stands for
 * nothing to do. Requests may still be unanswered when the next step is taken, so prices and
 * limits are worked out from the level the item will have by then, while the rows show the level
 * it has now.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { GoodsLine } from "#core/common/GoodsLine";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EQUIP_ACTION, INTENSIFY_JADE_LV } from "#core/enum/ItemEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ChangeRow } from "#core/look/ChangeRow";
import { PushButton } from "#core/look/PushButton";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { LongPress } from "#engine/LongPress";
import { sound } from "#engine/Sound";
import { app } from "#framework/app";
import {
	asGoods,
	changeLevel,
	levelCap,
	pricingOf,
} from "#modules/equipment/strengthening";
import {
	affordableLevels,
	type Price,
	upgradeCost,
} from "#rules/intensifyCost";
import { lang, langById } from "#static_data/lang";
import { MessageBox } from "#utils/MessageBox";
import { canPay, checkPrice } from "#utils/price";
import { StringUtil } from "#utils/StringUtil";
import { type PaidAction, spend } from "#utils/spend";
import { warn } from "#utils/ui";

const { ORANGE_JADE_INTENSIFY_TIPS } = ConsumeTipEnum;
const HAMMER_SOUND = "16-Strengthen1.mp3";
const COST_COLOR = "#ff6600";
const TOTAL_COLOR = "#bd6632";

/** Strengthens an item level by level while its button is held, or as far as the role can pay. */
export class StrengthenPanel extends Component {
	private item: EquipmentData | null = null;
	/**
	 * True while a held button may go on taking steps.
	 */
	private repeats = false;

	override onLoad(): void {
		const button = this.node.part("btn_intensify", PushButton);
		button.onClick(() => this.step());
		this.node
			.part("btn_intensify", LongPress)
			.onBegin(() => {
				this.repeats = true;
				this.step();
			})
			.onRepeat(() => {
				if (this.repeats) this.step();
			});
		this.node.part("btn_one_key", PushButton).onClick(() => this.offerAll());
	}

	/** Without an item the panel is hidden. */
	show(item: EquipmentData | null): void {
		const { node } = this;
		// A button still held when the selection changes must not go on to strengthen the new
		// item. Hiding the panel stops the repeats as well.
		if (item !== this.item) this.repeats = false;
		this.item = item;
		node.active = item !== null;
		if (!item) return;
		const { level, effectCurVal: value, epSoldierNum: soldiers } = item;
		node
			.part("level", ChangeRow)
			.titled(langById(46))
			.show(level, level + 1);
		node
			.part("attribute", ChangeRow)
			.titled(item.effectName)
			.show(value, value + item.effectIncrease);
		const troops = node.part("soldiers", ChangeRow);
		troops.node.active = item.soldierIncrease > 0;
		troops.titled(langById(50)).show(soldiers, soldiers + item.soldierIncrease);
		node.part("cap", Label).text = `强化上限 ${levelCap()} 级，随商铺等级提升`;
		// Priced from the level ahead, like the step itself. Amounts of 0 are dropped, so jade
		// appears only when the step costs some.
		const price = asGoods(priceOf(item, levelAhead(item))).filter(
			({ amount }) => amount,
		);
		node.part("cost", GoodsLine).showPrice(price);
		const isReady = level < levelCap() && canPay(price);
		node.part("btn_intensify", PushButton).isReady = isReady;
		node.part("btn_one_key", PushButton).isReady = isReady;
	}

	private step(): void {
		const { item } = this;
		if (item) spend(() => this.stepOf(item));
	}

	private stepOf(item: EquipmentData): PaidAction | null {
		// An item at level 5 with three single steps unanswered counts as level 8, so this step is
		// priced from 8 to 9.
		const level = levelAhead(item);
		const price = priceOf(item, level);
		const [silver, jade] = asGoods(price);
		// Written as a negation so that a price that is not a number is turned away too, not only
		// 0.
		if (!(price.coin > 0) || !checkPrice(silver)) return null;
		// The cap is checked before jade, so a role without jade at the cap is told of the cap.
		if (isAtCap(level) || !checkPrice(jade)) return null;
		// From BEGIN_LV on the player is asked first, unless the question has been silenced.
		const isAsked =
			level >= INTENSIFY_JADE_LV.BEGIN_LV &&
			!MessageBox.isSilenced(ORANGE_JADE_INTENSIFY_TIPS);
		// Once a question comes up, the held button stops repeating, or it would ask again with
		// each repeat.
		this.repeats &&= !isAsked;
		const step = {
			price: asGoods(price),
			target: item.dbId,
			run: () => this.upgrade(item, 1),
		};
		// An unasked step goes out without a question and is the only one that carries countsTaps.
		if (!isAsked) return { ...step, countsTaps: "ahead" };
		const amounts = [price.coin, price.jade].map((amount) =>
			StringUtil.rich(String(amount), COST_COLOR),
		);
		return {
			...step,
			question: lang("dialog.intensify.equip200up", ...amounts),
			consumeTip: ORANGE_JADE_INTENSIFY_TIPS,
		};
	}

	private offerAll(): void {
		const { item } = this;
		if (item) spend(() => this.allStepsOf(item));
	}

	private allStepsOf(item: EquipmentData): PaidAction | null {
		const level = levelAhead(item);
		// One step must be affordable before the number of levels is worked out.
		if (isAtCap(level) || !checkPrice(asGoods(priceOf(item, level))))
			return null;
		const purse = { coin: app.role.money, jade: app.role.orangeJade };
		// Counts how many levels coin and jade both allow up to the cap. From level 10 with 5
		// affordable, the question names level 15 and the price covers all five.
		const levels = affordableLevels(pricingOf(item), level, levelCap(), purse);
		if (!levels) return null;
		const price = priceOf(item, level, levels);
		const color = app.staticData.types.getQualityColorLight(item.qualityType);
		return {
			price: asGoods(price),
			title: 11160,
			question: lang(
				"general.intensify.text100",
				totalText(price),
				StringUtil.rich(item.name, color),
				level + levels,
			),
			target: item.dbId,
			run: () => this.upgrade(item, levels),
		};
	}

	private upgrade({ dbId }: EquipmentData, levels: number): void {
		sound.playEffect(HAMMER_SOUND);
		changeLevel(dbId, EQUIP_ACTION.UPGRADE, levels);
	}
}

/** The item's level once all requests are answered; the next step is priced and checked by it. */
const levelAhead = ({ dbId, level }: EquipmentData): number =>
	app.role.equipment.levelsAsked.pending
		.filter((request) => request.dbId === dbId)
		.reduce((sum, { levels }) => sum + levels, level);

/**
 * The price of all steps from level up to level + levels, so 10 and 3 cover the way to 13.
 */
const priceOf = (item: EquipmentData, level: number, levels = 1) =>
	upgradeCost(pricingOf(item), level, level + levels);

/** Warns when it is. */
function isAtCap(level: number): boolean {
	const isReached = level >= levelCap();
	if (isReached) warn(lang("dialog.intensify.error5"));
	return isReached;
}

/**
 * Jade is left out of the text when none is needed.
 */
function totalText({ coin, jade }: Price): string {
	const total = (kind: number, amount: number) =>
		StringUtil.getResImgStr(kind) + StringUtil.rich(`*${amount}`, TOTAL_COLOR);
	const silver = total(Kind.COIN, coin);
	return jade ? `${silver},${total(Kind.ORANGE_JADE, jade)}` : silver;
}
