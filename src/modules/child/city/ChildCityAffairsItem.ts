/*
 * Shows one affair of a child's city as a row and lets the player work on it or lift its limit.
 * `initItem` has to come first: it stores the child and the affair, and the getters then work out
 * value, limit and top from these at each read, so no figure is kept here. Both buttons pass
 * `spend` a function that yields an action, a refusal or null, and the action sends the request.
 * The row doesn't redraw itself after that; its owner calls `initItem` again.
 */
import type { ChildData } from "#cache/child/ChildData";
import { ColorConfig } from "#core/config/ColorConfig";
import { CommonConfig } from "#core/config/CommonConfig";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { REQUIREMENT_TYPE as Affair } from "#core/enum/TypeEnum";
import { colorText } from "#core/look/colors";
import { PushButton } from "#core/look/PushButton";
import { onTaps, partOf, showNodes } from "#core/view/lookup";
import { listen } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import {
	affairLimit,
	breakFlagOf,
	breakMargin,
	breakPrice,
	CITY_AFFAIRS,
	getChildAddValues,
	getCityMaxGrowths,
	raisedBy,
	WORK_POINTS,
	WORK_PRICE,
} from "#rules/childCityRules";
import { lang, langById } from "#static_data/lang";
import { type PaidAction, spend } from "#utils/spend";
import { askForCity } from "./askForCity";

/** One affair of a city: how far it has come, where it pays, and the work on it. */
export class ChildCityAffairsItem extends Component {
	private child!: ChildData;
	private affair = 0;

	override onLoad(): void {
		onTaps(this.node, {
			btn0: () => this.work(),
			btn1: () => spend(() => this.breaking()),
		});
		// Each row hears this event, so the affair is compared first. Before `initItem` the affair
		// is 0, and a row would miss a mark meant for it.
		listen(
			this,
			EventEnum.CHILD_CITY_AFFAIRS_TASK_STATUS,
			({ type, status }) => {
				if (type === this.affair) showNodes(this.node, { spTip: status });
			},
		);
	}

	initItem(child: ChildData, affair: number): void {
		Object.assign(this, { child, affair });
		const { node, value, top, limit } = this;
		partOf(node, "name", Label).text = this.name;
		partOf(node, "lbAttr", Label).text =
			app.staticData.requirementTypeJson.getTypeName(raisedBy(affair));
		partOf(node, "btn0", PushButton).setFields({
			text: this.workName,
			isReady: value < limit,
		});
		// The bar is measured against the top, the text against the present limit. With a top of
		// 800 and a limit of 320, a value of 160 fills a fifth of the bar and reads 160 / 320.
		partOf(node, "pb", ProgressBar).progress = value / top;
		partOf(node, "val", Label).setFields({
			text: `${value} / ${limit}`,
			color: colorText(
				value === top ? ColorConfig.COLOR_FF9C00 : ColorConfig.TITLE_YELLOW,
			),
		});
		showNodes(node, { btn1: limit < top, spBreak: limit === top });
		this.drawSteps();
	}

	/** What the affair brings, at the places of the bar where it does. */
	private drawSteps(): void {
		const { node, value, top, quality } = this;
		const { width } = node.need("pb");
		// Bonuses and steps are paired by index, so both lists must keep the same order.
		const bonuses = getChildAddValues(this.affair, quality);
		for (const [i, step] of getCityMaxGrowths(quality).entries()) {
			const mark = node.part(`steps/lb${i}`, Label);
			// Places count from the middle of the bar: on a width of 200, a step at a quarter of
			// the top lands at (0.25 - 0.5) * 200 = -50.
			mark.node.x = (step / top - 0.5) * width;
			mark.setFields({
				text: `+${bonuses[i]}`,
				color: colorText(
					value >= step ? ColorConfig.COLOR_FEFFAA : ColorConfig.COLOR_C9DFDB,
				),
			});
		}
	}

	private get quality(): number {
		return this.child.city?.quality ?? 0;
	}

	private get top(): number {
		return affairLimit(this.quality, true);
	}

	private get limit(): number {
		return affairLimit(this.quality, this.isBroken(this.affair));
	}

	private get value(): number {
		// The cap keeps the bar from passing its end and lets `value === top` hold for an affair
		// that has grown beyond the top.
		return Math.min(this.top, this.child.getAffairVal(this.affair));
	}

	private get name(): string {
		return app.staticData.requirementTypeJson.getTypeName(this.affair);
	}

	private get workName(): string {
		// The texts lie in a row by affair: affair 1 takes the index itself, affair 3 the one two
		// further on.
		return langById(CommonConfig.CHILD_AFFAIRS_ADD_INDEX + this.affair - 1);
	}

	private isBroken(affair: number): boolean {
		return this.child.getAffairVal(breakFlagOf(affair)) > 0;
	}

	private work(): void {
		const { child } = this;
		// Read at the tap, while the function below reads the points again when it is called; the
		// two differ once the points have run out in between.
		const isFree = hasPoints(child);
		showNodes(this.node, { spTip: false });
		// Taps that were made for points don't go on at the price of gold.
		spend(() => (isFree && !hasPoints(child) ? null : this.working()));
	}

	private working(): PaidAction | string {
		const { child, affair, workName } = this;
		const { pos } = child;
		if (this.value >= this.limit) {
			const isTop = this.limit === this.top;
			return lang(isTop ? "red.child.tip.1" : "wifeandson.city.policy.tip5");
		}
		const action = {
			target: `affair ${affair} of ${pos}`,
			run: () =>
				send(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_AFFAIR, {
					pos,
					affairType: affair,
				}),
		};
		return hasPoints(child)
			? { ...action, price: [], countsTaps: true }
			: {
					...action,
					price: WORK_PRICE,
					question: lang("wifeandson.city.policy.tip3", workName, workName),
					consumeTip: ConsumeTipEnum.STORM_ACTION,
					refusal: lang("hint.error5"),
				};
	}

	private breaking(): PaidAction | null {
		const { child, affair, name } = this;
		const { pos } = child;
		if (this.isBroken(affair)) return null;
		// The price follows from how many affairs of this city are broken already, whichever they
		// are.
		const broken = CITY_AFFAIRS.filter((one) => this.isBroken(one)).length;
		const price = breakPrice(broken);
		const margin = breakMargin(this.quality);
		return {
			price,
			question: lang(
				"wifeandson.city.policy.tip2",
				price,
				name,
				margin,
				margin,
			),
			refusal: lang("cities.battle.text120"),
			target: pos,
			// When it stays unclear whether the request went through, the city is asked for again,
			// so that the flag shows what the server holds.
			run: () =>
				send(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_TEACH, {
					pos,
					affairType: affair,
				})?.ifInDoubt(() => askForCity(child)),
		};
	}
}

const hasPoints = (child: ChildData): boolean =>
	child.getAffairVal(Affair.ACTION) >= WORK_POINTS;

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.CHILD_CITY_AFFAIRS_TASK_STATUS]: {
			/** The affair that the player is looking for. */
			readonly type: number;
			readonly status: boolean;
		};
	}
}
