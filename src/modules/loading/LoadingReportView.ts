import { BattleResultEnum } from "#core/enum/BattleEnum";
import { EventEnum, TRIGGER_ENUM } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ViewBase } from "#core/view/ViewBase";
import { ProgressBar } from "#engine/ProgressBar";
import { type AssetType, resources } from "#engine/Resources";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { triggers } from "#framework/triggers";
import { reportPictures } from "#modules/battle/reportPictures";
import { lang } from "#static_data/lang";
import { BattleReport, type PlayableReport } from "#utils/BattleReport";
import { BattleReportGroup } from "#utils/BattleReportGroup";
import { BattleUtil } from "#utils/BattleUtil";
import { openView, warn } from "#utils/ui";

/** A single report that has been downloaded, or where the report of a team battle lies. */
export type ReplayRequest =
	| { readonly report: PlayableReport }
	| { readonly reportId: string; readonly host: string };

/** Loads all that a replay needs, opens its view and closes. A newer request takes the place of an older one. */
export class LoadingReportView extends ViewBase {
	private request?: ReplayRequest;

	override init(request: ReplayRequest): void {
		const older = this.request;
		this.request = request;
		if (older && isSingle(older) !== isSingle(request)) giveUp(older);
		this.bar.progress = 0;
		if (isSingle(request)) void this.loadSingle(request);
		else void this.loadGroup(request);
	}

	private get bar(): ProgressBar {
		return this.node.part("progress", ProgressBar);
	}

	private async loadSingle(request: { report: PlayableReport }): Promise<void> {
		const wanted = reportPictures(request.report).set(V.BATTLE_VIEW, "prefab");
		const held = new Map<string, AssetType>();
		// A picture that doesn't come is left out of the replay.
		const loads = [...wanted].map(([path, type]) =>
			resources.take(path, type).then(
				() => held.set(path, type),
				() => {},
			),
		);
		await this.follow(request, loads);
		if (this.isCurrent(request) && held.has(V.BATTLE_VIEW)) {
			// A page that only replays has no caches, and keeps its pictures.
			app.role.battle.holdSingleRes(held);
			openView(V.BATTLE_VIEW, request.report);
			this.disposeSelf();
			return;
		}
		for (const [path, type] of held) resources.release(path, type);
		if (!this.isCurrent(request)) return;
		this.disposeSelf();
		warn(lang("battle.download.error"));
		giveUp(request);
	}

	private async loadGroup(request: {
		reportId: string;
		host: string;
	}): Promise<void> {
		const addressOf = (id: string) =>
			BattleUtil.getBattlePath(id, request.host);
		const group = await BattleReportGroup.load(addressOf(request.reportId));
		const duels = group?.battleReportAry ?? [];
		const most = group?.largestReport;
		const loads = duels.map(async ({ reportId }) =>
			group?.pushReport(await BattleReport.load(addressOf(reportId), most)),
		);
		await this.follow(request, loads);
		if (!this.isCurrent(request)) return;
		this.disposeSelf();
		const isWhole =
			group && duels.length > 0 && duels.every(({ report }) => report);
		if (isWhole && duels.every(({ report }) => report?.isPlayable())) {
			openView(V.BATTLE_GROUP_VIEW, group);
			return;
		}
		warn(lang(isWhole ? "bug.other4" : "battle.download.error"));
		giveUp(request, group?.battleResult);
	}

	/** Moves the bar with each load that ends. */
	private async follow(
		request: ReplayRequest,
		loads: readonly Promise<unknown>[],
	): Promise<void> {
		let done = 0;
		await Promise.all(
			loads.map(async (load) => {
				await load;
				if (this.isCurrent(request)) this.bar.progress = ++done / loads.length;
			}),
		);
	}

	private isCurrent(request: ReplayRequest): boolean {
		return this.isValid && request === this.request;
	}
}

const isSingle = (request: ReplayRequest) => "report" in request;

/** Lets whoever waits for the end of a replay go on without it. */
function giveUp(
	request: ReplayRequest,
	win_type: number = BattleResultEnum.EVEN,
): void {
	if (isSingle(request)) events.emit(EventEnum.BATTLE_SINGLE_EXIT);
	else {
		triggers.play(TRIGGER_ENUM.MULTI_BATTLE_REWARD);
		events.emit(EventEnum.BATTLE_GROUP_EXIT, { win_type });
	}
}
