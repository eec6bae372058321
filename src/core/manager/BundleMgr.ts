import { UrlConfig } from "#core/config/UrlConfig";
import { BUNDLE_TYPE, STORAGE_KEY } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Instance } from "#framework/Instance";
import { platformStorage } from "#framework/PlatformStorage";
import { runtime } from "#framework/runtime";

const { ICON_BUNDLE, RES_BUNDLE, BATTLE_BUNDLE } = BUNDLE_TYPE;
/** Pause before a bundle that did not come is asked for again. */
const RETRY_MS = 500;

export interface Bundle {
	readonly name: string;
}

/** Where bundles come from. Pages have them built in; apps bring a downloader with a cache. */
export interface BundleHost {
	load(address: string): Promise<Bundle>;
	/** Takes an entry out of the download cache; false when there was none. */
	forget(key: string): boolean;
}

/** Loads the client's bundles of assets in three sets, each until it is there. */
export class BundleMgr {
	static get instance(): BundleMgr {
		return Instance(BundleMgr);
	}

	host: BundleHost = {
		load: (name) => Promise.resolve({ name }),
		forget: () => false,
	};
	readonly allBundles = [ICON_BUNDLE, RES_BUNDLE, BATTLE_BUNDLE] as const;
	private readonly bundles = new Map<string, Bundle>();

	get resBundle(): Bundle | undefined {
		return this.bundles.get(RES_BUNDLE);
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

	private async loadSet(
		title: string,
		names: readonly BUNDLE_TYPE[],
	): Promise<true> {
		console.log(title);
		for (const name of names) {
			const bundle = await this.loadBundle(name);
			this.bundles.set(bundle.name, bundle);
		}
		return true;
	}

	/** Apps keep old configurations of bundles; they go once after each installation and update. */
	private forClearInStart(): void {
		const key = STORAGE_KEY.DEL_CACHE_IN_START_IDX;
		if (!runtime.isNative || platformStorage.get(key)) return;
		platformStorage.set(key, "1");
		for (const name of this.allBundles) {
			const entry = `${UrlConfig.getRemoteAddr()}${name}/config.json`;
			if (this.host.forget(entry)) console.log("del bundle cahce1:", entry);
		}
	}

	private async loadBundle(name: BUNDLE_TYPE): Promise<Bundle> {
		const address = runtime.isNative ? UrlConfig.getRemoteAddr() + name : name;
		for (;;) {
			try {
				return await this.host.load(address);
			} catch (error) {
				console.log(`==load bundle error==: ${address}`, error);
				await new Promise<void>((again) => clock.after(RETRY_MS, again));
			}
		}
	}
}
