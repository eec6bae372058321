import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { SWEEP_POP_TYPE } from "#core/enum/TypeEnum";
import { ViewModule } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { Protocol } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { MessageBox } from "#utils/MessageBox";
import { StringUtil } from "#utils/StringUtil";
import { warn } from "#utils/ui";

/** A way to an item that is short. */
export interface ItemWay {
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
	readonly go: (way: ItemWay) => void;
}

const { COMMON_VIEW, GENERAL_EXCHANGE_VIEW, ITEM_WAY_VIEW } = ViewModule;
const { MOUDLE_EQUIP_DELEGATED, MOUDLE_GENERAL_DEFAULT } = MOUDLE_TYPE;
const DELEGATION_LEVEL = 100;
const LEVEL_COLOR = 0x00ff6c;

export const WAY_KINDS: Partial<Record<SWEEP_POP_TYPE, WayKind>> = {
	[SWEEP_POP_TYPE.CAST_ITEM_TYPE]: {
		text: "itemWay.label0",
		button: "itemWay.btn1",
		go: buy,
	},
	[SWEEP_POP_TYPE.NEW_EQUIPMENT]: {
		text: "itemWay.label1",
		button: "itemWay.btn0",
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
		go: () => {
			if (mayDelegate()) delegate();
		},
	},
};

/** The ways to an item, or to equipment of all kinds. */
export function waysTo(id: number, type: SWEEP_POP_TYPE): ItemWay[] {
	if (!WAY_KINDS[type]) return [];
	if (type !== SWEEP_POP_TYPE.CAST_ITEM_TYPE) return [{ id, type }];
	const item = app.staticData.equipment.getItemById(id);
	return item?.cost ? [{ id, type, cost: item.cost, name: item.name }] : [];
}

function buy({ id, cost = 0, name = "" }: ItemWay): void {
	const purchase = () => {
		if (cost > app.role.merit) warn(lang("cities.battle.text87"));
		else
			send(Protocol.C_2_S_BUY_EQUIPMENT, {
				equipmentTypeId: id,
			});
	};
	const question = StringUtil.format(lang("etched.zhuzao.text22"), cost, name);
	const label = lang("etched.zhuzao.text24");
	MessageBox.Show(question, "5197", purchase, null, label);
}

function mayDelegate(): boolean {
	if (app.role.level >= DELEGATION_LEVEL) return true;
	const level = StringUtil.rich(String(DELEGATION_LEVEL), LEVEL_COLOR);
	warn(StringUtil.format(lang("dailyMission.text"), level));
	return false;
}

/** Opens the delegation anew, on top of everything. */
function delegate(): void {
	app.ui.hide(ITEM_WAY_VIEW);
	app.ui.hide(COMMON_VIEW, MOUDLE_EQUIP_DELEGATED);
	app.ui.showMoudle(MOUDLE_EQUIP_DELEGATED);
}
