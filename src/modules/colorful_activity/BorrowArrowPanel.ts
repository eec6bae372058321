/*
 * Runs the boat game: a tap on a cloud or an automatic run asks the server for a sail, and the
 * server answers with a sail event and a report event. While the scene plays the trip, the sailing
 * field blocks redraws and keeps the report back in held; when the boat is home, finish releases
 * both. Each released report goes into the log and starts the next automatic sail through sailOn,
 * until autoCount reaches zero. Sailing, divining and buying sails stop one day before the end,
 * while the shop stays open for a day after it.
 */
import type { BackReport, SailRecord } from "#cache/BorrowArrow";
import { boatCapacity, reportText, toastArrows } from "#cache/boatReports";
import { CommonConfig } from "#core/config/CommonConfig";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { onTaps } from "#core/view/lookup";
import { SingleRequest } from "#core/view/SingleRequest";
import { listen, onGoodsChange } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { clock } from "#engine/clock";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { RichText } from "#engine/RichText";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { ActivityBanner } from "#modules/activity/ActivityBanner";
import { ActivityPanel } from "#modules/activity/ActivityPanel";
import { whileRulesHold } from "#modules/activity/watchRules";
import { BorrowArrowScene } from "#modules/colorful_activity/BorrowArrowScene";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import {
	AUTO_SAIL_PRICE,
	DIVINATION_PRICE,
	maySailByItself,
	TOP_BOAT_LEVEL,
} from "#rules/boatRules";
import { lang } from "#static_data/lang";
import { NumberOpener } from "#utils/NumberOpener";
import { checkPrice } from "#utils/price";
import { WAIT } from "#utils/refusal";
import { afterQuestions } from "#utils/runs";
import { StringUtil } from "#utils/StringUtil";
import { type PaidAction, spend } from "#utils/spend";
import { openView, toast, warn } from "#utils/ui";

const MOST_BOUGHT = 9999;

/** Seconds until the activity ends; nothing without its day record. */
function secondsLeft(): number | undefined {
	// The end time and the server clock are both in seconds, so the difference turns negative once
	// the end has passed.
	const end = app.role.activity.getActivityDayInfo(
		ACTIVITY_TYPE.CHEATING_BOAT,
	)?.endTime;
	return end === undefined ? undefined : end - clock.serverUTCTime;
}

/** The last day is left to the exchange. */
const isClosed = () => (secondsLeft() ?? CommonConfig.DAY) < CommonConfig.DAY;

/** Runs the job while boats may still sail. */
function duringActivity(job: () => void): void {
	// Without a day record the missing time counts as exactly one DAY, which is not below the
	// limit, so the job runs.
	if (isClosed()) warn(lang("allactivity.activityover"));
	else job();
}

const toastDivination = () =>
	toast(lang("gamesimple.run.suc") + lang("assistant.open"));

/** Borrowing arrows: the boat sails into one of three cloud banks, by hand or by itself. */
export class BorrowArrowPanel extends ActivityPanel {
	/** Automatic sails still to run. */
	private autoCount = 0;
	/** On its way, which the scene shows. */
	private sailing: SailRecord | null = null;
	/** A report that waits for the boat to be home. */
	private held: BackReport | null = null;
	/**
	 * Newest report first. It lives with the panel, so a new panel starts with an empty log.
	 */
	private readonly log: string[] = [];
	/**
	 * When the request calls back, sailOn(0) clears the count and redraws the button, so the
	 * automatic run ends there.
	 */
	private readonly sailRequest = new SingleRequest(this, () => this.sailOn(0));

	override onLoad(): void {
		const { node } = this;
		onTaps(node, {
			btnNotice: () => openView(V.BORROW_ARROW_NOTICE_VIEW),
			btnRank: () => openView(V.BORROW_ARROW_RANK_VIEW),
			btnShop: () => this.onExchangeShop(),
			btnAuto: () => this.onBorrowArrow(),
			btnDivine: () => duringActivity(() => this.onDivine()),
			btnAddTimes: () => duringActivity(() => this.onAddTimes()),
			btnLog: () => this.showLog(!node.need("log").active),
		});
		// The position of a cloud is what the sail request sends as its level, and the scene later
		// uses the level of the sail record to find the cloud again.
		for (const [index, cloud] of this.scene.clouds.entries())
			cloud
				.ensure(Button)
				.onClick(() => duringActivity(() => this.onCloud(index)));
		listen(this, EventEnum.BORROW_ARROW_UPDATE, () => this.draw());
		listen(this, EventEnum.BORROW_ARROW_EXCHANGE_SUCCESS, () => this.draw());
		// A change of goods redraws just the button of the automatic sails, not the scene.
		onGoodsChange(this, () => this.drawAuto());
		listen(this, EventEnum.BORROW_ARROW_ON_CAL, () => {
			this.draw();
			toastDivination();
		});
		listen(this, EventEnum.BORROW_ARROW_ON_START_BORROW, (sail) =>
			this.onSail(sail),
		);
		listen(this, EventEnum.BORROW_ARROW_ON_BACK_BORROW, (report) =>
			this.onReport(report),
		);
		// A closed window still tells what the boat has brought.
		this.atEnd(() => {
			if (this.sailing) toastArrows(this.sailing);
			if (this.held) toast(reportText(this.held));
		});
		this.draw();
		app.role.borrowArrow.infoReq();
	}

