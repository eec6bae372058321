/*
 * Trains a child's attributes in section TWO, one tap at a time or in a loop that runs by itself.
 * Each project record that `TrainingView` accepts comes to `onProject`, which redraws the cards
 * and then calls `stepLoop`. A step of the loop either trains a top-grade project or asks for new
 * projects, and the record that follows starts the next step. A single tap goes through `spend`,
 * which gets its price and questions from `training` or `refreshing`. Loop and window share
 * `autoTrainNum`, the purse and the child's current project record.
 */
import type { ProjectRecord } from "#cache/child/ChildData";
import { sayInSchool } from "#cache/child/panels";
import { lineOf, speakerOf } from "#cache/confidant/speakers";
import { ColorConfig } from "#core/config/ColorConfig";
import { CommonConfig } from "#core/config/CommonConfig";
import {
	CHILD_TRAIN_EFFECT,
	CHILD_SECTION as Section,
} from "#core/enum/ChildEnum";
import {
	CONFIDANT_TALK_EVENT,
	CONFIDANT_WOMEN_TALK_TYPE,
} from "#core/enum/ConfidantEnum";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { DISCOUNT_TYPE, EFFECT_TYPE, GOLD_PAY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors, colorText } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { onTaps, partOf, showNodes } from "#core/view/lookup";
import { SingleRequest } from "#core/view/SingleRequest";
import { onGoodsChange, receive, receiveOwn } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { askToRestudy } from "#modules/child/restudy";
import { askForChild } from "#modules/child/SchoolPanel";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { SentRequest } from "#network/Requests";
import { send } from "#network/send";
import { PROJECT_REFRESH_PRICE, trainingPrice } from "#rules/childRules";
import { lang } from "#static_data/lang";
import type { HobbyRow } from "#static_data/Tables";
import { askForNewCounts } from "#utils/askForNewCounts";
import { discounted } from "#utils/discounted";
import { effectName } from "#utils/effectName";
import { NumberOpener } from "#utils/NumberOpener";
import { picturePath } from "#utils/picturePath";
import { WAIT } from "#utils/refusal";
import {
	afterQuestions,
	mostText,
	Purse,
	priceOfSteps,
	searchesFor,
} from "#utils/runs";
import { type PaidAction, type Question, spend } from "#utils/spend";
import { warn } from "#utils/ui";
import { childSays } from "./lines";
import { forcedTraining, TrainingView } from "./TrainingView";

/**
 * Lowest VIP level that may open the loop; below it `onAutoTrain` only warns.
 */
const AUTO_VIP = 9;
/**
 * Looked up by `effectValue - 1`, so grade 1 takes the first colour. A grade beyond the list falls
 * back to `colors.title`.
 */
const GRADE_COLORS = [
	ColorConfig.TITLE_YELLOW,
	ColorConfig.GREEN,
	ColorConfig.RED,
];

/** The card of a hobby that can be trained. */
export class ChildProjectItemAttr extends Component {
	/**
	 * Stays undefined while the place is empty, so the loop's search for a top grade passes such a
	 * card over.
	 */
	hobby?: HobbyRow;

	/** Hobby 0 leaves its place empty. */
	refresh(id: number): void {
		const { node } = this;
		const { hobby: hobbies, types } = app.staticData;
		this.hobby = id ? hobbies.getItemById(id) : undefined;
		node.active = !!this.hobby;
		if (!this.hobby) return;
		const { name, icon, effectValue, effectType } = this.hobby;
		// Relies on the effect types from LEADER to MENTAL being numbered in one unbroken run.
		const isAttribute =
			effectType >= EFFECT_TYPE.LEADER && effectType <= EFFECT_TYPE.MENTAL;
		node.part("name", Label).text = name;
		// Grades 1, 2 and 3 become qualities 1, 3 and 5.
		node.part("icon", ItemCell).setFields({
			picture: picturePath(icon),
			quality: 2 * effectValue - 1,
		});
		node.part("grade", Label).setFields({
			text: types.getTypesByKeyAndIdent("ChildTrain", effectValue)?.name ?? "",
			color: colorText(GRADE_COLORS[effectValue - 1] ?? colors.title),
		});
		node.part("effect", Label).setFields({
			text: effectName(effectType),
			color: isAttribute ? colors.shortage : "#ffcc66",
		});
	}
}

