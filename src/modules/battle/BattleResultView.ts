/*
 * Shows how a battle ended and offers the ways on from there. The report arrives through init, and
 * onLoad draws the window from it once: a win gets a grade and rewards, while any other result
 * asks the server for the role's progress and fills in hints when the answer comes. Replay closes
 * this window alone and lets BattleManager start over through an event; leaving hides the battle
 * screen as well.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { BattleResultEnum } from "#core/enum/BattleEnum";
import { REWARDS_SHOWN } from "#core/enum/BattleReportEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { MinGameCtl } from "#core/mini_game/MinGameCtl";
import { PopView } from "#core/view/PopView";
import { receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { ease, tween } from "#engine/Tween";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import type { PlayableReport } from "#utils/BattleReport";
import type { BattleSide } from "#utils/BattleSide";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";
import { openTabIfAllowed } from "#utils/ui";
import { leaderOf } from "./generals";
import { getMinObjectList, type PowerHint } from "./RankPowerList";
import { ReportSharing } from "./ReportSharing";
import { soldiersText } from "./texts";

const { WIN, EVEN } = BattleResultEnum;
const GRADES = 8;
/** Where the reward slots stand, by how many are used. */
const SLOT_X = [[], [-18], [-88, 52]] as const;
/** He stands in the middle of the rays that the picture behind him has. */
const VICTOR = { x: -270, y: -194, scale: 1.3 } as const;
const INFO_X_OF_WIN = 270;
const COUNT_TIME = 0.4;

/** How a battle has ended: losses, and grade and rewards or ways to grow stronger. */
export class BattleResultView extends PopView {
	private report!: PlayableReport;

	/**
	 * Must run before onLoad, which reads the report straight away.
	 */
	override init(report: PlayableReport): void {
		this.report = report;
	}

	override onLoad(): void {
		const { report } = this;
		const bg = this.node.need("bg");
		const isWon = report.result === WIN;
		this.showOutcome(bg, isWon);
		this.showRewards(bg.need("result_info"), isWon);
		this.wireButtons(bg);
		MinGameCtl.instance.douyinBase?.stopDouyinRecord();
		if (isWon) return;
		// Subscribed before the request goes out, so that the answer can't arrive unheard. A draw
		// gets here too, as only WIN counts as won.
		receive(this, P.S_2_C_RANK_POWER_PROGRESS, (progress) =>
			this.showHints(bg, getMinObjectList(progress)),
		);
		send(P.C_2_S_RANK_POWER_PROGRESS, {});
	}

	override start(): void {
		app.guide.doNextGuide();
	}

	private showOutcome(bg: SceneNode, isWon: boolean): void {
		const { result, atker, defenser, battleGrade } = this.report;
		// Any result other than WIN and EVEN is shown as a defeat.
		const lost = result === EVEN ? "even" : "fail";
		const outcome = isWon ? "win" : lost;
		bg.part("result_bg", Sprite).path = `ui/battle/result_bg_${outcome}`;
		bg.part("result_icon", Sprite).path = `ui/battle/result_${outcome}`;
		stamp(bg.need("result_icon"), 0);
		bg.part("atk_bust", Sprite).setFields({
			path: leaderOf(atker)?.bust ?? "",
			grey: outcome === "fail",
		});
		if (isWon) {
			// Nothing else stands below him: he is seen down to the buttons.
			const victor = bg.need("atk_bust");
			victor.x = VICTOR.x;
			victor.y = VICTOR.y;
			victor.scale.set(VICTOR.scale);
		}
		bg.part("def_bust", Sprite).path = isWon
			? ""
			: (leaderOf(defenser)?.bust ?? "");
		const grade = bg.part("appraise", Sprite);
		// Grades run from 1 to GRADES, and the number picks the picture. A won battle with grade 0
		// or 9 shows none, and no path is built for it.
		grade.node.active = isWon && battleGrade >= 1 && battleGrade <= GRADES;
		if (grade.node.active) grade.path = `ui/battle/grade_${battleGrade}`;
		stamp(grade.node, 0.3);

		const info = bg.need("result_info");
		info.x = isWon ? INFO_X_OF_WIN : 0;
		info.part("atk_name", Label).text = atker.name;
		showLosses(info, "atk", atker);
		showLosses(info, "def", defenser);
	}