	override initData(type: number): void {
		this.node
			.part("banner", ActivityBanner)
			.show(type, "驶入云雾借取箭矢，以积分兑换物资。");
		// Sets the closed sign at once, without waiting for the window's next tick.
		this.doSchedule();
	}

	/**
	 * The window calls this once a second on the panel that is shown, so the sign appears on time
	 * even if no event arrives.
	 */
	override doSchedule(): void {
		this.node.need("closed").active = isClosed();
	}

	private get scene(): BorrowArrowScene {
		return this.node.part("scene", BorrowArrowScene);
	}

	private draw(): void {
		// New figures would give the result away before the boat is home, and scene.show would
		// bring the markers back in the middle of the trip. The update is not lost, for finish
		// draws again from the role.
		if (this.sailing) return;
		const { node } = this;
		const boat = app.role.borrowArrow;
		// At the top level there is no next row to ask for, so the goal stays that of the top
		// level itself.
		const goal = app.staticData.cheatingBoat.getExpByLevel(
			Math.min(boat.level + 1, TOP_BOAT_LEVEL),
		);
		node.part("facts/level/value", Label).text =
			`${boat.level}${lang("accountmanager.new.ji")}(${boat.exp}/${goal})`;
		node.part("facts/arrows/value", Label).text = [
			boat.arrowNum,
			boatCapacity(),
		]
			.map((amount) => StringUtil.toLocalNumeric(amount, 2))
			.join("/");
		node.part("facts/points/value", Label).text = boat.intergate;
		node.part("facts/times/value", Label).text = boat.leftSailNum();
		this.scene.show(boat.level, boat.calculate);
		this.drawAuto();
	}

	private drawAuto(): void {
		const { vipLevel, level, borrowArrow } = app.role;
		const isOn = this.autoCount > 0;
		const mayStart =
			maySailByItself(vipLevel, level) && borrowArrow.leftSailNum() > 0;
		this.node.part("btnAuto", PushButton).setFields({
			text: isOn
				? lang("dialog.patrol.stopauto")
				: lang("borrow.arrow.autoSail"),
			kind: isOn ? "cinnabar" : "gilt",
			isReady: isOn || mayStart,
		});
	}

	private showLog(isShown: boolean): void {
		const { node } = this;
		node.need("log").active = isShown;
		node.need("log/empty").active = !this.log.length;
		node
			.part("log/list", DataScrollList)
			.of(BorrowArrowLogItem)
			.setData([...this.log]);
	}

	private onCloud(level: number): void {
		spend(() => {
			// The checks go from the lasting reason to the passing ones: no sails left, a boat on
			// its way, an automatic request still waiting for its answer. An action is returned
			// when none of them applies.
			if (app.role.borrowArrow.leftSailNum() <= 0)
				return lang("exWeapon.text13");
			if (this.sailing) return null;
			// An automatic one.
			if (this.sailRequest.isPending) return WAIT;
			return {
				target: "a sail",
				run: () => send(P.C_2_S_BORROW_ARROWS_SAIL, { level }),
			};
		});
	}

	private onSail(sail: SailRecord): void {
		const finish = () => {
			// This must come first: draw returns early and onReport holds the report back for as
			// long as sailing is set.
			this.sailing = null;
			this.draw();
			toastArrows(sail);
			if (this.held) this.onReport(this.held);
		};
		// With the toggle on, sailing is cleared and not set, so the report that follows is shown
		// at once.
		if (this.node.part("skip", Toggle).isOn) finish();
		else if (!this.sailing) {
			// Set before the scene starts, because scene.sail calls finish immediately when the
			// sail names no cloud. In the other order sailing would be set after finish had
			// cleared it, and the panel would no longer draw.
			this.sailing = sail;
			this.scene.sail(sail, app.role.borrowArrow.level, finish);
		}
	}

