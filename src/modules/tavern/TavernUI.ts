/*
 * Shows the tavern's guests and lets the player talk to them, replace them or start an automatic
 * run. Guests and counters live in `app.role.tavern`; the view keeps the order on the screen and
 * redraws on events. Manual actions go through `spend`, which gets the price and the questions. A
 * run starts with TAVERN_AUTO_DRINK, and each TAVERN_DO_AUTO_LOGIC leads to one more `takeStep`,
 * until the count, the purse or the searches are used up or the player stops it.
 */
import { TavernNpcData } from "#cache/tavern/TavernNpcData";
import { GoodsLine } from "#core/common/GoodsLine";
import { CommonConfig } from "#core/config/CommonConfig";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { SUPREMACY_FUNTION_TYPE } from "#core/enum/SupremacyEnum";
import { TAVERN_NPC_TYPE } from "#core/enum/TavernEnum";
import {
	ACTIVITY_TYPE,
	SHOW_DOWN_TIME_TYPE,
	VIP_LEVEL,
} from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { onTaps } from "#core/view/lookup";
import { SingleRequest } from "#core/view/SingleRequest";
import {
	followLevels,
	listen,
	onGoodsChange,
	onNewDay,
	tellOutcome,
} from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { RecyclingList } from "#engine/RecyclingList";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { goodsText } from "#utils/goodsText";
import { Pictures } from "#utils/Pictures";
import { afterQuestions, mostText, Purse, searchesFor } from "#utils/runs";
import { ask, spend, whileOpen } from "#utils/spend";
import { isOpen, openView, toastGain, warn } from "#utils/ui";
import { TavernNpcItem } from "./TavernNpcItem";
import { TavernTalkPanel } from "./TavernTalkPanel";
import {
	drinking,
	invitingGod,
	runPrice,
	searching,
	type TavernAction,
	talking,
} from "./tavernActions";

const { TAVERN_MAX_GOD_VAL, TAVERN_TALK_NUM } = CommonConfig;

/** The tavern's guests, and the ways to new ones. It takes the steps of automatic talks. */
export class TavernUI extends ViewBase {
	/** In the order on the screen. */
	private guests: TavernNpcData[] = [];
	/**
	 * Shared by manual replacement and automatic steps; `recover` is its handler for a lost
	 * answer.
	 */
	private readonly request = new SingleRequest(this, recover);
	/** For the run that the player has agreed to in this window. */
	private purse?: Purse;
	/** How often it may still look for guests, whatever that has cost: not every server tells how many were free. */
	private searchesLeft = 0;

	override onLoad(): void {
		this.bindButtons();
		listen(this, EventEnum.TAVERN_LOAD_INFO, () => this.draw());
		onNewDay(this, () => {
			// Forgets yesterday's order, so the guests that come with the refresh aren't sorted by
			// it.
			this.guests = [];
			app.role.tavern.refresh();
		});
		for (const event of [
			EventEnum.TAVERN_UPDATE_FREE,
			EventEnum.TAVERN_UPDATE_ATTR_PANEL,
			EventEnum.ACTIVITY_TAVER_GENERAL_UPDATE,
		])
			listen(this, event, () => this.drawButtons());
		onGoodsChange(this, () => this.drawButtons());
		// Guests of an activity leave with it.
		listen(this, EventEnum.ACTIVITY_DAY, () => {
			// Redraws only if somebody on the screen may no longer come; `drawGuests` then leaves
			// him out.
			if (this.guests.some(({ mayCome }) => !mayCome)) this.drawGuests();
		});
		listen(this, EventEnum.TAVERN_SHOW_TALK, ({ data }) =>
			this.node.part("talk", TavernTalkPanel).showTalk(data),
		);
		// Otherwise nothing shows what he has given.
		tellOutcome(P.S_2_C_TAVERN_TALK_WITH_NPC, ({ res, npcId, npcType }) => {
			// The guest is rebuilt from the ids in the answer, so this doesn't depend on his still
			// being among the tavern's guests.
			const guest = TavernNpcData.newNpcData(npcId, npcType);
			// No toast for a result other than 1, for a guest without data, or while the tavern
			// window is open.
			if (res !== 1 || !guest || isOpen(V.TAVERN_VIEW)) return;
			const gifts = [
				...guest.rewardList.map((goods) => goodsText(goods)),
				...guest.effectList.map(({ text }) => text),
			];
			if (gifts.length) toastGain(gifts);
		});
		listen(this, EventEnum.TAVERN_AUTO_DRINK, () => this.run());
		// The next step waits until open questions are done, so a run doesn't go on behind a
		// dialog.
		listen(this, EventEnum.TAVERN_DO_AUTO_LOGIC, () =>
			afterQuestions(() => this.takeStep(), this),
		);
		followLevels(this, () => this.draw());
		this.drawActivity();
		// Repeats the drawing to keep the countdown moving and to hide the hint once the time is
		// up.
		this.schedule(() => this.drawActivity(), 1);
	}

