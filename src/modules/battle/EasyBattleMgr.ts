import { replay } from "#cache/Battle";
import { BundleMgr } from "#core/manager/BundleMgr";
import { report } from "#engine/fault";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { BattleReport } from "#utils/BattleReport";
import { BattleUtil } from "#utils/BattleUtil";
import { warn } from "#utils/ui";

/** Runs a page that replays one battle, without log-in and without a game server. */
export class EasyBattleMgr {
	static readonly instance = new EasyBattleMgr();

	/** True from `load` on; the connection then sends nothing. */
	isBattle = false;

	/** Takes the page's parameters "bid" and "host". */
	async load(
		parameters: ReadonlyMap<string, string>,
		uiRoot: SceneNode,
	): Promise<void> {
		this.isBattle = true;
		await BundleMgr.instance.loadBattleBundleList();
		console.log("==load all bundle finish, do enter game==");
		app.ui.init(uiRoot);
		await app.staticData.preloadJsonRes();
		try {
			await app.staticData.loadTables();
		} catch (error) {
			report("load the tables of a replay", error);
			warn(lang("battle.download.error"));
			return;
		}
		await app.ui.initPool();
		const address = BattleUtil.getBattlePath(
			parameters.get("bid") ?? "",
			parameters.get("host"),
		);
		replay(await BattleReport.load(address));
	}
}
