/*
 * Lets the player type a name or take a random proposal, then asks for it at a price or for free.
 * init fills the window for one child, and confirm checks the text and hands the cost to spend,
 * whose run notes the wish and follows the request. The window closes either on the rename event
 * for this child's pos or on a data change that shows the child bearing the wished name.
 */
import type { ChildData } from "#cache/child/ChildData";
import { GoodsLine } from "#core/common/GoodsLine";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { readyWhile } from "#core/look/readyWhile";
import { onTaps, partOf, showNodes } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { SingleRequest } from "#core/view/SingleRequest";
import { listen } from "#core/view/subscriptions";
import { EditBox } from "#engine/EditBox";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { hasFitWords } from "#modules/role_attr/renaming";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { spend } from "#utils/spend";
import { warn } from "#utils/ui";
import { drawChild } from "./childRows";
import { askForChild } from "./SchoolPanel";

/** Gives a child its first name, or another one. */
export class ChildChangeNameView extends PopView {
	private child!: ChildData;
	/** The name that the player has asked for. */
	private wish = "";
	/**
	 * Reads the child inside the callback, because this field is set up before init has stored
	 * one.
	 */
	private readonly request = new SingleRequest(this, () =>
		askForChild(this.child),
	);

	/**
	 * isPaid only governs the title and whether the free note or the price is shown. What is
	 * charged is decided in confirm, by child.isNamed.
	 */
	override init(child: ChildData, isPaid = true): void {
		const { node } = this;
		const { pos } = child;
		this.child = child;
		const field = partOf(node, "field", EditBox);
		node.part("bg/title", Label).text = isPaid ? "改名" : "取名";
		drawChild(node.need("bg/body/child"), child);
		partOf(node, "free", Label).text = `为${child.relateName}取名，首次免费`;
		partOf(node, "price", GoodsLine).showPrice(
			CommonConfig.CHILD_CHANGE_NAME_COST,
		);
		showNodes(node, { free: !isPaid, price: isPaid });
		onTaps(node, {
			btnRandom: () => send(P.C_2_S_GENERAL_SCHOOL_CHILD_NAME, { pos }),
		});
		partOf(node, "buttons", ConfirmRow).onConfirm(() =>
			this.confirm(field.text.trim()),
		);
		const refresh = readyWhile(node, "btnConfirm", () => !!field.text.trim());
		listen(this, EventEnum.CHILD_SCHOOL_RAND_NAME, (proposed) => {
			if (proposed.pos !== pos) return;
			field.text = proposed.name;
			// Lets the confirm button follow the proposed name, which was set from code.
			refresh();
		});
	}

	override onLoad(): void {
		listen(this, EventEnum.CHILD_SCHOOL_RENAME, ({ pos }) => {
			if (pos === this.child.pos) this.disposeSelf();
		});
		// Its record shows whether a request was carried out whose answer was lost.
		listen(this, EventEnum.CHILD_DATA_CHANGED, () => {
			// An empty wish means that nothing was asked for yet; without that check, an unnamed
			// child's empty name would match it and close the window.
			if (this.wish && this.child.name === this.wish) this.disposeSelf();
		});
	}

	/**
	 * The text arrives trimmed, so mere spaces count as empty. The price is worked out inside the
	 * function given to spend and is 0 for a child without a name.
	 */
	private confirm(name: string): void {
		if (!name) warn(lang("newlogin.zarexittext"));
		else if (!hasFitWords(name)) warn(lang("player.role.named.error"));
		else
			spend(() => ({
				price: this.child.isNamed ? CommonConfig.CHILD_CHANGE_NAME_COST : 0,
				target: name,
				family: `names of ${this.child.pos}`,
				run: () => {
					// Noted before the request goes out, so that a record arriving afterwards can
					// be compared with it.
					this.wish = name;
					this.request.follow(() =>
						app.role.child.sendChangeName(this.child.pos, name),
					);
				},
			}));
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CHILD_CHANGE_NAME_VIEW]: ChildChangeNameView;
	}
}
