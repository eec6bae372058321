/*
 * Shows the city that a child governs and leads from there to its affairs, its digs, the next
 * quarter and the way home. Requests go out through the helpers of the quarters, and what they
 * change comes back as events that call `draw`. `draw` is also where a finished term is noticed:
 * it then closes this view and opens the school, so callers must check `isValid` before they go
 * on. Between two quarters the clouds close, the result opens over them, and its end parts them
 * again.
 */
import { CloudCurtain } from "#core/common/CloudCurtain";
import { CommonHeadView } from "#core/common/CommonHeadView";
import { GoodsLine } from "#core/common/GoodsLine";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { REQUIREMENT_TYPE as Affair } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { onTaps, partOf, showNodes } from "#core/view/lookup";
import { listen, onGoodsChange, receive } from "#core/view/subscriptions";
import { whileTouched } from "#core/view/whileTouched";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { ChildView } from "#modules/child/ChildView";
import { drawChild } from "#modules/child/childRows";
import { enterHousehold } from "#modules/confidant/household";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import {
	affairBonus,
	affairLimit,
	CITY_AFFAIRS,
	raisedBy,
} from "#rules/childCityRules";
import { lang } from "#static_data/lang";
import { openView } from "#utils/ui";
import { ChildCityAchievePanel } from "./ChildCityAchievePanel";
import { governedPicture } from "./cityPicture";
import {
	askToEndQuarter,
	askToReturn,
	nextStepOf,
	obstacleOf,
	quarterPrice,
	termText,
} from "./quarters";

/** The city that a child governs, seen from above. */
export class ChildCityUI extends ChildView {
	/** Pictures of the four quarters. */
	_quarterSps: readonly string[] = [];

	override onLoad(): void {
		const { node, child } = this;
		app.ui.hide(V.CHILD_SCHOOL_VIEW);
		enterHousehold(this, () => {
			send(P.C_2_S_CONFIDANT_SYS_INFO, {});
			this.disposeSelf();
		});
		onTaps(node, {
			descBtn: () => openView(V.CHILD_CITY_PLAY_GUIDE_VIEW),
			backHomeBtn: () => askToReturn(child, () => this.returnToSchool()),
			treasureBtn: () => openView(V.CHILD_CITY_DIG_VIEW, child),
			interiorBtn: () => openView(V.CHILD_CITY_AFFAIRS_VIEW, child),
			nextSeasionBtn: () => askToEndQuarter(child),
		});
		// The listeners are in place before the first drawing, which may already dispose of the
		// view.
		this.explainAffairs();
		this.followQuarters();
		this.draw();
		// A term that is over leads back to the school at once.
		if (!this.isValid) return;
		this.clouds.part();
		if (app.role.child.showCityGuide) openView(V.CHILD_CITY_PLAY_GUIDE_VIEW);
	}

	private followQuarters(): void {
		const { child, clouds } = this;
		listen(this, EventEnum.CHILD_UPDATE_CITY_INFO, () => this.draw());
		// The quarter may come behind the affairs.
		receive(this, P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_STATUS, () => this.draw());
		// It has been called home before the window was opened again.
		listen(this, EventEnum.CHILD_DATA_CHANGED, (governor) => {
			// The event tells of any child, and also of changes that leave the city as it is; just
			// the loss of this child's city leads away.
			if (governor === child && !child.city) this.returnToSchool();
		});
		onGoodsChange(this, () => this.draw());
		// The order matters: drawing first settles whether the term goes on, and the clouds close
		// only if it does. The incidents are read when the clouds have closed, not when the event
		// comes, which leaves time for late ones.
		listen(this, EventEnum.CHILD_NEXT_QUARTER, (governor) => {
			if (governor !== child) return;
			this.draw();
			// The last quarter has led back to the school. Its events may come behind the new one.
			if (this.isValid)
				clouds.close(() =>
					openView(V.CHILD_CITY_QUARTER_RESULT_VIEW, child.incidents),
				);
		});
		listen(this, EventEnum.CHILD_DISAPPEAR_QUARTER, () => clouds.part());
		// Comes from the window of affairs, which leaves the question and the payment to this
		// view.
		listen(this, EventEnum.CHILD_CLICK_NEXT_QUARTER, () =>
			askToEndQuarter(child),
		);
	}

