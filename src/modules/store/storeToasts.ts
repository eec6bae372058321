/*
 * Words the toasts for sold items, changed levels and opened boxes. Names are coloured inside the
 * texts, which bring their own "#", so colours are passed as bare digits. The functions only read
 * the item or the answer they are given.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { EQUIP_ACTION } from "#core/enum/ItemEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { colorText } from "#core/look/colors";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";
import { showReward } from "#utils/rewardNotice";
import { toast } from "#utils/ui";

type Action = ReceivedRecord<typeof P.S_2_C_EQUIPMENT_ACTION>;
type Reward = ReceivedRecord<
	typeof P.S_2_C_ACTIVITY_USE_CHEST
>["rewards"][number];

/** The six digits that the game's texts put behind their own "#". */
const digits = (color: number) => colorText(color).slice(1);

export const qualityDigits = (quality: number): string =>
	digits(app.staticData.types.getQualityColor(quality));

/**
 * The item's name and number are put into a text of their own, which then becomes part of the
 * whole. `num` is the price of one piece: 30 each for 2 sold shows 60.
 */
export function showSale(item: EquipmentData, sold: number): void {
	const { color, name, num } = item.getSellReward();
	const what = lang(
		"warehouse.equip.operation.color1",
		qualityDigits(item.qualityType),
		item.name,
		sold,
	);
	toast(
		lang("warehouse.sell.confirm.text2", what, digits(color), name, num * sold),
	);
}

export function showLevelChange(item: EquipmentData, action: Action): void {
	const name = lang(
		"warehouse.equip.operation.color",
		qualityDigits(item.qualityType),
		item.name,
	);
	// An upgrade returns no money; any other action adds a second line with the sum given back.
	const refund =
		action.action_id === EQUIP_ACTION.UPGRADE
			? ""
			: `\n${lang("dialog.intensify.text20")}${action.add_money}${lang("dialog.intensify.text21")}`;
	toast(
		lang("dialog.intensify.text5") +
			name +
			lang("dialog.intensify.text6") +
			refund,
	);
}

/** Equal goods are added up. Equipment is left out: each new item has a toast of its own. */
export function showBoxRewards(rewards: readonly Reward[]): void {
	const sums = new Map<string, Reward>();
	for (const reward of rewards) {
		// The space keeps pairs apart that would otherwise run together, such as 1 with 23 and 12
		// with 3.
		const key = `${reward.cost_type} ${reward.value}`;
		// Makes a new object, so the received rewards stay untouched. Two entries of 5 and 3 for
		// the same goods end as one of 8.
		sums.set(key, { ...reward, num: reward.num + (sums.get(key)?.num ?? 0) });
	}
	for (const { cost_type, value, num } of sums.values())
		if (cost_type !== Kind.EQUIPMENT) showReward(cost_type, value, num);
}