	private get body(): SceneNode {
		return this.node.need("screen/body");
	}

	private bindButtons(): void {
		onTaps(this.body, {
			btnCity: () => this.replaceGuests(searching),
			btnDrink: () => this.replaceGuests(drinking),
			btnInviteGod: () => this.replaceGuests(invitingGod),
			btnOneKeyDrink: () => this.startOrStop(),
			btnGod: () => openView(V.TAVERN_SPE_GENERAL_PANEL),
			btnStatus: () => openView(V.TAVERN_GENERAL_VIEW),
		});
	}

	private draw(): void {
		const { body } = this;
		const { cityId, talkCount, immortalVal } = app.role.tavern;
		const hasGods = app.role.supremacy.isFunctionOpen(
			SUPREMACY_FUNTION_TYPE.TAVERN_GOD,
			false,
		);
		body.part("nameLb", Label).text =
			app.staticData.types.getTavernCityName(cityId);
		// Never shows a negative number, even if the count of talks has passed the limit.
		body.part("talkTimesLb", Label).text =
			lang("dialog.tavern.leftTimes") +
			Math.max(TAVERN_TALK_NUM - talkCount, 0);
		body
			.part("expProgressBar", ProgressBar)
			.show(immortalVal, TAVERN_MAX_GOD_VAL);
		body.need("expProgressBar").active = hasGods;
		body.need("expTitle").active = hasGods;
		body.need("supremacy_tips").active = !hasGods;
		// Must be set before `drawButtons`, which reads this node's `active` to choose the look of
		// `btnCity`.
		body.need("btnInviteGod").active =
			hasGods && immortalVal === TAVERN_MAX_GOD_VAL;
		this.drawGuests();
		this.drawButtons();
	}

	/** Guests who stay keep their order; new ones come last. */
	private drawGuests(): void {
		const { npcInfoMap } = app.role.tavern;
		// Looks each shown guest up again by key, which drops those who left and picks up replaced
		// data. The set then removes the doubles: with A, B, C on the screen and D, C, A in the
		// map, the result is A, C, D.
		const staying = this.guests.flatMap(({ key }) => npcInfoMap.get(key) ?? []);
		this.guests = [...new Set([...staying, ...npcInfoMap.values()])].filter(
			({ mayCome }) => mayCome,
		);
		const list = this.body.part("npcPanel", RecyclingList).of(TavernNpcItem);
		list.onRow((row, guest) => {
			row.ensure(TavernNpcItem).setData(guest);
			row.ensure(Button).onClick(() => this.talk(guest));
		});
		list.setData(this.guests);
		this.body.need("empty").active = !this.guests.length;
	}

