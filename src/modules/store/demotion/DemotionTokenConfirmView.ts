/*
 * Runs a demotion from preview to request, with `token` deciding between two paths: a token names
 * its own rate and is used up by item id, while null means the activity's rate and a price in
 * gold. `init` stores the choice and `start` draws the levels and the refund and binds the
 * buttons. `confirm` then builds the question through `demotingFor` or `demoting`, whose `run`
 * sends the request. Either answer closes the window.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import type { GeneralData } from "#cache/general/GeneralData";
import { GeneralHead, generalColor } from "#core/common/GeneralHead";
import { EventEnum } from "#core/enum/EventEnum";
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Countdown } from "#core/look/Countdown";
import { endWithout } from "#core/view/endWithout";
import { PopView } from "#core/view/PopView";
import { SingleRequest } from "#core/view/SingleRequest";
import { onGeneralsChange, receiveOwn } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { escapeMarkup } from "#engine/richMarkup";
import { app } from "#framework/app";
import { whyHeld } from "#modules/store/inherit/candidates";
import {
	type Reckon,
	RefundPreview,
} from "#modules/store/inherit/RefundPreview";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import {
	type DemotionRules,
	demotedGeneralRefund,
	demotionOffer,
	demotionTier,
	FIXED_GOODS,
	firstForm,
} from "#rules/demotionRefund";
import type { Refund } from "#rules/inheritRefund";
import { lang } from "#static_data/lang";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { DialogOpener } from "#utils/DialogOpener";
import { Goods } from "#utils/Goods";
import { StringUtil } from "#utils/StringUtil";
import {
	ask,
	type FreeAction,
	type PaidAction,
	spend,
	whileOpen,
} from "#utils/spend";
import { toast, warn } from "#utils/ui";

const ACTIVITY = ACTIVITY_TYPE.GENERAL_DECOMPOSE_DISCOUNT;

/**
 * Fetched anew at each call and possibly absent, so callers must cope with undefined.
 */
const rules = () => app.role.activity.getActivityInfo<DemotionRules>(ACTIVITY);

/** Shows what demoting a general gives back, and demotes him: for a token, or for gold during the activity. */
export class DemotionTokenConfirmView extends PopView {
	/** He may have been demoted all the same. */
	private readonly request = new SingleRequest(this, () => this.disposeSelf());
	/**
	 * Null stands for the path that costs gold.
	 */
	private token: EquipmentData | null = null;
	private general?: GeneralData;
	/** The general's, when the window was opened. */
	private level = 0;

	override init(token: EquipmentData | null, generalId: number): void {
		this.token = token;
		this.general = app.role.general.getGeneralById(generalId);
		this.level = this.general?.level ?? 0;
	}

	override start(): void {
		const { general, token } = this;
		// Leaves before anything is subscribed or drawn, as all that follows needs the general.
		if (!general) {
			this.disposeSelf();
			return;
		}
		// The server counts the gold that was spent since the activity began.
		if (!token) send(P.C_2_S_REBUILD_GENERAL_INFO, {});
		this.drawLevels(general);
		onGeneralsChange(this, () => this.drawLevels(general));
		endWithout(
			this,
			() => this.isThere(general.id),
			EventEnum.EQUIP_LOAD_FINISHED,
		);
		if (!token) this.drawTime();
		// The token's own value comes first; the activity's offer for this general is used only in
		// its absence.
		this.drawRefund(
			general,
			token?.effectJsonVal ?? demotionOffer(rules(), general.id).rate,
		);
		this.node
			.part("bg/buttons", ConfirmRow)
			.onConfirm(() => this.confirm(general))
			.onCancel(() =>
				DialogOpener.showSpecialDialog(V.DEMOTION_TOKEN_EXPLAIN_VIEW),
			);
		// One handler serves both answers, since the window ends the same way for a token and for
		// gold.
		for (const id of [
			P.S_2_C_REBUILD_GENERAL_BY_ITEM,
			P.S_2_C_REBUILD_GENERAL,
		] as const)
			receiveOwn(this, id, () => {
				toast(lang("general.demote.text14"));
				this.disposeSelf();
			});
	}

	/** He is still with the role, and has not been demoted. */
	private isThere(id: number): boolean {
		// A lower level than at opening is the sign of a demotion. Opened at 80, the general
		// passes at 80 or 81 and fails at 1.
		const general = app.role.general.getGeneralById(id);
		return !!general && general.level >= this.level;
	}

	private drawLevels(general: GeneralData): void {
		const stand = this.node.need("bg/stand");
		// The left side is the general as he is now, the right side his first form at level 1.
		for (const [side, shown, level] of [
			["now", general, general.level],
			["next", firstForm(general.id, app.staticData.general.json), 1],
		] as const) {
			stand.part(side, GeneralHead).show(shown);
			stand.part(`${side}/note`, Label).text = lang(
				"general.handbook.text8",
				level,
			);
		}
	}

	/** Until when the activity lasts. */
	private drawTime(): void {
		const day = app.role.activity.getActivityDayInfo(ACTIVITY);
		// Without data for the day there is no end to count down to, and the label is left alone.
		if (!day) return;
		this.node.part("bg/time", Countdown).until(day.endTime ?? 0, {
			format: (seconds) =>
				lang("dialog.decompose.text1", DateTimeUtil.downTime(seconds)),
		});
	}

