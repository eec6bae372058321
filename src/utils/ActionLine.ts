import { Button } from "#engine/Button";
import { clock } from "#engine/clock";
import { guard } from "#engine/fault";
import { asWished } from "#engine/wishes";
import { account } from "#framework/Account";
import { Connection } from "#network/Connection";
import { tellOfDelay } from "./refusal";
import { warn } from "./ui";

/** Milliseconds after which the button shows that it waits: shorter waits would flicker. */
const NOTICEABLE = 400;
/** Milliseconds after which the player is told. */
const LONG = 5000;
export const WAIT = "正在等待服务器回应，请稍候";
export const CUT_OFF = "连接曾中断，请查看刚才的操作是否已完成";

/** What waits for the action before. */
interface Waiting {
	readonly job: () => void;
	/** Its button waits no longer. */
	readonly stop: () => void;
}

/** Something that was sent. */
interface Action<What> {
	readonly what: What;
	readonly at: number;
	/** What the player has tapped for it. */
	readonly button: Button | null;
	readonly connection: Connection;
	readonly socketCount: number;
	/** The server has not dealt with it yet. */
	isUnderWay: boolean;
	/** A later one that went the same way tells the player if it was cut off. */
	isFollowed: boolean;
	readonly next: Waiting[];
}

/** One action at a time: the next one waits until the server has dealt with it. */
export class ActionLine<What> {
	private last: Action<What> | null = null;

	/** What was done last on this connection. */
	get latest(): Action<What> | null {
		return this.last?.connection === Connection.get() ? this.last : null;
	}

	/** Runs the job at once, or when nothing is under way any more. */
	afterwards(job: () => void, button: Button | null): void {
		this.take({ job, stop: showWaiting(button) });
	}

	private take(waiting: Waiting): void {
		const { latest } = this;
		if (latest?.isUnderWay) {
			latest.next.push(waiting);
			return;
		}
		waiting.job();
		waiting.stop();
	}

	/**
	 * Runs what sends the action, or only asks a further question. If the connection breaks before the server has
	 * dealt with it, nobody knows whether it was done. So the player is told, and nothing is sent again by itself.
	 * Otherwise `onDealt` can look at what has come of it.
	 */
	start(
		what: What,
		run: () => void,
		button: Button | null,
		onDealt?: () => void,
	): void {
		const connection = Connection.get();
		const { sentCount, socketCount, isOpen } = connection;
		const { serverId } = account;
		guard("an action", () => asWished(run));
		if (isOpen && connection.sentCount === sentCount) return;
		const { latest } = this;
		if (latest?.socketCount === socketCount) latest.isFollowed = true;
		const action: Action<What> = {
			what,
			at: Button.tappedAt,
			button,
			connection,
			socketCount,
			isUnderWay: true,
			isFollowed: false,
			next: [],
		};
		this.last = action;
		const stop = showWaiting(button);
		const patience = clock.after(LONG, () => tellOfDelay(WAIT));
		connection.answers.after(() => {
			patience.cancel();
			action.isUnderWay = false;
			const isCutOff = !isOpen || connection.socketCount !== socketCount;
			const isToTell = !action.isFollowed && account.serverId === serverId;
			if (isCutOff && isToTell) warn(CUT_OFF);
			if (!isCutOff) onDealt?.();
			for (const waiting of action.next)
				if (isCutOff) waiting.stop();
				else this.take(waiting);
			stop();
		});
	}
}

/** For how many answers a button waits: what goes on with the next one shows no pause between. */
const awaited = new WeakMap<Button, number>();

function showWaiting(button: Button | null): () => void {
	if (!button) return () => {};
	const count = (more: number) => {
		const left = (awaited.get(button) ?? 0) + more;
		awaited.set(button, left);
		if (button.isValid && !left) button.isWaiting = false;
	};
	const timer = clock.after(NOTICEABLE, () => {
		if (button.isValid) button.isWaiting = true;
	});
	count(1);
	return () => {
		timer.cancel();
		count(-1);
	};
}