	private drawButtons(): void {
		const { body } = this;
		const { isAuto, hasPoints } = app.role.tavern;
		drawPrice(body.need("btnCity"), searching());
		drawPrice(body.need("btnDrink"), drinking());
		body.part("btnCity", PushButton).kind = body.need("btnInviteGod").active
			? "patina"
			: "gilt";
		// While a run is on, the button stops it and is always ready; the VIP level matters only
		// for starting.
		body.part("btnOneKeyDrink", PushButton).setFields({
			text: lang(
				isAuto ? "wifeandson.onekeystop" : "dialog.recruit.autotalking",
			),
			kind: isAuto ? "cinnabar" : "patina",
			isReady: isAuto || mayRun(),
		});
		body.need("btnStatus").active = hasPoints;
		body.need("btnGod/eff").active = awaitsSpecialGeneral();
		Pictures.setGray(body.need("btnGod"), !awaitsSpecialGeneral());
	}

	private drawActivity(): void {
		// Without an activity the defaults give a remaining time of 0, which hides the hint. A
		// negative `value` does the same, whatever the end time.
		const { value = -1, endTime = 0 } =
			app.role.activity.getActivityDayInfo(ACTIVITY_TYPE.TAVERN) ?? {};
		const left = value >= 0 ? endTime - clock.serverUTCTime : 0;
		this.body.need("activityHint").active = left > 0;
		this.body.part("activityHint/labelTime", Label).text =
			lang("lucydial.newseven.text2") +
			DateTimeUtil.downTime(left, SHOW_DOWN_TIME_TYPE.CHINESE);
	}

	/** Warns first when a special guest would leave. */
	private replaceGuests(action: () => TavernAction): void {
		const isSpecial = ({ npcType }: TavernNpcData) =>
			npcType !== TAVERN_NPC_TYPE.NORMAL;
		spend(() => {
			// The action is built inside the callback, so its price and question belong to the
			// moment when `spend` asks for them. `run` is taken out because it gets wrapped below.
			const { question, consumeTip, run, ...offered } = action();
			const questions = question ? [{ question, consumeTip }] : [];
			const askFirst = this.guests.some(isSpecial);
			// Put in front, so the player hears about the guest he would lose before the question
			// about the price.
			if (askFirst)
				questions.unshift({
					question: lang("dialog.recruit.teshurenwu"),
					consumeTip: ConsumeTipEnum.TRAVEL_REFRESH_TIPS,
				});
			return {
				...offered,
				askFirst,
				questions,
				refusal: refusal(),
				// Passes the action through the shared request, so a lost answer ends in
				// `recover`.
				run: () => this.request.follow(run),
			};
		});
	}

	private talk(guest: TavernNpcData): void {
		const { npcInfoMap } = app.role.tavern;
		// A guest whose activity has ended is removed at no cost. For the others the callback
		// checks the key again and gives null if he has left in the meantime.
		if (!guest.mayCome) this.dismiss(guest);
		else
			spend(() =>
				npcInfoMap.has(guest.key)
					? { ...talking(guest), refusal: refusal(), target: guest.key }
					: null,
			);
	}

	private dismiss({ key }: TavernNpcData): void {
		warn(lang("allactivity.activityover"));
		app.role.tavern.npcInfoMap.delete(key);
		this.drawGuests();
	}

	private startOrStop(): void {
		const { tavern } = app.role;
		if (tavern.isAuto) {
			// Clears the remaining count as well, so a stopped run leaves nothing to go on with.
			tavern.autoCount = 0;
			this.stop();
		} else if (mayRun()) openView(V.TAVERN_ONE_KEY_PANEL);
		else warn(lang("dialog.tavern.text30"));
	}

	private run(): void {
		app.role.tavern.isAuto = true;
		// The purse has to exist before the first step, because `takeStep` without one asks the
		// player instead of acting. A continued run gets a fresh purse and a fresh number of
		// searches too.
		this.purse = new Purse(runPrice());
		this.searchesLeft = searchesFor(app.role.tavern.autoCount);
		this.takeStep();
	}

