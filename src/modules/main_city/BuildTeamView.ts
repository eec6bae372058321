/*
 * Builds eight rows from a prefab and keeps them current by polling, since running times change
 * without any input. Its arrow button only emits an event and leaves opening and closing to
 * whoever listens.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { fixSafeArea } from "#core/manager/ui/ScreenFit";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { clock } from "#engine/clock";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { events } from "#framework/events";
import { scheduler } from "#framework/scheduler";
import { BuildTeamItem } from "./BuildTeamItem";

const QUEUES = 8;
/** Frames between two looks at the queues. */
const GAP = 30;
/**
 * Registering and unregistering have to use the same name, or the job would outlive the view.
 */
const JOB = "BuildTeamView";

/** All build queues beside the HUD, which opens and closes this window. */
export class BuildTeamView extends ViewBase {
	/** Prefab of one queue. */
	_buildTeamIeamPrefab: Element | null = null;

	private rows: BuildTeamItem[] = [];

	override start(): void {
		const list = this.node.need("bg_list/list");
		const prefab = this._buildTeamIeamPrefab;
		for (let index = 0; prefab && index < QUEUES; index++) {
			const row = list.addChild(instantiate(prefab)).ensure(BuildTeamItem);
			// The index goes first: updateState derives the whole row from it.
			row.index = index;
			row.updateState();
			this.rows.push(row);
		}
		this.node
			.part("bg_list/btn_arrow", Button)
			.onClick(() => events.emit(EventEnum.BUILD_TEAM_VIEW_CHANGE));
		scheduler.registerUpdate(JOB, () => {
			// Passes on every 30th frame only, about twice a second at 60 frames per second.
			if (clock.frames % GAP) return;
			for (const row of this.rows) row.updateState();
		});
		this.atEnd(() => scheduler.unRegisterUpdate(JOB));
		fixSafeArea(this.node);
	}
}
