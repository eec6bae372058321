import { clock } from "#engine/clock";
import type { DouyinApi, Outcome, ScreenRecorder } from "#framework/hosts";
import type { MinGameBase } from "./MinGameBase";

const USUAL_SECONDS = 120;
/** Douyin takes no shorter film. */
const SHORTEST_MS = 3500;
const TOPIC = "Brasvel";

/** Records the screen with Douyin's recorder, and shares the films. */
export class DouyinGameRecorder {
	private readonly manager: ScreenRecorder;
	/** The last film that the host has handed over. */
	private film = { path: "", ms: 0 };
	/** When each recording began whose film is still to come, oldest first. */
	private readonly starts: number[] = [];
	/** A host may call it an error to stop what doesn't run. */
	private isRunning = false;
	/** A share that waits for the film. */
	private waiting: Outcome | undefined;

	constructor(
		private readonly api: DouyinApi,
		private readonly toasts: Pick<MinGameBase, "toast" | "toastLater">,
	) {
		this.manager = api.getGameRecorderManager();
		this.manager.onStop(({ videoPath }) => this.finish(videoPath));
		this.manager.onError(({ errMsg }) => {
			console.log("recorder error:", errMsg);
			const { waiting } = this;
			this.starts.length = 0;
			this.isRunning = false;
			this.waiting = undefined;
			if (waiting) this.outcomeOf(waiting).fail({ errMsg });
		});
	}

	start(seconds = USUAL_SECONDS): void {
		if (this.isRunning) this.manager.stop();
		this.isRunning = true;
		this.starts.push(clock.now);
		this.manager.start({ duration: seconds });
	}

	pause(): void {
		this.manager.pause();
	}

	resume(): void {
		this.manager.resume();
	}

	stop(): void {
		this.isRunning = false;
		this.manager.stop();
	}

	recordClip(options: Readonly<Record<string, unknown>> | null = null): void {
		this.manager.recordClip(options);
	}

	clipVideo(options: { readonly path?: string } | null = null): void {
		this.manager.clipVideo({
			...options,
			path: options?.path ?? this.film.path,
		});
	}

	/** Shares the last recording, as soon as the host has its film. */
	shareVideo(outcome: Outcome = {}): void {
		if (this.starts.length) this.waiting = outcome;
		else if (this.film.ms < SHORTEST_MS)
			this.toasts.toast("录制时间过短，分享失败");
		else
			this.api.shareAppMessage({
				channel: "video",
				title: TOPIC,
				desc: "经典策略大作，不肝不氪，放置战斗！",
				imageUrl: "",
				templateId: "",
				query: "",
				extra: {
					videoPath: this.film.path,
					videoTopics: [TOPIC],
					createChallenge: true,
				},
				...this.outcomeOf(outcome),
			});
	}

	private finish(path: string): void {
		const start = this.starts.shift();
		if (start === undefined) return;
		// It has ended by itself, unless the next one has begun.
		if (!this.starts.length) this.isRunning = false;
		this.film = { path, ms: clock.now - start };
		const { waiting } = this;
		this.waiting = undefined;
		if (waiting) this.shareVideo(waiting);
	}

	private outcomeOf({ success, fail }: Outcome): Required<Outcome> {
		return {
			success: success ?? (() => this.toasts.toastLater("分享成功")),
			fail: fail ?? (() => this.toasts.toastLater("分享失败")),
		};
	}
}