	private drawRefund(general: GeneralData, rate: number): void {
		const frame = this.node.need("bg");
		// `jade` is a fraction, shown as a percentage. Rounding is needed because 100 * 0.29 comes
		// out just below 29.
		frame.part("rate", Label).text =
			`${lang("dialog.decompose.text33", rate)}  ${lang("soulseal.txt.20118")}:${Math.round(100 * demotionTier(rate).jade)}%`;
		// Handed to the preview, which supplies the development and the tables. Besides returning
		// the refund it writes the line of fixed goods, so that line follows the same calculation
		// as the preview.
		const reckon: Reckon = (development, tables) => {
			const refund = demotedGeneralRefund(
				development,
				{ rate, hasToken: !!this.token },
				tables,
			);
			const fixed = describe(refund, FIXED_GOODS, " ");
			// With no fixed goods the label stays blank, instead of showing a heading with nothing
			// after it.
			frame.part("fixed", Label).text =
				fixed && lang("demotion.token.text1") + fixed;
			return refund;
		};
		frame
			.part("refund", RefundPreview)
			.ask(general, reckon, { isGradual: true });
	}

	private confirm(general: GeneralData): void {
		// Asked at the press of the button, since the general may have been put to some use after
		// the window opened.
		const refusal = whyHeld(general.id);
		// The name is escaped before it is colored. The other way round, the color markup itself
		// would be escaped and shown as text.
		const name = StringUtil.rich(
			escapeMarkup(general.name),
			generalColor(general.quality_type),
		);
		if (refusal) {
			warn(refusal);
			this.disposeSelf();
			return;
		}
		const { token } = this;
		// A token goes through `ask`, as a free action; gold goes through `spend`, which takes an
		// action with a price. Both get a function, so the checks inside run when the action is
		// built.
		if (token)
			ask(whileOpen(this, () => this.demotingFor(token, general.id, name)));
		else spend(() => this.demoting(general.id, name));
	}

	private demotingFor(
		token: EquipmentData,
		general_id: number,
		name: string,
	): FreeAction | null {
		if (!this.isThere(general_id)) return null;
		// These are the goods the preview holds at this moment, so the tips and `target` describe
		// the same refund. `describe` lists them in the order of the kinds given, not in that of
		// the refund.
		const { goods } = this.node.part("bg/refund", RefundPreview);
		const weapons = describe(
			goods,
			[Kind.EX_DRAWING, Kind.RANDOM_EX_WEAPON, Kind.EW_STONE],
			" , ",
		);
		// An empty `weapons` is filtered out, which keeps a blank line from ending the tips.
		return {
			question: lang("dialog.decompose.text34", token.name, name),
			tips: [
				lang("dialog.decompose.text36"),
				lang("dialog.decompose.text38"),
				weapons,
			]
				.filter(Boolean)
				.join("\n"),
			// Other goods may come back by the time he confirms.
			target: `${general_id} ${weapons}`,
			run: () =>
				this.request.send(P.C_2_S_REBUILD_GENERAL_BY_ITEM, {
					ep_db_id: token.dbId,
					general_id,
				}),
		};
	}

	/**
	 * Gives a text if the activity is over, null if the general is gone or already demoted, and
	 * otherwise the action with its price. A price of 0 gets a question that mentions no gold.
	 */
	private demoting(
		generalId: number,
		name: string,
	): PaidAction | string | null {
		if (app.role.activity.isOver(ACTIVITY))
			return lang("allactivity.activityover");
		if (!this.isThere(generalId)) return null;
		const { price } = demotionOffer(rules(), generalId);
		return {
			price,
			askFirst: true,
			refusal: lang("seatrade.nogold"),
			question: price
				? lang("dialog.decompose.text21", price, name)
				: lang("dialog.decompose.text22", name),
			tips: lang("dialog.decompose.text36"),
			target: generalId,
			// The thresholds are compared on confirming, not when the question is put, so figures
			// that arrive in between count. Both must be reached: with `paygold` 100 and `payNum`
			// 60 the player is warned and nothing is sent. Missing rules count as thresholds of 0,
			// missing figures as nothing spent.
			run: () => {
				const { paygold = 0, costgold = 0 } = rules() ?? {};
				const { payNum = 0, consumeNum = 0 } =
					app.role.activity.getActivityDecomposeData() ?? {};
				if (payNum < paygold || consumeNum < costgold)
					warn(lang("decompose.hint.text4"));
				else this.request.send(P.C_2_S_REBUILD_GENERAL, { generalId });
			},
		};
	}
}

/** Names and amounts of the goods of these kinds. */
const describe = (
	refund: readonly Refund[],
	kinds: readonly number[],
	between: string,
) =>
	kinds
		.flatMap((kind) => refund.filter(({ type }) => type === kind))
		.map(({ type, ident, num }) => Goods.getCostInfoNew(type, ident, num).desc)
		.join(between);

declare module "#core/view/Views" {
	interface Views {
		[V.DEMOTION_TOKEN_CONFIRM_VIEW]: DemotionTokenConfirmView;
	}
}
