import { ViewModule as V } from "#core/enum/ViewModule";
import { clock, type Timer } from "#engine/clock";
import { app } from "#framework/app";
import { openView } from "#utils/ui";

/** Milliseconds after which the player is told that nobody answers. */
const PATIENCE = 15_000;

/**
 * Stands by while a page or host around the game logs the player in or loads something for him, which may
 * never answer: after a while he is told, and can have it asked again. Call the returned function once an
 * answer has come, however late.
 */
export function offerRetry(
	ask: () => void,
	silence = "登录服务尚未响应。您可以继续等待，或立即重试。",
): () => void {
	let timer: Timer;
	const wait = () => {
		timer = clock.after(PATIENCE, () =>
			openView(V.MESSAGE_BOX_VIEW, {
				content: silence,
				confirmLabel: "重试",
				cancelLabel: "继续等待",
				success: () => {
					wait();
					ask();
				},
				fail: wait,
			}),
		);
	};
	wait();
	return () => {
		timer.cancel();
		app.ui.hide(V.MESSAGE_BOX_VIEW, silence);
	};
}
