/*
 * Lists the tower's cards beside the details of the selected one, and lets them be bought with
 * weapon soul in a fixed order. The server's answer sets `cards` and the index `next`: cards
 * before it are recruited, the one at it can be bought and later ones must wait. drawCards fills
 * the list and ends in select, which redraws the marks, the detail panel, the button and the
 * price. A tap on a row comes back to select as an event. A purchase runs through choose and
 * offerCard to the server, whose success moves `next` on by one.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { turnPages } from "#core/common/turnPages";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { PushButton } from "#core/look/PushButton";
import {
	listen,
	onGoodsChange,
	receive,
	tellOutcome,
} from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { DataScrollList } from "#engine/DataScrollList";
import { sound } from "#engine/Sound";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { cardsFor, isItemCard, RECRUITED_BEFORE } from "#rules/towerRules";
import { lang } from "#static_data/lang";
import type { GeneralCardCfgRow } from "#static_data/Tables";
import { canPay } from "#utils/price";
import { tellRefusal } from "#utils/refusal";
import { type PaidAction, spend } from "#utils/spend";
import { TowerGeneralChooseItem } from "./TowerGeneralChooseItem";
import { TowerGeneralRightInfo } from "./TowerGeneralRightInfo";

/** The tab of the tower's cards, which are recruited one after the other. */
export class TowerGeneralChoose extends ViewBase {
	private cards: readonly GeneralCardCfgRow[] = [];
	/** Place of the card that is recruited next; past the last one when none is left. */
	private next = 0;
	/**
	 * The passed floor as the server last told it along with the recruit info.
	 */
	private toldPassed = 0;
	private selected: GeneralCardCfgRow | undefined;

	override onLoad(): void {
		const { node } = this;
		node.part("body/choose_bg/btn_choose", Button).onClick(() => this.choose());
		turnPages(node.need("body/choose_bg"), this.list);
		// Rows that are built after a selection was made carry no mark yet, so the same selection
		// is applied again.
		this.list.onBuilt(() => this.select(this.selected));
		receive(this, P.S_2_C_LOAD_TOWER_RECRUIT_INFO, (info) => {
			this.cards = cardsFor(
				app.role.countryId,
				app.staticData.generalCard.rows,
			);
			this.toldPassed = info.passLayerId;
			// findIndex gives -1 when no card matches, so a player without recruits starts at 0,
			// the first card. If the latest recruit is at place 2, `next` becomes 3.
			this.drawCards(
				this.cards.findIndex(({ ident }) => ident === info.latestRecGeneralId) +
					1,
			);
		});
		receive(this, P.S_2_C_RECRUIT_TOWER_GENERAL, ({ ret }) => {
			// Success moves on locally, without loading the recruit info again. As `next` changes,
			// drawCards also selects the new card.
			if (ret === 0) this.drawCards(this.next + 1);
		});
		tellOutcome(P.S_2_C_RECRUIT_TOWER_GENERAL, ({ ret }) => {
			if (ret)
				tellRefusal(
					ret === RECRUITED_BEFORE ? "tower.generalChoose.notice3" : undefined,
				);
		});
		listen(this, EventEnum.TOWER_GENERAL_ITEM_SELECT, ({ select_node }) =>
			this.select(select_node.itemData ?? undefined),
		);
		// Button and price depend on the weapon soul in stock, so they are drawn again for the
		// same card.
		onGoodsChange(this, () => this.select(this.selected));
		send(P.C_2_S_LOAD_TOWER_RECRUIT_INFO, {});
	}

	override onEnable(): void {
		// Passing the unchanged `next` keeps the selection and the scroll position while the
		// reached floors are brought up to date.
		this.drawCards(this.next);
	}

	/** Some floors may have been passed on the other tab since. */
	private get passed(): number {
		// Either number can lag behind the other, so the greater counts: 12 told by the server and
		// 14 held by the role give 14.
		return Math.max(this.toldPassed, app.role.towerTierCount);
	}

	private get list() {
		return this.node
			.part("body/choose_bg/svlist", DataScrollList)
			.of(TowerGeneralChooseItem);
	}

	private drawCards(next: number): void {
		const { cards, list } = this;
		// Must be read before `next` is overwritten. A selection survives a mere redraw, but is
		// dropped when `next` moves, so that the new card is chosen.
		const selected = next === this.next ? this.selected : undefined;
		this.next = next;
		list.setData(
			cards.map((card, place) => ({
				card,
				isRecruited: place < next,
				isReached: card.preLayerId <= this.passed,
				isShort: place === next && app.role.weaponSoul < card.needSoul,
			})),
		);
		// With 10 cards all recruited, `next` is 10 and the last card, at 9, is shown. Before the
		// server answers there are no cards, so the place is -1, the card is undefined and select
		// stops early.
		const place = Math.min(next, cards.length - 1);
		// Scrolls to the row before the chosen one, so that the previous card stays in sight.
		if (!selected) list.scrollToItem(Math.max(0, place - 1));
		this.select(selected ?? cards[place]);
	}

	private select(card: GeneralCardCfgRow | undefined): void {
		this.selected = card;
		if (!card) return;
		const { node } = this;
		// Rows are matched by object identity, which works because itemData holds the very objects
		// from `cards`.
		for (const item of this.list.content.all(TowerGeneralChooseItem))
			item.setSelect(item.itemData === card);
		node.part("body/right_info", TowerGeneralRightInfo).initInfo(card);

		const place = this.cards.indexOf(card);
		const isOwned = place < this.next && this.next < this.cards.length;
		// These are the conditions that offerCard tests again at the purchase, where each failure
		// gets its own message. Change both together.
		const canRecruit =
			place === this.next &&
			card.preLayerId <= this.passed &&
			card.needSoul <= app.role.weaponSoul;
		node.need("body/choose_bg/is_get").active = isOwned;
		const button = node.part("body/choose_bg/btn_choose", PushButton);
		button.node.active = !isOwned;
		button.isReady = canRecruit;
		button.text = isItemCard(card) ? "兑换" : "#2185#";
		const price = node.part("body/choose_bg/soul_layout", GoodsLine);
		price.node.active = !isOwned;
		price.showPrice({ kind: Kind.SOULWILL, amount: card.needSoul });
	}

	private choose(): void {
		const card = this.selected;
		if (card) spend(() => this.offerCard(card));
	}

	/**
	 * Returns either the purchase or the message that explains why there is none. The order of the
	 * tests decides which message wins: too little soul is reported before an unpassed floor, and
	 * that before a card out of turn.
	 */
	private offerCard(card: GeneralCardCfgRow): PaidAction | string {
		const next = this.cards[this.next];
		// No card at `next` means that all of them have been recruited.
		if (!next) return lang("tower.generalChoose.notice3");
		const price = { kind: Kind.SOULWILL, amount: card.needSoul };
		if (!canPay(price)) return lang("tower.generalChoose.notice2");
		if (this.passed < card.preLayerId)
			return lang("tower.generalChoose.notice1");
		if (card !== next) return lang("tower.generalChoose.notice4");
		return {
			price,
			target: card,
			run: () => {
				sound.playEffect("29-Choose.mp3");
				send(P.C_2_S_RECRUIT_TOWER_GENERAL, { generalId: card.ident });
			},
		};
	}
}
