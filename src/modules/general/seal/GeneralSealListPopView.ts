/*
 * Offers seals for the position in `selectSealPos`: the picked one can be bought if the role lacks
 * it, otherwise put on or taken off. `init` notes which seal is worn there, `fill` lists it with
 * all that are not worn, and a selection leads to `draw`. The buttons only send requests; a medal
 * update fills the list again, and the answer to putting on or taking off closes the view. Whoever
 * opens the view must set `selectSealPos` first, because `wear` sends it.
 */
import type { SealRecord } from "#cache/Medal";
import { PayButton } from "#core/common/PayButton";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { FactRows } from "#core/look/FactRows";
import { ItemCell } from "#core/look/ItemCell";
import { PickList } from "#core/look/PickList";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { listen, receiveOwn } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { sound } from "#engine/Sound";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { SPARE, sealPrice, UNOWNED } from "#rules/sealRules";
import { lang } from "#static_data/lang";
import type { MedalRow } from "#static_data/Tables";
import { type PaidAction, spend } from "#utils/spend";
import { drawSeal, longFact } from "./sealLooks";
import { checkSealLevel, goldText, isOwned } from "./sealPurchase";

/** The seals that can go into the chosen position: to buy, to put on and to take off. */
export class GeneralSealListPopView extends PopView {
	/**
	 * Id of the seal in the chosen position, or 0 if that is empty.
	 */
	private wornId = 0;

	override init(worn?: SealRecord): void {
		this.wornId = worn?.medalId ?? 0;
	}

	override onLoad(): void {
		this.list.onSelect(() => this.draw());
		listen(this, EventEnum.EQUIP_MEDAL_UPDATE, () => this.fill());
		receiveOwn(this, P.S_2_C_MEDAL_HANDLE, () => this.disposeSelf());
		this.fill();
	}

	override onDestroy(): void {
		// No position is chosen any longer once the view is gone.
		app.role.general.selectSealPos = -1;
	}

	private get list() {
		return this.node.part("bg/left/list", PickList<SealRecord>);
	}

	private fill(): void {
		const { list } = this;
		const before = list.picked?.medalId;
		// Seals worn in other positions are left out. Falling `pos` puts the worn seal first, then
		// the spare ones, then those to be bought. `filter` has made a new array, so sorting does
		// not touch the cached one.
		const seals = app.role.medal.seals
			.filter(({ medalId, pos }) => pos <= SPARE || medalId === this.wornId)
			.sort((a, b) => b.pos - a.pos);
		// Compared by id, since an update may have replaced the record that was picked.
		list.show(seals, ({ medalId }) => medalId === before);
		this.node.need("empty").active = !seals.length;
	}

	private draw(): void {
		const seal = this.list.picked;
		const panel = this.node.need("bg/detail");
		panel.active = !!seal;
		if (!seal) return;
		const { effects } = drawSeal(
			panel.part("stand/cell", ItemCell),
			seal.medalId,
			seal.level,
		);
		panel.part("facts", FactRows).show(effects.map(longFact));
		const row =
			seal.pos === UNOWNED
				? app.staticData.medal.getItemById(seal.medalId)
				: undefined;
		panel.need("buy").active = !!row;
		const wear = panel.part("btnWear", PushButton);
		wear.node.active = seal.pos !== UNOWNED;
		wear.setFields(
			seal.pos > SPARE
				? { text: lang("eq.uneqitem"), kind: "patina" }
				: { text: lang("cities.battle.text20"), kind: "gilt" },
		);
		// The handler holds the seal drawn now, so it has to be set on each draw.
		wear.onClick(() => this.wear(seal));
		if (row) this.offer(row);
	}

	private offer(row: MedalRow): void {
		const buy = this.node.need("bg/detail/buy");
		const { desc = "", count = 0 } = row.Condition[0] ?? {};
		const progress = progressOf(row);
		buy.part("condition", Label).text = lang("equipment.seal.getfree") + desc;
		// The bar stops at the target: progress of 12 against 10 shows as 10 of 10. `purchaseOf`
		// works out the price from the full 12.
		buy.part("progress", ProgressBar).show(Math.min(progress, count), count);
		const button = buy.part("btnBuy", PayButton);
		button.isReady = app.role.level >= row.level;
		button.offer(() => purchaseOf(row));
		// Level and ownership are checked on the tap, as both can change after the draw; `null`
		// stands for no purchase.
		button.onClick(() =>
			spend(() =>
				checkSealLevel(row) && !isOwned(row.ident) ? purchaseOf(row) : null,
			),
		);
	}

	private wear({ medalId, pos }: SealRecord): void {
		sound.playEffect("26-Adorn.mp3");
		// A worn seal is sent to `SPARE`, which takes it off; a spare one goes to the chosen
		// position, counted from 1.
		send(P.C_2_S_MEDAL_HANDLE, {
			medalId,
			pos: pos > SPARE ? SPARE : app.role.general.selectSealPos,
		});
	}
}

/**
 * A missing record or a negative count gives 0.
 */
const progressOf = ({ ident }: MedalRow) =>
	Math.max(0, app.role.medal.getSeal(ident)?.count ?? 0);

function purchaseOf(row: MedalRow): PaidAction {
	const price = sealPrice(row, progressOf(row));
	return {
		price,
		refusal: lang("politics.notgoal"),
		question: `${lang("dialog.medal.text9", goldText(price), row.name)}\n${lang("dialog.medal.text10")}`,
		run: () => send(P.C_2_S_BUY_MEDAL, { medal_id: row.ident }),
	};
}

declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_SEAL_LIST_VIEW]: GeneralSealListPopView;
	}
}