/** The training of attributes and growth, by hand or in a loop. */
export class ChildRebuildAttrView extends TrainingView {
	/**
	 * Records that arrive while the child is in another section are dropped by the base class.
	 */
	protected override readonly section = Section.TWO;
	/** Trainings that the loop has yet to ask for. */
	private autoTrainNum = 0;
	/**
	 * Budget of the loop; `startLoop` replaces it, so nothing carries over from an earlier loop.
	 */
	private purse = new Purse(0);
	/** Of the loop. */
	protected override readonly request = new SingleRequest(this, () => {
		// The loop must be at 0 before the project is asked for, because the record that answers
		// calls `stepLoop` again and would go on spending.
		this.setLoop(0);
		this.askForProject();
		// Last, as it has counted what the project tells of.
		askForChild(this.child);
	});

	override onLoad(): void {
		super.onLoad();
		onTaps(this.node, {
			btnTrain: () => this.onTrain(),
			btnRefresh: () => spend(() => this.refreshing()),
			btnReStudy: () => askToRestudy(this.child, lang("error.train.error3")),
			btnAutoTrain: () => this.onAutoTrain(),
			btnStop: () => this.setLoop(0),
		});
		const drawPrice = () => {
			partOf(this.node, "godPrice", Label).text = lang(
				"wifeandson.godgress",
				blessingPrice(),
			);
		};
		onGoodsChange(this, drawPrice);
		drawPrice();
		this.god.onToggle(({ isOn }) => app.role.child.bless(this.child, isOn));
		// A stage still at TWO is an ordinary result. A later stage closes the window, provided
		// the child here is still in TWO.
		receiveOwn(this, P.S_2_C_GENERAL_SCHOOL_PROJECT_TRAIN, ({ stage, ret }) => {
			if (stage === Section.TWO) this.showResult(ret === 1);
			else if (stage > Section.TWO && this.child.section === Section.TWO)
				this.finish();
		});
		receive(this, P.S_2_C_GENERAL_SCHOOL_WRONG_TIP, () => {
			if (this.request.isAnswered) this.setLoop(0);
		});
	}

	/**
	 * The cards are refreshed before the loop steps, since `stepLoop` looks for its project on
	 * them. A slot that the record lacks counts as hobby 0 and hides its card.
	 */
	protected override onProject({ projects, useGodBless }: ProjectRecord): void {
		this.god.isOn = useGodBless === 1;
		for (const [slot, card] of this.cards.entries())
			card.refresh(projects[slot] ?? 0);
		afterQuestions(() => this.stepLoop(), this);
	}

	private get god(): Toggle {
		return partOf(this.node, "god_tog", Toggle);
	}

	/**
	 * The order matters: a card's index here is its slot in `projects` and the `projectPos` that
	 * is sent.
	 */
	private get cards(): ChildProjectItemAttr[] {
		return this.node.all(ChildProjectItemAttr);
	}

	/**
	 * A hidden card may still have its toggle on, so the card must be active as well.
	 */
	private get curProject(): ChildProjectItemAttr | undefined {
		return this.cards.find(({ node }) => node.active && node.get(Toggle)?.isOn);
	}

	private onTrain(): void {
		const card = this.curProject;
		if (!card) {
			warn(this.child.project ? lang("wifeandson.firstchooseproject") : WAIT);
			return;
		}
		// Slot and hobby are noted at the tap, then compared with the record when `spend` asks for
		// the action. If slot 1 showed hobby 12 and the record now holds 15 there, the player gets
		// a message instead of a training they didn't choose.
		const slot = this.cards.indexOf(card);
		const hobby = card.hobby?.ident;
		spend(() =>
			this.child.project?.projects[slot] === hobby
				? this.training(slot)
				: "课目已更换，请重新选择",
		);
	}

