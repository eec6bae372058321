/*
 * Runs the main window of a child's drill and, after it, of the child's exclusive weapon. The
 * section and the number of drills decide which parts draw() shows and what the way out is.
 * Leaving after the last drill and changing the weapon share one path: askForSkills sends a
 * request, and the answer reaches choose(), which opens the selection or suggests digging. New
 * records call draw() again, while the teacher and the achievements are drawn once at load.
 */
import type { ChildData } from "#cache/child/ChildData";
import { MavoPath } from "#config/MavoPath";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { CommonConfig } from "#core/config/CommonConfig";
import {
	CHILD_REBUILD_TYPE,
	PURPLE_OUT_STATE as Out,
	CHILD_SECTION as Section,
	CHILD_PURPLE_TRAIN_TYPE as Subject,
} from "#core/enum/ChildEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { COUNTRY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Countdown } from "#core/look/Countdown";
import { FactRows } from "#core/look/FactRows";
import { ItemCell } from "#core/look/ItemCell";
import { type ButtonKind, PushButton } from "#core/look/PushButton";
import { onTaps, partOf, showNodes } from "#core/view/lookup";
import { SingleRequest } from "#core/view/SingleRequest";
import { listen, receiveOwn } from "#core/view/subscriptions";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { ChildView } from "#modules/child/ChildView";
import { faceOf, nameColor } from "#modules/child/childRows";
import { askForChild, callHome } from "#modules/child/SchoolPanel";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { weaponCdPrice } from "#rules/childDrillRules";
import { lang } from "#static_data/lang";
import { picturePath } from "#utils/picturePath";
import { StringUtil } from "#utils/StringUtil";
import { ask, type FreeAction, type PaidAction, spend } from "#utils/spend";
import { openView, warn } from "#utils/ui";
import { askForDrill } from "./askForDrill";
import { ChildInfoItem } from "./ChildInfoItem";
import { PurpleBars } from "./PurpleBars";

const { MAX_PURPLE_TRAIN_TIMES: MOST_DRILLS } = CommonConfig;

/** The number of the teacher's picture. */
const TEACHERS: Readonly<Record<number, number>> = {
	[COUNTRY_TYPE.SHU]: 1,
	[COUNTRY_TYPE.WEI]: 2,
	[COUNTRY_TYPE.WU]: 3,
};

/** What the child's state allows; in any other there is nothing to end. */
const OUT_BUTTONS: Readonly<
	Partial<Record<Out, readonly [text: string, kind: ButtonKind]>>
> = {
	[Out.OUT]: ["child.purple.text15", "gilt"],
	[Out.RESET]: ["child.purple.text3", "cinnabar"],
	[Out.STOP]: ["child.purple.text17", "cinnabar"],
};

/**
 * The order of the checks matters. A child in section FOURTEEN gives RESET even when its drill
 * count is full, which would otherwise give OUT. In section THIRTEEN with isPurpleState, a count
 * below the maximum gives STOP. What remains is FIRST, which has no button.
 */
function outState({ section, purpleData, isPurpleState }: ChildData) {
	if (section === Section.FOURTEEN) return Out.RESET;
	if (purpleData?.trainTotalNum === MOST_DRILLS) return Out.OUT;
	return section === Section.THIRTEEN && isPurpleState ? Out.STOP : Out.FIRST;
}

/** A child's drill: what it has gained and won, its way out, and then its exclusive weapon. */
export class ChildPurpleUI extends ChildView {
	private readonly request = new SingleRequest(this);

