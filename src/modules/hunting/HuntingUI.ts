/*
 * Shows the hunting window and takes a hunt from the choice of a kind to its end. A tap on a kind
 * goes through offer, which refuses it or names its price, and then only sends a request; the hunt
 * itself begins when HUNTING_START_GAME is heard. From then on the window serves the game
 * component as its host, keeping the arrow count and closing the hunt in showEnd. Everything that
 * depends on whether a hunt is on is switched in draw, which also sets isPlaying.
 */
import { CommonHeadView } from "#core/common/CommonHeadView";
import { GeneralHead } from "#core/common/GeneralHead";
import { GoodsLine } from "#core/common/GoodsLine";
import { CommonConfig } from "#core/config/CommonConfig";
import { ARENA_CHOOSE_GENERAL_TYPE } from "#core/enum/ArenaEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { HUNTING_GAME_TYPE as Hunt } from "#core/enum/HuntingEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { onTapAny } from "#core/view/lookup";
import {
	listen,
	onGoodsChange,
	onNewDay,
	receive,
} from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Label } from "#engine/Label";
import { escapeMarkup } from "#engine/richMarkup";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { ArenaChooseGeneralView } from "#modules/arena/ArenaChooseGeneralView";
import {
	HuntingGameLogic,
	type HuntingHost,
} from "#modules/hunting/HuntingGameLogic";
import { answeredRequest } from "#network/Asked";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import {
	FREE_FROM,
	HUNTS,
	huntPrice,
	mayHunt,
	type Standing,
} from "#rules/huntingRules";
import { lang } from "#static_data/lang";
import { canPay } from "#utils/price";
import { StringUtil } from "#utils/StringUtil";
import { ask, type PaidAction, spend } from "#utils/spend";
import { toast, warn } from "#utils/ui";

/**
 * Read afresh on each call, so that prices and permissions follow the role's present level.
 */
const standing = (): Standing => ({
	vip: app.role.vipLevel,
	level: app.role.level,
});

/**
 * The kind NOR never gets here, since offer starts it without a question. For the remaining kind a
 * price of 0 leads to the text for a free hunt.
 */
function question(kind: Hunt, price: number): string {
	if (kind === Hunt.THREE) return lang("dialog.hunting.text28", price);
	if (kind === Hunt.TWO) return lang("dialog.hunting.text25", price);
	return price
		? lang("dialog.hunting.text23", price, FREE_FROM.vip, FREE_FROM.level)
		: lang("dialog.hunting.text30");
}

/**
 * A kind without a required level names the VIP level alone.
 */
function refusal(kind: Hunt): string {
	const { vip, level } = HUNTS[kind];
	return level
		? lang("dialog.hunting.text24", vip, level)
		: lang("vip.error.text1", vip);
}

/** The hunting ground: the hunter, the kinds of hunt, and what they have brought. */
export class HuntingUI extends ViewBase implements HuntingHost {
	private isPlaying = false;
	/** The day has ended during a hunt, which its new record would break off. */
	private isRecordDue = false;

	override onLoad(): void {
		const { body } = this;
		onNewDay(this, () => {
			// The new record would reach showEnd and stop the hunt, so the request waits until the
			// hunt is over.
			if (this.isPlaying) this.isRecordDue = true;
			else this.load();
		});
		this.node
			.part("screen/common_head_ui", CommonHeadView)
			.initData(() => this.leave());
		for (const kind of Object.values(Hunt))
			this.buttonOf(kind).onClick(() => spend(() => this.offer(kind)));
		onTapAny([body.need("hunter"), body.need("add")], () =>
			this.chooseHunter(),
		);
		// The listeners come first, so that the answer to the request at the end finds them in
		// place; until then the window shows what the role already holds.
		this.watchHunts();
		this.drawTallies();
		this.drawHunter();
		this.load();
	}

	private watchHunts(): void {
		listen(this, EventEnum.HUNTING_COUNT_INFO, ({ need_change }) => {
			// The record that was asked for may come during a hunt that has begun since.
			if (this.isPlaying && answeredRequest(P.C_2_S_HUNTING_COUNT_INFO))
				this.drawTallies();
			else this.showEnd(false);
			if (need_change) this.drawHunter();
		});
		listen(
			this,
			EventEnum.HUNTING_UPDATE_BENEFIT,
			({ silverCoin, geste, order }) => {
				// Only amounts above 0 are told: 1200, 0 and 5 make two toasts.
				for (const [name, amount] of [
					[lang("dialog.gift.text6"), silverCoin],
					[lang("dialog.gift.text7"), geste],
					[lang("dialog.gift.text17"), order],
				] as const)
					if (amount > 0) toast(lang("dialog.active.text15") + name + amount);
				this.showEnd(false);
			},
		);
		listen(this, EventEnum.HUNTING_CHANGE_GENERAL, () => this.drawHunter());
		onGoodsChange(this, () => this.drawPrices());
		listen(this, EventEnum.HUNTING_START_GAME, () => {
			// The quiver must be full before the game runs, because its update ends a hunt as soon
			// as the role has no arrows.
			this.draw(true);
			this.game.startGame(this);
		});
		receive(this, P.S_2_C_HUNTING_EXP, ({ generalId, exp }) => {
			const hunter = app.role.general.getGeneralById(generalId);
			if (!hunter) return;
			// The name may hold markup characters, which the message must show as plain text.
			const name = escapeMarkup(hunter.name);
			if (exp > 0) toast(lang("dialog.hunting.text10", name, exp));
			else warn(lang("dialog.hunting.text12", name));
			this.drawHunter();
		});
	}

