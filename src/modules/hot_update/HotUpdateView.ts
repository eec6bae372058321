/*
 * Shows the state of the update and lets one button do what that state calls for. A tap calls the
 * update, the update changes its state and calls onChange, and draw then sets the whole screen
 * anew from the state and the byte counts. Text and action of the button come from one function,
 * so they cannot drift apart.
 */
import { colors } from "#core/look/colors";
import { PushButton } from "#core/look/PushButton";
import { onTaps, partOf, showNodes } from "#core/view/lookup";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { runtime } from "#framework/runtime";
import { LoginScreen } from "#modules/login/LoginScreen";
import { HotUpdate } from "./HotUpdate";

/** What the screen says, and what its button does. */
interface Step {
	readonly note: string;
	readonly button: string;
	readonly run?: () => void;
}

/** Offers a new version of the app, shows its download, and restarts the game with it. */
export class HotUpdateView extends LoginScreen {
	/**
	 * Kept from the start, because the update's current version becomes the new one as soon as the
	 * download is complete.
	 */
	private oldVersion = "";

	override onLoad(): void {
		super.onLoad();
		const update = HotUpdate.instance;
		update.onChange = () => this.draw(update);
		// The update outlives this view, so its callback is emptied at the end, or it would draw
		// on a screen that is gone.
		this.atEnd(() => {
			update.onChange = () => {};
		});
		onTaps(this.node, {
			// The step is worked out at the tap, not at loading, so the button follows the state
			// of that moment.
			btnGo: () => stepOf(update).run?.(),
			btnLater: () => update.playOn(),
		});
		this.oldVersion = update.currentVersion;
		this.draw(update);
	}

	private draw(update: HotUpdate): void {
		const { node } = this;
		const { remote, totalBytes = 0, downloadedBytes = 0 } = update.mgr ?? {};
		const { note, button, run } = stepOf(update);
		const hasFailed = update.state === "failed";
		const [have, all] = [downloadedBytes, totalBytes].map(
			HotUpdate.computedSize,
		);
		const texts = {
			current: this.oldVersion,
			newest: remote?.version ?? "",
			size: all ?? "",
			note,
			label: `${have} / ${all}`,
		};
		for (const [name, text] of Object.entries(texts))
			partOf(node, name, Label).text = text;
		partOf(node, "note", Label).color = hasFailed
			? colors.shortage
			: colors.body;
		// With a total of 0 this gives 0, where the division would give NaN.
		partOf(node, "progress", ProgressBar).progress =
			totalBytes && downloadedBytes / totalBytes;
		// A step without an action, as during the download, leaves the button not ready.
		Object.assign(partOf(node, "btnGo", PushButton), {
			text: button,
			isReady: !!run,
		});
		showNodes(node, { btnLater: hasFailed });
	}
}

function stepOf(update: HotUpdate): Step {
	// The function is handed over without its class, which works because it does not use this.
	const restart = { button: "重新启动", run: HotUpdate.restart };
	switch (update.state) {
		case "found":
			return {
				note: runtime.isWifi
					? "发现新版本，更新后即可进入游戏"
					: "未连接无线网络，更新会消耗流量",
				button: "立即更新",
				run: () => update.download(),
			};
		case "downloading":
			return { note: "正在下载，请勿关闭游戏", button: "更新中" };
		case "failed":
			return update.canRetry
				? {
						note: "部分文件下载失败，请检查网络",
						button: "重试",
						run: () => update.retryDownloadFailFiles(),
					}
				: { note: "多次下载失败，请稍后再试", ...restart };
		case "finished":
			return { note: "更新完成，重新启动后生效", ...restart };
	}
}
