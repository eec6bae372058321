/*
 * Builds hosts for two mini-game platforms from a common base and a few calls of their own.
 * Payments and sharing ask the player through the device and then report to the callbacks in the
 * game's own argument. The recorder keeps its state in a closure and works by the engine's clock,
 * so that films arrive after a delay.
 */
import { clock, type Timer } from "#engine/clock";
import type { MiniGameApi, Outcome, ScreenRecorder } from "#framework/hosts";
import type { Host } from "#framework/runtime";
import { confirm, type Device } from "./Device";

/** Milliseconds until the recorder has a film. */
const ENCODING = 300;

/** Stands in for WeChat. */
export const wechat = (device: Device): Host => ({
	...hostOf(device),
	wechat: {
		...apiOf(device),
		requestMidasPayment: (payment) =>
			settle(device, `微信支付：${payment.buyQuantity} 元宝`, payment),
		getScreenBrightness: ({ success }) => success?.({ value: 0.5 }),
		setScreenBrightness: ({ value }) => device.tell(`屏幕亮度 ${value}`),
	},
});

/** Stands in for Douyin. */
export const douyin = (device: Device): Host => ({
	...hostOf(device),
	douyin: {
		...apiOf(device),
		requestGamePayment: (payment) =>
			settle(device, `抖音支付：${payment.buyQuantity} 元`, payment),
		createContactButton: ({ style }) => ({
			destroy: device.place("客服", style, () => device.tell("已联系抖音客服")),
		}),
		getGameRecorderManager: recorder,
		shareAppMessage(message) {
			const { videoPath } = message.extra as { videoPath: string };
			void settle(device, `分享 ${videoPath}`, message);
		},
	},
});

/**
 * Both functions are taken off the device and then called on the host, so a device must not use
 * this in them.
 */
const hostOf = ({ open, restart }: Device): Host => ({
	kind: "minigame",
	os: "android",
	isMobile: true,
	open,
	restart,
});

const apiOf = (device: Device): MiniGameApi => ({
	// The account's name serves as the login code.
	login: ({ success }) => success?.({ code: device.account }),
	showToast: ({ title }) => device.tell(title),
	loadSubpackage: ({ success }) => success?.({}),
});

/**
 * The payment or message itself carries the callbacks, either of which may be absent.
 */
async function settle(device: Device, title: string, outcome: Outcome) {
	if (await confirm(device, title)) outcome.success?.({});
	else outcome.fail?.({ errMsg: "cancel" });
}

/** Records nothing, but reports its films as late as the real one, and refuses to stop twice. */
function recorder(): ScreenRecorder {
	let films = 0;
	// Set only while recording; stop relies on it to tell a first call from a second.
	let running: Timer | undefined;
	let stopped: (stop: { videoPath: string }) => void = () => {};
	let failed: (error: { errMsg: string }) => void = () => {};
	const stop = () => {
		if (!running) {
			clock.soon(() => failed({ errMsg: "nothing is being recorded" }));
			return;
		}
		// After a stop by hand the timer must not fire as well, or it would report an error for a
		// recording that has ended properly.
		running.cancel();
		running = undefined;
		const videoPath = `video-${++films}.mp4`;
		// The listener is looked up when the film is ready, so one added during the delay is still
		// called.
		clock.after(ENCODING, () => stopped({ videoPath }));
	};
	const ignore = () => {};
	return {
		start({ duration }) {
			// The duration is in seconds: with 15, stop runs after 15000 ms and the film is
			// reported at 15300.
			running = clock.after(duration * 1000, stop);
		},
		stop,
		onStop(listener) {
			stopped = listener;
		},
		onError(listener) {
			failed = listener;
		},
		pause: ignore,
		resume: ignore,
		recordClip: ignore,
		clipVideo: ignore,
	};
}