	override onLoad(): void {
		const { node, child } = this;
		// Returns a handler for the subject, so that the window opens at the tap and not while the
		// handlers are being set up.
		const toDrill = (subject: Subject) => () =>
			openView(V.CHILD_PURPLE_TRAIN_VIEW, child, subject);
		onTaps(node, {
			btnLeader: toDrill(Subject.LEADER),
			btnStrength: toDrill(Subject.STRENGTH),
			btnIntellect: toDrill(Subject.INTELLECT),
			btnDig: () => openView(V.CHILD_PURPLE_DIG_VIEW, child),
			btnRules: () => openView(V.CHILD_PURPLE_DESC_VIEW),
			btnOut: () => this.leave(),
			btnWeapon: () => this.changeWeapon(),
			btnShow: () => openView(V.CHILD_PURPLE_WEAPON_INFO_VIEW, child.weapon),
			btnReduce: () => spend(() => this.reducing()),
		});
		listen(this, EventEnum.CHILD_PURPLE_INFO, () => this.draw());
		listen(this, EventEnum.CHILD_PURPLE_WEAPON_CD, () => this.drawCd());
		listen(this, EventEnum.CHILD_PURPLE_SHOW_ACHIEVE, ({ status, data }) => {
			showNodes(node, { tip: status });
			// An event without data changes only whether the tip is visible; its text stays as it
			// was.
			if (data)
				partOf(node, "tipText", Label).text = `${data.name}:${data.desc}`;
		});
		receiveOwn(this, P.S_2_C_PURPLE_CHILD_CAN_SELECT_SKILLS, ({ skillId }) =>
			this.choose(skillId),
		);
		this.coverSchool();
		this.drawOnce();
		this.draw();
	}

	/** The school hides meanwhile, and then shows what the child has become. */
	private coverSchool(): void {
		const school = app.ui.getView(V.CHILD_SCHOOL_VIEW);
		// The school need not be open; then there is nothing to hide or to bring back.
		if (!school) return;
		school.node.active = false;
		this.atEnd(() => {
			// The school may have been destroyed while this window covered it, and its node must
			// not be touched then.
			if (!school.node.isValid) return;
			school.node.active = true;
			askForChild(this.child);
		});
	}

	private drawOnce(): void {
		const { node, child } = this;
		// A country that isn't in TEACHERS gets picture 1.
		partOf(node, "teacher", Sprite).path =
			`${MavoPath.CHILD_UI}d1473_${TEACHERS[app.role.countryId] ?? 1}`;
		const achievements = [...child.digAchievements];
		partOf(node, "achievements", RecyclingList)
			.of(ChildInfoItem)
			.setData(achievements);
		showNodes(node, { noAchievement: !achievements.length });
	}

	private draw(): void {
		const { node, child } = this;
		const { section, purpleData, weapon } = child;
		const isFinished = section === Section.FOURTEEN;
		// Without a record the child counts as undrilled, with the full number left.
		const drillsLeft = MOST_DRILLS - (purpleData?.trainTotalNum ?? 0);
		const isSchooled = isFinished || drillsLeft === 0;
		// A state without an entry leaves both undefined. The button then keeps its old text and
		// kind, and is hidden further down.
		const [text, kind] = OUT_BUTTONS[outState(child)] ?? [];
		partOf(node, "portrait", GeneralPortrait).show(faceOf(child));
		partOf(node, "name", Label).setFields({
			text: child.name,
			color: nameColor(child),
		});
		partOf(node, "bars", PurpleBars).show(child);
		partOf(node, "facts", FactRows).show([
			["职业", child.getProfessionName()],
			["技能", child.skillName],
		]);
		partOf(node, "talk", Label).text = lang(
			isSchooled ? "child.purple.text2" : "child.purple.rule23",
		);
		partOf(node, "drillsLeft", Label).text =
			`剩余次数 ${drillsLeft}/${MOST_DRILLS}`;
		if (text && kind)
			partOf(node, "btnOut", PushButton).setFields({ text: lang(text), kind });
		// Tells three stages apart: with drills left, the drills show; with none left before
		// section FOURTEEN, the schooled part shows; in FOURTEEN, the weapon shows if there is
		// one.
		showNodes(node, {
			btnOut: !!text,
			drills: !isSchooled,
			schooled: isSchooled && !isFinished,
			weapon: isFinished && !!weapon,
		});
		// Set even without a weapon, so that the name of an earlier one doesn't stay.
		partOf(node, "btnWeapon", ItemCell).picture = picturePath(weapon?.icon);
		partOf(node, "weaponName", Label).text = weapon?.name ?? "";
		this.drawCd();
	}

