/*
 * Checks whether an item may be sold or demoted and whether a cell may be had, puts the question
 * to the player and sends the request. Nothing here changes the role itself. `ask` and `spend` are
 * given a function instead of a finished question, so the offer is made from the current state and
 * becomes null once the item or the cell it was about has changed.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { secondsToNextCell } from "#cache/equipment/warehouseCells";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EQUIP_ACTION } from "#core/enum/ItemEnum";
import { isEquipment } from "#core/enum/itemKinds";
import { OpTypeEnum } from "#core/enum/StoreEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { changeLevel } from "#modules/equipment/strengthening";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { Formula } from "#rules/Formula";
import { cellPrice, EARNED_CELLS, MOST_CELLS } from "#rules/storeRules";
import { lang } from "#static_data/lang";
import { DialogOpener } from "#utils/DialogOpener";
import { StringUtil } from "#utils/StringUtil";
import { ask, type PaidAction, spend } from "#utils/spend";
import { warn } from "#utils/ui";
import { isLevelBox } from "./itemUses";

export const canSell = (item: EquipmentData): boolean =>
	item.price > 0 && !isLevelBox(item);

/**
 * Level 1 is the lowest, so there must be a level above it to take off.
 */
export const canDemote = (item: EquipmentData): boolean =>
	isEquipment(item) && item.level > 1 && !item.isTemporary;

const isHeld = ({ dbId }: EquipmentData): boolean =>
	app.role.equipment.allEquipList.has(dbId);

/**
 * The first check that applies decides, so a locked item with stamps is refused for its lock
 * alone. A stack goes to the dialog that asks for a number; the question below is for a single
 * item.
 */
export function sell(item: EquipmentData): void {
	if (!canSell(item)) warn("该物品无法出售");
	else if (item.isLocked) warn(lang("eq.locking.error1"));
	else if (item.stampsData.some((id) => id > 0))
		warn(lang("stote.item.cant.sell1"));
	else if (item.leftNum > 1)
		DialogOpener.show(V.ONE_USE_OR_OPEN_VIEW, item, OpTypeEnum.SALE);
	else if (checkRoomForSilver(item.price)) {
		const { type, num } = item.getSellReward();
		const question = lang(
			"warehouse.sell.confirm.text1",
			app.staticData.types.getQualityColorLightHex(item.qualityType),
			item.name,
			StringUtil.getResImgStr(type),
			num,
		);
		// An item that has left the role's list by then gives null, so no sale is sent for it.
		ask(() =>
			isHeld(item)
				? {
						question,
						target: item.dbId,
						run: () => sendSale(item, 1),
					}
				: null,
		);
	}
}

/**
 * Checks nothing itself: callers must have made sure that the item can be sold and that the silver
 * fits.
 */
export function sendSale({ dbId }: EquipmentData, num: number): void {
	send(P.C_2_S_SALE_EQUIPMENT_FROM_WAREHOUSE, { ep_db_id: dbId, num });
}

/** Whether the treasury takes so much more; warns when it doesn't. */
export function checkRoomForSilver(amount: number): boolean {
	// Reaching the limit exactly still fits: with 900 of 1000, a sale for 100 passes and one for
	// 101 is refused.
	const fits = app.role.money + amount <= Formula.getMaxCoin();
	if (!fits) warn(lang("dialog.workshop.error3"));
	return fits;
}

/** Takes all levels off an item. */
export function demote(item: EquipmentData): void {
	// Demotion pays money back, hence the refusal when the treasury is already full.
	if (item.isLocked) warn(lang("eq.locking.error1"));
	else if (app.role.money >= Formula.getMaxCoin())
		warn(lang("dialog.intensify.error3"));
	else
		ask(() =>
			isHeld(item) && item.level > 1
				? {
						question: lang("dialog.intensify.text19"),
						target: item.dbId,
						run: () => changeLevel(item.dbId, EQUIP_ACTION.DEMOTION_ALL),
					}
				: null,
		);
}

/** Offers the next cell: free when it is earned, else for gold. */
export function obtainCell(): void {
	// The number of cells is remembered because the price depends on it. If a cell arrives
	// meanwhile, the offer lapses instead of turning into one for the cell after it.
	const { warehouseNum } = app.role;
	spend(() => (app.role.warehouseNum === warehouseNum ? nextCell() : null));
}

/**
 * Gives a string when there is nothing to offer, an action without a price when the cell is
 * earned, and a priced one otherwise.
 */
function nextCell(): PaidAction | string {
	const cells = app.role.warehouseNum;
	const isByTime = cells < EARNED_CELLS;
	if (cells >= MOST_CELLS) return lang("dialog.storage.error7");
	if (isByTime && secondsToNextCell() < 0)
		return {
			question: lang("dialog.storage.unlock"),
			run: () => send(P.C_2_S_UNBIND_WAREHOUSE_CELL, {}),
		};
	const price = cellPrice(cells);
	// Text and request are chosen together so that the question fits what is sent: below
	// `EARNED_CELLS` gold shortens the wait, from there on it buys an additional cell.
	const [text, id] = isByTime
		? ([
				lang("dialog.storage.accelerate_cell"),
				P.C_2_S_ACCELERATE_WAREHOUSE_CELL,
			] as const)
		: ([lang("dialog.storage.addslot"), P.C_2_S_ADD_WAREHOUSE_NUM] as const);
	return {
		price,
		refusal: lang("dialog.storage.error5"),
		question: `${text}${price}${lang("gold")}`,
		consumeTip: ConsumeTipEnum.BUY_WAREHOUSE,
		run: () => send(id, {}),
	};
}
