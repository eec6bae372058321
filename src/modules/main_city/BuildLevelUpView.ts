/*
 * Shows one building's current and next level, with the price, time and needs of the step between
 * them, and asks for that step on a click or for as long as the button is held. The building and
 * its level arrive through init, which has to run before start draws anything. A request goes out
 * with a snapshot of the present state; the answer comes back as an event, which updates the
 * level, redraws, checks the conditions again and, if the button is still held, asks once more.
 * The needs are also redrawn on several events and on a short timer, because they depend on state
 * outside this dialog.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { BuildEnum } from "#core/enum/BuildEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V, ViewEnum } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { PopupFrame } from "#core/look/PopupFrame";
import { PushButton } from "#core/look/PushButton";
import { moveIn } from "#core/view/Backdrop";
import { PopView } from "#core/view/PopView";
import { listen, onGoodsChange } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { LongPress } from "#engine/LongPress";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { sound } from "#engine/Sound";
import { Sprite } from "#engine/Sprite";
import { asWished } from "#engine/wishes";
import { app } from "#framework/app";
import { Formula } from "#rules/Formula";
import { lang, langById } from "#static_data/lang";
import type { CastleMapH5Row } from "#static_data/Tables";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { openView, toast } from "#utils/ui";
import { BuildingFunctions } from "./BuildingFunctions";
import { gainsOf, purposeOf } from "./buildingTexts";
import { dialogPicture } from "./cityPictures";
import { LevelConditions } from "./LevelConditions";
import {
	guideInShop,
	isRefused,
	type LevelUp,
	levelUp,
	mainCityHalt,
	offerCampaign,
	titleOf,
} from "./levelUpChecks";

/** Seconds between two looks at what the next level needs. */
const NEEDS_CHECK = 0.25;

/** The dialog of one building: what it is good for, where it leads, and its next level. */
export class BuildLevelUpView extends PopView {
	/** Its buttons open whole windows, which have to lie above it. */
	override viewType: ViewEnum = ViewEnum.UI;

	/**
	 * The level the building has now, not the one asked for; it changes only in init and after a
	 * successful reply.
	 */
	private level = 0;
	/**
	 * Set in init, without a fallback: start reads its ident at once.
	 */
	private row!: CastleMapH5Row;
	/** Silver for the next level. */
	private cost = 0;
	/** The player holds the button down: each success asks for the next level. */
	private isHeld = false;

	override init(level: number, row: CastleMapH5Row): void {
		this.level = level;
		this.row = row;
	}

	override onLoad(): void {
		const button = this.node.need("level_up_btn");
		moveIn(button);
		button.get(Button)?.onClick(() => this.ask());
		button.get(LongPress)?.onBegin(() => this.hold(true));
		button.get(LongPress)?.onEnd(() => this.hold(false));
		this.node
			.part("bg/stage/time_open_btn", Button)
			.onClick(() => openView(V.OPEN_LEVEL_FUNC_VIEW));

		listen(this, EventEnum.BUILD_LEVEL_UP, () => this.takeLevel());
		// A held button goes on after this event too, by the same path as after a success.
		listen(this, EventEnum.ON_DELETE_CD_TIME, () => this.repeat());
		listen(this, EventEnum.ON_DRAFT_SOLDIER_FREE, () => this.drawLevel());
		// The conditions have taken the place of the basic needs, or the other way round.
		listen(this, EventEnum.INSTANCE_PASS_NPC, () => this.drawNeeds());
		onGoodsChange(this, () => this.drawNeeds());
		// Queues become free without an event.
		this.schedule(() => this.drawNeeds(), NEEDS_CHECK);
		listen(this, EventEnum.ON_WORLD_MOVE_IN, () =>
			toast(lang("battelfailed.dialog.text47")),
		);
	}

	override start(): void {
		// The row's ident is the key for the dialog's texts, and later for matching replies and
		// spotting the main city.
		const { ident } = this.row;
		const dialog = app.staticData.mainCityDialogConfig.getDialogById(ident);
		const frame = this.node.part("bg", PopupFrame);
		frame.onClose(() => {
			app.guide.doNextGuide();
			this.disposeSelf();
		});
		app.guide.doNextGuide();
		if (dialog) {
			frame.title = dialog.title;
			this.node.part("bg/stage/picture", Sprite).path = dialogPicture(
				dialog.icon,
			);
			this.node.part("bg/functions", BuildingFunctions).show(dialog, this.row);
		}
		// Drawing the level comes first because it computes the cost, which is 0 until then. The
		// check afterwards draws the needs again, now with the conditions in place.
		this.drawLevel();
		this.checkConditions();
	}

	override onDestroy(): void {
		// Asks about the main city whichever building the dialog has shown.
		app.role.mainCity.checkBuildLevelUp(BuildEnum.MAIN_CITY);
	}

	private get conditions(): LevelConditions {
		return this.node.part("bg/conditions", LevelConditions);
	}

