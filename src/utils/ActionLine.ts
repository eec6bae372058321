import type { Button } from "#engine/Button";
import { clock } from "#engine/clock";
import { guard } from "#engine/fault";
import { Connection } from "#network/Connection";
import { warn } from "./ui";

/** Milliseconds after which the button shows that it waits: shorter waits would flicker. */
const NOTICEABLE = 400;
/** Milliseconds after which the player is told. */
const LONG = 5000;
export const WAIT = "正在等待服务器回应，请稍候";

const toldAt = new WeakMap<Connection, number>();

/** Tells of a late answer, once for all who wait for it. */
export function tellOfDelay(text: string): void {
	const connection = Connection.get();
	if (clock.now - (toldAt.get(connection) ?? -LONG) < NOTICEABLE) return;
	toldAt.set(connection, clock.now);
	warn(text);
}

/** Something that was sent. */
interface Action<What> {
	readonly what: What;
	readonly at: number;
	readonly connection: Connection;
	/** The server has not dealt with it yet. */
	isUnderWay: boolean;
	/** What waits until it has. */
	readonly next: (() => void)[];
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
		const { latest } = this;
		if (!latest?.isUnderWay) {
			job();
			return;
		}
		const stop = showWaiting(button);
		latest.next.push(() => {
			stop();
			job();
		});
	}

	/** Runs what sends the action, or only asks a further question. */
	start(what: What, run: () => void, button: Button | null): void {
		const connection = Connection.get();
		const { sentCount } = connection;
		guard("an action", run);
		if (connection.sentCount === sentCount) return;
		const action: Action<What> = {
			what,
			at: clock.now,
			connection,
			isUnderWay: true,
			next: [],
		};
		this.last = action;
		const stop = showWaiting(button);
		const patience = clock.after(LONG, () => tellOfDelay(WAIT));
		connection.answers.after(() => {
			patience.cancel();
			stop();
			action.isUnderWay = false;
			for (const job of action.next) this.afterwards(job, null);
		});
	}
}

function showWaiting(button: Button | null): () => void {
	const show = (isWaiting: boolean) => {
		if (button?.isValid) button.isWaiting = isWaiting;
	};
	const timer = clock.after(NOTICEABLE, () => show(true));
	return () => {
		timer.cancel();
		show(false);
	};
}
