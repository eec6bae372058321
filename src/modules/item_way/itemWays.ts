import type { EquipmentLinkData } from "#cache/equipment/DropSources";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { REWARD_GOODS_TYPE as Kind, SWEEP_POP_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { SLOT_TYPES } from "#modules/general/equip/dressing";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { StringUtil } from "#utils/StringUtil";
import { spend } from "#utils/spend";
import { openTabIfAllowed, warn } from "#utils/ui";

/** A way to an item that is short. */
export type ItemWay = EquipmentLinkData | SpecialWay;

/** Any way but a foe who drops the item. */
interface SpecialWay {
	readonly type: SWEEP_POP_TYPE;
	readonly id: number;
	/** For what is bought: its price in merit, and its name. */
	readonly cost?: number;
	readonly name?: string;
}

/** Keys of the texts on the row and its button, and what the button does. */
interface WayKind {
	readonly text: string;
	readonly button: string;
	readonly icon: () => string;
	/** From which the way is open; without it, it always is. */
	readonly level?: number;
	readonly go: (way: SpecialWay) => void;
}

const { COMMON_VIEW, GENERAL_EXCHANGE_VIEW, ITEM_WAY_VIEW } = V;
const { MOUDLE_EQUIP_DELEGATED, MOUDLE_GENERAL_DEFAULT } = MOUDLE_TYPE;
const DELEGATION_LEVEL = 100;

/** The elite campaign that gives each material. */
export const ELITE_OF_MATERIAL: Readonly<Record<number, number>> = {
	20: 1,
	32: 2,
	50: 3,
	51: 4,
	52: 5,
	54: 6,
};

const drawIcon = () => Goods.getIconFile(Kind.EX_APPOINT_TICKET);

export const WAY_KINDS: Partial<Record<SWEEP_POP_TYPE, WayKind>> = {
	[SWEEP_POP_TYPE.CAST_ITEM_TYPE]: {
		text: "itemWay.label0",
		button: "itemWay.btn1",
		icon: () => Goods.getIconFile(Kind.EXPLOIT),
		go: buy,
	},
	[SWEEP_POP_TYPE.NEW_EQUIPMENT]: {
		text: "itemWay.label1",
		button: "itemWay.btn0",
		icon: drawIcon,
		level: DELEGATION_LEVEL,
		go: () => {
			if (!mayDelegate()) return;
			app.ui.hide(COMMON_VIEW, MOUDLE_GENERAL_DEFAULT);
			app.ui.hide(GENERAL_EXCHANGE_VIEW);
			delegate();
		},
	},
	[SWEEP_POP_TYPE.EXCLUSIVE_EQUIPMENT]: {
		text: "itemWay.label1",
		button: "itemWay.btn0",
		icon: drawIcon,
		level: DELEGATION_LEVEL,
		go: () => {
			if (mayDelegate()) delegate();
		},
	},
};

/** The ways to an item; for new equipment the id is the index of a general's slot. */
export async function waysTo(
	id: number,
	type: SWEEP_POP_TYPE,
): Promise<ItemWay[]> {
	const { equipment } = app.role;
	if (type === SWEEP_POP_TYPE.ELITE)
		return ELITE_OF_MATERIAL[id] ? [{ id, type }] : [];
	if (type === SWEEP_POP_TYPE.NEW_EQUIPMENT)
		return [
			{ id, type },
			...(await equipment.getEquipmentsTypeById(SLOT_TYPES[id] ?? 0, true)),
		];
	if (type !== SWEEP_POP_TYPE.CAST_ITEM_TYPE)
		return WAY_KINDS[type] ? [{ id, type }] : [];
	const { cost = 0, name = "" } =
		app.staticData.equipment.getItemById(id) ?? {};
	return [
		...(cost ? [{ id, type, cost, name }] : []),
		...(await equipment.getLinkData(id)),
	];
}

function buy({ id, cost = 0, name = "" }: SpecialWay): void {
	spend(() => ({
		price: {
			kind: Kind.EXPLOIT,
			amount: cost,
			owned: () => app.role.merit,
		},
		refusal: lang("cities.battle.text87"),
		askFirst: true,
		question: lang("etched.zhuzao.text22", cost, name),
		title: "5197",
		confirmLabel: lang("etched.zhuzao.text24"),
		target: id,
		run: () => send(P.C_2_S_BUY_EQUIPMENT, { equipmentTypeId: id }),
	}));
}

function mayDelegate(): boolean {
	if (app.role.level >= DELEGATION_LEVEL) return true;
	warn(lang("dailyMission.text", StringUtil.green(DELEGATION_LEVEL)));
	return false;
}

/** Opens the delegation anew, on top of everything. */
function delegate(): void {
	app.ui.hide(ITEM_WAY_VIEW);
	app.ui.hide(COMMON_VIEW, MOUDLE_EQUIP_DELEGATED);
	openTabIfAllowed(MOUDLE_EQUIP_DELEGATED);
}
