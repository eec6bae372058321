import { BUNDLE_TYPE, STORAGE_KEY } from "#core/enum/TypeEnum";
import { loadBundle } from "#core/manager/BundleMgr";
import { MinGameCtl } from "#core/mini_game/MinGameCtl";
import { platformStorage } from "#framework/PlatformStorage";

/** What a host delivers apart from the package, in this order. */
const BUNDLES = ["scripts", BUNDLE_TYPE.RESOURCES];

/** Prepares what the main scene needs inside a mini-game host. */
export class MinGameEnter {
	static async enter(): Promise<void> {
		console.log("_loadGameConfig");
		await MinGameCtl.instance.connect();
		if (!platformStorage.get(STORAGE_KEY.MIN_GAME_LIGHT)) {
			platformStorage.set(STORAGE_KEY.MIN_GAME_LIGHT, "1");
			MinGameCtl.instance.setMinGameLight();
		}
		console.log("==start loadMinGameResBundle==");
		for (const name of BUNDLES) await loadBundle(name, name);
		console.log("load bundle finish");
		console.log("enter main");
	}
}
