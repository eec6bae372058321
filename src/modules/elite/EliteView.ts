/*
 * Shows a card for each elite campaign, from which it can be entered or swept. The cards are built
 * once, and must exist before load walks over their rows to ask about the open ones. Each info
 * message then updates the attacks left and whether that campaign can be swept, and draw carries
 * this over to the buttons. The answer to a sweep opens the spoils and asks for the info again, so
 * the new count comes from the server.
 */
import { GoodsRow } from "#core/common/GoodsRow";
import { CampaignTypeEnum } from "#core/enum/CampaignEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { partOf } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { onNewDay, receive } from "#core/view/subscriptions";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { placePicture } from "#modules/campaign/pictures";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { EliteCfgRow } from "#static_data/Tables";
import { WAIT } from "#utils/refusal";
import { openView, warn } from "#utils/ui";
import { offerSweeps, sweptGoods } from "./sweeps";

/** The elite campaigns: each can be entered, and swept once it has been cleared. */
export class EliteView extends PopView {
	/**
	 * The template for a card. While it is null no cards are added, and load then has nothing to
	 * ask about.
	 */
	card: Element | null = null;

	/**
	 * One count for all the campaigns: the info message that came last sets it, whichever campaign
	 * it is about.
	 */
	private left = 0;
	private total = 0;
	/**
	 * Keeps the order of the table, on which draw relies to find the best open campaign.
	 */
	private readonly cards = new Map<EliteCfgRow, SceneNode>();
	/** Whether each can be swept, as far as the server has told. */
	private readonly sweepable = new Map<number, boolean>();
	/** What was swept from here, until its spoils have come. */
	private swept = 0;

	override init(left = 0, total = 0): void {
		this.left = left;
		this.total = total;
	}

	override onLoad(): void {
		for (const row of app.staticData.eliteCfg.rows) this.addCard(row);
		this.load();
		receive(this, P.S_2_C_ELITE_INSTANCE_INFO, (info) => {
			this.left = info.attack_left;
			// A campaign that can't be swept is stored as false rather than left out, so that
			// has() tells an answer from no answer yet.
			this.sweepable.set(info.ident, info.auto_attack !== 0);
			this.draw();
		});
		receive(this, P.S_2_C_ELITE_INSTANCE_AUTO_ATTACK, ({ ident, count }) => {
			// Passes over answers to sweeps that weren't started here. Setting swept back to 0
			// keeps a repeated answer from showing the spoils twice.
			if (ident !== this.swept) return;
			this.swept = 0;
			openView(V.COMMON_REWARD_UI, sweptGoods(ident, count));
			send(P.C_2_S_ELITE_INSTANCE_INFO, { ident });
		});
		onNewDay(this, () => this.load());
		this.draw();
	}

	private addCard(row: EliteCfgRow): void {
		if (!this.card) return;
		const { ident, name, needLevel } = row;
		const card = this.node
			.need("bg/body/cards")
			.addChild(instantiate(this.card));
		const file = app.staticData.mapCfg.getEliteMapName(ident) ?? "";
		card.part("icon", Sprite).path = placePicture(file);
		card.part("icon", Sprite).grey = !isOpen(row);
		card.part("name", Label).text = name;
		card.part("level", Label).text = lang("general.handbook.text8", needLevel);
		// The spoils of a single sweep at the role's present level serve as the preview.
		card.part("rewards", GoodsRow).show(sweptGoods(ident, 1));
		card.part("enter_btn", PushButton).onClick(() => this.enter(row));
		card.part("sweep_btn", PushButton).onClick(() => this.sweep(row));
		this.cards.set(row, card);
	}

	private load(): void {
		for (const row of this.cards.keys())
			if (isOpen(row)) send(P.C_2_S_ELITE_INSTANCE_INFO, { ident: row.ident });
	}

	private draw(): void {
		const { left, total } = this;
		// total is set only by init and can be smaller than left, so the larger one is shown: 7
		// left with a total of 5 reads 7/7.
		partOf(this.node, "left", Label).text = `${left}/${Math.max(left, total)}`;
		// The last open row in table order gets the gilt button. With needLevel at 20, 40 and 60
		// and a role of level 45, that is the second; if none is open, no card is gilt.
		const best = [...this.cards.keys()].findLast(isOpen);
		for (const [row, card] of this.cards) {
			card.part("enter_btn", PushButton).setFields({
				kind: row === best ? "gilt" : "patina",
				isReady: left > 0 && isOpen(row),
			});
			// Any answer makes the button ready, even a no; a tap then explains that the campaign
			// must be cleared first.
			card.part("sweep_btn", PushButton).isReady =
				left > 0 && this.sweepable.has(row.ident);
		}
	}

	/**
	 * Warns about the first obstacle and returns false. The level comes before the attacks, so a
	 * locked campaign is reported as locked even when no attacks are left.
	 */
	private check(row: EliteCfgRow): boolean {
		if (!isOpen(row)) warn(lang("lk.campass.text7"));
		else if (this.left <= 0) warn(lang("dialog.supercampaign.text32"));
		else return true;
		return false;
	}

	private enter(row: EliteCfgRow): void {
		if (!this.check(row)) return;
		// A falsy result closes this window; otherwise it stays open.
		if (!app.role.campaign.enterInstance(row.ident, CampaignTypeEnum.ELITE))
			this.disposeSelf();
	}

	private sweep(row: EliteCfgRow): void {
		const { ident } = row;
		if (!this.check(row)) return;
		// get() gives false for a campaign that isn't cleared and undefined for one without an
		// answer yet. has() separates the two, so the player is told either to clear it or to
		// wait.
		if (!this.sweepable.get(ident)) {
			warn(this.sweepable.has(ident) ? "通关一次后方可扫荡" : WAIT);
			return;
		}
		offerSweeps(ident, this.left, (attack_num) => {
			// Noted before the request goes out, because the listener compares the answer with it.
			this.swept = ident;
			send(P.C_2_S_ELITE_INSTANCE_AUTO_ATTACK, { ident, attack_num });
		});
	}
}

/**
 * The needed level itself is enough: a campaign for level 30 is open at exactly 30.
 */
const isOpen = ({ needLevel }: EliteCfgRow) => app.role.level >= needLevel;

declare module "#core/view/Views" {
	interface Views {
		[V.ELITE_VIEW]: EliteView;
	}
}
