/*
 * Draws the season pass from cached role data and turns taps into requests. Loading draws what is
 * cached at once and then asks for a fresh record; later redraws are set off by events and server
 * messages. The index of the tab group and the order switch are read from the scene each time, and
 * they decide which list is visible, which tasks are fetched and what the claim button does.
 * Drawing the record is skipped until there is one, while the tab is drawn in any case.
 */
import { passGoods } from "#cache/emperor_edict/passGoods";
import { GoodsItem } from "#core/common/GoodsItem";
import { EventEnum } from "#core/enum/EventEnum";
import { ACTIVITY_TYPE, SHOW_DOWN_TIME_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { listen, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { RecyclingList } from "#engine/RecyclingList";
import type { SceneNode } from "#engine/SceneNode";
import { Toggle } from "#engine/Toggle";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { openView, warn } from "#utils/ui";
import { claimTask, EmperorEdictTaskItem } from "./EmperorEdictTaskItem";
import { SingleLvItem } from "./SingleLvItem";

const LEVELS_TAB = 0;
const DAILY_TAB = 1;

const askForRecord = () => send(P.C_2_S_PASSPORT_INFO, {});

/** The season pass: the rewards of its levels, and its daily and weekly tasks. */
export class EmperorEdictView extends ViewBase {
	/**
	 * The subscriptions come before the request, so that the answer finds its listeners in place.
	 * The two draws in between show what is already cached.
	 */
	override onLoad(): void {
		this.bindButtons();
		this.bindMessages();
		this.drawRecord();
		this.drawTab();
		askForRecord();
	}

	private get body(): SceneNode {
		return this.node.need("screen/body");
	}

	private get tabs(): ToggleGroup {
		return this.body.part("btn_group", ToggleGroup);
	}

	private get orderSwitch(): Toggle {
		return this.body.part("task_layout/tog_useorder", Toggle);
	}

	/**
	 * True asks for the daily tasks, false for the weekly ones. On the levels tab this would give
	 * the weekly list as well, so the callers rule out that tab first.
	 */
	private get tasks() {
		return app.role.emperorEdict.getTasks(this.tabs.index === DAILY_TAB);
	}

	private bindButtons(): void {
		const pass = app.role.emperorEdict;
		// Taps are dropped while there is no record. The check runs at the tap and not at binding,
		// so the buttons come alive once a record has arrived.
		const bind = (name: string, tap: () => void) =>
			this.body.part(name, Button).onClick(() => pass.passportInfo && tap());
		bind("key/btn_advance", () =>
			openView(V.EMPEROR_EDICT_ADVANCE_VIEW, Number(pass.isSenior)),
		);
		bind("btn_preview", () => openView(V.EMPEROR_EDICT_PREVIEW_VIEW));
		bind("head/btn_buy_level", () => openView(V.EMPEROR_EDICT_BUYLV_VIEW));
		bind("btn_onekey_reward", () => this.claimAll());
		// Drawing the levels again also scrolls their list back to the current level at each
		// change of tab.
		this.tabs.onChange(() => {
			this.drawLevels();
			this.drawTab();
		});
		this.orderSwitch.onToggle(() => this.drawTab());
	}

	private bindMessages(): void {
		listen(this, EventEnum.PASSPORT_INFO, () => this.drawRecord());
		listen(this, EventEnum.PASSPORT_HAVE_CANGET, () => this.drawTab());
		// When no row has this ident, for example because the other task list is drawn, nothing
		// happens here.
		receive(this, P.S_2_C_PASSPORT_GET_TASK_REWARD, ({ ident }) =>
			this.body
				.all(EmperorEdictTaskItem)
				.find((row) => row.ident === ident)
				?.showBtnGeted(),
		);
		receive(this, P.S_2_C_PASSPORT_ADDEXP, askForRecord);
		// The switch goes off after one use, so finishing another task with an order takes a new
		// decision. The record is asked for again because it holds the number of orders left.
		receive(this, P.S_2_C_PASSPORT_USE_SECRETORDER, () => {
			this.orderSwitch.isOn = false;
			askForRecord();
			events.emit(EventEnum.GENERAL_FEAST_RESOURCES_INFO);
		});
	}

	private drawRecord(): void {
		const { emperorEdict: pass, activity } = app.role;
		if (!pass.passportInfo) return;
		const { level, curExp, taskPoint } = pass.passportInfo;
		const { passPortData } = app.staticData;
		// The bar counts towards the next level: at level 12 it takes the need of level 13. At the
		// top level the need of that level itself is used, and a level without a table row gives
		// 0.
		const next = Math.min(level + 1, passPortData.maxLevel);
		const needExp = passPortData.getLevelInfoByLvl(next)?.needExp ?? 0;
		const end = activity.getActivityDayInfo(ACTIVITY_TYPE.PASSPORT)?.endTime;
		const head = this.body.need("head");
		head.part("lb_lvl", Label).text = level;
		head.part("exp_val", Label).text = `${curExp}/${needExp}`;
		head.part("exp_bar", ProgressBar).show(curExp, needExp);
		head.part("lb_over_value", Label).text = end
			? DateTimeUtil.dateTime(end, SHOW_DOWN_TIME_TYPE.CHINESE)
			: "";
		this.body.part("task_layout/lb_order_num", Label).text = taskPoint;
		this.drawKeyLevel();
		this.drawLevels();
	}

	private drawKeyLevel(): void {
		const pass = app.role.emperorEdict;
		const key = this.body.need("key");
		const reward = pass.getNextSpecialReward();
		const [goods] = passGoods(reward && [reward]);
		key.part("lb_key_lvl", Label).text = Math.max(
			0,
			pass.getNextSpecialLv() ?? 0,
		);
		key.part("description", Label).text = goods?.content ?? "";
		key.need("reward").active = goods !== undefined;
		if (goods) key.part("reward", GoodsItem).setData(goods);
	}

	/**
	 * The scroll follows the data, since its index refers to these rows. At level 10 the index is
	 * 8; levels 0 to 2 all give 0.
	 */
	private drawLevels(): void {
		const { passportInfo, levels } = app.role.emperorEdict;
		if (!passportInfo) return;
		const list = this.body
			.part("reward_layout/list", RecyclingList)
			.of(SingleLvItem);
		list.setData(levels.allLv);
		// The level before stays in sight.
		list.scrollToItem(Math.max(0, passportInfo.level - 2));
	}

	private drawTab(): void {
		const { body, tabs } = this;
		const pass = app.role.emperorEdict;
		const showsLevels = tabs.index === LEVELS_TAB;
		const usesOrders = this.orderSwitch.isOn;
		body.need("reward_layout").active = showsLevels;
		body.need("task_layout").active = !showsLevels;
		// The state of the order switch travels with each row's data, which is why a flip of the
		// switch has to fill the list again.
		if (!showsLevels)
			body
				.part("task_layout/svg_task_list", DataScrollList)
				.of(EmperorEdictTaskItem)
				.setData(this.tasks.map((task) => ({ task, usesOrders })));
		// The order must match the toggles: levels, daily, weekly. The same index picks a tab's
		// red point and the state of the claim button.
		const due = [
			pass.checkHasLevelReward(),
			pass.checkHasDayTaskReward(),
			pass.checkHasWeekTaskReward(),
		];
		for (const [i, tab] of tabs.toggles.entries())
			tab.node.need("red_point").active = due[i] === true;
		const claim = body.part("btn_onekey_reward", PushButton);
		claim.isReady = !!due[tabs.index];
		body.need("btn_onekey_reward/red_point").active = due[tabs.index] === true;
	}

	private claimAll(): void {
		if (this.tabs.index === LEVELS_TAB) this.claimLevels();
		else this.claimTasks();
	}

	/**
	 * The claim button takes taps even when it isn't ready, so having nothing to claim is answered
	 * here with a warning instead of a request.
	 */
	private claimLevels(): void {
		if (app.role.emperorEdict.checkHasLevelReward())
			send(P.C_2_S_PASSPORT_GET_LEVEL_REWARD, {});
		else warn(lang("passport.text35"));
	}

	/**
	 * Tasks are claimed one by one, and only those of the open tab, whereas a single message
	 * claims the levels.
	 */
	private claimTasks(): void {
		const finished = this.tasks.filter(({ isFinished }) => isFinished);
		if (finished.length) finished.forEach(claimTask);
		else warn(lang("passport.text35"));
	}
}
