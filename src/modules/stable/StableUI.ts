/*
 * Runs the stable screen: it keeps the number of the chosen bloodline, looks up the horse behind
 * it on each redraw, and turns taps into requests or paid actions. Handlers don't change the horse
 * themselves; server news arrives as events, and these lead back to the same redraw. Refusals and
 * prices are computed by functions outside the class, which the buttons ask when drawn and again
 * when tapped, because the state may have changed in between.
 */
import type { HorseData } from "#cache/stable/HorseData";
import { PayButton } from "#core/common/PayButton";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import {
	DISCOUNT_TYPE,
	REWARD_GOODS_TYPE as Kind,
	STORAGE_KEY,
} from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { askDaily, listen, onGoodsChange } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { type Forage, rushesADay } from "#rules/stableRules";
import { lang } from "#static_data/lang";
import { discounted } from "#utils/discounted";
import { StaticDataUtil } from "#utils/StaticDataUtil";
import { type PaidAction, spend } from "#utils/spend";
import { openView, toast, warn } from "#utils/ui";
import { HorseStage } from "./HorseStage";
import { HorseValues } from "./HorseValues";
import { onHorseChange } from "./onHorseChange";
import { hasForage, StableAddForagePanel } from "./StableAddForagePanel";
import { StableSelPanel } from "./StableSelPanel";

/** From this VIP level on, rushes are as good as endless. */
const UNCOUNTED_VIP = 10;
/** Where the horse stands: in the middle of its pasture, or beside the list of horses. */
const STAGE = { free: -225, besideList: -120 };

/** Shows one horse at a time, and trains, rushes, feeds and unlocks it. */
export class StableUI extends ViewBase {
	_addHayPanelPfb: Element | null = null;

	/** The bloodline on show, whichever step it is at. */
	private blood = 0;

	/**
	 * The listeners come before the first choice, and the picker is closed before a horse is
	 * chosen. Closing it already triggers a redraw, which ends early if no horse is found for the
	 * initial bloodline 0.
	 */
	override onLoad(): void {
		this.bindWays();
		this.listenToStable();
		this.showPicker(false);
		this.chooseLast();
		// Paired with onDestroy, which allows the mansion to be seen again.
		events.emit(EventEnum.SHOW_MANSION, false);
		askDaily(this, () => send(P.C_2_S_HORSE_INFO, {}));
	}

	override onDestroy(): void {
		events.emit(EventEnum.SHOW_MANSION, true);
	}

	private get body(): SceneNode {
		return this.node.need("screen/body");
	}

	private get stage(): HorseStage {
		return this.body.part("stage", HorseStage);
	}

	private get picker(): StableSelPanel {
		return this.body.part("StableSelPanel", StableSelPanel);
	}

	private bindWays(): void {
		const { body } = this;
		const ways = {
			btnDesc: () => openView(V.STABLE_DESC_VIEW),
			"values/stateInfoBtn": () => openView(V.STABLE_ATTR_INFO_VIEW),
			"values/horseInfoBtn": () => openView(V.STABLE_HORSE_VIEW, this.blood),
		};
		// Each of these ways closes the picker before it opens its view. The bloodline is read at
		// the tap, not when the buttons are bound, so the current choice is passed on.
		for (const [path, open] of Object.entries(ways))
			body.part(path, Button).onClick(() => {
				this.showPicker(false);
				open();
			});
		body.part("values/posAddBtn", Button).onClick(() => spend(nextPlace));
		body
			.part("btnHorse", Button)
			.onClick(() => this.showPicker(!this.picker.node.active));
	}

	private listenToStable(): void {
		listen(this, EventEnum.STABLE_INFO, () => this.chooseLast());
		listen(this, EventEnum.STABEL_ON_SEL_HORSE, (horse) => this.choose(horse));
		onGoodsChange(this, () => this.draw());
		onHorseChange(this, () => this.draw());
		// The horse is now at another step with another ident. Choosing it stores the new ident
		// and redraws before the effect plays; an unknown ident or another bloodline is left
		// alone.
		listen(this, EventEnum.STABLE_UPGRADE_STAR, ({ nextId }) => {
			const next = app.role.stable.getHorseJsonById(nextId);
			if (next?.blood !== this.blood) return;
			this.choose(next);
			this.stage.playStepUp();
		});
		listen(this, EventEnum.STABLE_SPEEDUP, ({ blood, expAdd, rate }) => {
			// A rush of a bloodline that isn't on show, or one that brought no experience, gives
			// neither message nor effect.
			if (blood !== this.blood || expAdd <= 0) return;
			toast(
				rate > 1
					? lang("horse.info.text97", expAdd, rate)
					: lang("horse.info.text44", expAdd),
			);
			this.stage.playRush();
		});
	}

