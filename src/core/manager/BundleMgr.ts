import { UrlConfig } from "#core/config/UrlConfig";
import { BUNDLE_TYPE, STORAGE_KEY } from "#core/enum/TypeEnum";
import { subpackagesOf } from "#core/mini_game/subpackages";
import { clock } from "#engine/clock";
import type { Bundle } from "#framework/hosts";
import { Instance } from "#framework/Instance";
import { platformStorage } from "#framework/PlatformStorage";
import { runtime } from "#framework/runtime";
import { getBundleName } from "#utils/bundles";

const { ICON_BUNDLE, RES_BUNDLE, BATTLE_BUNDLE } = BUNDLE_TYPE;
/** Holds a value once the cached configurations have been dropped. */
const DROPPED = STORAGE_KEY.DEL_CACHE_IN_START_IDX;
/** Pause before a bundle that did not come is asked for again. */
const RETRY_MS = 500;

/** Loads the client's bundles of assets in three sets, each until it is there. */
export class BundleMgr {
	static get instance(): BundleMgr {
		return Instance(BundleMgr);
	}

	readonly allBundles = [ICON_BUNDLE, RES_BUNDLE, BATTLE_BUNDLE] as const;
	private readonly bundles = new Map<string, Bundle>();

	get resBundle(): Bundle | undefined {
		return this.bundles.get(RES_BUNDLE);
	}

	/** Where the bundle lies that holds a resource path, if not with the client's own files. */
	rootOf(path: string): string | undefined {
		return this.bundles.get(getBundleName(path))?.root;
	}

	loadEnterBundle(): Promise<true> {
		this.forClearInStart();
		return this.loadSet("==start loadEnterBundle==", [ICON_BUNDLE]);
	}

	async loadOtherBundle(): Promise<true> {
		const set = [RES_BUNDLE, BATTLE_BUNDLE];
		await this.loadSet("==start loadOtherBundle==", set);
		console.log("==loadOtherBundle finish==");
		return true;
	}

	loadBattleBundleList(): Promise<true> {
		const set = [ICON_BUNDLE, BATTLE_BUNDLE];
		return this.loadSet("==start loadBattleBundle==", set);
	}

	/** Drops the cached configurations, and has the next start drop them once more. */
	clearForRestart(): void {
		if (!runtime.isNative) return;
		this.dropConfigurations();
		platformStorage.set(DROPPED, "");
	}

	private async loadSet(
		title: string,
		names: readonly BUNDLE_TYPE[],
	): Promise<true> {
		console.log(title);
		for (const name of names) {
			const root = runtime.isNative ? UrlConfig.getRemoteAddr() : "";
			const bundle = await loadBundle(name, root + name);
			this.bundles.set(bundle.name, bundle);
		}
		return true;
	}

	/** Apps keep old configurations of bundles; they go once after each installation and update. */
	private forClearInStart(): void {
		if (!runtime.isNative || platformStorage.get(DROPPED)) return;
		platformStorage.set(DROPPED, "1");
		this.dropConfigurations();
	}

	private dropConfigurations(): void {
		for (const name of this.allBundles) {
			const key = `${UrlConfig.getRemoteAddr()}${name}/config.json`;
			console.log("cache_key:", key);
			if (runtime.bundles?.forget(key)) console.log("del bundle cahce1:", key);
		}
	}
}

/** Asks for a bundle until it comes. A page has no host for bundles: its files are fetched one by one. */
export async function loadBundle(
	name: string,
	address: string,
): Promise<Bundle> {
	const miniGame = runtime.wechat ?? runtime.douyin;
	const host = runtime.bundles ?? (miniGame && subpackagesOf(miniGame));
	if (host?.settings) {
		console.log("setting vlaues", JSON.stringify(host.settings));
		if (host.settings.remoteBundles.includes(name))
			console.log("find remote bundle config in main:", address);
	}
	for (;;) {
		const bundle = await tryLoading(
			address,
			async () => host?.load(address) ?? { name },
		);
		if (bundle) return bundle;
		await new Promise<void>((again) => clock.after(RETRY_MS, again));
	}
}

/** An app asks twice in a row. */
async function tryLoading(
	address: string,
	load: () => Promise<Bundle>,
): Promise<Bundle | undefined> {
	console.log("load step1 bundle:", address);
	try {
		const bundle = await load();
		console.log("==load local resbundle finish==:", bundle.name);
		return bundle;
	} catch {
		if (!runtime.isNative) {
			console.log("==load web local resbundle error==:", address);
			return undefined;
		}
	}
	try {
		const bundle = await load();
		console.log("==load remote bundle finish, bundle:%s==", address);
		return bundle;
	} catch (error) {
		console.log("==load remote bundle error:%s, bundle:%s==", error, address);
		return undefined;
	}
}
