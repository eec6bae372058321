import { replay } from "#cache/Battle";
import { BundleMgr } from "#core/manager/BundleMgr";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { runtime } from "#framework/runtime";
import { showBox } from "#login/ServerEntry";
import { lang } from "#static_data/lang";
import { BattleReport } from "#utils/BattleReport";
import { BattleUtil } from "#utils/BattleUtil";

/** Runs a page that replays one battle, without log-in and without a game server. */
export class EasyBattleMgr {
	static readonly instance = new EasyBattleMgr();

	/** True from `load` on; the connection then sends nothing. */
	isBattle = false;

	/** Takes the page's parameters "bid" and "host". Fails when anything but the report does not come: the page then offers to try again. */
	async load(
		parameters: ReadonlyMap<string, string>,
		uiRoot: SceneNode,
	): Promise<void> {
		this.isBattle = true;
		await BundleMgr.instance.loadBattleBundleList();
		console.log("==load all bundle finish, do enter game==");
		app.ui.init(uiRoot);
		app.ui.showLoadingRing();
		await app.staticData.preloadJsonRes();
		await app.staticData.loadTables();
		await app.ui.initPool();
		const address = BattleUtil.getBattlePath(
			parameters.get("bid") ?? "",
			parameters.get("host"),
		);
		const report = await BattleReport.load(address);
		app.ui.hideLoadingRing();
		if (report?.isPlayable()) replay(report);
		else
			showBox(lang(report ? "bug.other4" : "battle.download.error"), () =>
				runtime.restart(),
			);
	}
}
