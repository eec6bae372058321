/*
 * Takes a phone app from its built-in manifest to the log-in or to a restart. The board is asked
 * first whether the version may be played, and a closed one is asked again when its notice is
 * closed. Then the downloader looks for a newer version: if there is one, the update view opens
 * and starts the download, otherwise playOn leads to the log-in. The state runs from found to
 * downloading and ends in finished or failed, and a retry leads from failed back to downloading.
 * The view hears of all this through onChange.
 */
import { MavoPath } from "#config/MavoPath";
import { CommonConfig } from "#core/config/CommonConfig";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { BundleMgr } from "#core/manager/BundleMgr";
import { clock } from "#engine/clock";
import { report } from "#engine/fault";
import { app } from "#framework/app";
import type { AppFiles } from "#framework/hosts";
import { platformStorage } from "#framework/PlatformStorage";
import { runtime } from "#framework/runtime";
import { lang } from "#static_data/lang";
import { DialogOpener } from "#utils/DialogOpener";
import { warn } from "#utils/ui";
import { requestBoard } from "./board";
import { readManifest } from "./manifest";
import { INSTALLED, UpdateDownloader } from "./UpdateDownloader";

const STORAGE = "vere5-remote-asset/";
const MAX_RETRY_TIMES = 3;
const RESTART_MS = 500;
/** Pause before a board that could not be read is asked again. */
const BOARD_RETRY_MS = 5000;
const KILO = 1024;

/** How far a new version is. */
export type UpdateState = "found" | "downloading" | "failed" | "finished";

/** Brings a phone app up to the newest version before the player logs in. */
export class HotUpdate {
	/** Its first use starts the update. */
	static get instance(): HotUpdate {
		if (!app.hotUpdate) {
			// The instance is stored before init runs, so that whatever init sets off finds this
			// one and does not make a second.
			app.hotUpdate = new HotUpdate();
			if (runtime.isNative) app.hotUpdate.init();
		}
		return app.hotUpdate;
	}

	static restart(): void {
		BundleMgr.instance.clearForRestart();
		clock.after(RESTART_MS, () => {
			console.log("do restart game");
			runtime.restart();
		});
	}

	/**
	 * Rounds kilobytes up, so 1536 bytes are 1.5 and give 2KB. A unit holds up to and including
	 * 1024 of it: 2 ** 20 bytes still read 1024KB, and 1.5 times as many read 1.5MB.
	 */
	static computedSize(bytes: number): string {
		const k = bytes / KILO;
		if (k <= KILO) return `${Math.ceil(k)}KB`;
		const m = k / KILO;
		return m <= KILO ? `${m.toFixed(1)}MB` : `${(m / KILO).toFixed(2)}GB`;
	}

	mgr: UpdateDownloader | undefined;
	/** While it is true, no view opens but that of the update. */
	hasNewVersion = false;
	state: UpdateState = "found";
	/** The state has changed, or the download has come further. */
	onChange: () => void = () => {};

	/**
	 * Counts the retries but not the first download, so a version is tried four times at most in
	 * one run. It is not set back.
	 */
	private retryTimes = 0;

	/** Empty where the app has no manifest. */
	get currentVersion(): string {
		return this.mgr?.local.version ?? "";
	}

	get canRetry(): boolean {
		return this.state === "failed" && this.retryTimes < MAX_RETRY_TIMES;
	}

	download(): void {
		// Once the state has left found, a second call does nothing, so two downloads cannot run
		// side by side from here.
		if (this.state === "found") void this.fetchFiles();
	}

	retryDownloadFailFiles(): void {
		if (!this.canRetry) return;
		this.retryTimes++;
		void this.fetchFiles();
	}

	/** Goes on with the version that the app has. */
	playOn(): void {
		// The flag falls before the log-in is shown, since it keeps other views from opening.
		this.hasNewVersion = false;
		app.ui.hide(V.HOT_UPDATE_VIEW);
		void app.login.showGameLogin();
	}

	/** Deletes all that was ever downloaded. */
	clearHotupdateInfos(): void {
		runtime.files?.remove(storageOf(runtime.files));
	}

