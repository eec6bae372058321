/*
 * Lets the player put together a party for one task and sends it off. Opening the view builds a
 * fresh party and a roster of candidates, and the party then holds the very objects of that
 * roster. Taps on a row, on a picked head or on the one-key button change the party and then
 * redraw everything from it, so the nodes hold no state of their own. The view closes when the
 * success event names its task.
 */
import type { DispatchTaskInfo } from "#cache/command/DispatchTaskInfo";
import { EventEnum } from "#core/enum/EventEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import { RichText } from "#engine/RichText";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { wishLook } from "#modules/command/materials";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";
import { spend } from "#utils/spend";
import { warn } from "#utils/ui";
import {
	CommandDispatchHeadItem,
	candidateOf,
	type DispatchGeneral,
} from "./CommandDispatchHeadItem";
import { Party } from "./Party";
import { TaskSummary } from "./TaskSummary";

/** Picks the generals for a task, and sends them. */
export class CommandDispatchPopView extends PopView {
	private task!: DispatchTaskInfo;
	private party!: Party<DispatchGeneral>;
	private roster: DispatchGeneral[] = [];

	override init(task: DispatchTaskInfo): void {
		const { node } = this;
		const wanted = task.generals.map(({ needType }) => needType);
		const wish = app.role.command.dispatchSkillReward;
		this.task = task;
		this.party = new Party(task.ident, wanted, (key) => warn(lang(key)));
		// Built once per opening. The party finds its members by identity, so rebuilding the
		// roster while somebody is picked would lose the marks in the list and let the same
		// general in twice.
		this.roster = app.role.general.allGenerals.map(candidateOf);
		node.part("bg/summary", TaskSummary).show(task, wish);
		node.part("bg/summary/wishName", Label).text = wish
			? wishLook(wish).name
			: lang("command.dispatch.8");
		this.list.onRow((row, general) => {
			row
				.ensure(CommandDispatchHeadItem)
				.show(general, this.party.picked.includes(general));
			row.ensure(Button).onClick(() => this.toggle(general));
		});
		// A new filter changes only which rows are offered. The party stays as it is, even when
		// its members drop out of the list.
		this.filter.onChange(() => {
			this.draw();
			this.list.scrollToTop();
		});
		node.part("bg/btnStart", Button).onClick(() => this.askToSend());
		node.part("bg/btnOneKey", Button).onClick(() => {
			// Fills from the whole roster, not from the filtered rows, and keeps those already
			// picked.
			this.party.fill(this.roster);
			this.draw();
		});
		this.draw();
	}

	override onLoad(): void {
		listen(this, EventEnum.COMMAND_DISPATCH_SUCCESS_EVENT, (id) => {
			// The event is heard for any task, so the id decides whether this view is done.
			if (id === this.task.id) this.disposeSelf();
		});
	}

	private get list(): RecyclingList<DispatchGeneral> {
		return this.node.part("bg/list", RecyclingList<DispatchGeneral>);
	}

	/** Its index is a soldier type, or 0 for all. */
	private get filter(): ToggleGroup {
		return this.node.part("bg/btn_group", ToggleGroup);
	}

	private toggle(general: DispatchGeneral): void {
		this.party.toggle(general);
		this.draw();
	}

	private draw(): void {
		const { node, task } = this;
		const { picked, matches, rate } = this.party;
		const type = this.filter.index;
		// With index 2, a general with types 2 and 5 stays and one with 1 and 3 goes; 0 or less
		// keeps everybody.
		const offered = this.roster.filter(
			({ types }) => type <= 0 || types.includes(type),
		);
		this.list.setData(offered);
		node.need("bg/empty").active = !offered.length;
		node.part("bg/summary", TaskSummary).showTypes(task, matches);
		for (const [i, head] of node
			.need("bg/picked")
			.all(CommandDispatchHeadItem)
			.entries()) {
			const general = picked[i];
			// The task's grade is also the size of the party: at grade 2 the first two heads show,
			// and the rest are hidden. A free place draws an empty head whose tap does nothing.
			head.node.active = i < task.ident;
			head.show(general);
			head.node.ensure(Button).onClick(() => general && this.toggle(general));
		}
		node.part("bg/rate", RichText).text =
			lang("gameshared.text12") +
			(picked.length ? `:${StringUtil.rich(`${rate}%`, colors.gain)}` : "");
		node.need("bg/noRate").active = !picked.length;
		node.part("bg/btnStart", PushButton).isReady = picked.length > 0;
	}

	private askToSend(): void {
		const { picked, rate } = this.party;
		// An unfilled place is sent as 0: with two picked, the third and fourth ids are 0.
		const idAt = (place: number) => picked[place]?.id ?? 0;
		const { id } = this.task;
		const generals = {
			general_id1: idAt(0),
			general_id2: idAt(1),
			general_id3: idAt(2),
			general_id4: idAt(3),
		};
		// With nobody picked the callback gives a text instead of an action. A question is added
		// only when the rate is below 100.
		spend(() =>
			picked.length
				? {
						question: rate < 100 ? lang("command.dispatch.11") : undefined,
						target: id,
						run: () => {
							send(P.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH, {
								id,
								...generals,
							});
							// The answer doesn't tell who is away.
							send(P.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST, {});
						},
					}
				: lang("command.dispatch.1"),
		);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.COMMAND_DISPATCH_HERO_VIEW]: CommandDispatchPopView;
	}
}