	private get cdLeft(): number {
		const { section, purpleData } = this.child;
		// weaponCd is the time at which the wait ends. An end of 1000 at server time 940 leaves
		// 60, and at 1010 it leaves 0 and not -10. Before section FOURTEEN there is no wait.
		return section === Section.FOURTEEN && purpleData
			? Math.max(0, purpleData.weaponCd - clock.serverUTCTime)
			: 0;
	}

	private drawCd(): void {
		const countdown = partOf(this.node, "cdTime", Countdown);
		showNodes(this.node, { cooling: this.cdLeft > 0 });
		// The countdown gets a function, so it can read the time left afresh. At its end the
		// record is fetched again. If no time is left, a countdown started by an earlier draw is
		// stopped.
		if (this.cdLeft)
			countdown.run(() => this.cdLeft, {
				onEnd: () => askForDrill(this.child),
			});
		else countdown.stop();
	}

	private askForSkills(): void {
		this.request.run(() =>
			send(P.C_2_S_PURPLE_CHILD_CAN_SELECT_SKILLS, { pos: this.child.pos }),
		);
	}

	private choose(skillIds: readonly number[]): void {
		const { child } = this;
		// Without a skill to choose there is nothing to select, so the player is asked whether to
		// go digging instead.
		if (skillIds.length)
			openView(V.CHILD_PURPLE_WEAPON_SELECT_VIEW, child, skillIds);
		else
			ask(() => ({
				question: lang("purple.child.tip.4"),
				run: () => openView(V.CHILD_PURPLE_DIG_VIEW, child),
			}));
	}

	private leave(): void {
		const { child } = this;
		const state = outState(child);
		// The state at the tap is compared with the state when ask calls the function. If a new
		// record has turned STOP into OUT meanwhile, null is returned, and the question for
		// stopping isn't built for a child that could now leave.
		if (state === Out.OUT) this.askForSkills();
		else ask(() => (outState(child) === state ? this.leaving(state) : null));
	}

	private leaving(state: Out): FreeAction | string {
		const { child } = this;
		const { pos } = child;
		const isStopped = state === Out.STOP;
		// The string takes the place of an action and says why there is none. A lock holds back a
		// reset but not a stop.
		if (!isStopped && child.lockTime) return lang("wifeandson.advance.text26");
		return {
			question: lang(isStopped ? "child.purple.text19" : "child.purple.text18"),
			target: pos,
			// Stopping calls the child home, while a reset sends the rebuild request. Both change
			// the child, so its record is asked for afterwards.
			run: () => {
				if (isStopped) callHome(child);
				else
					send(P.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD, {
						pos,
						bAttri: CHILD_REBUILD_TYPE.LEADERSHIP,
					});
				askForDrill(child);
			},
		};
	}

	private changeWeapon(): void {
		// During the wait no request goes out; the player is only told so.
		if (this.cdLeft) warn(lang("purple.child.tip.8"));
		else this.askForSkills();
	}

	private reducing(): PaidAction | null {
		// Read once, so that the check for 0 and the price rest on the same moment. The wait can
		// run out before this is called, and then there is nothing to pay for.
		const { cdLeft } = this;
		const { pos } = this.child;
		if (!cdLeft) return null;
		const price = weaponCdPrice(cdLeft);
		return {
			price,
			isFalling: true,
			question: lang("generalAppoint.cell.clearcd", StringUtil.goldstr(price)),
			target: pos,
			askFirst: true,
			run: () => send(P.C_2_S_PURPLE_CHILDREN_REDUCE_CD, { pos }),
		};
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CHILD_PURPLE_VIEW]: ChildPurpleUI;
	}
}