	private showRewards(info: SceneNode, isWon: boolean): void {
		const shown: CostInfoData[] = [];
		let endsShown = false;
		for (const { type, id, num } of isWon ? this.report.rewards : []) {
			// SLOT_X has entries for 0, 1 and 2 rewards, so its length of 3 allows 2 at most. A
			// longer table also needs a reward_item node for each new slot.
			if (shown.length === SLOT_X.length - 1) break;
			const goods = REWARDS_SHOWN.has(type)
				? Goods.getCostInfoNew(type, id, num)
				: undefined;
			endsShown = Boolean(goods?.icon);
			if (goods?.icon) shown.push(goods);
		}
		for (const [at, goods] of shown.entries()) {
			const slot = info.need(`reward_item_${at}`);
			slot.active = true;
			// The row is picked by the final count, so the slots are placed after the list is
			// full: one reward stands at -18, two stand at -88 and 52.
			slot.x = SLOT_X[shown.length]?.[at] ?? 0;
			slot.part("icon", GoodsItem).setData(goods);
			slot.part("item_name", Label).text = goods.name;
			// The seals fall in turn: the result icon at 0, the grade at 0.3, the rewards at 0.5
			// and 0.65.
			stamp(slot, 0.5 + at * 0.15);
		}
		info.need("reward_title_txt").active = endsShown;
	}

	private showHints(bg: SceneNode, hints: readonly PowerHint[]): void {
		const row = bg.need("layout");
		row.active = bg.need("result_info/promote_power_txt").active =
			hints.length > 0;
		// The layout's own nodes set how many hints fit: nodes without a hint are hidden, and
		// hints beyond the last node are left out.
		for (const [at, item] of row.nodes.entries()) {
			const hint = hints[at];
			item.active = hint !== undefined;
			if (!hint) continue;
			item.part("icon", Sprite).path = hint.icon;
			item.part("title", Label).text = hint.title;
			item.part("progress", ProgressBar).progress = hint.share;
			item.get(Button)?.onClick(() => {
				this.leave();
				openTabIfAllowed(hint.module);
			});
		}
	}

	private wireButtons(bg: SceneNode): void {
		bg.part("replay_btn", Button).onClick(() => {
			this.disposeSelf();
			events.emit(EventEnum.BATTLE_REPLAY);
		});
		const leave = bg.part("sign_out_btn", Button).onClick(() => {
			this.leave();
			app.guide.doNextGuide();
		});
		const sharing = bg.part("sharing", ReportSharing);
		// A page that only replays has no game to go back to. The replay button then stands alone
		// at x 0, and the sharing buttons are not wired at all.
		if (app.easyBattle?.isBattle) {
			leave.node.active = sharing.node.active = false;
			bg.need("replay_btn").x = 0;
		} else sharing.show(this.report);
	}

	private leave(): void {
		this.disposeSelf();
		app.ui.hide(V.BATTLE_VIEW);
	}
}

/**
 * The name is the prefix of the nodes to fill: "atk" leads to atk_bar and atk_count.
 */
function showLosses(info: SceneNode, name: string, side: BattleSide): void {
	const lost = side.getBattleLosses();
	const bar = info.part(`${name}_bar`, ProgressBar);
	info.part(`${name}_count`, Label).text = soldiersText(lost);
	// The share of the side's soldiers that fell: 300 of 1200 fills the bar to 0.25. Math.max
	// keeps a side with 0 soldiers from dividing by zero.
	const progress = lost / Math.max(1, side.soldiers);
	tween(bar.node, bar).to(COUNT_TIME, { progress }, ease.cubicOut).start();
}

/** Presses a node onto the window like a seal. */
function stamp(node: SceneNode, delay: number): void {
	// Size and opacity are set at once, not in the tween, so that the node stays unseen during its
	// delay. It ends at scale 1 whatever it had before, so a node that needs another scale, such
	// as the victor's bust, can't be stamped.
	node.scale.set(1.8);
	node.opacity = 0;
	tween(node)
		.delay(delay)
		.to(0.2, { scale: 1, opacity: 255 }, ease.cubicIn)
		.start();
}

declare module "#core/view/Views" {
	interface Views {
		[V.BATTLE_RESULT_VIEW]: BattleResultView;
	}
}
