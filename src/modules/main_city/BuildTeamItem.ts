/*
 * Draws one row of the build queues and handles taps on it. The row's index decides everything:
 * together with the role's queue count, running times and vip level it yields one of four states,
 * which are busy, idle, open to purchase or locked behind a vip level. Nothing of this is stored,
 * so the state has to be drawn again from outside to stay current. A tap works out the state anew
 * and leads to a payment, either to end the work or to buy the next queue.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { BuildTeamEnum } from "#core/enum/BuildEnum";
import { CDTimeEnum } from "#core/enum/GameEnum";
import { DISCOUNT_TYPE } from "#core/enum/TypeEnum";
import { colors } from "#core/look/colors";
import { PushButton } from "#core/look/PushButton";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { Formula } from "#rules/Formula";
import { lang } from "#static_data/lang";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { endOfCooldown } from "#utils/endOfCooldown";
import { type PaidAction, spend } from "#utils/spend";

const GREEN = "#17e47d";
const RED = "#e73f5e";
const WHITE = "#feffaa";
/**
 * Serves as the refusal for both payments, ending the work and buying a queue.
 */
const SHORT = "playerinfo.buyorder.error2";

/** One build queue: how long it is busy and what ends that, or the offer to open it. */
export class BuildTeamItem extends Component {
	readonly buildTeamType: BuildTeamEnum = BuildTeamEnum.BUILD;
	private at = 0;

	get index(): number {
		return this.at;
	}

	set index(index: number) {
		// Counts from 0 while the label counts from 1: index 2 reads "3".
		this.at = index;
		this.node.part("number", Label).text = index + 1;
	}

	override onLoad(): void {
		this.node.part("speed_btn", Button).onClick(() => this.act());
		this.node.get(Button)?.onClick(() => this.act());
	}

	/** Shows the queue as it is now. */
	updateState(): void {
		// A running time outranks all else; ownership and vip level matter only once it is 0.
		const seconds = this.secondsLeft;
		this.node.need("lock").active = !seconds && this.isForSale && !this.mayOpen;
		if (seconds) {
			const isLong = seconds >= CommonConfig.BUILD_CD_LIMIT;
			this.setCDDesc(DateTimeUtil.downTime(seconds), isLong ? RED : GREEN);
			this.offer("seatrade.new.ships.acc");
		} else if (!this.isForSale) {
			this.setCDDesc(lang("build.panel.textfree6"), GREEN);
			this.offer(null);
		} else if (this.mayOpen) {
			this.setCDDesc(lang("build.list.open"), WHITE);
			// Owned queues have the indexes below timeNum, so with 2 owned, index 2 is the next
			// one and gets the gilt button. Index 3 may be offered as well if the vip level
			// allows, but in the plain look.
			this.offer("assistant.open", this.at === app.role.mainCity.timeNum);
		} else {
			const vip = String(this.neededVip);
			this.setCDDesc(lang("build.list.open.vip.need", vip), colors.quiet);
			this.offer(null);
		}
	}

	/** Writes into the row. */
	setCDDesc(text: string, color: string): void {
		const desc = this.node.part("desc", Label);
		desc.text = text;
		desc.color = color;
	}

	/** 0 for a queue that is idle or not there. */
	private get secondsLeft(): number {
		// The time is asked for only when the index lies within the existing queues.
		const { mainCity } = app.role;
		return this.at < mainCity.getBuildQueueCount()
			? mainCity.getBuildTeamTime(this.at)
			: 0;
	}

	/** The role doesn't own this queue yet. */
	private get isForSale(): boolean {
		// With 2 queues owned, indexes 0 and 1 are not for sale and 2 is. While the number is
		// unknown, infinity keeps every row from being for sale.
		return this.at >= (app.role.mainCity.timeNum ?? Number.POSITIVE_INFINITY);
	}

	private get neededVip(): number {
		// The formula is given the number of the queue, counted from 1, hence the addition.
		return Formula.getBuildTeamNumNeedVip(this.at + 1);
	}

	private get mayOpen(): boolean {
		return app.role.vipLevel >= this.neededVip;
	}

	/** What a tap does, by the key of its name; null: nothing. Only the queue that opens next is gilt. */
	private offer(key: string | null, isNext = false): void {
		const button = this.node.part("speed_btn", PushButton);
		// Null both hides the button and makes the row itself deaf to taps, since either of them
		// can start the action.
		button.node.active = key !== null;
		button.kind = isNext ? "gilt" : "patina";
		if (key) button.text = lang(key);
		const row = this.node.get(Button);
		if (row) row.interactable = key !== null;
	}

	private act(): void {
		// Decided at the moment of the tap, as the drawn state may be some frames old. An idle
		// queue that is already owned isn't told apart here; updateState has switched off its
		// button and row.
		if (this.secondsLeft) spend(() => this.endOfWork());
		else if (this.mayOpen) spend(nextQueue);
	}

	private endOfWork(): PaidAction | string {
		const { BUILD_TEAM_CD } = DISCOUNT_TYPE;
		const end = endOfCooldown(CDTimeEnum.BUILD, BUILD_TEAM_CD, this.at);
		// A string instead of an action is handed on as it is, without a question.
		if (typeof end === "string") return end;
		const [before, after] = ["notice.delcdtime1", "notice.delcdtime2"];
		return {
			...end,
			title: null,
			refusal: lang(SHORT),
			question: `${lang(before)}${end.price}${goldName()}${lang(after)}`,
		};
	}
}

/** Whichever row was tapped, the next queue is opened. */
function nextQueue(): PaidAction {
	const { mainCity } = app.role;
	// The price depends on how many queues are owned, not on the row; an unknown number counts as
	// 0.
	const price = Formula.buildTeamPrice(mainCity.timeNum ?? 0);
	return {
		price,
		refusal: lang(SHORT),
		question: `${lang("build.panel.text10")}${price}${goldName()}`,
		run: () => mainCity.buyQueue(),
	};
}

const goldName = () => lang("dialog.challenge.text29");
