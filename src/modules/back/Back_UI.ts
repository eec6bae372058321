/*
 * Runs the window for returning players, which has a row of log-in boxes and a list of tasks. The
 * server's messages drive it: the days info replaces loginDays and drawn, the confirmation of a
 * reward updates them or the record in app.role, and each message is followed by a redraw of the
 * part it concerns. Taps only send requests, so a box or task changes its look when the answer
 * arrives and not before.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { CommonConfig } from "#core/config/CommonConfig";
import { Countdown } from "#core/look/Countdown";
import { PopView } from "#core/view/PopView";
import { askDaily, receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { clock } from "#engine/clock";
import { DataScrollList } from "#engine/DataScrollList";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { ProgressBar } from "#engine/ProgressBar";
import { app } from "#framework/app";
import { timeLeftText } from "#modules/activity/ActivityBanner";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { BackActivityTable } from "#static_data/Tables";
import { WAIT } from "#utils/refusal";
import { warn } from "#utils/ui";
import { Back_Item } from "./Back_Item";
import { BackBox, type BoxState } from "./BackBox";
import { rewardsOf, toastRewardsOf } from "./backRewards";

type Day = BackActivityTable["Day"][number];

/** The part of the bar that lies between two boxes. */
const BAR_STEP = 0.2;

/** What a player gets who has come back after a long time: boxes for log-in days, and tasks. */
export class Back_UI extends PopView {
	/** Prefab of a day's box. */
	box: Element | null = null;

	private loginDays = 0;
	private drawn = new Set<number>();

	override onLoad(): void {
		const { backJson } = app.staticData;
		// The boxes must exist before the first drawBoxes, which pairs them with dayList by place.
		for (const day of backJson.dayList) this.addBox(day);
		receive(this, P.S_2_C_BACK_ACTIVITY_DAYS_INFO, ({ days, reward }) => {
			this.loginDays = days;
			// Replaces the whole set, so each info message also corrects what was noted before.
			this.drawn = new Set(reward);
			this.drawBoxes();
		});
		receive(this, P.S_2_C_BACK_ACTIVITY_DRAW_DAYS_REWARD, ({ ident }) => {
			this.drawn.add(ident);
			toastRewardsOf(backJson.dayList.find((day) => day.ident === ident));
			this.drawBoxes();
		});
		receive(this, P.S_2_C_BACK_ACTIVITY_EVENT_INFO, () => this.drawTasks());
		receive(this, P.S_2_C_BACK_ACTIVITY_DRAW_EVENT_REWARD, ({ ident }) =>
			this.takeTask(ident),
		);
		this.node.part("bg/time", Countdown).run(secondsLeft, { format: timeText });
		// Drawn once before any answer, with loginDays still 0 and nothing drawn.
		this.drawBoxes();
		this.drawTasks();
		// Comes after the receivers are set up, so the answer finds them in place.
		askDaily(this, () => send(P.C_2_S_BACK_ACTIVITY_INFO, {}));
	}

	private stateOf({ ident }: Day): BoxState {
		// Days are measured against the ident. With loginDays at 3, the boxes 1 to 3 are due or
		// drawn and box 4 is still ahead.
		if (this.loginDays < ident) return "ahead";
		return this.drawn.has(ident) ? "drawn" : "due";
	}

	private addBox(day: Day): void {
		// Without the prefab no box is added, and drawBoxes then skips the missing ones.
		if (!this.box) return;
		const box = this.node
			.need("bg/days/layout")
			.addChild(instantiate(this.box));
		// All boxes share this one tip, which is moved to the touched box and filled with its
		// rewards.
		const tip = this.node.part("bg/rewardsLayout", GoodsLine);
		box.ensure(Button).onClick(() => this.openBox(day));
		box.onTouch("start", () => {
			tip.node.active = true;
			tip.node.x = box.x;
			tip.show(rewardsOf(day));
		});
		for (const phase of ["end", "cancel"] as const)
			box.onTouch(phase, () => {
				// Runs on cancel too, or the tip would stay open after a touch that never ends
				// normally.
				tip.node.active = false;
			});
	}

	/** The server decides, but doesn't answer for a box that is not due. */
	private openBox(day: Day): void {
		const id = P.C_2_S_BACK_ACTIVITY_DRAW_DAYS_REWARD;
		const values = { ident: day.ident };
		const state = this.stateOf(day);
		if (state === "due") send(id, values);
		// Nobody waits for it.
		else Connection.get().send(id, values);
		// A loginDays of 0 is taken to mean that the info hasn't come yet, so the player is asked
		// to wait instead of being told a number of days.
		if (state === "ahead")
			warn(this.loginDays ? `登录满${day.days}天后方可领取` : WAIT);
	}

	private drawBoxes(): void {
		const { dayList } = app.staticData.backJson;
		const boxes = this.node.all(BackBox);
		for (const [i, day] of dayList.entries())
			boxes[i]?.show(day.days, this.stateOf(day));
		// The first box lies at the start of the bar, so three reached boxes fill 0.2 * 2 = 0.4 of
		// it.
		const reached = dayList.filter(({ ident }) => ident <= this.loginDays);
		this.node.part("bg/days/bar", ProgressBar).progress =
			BAR_STEP * (reached.length - 1);
	}

	/**
	 * The list holds bare idents from 1 to maxTask, and each Back_Item looks up its own task and
	 * progress.
	 */
	private drawTasks(): void {
		const length = app.staticData.backJson.maxTask;
		this.node
			.part("bg/tasks", DataScrollList)
			.of(Back_Item)
			.setData(Array.from({ length }, (_, i) => i + 1));
	}

	/**
	 * Marks the task as drawn in the shared record, since the answer is used for its ident alone.
	 * This has to happen before drawTasks, because the rows read that record.
	 */
	private takeTask(ident: number): void {
		toastRewardsOf(app.staticData.backJson.getTaskListByIdent(ident));
		for (const event of app.role.backActivityEventInfo?.backEvent ?? [])
			if (event.ident === ident) event.is_draw = 1;
		this.drawTasks();
	}
}

/** The event counts as over a day before its end. */
const secondsLeft = () =>
	(app.role.backActivityEventInfo?.endTime ?? 0) -
	clock.serverUTCTime -
	CommonConfig.DAY;

/**
 * Puts the label of this window to the remaining time.
 */
const timeText = (seconds: number) => timeLeftText(seconds, lang("kjhd.text6"));
