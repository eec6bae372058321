/*
 * Fills the bar with the role's resources, rank, power, season and present task, and makes its
 * parts tappable. `start` draws everything once and then subscribes, after which each event
 * repeats only the drawing it affects. Values are read afresh from `app.role` and `calendar` at
 * each drawing, so the bar keeps no copy of them. Most nodes are reached through the small helpers
 * at the end of the class, which quietly skip a missing path. A timer that ticks each second waits
 * for the moment to announce the country war.
 */
import { CountryFlag } from "#core/common/CountryFlag";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { NewTaskRewardEnum } from "#core/enum/NewTaskEnum";
import { ASSISTANT_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { listen, onGoodsChange, receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { tween } from "#engine/Tween";
import { app } from "#framework/app";
import { calendar } from "#framework/calendar";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { Formula } from "#rules/Formula";
import { SEASON_LEVEL } from "#rules/seasonRules";
import { lang } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";
import { openView, toast } from "#utils/ui";
import { lordWays, mostOrders } from "./lord";
import { NewTaskTips } from "./NewTaskTips";
import { switchWorld } from "./worldSwitch";

const RANK_LEVEL = 21;
/** Lords below this level don't see it. */
const LORD_LEVEL = 200;
/** The ring around the portrait never gets emptier than this. */
const LEAST_RING = 0.6;

const WAR_NOTICE_WAY = -775;
const WAR_NOTICE_SECONDS = 20;
/** A notice that comes so much later tells a wrong time. */
const WAR_NOTICE_DELAY = 60;

/**
 * The role at a glance, with ways to its affairs. Maps lay the bar out in their
 * own way: what a layout lacks is left out.
 */
export class LeftTopBar extends Component {
	/** Pictures by season and by country. */
	_seasonIcons: readonly string[] = [];

	/**
	 * `startTasks` has to come before `drawTasks`: it switches the strip and both arrows off, and
	 * would otherwise undo what the drawing has just shown.
	 */
	override start(): void {
		this.drawResources();
		this.drawRole();
		this.drawSeason();
		this.drawAvatar();
		this.drawPower();
		this.drawVip();
		this.bindWays();
		this.startTasks();
		this.drawLord();
		this.drawTasks();
		this.watchWar();
		send(P.C_2_S_MASTER_LOAD_ALL_INFO, {});
		this.listen();
	}

	/** The strip with the present task, where there is one. */
	get taskTips(): NewTaskTips | undefined {
		// Both nodes must exist. The task methods stop on `undefined` before they touch the
		// arrows, which are fetched with `need` and so are expected wherever there is a strip.
		const strip = this.node.find("task_btn") && this.node.find("new_task_tips");
		return strip?.get(NewTaskTips) ?? undefined;
	}

	private listen(): void {
		onGoodsChange(this, () => this.drawResources());
		for (const event of [
			EventEnum.UPDATE_MASTER_ALL_INFO,
			EventEnum.UPDATE_MASTER_LEVEL,
			EventEnum.UPDATE_MASTER_EXP,
		])
			listen(this, event, () => this.drawLord());
		listen(this, EventEnum.UPDATE_MASTER_AVATAR_SUCCESS, () =>
			this.drawAvatar(),
		);
		listen(this, EventEnum.GENERAL_POWER_UPGRADE, () => this.drawPower());
		// In a page that has loaded everything before, the bar is there first.
		receive(this, P.S_2_C_RANK_POWER_ATTRI_INFO, () => this.drawPower());
		listen(this, EventEnum.ACCOUNT_INFO_UPDATE, () =>
			this.write("vip_level", app.role.vipLevel),
		);
		listen(this, EventEnum.UPDATE_GAMETIME, () => this.drawSeason());
		listen(this, EventEnum.NEW_MAIL_TIPS, () => this.drawMail());
		listen(this, EventEnum.BUILD_LEVEL_UP, () => this.drawRole());
		for (const event of [
			EventEnum.NEW_TASK_UPDATE,
			EventEnum.UPDATE_TARGET_TASK,
		])
			listen(this, event, () => this.drawTasks());
		listen(this, EventEnum.NEW_WORLD_COUNTRY_WAR_TIME, () => this.watchWar());
		// A payload of 1 means hidden and anything else shown, the same reading as the setting's
		// `s0` in `drawVip`.
		listen(this, EventEnum.UPDATE_VIP_BTN, (hidden) =>
			this.showVip(hidden !== 1),
		);
	}

	// What the bar tells

	private drawResources(): void {
		const { gold, money, geste } = app.role;
		this.write("gold_count", Math.trunc(gold));
		this.write("money_count", StringUtil.toLocalNumeric(money, 2));
		this.write("geste_count", StringUtil.toLocalNumeric(geste, 2));
		this.drawOrders();
	}

	/**
	 * Called with the resources and with the lord's data, so the count and its ceiling are both
	 * renewed when either of these changes.
	 */
	private drawOrders(): void {
		this.write("military_count", `${app.role.militaryOrder}/${mostOrders()}`);
	}

	private drawRole(): void {
		const { countryId, accName, level } = app.role;
		this.node.part("country_icon", CountryFlag).country = countryId;
		this.write("player_name", accName);
		this.write("player_level", `Lv.${level}`);
		this.show("rank_btn", level >= RANK_LEVEL);
		this.drawMail();
	}

	private drawMail(): void {
		this.show("email_btn/redPoint", app.role.mail.isHasNewMail);
	}

	private drawSeason(): void {
		const { year, season } = calendar;
		// The season is an index from zero. Without a picture for it, `picture` leaves the present
		// one in place.
		this.picture("right_node/season_icon", this._seasonIcons[season]);
		this.write("right_node/time", year + lang("wifeandson.city.cityinfo9"));
	}

	private drawAvatar(): void {
		const { imgType, imgId } = app.role.master;
		this.picture(
			"player_icon_node/player_icon/icon",
			Formula.generalIcon(imgType, imgId),
		);
	}

	private drawPower(): void {
		// A negative power is shown as 0.
		this.write("fight_label", Math.max(0, app.role.fightForce));
	}

	private drawLord(): void {
		const { level, exp, isRedPoint } = app.role.master;
		this.write("level_label", `${lang("playerinfo.accname")}:${level}`);
		const part = exp / Formula.getMasterTotalExp(level);
		const ring = this.node.find("player_icon_node/player_mask/exp_bar");
		// The share of experience, rounded to whole percents, is squeezed into the range from 0.6
		// to 1: none gives 0.6, half gives 0.4 * 0.5 + 0.6 = 0.8. The cap below holds the ring at
		// full when the experience exceeds the level's total.
		const fill = (1 - LEAST_RING) * (Math.round(part * 100) / 100) + LEAST_RING;
		ring?.get(Sprite)?.setFields({ fill: Math.min(1, fill) });
		this.show("player_icon_node/red_point", isRedPoint);
		this.drawOrders();
	}

	// VIP and payments

	private drawVip(): void {
		const { assistant, pay, vipLevel } = app.role;
		this.write("vip_level", vipLevel);
		const setting = assistant.getSettingInfoById(ASSISTANT_TYPE.HIDE_VIP_LVL);
		const canPay = pay.getCanPay();
		// A role without this setting counts as not hiding its VIP level, since `undefined`
		// differs from 1. When paying isn't possible the level is hidden regardless, and the gold
		// button gets neither its plus sign nor a handler.
		this.showVip(canPay && setting?.get("s0") !== 1);
		this.show("gold_btn/add", canPay);
		if (canPay) this.bind("gold_btn", () => openView(V.PAY_CONFIRM_VIEW));
	}

	private showVip(shown: boolean): void {
		this.show("vip_level_btn", shown);
		this.show("vip_level", shown);
	}

	// Ways

	private bindWays(): void {
		const { level, master } = app.role;
		// The keys of `lordWays` serve as node paths, so each must match a node's name in the
		// layout to have an effect.
		for (const [name, way] of Object.entries(lordWays)) this.bind(name, way);
		this.bind("right_node", announceSeason);
		this.bind("new_btn", switchWorld);
		this.bind("old_btn", switchWorld);
		this.show("level_label", master.level >= LORD_LEVEL);
		const mayTravel = level >= SEASON_LEVEL;
		// Both buttons call `switchWorld`, and at most one is visible: which one depends on the
		// world the player is in. Below `SEASON_LEVEL` neither is.
		this.show("new_btn", mayTravel && !app.role.newWorld.isInSeason);
		this.show("old_btn", mayTravel && app.role.newWorld.isInSeason);
	}

	// The present task

	private startTasks(): void {
		const { taskTips } = this;
		if (!taskTips) return;
		const { left, right } = this.arrows;
		this.bind("task_btn", () => openView(V.NEW_TASK_VIEW));
		this.bind("task_left_arrow", () => taskTips.openTips(right, left));
		this.bind("task_right_arrow", () => taskTips.closeTips(left, right));
		for (const node of [taskTips.node, left, right]) node.active = false;
	}

	/** Clears the place of the present task while something else stands there. */
	clearTasks(isCovered: boolean): void {
		const { taskTips } = this;
		if (!taskTips) return;
		const { left, right } = this.arrows;
		// Comes before the redraw, which reads `isCovered` to decide whether the task button may
		// show.
		taskTips.makeWay(isCovered, right, left);
		this.drawTasks();
	}

	private get arrows(): Readonly<Record<"left" | "right", SceneNode>> {
		return {
			left: this.node.need("task_left_arrow"),
			right: this.node.need("task_right_arrow"),
		};
	}

	private drawTasks(): void {
		const { taskTips } = this;
		const { newTask } = app.role;
		if (!taskTips || !newTask.taskInfo) return;
		// The red point stands for any finished task with a reward waiting, not just the one on
		// the strip.
		const waits = newTask.tasks.some(
			({ reward_status }) => reward_status === NewTaskRewardEnum.FINISH,
		);
		const present = newTask.getTaskInfoShowTips();
		this.show("task_btn/red_point", waits);
		this.show("task_btn", present !== null && !taskTips.isCovered);
		const { left, right } = this.arrows;
		taskTips.showTaskTips(present, right, left);
		// Without a present task there is nothing to fold in or out, so both arrows go, whatever
		// the strip did with them.
		if (!present) left.active = right.active = false;
	}

	// The country war

	/** Tells of the next war ten minutes before it. */
	private watchWar(): void {
		// Stopping the old timer first keeps a repeated war time event from leaving two running.
		// If the moment for the notice has already come, no timer starts and this war goes
		// unannounced.
		this.unschedule(this.awaitWar);
		if (secondsToWar() > CommonConfig.MAIN_CITY_WAR_TIPS)
			this.schedule(this.awaitWar, 1);
	}

	/**
	 * Kept as a field because `unschedule` needs the very function that was given to `schedule`.
	 */
	private readonly awaitWar = () => {
		// Seconds since the notice fell due. With a lead of 600 seconds, 601 left gives -1 and the
		// timer goes on; 597 left gives 3 and the notice appears; 500 left, as after a long pause,
		// gives 100 and the timer ends silently.
		const late = CommonConfig.MAIN_CITY_WAR_TIPS - secondsToWar();
		if (late < 0) return;
		this.unschedule(this.awaitWar);
		if (late < WAR_NOTICE_DELAY) this.announceWar();
	};

	private announceWar(): void {
		const notice = this.node.find("country_war_bg");
		if (!notice) return;
		notice.active = true;
		tween(notice.need("lb_country_war_tips"))
			.to(WAR_NOTICE_SECONDS, { x: WAR_NOTICE_WAY })
			.call(() => {
				notice.active = false;
			})
			.start();
	}

	// Nodes that a layout may lack

	private write(path: string, text: string | number): void {
		const label = this.node.find(path)?.get(Label);
		if (label) label.text = text;
	}

	private picture(path: string, picture: string | undefined): void {
		const sprite = this.node.find(path)?.get(Sprite);
		// An empty or undefined path keeps the former picture instead of blanking the sprite.
		if (sprite && picture) sprite.path = picture;
	}

	private show(path: string, shown: boolean): void {
		const node = this.node.find(path);
		if (node) node.active = shown;
	}

	private bind(path: string, way: () => void): void {
		// `ensure` lets plain nodes such as the season's become tappable without a button in the
		// layout.
		this.node.find(path)?.ensure(Button).onClick(way);
	}
}

function announceSeason(): void {
	const { year, season } = calendar;
	// The texts are numbered from 1 and the seasons from 0, so season 0 reads `word1`.
	const key = `wifeandson.redfamous.welcome.word${season + 1}`;
	toast(lang(key, year));
}

/**
 * Turns negative once the war has begun.
 */
const secondsToWar = () =>
	app.role.newWorld.battleRealStartTime() - clock.serverUTCTime;
