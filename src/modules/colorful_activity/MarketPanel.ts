/*
 * Turns the activity's entries into packs and shows them in pages of cards. Opening the panel
 * builds the packs and asks the server for the counts; the cards are made when the message with
 * the numbers sold arrives. Later messages change the packs in place and emit a refresh event, on
 * which the card concerned redraws itself. Touch events from the cards come back here to open and
 * close the list of contents.
 */
import { MavoPath } from "#config/MavoPath";
import { EventEnum } from "#core/enum/EventEnum";
import { MARKET_UPDATE_TYPE } from "#core/enum/TypeEnum";
import { listen, receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { Layout } from "#engine/Layout";
import { PageView } from "#engine/PageView";
import { RichText } from "#engine/RichText";
import type { Touch } from "#engine/Touch";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { ActivityBanner } from "#modules/activity/ActivityBanner";
import { ActivityPanel } from "#modules/activity/ActivityPanel";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { goodsText } from "#utils/goodsText";
import { toast } from "#utils/ui";
import { MarketItem, type MarketItemData } from "./MarketItem";

/** A pack as the activity's text has it; its numbers may be texts. */
interface PackEntry
	extends Readonly<
		Record<
			"viplevel" | "level" | "count" | "limitNum" | "discount" | "bag",
			number | string
		>
	> {
	readonly price?: number | string;
	/** Each as "kind x id x amount". */
	readonly reward: readonly string[];
}

const PACKS_A_PAGE = 6;
/** Seconds that a page button takes longer than a finger. */
const SLOWER = 0.2;
/** Between the finger and the list of contents. */
const BESIDE = 30;

/** Packs at a discount, limited for each player and for the whole server. */
export class MarketPanel extends ActivityPanel {
	/** Prefabs of a page and of a pack. */
	page!: Element;
	item!: Element;

	/**
	 * The cards hold these same objects, so counts must be changed in place. Look packs up by
	 * ident and not by position, since entries without a price leave gaps in the idents.
	 */
	private packs: MarketItemData[] = [];

	override onLoad(): void {
		this.node.part("btnLeft", Button).onClick(() => this.turn(-1));
		this.node.part("btnRight", Button).onClick(() => this.turn(1));
		this.pages.onTurn((page) => this.writePage(page));
		const hide = () => {
			this.node.need("contents").active = false;
		};
		listen(
			this,
			EventEnum.MARKET_SHOW_REWARDS_STATRT_EVENT,
			({ pos, item_data }) => this.showContents(item_data, pos),
		);
		// A touch finishes with either an end or a cancel, so both must hide the list or it could
		// stay open.
		listen(this, EventEnum.MARKET_SHOW_REWARDS_END_EVENT, hide);
		listen(this, EventEnum.MARKET_SHOW_REWARDS_CANCEL_EVENT, hide);
		this.followPurchases();
	}

	override initData(type: number): void {
		const entries = app.role.activity.getActivityInfo<PackEntry[]>(type) ?? [];
		// flatMap also passes the position in the table, which becomes the ident. A dropped entry
		// still uses up its number, so the idents keep matching the server's.
		this.packs = entries.flatMap(packOf);
		this.node
			.part("banner", ActivityBanner)
			.show(type, "礼包限量发售，售完即止。按住礼包可查看内容");
		send(P.C_2_S_DISCOUNT_SHOP_INFO, {});
	}

	private get pages(): PageView {
		return this.node.part("pages", PageView);
	}

	private get pageCount(): number {
		return Math.ceil(this.packs.length / PACKS_A_PAGE);
	}

	private followPurchases(): void {
		receive(this, P.S_2_C_DISCOUNT_SHOP_INFO, ({ gift }) => {
			for (const { id, buyNum } of gift) this.setBought(id, buyNum);
		});
		// setSold emits nothing, so the cards are all made anew here from the changed packs.
		receive(this, P.S_2_C_DISCOUNT_SHOP_GIFT_BUY_NUM, ({ gift }) => {
			for (const { id, buyNum } of gift) this.setSold(id, buyNum);
			this.buildPages();
		});
		receive(this, P.S_2_C_DISCOUNT_SHOP_GIFT_BUY, ({ index, buyNum }) => {
			toast(lang("discountshop.text08"));
			this.setBought(index, buyNum);
		});
		receive(
			this,
			P.S_2_C_DISCOUNT_SHOP_GIFT_BUY_TOTAL_NUM,
			({ index, buyTotalNum }) => {
				// Change the count before emitting, because the card reads it from the pack when
				// the event arrives.
				this.setSold(index, buyTotalNum);
				events.emit(EventEnum.MARKET_BUY_REFESH_EVENT, {
					type: MARKET_UPDATE_TYPE.TOTAL_TYPE,
					index,
				});
			},
		);
	}

	/**
	 * The server tells how many were bought, not how many are left: with a limit of 5 and 2
	 * bought, 3 remain. Packs without a limit are left as they are.
	 */
	private setBought(index: number, count: number): void {
		const pack = this.packs.find(({ ident }) => ident === index);
		if (pack && pack.limitNum > 0) pack.leftLimitNum = pack.limitNum - count;
		events.emit(EventEnum.MARKET_BUY_REFESH_EVENT, {
			type: MARKET_UPDATE_TYPE.MY_LIMIT_TYPE,
			index,
		});
	}

	private setSold(index: number, count: number): void {
		const pack = this.packs.find(({ ident }) => ident === index);
		if (pack) pack.leftCount = pack.count - count;
	}

	/**
	 * Makes every page anew. The page in view is read before the content is cleared and set again
	 * afterwards, so that an update does not throw the player back to the start. 13 packs give
	 * pages of 6, 6 and 1.
	 */
	private buildPages(): void {
		const { pages } = this;
		const shown = pages.page;
		pages.content.clear();
		for (let first = 0; first < this.packs.length; first += PACKS_A_PAGE) {
			const page = pages.content.addChild(instantiate(this.page));
			for (const pack of this.packs.slice(first, first + PACKS_A_PAGE))
				page.addChild(instantiate(this.item)).ensure(MarketItem).initData(pack);
		}
		pages.page = shown;
		this.writePage(pages.page);
	}

	private turn(by: number): void {
		const { pages } = this;
		// Pages count from 0. On the last of 3 pages a step right gives min(3, 2) = 2, the page
		// already shown, so nothing moves. Without packs the inner limit is -1 and the outer one
		// lifts it to 0.
		const target = Math.max(0, Math.min(pages.page + by, this.pageCount - 1));
		if (target === pages.page) return;
		pages.turnTo(target, pages.returnTime + SLOWER);
		// The number and the arrows change at once and do not wait for the movement to end.
		this.writePage(target);
	}

	/**
	 * Page 0 of 3 reads 1/3 with only the right arrow. With no pages the text is empty and both
	 * arrows are hidden.
	 */
	private writePage(page: number): void {
		const { node, pageCount: count } = this;
		node.part("page", Label).text = count ? `${page + 1}/${count}` : "";
		node.need("btnLeft").active = page > 0;
		node.need("btnRight").active = page < count - 1;
	}

	private showContents({ rewards }: MarketItemData, at: Touch["point"]): void {
		const box = this.node.need("contents");
		const lines = rewards.map(({ type, id, num }) => {
			const info = Goods.getCostInfo(type, id);
			return goodsText(info, ` ${info.name} x ${num}`);
		});
		box.part("lines", RichText).text = [
			lang("discountshop.text23"),
			...lines,
		].join("\n");
		box.active = true;
		// The width read below depends on the new text, so the layout must be brought up to date
		// first.
		box.ensure(Layout).updateNow();
		const { x, y } = this.node.fromWorld(at);
		// The list goes to the side of the finger that faces the middle. With a width of 200 the
		// reach is 130: a touch at x = 100 puts it at -30, one at x = -100 at 30.
		const reach = BESIDE + box.width / 2;
		box.position.set(x > 0 ? x - reach : x + reach, y);
	}
}

/** Entries without a price are not sold. */
function packOf(entry: PackEntry, ident: number): MarketItemData[] {
	// A missing price counts as 0, and a text that is no number gives NaN; both drop the entry.
	const price = Number(entry.price ?? 0);
	if (!price) return [];
	const count = Number(entry.count);
	const limitNum = Number(entry.limitNum);
	const discount = Number(entry.discount);
	const rewards = entry.reward.map((text) => {
		// "1x20x5" becomes type 1, id 20 and num 5; parts that are missing become 0.
		const [type = 0, id = 0, num = 0] = text.split("x").map(Number);
		return { type, id, num };
	});
	// Both left counts start full and stay so until the server's numbers come. The old price is
	// worked back from the discount and rounded down: 50 at 7 tenths gives 71. The picture's
	// number is the bag plus 3, so bag 2 ends in LB005.
	return [
		{
			ident,
			limitLvl: Number(entry.level),
			viplevel: Number(entry.viplevel),
			count,
			leftCount: count,
			limitNum,
			leftLimitNum: limitNum,
			discount,
			price,
			oldPrice: Math.floor((price * 10) / discount),
			icon: `${MavoPath.ACTIVITY_UI}LB00${3 + Number(entry.bag)}`,
			rewards,
		},
	];
}
