/*
 * Offers the ways to leave a confidant or the wife, and carries out the chosen one. The ways are
 * built in the order of the toggle rows, so a row's index is also the index of its way. That index
 * is kept as the choice, decides whether the confirm button is ready, and finds the way on
 * confirming. Only then are obstacles and the price handed to the spending helper, whose run sends
 * the request and closes the view.
 */
import type { ConfidantData } from "#cache/confidant/ConfidantData";
import { CommonConfig } from "#core/config/CommonConfig";
import { CONFIDANT_BREAK_TYPE as Deal } from "#core/enum/ConfidantEnum";
import { GOLD_PAY_TYPE as Pay } from "#core/enum/TypeEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { colors } from "#core/look/colors";
import { PopView } from "#core/view/PopView";
import { onGoodsChange } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";
import { spend } from "#utils/spend";
import { warn } from "#utils/ui";
import { drawHead } from "./ConfidantHeadItem";
import { levelText } from "./household";

interface Way {
	/** Rich text. */
	readonly text: string;
	/**
	 * Left out for a way without a price; leave then counts it as 0.
	 */
	readonly gold?: number;
	/**
	 * Marks the way that can't be chosen while the player has no book.
	 */
	readonly takesBook?: boolean;
	readonly run: () => void;
}

/**
 * Gives two or four ways. A person with isTongQue set has only the first two, and so has a
 * confidant whose dear level isn't above the base level. The wife has all four at any level unless
 * isTongQue is set.
 */
function waysToPart({ id, isTongQue, dearLv }: ConfidantData): Way[] {
	const { confidant } = app.role;
	const isWife = confidant.getIsWife(id);
	// The number picks the text: way 3 is confidant.divorce.desc3 for the wife and
	// confidant.break.desc3 for others.
	const describe = (way: number, ...values: (string | number)[]) =>
		lang(`confidant.${isWife ? "divorce" : "break"}.desc${way}`, ...values);
	const priced = (way: number, price: Pay, run: () => void): Way => {
		const gold = app.staticData.types.getGoldPayValByType(price);
		return { text: describe(way, gold), gold, run };
	};
	const ways: Way[] = isWife
		? [
				priced(1, Pay.DIVORCE, () => confidant.sendConfidantDevice(false)),
				priced(2, Pay.DIVORCE_GOOD, () => confidant.sendConfidantDevice(true)),
			]
		: [
				{
					text: describe(1),
					run: () => confidant.sendDeal(id, Deal.BREAK),
				},
				priced(2, Pay.BREAK_ZHI_CHI, () =>
					confidant.sendDeal(id, Deal.ZHI_CHI),
				),
			];
	if (isTongQue || (!isWife && dearLv <= CommonConfig.CONFIDANT_BASE_LV))
		return ways;
	const books = confidant.breakBookNum;
	// The way with a book is listed even at a count of 0, then in the shortage colour; the refusal
	// comes when its row is tapped.
	return [
		...ways,
		{ text: describe(3), run: () => confidant.sendReset(id, false) },
		{
			text: describe(4, books ? colors.gain : colors.shortage, books),
			takesBook: true,
			run: () => confidant.sendReset(id, true),
		},
	];
}

/** Why she can't be left now, if there is a reason. */
function obstacleOf({ id, expireTime }: ConfidantData): string | undefined {
	const { confidant, child } = app.role;
	const isWife = confidant.getIsWife(id);
	// Pregnancy is checked first, so its reason is the one given when both apply. An expireTime of
	// 0 is no obstacle.
	if (isWife && child.isWifePregnant()) return lang("wifeandson.nooutmerry");
	if (!expireTime) return undefined;
	return lang(isWife ? "wifeandson.saybyebye.error3" : "confidant.hint.text14");
}

/** Asks in which way to leave a confidant or the wife. */
export class ConfidantBreakUI extends PopView {
	/**
	 * No row is chosen at -1: ways[-1] is undefined, so the button isn't ready and confirming only
	 * warns with the hint.
	 */
	private chosen = -1;

	override init(person: ConfidantData): void {
		const { node } = this;
		const isWife = app.role.confidant.getIsWife(person.id);
		const hint = lang(
			isWife ? "confidant.break.hint2" : "confidant.break.hint1",
			StringUtil.rich(person.name, person.nameColor),
		);
		node.part("bg/title", Label).text = lang(
			isWife ? "confidant.break.title2" : "confidant.break.title1",
		);
		drawHead(node.need("bg/body/who"), person);
		node.part("bg/body/who/level", Label).text =
			`亲密 ${levelText(person.dearLv)}`;
		node.part("bg/body/who/hint", RichText).text = hint;

		const ways = waysToPart(person);
		const group = node.part("bg/body/ways", ToggleGroup);
		// Builds the ways anew just for their texts, since the number of books stands in one of
		// them and changes with the goods. Rows beyond the last way are switched off: with two
		// ways, rows 0 and 1 stay.
		const describe = () => {
			const texts = waysToPart(person).map(({ text }) => text);
			for (const [i, row] of group.node.nodes.entries()) {
				row.active = i < texts.length;
				row.part("desc", RichText).text = texts[i] ?? "";
			}
		};
		describe();
		onGoodsChange(this, describe);
		const buttons = node.part("bg/body/buttons", ConfirmRow);
		const offer = () => {
			buttons.confirm.isReady = !!ways[this.chosen];
		};
		offer();
		group.onChange(() => {
			// The books are counted at the tap. With none left, the group goes back to the former
			// row and the choice stays as it was.
			if (ways[group.index]?.takesBook && !app.role.confidant.breakBookNum) {
				warn(lang("confidant.break.nobook"));
				group.index = this.chosen;
			} else this.chosen = group.index;
			offer();
		});
		buttons.onConfirm(() => {
			const way = ways[this.chosen];
			if (way) this.leave(person, way);
			else warn(hint);
		});
	}

	/**
	 * The obstacle is looked up inside the callback, so it reflects the state when spend asks and
	 * not when the view was opened. The callback gives either that reason as text or the offer
	 * with its price.
	 */
	private leave(person: ConfidantData, { gold = 0, run }: Way): void {
		spend(
			() =>
				obstacleOf(person) ?? {
					price: gold,
					refusal: lang("train.auto.train.text4"),
					target: person.id,
					run: () => {
						run();
						this.disposeSelf();
					},
				},
		);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CONFIDANT_BREAK_VIEW]: ConfidantBreakUI;
	}
}