	/**
	 * Falls back in order: the role's horse in the bloodline of the stored one, the role's first
	 * horse, then the first entry of the picker. The stable may still be empty when the view
	 * loads; then nothing is chosen, and STABLE_INFO calls this again.
	 */
	private chooseLast(): void {
		const { stable } = app.role;
		const stored = StaticDataUtil.getLocalStorage(STORAGE_KEY.STABLE_SEL);
		// The stored horse may have moved to its next step since.
		const last = stable.getHorseJsonById(Number(stored));
		const horse =
			stable.getHorseByBloodId(last?.blood ?? 0) ??
			stable.horses[0] ??
			stable.getShowList()[0];
		if (horse) this.choose(horse);
	}

	/**
	 * Storage receives the ident of the step, while the view keeps the bloodline, which outlives a
	 * rise to the next step.
	 */
	private choose({ ident, blood }: HorseData): void {
		StaticDataUtil.setLocalStorage(STORAGE_KEY.STABLE_SEL, ident);
		this.blood = blood;
		this.draw();
	}

	/**
	 * The picker's active flag has to be set before the redraw, because the redraw fills the
	 * picker only while it is open.
	 */
	private showPicker(isOpen: boolean): void {
		this.picker.node.active = isOpen;
		this.stage.node.x = isOpen ? STAGE.besideList : STAGE.free;
		this.body.need("btnHorse/up").active = !isOpen;
		this.body.need("btnHorse/down").active = isOpen;
		this.draw();
	}

	private draw(): void {
		const { stable } = app.role;
		// A bloodline the role doesn't own yet is represented by the first step in its list, so
		// that it can be looked at and unlocked.
		const horse =
			stable.getHorseByBloodId(this.blood) ??
			stable.getBloodList(this.blood)[0];
		if (!horse) return;
		this.stage.show(horse);
		this.body.part("values", HorseValues).show(horse);
		if (this.picker.node.active) this.picker.show(horse);
		this.body.need("lock").active = horse.isShowLock();
		this.body.need("actions").active = !horse.isShowLock();
		this.drawLock(horse);
		this.drawTraining(horse);
		this.drawRush(horse);
	}

	private drawLock(horse: HorseData): void {
		const button = this.body.part("lock/unlock", PushButton);
		this.body.part("lock/desc", Label).text = horse.row.unlockDesc;
		button.isReady = horse.checkCanUnlock();
		// The condition is checked again at the tap, since it may have changed after the button
		// was drawn.
		button.onClick(() => {
			if (horse.checkCanUnlock())
				send(P.C_2_S_HORSE_UNLOCK, { ident: horse.ident });
			else warn(lang("horse.error.text04"));
		});
	}

	private drawTraining(horse: HorseData): void {
		const start = this.body.part("actions/startTrainBtn", PushButton);
		const stop = this.body.part("actions/stopTrainBtn", PushButton);
		// The same request starts and stops training, so both buttons share it. It goes through
		// spend without a price.
		const toggle = () =>
			spend(() => ({
				target: `training ${horse.blood}`,
				run: () => send(P.C_2_S_HORSE_TRAIN, { blood: horse.blood }),
			}));
		// Holds a text or false. Full stars are named before the lack of a free training place, so
		// a horse to which both apply gets the first message.
		const refusal = horse.isMaxStar
			? lang("horse.info.text52")
			: app.role.stable.remainTrainNum <= 0 && lang("horse.hint.text3");
		start.node.active = !horse.isTrain;
		start.isReady = !refusal;
		start.onClick(() => (refusal ? warn(refusal) : toggle()));
		// Stopping has no refusal: it stays possible at full stars and with no free place, which
		// it may be needed for.
		stop.node.active = horse.isTrain;
		stop.onClick(toggle);
		const eat = this.body.part("actions/btnEat", PushButton);
		eat.isReady = !feedRefusal(horse);
		eat.onClick(() => this.feed(horse));
	}

	private drawRush(horse: HorseData): void {
		const { stable, vipLevel } = app.role;
		const rush = this.body.part("actions/interactBtn", PayButton);
		const inspire = this.body.part("actions/interactBuffBtn", PayButton);
		// The two paid buttons follow different conditions: a rush disappears at full stars, while
		// inspiring appears once the horse is finished.
		rush.node.active = !horse.isMaxStar;
		inspire.node.active = horse.isFinished;
		offerUnless(
			rush,
			() => rushRefusal(horse),
			() => rushOf(horse),
		);
		offerUnless(
			inspire,
			() => inspireRefusal(horse),
			() => inspirationOf(horse),
		);
		const left = this.body.part("actions/rushLeft", Label);
		// Below the limit the label reads as rushes left over rushes a day, for example 24/25;
		// from the limit on it is hidden.
		left.node.active = vipLevel < UNCOUNTED_VIP;
		left.text = `${stable.lashRushNum}/${rushesADay(vipLevel)}`;
	}