	private onReport(report: BackReport): void {
		// A report that comes during the trip passes here twice. The first time it is stored and
		// nothing else happens; the second time finish hands it back with sailing cleared, which
		// empties held and lets the rest run.
		this.held = this.sailing ? report : null;
		if (this.held) return;
		const text = reportText(report);
		toast(text);
		this.log.unshift(text);
		this.showLog(this.node.need("log").active);
		this.draw();
		// Counts down on each report. A run of 3 sends its first sail at once, then the reports
		// give 2, 1 and 0, and the last sends nothing. After a sail by hand the count is 0, so
		// this passes -1, which is stored as 0.
		this.sailOn(this.autoCount - 1);
	}

	/** Sends the next of so many automatic sails, or ends them. */
	private sailOn(count: number): void {
		this.autoCount = Math.max(0, count);
		this.drawAuto();
		if (count <= 0) return;
		afterQuestions(() => {
			// The count is checked again because the run may have been stopped while the questions
			// were open.
			if (this.autoCount > 0)
				this.sailRequest.send(P.C_2_S_BORROW_ARROWS_AUTO, {});
		}, this);
	}

	private onBorrowArrow(): void {
		const { vipLevel, level } = app.role;
		if (!maySailByItself(vipLevel, level))
			warn(lang("borrow.arrow.auto.require"));
		else
			duringActivity(() => {
				// No change of the run is taken while the boat is under way.
				if (this.sailing) return;
				// Stopping just clears the count. A sail already asked for still comes back, and
				// its report then calls sailOn(-1), which sends no further one.
				if (this.autoCount > 0) this.autoCount = 0;
				else this.offerAuto();
			});
	}

	private offerAuto(): void {
		NumberOpener.ShowNew(
			app.role.borrowArrow.leftSailNum(),
			(count) => {
				if (!count) warn(lang("exWeapon.text13"));
				else if (
					!this.autoCount &&
					checkPrice(AUTO_SAIL_PRICE * count, lang("rider.label.goldNotEnough"))
				)
					this.sailOn(count);
			},
			(count) =>
				lang("borrow.arrow.buy.auto.info", AUTO_SAIL_PRICE * count, count),
			(picker) => {
				picker.min = 1;
			},
		);
	}

	private onDivine(): void {
		const boat = app.role.borrowArrow;
		if (boat.calculate) toastDivination();
		else
			spend(
				whileRulesHold(ACTIVITY_TYPE.CHEATING_BOAT, () =>
					boat.calculate
						? null
						: {
								price: DIVINATION_PRICE,
								question: lang("borrow.arrow.calcul.tips"),
								consumeTip: ConsumeTipEnum.BORROWING_YOUR_ENEMY_ARROWS,
								askFirst: true,
								refusal: lang("rider.label.goldNotEnough"),
								run: () => send(P.C_2_S_BORROW_ARROWS_CALCUL, {}),
							},
				),
			);
	}

	private onAddTimes(): void {
		const boat = app.role.borrowArrow;
		const adding = whileRulesHold(ACTIVITY_TYPE.CHEATING_BOAT, (num: number) =>
			this.adding(num),
		);
		NumberOpener.ShowNew(
			Math.min(MOST_BOUGHT, boat.maxBuySail()),
			(num) => spend(() => adding(num)),
			(num) =>
				lang("borrow.arrow.buy.times.info", boat.buySailCostAll(num), num),
			(picker) => {
				picker.min = 1;
				picker.onMin();
			},
		);
	}

	/**
	 * Gives the refusal text for a count of zero, otherwise the action. The price is asked for the
	 * whole number at once and not multiplied here, as the role works out the total.
	 */
	private adding(num: number): PaidAction | string {
		if (!num) return lang("exWeapon.text13");
		return {
			price: app.role.borrowArrow.buySailCostAll(num),
			target: "sails",
			run: () => send(P.C_2_S_BORROW_ARROWS_BUY_TIMES, { num }),
		};
	}

	private onExchangeShop(): void {
		// Past the end the seconds are negative: one hour after it they are -3600, which still
		// opens the shop, and it shuts once more than a DAY has gone by. Without a day record the
		// time counts as 0 and the shop opens.
		if ((secondsLeft() ?? 0) < -CommonConfig.DAY)
			warn(lang("allactivity.activityover"));
		else openView(V.BORROW_ARROW_EXCHANGE_VIEW);
	}
}

/** One return report in the log. */
export class BorrowArrowLogItem extends ListItem<string> {
	override setData(text: string): void {
		this.node.part("text", RichText).text = text;
	}
}