	/**
	 * A string is a refusal to show, an action is something to pay for. Blessed with a free
	 * training, the price is the blessing alone and no question is asked. Unblessed with a base
	 * price of 20, the price is 20 and both questions are listed.
	 */
	private training(slot: number): PaidAction | string {
		const { pos, project } = this.child;
		if (!project) return WAIT;
		const isBlessed = project.useGodBless === 1;
		const price = totalPrice(project);
		const godless: Question = {
			question: lang("wifeandson.train.god.tip"),
			consumeTip: ConsumeTipEnum.GOD_GUIDE,
			confirmLabel: lang("wifeandson.train.continue"),
		};
		return {
			price,
			questions: [
				...(priceOf(project) ? [forcedTraining(price)] : []),
				...(isBlessed ? [] : [godless]),
			],
			refusal: isBlessed ? lang("goldNotEnough") : undefined,
			askFirst: true,
			target: `training ${slot} of ${pos}`,
			family: `trainings of ${pos}`,
			// A new record is asked for after the training, as the count of free trainings and the
			// next price are both read from it.
			run: () =>
				askForNewCounts(
					this.sendTraining(slot),
					P.S_2_C_GENERAL_SCHOOL_PROJECT_INFO,
					() => {
						// The last one closes the window.
						if (this.isValid) this.askForProject();
					},
				),
		};
	}

	private refreshing(): PaidAction | string {
		const { pos: target, project } = this.child;
		if (!project) return WAIT;
		const run = () => this.sendRefresh();
		const price = refreshPriceAfter(project.refreshNum);
		// With `refreshNum` 0 the price is 0 too, so the action has a plain question and no price.
		// From 1 on, the price is named in the question.
		if (!project.refreshNum)
			return { question: lang("wifeandson.refreshnomoney"), target, run };
		return {
			price,
			question: `${lang("wifeandson.refreshprojectnotice1")}<color=#ffcc66>${price}</color>${lang("wifeandson.refreshprojectnotice2")}`,
			consumeTip: ConsumeTipEnum.REFRESH_GUIDE_PROJECT,
			askFirst: true,
			target,
			run,
		};
	}

	private sendTraining(projectPos: number): SentRequest | undefined {
		return send(P.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN, {
			pos: this.child.pos,
			projectPos,
		});
	}

	private sendRefresh(): void {
		send(P.C_2_S_GENERAL_SCHOOL_PROJECT_REFRESH, { pos: this.child.pos });
	}

	/**
	 * Reads the hobby from the card whose toggle is on, which is why the loop checks that toggle
	 * before it sends. A hobby without lines for this result leaves the child silent.
	 */
	private showResult(isSuccess: boolean): void {
		this.showTraining(isSuccess);
		const lines = this.curProject?.hobby?.[isSuccess ? "Success" : "Failed"];
		if (lines) childSays(this.child, lines[0]?.content);
	}

	/** The last training is done; the school tells of it, and goes on with the child's new record. */
	private finish(): void {
		// Taken before the window is disposed of, as the talk below still needs the child's name.
		const { child } = this;
		this.disposeSelf();
		const talk = app.staticData.womenTalkJson.getTalksByDearAndTypeAndSendTo(
			0,
			CONFIDANT_WOMEN_TALK_TYPE.TYPE_8,
			0,
		);
		sayInSchool(
			speakerOf(talk, {
				talkDesc: lineOf(talk).replace("XX", () => child.name),
				talkEvent: CONFIDANT_TALK_EVENT.CHILD_TO_SECTION_FOUR,
			}),
		);
	}

	/**
	 * The largest number on offer is what is left until `CHILD_TRAIN_RANK1`: with a rank of 20 and
	 * progress 14, that would be 6.
	 */
	private onAutoTrain(): void {
		if (app.role.vipLevel < AUTO_VIP) warn(lang("vip.error.text1", AUTO_VIP));
		else
			NumberOpener.ShowNew(
				CommonConfig.CHILD_TRAIN_RANK1 - this.child.trainProgress,
				(count) =>
					spend(() => ({ target: "loop", run: () => this.startLoop(count) })),
				(count) =>
					`${lang("wifeandson.onekeytrainCon")}\n${mostText(this.loopPrice(count))}`,
			);
	}