	private init(): void {
		console.log("hot update init");
		const { files, os } = runtime;
		if (os === "osx") console.log("当前系统为", os);
		// Systems other than Android, osx among them, take the iOS manifest.
		const system = os === "android" ? "Android" : "iOS";
		const name = `project_${system}_${app.server.platform}`;
		const path = `${files?.resourceFolder}${MavoPath.MANIFEST}${name}.json`;
		try {
			const bytes = files?.read(path);
			// This also covers a missing files object, for which the path above would begin with
			// the word undefined.
			if (!files || !bytes) throw new Error("The app has no manifest");
			console.log("下载文件", path);
			const builtIn = readManifest(bytes);
			this.mgr = new UpdateDownloader(files, builtIn, storageOf(files));
			void this.askBoard();
		} catch (error) {
			report(`下载失败 ${name}`, error);
			this.playOn();
		}
	}

	private async askBoard(): Promise<void> {
		const again = () => void this.askBoard();
		let closed: string | undefined;
		try {
			closed = await requestBoard(this.currentVersion);
		} catch (error) {
			report("asking the board", error);
			warn(lang("notice.socket.error4"));
			clock.after(BOARD_RETRY_MS, again);
			return;
		}
		// The comparison is with undefined and not for truth, because a closed board may come with
		// an empty text and must still stop the player.
		if (closed === undefined) await this.check();
		else DialogOpener.show(V.COMMON_BOARD_VIEW, closed, again);
	}

	private async check(): Promise<void> {
		const { mgr } = this;
		// A failed check is reported and becomes undefined, which then counts as no newer version:
		// the player goes on with the one he has.
		const isNew = await mgr?.checkUpdate().catch((error: unknown) => {
			report("未找到version.manifest文件", error);
		});
		if (!mgr || !isNew) return this.playOn();
		console.log("找到了新版本, 版本号:", mgr.remote?.version);
		console.log("isResuming", mgr.isResuming);
		this.hasNewVersion = true;
		app.ui.show(V.HOT_UPDATE_VIEW, ViewShowType.REPLACE_ALL);
	}

	private async fetchFiles(): Promise<void> {
		const { mgr } = this;
		const { files } = runtime;
		if (!mgr || !files) return;
		this.turn("downloading");
		try {
			const isComplete = await mgr.update({
				progress: () => this.onChange(),
				fileFailed: (path, error) => {
					console.log("下载code", path, String(error));
					warn("有文件下载失败或已损坏");
				},
			});
			// By now the downloader's local manifest is the new one, so its search paths are those
			// of the new version. They stand before the old paths, and the set below keeps the
			// first of two equal ones. The state turns to finished only afterwards, so the restart
			// is not offered before the paths are stored.
			if (isComplete) {
				console.log(mgr.totalBytes, mgr.downloadedBytes, "下载完成");
				useSearchPaths(files, [...mgr.searchPaths, ...files.searchPaths]);
			} else console.log("下载失败");
			this.turn(isComplete ? "finished" : "failed");
		} catch (error) {
			report("下载失败", error);
			this.turn("failed");
		}
	}

	private turn(state: UpdateState): void {
		console.log("mgr 状态", state);
		this.state = state;
		this.onChange();
	}
}

const storageOf = (files: AppFiles) => files.writableFolder + STORAGE;

/** Makes the folders that exist those of this run and the next, and rids them of stray manifests. */
function useSearchPaths(files: AppFiles, candidates: readonly string[]): void {
	const paths = [...new Set(candidates)].filter(
		(path) => path && files.hasFolder(path),
	);
	// Only manifests directly named by the listing of these folders are looked at; a path that
	// ends in the installed manifest's name is spared, as the next run reads its version from
	// there.
	for (const file of paths.flatMap((path) => files.list(path)))
		if (file.endsWith(".manifest") && !file.endsWith(INSTALLED))
			files.remove(file);
	platformStorage.set(CommonConfig.HOT_UPDATE_CACHE_KEY, JSON.stringify(paths));
	files.searchPaths = paths;
}