	get isCovered(): boolean {
		const { node } = this;
		// The panel for choosing a hunter is a part of this window, so it is checked apart from
		// windows opened above it.
		return (
			node.need("choose_general_ui").active ||
			app.ui.hasOpenedSince(node.zIndex)
		);
	}

	showEnd(showToast: boolean): void {
		// Switching the game off makes its onDisable report the animals that are left, so this
		// step comes before the request for a new record.
		this.draw(false);
		if (showToast) toast(lang("dialog.hunting.text14"));
		if (this.isRecordDue) this.load();
	}

	changeArrowVal(count: number): void {
		// The role's count is the one that the game reads, both before a shot and to notice the
		// last arrow; the label only shows it.
		app.role.hunting.arrowVal = count;
		this.body.part("quiver/count", Label).text = count;
	}

	private load(): void {
		this.isRecordDue = false;
		send(P.C_2_S_HUNTING_COUNT_INFO, {});
	}

	private get body(): SceneNode {
		return this.node.need("screen/body");
	}

	private get game(): HuntingGameLogic {
		return this.body.part("game", HuntingGameLogic);
	}

	private buttonOf(kind: Hunt): PushButton {
		// The button numbers run one ahead of the kinds: kind 2 has its button at
		// kinds/kind2/btn3.
		return this.body.part(`kinds/kind${kind}/btn${kind + 1}`, PushButton);
	}

	private offer(kind: Hunt): PaidAction | string | null {
		const { hunting } = app.role;
		// The order matters: during a hunt, or with no hunts left, nothing is said at all, while a
		// missing level or VIP level is answered with the reason.
		if (this.isPlaying || hunting.leftTimes <= 0) return null;
		if (!mayHunt(kind, standing())) return refusal(kind);
		const start = () => send(P.C_2_S_HUNTING_START, { huntingType: kind });
		if (kind === Hunt.NOR) return { target: `hunt ${kind}`, run: start };
		const price = huntPrice(kind, standing());
		return {
			price,
			question: question(kind, price),
			askFirst: true,
			refusal: lang("seatrade.nogold"),
			run: () => {
				// Cleared when the hunt is really started, not when it is offered, so that merely
				// seeing the question leaves the tallies alone.
				hunting.clearTallies();
				start();
			},
		};
	}

	private leave(): void {
		if (this.isPlaying)
			ask(() => ({
				question: lang("dialog.hunting.text9"),
				// Leaving breaks off the hunt: the game reports its remaining animals as escaped,
				// and what was shot before still counts.
				run: () => this.disposeSelf(),
			}));
		else this.disposeSelf();
	}

	private chooseHunter(): void {
		this.node
			.part("choose_general_ui", ArenaChooseGeneralView)
			.init(
				({ id }) => send(P.C_2_S_HUNTING_SELECT_HUNTER, { generalId: id }),
				app.role.hunting.curGeneralId,
				ARENA_CHOOSE_GENERAL_TYPE.HUNTING,
			);
	}

	/**
	 * Exactly one of game, kinds and timesZero is on: the game during a hunt, otherwise kinds
	 * while hunts are left, or timesZero at 0. Calling this during a hunt refills the quiver, so a
	 * mere refresh should use drawTallies instead.
	 */
	private draw(isPlaying: boolean): void {
		const { body } = this;
		const hasTimes = app.role.hunting.leftTimes > 0;
		this.isPlaying = isPlaying;
		this.game.node.active = isPlaying;
		body.need("hunter/hunting").active = isPlaying;
		body.need("kinds").active = !isPlaying && hasTimes;
		body.need("timesZero").active = !isPlaying && !hasTimes;
		// During the last hunt of the day leftTimes may already be 0, so isPlaying alone must be
		// enough for a full quiver.
		this.changeArrowVal(
			isPlaying || hasTimes ? CommonConfig.HUNTING_TOTAL_ARROW : 0,
		);
		this.drawTallies();
		this.drawPrices();
	}

	private drawPrices(): void {
		const { body } = this;
		for (const kind of Object.values(Hunt)) {
			const price = huntPrice(kind, standing());
			this.buttonOf(kind).isReady = mayHunt(kind, standing()) && canPay(price);
			const line = body.part(`kinds/kind${kind}/price`, GoodsLine);
			// A price of 0 becomes an empty list, and the mark for a free hunt is shown instead.
			line.showPrice(price || []);
			body.need(`kinds/kind${kind}/free`).active = !price;
		}
	}

	private drawTallies(): void {
		const { moneyVal, achieveVal, orderVal, leftTimes } = app.role.hunting;
		// The order must match the order of the nodes under tallies, since they are paired by
		// index.
		const values = [moneyVal, achieveVal, orderVal, leftTimes];
		for (const [i, tally] of this.body.need("tallies").nodes.entries())
			tally.part("value", Label).text = StringUtil.toLocalNumeric(
				values[i] ?? 0,
				2,
			);
	}

	private drawHunter(): void {
		const { body } = this;
		const { hunting, general } = app.role;
		const hunter = general.getGeneralById(hunting.curGeneralId);
		body.need("hunter").active = hunting.curGeneralId > 0;
		body.need("add").active = hunting.curGeneralId <= 0;
		// With an id whose general is not found, the box is on but keeps its former contents.
		if (!hunter) return;
		body.part("hunter/head", GeneralHead).show(hunter);
		body.part("hunter/curLv", Label).text = lang(
			"dialog.hunting.text32",
			hunter.level,
		);
		body.part("hunter/nextLv", Label).text = lang(
			"dialog.hunting.text33",
			hunter.next_reincarnation_level,
		);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.HUNTING_VIEW]: HuntingUI;
	}
}
