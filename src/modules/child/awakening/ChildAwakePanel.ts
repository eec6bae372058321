/*
 * Runs the awakening of one child, for the player and for the automatic loop. Taps go through
 * `spend`, which gets the price and the question, while the loop calls `take` and `refresh`
 * directly; both ways set `isChosen`, which holds back a further choice until `onOffer` receives
 * the next cards. `onTaken` announces what a card brought, and `settle` deals the new cards or,
 * when the offer is complete, ends the awakening. While a special event is told, `isTelling`
 * delays that.
 */
import type { Outcome } from "#cache/child/ChildData";
import { hushSchool } from "#cache/child/panels";
import { MavoPath } from "#config/MavoPath";
import { CommonHeadView } from "#core/common/CommonHeadView";
import { CommonConfig } from "#core/config/CommonConfig";
import {
	CHILD_AWAKE_EVENT_TYPE,
	CHILD_AWAKE_EFFECT_VALUE as Grade,
	CHILD_SECTION as Section,
} from "#core/enum/ChildEnum";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { shortAmount } from "#core/look/amounts";
import { Flash } from "#core/look/Flash";
import { ItemCell } from "#core/look/ItemCell";
import { PushButton } from "#core/look/PushButton";
import { checkKnown } from "#core/view/checkKnown";
import { onTaps, partOf } from "#core/view/lookup";
import { SingleRequest } from "#core/view/SingleRequest";
import {
	listen,
	onGoodsChange,
	onNewDay,
	receive,
} from "#core/view/subscriptions";
import { EffectNode } from "#engine/EffectNode";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { ChildView } from "#modules/child/ChildView";
import { askForChild } from "#modules/child/SchoolPanel";
import { Connection, type ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { MessageBox } from "#utils/MessageBox";
import { WAIT } from "#utils/refusal";
import { afterQuestions } from "#utils/runs";
import { type PaidAction, sendConfirmed, spend, whileOpen } from "#utils/spend";
import { openView, toast, warn } from "#utils/ui";
import { AutoAwake } from "./AutoAwake";
import { type AwakeData, AwakeOffer, goldPrice, iconOf } from "./AwakeOffer";
import { ChildAwakeEventItem } from "./ChildAwakeEventItem";
import { ChildAwakeInfoPanel } from "./ChildAwakeInfoPanel";
import { costText, ignoringRare, offerOf } from "./cardOffer";
import { announceCombo } from "./combos";
import { tellEvent } from "./specialEvents";

type TrainRecord = ReceivedRecord<typeof P.S_2_C_GENERAL_SCHOOL_AWAKE_TRAIN>;

/** Between a record and the loop's next step. */
const STEP_SECONDS = 1;
/**
 * Keys are the names of nodes under `costNode`, so a renamed node has to be renamed here too.
 */
const STOCKS: Readonly<Record<string, number>> = {
	layout_bun: Kind.BUN,
	layout_meat: Kind.MEAT,
	layout_wine: Kind.WINE,
	layout_pearl: Kind.PEARL,
	layout_jade: Kind.JADE,
	layout_censer: Kind.CENSER,
};
/** Of the cells in the run of events. */
const HIT_QUALITY = 4;
/** The lettering of a special event's outcome, by its rate. */
const OUTCOMES = ["", "QT140", "QT139", "QT138"];

const isStory = ({ eventType }: AwakeData) =>
	eventType === CHILD_AWAKE_EVENT_TYPE.SPECIAL;

/** A grown child takes event cards until it is awakened. */
export class ChildAwakePanel extends ChildView {
	/**
	 * Undefined until the first record arrives, then replaced as a whole by each new one. The loop
	 * and the settings view read it from here, and `sendCard` compares the reference to see
	 * whether new cards have come.
	 */
	offer: AwakeOffer | undefined;
	/** A special event is being told; the player's new cards and the end of the awakening wait for its end. */
	private isTelling = false;
	/** A card was taken, or others were asked for, and the next ones haven't come yet. */
	private isChosen = false;
	/**
	 * The panel itself is the loop's table: the loop reads `offer` and calls `take`, `refresh` and
	 * `onTurn`.
	 */
	private readonly loop = new AutoAwake(this);
	private readonly request = new SingleRequest(this, () => this.reload());

	override onLoad(): void {
		const { node, child, loop } = this;
		partOf(node, "info", ChildAwakeInfoPanel).init(child);
		onTaps(node, {
			btnHelp: () =>
				openView(
					V.CHILD_DOUBLE_HIT_VIEW,
					this.offer?.chain.map(({ ident }) => ident) ?? [],
				),
			btnRefresh: () => spend(whileOpen(this, () => this.refreshing())),
			btnStop: () => spend(() => this.stopping()),
			btnAutoAwake: () => {
				if (loop.isRunning) loop.stop();
				else if (checkKnown(this.offer)) openView(V.CHILD_AWAKE_AUTO_VIEW);
			},
		});
		listen(this, EventEnum.CHILD_AWAKE_INFO, (record) => {
			// Records of other children arrive through the same event and must not replace this
			// offer.
			if (record.pos === child.pos) this.onOffer(new AwakeOffer(record));
		});
		listen(this, EventEnum.CHILD_AWAKE_SEL_EVENT, (card) => this.select(card));
		listen(this, EventEnum.CHILD_AWAKE_SPE_FINISH, (outcome) =>
			this.endStory(outcome),
		);
		listen(this, EventEnum.CHILD_STOP_AUTO_AWAKE, () => loop.stop());
		listen(this, EventEnum.CHILD_AWAKE_START_AUTO, (data) => {
			// The loop starts before the story is ended, because `endTelling` may settle a
			// complete offer and thereby stop the loop. `stepLoop` then finds it stopped and does
			// nothing.
			loop.start(data);
			if (this.isTelling) this.endTelling();
			this.stepLoop();
		});
		onGoodsChange(this, () => this.drawStocks());
		listen(this, EventEnum.CHILD_DATA_CHANGED, ({ pos, section }) => {
			if (pos === child.pos && section !== Section.SEVEN) this.disposeSelf();
		});
		receive(this, P.S_2_C_GENERAL_SCHOOL_AWAKE_TRAIN, (record) => {
			if (record.pos === child.pos) this.onTaken(record);
		});
		receive(this, P.S_2_C_GENERAL_SCHOOL_WRONG_TIP, () => {
			if (this.request.isAnswered) this.reload();
		});
		this.atEnd(() => {
			// Closing the panel doesn't pass through `loop.stop`, so the flag that the loop raised
			// is lowered here.
			app.role.child.isAutoAwake = false;
			hushSchool();
		});
		// An answer that is under way has the new counts and prices.
		onNewDay(this, () => {
			if (!this.isChosen) this.askForOffer();
		});
		this.drawStocks();
		this.askForOffer();
	}

	/** What the loop does at its turns. */
	onTurn(isRunning: boolean): void {
		const { node } = this;
		// The auto button stays usable while the loop runs, since a tap on it is what stops the
		// loop.
		partOf(node, "btnRefresh", PushButton).interactable = !isRunning;
		partOf(node, "btnStop", PushButton).interactable = !isRunning;
		partOf(node, "btnAutoAwake", PushButton).text = lang(
			isRunning ? "wifeandson.awaken.text44" : "wifeandson.awaken.text9",
		);
		node
			.part("screen/common_head_ui", CommonHeadView)
			.setGetBtnEnabel(!isRunning);
	}

	/** For the loop, which waits for every answer. */
	take(card: AwakeData): void {
		this.isChosen = true;
		this.sendCard(card);
	}

	refresh(): void {
		this.isChosen = true;
		// Serves the loop and the player's paid refresh alike; `isChosen` is already set, so the
		// record that comes counts as awaited.
		this.request.follow(() => this.askForOffer(true));
	}

	private get items(): ChildAwakeEventItem[] {
		return this.node.all(ChildAwakeEventItem);
	}

	private askForOffer(isNew = false): void {
		send(P.C_2_S_GENERAL_SCHOOL_AWAKE_INFO, {
			pos: this.child.pos,
			refresh: Number(isNew),
		});
	}

	/** After a lost answer or a refusal; the child's record brings the cards with it. */
	private reload(): void {
		// Both flags have to fall, or the cards that arrive would stay undealt behind a story and
		// taps would keep getting the waiting message.
		this.isTelling = this.isChosen = false;
		this.loop.stop();
		askForChild(this.child);
	}

	// What the player does

	private select(card: AwakeData): void {
		const { offer, loop } = this;
		// `includes` compares references, so a card from an offer that has since been replaced is
		// ignored. While the loop runs, taps do nothing.
		if (offer?.cards.includes(card) && !loop.isRunning)
			spend(whileOpen(this, () => this.taking(card)));
	}

	private taking({ index, row }: AwakeData): PaidAction | string | null {
		const { offer, child, isChosen } = this;
		if (!offer || isChosen) return WAIT;
		// The offer may have changed since the tap, so the card is looked up again by its place.
		// The place alone isn't enough: another row there means another event, and the player has
		// to choose again.
		const card = offer.cards.find((one) => one.index === index);
		if (!card || card.row !== row) return "事件已更换，请重新选择";
		// The target names the exact choice. Child 2, card 1 and no skill on offer give "2,1,0"; a
		// special event also counts as 0, because `skillId` is never negative.
		const action = {
			...offerOf(card, offer, child),
			askFirst: true,
			target: [child.pos, index, offer.skillId].join(),
		};
		return {
			...action,
			run: () => {
				// Set before the card fades, so that a second tap during the animation is told to
				// wait.
				this.isChosen = true;
				if (isStory(card)) this.hideOthers(card);
				// The same action goes to `sendConfirmed` with the network request as its `run`,
				// so price and target stay those the player agreed to.
				this.sendCard(card, (run) => sendConfirmed(() => ({ ...action, run })));
			},
		};
	}

	private hideOthers(card: AwakeData): void {
		for (const item of this.items)
			if (item.awakeData !== card) item.showItemDisappear();
	}

	/** The request goes out once the card has gone; `deliver` sends it. */
	private sendCard(
		card: AwakeData,
		deliver = (request: () => void) => request(),
	): void {
		const { pos } = this.child;
		// Found before the animation starts, by the reference that `deal` stored.
		const item = this.items.find(({ awakeData }) => awakeData === card);
		const { index, row } = card;
		item?.showItemDisappear(() => {
			deliver(() => {
				const id = P.C_2_S_GENERAL_SCHOOL_AWAKE_TRAIN;
				const request = this.request.send(id, { pos, index });
				// Cards without a row, those of a skill or a special event, are counted under 0.
				app.role.child.takenCards.add(row?.ident ?? 0, request);
				const { offer } = this;
				// Asks for the cards only if nothing has happened since: the same offer is still
				// held, the choice is still open and the panel still exists. Otherwise a late call
				// would fetch cards that are already here.
				const ask = () => {
					// The new cards haven't come behind the answer.
					if (this.offer === offer && this.isChosen && this.isValid)
						this.request.follow(() => this.askForOffer());
				};
				request?.afterwards((outcome) => {
					if (outcome === "answered") Connection.get().keepAlive.afterRest(ask);
				});
			});
			// Its goods have run short meanwhile.
			if (this.request.isPending) return;
			// No request went out, so no new record will clear the flag. Settling deals the
			// present offer again and brings the vanished card back.
			this.isChosen = false;
			this.settle();
		});
	}

	private refreshing(): PaidAction | string {
		const { offer } = this;
		if (!offer) return WAIT;
		if (this.isTelling) return "奇遇未了，稍后再更换";
		const price = offer.refreshPrice();
		// Cards count as rare when the first has at least grade three or when a skill is on offer;
		// without cards the grade is 0.
		const isRare =
			(offer.cards[0]?.effectValue ?? 0) >= Grade.THREE ||
			offer.extraOf(CHILD_AWAKE_EVENT_TYPE.SKILL);
		const { question: warning, consumeTip } = ignoringRare();
		// Once the player has silenced the rare warning, the ordinary question takes its place,
		// and with a free refresh there is none. If the warning is still on and the price is 20,
		// one question holds both the warning and the 20 gold.
		const asksOfRare = isRare && !MessageBox.isSilenced(consumeTip);
		const question = price ? lang("child.hint.text7", price) : undefined;
		return {
			price: goldPrice(price),
			question,
			consumeTip: ConsumeTipEnum.AWAKEN_REFRESH_TIPS,
			...(asksOfRare && {
				question: price ? `${warning}\n更换需${price}元宝` : warning,
				consumeTip,
			}),
			target: `new cards for ${this.child.pos}`,
			run: () => this.refresh(),
		};
	}

	private stopping(): PaidAction | null {
		const { CHILD_STOP_AWAKE_COST } = CommonConfig;
		const { child } = this;
		const { pos, section } = child;
		// The child may have left this section meanwhile; then there is nothing to stop or to pay
		// for.
		if (section !== Section.SEVEN) return null;
		return {
			price: goldPrice(CHILD_STOP_AWAKE_COST),
			question: lang("wifeandson.awaken.text60", CHILD_STOP_AWAKE_COST),
			consumeTip: ConsumeTipEnum.AWAKEN_STOP,
			target: pos,
			run: () => {
				// The stop goes out ahead of the request for the child, so that the record asked
				// for can already show its effect.
				send(P.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD_STOP, { pos });
				askForChild(child);
				this.disposeSelf();
			},
		};
	}

	// What the server answers

	private onTaken({ index, eventId, specEvt }: TrainRecord): void {
		// The cards on the table are still those of the old offer if the answer comes before the
		// new record, so the place leads to the card that was taken.
		const item = this.items.find(({ awakeData }) => awakeData?.index === index);
		// Otherwise others have been dealt in its place.
		if (item?.awakeData && this.isChosen)
			this.announce(item.awakeData, item.isDoubleHit);
		if (eventId) announceCombo(eventId);
		if (specEvt) this.live(specEvt);
	}

	private announce(card: AwakeData, isDoubleHit: boolean): void {
		if (card.row) partOf(this.node, "gain", Flash).play();
		// A continued run is announced even while the loop runs; the loop keeps the other messages
		// quiet. A special event gets none here, because its outcome is told by `endStory`.
		if (isDoubleHit) warn(lang("wifeandson.awaken.text34", costText(card)));
		else if (this.loop.isRunning) return;
		else if (card.row) warn(lang("wifeandson.awaken.text33", costText(card)));
		else if (!isStory(card)) warn(lang("wifeandson.awaken.text36"));
	}

	private live(event: number): void {
		// Before any loop has been started nothing is skipped and the story is told. A skipped one
		// goes straight to its outcome.
		this.isTelling = !this.loop.skipsStories;
		if (this.isTelling) tellEvent(event);
		else this.endStory(this.child.outcomeOf(event));
	}

	private endStory(outcome?: Outcome): void {
		// Reached from the finished story or directly from `live`. Without an outcome, or with
		// rate 0, no lettering is played, but the telling still ends.
		if (outcome?.rate) {
			const { rate, minValue } = outcome;
			const lettering = partOf(this.node, "outcome", EffectNode);
			// The rate is the index into `OUTCOMES`, whose place 0 is a filler: rate 2 plays
			// "QT139" and picks the text `child.label.speffect2`.
			lettering.path = `${MavoPath.CHILD_UI}${OUTCOMES[rate]}`;
			lettering.play();
			toast(lang(`child.label.speffect${rate}`) + minValue);
		}
		this.endTelling();
	}

	private endTelling(): void {
		this.isTelling = false;
		// If the next cards are still under way, `onOffer` will settle them itself, as `isTelling`
		// is now false.
		if (!this.isChosen) this.settle();
	}

	private onOffer(offer: AwakeOffer): void {
		// Has to be read before the flag is cleared, because it decides below whether the loop may
		// go on.
		const wasAwaited = this.isChosen;
		this.isChosen = false;
		send(P.C_2_S_LOAD_REWARD_RESOURCE_INFO, {});
		this.offer = offer;
		this.drawOffer(offer);
		// A story holds the new cards back, except from a running loop. The end of the awakening
		// waits for the story even then.
		if (!this.isTelling || (this.loop.isRunning && !offer.isComplete))
			this.settle();
		// Only an awaited offer leads to a step. Records that come unasked, or from the first
		// request on opening, just redraw, so they can't drive the loop twice. With no loop
		// running the step does nothing.
		if (wasAwaited)
			this.scheduleOnce(
				() => afterQuestions(() => this.stepLoop(), this),
				STEP_SECONDS,
			);
	}

	/** While an answer is under way, the step waits for it. */
	private stepLoop(): void {
		if (!this.isChosen) this.loop.step();
	}

	/** Deals the new cards, or ends the awakening. */
	private settle(): void {
		const { offer, child } = this;
		if (!offer) return;
		if (!offer.isComplete) {
			// Items and cards are matched by their order; an item beyond the last card hides
			// itself.
			for (const [place, item] of this.items.entries()) item.deal(offer, place);
			return;
		}
		// The loop is stopped before the school's panel changes, which also gives the buttons
		// back.
		this.loop.stop();
		events.emit(EventEnum.CHILD_SHOW_GLOABL_EFF, `${MavoPath.CHILD_UI}QT130`);
		app.role.child.showChildPanelBySection(child);
	}

	private drawOffer(offer: AwakeOffer): void {
		const { node } = this;
		const { freeRefreshes, freeAwakenings, chain, value } = offer;
		const { CHILD_AWAKE_USE_MAX, CHILD_AWAKE_MAX_PROGRESS } = CommonConfig;
		// Rounded down, so that 100% appears only at the maximum: with a maximum of 300, a value
		// of 299 shows 99%.
		const percent = Math.floor((100 * value) / CHILD_AWAKE_MAX_PROGRESS);
		partOf(node, "leftRefreshNum", Label).text = `${freeRefreshes}/1`;
		partOf(node, "leftEventNum", Label).text =
			`${freeAwakenings}/${CHILD_AWAKE_USE_MAX}`;
		const progress = partOf(node, "progress", ProgressBar);
		progress.progress = percent / 100;
		progress.node.part("label", Label).text = `${percent}%`;
		// Cells beyond the run are cleared: a run of two events fills places 0 and 1, and the
		// others get quality 0.
		for (const [place, cell] of node.need("screen/body/chain").nodes.entries())
			cell.ensure(ItemCell).setFields({
				picture: iconOf(chain[place]),
				quality: chain[place] ? HIT_QUALITY : 0,
			});
	}

	private drawStocks(): void {
		const stocks = this.node.need("screen/body/costNode");
		for (const [name, kind] of Object.entries(STOCKS))
			stocks.part(`${name}/res_value`, Label).text = shortAmount(
				Goods.getResourceNum(kind),
			);
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		/** The path of an effect that plays over the school. */
		[EventEnum.CHILD_SHOW_GLOABL_EFF]: string;
	}
}

declare module "#core/view/Views" {
	interface Views {
		/**
		 * Gives `shownView` the panel's type, through which the settings view reads `offer`.
		 */
		[V.CHILD_AWAKE_PANEL]: ChildAwakePanel;
	}
}
