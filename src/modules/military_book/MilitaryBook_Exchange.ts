/*
 * Lets the player pay fragments of one book for fragments of another, at FRAGMENT_PRICE to one.
 * The window holds the paying book and the picker holds the count; a change to either, or to the
 * goods held, leads through draw, which sets the limit and both sides anew. The paying book can be
 * changed in a second window, which answers by an event. The request goes out on confirmation, and
 * the server's answer closes the window.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { NumberPicker } from "#core/look/NumberPicker";
import { PopView } from "#core/view/PopView";
import { listen, onGoodsChange, receiveOwn } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { FRAGMENT_PRICE } from "#rules/bookRules";
import { lang } from "#static_data/lang";
import { spend } from "#utils/spend";
import { openView, warn } from "#utils/ui";
import { fragmentCount, fragments } from "./books";

const BIG_STEP = 10;

/** The books whose fragments can pay for this one's, those with the most first. */
export const otherBooks = (bookId: number): number[] =>
	app.staticData.militaryBook
		.getTypeOfBooks()
		.map((row) => row.bookId)
		.filter((id) => id !== bookId)
		.sort((a, b) => fragmentCount(b) - fragmentCount(a));

/** Turns the fragments of another book into those of this one. */
export class MilitaryBook_Exchange extends PopView {
	private bookId = 0;
	/**
	 * Starts as the book with the most fragments and changes when the choosing window reports a
	 * pick; 0 when there is no other book.
	 */
	private costBookId = 0;

	override init(bookId: number): void {
		this.bookId = bookId;
		this.costBookId = otherBooks(bookId)[0] ?? 0;
	}

	override onLoad(): void {
		// The bookId is copied here, so init has to have run before.
		const { picker, bookId } = this;
		const body = this.node.need("bg/body");
		picker.value = 1;
		picker.onChange(() => this.draw());
		for (const [name, step] of [
			["btnLess", -BIG_STEP],
			["btnMore", BIG_STEP],
			["btnMax", Number.POSITIVE_INFINITY],
		] as const)
			body
				.need(`count/${name}`)
				.ensure(Button)
				.onClick(() => {
					// The button for the most adds infinity and leans on the picker to cut the
					// value down to its max.
					picker.value += step;
					this.draw();
				});
		body
			.part("stand/btnChoose", Button)
			.onClick(() =>
				openView(V.MilitaryBook_FRAGSCHOOSE, bookId, this.costBookId),
			);
		body.part("buttons", ConfirmRow).onConfirm(() => {
			// Fixed at the press, so what is sent stays the same even if the picker or the paying
			// book changes before run is called.
			const exchange = {
				bookId,
				costBookId: this.costBookId,
				num: picker.value,
			};
			// A count of zero ends in the warning, and no request is sent.
			if (!exchange.num) warn(lang("etched.zhuzao.text11"));
			else
				spend(() => ({
					target: `fragments for book ${bookId}`,
					run: () => send(P.C_2_S_MILITARY_BOOK_EXCHANGE, exchange),
				}));
		});
		listen(this, EventEnum.MILITARY_BOOK_EXCHANGE_CHOOSE, (id) => {
			this.costBookId = id;
			this.draw();
		});
		onGoodsChange(this, () => this.draw());
		receiveOwn(this, P.S_2_C_MILITARY_BOOK_EXCHANGE, () => this.disposeSelf());
		this.draw();
	}

	private get picker() {
		return this.node.part("bg/body/count/picker", NumberPicker);
	}

	private draw(): void {
		const { picker } = this;
		const stand = this.node.need("bg/body/stand");
		// Rounded down, since a part of the price buys nothing: were the price 2, 45 held
		// fragments would allow 22.
		const most = Math.floor(fragmentCount(this.costBookId) / FRAGMENT_PRICE);
		// Goes in before picker.value is read below, so that both sides are worked out under the
		// new limit.
		picker.max = most;
		stand.part("scale", Label).text = `${FRAGMENT_PRICE} : 1`;
		for (const [side, id, num] of [
			["cost", this.costBookId, FRAGMENT_PRICE * picker.value],
			["gain", this.bookId, picker.value],
		] as const) {
			stand.part(side, GoodsItem).setData(fragments(id, num));
			stand.part(`${side}/held`, Label).text =
				lang("soulseal.txt.20134") + fragmentCount(id);
		}
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.MILITARYBOOK_EXCHANGE]: MilitaryBook_Exchange;
	}
}
