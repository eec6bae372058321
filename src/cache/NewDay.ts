import { Cache } from "#cache/Cache";
import { clock, type Timer } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { MathUtil } from "#utils/MathUtil";

const SECOND = 1000;
/** Longest wait after midnight, so that not all players ask at once. */
const SPREAD = 4 * SECOND;

/**
 * Counts of the day begin anew at midnight by the server's clock. No server is bound to tell them
 * then, so the role is loaded again, unless it has come by itself.
 */
export class NewDay extends Cache {
	/** The day of the record that the role has; empty before there is one. */
	private told = "";
	private readonly watch: Timer;
	private question: Timer | null = null;

	constructor() {
		super("NewDay");
		this.watch = clock.every(SECOND, () => this.check());
		this.on(P.S_2_C_CHAR_INFO, () => {
			this.told = today();
			this.question?.cancel();
			this.question = null;
		});
	}

	override dispose(): void {
		super.dispose();
		this.watch.cancel();
		this.question?.cancel();
	}

	private check(): void {
		if (!this.told || this.told === today() || this.question) return;
		const delay = MathUtil.randomRangeInt(SECOND, SPREAD);
		this.question = clock.after(delay, () => send(P.C_2_S_LOAD_CHAR_INFO, {}));
	}
}

const today = () => clock.serverDate.toDateString();
