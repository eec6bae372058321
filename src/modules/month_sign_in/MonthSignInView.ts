/*
 * Shows the month's rewards and lets the player sign in for today or pay gold to make up missed
 * days. The server's record and the activity's rules are the two sources; the days, the counts and
 * the buttons are worked out from them on demand. A full record redraws the month, while the
 * answer to a signature changes the kept record and then updates just the cells concerned. The
 * handlers are in place before the record is asked for.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { PopupFrame } from "#core/look/PopupFrame";
import { PushButton } from "#core/look/PushButton";
import { fixSureAndCancelPos } from "#core/manager/ui/ScreenFit";
import { PopView } from "#core/view/PopView";
import { askDaily, listen, onRise, receive } from "#core/view/subscriptions";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { showGain } from "#utils/rewardNotice";
import { StringUtil } from "#utils/StringUtil";
import { type PaidAction, spend, whileOpen } from "#utils/spend";
import { toast } from "#utils/ui";
import { MonthSignInItem, type SignDay } from "./MonthSignInItem";

type SignRecord = ReceivedRecord<typeof P.S_2_C_LOAD_ACTIVITY_SIGN_INFO>;

/**
 * Comes from the activity's info; month keys and the named settings lie side by side in one
 * object.
 */
interface SignRules {
	/** What making up takes: a VIP level, and gold for each day. */
	readonly vipLv: number;
	readonly vipGold: number;
	/** The most days that one make-up signs. */
	readonly sginDay: number;
	/** The rewards of a month, by year and month: 202603. */
	readonly [month: number]: readonly (readonly [
		kind: number,
		value: number,
		vipLv: number,
	])[];
}

/**
 * Sends 1 to make up missed days and 0 to sign for today.
 */
const signIn = (is_resign: number) =>
	send(P.C_2_S_ACTIVITY_SIGN_IN, { is_resign });

/** A reward for each day of the month on which the player signs in. */
export class MonthSignInView extends PopView {
	/**
	 * Null until the server has answered. It is changed in place by takeSigned, so the getters
	 * below see a new signature at once.
	 */
	private record: SignRecord | null = null;

	override onLoad(): void {
		const { signButton, makeUpButton } = this;
		signButton.onClick(() => signIn(0));
		// The price is worked out at the click, from the days then missing.
		makeUpButton.onClick(() => spend(whileOpen(this, () => this.makingUp())));
		fixSureAndCancelPos(makeUpButton.node, signButton.node);
		// The cells exist only once the list is built, so their touch handlers and the first
		// border wait for it.
		this.list.onBuilt(() => this.bindCells());
		onRise(this, () => this.drawMonth());
		receive(this, P.S_2_C_LOAD_ACTIVITY_SIGN_INFO, (record) => {
			this.record = record;
			this.drawMonth();
		});
		// The first of a month may bring other rules.
		listen(this, EventEnum.ACTIVITY_DAY, () => this.drawMonth());
		receive(this, P.S_2_C_ACTIVITY_SIGN_IN, ({ is_resign, sign_info }) =>
			this.takeSigned(is_resign === 1, sign_info),
		);
		askDaily(this, () => send(P.C_2_S_LOAD_ACTIVITY_SIGN_INFO, {}));
	}

	private get rules(): SignRules | null {
		return app.role.activity.getActivityInfo(ACTIVITY_TYPE.NEW_SIGN);
	}

	private get list() {
		return this.node.part("bg/list", DataScrollList).of(MonthSignInItem);
	}

	private get signButton(): PushButton {
		return this.node.part("bg/btn_signin", PushButton);
	}

	private get makeUpButton(): PushButton {
		return this.node.part("bg/btn_signin_before", PushButton);
	}

	private get days(): SignDay[] {
		if (!this.record) return [];
		const { year, month, day: today, sign_info } = this.record;
		// The key is the year times 100 plus the month: 2026 and 3 give 202603. A month without
		// rewards gives no days.
		return (this.rules?.[year * 100 + month] ?? []).map(
			([kind, value, vipLv], i) => {
				const day = i + 1;
				// Bit i stands for day i + 1, so a mask of 5 means that days 1 and 3 are signed.
				const isSigned = ((sign_info >> i) & 1) === 1;
				return {
					day,
					goods: Goods.getCostInfo(kind, value),
					vipLv,
					isSigned,
					isToday: day === today,
					isMissed: day < today && !isSigned,
				};
			},
		);
	}