	private get wanted(): LevelUp {
		// Put together at each read, so a repeated request carries the new level and cost and the
		// foe of the latest check.
		const { row, level, cost } = this;
		return { row, level, cost, foe: this.conditions.foe };
	}

	private hold(isHeld: boolean): void {
		// The flag is set before asking, so that a reply finds it when it decides whether to go
		// on.
		this.isHeld = isHeld;
		if (isHeld) this.ask();
	}

	/** Also a button that is held down is the player's wish. */
	private ask(): void {
		asWished(() => levelUp(this.wanted));
	}

	/** The next level may need another foe beaten, so it waits until that is known. */
	private repeat(): void {
		this.conditions.whenKnown(() => {
			// Read inside the callback, not before it: letting go of the button while the
			// conditions are still being looked up ends the series.
			if (this.isHeld) this.ask();
		});
	}

	private takeLevel(): void {
		const reply = app.role.mainCity.cityLvlUpInfo;
		// The event doesn't say which building it is about, so replies for others, or no reply at
		// all, are dropped here.
		if (reply?.build_id !== this.row.ident) return;
		// Any result but 0 is a failure: the level stays as it is, and only the main city goes on
		// to offer something.
		if (reply.result !== 0) {
			if (reply.build_id === BuildEnum.MAIN_CITY) offerCampaign();
			return;
		}
		sound.playEffect("10-Levelup1");
		// Taken from the reply rather than counted up, and before the redraw, which derives the
		// next level, cost and time from it.
		this.level = reply.level;
		moveIn(this.node.need("bg/growth/levels"));
		this.drawLevel();
		guideInShop(this.row, this.level);
		// Comes before the repeat, which waits for what this check finds out about the foe.
		this.checkConditions();
		this.repeat();
	}

	private checkConditions(): void {
		// Only the main city has its conditions checked; for all other buildings just the needs
		// are drawn.
		if (this.row.ident === BuildEnum.MAIN_CITY)
			this.conditions.check(app.role.level);
		this.drawNeeds();
	}

	private drawLevel(): void {
		const { node, level, row } = this;
		const { coefficient, cost, buildTime, type, ident } = row;
		const { supremacy } = app.role;
		node.part("bg/growth/levels/level", Label).text = `<Lv.${level}>`;
		node.part("bg/growth/levels/next", Label).text = `<Lv.${level + 1}>`;
		node.part("bg/desc", RichText).text = purposeOf(ident, level);
		const gains = gainsOf(ident, level);
		node.part("bg/gains/desc2", RichText).text = gains;
		// An empty text hides the block. This has to be settled before the needs are drawn, since
		// they read whether the block is active.
		node.need("bg/gains").active = gains !== "";

		const seconds = Formula.buildLevelUpTime(coefficient, level, buildTime);
		node.part("bg/growth/time", Label).text =
			langById("7534") + DateTimeUtil.downTime(seconds);
		// Kept in a field because both the price on the button and the request use it; set before
		// the needs are drawn, or they would show the previous level's cost.
		this.cost = Number(Formula.buildLevelUpMoney(coefficient, level, cost));

		node.need("bg/stage/time_open_btn").active =
			type === BuildEnum.MAIN_CITY && supremacy.isSupremacySkill;
		this.drawNeeds();
	}

	private drawNeeds(): void {
		const { node, level, row, cost } = this;
		const button = node.part("level_up_btn", PushButton);
		// Judged by the same snapshot that a request would carry, so the button's look follows
		// level, cost and foe together.
		button.isReady = !isRefused(this.wanted);
		button.node
			.part("price", GoodsLine)
			.showPrice({ kind: Kind.COIN, amount: cost });

		const basics = node.need("bg/basics");
		// The basic needs give way to either of the other blocks: they show only when there are
		// neither conditions nor gains.
		basics.active =
			!this.conditions.node.active && !node.need("bg/gains").active;
		const [city, queue] = [basics.need("rows/city"), basics.need("rows/queue")];
		// The main city shows what halts it, or no row if that text is empty, and its row is never
		// ticked. Any other building at level 7 names level 8 of the main city, and is ticked once
		// the role's level is 8, as 7 < 8.
		const isMainCity = row.ident === BuildEnum.MAIN_CITY;
		const need = isMainCity
			? mainCityHalt()
			: lang("maincity.info.3", titleOf(BuildEnum.MAIN_CITY), level + 1);
		city.active = need !== "";
		drawNeed(city, need, !isMainCity && level < app.role.level);
		drawNeed(
			queue,
			"有可用的建造队列",
			app.role.mainCity.getBuildTeamCount() > 0,
		);
	}
}

/**
 * Tick and colour both follow isMet, so a need that is no longer met loses both at the next
 * redraw.
 */
function drawNeed(row: SceneNode, text: string, isMet: boolean): void {
	row.need("tick").active = isMet;
	const label = row.part("text", Label);
	label.text = text;
	label.color = isMet ? colors.gain : colors.shortage;
}

declare module "#core/view/Views" {
	interface Views {
		[V.BUILD_LEVEL_UP_VIEW]: BuildLevelUpView;
	}
}
