/*
 * Sets the stage for a replay and leaves the playing to BattleManager. The report goes in through
 * init, onLoad wires the tips, touches and sound, and start sets the battle going and then fills
 * the titles of both sides. One tips window is shared: armies call it up and dismiss it through
 * events, and the tutorial can borrow it for a node of its own.
 */
import { BattleSideEnum } from "#core/enum/BattleEnum";
import { EventEnum } from "#core/enum/EventEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { MinGameCtl } from "#core/mini_game/MinGameCtl";
import { listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import type { SceneNode } from "#engine/SceneNode";
import { sound } from "#engine/Sound";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import type { PlayableReport } from "#utils/BattleReport";
import type { BattleSide } from "#utils/BattleSide";
import { BattleUtil } from "#utils/BattleUtil";
import { toast } from "#utils/ui";
import { ArmyTipsView } from "./ArmyTipsView";
import { BattleManager } from "./BattleManager";
import { BookButton } from "./BookButton";
import { SideTitle } from "./SideTitle";

/** The general whose tips the tutorial explains. */
const GUIDE_GENERAL = 519;

/** The screen of a single battle's replay. */
export class BattleView extends ViewBase {
	private tips!: ArmyTipsView;

	get battleMgr(): BattleManager {
		return this.node.part("battle", BattleManager);
	}

	/**
	 * Must run before onLoad and start: the first takes the tips from here, the second plays the
	 * report.
	 */
	override init(report: PlayableReport): void {
		this.battleMgr.report = report;
		this.tips = this.node.part("army_tips_ui", ArmyTipsView);
		// The replay doesn't wait for it: the loading view has brought it, or it won't come.
		this.node.part("bg", Sprite).path =
			BattleUtil.getSingleBattleBgPath(report);
	}

	override onLoad(): void {
		const { node, tips } = this;
		listen(this, EventEnum.BATTLE_TIPS_SHOW, ({ data, pos }) => {
			tips.init(data);
			tips.updatePosition(node.fromWorld(pos));
		});
		listen(this, EventEnum.BATTLE_TIPS_HIDE, () => {
			tips.node.active = false;
		});
		listen(this, EventEnum.GUIDE_CHANGE_BATTLE_TIPS, ({ is_change, target }) =>
			this.lendTips(is_change ? target : undefined),
		);
		// A touch closes the books that it didn't land in. The touched book is spared because its
		// own click toggles it: closed here first, it would open again at once and a tap could
		// never close it.
		node.onTouch("start", ({ target }) => {
			for (const book of node.need("title").all(BookButton))
				if (target?.getAbove(BookButton) !== book) book.hideDescription();
		});
		MinGameCtl.instance.douyinBase?.startDouyinRecord();
		sound.pauseBgm();
		this.atEnd(sound.loopEffect("zhandou"));
	}

	override start(): void {
		const { battleMgr } = this;
		// Goes first, so that the troops have their armies before the titles follow them.
		battleMgr.playBattle();
		this.showSide("left", BattleSideEnum.LEFT, battleMgr.report.atker);
		this.showSide("right", BattleSideEnum.RIGHT, battleMgr.report.defenser);
		app.guide.hideGuide();
	}

	override onDestroy(): void {
		// Destroyed by hand because lendTips may have left the window under a node of the
		// tutorial, outside this view.
		this.tips.node.destroy();
		sound.resumeBgm();
		// A page that only replays has no caches.
		app.role.battle.clearSingleRes();
	}

	private showSide(name: string, code: number, side: BattleSide): void {
		const title = this.node.part(`title/${name}`, SideTitle);
		const troops = this.battleMgr.sides.get(code);
		title.show(side);
		if (troops) title.follow(troops);
		title.node.part("marks/book", BookButton).show(side);
		const protection = title.node.part("marks/huyou", Button);
		protection.node.active = side.decHurt > 0;
		// The value is kept in hundredths: a decHurt of 1500 goes into the text as 15.
		protection.onClick(() => toast(lang("huyou.text1", side.decHurt / 100)));
	}

	/** Shows the tips above a node of the tutorial, or takes them back. */
	private lendTips(target?: SceneNode): void {
		const { node } = this.tips;
		if (!app.guide.isGuideStart || !node.isValid) return;
		// Without a target the window comes home to this view. Either way it is hidden until there
		// is something to show, so a missing general leaves it moved but unseen.
		(target ?? this.node).addChild(node);
		node.active = false;
		const data = this.battleMgr.getLeftArmyDataById(GUIDE_GENERAL);
		if (!target || !data) return;
		this.tips.init(data);
		node.position.set(-node.need("army_info_ui").width / 2, target.height / 2);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.BATTLE_VIEW]: BattleView;
	}
}
