/*
 * Opens the store's dialogs with fitting data, one function for each sample. Many take an item
 * that the role holds, found by the number of its row, so the role must have those items. Two
 * samples go on after opening: they wait until the view or its rows are there, and then choose
 * something in it.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { InheritType, OpTypeEnum } from "#core/enum/StoreEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed, type Samples, until } from "#core/view/samples";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { DialogOpener } from "#utils/DialogOpener";
import { Goods } from "#utils/Goods";
import { openView } from "#utils/ui";
import { heirs, sources } from "./inherit/candidates";
import { SoldierSkinBoxItemView } from "./SoldierSkinBoxItemView";

/** The role's item of that row. */
const item = (id: number) =>
	needed(
		[...app.role.equipment.storeItemsList.values()].find(
			(one) => one.id === id,
		),
	);

/**
 * Returns a function, so the item is looked up when the sample is shown and not while the module
 * loads, when there may be no role yet.
 */
const box = (view: string, id: number) => () =>
	DialogOpener.show(view, item(id));

/**
 * What follows a dot in a key tells apart several samples of one view.
 */
export default {
	ONE_USE_OR_OPEN_VIEW: () =>
		DialogOpener.show(V.ONE_USE_OR_OPEN_VIEW, item(324), OpTypeEnum.OPEN),
	"ONE_USE_OR_OPEN_VIEW.sale": () =>
		DialogOpener.show(V.ONE_USE_OR_OPEN_VIEW, item(324), OpTypeEnum.SALE),
	OPEN_GIFT_BOX: box(V.OPEN_GIFT_BOX, 721),
	SOLDIER_SKIN_BOX_VIEW: box(V.SOLDIER_SKIN_BOX_VIEW, 331),
	MASTER_AVATAR_BOX_VIEW: box(V.MASTER_AVATAR_BOX_VIEW, 336),
	STONE_BOX_VIEW: box(V.STONE_BOX_VIEW, 341),
	CITY_SKIN_BOX_VIEW: box(V.CITY_SKIN_BOX_VIEW, 342),
	TOKEN_BOX_VIEW: box(V.TOKEN_BOX_VIEW, 343),
	COLLECTED_GENERAL_VIEW: box(V.COLLECTED_GENERAL_VIEW, 347),
	"COLLECTED_GENERAL_VIEW.skins": box(V.COLLECTED_GENERAL_VIEW, 345),
	BOOK_BOX_VIEW: box(V.BOOK_BOX_VIEW, 348),
	ElITE_TROOPS_RESET_VIEW: () => openView(V.ElITE_TROOPS_RESET_VIEW, item(350)),
	USE_INHERIT_TOKEN_VIEW: () => openView(V.USE_INHERIT_TOKEN_VIEW, item(842)),
	"USE_INHERIT_TOKEN_VIEW.chosen": async () => {
		openView(V.USE_INHERIT_TOKEN_VIEW, item(842));
		// The choices below are sent as events, which reach only those who listen already, so the
		// view has to be active first.
		await until(() => app.ui.getView(V.USE_INHERIT_TOKEN_VIEW)?.isActive);
		// The one to be demoted is chosen first, then the heir, which is the first candidate for
		// whom hasGeneral gives false.
		for (const [type, general] of [
			[InheritType.DEMOTION, sources()[0]],
			[
				InheritType.INHERIT,
				heirs().find(({ id }) => !app.staticData.general.hasGeneral(id)),
			],
		] as const)
			events.emit(EventEnum.INHERIT_GENERAL_SELECT, {
				type,
				generalId: needed(general).id,
			});
	},
	INHERIT_CHOOSE_GENERAL_VIEW: async () => {
		openView(V.INHERIT_CHOOSE_GENERAL_VIEW, InheritType.DEMOTION);
		// Waits for a row and not just for the view, as the list may be filled later. Until then
		// the expression is undefined.
		const row = await until(
			() =>
				app.ui
					.getView(V.INHERIT_CHOOSE_GENERAL_VIEW)
					?.node.all(SoldierSkinBoxItemView)[0],
		);
		row.onItemClick();
	},
	// Needs nothing from the role's bag, as the goods are made here: the token with ident 20, in
	// an amount of 12.
	TOKEN_BOX_SELL_VIEW: () =>
		openView(V.TOKEN_BOX_SELL_VIEW, Goods.getCostInfoNew(Kind.TOKEN, 20, 12)),
} satisfies Samples;
