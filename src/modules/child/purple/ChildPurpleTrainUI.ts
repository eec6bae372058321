/*
 * Lets the player pick a general as teacher and drill a child in one subject. Each pick redraws
 * the bars, the expected gains and the price; the button checks the price and hands spend an
 * action that sends the request. When a record arrives, follow() compares its total with the last
 * one seen to tell a finished drill from a mere refresh. init has to run before onLoad, which
 * reads the child and the subject.
 */
import type { ChildData } from "#cache/child/ChildData";
import type { GeneralData } from "#cache/general/GeneralData";
import { CommonHeadView } from "#core/common/CommonHeadView";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { GoodsLine } from "#core/common/GoodsLine";
import { CommonConfig } from "#core/config/CommonConfig";
import type { CHILD_PURPLE_TRAIN_TYPE as Subject } from "#core/enum/ChildEnum";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { FactRows } from "#core/look/FactRows";
import { PickList } from "#core/look/PickList";
import { PushButton } from "#core/look/PushButton";
import { partOf } from "#core/view/lookup";
import { listen, onGoodsChange } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { Toggle } from "#engine/Toggle";
import { stopTweens, tween } from "#engine/Tween";
import { app } from "#framework/app";
import { drawChild } from "#modules/child/childRows";
import { ChildTeacherToggle } from "#modules/child/training/ChildTeacherView";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import {
	type DrillLesson,
	drillPrice,
	FORCED_DRILL_PRICE,
	FREE_DRILLS,
	lessonOf,
} from "#rules/childDrillRules";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { canPay, checkPrice, type GoodsPrice, stockOf } from "#utils/price";
import { StringUtil } from "#utils/StringUtil";
import { type PaidAction, type Question, spend } from "#utils/spend";
import { toast, warn } from "#utils/ui";
import { askForDrill } from "./askForDrill";
import { DrillStage } from "./DrillStage";
import { PURPLE_BARS, PurpleBars } from "./PurpleBars";
import { canTeach, type Gain, gainsOf, SUBJECTS } from "./subjects";

const { MAX_PURPLE_TRAIN_TIMES: MOST_DRILLS } = CommonConfig;

/** One of the role's generals drills a child in one subject. */
export class ChildPurpleTrainUI extends ViewBase {
	private child!: ChildData;
	private subject!: Subject;
	/** Drills that the window knows of. */
	private drills = 0;
	/** What the next drill will bring, for its toast. */
	private promise = "";

	override init(child: ChildData, subject: Subject): void {
		this.child = child;
		this.subject = subject;
	}

	override onLoad(): void {
		const { node, child } = this;
		node.part("screen/common_head_ui", CommonHeadView).title = lang(
			SUBJECTS[this.subject].title,
		);
		drawChild(node.need("screen/body/pupil"), child);
		partOf(node, "nature", Label).text =
			`${child.getProfessionName()} · ${child.skillName}`;
		partOf(node, "btnDrill", PushButton).onClick(() => this.onDrill());
		// The baseline for follow(). Left at 0, a child with 10 earlier drills would seem to have
		// just finished one at the first update.
		this.drills = this.done;
		listen(this, EventEnum.CHILD_PURPLE_INFO, () => this.follow());
		onGoodsChange(this, () => this.drawPrice());
	}

	override start(): void {
		// filter makes a new array, so the sort, highest quality_type first, leaves the order of
		// the role's own generals alone.
		const teachers = app.role.general.allGenerals
			.filter((general) => canTeach(general, this.subject))
			.sort((one, other) => other.quality_type - one.quality_type);
		this.teachers
			.onPick((teacher) => {
				partOf(this.node, "portrait", GeneralPortrait).show(teacher);
				this.draw();
			})
			.show(teachers);
		// With no teacher to pick, the handler above has no cause to draw, so the window is drawn
		// here.
		if (!teachers.length) this.draw();
	}

	private get done(): number {
		return this.child.purpleData?.trainTotalNum ?? 0;
	}

	private get today(): number {
		return this.child.purpleData?.trainNum ?? 0;
	}

	private get teachers(): PickList<GeneralData> {
		return partOf(this.node, "teachers", PickList).of(ChildTeacherToggle);
	}

	/**
	 * Without a picked teacher, quality 0 is looked up. The lesson can be undefined; gains are
	 * then empty, and drillPrice is still asked with it.
	 */
	private get lesson(): DrillLesson | undefined {
		return lessonOf(this.teachers.picked?.quality_type ?? 0);
	}

	private get gains(): Gain[] {
		const { child, subject, lesson } = this;
		return lesson ? gainsOf(child, subject, lesson) : [];
	}

	private follow(): void {
		// A total of 11 after 10 means that a drill is done; 10 after 10 is only a refresh, which
		// redraws without toast or effects.
		const isDrilled = this.done > this.drills;
		this.drills = this.done;
		if (isDrilled) {
			if (this.promise) toast(this.promise);
			if (this.done >= MOST_DRILLS) {
				// The last drill closes the window, and the return keeps the closed view from
				// being drawn again.
				this.disposeSelf();
				return;
			}
			if (!partOf(this.node, "skips", Toggle).isOn)
				partOf(this.node, "stage", DrillStage).play(
					SUBJECTS[this.subject].effects,
				);
		}
		this.draw();
	}

