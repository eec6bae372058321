import { Cache } from "#cache/Cache";
import { UrlConfig } from "#core/config/UrlConfig";
import { BattleFailedEnum, BattleResultEnum } from "#core/enum/BattleEnum";
import { EventEnum, TRIGGER_ENUM } from "#core/enum/EventEnum";
import { BattleReportTypeEnum } from "#core/enum/GameEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { SingleRequest } from "#core/view/SingleRequest";
import { type AssetType, resources } from "#engine/Resources";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { triggers } from "#framework/triggers";
import { Asked } from "#network/Asked";
import { Connection, type ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";
import { BattleReport } from "#utils/BattleReport";
import { BattleUtil } from "#utils/BattleUtil";
import { Goods } from "#utils/Goods";
import { tellRefusal } from "#utils/refusal";
import { namesReport } from "#utils/reportPlace";
import { openView, toast, warn } from "#utils/ui";

type Notice = ReceivedRecord<typeof P.S_2_C_BATTLE_RES>;
type Drops = ReceivedRecord<typeof P.S_2_C_MULTIBATTLE_GETREWARD>["drop_items"];

/** Steps of the tutorial that replay a ready report, whatever was fought. */
const GUIDE_REPORTS: Readonly<Record<string, string>> = {
	"2-3": "report_1",
	"3-2": "report_2",
	"5-3": "report_3",
};

/** Name of the ready report that the tutorial's present step replays. */
export const guideReport = (): string | undefined =>
	app.guide.isGuideStart ? GUIDE_REPORTS[app.guide.curGuideKey] : undefined;

/** Shows a downloaded report, or tells why it can't. True when it is on its way to the screen. */
export function replay(report: BattleReport | undefined): boolean {
	if (!report?.isPlayable()) {
		warn(lang(report ? "bug.other4" : "battle.download.error"));
		return false;
	}
	app.ui.show<string>(V.BATTLE_VIEW, null, V.LOADING_REPORT_VIEW, { report });
	return true;
}

/** Replays the battles that the server has fought. */
export class Battle extends Cache {
	static SKIP_ALL_REPORT = false;

	/** Set by features that fight without showing it; `playLastBattle` still replays. */
	skipReport = false;
	/** A single battle is being loaded or replayed. */
	isReplayDue = false;
	/** What happens when the player loses one of the fights under way; their outcome doesn't name the foe. */
	readonly defeats = new Asked<() => void>();
	/** The server looks for an opponent in the tournament, also once its window has closed. */
	isMatching = false;
	private readonly attack = new SingleRequest(this);
	private readonly heldNews: (() => void)[] = [];
	private last?: Notice;
	private singleResMap: ReadonlyMap<string, AssetType> = new Map();

	constructor() {
		super("Battle");
		this.atEnd(() => this.clearSingleRes());
		this.listen(EventEnum.BATTLE_SINGLE_EXIT, () => {
			this.isReplayDue = false;
			for (const show of this.heldNews.splice(0)) show();
		});
		this.on(P.S_2_C_BATTLE_RES, (notice) => {
			this.last = notice;
			if (!Battle.SKIP_ALL_REPORT && !this.skipReport) this.playLastBattle();
		});
		this.on(P.S_2_C_TOURNAMENT_BATTLE_RESULT, () => {
			this.isMatching = false;
		});
		this.on(P.S_2_C_BATTLE_FAILED, ({ failed_res }) => {
			if (failed_res === BattleFailedEnum.BATTLE_START)
				events.emit(EventEnum.CORP_BATTLE_START);
			else tellRefusal(`battle.failed.text${failed_res}`);
		});
		this.on(P.S_2_C_BATTLE_DROPED_INFO, (drops) => {
			const lose = this.defeats.take();
			if (drops.win_type === BattleResultEnum.WIN)
				this.afterReport(() => app.role.campaign.parseReward(drops));
			else if (lose) this.afterReport(lose);
		});
		this.on(P.S_2_C_MULTIBATTLE_GETREWARD, ({ drop_items }) =>
			triggers.saveKey(TRIGGER_ENUM.MULTI_BATTLE_REWARD, showDrops, drop_items),
		);
	}

	/** Runs the job that sends an attack: none while another one is unanswered or its replay is on its way. */
	fightOnce(job: () => void): void {
		if (!this.isReplayDue) this.attack.run(job);
	}

	/** Holds back news that would give away the end of the battle being watched. */
	afterReplay(show: () => void): void {
		if (this.isReplayDue) this.heldNews.push(show);
		else show();
	}

	/** The same for the outcome of a fight, whose report may come right behind it. */
	afterReport(show: () => void): void {
		if (this.isReplayDue) this.heldNews.push(show);
		else Connection.get().keepAlive.afterRest(() => this.afterReplay(show));
	}

	/** For a result that a lost fight shares with a refused one: only the lost one has a report. */
	tellUnlessFought(): void {
		if (this.isReplayDue) return;
		const { last } = this;
		Connection.get().keepAlive.afterRest(() => {
			if (this.last === last) tellRefusal();
		});
	}

	/** Takes over the files that were loaded for a replay, until it ends. */
	holdSingleRes(files: ReadonlyMap<string, AssetType>): void {
		for (const [path, type] of this.singleResMap) resources.release(path, type);
		this.singleResMap = files;
	}

	clearSingleRes(): void {
		this.holdSingleRes(new Map());
	}

	playLastBattle(): void {
		if (!this.last || !namesReport(this.last.report_id)) return;
		const { report_id, server_id, battle_type } = this.last;
		const host = server_id && app.role.peers.getPeerServerUrl(server_id);
		if (battle_type === BattleReportTypeEnum.SINGLE)
			this.showBattle(report_id, host);
		else if (battle_type === BattleReportTypeEnum.GROUP)
			this.showBattleGroup(report_id, host);
		else if (battle_type === BattleReportTypeEnum.CHALLENGE)
			this.showBattleChallenge(report_id);
	}

	/**
	 * Replays a report over the open views. `BATTLE_SINGLE_EXIT` is emitted when
	 * the player leaves it, and also when it can't be shown. A lost connection
	 * leads him elsewhere, and the tutorial with him: then it comes too late.
	 */
	showBattle(reportId: string, host = ""): void {
		const { socketCount } = Connection.get();
		this.isReplayDue = true;
		app.ui.showLoadingRing();
		void this.download(reportId, host).then((report) => {
			app.ui.hideLoadingRing();
			if (!this.isValid) return;
			const isLate = socketCount !== Connection.get().socketCount;
			if (!isLate && replay(report)) return;
			events.emit(EventEnum.BATTLE_SINGLE_EXIT);
		});
	}

	/** Replays a team battle. */
	showBattleGroup(reportId: string, host = ""): void {
		if (!reportId) return;
		const request = { reportId, host };
		app.ui.show<string>(
			V.BATTLE_GROUP_VIEW,
			null,
			V.LOADING_REPORT_VIEW,
			request,
		);
	}

	/** Replays a match: the generals' report, then the lords' if there is one. */
	showBattleChallenge(
		generalReportId: string,
		parent?: object,
		playerReportId = "",
		host = "",
	): void {
		if (!generalReportId && !playerReportId) return;
		app.ui.hide(V.ARENA_CHALLENGE_UI);
		openView(
			V.ARENA_CHALLENGE_UI,
			generalReportId,
			parent,
			playerReportId,
			host,
		);
	}

	private async download(reportId: string, host: string) {
		const ready = guideReport();
		const address = ready
			? `${UrlConfig.RES_URL}vere5/guideBattleReport/${ready}`
			: BattleUtil.getBattlePath(reportId, host);
		const [report, canShow] = await Promise.all([
			BattleReport.load(address),
			hasLoadingView(),
		]);
		if (!canShow) return undefined;
		if (ready && report?.atker) {
			report.atker.name = app.role.accName;
			report.atker.level = app.role.level;
		}
		return report;
	}
}

/** Without it a replay would neither begin nor end, and hold up all later attacks. */
async function hasLoadingView(): Promise<boolean> {
	try {
		await resources.take(V.LOADING_REPORT_VIEW, "prefab");
		resources.release(V.LOADING_REPORT_VIEW, "prefab");
		return true;
	} catch {
		return false;
	}
}

function showDrops(drops: Drops): void {
	for (const { cost_type, id, num } of drops)
		toast(Goods.getCostInfoNew(cost_type, id, num).desc);
}