	/** Gold that so many trainings of the loop take at most, with the search for good projects. */
	private loopPrice(count: number): number {
		// Steps are priced on top of what the day has already used: with `tainNum` 5, a `done` of
		// 2 is priced as after 7 trainings. Without a record both counts start from 0.
		const { tainNum = 0, refreshNum = 0 } = this.child.project ?? {};
		return (
			priceOfSteps(
				count,
				(done) => priceOf({ tainNum: tainNum + done }) + blessingPrice(),
			) +
			priceOfSteps(searchesFor(count), (done) =>
				refreshPriceAfter(refreshNum + done),
			)
		);
	}

	private startLoop(count: number): void {
		// A second start would replace the purse of a loop that is still spending, so it is
		// ignored.
		if (!this.isValid || this.autoTrainNum > 0) return;
		// Must be filled before the first step, which pays from it.
		this.purse = new Purse(this.loopPrice(count));
		this.setLoop(count);
		// Otherwise its record takes the first step.
		if (this.child.project) this.stepLoop();
	}

	/** While the loop runs, a shield takes every touch but those of its stop button. */
	private setLoop(count: number): void {
		this.autoTrainNum = count;
		showNodes(this.node, { shield: count > 0, btnAutoTrain: count <= 0 });
	}

	/**
	 * Takes one step per record, and also runs when no loop is on; then it merely puts shield and
	 * button back. Asking for new projects doesn't use up a training, only gold from the purse.
	 */
	private stepLoop(): void {
		if (this.autoTrainNum <= 0) {
			this.setLoop(0);
			return;
		}
		// The loop wants the blessing on, and `loopPrice` therefore adds it to each training.
		if (!this.god.isOn) this.god.check();
		const card = this.cards.find(
			({ hobby }) => hobby?.effectValue === CHILD_TRAIN_EFFECT.HIGH,
		);
		const { project } = this.child;
		const price =
			project &&
			(card ? totalPrice(project) : refreshPriceAfter(project.refreshNum));
		// Paid before anything is sent, so a step that the purse refuses ends the loop without a
		// request.
		if (!this.purse.pay(price ?? 0, lang("error.train.error3"))) {
			this.setLoop(0);
			return;
		}
		this.request.follow(() => {
			if (card) {
				card.node.get(Toggle)?.check();
				// Lowered directly and not through `setLoop`, so the shield stays up after the
				// last training is sent. Going from 1 to 0, it is the next record's `stepLoop`
				// that takes the shield away.
				this.autoTrainNum--;
				this.sendTraining(this.cards.indexOf(card));
			} else this.sendRefresh();
		});
	}
}

/** Of the next training, without its blessing. */
const priceOf = ({ tainNum }: Pick<ProjectRecord, "tainNum">): number =>
	discounted(trainingPrice(tainNum), DISCOUNT_TYPE.CHILD_AWAKE_TIME_COST);

/**
 * Goes by the record's `useGodBless`, not by the toggle on screen.
 */
const totalPrice = (project: ProjectRecord): number =>
	priceOf(project) + (project.useGodBless === 1 ? blessingPrice() : 0);

/** The first of the day is free. */
const refreshPriceAfter = (refreshes: number) =>
	refreshes &&
	discounted(PROJECT_REFRESH_PRICE, DISCOUNT_TYPE.CHILD_AWAKE_REFRESH);

/**
 * Worked out anew on each call, so a changed discount shows in the next price.
 */
const blessingPrice = () =>
	discounted(
		app.staticData.types.getGoldPayValByType(GOLD_PAY_TYPE.CHILD_GOD),
		DISCOUNT_TYPE.CHILD_GOD,
	);

declare module "#core/view/Views" {
	interface Views {
		[V.CHILD_REBUILD_ATTR_VIEW]: ChildRebuildAttrView;
	}
}