	/**
	 * Without a record both sides are undefined and this is true; the draw methods are not reached
	 * in that state.
	 */
	private get isSignedToday(): boolean {
		return this.record?.day === this.record?.last_sign_day;
	}

	private get signedDays(): number {
		return this.days.filter(({ isSigned }) => isSigned).length;
	}

	/** The days that the next make-up signs. */
	private get makeUpDays(): number {
		// Today counts as due only once it is signed, since otherwise it can still be signed the
		// usual way. On day 10, unsigned, with 6 days signed, 9 are due and 3 are missing; with
		// sginDay at 2 the next make-up signs 2.
		const due = (this.record?.day ?? 0) - Number(!this.isSignedToday);
		return Math.min(due - this.signedDays, this.rules?.sginDay ?? 0);
	}

	private drawMonth(): void {
		// Record and rules arrive separately, so this waits until both are there.
		if (!this.record || !this.rules) return;
		this.node.part("bg", PopupFrame).title = lang(
			"sign.in.activity.text1",
			this.record.month,
		);
		this.list.setData(this.days);
		this.draw();
	}

	private bindCells(): void {
		const { rows } = this.list;
		// Compares the nodes themselves, so one border at most is on, and none if the chosen row
		// is undefined.
		const select = (chosen?: SceneNode) => {
			for (const row of rows)
				row.get(MonthSignInItem)?.showBorder(row === chosen);
		};
		for (const row of rows) row.onTouch("end", () => select(row));
		// Starts on today's cell, which has index day - 1, or on the first cell while there is no
		// record.
		select(rows[(this.record?.day ?? 1) - 1]);
	}

	private draw(): void {
		const { makeUpDays, makeUpButton, isSignedToday } = this;
		this.node.part("bg/lb_tips", Label).text = lang(
			"sign.in.activity.text2",
			this.signedDays,
		);
		makeUpButton.text = lang("sign.in.activity.text4", Math.max(0, makeUpDays));
		makeUpButton.node.active = makeUpDays > 0;
		// Too low a VIP level leaves the button visible but not ready; makingUp gives the reason.
		makeUpButton.isReady = app.role.vipLevel >= (this.rules?.vipLv ?? 0);
		this.signButton.node.active = !isSignedToday;
		this.node.need("bg/signed").active = isSignedToday;
		// Takes the place of the sign-in button while the make-up button is shown beside it, and x
		// 0 when it stands alone.
		this.node.need("bg/signed").x = makeUpDays > 0 ? this.signButton.node.x : 0;
	}

	/**
	 * Null means there is nothing to make up, a text tells why it is not allowed, and an action
	 * can be paid for.
	 */
	private makingUp(): PaidAction | string | null {
		const { rules, makeUpDays } = this;
		if (!rules || makeUpDays <= 0) return null;
		const { vipLv, vipGold } = rules;
		if (app.role.vipLevel < vipLv)
			return lang("sign.in.activity.text10", vipLv);
		// Gold for all days of this make-up together: 3 days at 20 gold come to 60.
		const price = vipGold * makeUpDays;
		return {
			price,
			question: lang("sign.in.activity.text5", price, makeUpDays),
			askFirst: true,
			refusal: lang("sign.in.activity.text9"),
			run: () => signIn(1),
		};
	}

	private takeSigned(isMakeUp: boolean, mask: number): void {
		// The days are a getter over the record, so the old state has to be read here, before the
		// new mask is stored.
		const { record, days: before, list } = this;
		if (!record) return;
		record.sign_info = mask;
		// A make-up leaves today open, so the sign-in button stays.
		if (!isMakeUp) record.last_sign_day = record.day;
		toast(lang(isMakeUp ? "sign.in.activity.text8" : "sign.in.activity.text6"));
		for (const [i, day] of this.days.entries()) {
			// Passes over days whose state is the same in both masks; one make-up may sign
			// several.
			if (day.isSigned === before[i]?.isSigned) continue;
			toastDay(day);
			// Brings the day into view before its cell is marked.
			list.scrollToItem(i);
			list.rows[i]?.get(MonthSignInItem)?.setSignState();
		}
		// Renews the counts and buttons; the list is not filled again, as its changed cells were
		// marked above.
		this.draw();
	}
}

function toastDay({ goods, vipLv }: SignDay): void {
	// From the day's VIP level on the amount doubles: 50 is announced as 100.
	const num = goods.num * (app.role.vipLevel >= vipLv ? 2 : 1);
	showGain(
		goods,
		lang("sign.in.activity.text7"),
		StringUtil.toLocalNumeric(num, 1),
	);
}