	private get clouds(): CloudCurtain {
		return this.node.part("cloudAni", CloudCurtain);
	}

	/**
	 * The window of affairs lies over the city and would otherwise stay open above the school.
	 */
	private returnToSchool(): void {
		app.ui.hide(V.CHILD_CITY_AFFAIRS_VIEW);
		this.disposeSelf();
		openView(V.CHILD_SCHOOL_VIEW, this.child);
	}

	private draw(): void {
		const { node, child } = this;
		const { city } = child;
		// Without a city there is nothing to measure against, so the view keeps what it showed.
		// This also covers the time between the child being called home and the view closing.
		if (!city) return;
		if (child.isTermOver) {
			this.returnToSchool();
			return;
		}
		node.part("screen/common_head_ui", CommonHeadView).title = city.name;
		node.part("screen/mainBg", Sprite).path = governedPicture(child);
		drawChild(node, child);
		this.drawQuarter();
		// The bars here are measured against the top of a broken affair, as in the rows of the
		// affairs window, so both fill alike.
		this.drawAffairs(affairLimit(city.quality, true));
		partOf(node, "ChildCityAchievePanel", ChildCityAchievePanel).updateList(
			child,
		);
	}

	private drawQuarter(): void {
		const { node, child } = this;
		// The four pictures repeat: quarter 3 takes the last, quarter 4 the first again, quarter 5
		// the second.
		partOf(node, "season", Sprite).path =
			this._quarterSps[child.quarter % 4] ?? "";
		partOf(node, "time", Label).text = termText(child);
		const left = (count: number) =>
			lang("rich.label.left") + child.getAffairVal(count);
		partOf(node, "treasureNum", Label).text = left(Affair.LEFT_TREASURE_TIME);
		partOf(node, "quarterNum", Label).text = left(Affair.RESET_TIME);
		partOf(node, "cost", GoodsLine).showPrice(quarterPrice(child));
		// An empty text means that nothing stands in the way. Then the price is shown, otherwise
		// the reason.
		const obstacle = obstacleOf(child);
		showNodes(node, { cost: !obstacle, obstacle: !!obstacle });
		partOf(node, "obstacleText", Label).text = obstacle;
		partOf(node, "nextSeasionBtn", PushButton).setFields(nextStepOf(child));
		partOf(node, "action", ProgressBar).show(
			child.getAffairVal(Affair.ACTION),
			CommonConfig.CHILD_MAX_ACTION_VAL,
		);
	}

	private drawAffairs(top: number): void {
		const rows = this.node.need("screen/body/affairs/rows").nodes;
		for (const [i, row] of rows.entries()) {
			const value = this.child.getAffairVal(CITY_AFFAIRS[i] ?? 0);
			row.part("value", Label).text = value;
			row.part("bar", ProgressBar).progress = value / top;
		}
	}

	/** What the affairs bring is shown while a finger rests on them. */
	private explainAffairs(): void {
		const { node } = this;
		const { requirementTypeJson: types } = app.staticData;
		// Runs when the touch begins and when it ends. The text is put together anew each time, so
		// it needs no redraw when the affairs change. A line gives the affair with its value, then
		// what it raises and by how much, such as 320 and +12.
		whileTouched(node.need("screen/body/affairs"), (isTouched) => {
			showNodes(node, { tips: isTouched });
			partOf(node, "tipsText", Label).text = CITY_AFFAIRS.map((affair) => {
				const value = this.child.getAffairVal(affair);
				const bonus = affairBonus(affair, value, this.child.city?.quality ?? 0);
				const raised = types.getTypeName(raisedBy(affair));
				return `${types.getTypeName(affair)}:${value}   ${raised}+${bonus}`;
			}).join("\n");
		});
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CHILD_CITY_VIEW]: ChildCityUI;
	}
}
