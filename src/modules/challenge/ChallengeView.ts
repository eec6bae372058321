/*
 * Runs the window for signing in, daring other players, betting and watching battles. onLoad tells
 * the role which contest is meant, connects taps, events and answers, and then asks the server.
 * The contest's data are read from app.role.challenge: its time event leads to draw, which chooses
 * between the board of places and the bracket, while narrower events renew single parts. The view
 * itself keeps only whom to bet on and whether the contest is known.
 */
import { DARE_COOL_DOWN, timeKeysOf } from "#cache/Challenge";
import { MavoPath } from "#config/MavoPath";
import { GeneralHead } from "#core/common/GeneralHead";
import {
	ChallengeChipEnum,
	ChallengeRemainTimeEnum,
	ChallengeResultEnum,
	ChallengeTypeEnum,
	ChallengeTopTypeEnum as Stage,
} from "#core/enum/ChallengeEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Countdown } from "#core/look/Countdown";
import { FactRows } from "#core/look/FactRows";
import { PushButton } from "#core/look/PushButton";
import { ChildPopup } from "#core/view/ChildPopup";
import { checkKnown } from "#core/view/checkKnown";
import { keptByServer } from "#core/view/keptByServer";
import { onTaps, partOf } from "#core/view/lookup";
import { listen, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { countdowns } from "#framework/countdowns";
import { events } from "#framework/events";
import { ArenaChooseGeneralView } from "#modules/arena/ArenaChooseGeneralView";
import { duelStrength } from "#modules/arena/duelStrength";
import { DuelLine } from "#modules/contest/DuelLine";
import { RecordList } from "#modules/contest/RecordList";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { BET_PRICE, PLACES } from "#rules/challengeRules";
import { lang } from "#static_data/lang";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { MessageBox } from "#utils/MessageBox";
import { canPay } from "#utils/price";
import { tellRefusal } from "#utils/refusal";
import { namesReport } from "#utils/reportPlace";
import { type PaidAction, spend, whileOpen } from "#utils/spend";
import { toast, warn } from "#utils/ui";
import { ChallengeFightView } from "./ChallengeFightView";
import { ChallengeTopFightView } from "./ChallengeTopFightView";
import { bestStageText, stageTitle } from "./stages";

/** Asks for the reports of all battles. */
const ALL_BATTLES = 255;

/**
 * Serves as a mark too: drawSignIn compares the button's text with this key to see whether
 * somebody must be chosen first.
 */
const DARE = "challenge.new.text14";

/** What stands in the place of the sign-in button, or on it. */
type SignIn = { readonly picture: string } | { readonly text: string };

const pictureOf = (name: string) => `${MavoPath.UI}challenge/${name}`;

/**
 * Pairs a field of the reward with the text behind its amount, in the order in which they are
 * shown.
 */
const REWARD_UNITS = [
	["money", "dialog.challenge.text30"],
	["geste", "dialog.challenge.text31"],
	["gold", "dialog.challenge.text29"],
	["credit", "dialog.challenge.text41"],
] as const;

const DARE_TOASTS: Readonly<Record<number, string>> = {
	[ChallengeResultEnum.WIN]: "dialog.challenge.text21",
	[ChallengeResultEnum.LOSE]: "dialog.challenge.text22",
	[ChallengeResultEnum.CD_TIME_COOLING]: "dialog.challenge.error2",
};

const BET_TOASTS: Readonly<Record<number, string>> = {
	[ChallengeResultEnum.WIN]: "dialog.challenge.text14",
	[ChallengeResultEnum.LOSE]: "dialog.challenge.text15",
};

/**
 * Only a win is told as a success. A result without a text of its own reaches tellRefusal as
 * undefined.
 */
function tellResult(ret: number, texts: Readonly<Record<number, string>>) {
	const key = texts[ret];
	if (key && ret === ChallengeResultEnum.WIN) toast(lang(key));
	else tellRefusal(key);
}

/** They stand where the battles will be listed until there are some. */
export const ROUNDS = [
	Stage.TOP_64,
	Stage.TOP_32,
	Stage.TOP_16,
	Stage.TOP_8,
	Stage.TOP_4,
	Stage.TOP_2,
] as const;

/** The challenge cup or the contest of kings, as its prefab says. */
export class ChallengeView extends ViewBase {
	/**
	 * Must be set before onLoad, which copies it to the role and sends it with the first requests.
	 */
	challengeType: ChallengeTypeEnum = ChallengeTypeEnum.CHALLENGE_CUP;

	/**
	 * Dropped at each full draw, together with the bracket's own mark.
	 */
	private betTarget?: { readonly pos: number };
	/** The server has told of the contest since the window was opened. */
	private isKnown = false;

	get isKingState(): boolean {
		return this.challengeType === ChallengeTypeEnum.CHALLENGE_NATION;
	}

	private get board(): ChallengeFightView {
		return this.node.part("screen/body/stage/board", ChallengeFightView);
	}

	/**
	 * In the contest of kings free places are taken without a fight; once PLACES players are
	 * there, a place must be won by a dare.
	 */
	private get joinsFreely(): boolean {
		return this.isKingState && app.role.challenge.top64Players.length < PLACES;
	}

	override onLoad(): void {
		const { node, challengeType } = this;
		// The board asks for its holders by this field of the role, so it has to be right before
		// the board sends anything.
		app.role.challenge.currentChallengeType = challengeType;
		onTaps(node, {
			sign_in: () => this.signIn(),
			chip: () => this.bet(),
			change_general: () => this.changeGeneral(),
			explain: () => node.part("explanation", ChildPopup).show(),
		});
		// The server's state comes back in S_2_C_AUTO_CHIP_MONEY_STATE, from which receiveAnswers
		// sets the toggle.
		keptByServer(
			node.part("screen/body/bar/auto_chip", Toggle),
			() => this.isKnown,
			() => send(P.C_2_S_AUTO_CHIP_MONEY, {}),
		);
		// The board reports after each of its draws, so turning a page, which drops the choice,
		// also renews the button and the hint.
		this.board.onChoose(() => this.drawSignIn());
		this.listenToEvents();
		this.receiveAnswers();
		// Comes after the listeners, so that no answer can arrive unheard.
		this.load();
		this.drawGeneral();
	}

	/** Asks for the players of the stage and all battles so far. */
	private load(): void {
		const { challengeType: cup_type } = this;
		send(P.C_2_S_ENTER_CHALLENGE_CUP, { cup_type });
		send(P.C_2_S_LOAD_CUP_BATTLE, {
			cup_type,
			need_battle_serial: ALL_BATTLES,
		});
	}

	/** Asks for the cup's reward, which only its last stages have. */
	claim(): void {
		const stage = app.role.challenge.challengeCCType;
		if (stage === Stage.TOP_4 || stage === Stage.TOP_2)
			send(P.C_2_S_GET_CHALLENGECUP_REWARD, {
				cup_type: ChallengeTypeEnum.CHALLENGE_CUP,
			});
	}

	private listenToEvents(): void {
		// The only event that draws everything. The others renew their own part and so leave the
		// bet's target alone.
		listen(this, EventEnum.CHALLENGE_UPDATE_TIME, () => this.draw());
		// The number of holders decides whether one may join freely, so the sign-in button has to
		// follow it. The board listens to this event by itself.
		listen(this, EventEnum.ON_CHALLENGE_TOP64_LOAD_SUCCESS, () =>
			this.drawPeriod(),
		);
		listen(this, EventEnum.ON_CHALLENGE_BATTLE_LOAD_SUCCESS, () =>
			this.drawBattles(),
		);
		listen(this, EventEnum.ON_SET_MAIN_GENERAL, () => this.drawGeneral());
		listen(this, EventEnum.GENERAL_ATTR_COMPOSITIONS, () => this.drawGeneral());
		// Comes from a tap in the bracket; the target is kept here until the bet button is
		// pressed.
		listen(this, EventEnum.ON_CHALLENGE_CHIP_TARGET_SELECTED, (target) => {
			this.betTarget = target;
		});
		listen(this, EventEnum.ON_CHALLENGE_BATTLE_PLAYING, (battle) =>
			this.replay(battle?.general_report_id),
		);
		listen(
			this,
			EventEnum.ON_CHALLENGE_DARE_CALLBACK,
			({ ret, general_report_id }) => {
				// An answer to a dare in the other contest is none of this window's business.
				if (app.role.challenge.daredType !== this.challengeType) return;
				tellResult(ret, DARE_TOASTS);
				this.drawLine();
				this.replay(general_report_id);
			},
		);
	}

	private receiveAnswers(): void {
		// The board gathers several such messages into one request.
		receive(this, P.S_2_C_CHALLENGE_COUNT, () => this.board.refresh());
		receive(this, P.S_2_C_CHIP_MONEY, ({ ret }) => {
			tellResult(ret, BET_TOASTS);
			this.drawBetIcon();
		});
		receive(this, P.S_2_C_AUTO_CHIP_MONEY_STATE, ({ state }) => {
			// Any other state leaves the toggle as it is.
			if (state === ChallengeChipEnum.YES || state === ChallengeChipEnum.NO)
				this.node.part("screen/body/bar/auto_chip", Toggle).isOn =
					state === ChallengeChipEnum.YES;
		});
		receive(this, P.S_2_C_GET_CHALLENGECUP_REWARD, (reward) => {
			// Amounts of 0 vanish with their unit: 500 money, no geste, no gold and 3 credit give
			// two pieces, joined without a gap.
			const amounts = REWARD_UNITS.map(([field, unit]) =>
				reward[field] > 0 ? reward[field] + lang(unit) : "",
			);
			this.node.part("screen/body/stage/rewards_text", Label).text =
				lang("dialog.challenge.text40") + amounts.join("");
		});
	}

	private draw(): void {
		const { node } = this;
		const { challengeData: contest, challengeCCType: stage } =
			app.role.challenge;
		// Without the contest's data nothing is drawn and isKnown stays false, which keeps bet
		// from going on.
		if (!contest) return;
		this.isKnown = true;
		// The board serves TOP_64 to TOP_16. The bracket serves the later stages and also NONE,
		// when it shows the last champion.
		const showsBoard = stage > Stage.NONE && stage <= Stage.TOP_16;
		const bracket = node.part(
			"screen/body/stage/bracket",
			ChallengeTopFightView,
		);
		// bracket.init clears the frame around the chosen player, so a target kept here would let
		// one bet on somebody who is no longer marked.
		this.betTarget = undefined;
		// Must be settled before drawPeriod, because drawLine looks at whether the board is
		// active.
		this.board.node.active = showsBoard;
		bracket.node.active = !showsBoard;
		if (showsBoard) this.board.init();
		else bracket.init();
		this.drawPeriod();
		node.part("screen/body/side/champion/name", Label).text = contest.champion;
		node.part("screen/body/side/champion/times", Label).text =
			contest.champion_count + lang("dialog.challenge.text4");
		node.part("screen/body/side/my/name", Label).text = app.role.accName;
		node.part("screen/body/side/my/times", Label).text =
			bestStageText(contest.best_grade) || "暂无";
		this.drawBattles();
	}

	private drawPeriod(): void {
		const { node } = this;
		const { challengeCCType: stage, isChallengeApplyTime } = app.role.challenge;
		// Applying is a part of the stage TOP_64, with a title and a clock of its own; after it
		// the same stage counts down by the cup's key.
		const isApplying = stage === Stage.TOP_64 && isChallengeApplyTime;
		const keys = timeKeysOf(this.challengeType);
		const key =
			stage === Stage.NONE ? keys.remain : isApplying ? keys.apply : keys.cup;
		node.part("screen/body/stage/header/title", Label).text = isApplying
			? lang("challenge.new.text6")
			: stageTitle(stage);
		const caption = node.need("screen/body/stage/header/period");
		node
			.part("screen/body/stage/header/count_down", Countdown)
			.run(() => countdowns.getCDTime(key), {
				format: (seconds) => {
					// The caption goes with the clock, so that it doesn't stand alone when the
					// time is up.
					caption.active = seconds > 0;
					return seconds ? DateTimeUtil.downTime(seconds) : "";
				},
			});
		this.drawRounds(stage, isApplying);
		this.drawLine();
		this.drawSignIn();
		this.drawBetIcon();
	}

	/** The wait for the next dare, or the time that is left to bet. */
	private drawLine(): void {
		const stage = app.role.challenge.challengeCCType;
		const line = this.node.part("screen/body/stage/header/tips", Countdown);
		// Keeps one line counting for either purpose; at 0 seconds it becomes empty.
		const count = (key: string, text: string) =>
			line.run(() => countdowns.getCDTime(key), {
				format: (seconds) =>
					seconds ? lang(text, DateTimeUtil.downTime(seconds)) : "",
			});
		// Dares belong to the board and bets to the stage TOP_8 of the cup. Elsewhere the line is
		// stopped, or it would go on with the count of an earlier stage.
		if (this.board.node.active) count(DARE_COOL_DOWN, "challenge.new.text19");
		else if (stage === Stage.TOP_8 && !this.isKingState)
			count(
				ChallengeRemainTimeEnum.CHALLENGE_REMAIN_CHIP_IN_TIME,
				"challenge.new.text20",
			);
		else line.stop();
	}

	/**
	 * A text makes a button, a picture only a status. The stage is checked before the apply time,
	 * so a text appears just without a contest or for someone who hasn't signed up while applying
	 * is open.
	 */
	private signInLook(): SignIn {
		const {
			challengeCCType: stage,
			isChallengeApplyTime,
			isSignUp,
			isJoinChallenge,
		} = app.role.challenge;
		if (stage === Stage.NONE) return { text: "challenge.new.text13" };
		// From here on nobody can sign up; the picture depends only on whether a sign-up led to
		// joining.
		if (stage > Stage.TOP_64)
			return {
				picture: isSignUp && !isJoinChallenge ? "ui_d_1078" : "ui_d_1083",
			};
		if (!isChallengeApplyTime)
			return {
				picture: isJoinChallenge
					? "ui_d_1083"
					: isSignUp
						? "ui_d_1078"
						: "ui_d_1084",
			};
		if (isSignUp) return { picture: "ui_d_1081" };
		return {
			text: this.joinsFreely ? "challenge.new.text13" : DARE,
		};
	}

	private drawSignIn(): void {
		const look = this.signInLook();
		const button = this.node.part("screen/body/bar/sign_in", PushButton);
		const status = this.node.part("screen/body/bar/status", Sprite);
		// Joining freely needs no choice, so the hint appears only for a dare without a chosen
		// holder.
		const mustChoose =
			"text" in look && look.text === DARE && !this.board.chosen;
		this.board.node.part("hint", Label).text = mustChoose
			? "点选一位主公，即可挑战"
			: "";
		// Button and status share the place, and exactly one of them is active.
		button.node.active = "text" in look;
		status.node.active = "picture" in look;
		if ("picture" in look) status.path = pictureOf(look.picture);
		else {
			// The closed contest and free joining bear the same text, so readiness has to come
			// from the stage and not from the look.
			const isClosed = app.role.challenge.challengeCCType === Stage.NONE;
			const isReady = !isClosed && (this.joinsFreely || this.board.chosen);
			button.setFields({
				text: lang(look.text),
				isReady,
			});
		}
	}

	private drawBetIcon(): void {
		// Needs both the stage and the server's leave; missing contest data count as closed.
		const { challengeCCType, challengeData } = app.role.challenge;
		const isOpen =
			challengeCCType >= Stage.TOP_8 && challengeData?.is_can_chip_in;
		this.node.part("screen/body/bar/chip/picture", Sprite).path = pictureOf(
			isOpen ? "d705" : "d706",
		);
	}

	private drawBattles(): void {
		const list = this.node
			.part("screen/body/side/battles", RecordList)
			.of(DuelLine);
		list.setData(
			app.role.challenge.battle.map((battle) => ({
				heading: stageTitle(battle.cc_type),
				names: [battle.atk_name, battle.def_name] as const,
				isFirstWin: battle.is_win === 1,
				// Goes through the event instead of calling replay, and the listener above takes
				// the report's id from the battle.
				replay: () =>
					events.emit(EventEnum.ON_CHALLENGE_BATTLE_PLAYING, battle),
			})),
		);
		// The list keeps the role's order, and its end is brought into view after each renewal.
		list.scrollToItem(list.data.length - 1);
	}

	private drawRounds(stage: number, isApplying: boolean): void {
		const running = isApplying ? "报名中" : "进行中";
		// In stage TOP_16, for example, the first two rounds are over, the third is running and
		// the last three are still to come. Without a contest all six are to come.
		partOf(this.node, "rounds", FactRows).show(
			ROUNDS.map((round) => [
				stageTitle(round),
				round === stage ? running : round < stage ? "已结束" : "待开始",
			]),
		);
	}

	private drawGeneral(): void {
		const { node } = this;
		const general = app.role.general.mainGeneral;
		// Without a main general the portrait and the strength stay as they were.
		if (!general) return;
		node.part("screen/body/bar/general_avatar", GeneralHead).show(general);
		node.part("screen/body/bar/power", Label).text = duelStrength(general);
	}

	private changeGeneral(): void {
		// Choosing only sends the wish; the bar changes when ON_SET_MAIN_GENERAL calls
		// drawGeneral.
		this.node
			.part("choose_general_ui", ArenaChooseGeneralView)
			.init(
				({ id }) => send(P.C_2_S_SET_MAIN_GENERAL, { general_id: id }),
				app.role.general.mainGeneralId,
			);
	}

	private replay(reportId = ""): void {
		// A battle may come without a report. The default makes its id an empty text, so that
		// namesReport gets a string in any case.
		if (!namesReport(reportId)) return;
		if (this.isKingState) app.role.battle.showBattle(reportId);
		else app.role.battle.showBattleChallenge(reportId, this);
	}

	private signIn(): void {
		const { challenge } = app.role;
		const { challengeType: cup_type } = this;
		// Taken before the payment begins, since a redraw of the board may change or drop the
		// choice in the meantime.
		const { chosen } = this.board;
		// The order matters: a closed contest is told first, a tap that can't lead to anything
		// ends silently, and free joining comes before the wait, which holds up only dares.
		if (challenge.challengeCCType === Stage.NONE)
			warn(lang("dialog.challenge.error1"));
		else if (!challenge.isChallengeApplyTime || challenge.isJoinChallenge)
			return;
		else if (this.joinsFreely) send(P.C_2_S_JOIN_CHALLENGE_CUP, { cup_type });
		else if (countdowns.getCDTime(DARE_COOL_DOWN))
			warn(lang("dialog.challenge.error2"));
		else if (chosen) spend(whileOpen(this, () => this.dareFor(chosen.pos)));
		else warn("请先点选要挑战的主公");
	}

	/** Somebody else may have won the place meanwhile. */
	private dareFor(pos: number): PaidAction {
		const { challengeType: cup_type } = this;
		const { challenge } = app.role;
		// The pos stays the one that was tapped, while the target is whoever holds it at the time
		// of the call, or undefined if nobody does.
		return {
			target: challenge.top64Players.find((one) => one.pos === pos)?.acc_id,
			reload: () => send(P.C_2_S_REQUEST_TOP64, { cup_type }),
			run: () => challenge.dare(cup_type, pos),
		};
	}

	private bet(): void {
		// Read at the tap, so that a later draw, which clears betTarget, can't change whom the
		// offer is for.
		const pos = this.betTarget?.pos;
		if (checkKnown(this.isKnown)) spend(() => offerBet(pos));
	}
}

/**
 * Gives the paid action, a text that says why there is none, or null when the player has already
 * been told.
 */
function offerBet(pos: number | undefined): PaidAction | string | null {
	const { challenge } = app.role;
	const { challengeCCType: stage } = challenge;
	// Only the stage TOP_8 takes bets. Time and an earlier bet are checked before the choice, so
	// nobody is asked to choose in vain.
	if (stage < Stage.TOP_8) return lang("dialog.challenge.text16");
	if (stage > Stage.TOP_8) return lang("dialog.challenge.text17");
	if (challenge.isChip) return lang("dialog.challenge.text37");
	if (pos === undefined) return "请先点选要助威的主公";
	const price = { kind: Kind.COIN, amount: BET_PRICE };
	// The message box has told of the missing coins by then, so null adds no second message.
	if (!canPay(price)) {
		MessageBox.Show(lang("dialog.challenge.text19"));
		return null;
	}
	return {
		price,
		question: lang("dialog.challenge.text18"),
		target: pos,
		run: () => challenge.betOn(pos),
	};
}

declare module "#core/view/Views" {
	// Merged into the shared interface, so that both ids lead to this one class; challengeType
	// tells the two windows apart.
	interface Views {
		[V.CHALLENGE_VIEW]: ChallengeView;
		[V.CHALLENGE_NATION_VIEW]: ChallengeView;
	}
}
