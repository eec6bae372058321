/*
 * Lists the goods that the role holds and shows the details and the buttons of the selected one. A
 * tap, a change of goods and a new list of merged tokens all end in draw, which reads the shelves
 * afresh, finds the selection in them again and hands the list its lines. The buttons follow from
 * that selection. Whether a merge is possible is checked when its button is pressed, and its
 * answer makes the view ask for the merged tokens again.
 */
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { onGoodsChange, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { RecyclingList } from "#engine/RecyclingList";
import { app } from "#framework/app";
import { GoodsDetail } from "#modules/store/GoodsDetail";
import { qualityDigits } from "#modules/store/storeToasts";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { TOKEN_MERGE_LEVEL } from "#rules/storeRules";
import { GeneralJsonData } from "#static_data/GeneralJsonData";
import { lang } from "#static_data/lang";
import type { CostInfoData } from "#utils/CostInfoData";
import { ask, type FreeAction } from "#utils/spend";
import { openView, toast } from "#utils/ui";
import { type Shelf, shelves } from "./categories";
import { useOf } from "./resourceUses";
import { WareHouseResourceRowView as Row } from "./WareHouseResourceRowView";

/**
 * The answer to the second request fills merged; the first has no handler of its own in this view.
 */
function load(): void {
	send(P.C_2_S_LOAD_RESOURCE_WAREHOUSE, {});
	send(P.C_2_S_GENERAL_EXTRA_TOKEN_EXCHANGE_INFO, {});
}

/** All that the role holds outside the warehouse's cells, by category. */
export class WareHouseResourceView extends ViewBase {
	/** What the player has chosen last; it may be used up since. */
	private chosen?: CostInfoData;
	/**
	 * The object from the latest shelves that matches the choice. The rows compare it by identity,
	 * so draw must set it before it fills the list.
	 */
	private selected: CostInfoData | null = null;
	/** Keepsakes that were merged already. */
	private merged: readonly number[] = [];

	override onLoad(): void {
		// A row reads the selection when it is drawn, not when this handler is set, so each redraw
		// marks the current one.
		this.list.onRow((row, line) =>
			row.get(Row)?.show(line, this.selected, (goods) => {
				this.chosen = goods;
				this.draw();
			}),
		);
		onGoodsChange(this, () => this.draw());
		receive(this, P.S_2_C_GENERAL_EXTRA_TOKEN_EXCHANGE_INFO, ({ tokens }) => {
			this.merged = tokens;
			this.draw();
		});
		// This answer does not change merged by itself. The list is asked for again, and its
		// arrival redraws the merge button.
		receive(this, P.S_2_C_GENERAL_EXTRA_EXCHANGE_BY_TOKEN, () => {
			send(P.C_2_S_GENERAL_EXTRA_TOKEN_EXCHANGE_INFO, {});
			toast(lang("token.text9"));
		});
		receive(this, P.S_2_C_USE_CASH_GIFT, ({ cashGift, vip }) => {
			toast(lang("shop.res.word1", cashGift, vip));
		});
		// Comes last, so that the handlers above are in place when the answers arrive.
		load();
	}

	override onEnable(): void {
		// draw does nothing while the view is inactive, so what has changed in the meantime is
		// caught up here.
		this.draw();
	}

	private get list(): RecyclingList<Shelf> {
		return this.node.part("left/list", RecyclingList<Shelf>);
	}

	private draw(): void {
		if (!this.isActive) return;
		const all = shelves();
		// Before the first tap, the first goods of the first shelf stand in. A choice that is used
		// up is not replaced: nothing matches it, and the details stay empty until it is held
		// again or something else is tapped.
		const chosen = this.chosen ?? all[0]?.goods[0];
		// By kind and ident, as the shelves are built anew for each draw and the amount may have
		// changed since the tap.
		const isChosen = ({ type, ident }: CostInfoData) =>
			type === chosen?.type && ident === chosen.ident;
		const shelf = all.find(({ goods }) => goods.some(isChosen));
		this.selected = shelf?.goods.find(isChosen) ?? null;
		this.list.setData(all.flatMap(linesOf));
		this.node.need("left/empty").active = !all.length;
		this.drawSelection(shelf);
	}

	private drawSelection(shelf?: Shelf): void {
		const goods = this.selected;
		const token = goods?.type === Kind.TOKEN ? goods : null;
		this.node
			.part("info/goods", GoodsDetail)
			.show(goods, [["拥有数量", goods?.num ?? 0]]);
		this.node.need("info/empty").active = !goods;
		const use = shelf && goods && useOf(shelf.category, goods.type);
		// Each key is the name of a button's node. A value of null, false or undefined hides that
		// button, so the sale and the merge show for tokens only, and the merge only for one not
		// merged yet.
		const actions = {
			use,
			sell: token && (() => openView(V.TOKEN_BOX_SELL_VIEW, token)),
			merge:
				token &&
				!this.merged.includes(token.ident) &&
				(() => ask(() => this.merging(token.ident))),
		};
		for (const [name, action] of Object.entries(actions)) {
			const button = this.node.part(`info/btnBox/${name}`, PushButton);
			button.node.active = Boolean(action);
			button.onClick(action || null);
		}
	}

	/**
	 * Gives a text where the merge is refused, null where the goods or their rows are not found,
	 * and otherwise the question with the request. The goods are looked up again, so the amount
	 * that counts is the current one and not that of the last draw.
	 */
	private merging(ident: number): FreeAction | string | null {
		const { role, staticData } = app;
		const goods = shelves()
			.flatMap((shelf) => shelf.goods)
			.find((one) => one.type === Kind.TOKEN && one.ident === ident);
		const token = staticData.token.getItemById(ident);
		// An unknown ident leaves row empty as well, so the check of row below also covers token,
		// whose compNum is read further down.
		const row = token && staticData.general.getGeneralById(token.generalId);
		if (role.level < TOKEN_MERGE_LEVEL) return lang("token.text11");
		if (!row || !goods) return null;
		if (new GeneralJsonData(row).country !== role.countryId)
			return lang("token.text1");
		const { generalList, recruitList } = role.general;
		if (generalList.has(row.ident) || recruitList.has(row.ident))
			return lang("token.text3");
		if (goods.num < Math.trunc(token.compNum)) return lang("token.text4");
		return {
			question: lang(
				"token.text2",
				goods.name,
				qualityDigits(row.qualityType),
				row.name,
			),
			target: ident,
			run: () => send(P.C_2_S_GENERAL_EXTRA_EXCHANGE_BY_TOKEN, { ident }),
		};
	}
}

/**
 * Cuts a shelf into lines of at most Row.CELLS goods. For 20 goods and 8 cells, 2.5 is rounded up
 * to 3 lines, with the goods 0 to 7, 8 to 15 and 16 to 19. Only the first line keeps the title.
 */
const linesOf = ({ category, title, goods }: Shelf): Shelf[] =>
	Array.from({ length: Math.ceil(goods.length / Row.CELLS) }, (_, line) => ({
		category,
		title: line ? "" : title,
		goods: goods.slice(line * Row.CELLS, (line + 1) * Row.CELLS),
	}));