	/**
	 * Does nothing when there is no refusal and no prefab has been set. The panel chooses kind and
	 * number, and its callback turns them into a paid action whose price is that very forage.
	 */
	private feed(horse: HorseData): void {
		const refusal = feedRefusal(horse);
		if (refusal) warn(refusal);
		else if (this._addHayPanelPfb)
			this.node
				.addChild(instantiate(this._addHayPanelPfb))
				.ensure(StableAddForagePanel)
				.initData(horse, (kind, num) =>
					spend(() => ({
						price: { kind, amount: num },
						target: horse.blood,
						run: () => sendForage(kind, horse.blood, num),
					})),
				);
	}
}

/**
 * The empty stock is tested first, so a horse at full stars without any forage gets the message
 * about forage.
 */
function feedRefusal({ isMaxStar }: HorseData): string | undefined {
	if (!hasForage()) return lang("horse.hint.text1");
	return isMaxStar ? lang("horse.info.text52") : undefined;
}

function rushOf({ blood }: HorseData): PaidAction {
	const { stable } = app.role;
	const table = app.staticData.horseTrainingJson.settings;
	const price = priceOfRush();
	// The question mentions this extra only when it is above zero: 5 is written as (+5), and 0
	// leaves an empty string.
	const extra = stable.getRushSpecialExpTime();
	return {
		price,
		refusal: lang("stable.rush.goldLess", price),
		question: lang(
			"horse.info.text26",
			price,
			table.rushMins,
			extra > 0 ? `(+${extra})` : "",
			60 * table.perRushAddsCommonExp,
			60 * table.commonExpAddLimit,
			table.perRushAddsMins,
			table.rushAddsMinsLimit,
		),
		target: blood,
		consumeTip: ConsumeTipEnum.HORSE_INTERACT,
		run: () => stable.doSpeedUp(blood),
	};
}

function inspirationOf({ blood }: HorseData): PaidAction {
	const price = priceOfRush();
	// The stored strength is in hundredths: 105 is shown as 1.05 in the question. inspireRefusal
	// compares the undivided numbers.
	const strength = app.role.stable.getBuffParamById(blood) / 100;
	return {
		price,
		refusal: lang("train.auto.train.text4"),
		question: lang("horse.info.text93", price, strength),
		target: blood,
		run: () => app.role.stable.inspire(blood),
	};
}

/**
 * Has three outcomes. Without a setting or price there is null; with a setting of level 30 a role
 * of level 20 gets the text that names 30; at level 30 or above the purchase is offered.
 */
function nextPlace(): PaidAction | string | null {
	const [level = 0, price] = app.role.stable.getBuyPosSetting() ?? [];
	if (price === undefined) return null;
	if (level > app.role.level) return lang("stable.posAdd.text1", level);
	return {
		price,
		refusal: lang("stable.posAdd.goldLess", price),
		question: lang("horse.info.text56", price),
		run: () => send(P.C_2_S_HORSE_BUY_TRAIN_NUM, {}),
	};
}

/**
 * Each kind has its own request, though both carry the same fields.
 */
function sendForage(kind: Forage, blood: number, num: number): void {
	if (kind === Kind.FORAGE) send(P.C_2_S_HORSE_FEED_FORAGE, { blood, num });
	else send(P.C_2_S_HORSE_FEED_LOW_FORAGE, { blood, num });
}

/**
 * Used for rushing and for inspiring, so both cost the same at a given moment, and the same
 * discount applies to both.
 */
const priceOfRush = () =>
	discounted(app.role.stable.getCurPaymentVal(), DISCOUNT_TYPE.HORSE_INTERACT);

function rushRefusal({ isTrain }: HorseData): string | undefined {
	if (!isTrain) return "请先开始训练";
	if (app.role.stable.lashRushNum <= 0) return lang("horse.info.text37");
	return undefined;
}

/**
 * A weaker effect may not replace a stronger one that still runs: 105 is refused while 110 has
 * time left. An equal or stronger one is accepted, and so is any strength above zero once the time
 * has run out. Rushes left are checked first, as inspiring needs them too.
 */
function inspireRefusal({ blood }: HorseData): string | undefined {
	const { stable } = app.role;
	const strength = stable.getBuffParamById(blood);
	const running = stable.getBuffParamById(stable.buffId);
	if (stable.lashRushNum <= 0) return lang("horse.info.text37");
	if (!strength) return "该血统没有激励效果";
	if (stable.buffLeftTime > 0 && strength < running)
		return lang("horse.info.text72");
	return undefined;
}

/**
 * The refusal is asked twice: now, to set how the button looks, and at the tap, where its text
 * takes the place of the action. The action is also built at the tap, so its price is the one
 * valid then.
 */
function offerUnless(
	button: PayButton,
	refusal: () => string | undefined,
	action: () => PaidAction,
): void {
	button.isReady = !refusal();
	button.offer(action);
	button.onClick(() => spend(() => refusal() ?? action()));
}

declare module "#framework/events" {
	interface EventPayloads {
		/** Whether the mansion may be seen. */
		[EventEnum.SHOW_MANSION]: boolean;
	}
}
