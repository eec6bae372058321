/*
 * Runs the board on which dispatch tasks are refreshed, sent out, recalled and collected. The
 * tasks live in the command role data, and each draw reads them from there again instead of
 * keeping a copy. Taps send requests, and the events that follow lead to the next draw. Refreshing
 * and collecting everything are held back until the tasks have come once, because before that an
 * empty list says nothing.
 */
import type { DispatchTaskInfo } from "#cache/command/DispatchTaskInfo";
import { GoodsLine } from "#core/common/GoodsLine";
import type { RulesView } from "#core/common/RulesView";
import { CommonConfig } from "#core/config/CommonConfig";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { DISPATCH_STATUS_TYPE as Status } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { checkKnown } from "#core/view/checkKnown";
import { onTaps } from "#core/view/lookup";
import { askDaily, listen, onGoodsChange } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { RecyclingList } from "#engine/RecyclingList";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { REFRESH_PRICE } from "#rules/troopRules";
import { lang } from "#static_data/lang";
import { canPay } from "#utils/price";
import { StringUtil } from "#utils/StringUtil";
import { ask, type PaidAction, spend } from "#utils/spend";
import { openView, toast, warn } from "#utils/ui";
import { CommandDispatchTaskItem } from "./CommandDispatchTaskItem";

const TOP_GRADE = CommonConfig.DISPATCH_GENERAL_MAX_COUNT;

/**
 * Filters the current list on each call, so a callback that runs later sees the statuses of that
 * moment.
 */
const tasksIn = (status: number) =>
	app.role.command.tasksList.filter((task) => task.status === status);

/** The board of dispatch tasks. */
export class CommandDispatchUI extends ViewBase {
	/** The tasks have come. */
	private isLoaded = false;

	override onLoad(): void {
		const { body } = this;
		this.list.onRow((row, task) => this.drawRow(row, task));
		onTaps(body, {
			btnRefresh: () => this.refresh(),
			btnCollectAll: () => this.collectAll(),
			btnHelp: () => openView(V.COMMAND_DISPATCH_HELP_VIEW),
		});
		// The empty sign is set here and not in draw, because draw also runs before the tasks have
		// come and would then claim that there are none.
		listen(this, EventEnum.COMMAND_DISPATCH_INFO_EVENT, () => {
			this.isLoaded = true;
			this.draw();
			body.need("empty").active = !this.list.data.length;
		});
		listen(this, EventEnum.COMMAND_DISPATCH_SUCCESS_EVENT, () => {
			toast(lang("command.dispatch.12"));
			this.draw();
		});
		// Whether the refresh can be paid depends on what the role owns, so a change of goods
		// redraws the buttons.
		onGoodsChange(this, () => this.draw());
		this.draw();
		// Asked for last, when the listeners for the answer are already in place.
		askDaily(this, () =>
			send(P.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST, {}),
		);
	}

	private get body(): SceneNode {
		return this.node.need("body");
	}

	private get list(): RecyclingList<DispatchTaskInfo> {
		return this.body.part("list", RecyclingList<DispatchTaskInfo>);
	}

	private draw(): void {
		const { body } = this;
		const { tasksList } = app.role.command;
		// The price covers waiting tasks only: with three of them it is three times REFRESH_PRICE,
		// and with none it is 0.
		const price = REFRESH_PRICE * tasksIn(Status.WILL).length;
		this.list.setData(tasksList);
		// A price of 0 is passed as an empty list, so that no cost is listed, and the button isn't
		// ready either.
		body.part("cost", GoodsLine).showPrice(price || []);
		body.part("btnRefresh", PushButton).isReady = !!price && canPay(price);
		body.part("btnCollectAll", PushButton).isReady =
			tasksIn(Status.GET).length > 0;
	}

	private drawRow(row: SceneNode, task: DispatchTaskInfo): void {
		const { id } = task;
		const recall = {
			question: lang("command.dispatch.tip.3"),
			target: id,
			run: () =>
				send(P.C_2_S_GENERAL_EXTRA_MILITARY_MASION_CALLBACK_DISPATCH, { id }),
		};
		// When a countdown ends the whole board is redrawn, since the price and the collect button
		// depend on the statuses of all tasks.
		row.ensure(CommandDispatchTaskItem).show(task, () => this.draw());
		onTaps(row, {
			btnDispatch: () => openView(V.COMMAND_DISPATCH_HERO_VIEW, task),
			btnCollect: () =>
				send(P.C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH, {
					id,
					rate: 1,
				}),
			// The task may finish between the drawing of the row and the tap. Its status is
			// therefore looked up again by id, and null is given when it is no longer running.
			btnRecall: () =>
				ask(() =>
					tasksIn(Status.ING).some((one) => one.id === id) ? recall : null,
				),
		});
	}

	private refresh(): void {
		// The function itself is handed over, so the waiting tasks and the price are worked out
		// when spend calls it.
		if (checkKnown(this.isLoaded)) spend(refreshing);
	}

	private collectAll(): void {
		if (!checkKnown(this.isLoaded)) return;
		// The button can be tapped while it isn't ready, so the case without finished tasks is
		// answered here and nothing is sent.
		if (!tasksIn(Status.GET).length) warn("没有已完成的派遣任务");
		else
			send(P.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_REWARD, {
				rate: 1,
			});
	}
}

/** Asks first whether a task of the top grade may go. */
function refreshing(): PaidAction | string {
	// Without waiting tasks there is nothing to pay for, and the text returned takes the place of
	// an action.
	const waiting = tasksIn(Status.WILL);
	if (!waiting.length) return lang("command.diepatch.refresh.tip");
	const price = REFRESH_PRICE * waiting.length;
	const { goldstr } = StringUtil;
	const refresh = {
		question: lang(
			"command.dispatch.6",
			goldstr(price),
			goldstr(REFRESH_PRICE),
		),
		consumeTip: ConsumeTipEnum.DISPATCH_REFRESH_TIPS,
	};
	// One waiting task of the top grade is enough to put the extra question before the usual one
	// about the price.
	const isTop = waiting.some(({ ident }) => ident === TOP_GRADE);
	const top = { question: lang("command.dispath.tip.1") };
	return {
		price,
		refusal: lang("wifeandson.city.treature17"),
		questions: isTop ? [top, refresh] : [refresh],
		run: () => send(P.C_2_S_GENERAL_EXTRA_MILITARY_MASION_FLUSH_TASK, {}),
	};
}

declare module "#core/view/Views" {
	interface Views {
		[V.COMMAND_DISPATCH_HELP_VIEW]: RulesView;
	}
}
