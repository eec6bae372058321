import { EventEnum } from "#core/enum/EventEnum";
import type { ViewModule } from "#core/enum/ViewModule";
import { fixSafeArea } from "#core/manager/ui/ScreenFit";
import { SingleRequest } from "#core/view/SingleRequest";
import { receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { clock } from "#engine/clock";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { scheduler } from "#framework/scheduler";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";
import { BuildTeamItem } from "./BuildTeamItem";

const QUEUES = 8;
/** Frames between two looks at the queues. */
const GAP = 30;
const JOB = "BuildTeamView";

/** All build queues beside the HUD, which opens and closes this window. */
export class BuildTeamView extends ViewBase {
	/** Prefab of one queue. */
	_buildTeamIeamPrefab: Element | null = null;

	private rows: BuildTeamItem[] = [];
	private readonly buying = new SingleRequest(this);

	override start(): void {
		const list = this.node.need("bg_list/list");
		const prefab = this._buildTeamIeamPrefab;
		for (let index = 0; prefab && index < QUEUES; index++) {
			const row = list.addChild(instantiate(prefab)).ensure(BuildTeamItem);
			row.index = index;
			row.buying = this.buying;
			row.updateState();
			this.rows.push(row);
		}
		this.node
			.part("bg_list/btn_arrow", Button)
			.onClick(() => events.emit(EventEnum.BUILD_TEAM_VIEW_CHANGE));
		receive(this, P.S_2_C_BUY_BUILD_LIST_RES, ({ result, build_list_num }) => {
			this.buying.answered();
			if (result === 0) app.role.mainCity.addBuildTeamTime(build_list_num);
			const text = result === 0 ? "build.panel.text11" : "build.panel.text12";
			warn(lang(text));
		});
		scheduler.registerUpdate(JOB, () => {
			if (clock.frames % GAP) return;
			for (const row of this.rows) row.updateState();
		});
		this.atEnd(() => scheduler.unRegisterUpdate(JOB));
		fixSafeArea(this.node);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[ViewModule.BUILD_TEAM_VIEW]: BuildTeamView;
	}
}