	private draw(): void {
		const { node, child, done, today } = this;
		const bars = partOf(node, "bars", PurpleBars);
		const skill = app.staticData.skill.findItem(
			this.teachers.picked?.skill_id ?? 0,
		);
		bars.show(child);
		partOf(node, "counts", FactRows).show([
			["武将技", skill?.name ?? ""],
			["剩余次数", `${MOST_DRILLS - done}/${MOST_DRILLS}`],
			["今日原价次数", Math.max(0, FREE_DRILLS - today)],
		]);
		this.drawPrice();
		// Keyed by bar, so that a bar without a gain gets an empty text, which also wipes what the
		// previous teacher's lesson left there.
		const gains = new Map(this.gains.map((gain) => [gain.bar, gain]));
		for (const bar of PURPLE_BARS) {
			const { text = "", isBeyond = false } = gains.get(bar) ?? {};
			const label = bars.node.part(`${bar}/gain`, Label);
			label.setFields({
				text,
				color: isBeyond ? colors.shortage : colors.gain,
			});
			pulse(label.node);
		}
	}

	private drawPrice(): void {
		const { node, lesson, done, today } = this;
		const price = drillPrice(lesson, today);
		// Parts of the price fill the lines in order. A line beyond the last part gets an empty
		// price, so no old cost stays visible.
		for (const [i, line] of node.all(GoodsLine).entries())
			line.showPrice(price[i] ?? []);
		// Being short of goods only clears isReady and doesn't disable the button, so that a press
		// can still reach onDrill and say what is missing.
		partOf(node, "btnDrill", PushButton).setFields({
			interactable: !!this.teachers.picked && done < MOST_DRILLS,
			isReady: canPay(price),
		});
	}

	private onDrill(): void {
		const { lesson, today } = this;
		const teacher = this.teachers.picked;
		if (!teacher || this.done >= MOST_DRILLS) return;
		// Split by position: the first part is treated as the gold and the rest as herbs, so this
		// depends on the order in which drillPrice lists them.
		const [gold, ...herbs] = drillPrice(lesson, today);
		if (!gold || !checkPrice(gold, lang("train.auto.train.text4"))) return;
		// Gathers the missing herbs first, so that a single warning names them together.
		const short = herbs.filter((herb) => !canPay(herb));
		if (short.length)
			warn(lang("child.purple.text10") + short.map(shortfall).join("，"));
		else spend(() => this.drilling(teacher, lesson));
	}

	/**
	 * Runs when spend calls for the action, not at the press. The teacher and lesson are those of
	 * the press, while the limit, the price and the gains are read anew. Returns null once no
	 * drill is left.
	 */
	private drilling(
		{ id: teacherId }: GeneralData,
		lesson: DrillLesson | undefined,
	): PaidAction | null {
		const { child, subject, today } = this;
		if (this.done >= MOST_DRILLS) return null;
		const price = drillPrice(lesson, today);
		const gains = lesson ? gainsOf(child, subject, lesson) : [];
		const isForced = today >= FREE_DRILLS;
		const forced: Question = {
			question: lang("child.purple.text11", FORCED_DRILL_PRICE),
			consumeTip: ConsumeTipEnum.PURPLE_CHILD_FORCE_GUIDE,
		};
		const beyond: Question = { question: lang("child.purple.text21") };
		const all: Question = {
			question: lesson
				? lang("child.purple.text20", ...price.map(({ amount }) => amount))
				: "这位武将的历练花费由服务器决定，确定历练吗？",
			consumeTip: ConsumeTipEnum.PURPLE_CHILD_COST,
			tips: isForced ? `已含继续历练的${FORCED_DRILL_PRICE}元宝` : null,
		};
		// The questions stand in a fixed order. Past FREE_DRILLS, with a gain flagged isBeyond,
		// there are three: forced, beyond, all. A drill within the free count and without such a
		// gain has only the last.
		return {
			price,
			questions: [
				...(isForced ? [forced] : []),
				...(gains.some(({ isBeyond }) => isBeyond) ? [beyond] : []),
				all,
			],
			target: [child.pos, teacherId].join(),
			family: `drills of ${child.pos}`,
			run: () => {
				// Kept before sending, so that follow() finds it when the new record arrives. The
				// gains were worked out from the child's values before the drill.
				this.promise = gains.map(({ name, text }) => name + text).join("，");
				send(P.C_2_S_PURPLE_CHILD_POLITICS_DRILL, {
					pos: child.pos,
					teacherId,
					attriType: subject,
				})?.ifInDoubt(() => askForDrill(child));
			},
		};
	}
}

function pulse(node: SceneNode): void {
	// draw() calls this again for the same labels. Without the stop, tweens would pile up on one
	// node and fight over its opacity; the reset gives the new one a fixed start.
	stopTweens(node);
	node.opacity = 255;
	tween(node).to(1, { opacity: 120 }).to(1, { opacity: 255 }).repeat().start();
}

/** Says how much of the goods is missing. */
function shortfall(goods: GoodsPrice): string {
	// A herb that costs 10 with 4 in stock gives "6".
	const missing = `${goods.amount - stockOf(goods)}`;
	return (
		StringUtil.rich(missing, "#3ab683") + Goods.getCostInfo(goods.kind, 0).name
	);
}

declare module "#core/view/Views" {
	interface Views {
		[V.CHILD_PURPLE_TRAIN_VIEW]: ChildPurpleTrainUI;
	}
}