	/** A run that was left with the tavern, or has looked for guests for long, goes on if the player still wants it. */
	private offerToGoOn(): void {
		const { tavern } = app.role;
		// Consent leads back to `run`, which keeps the remaining `autoCount`; a refusal ends the
		// run.
		ask(
			whileOpen(this, () => ({
				question: `一键交谈尚余${tavern.autoCount}次，是否继续？\n${mostText(runPrice())}`,
				run: () => this.run(),
				fail: () => this.stop(),
			})),
		);
	}

	private stop(reason = ""): void {
		app.role.tavern.isAuto = false;
		if (reason) warn(reason);
		// The flag above is cleared even when the view is gone, but its nodes may be touched only
		// while it is valid.
		if (this.isValid) this.drawButtons();
	}

	private takeStep(): void {
		const { purse } = this;
		const { tavern } = app.role;
		// A step may have been waiting when the player stopped the run.
		if (!tavern.isAuto) return;
		// A finished count is tested before the purse, so a run with nothing left ends instead of
		// asking whether to go on.
		if (tavern.autoCount <= 0) this.stop(lang("dialog.tavern.text33"));
		else if (!purse) this.offerToGoOn();
		else {
			// Called just once per step, since it can dismiss guests and use up a search.
			const step = this.chooseStep();
			// No step while somebody is still awaited means that the searches are used up, so the
			// player is asked. If nobody is awaited, going on would be pointless and the run ends.
			if (!step && tavern.awaitsAnybody) this.offerToGoOn();
			else if (!step) this.stop("所选人物不会前来，一键交谈已结束");
			else if (purse.pay(step.price, refusal())) this.request.run(step.run);
			else this.stop();
		}
		this.drawButtons();
	}

	/** Undefined when nobody with whom the run talks will come any more, or it has looked for them for long. */
	private chooseStep(): TavernAction | undefined {
		const { tavern } = app.role;
		// `filter` makes a separate array, so the loop goes on undisturbed while `dismiss`
		// rebuilds `this.guests`.
		for (const guest of this.guests.filter((one) => tavern.chooses(one))) {
			if (guest.mayCome) return talking(guest);
			this.dismiss(guest);
		}
		// Chosen guests who are present come first and use no search. With 2 searches left, two
		// calls that get here still find a step and the third returns undefined.
		if (!tavern.awaitsAnybody || this.searchesLeft-- <= 0) return undefined;
		// A full bar is spent on inviting a god before any ordinary search.
		if (tavern.immortalVal >= TAVERN_MAX_GOD_VAL) return invitingGod();
		return tavern.isDrink ? drinking() : searching();
	}
}

/** After a lost answer a run has no next step, and the guests may have changed. */
function recover(): void {
	// Cleared before the refresh, so a step that is still waiting returns at the start of
	// `takeStep`.
	app.role.tavern.isAuto = false;
	app.role.tavern.refresh();
}

const refusal = () => lang("politics.notgoal");

const mayRun = () => app.role.vipLevel >= VIP_LEVEL.LEVEL_8;

/**
 * Exactly one of the free mark and the cost shows for a price of zero or more.
 */
function drawPrice(button: SceneNode, { price }: TavernAction): void {
	button.need("free").active = price === 0;
	button.need("costNode").active = price > 0;
	button.part("costNode", GoodsLine).showPrice(price);
}

function awaitsSpecialGeneral(): boolean {
	// A set `purpleGeneralStatus` rules out everybody. Otherwise one guest is enough if he isn't
	// recruited, may come and has a limit within the role's level: at level 60 a limit of 60
	// counts and 61 doesn't.
	const { tavern, level, purpleGeneralStatus } = app.role;
	return (
		!purpleGeneralStatus &&
		[...tavern.speGeneralInfoMap.values()].some(
			(guest) => !guest.isRecruit && guest.levelLimit <= level && guest.mayCome,
		)
	);
}
