/*
 * Decides what happens when the player uses an item. useItem refuses items that can't be used or
 * are temporary, then looks up the item's type in USES and falls back on openSome. The entries
 * open a view for the item or, for the peerless key, send a request at once.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { CommonConfig } from "#core/config/CommonConfig";
import { ITEM_TYPE } from "#core/enum/ItemEnum";
import { OpTypeEnum } from "#core/enum/StoreEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { DialogOpener } from "#utils/DialogOpener";
import { openView, warn } from "#utils/ui";

type Use = (item: EquipmentData) => void;

const LEVEL_BOX = 1;

/** A gift for reaching a level. */
export const isLevelBox = ({ type, boxType }: EquipmentData): boolean =>
	type === ITEM_TYPE.ITEM_BOX && boxType === LEVEL_BOX;

export const isUsable = ({ type }: EquipmentData): boolean =>
	CommonConfig.CAN_USED_TYPE.includes(type);

export function useItem(item: EquipmentData): void {
	if (!isUsable(item)) warn("该物品无法直接使用");
	else if (item.isTemporary) warn(lang("store.temporary.item.use"));
	else (USES[item.type] ?? openSome)(item);
}

/**
 * The level has to reach needLvl, and being equal is enough: with needLvl 30, level 29 is refused
 * and level 30 opens the view.
 */
function openSome(item: EquipmentData): void {
	if (item.needLvl > app.role.level) warn(lang("horse.info.text39"));
	else DialogOpener.show(V.ONE_USE_OR_OPEN_VIEW, item, OpTypeEnum.OPEN);
}

function chooseGeneral({ dbId }: EquipmentData): void {
	DialogOpener.show(V.COLLECTED_GENERAL_VIEW, dbId);
}

/**
 * Read only when an item is used, so it may be declared below useItem. A type without an entry
 * isn't an error.
 */
const USES: Readonly<Record<number, Use>> = {
	[ITEM_TYPE.ITEM_BOX]: (item) => {
		// A level box skips the level check that openSome makes.
		if (isLevelBox(item)) DialogOpener.show(V.OPEN_GIFT_BOX, item);
		else openSome(item);
	},
	[ITEM_TYPE.ITEM_EQUIP_STONE_BOX]: ({ dbId }) =>
		DialogOpener.show(V.STONE_BOX_VIEW, dbId),
	[ITEM_TYPE.ITEM_SOLIDER_AVATAR_BOX]: (item) => {
		// The first reward decides for the whole box; with no rewards, or another kind, nothing
		// opens.
		const kind = item.rewards[0]?.costType;
		if (kind === Kind.SOLDIER_SKIN)
			DialogOpener.show(V.SOLDIER_SKIN_BOX_VIEW, item.dbId);
		else if (kind === Kind.MAJESTY_HEAD)
			DialogOpener.show(V.MASTER_AVATAR_BOX_VIEW, item);
	},
	[ITEM_TYPE.ITEM_CITY_SKIN_BOX]: (item) =>
		DialogOpener.show(V.CITY_SKIN_BOX_VIEW, item),
	[ITEM_TYPE.ITEM_TOKEN_BOX]: (item) =>
		DialogOpener.show(V.TOKEN_BOX_VIEW, item),
	[ITEM_TYPE.ITEM_BOOK_BOX]: ({ dbId }) =>
		DialogOpener.show(V.BOOK_BOX_VIEW, dbId),
	[ITEM_TYPE.ITEM_COLLECTED_GENERAL_BOX]: chooseGeneral,
	[ITEM_TYPE.ITEM_NEW_ROLE_GENERAL_BOX]: chooseGeneral,
	[ITEM_TYPE.ITEM_ROLE_GENERAL_BOX]: (item) => {
		if (app.role.level < item.needLvl) warn(lang("bug.other17", item.needLvl));
		else chooseGeneral(item);
	},
	[ITEM_TYPE.ITEM_CAST_TOKEN]: (item) => openView(V.DEMOTION_TOKEN_VIEW, item),
	[ITEM_TYPE.ITEM_INHERIT_TOKEN]: (item) =>
		openView(V.USE_INHERIT_TOKEN_VIEW, item),
	[ITEM_TYPE.ITEM_ELITE_TROOPS_RESET]: (item) =>
		openView(V.ElITE_TROOPS_RESET_VIEW, item),
	// Sends the request with no dialog in between.
	[ITEM_TYPE.ITEM_PEERLESS_KEY]: ({ dbId }) =>
		send(P.C_2_S_PASS_PORT_SENIOR_UNLOCK, { ep_id: dbId }),
};
