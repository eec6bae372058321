import { clock } from "#engine/clock";
import { report } from "#engine/fault";
import { http, type Params } from "#framework/HttpRequest";
import { lang } from "#static_data/lang";
import { isRecord } from "#utils/isRecord";
import { md5 } from "#utils/md5";

/** Values by name; those that are not there are not sent. */
export type Values = Readonly<Record<string, string | number | undefined>>;

/** A request to an account service: what it sends, in this order, and what of it is signed. */
export interface ServiceCall {
	readonly url: string;
	readonly method?: "POST";
	/** Names of the parameters; "sign" stands where the signature goes, "device" for the device's fields. */
	readonly sends: string;
	/** Names of the signed values; without them "sign" is a value like any other. */
	readonly signs?: string;
	/** Ends the signed text in place of the service's own key. */
	readonly key?: string;
	/** What this request sends in place of the service's common values. */
	readonly values?: Values | (() => Values);
	/** Is logged with the status of the answer. The rest of it may hold credentials. */
	readonly logs?: string;
}

/** Answer of an account service. */
export interface Reply<T = unknown> {
	/** 0 is success nearly everywhere. */
	readonly status: number;
	/** A text for the player. */
	readonly info: string;
	readonly data: T | undefined;
}

/** The status of an answer that did not come, or is of no use. */
export const NO_ANSWER = -1;

/** Sends signed requests to one account service. */
export class AccountService {
	constructor(
		/** Ends every signed text. */
		private readonly key: string,
		/** Values that hold for all requests unless one brings its own. */
		private readonly common: () => Values,
		private readonly device: () => Params = () => ({}),
	) {}

	/** The answer as it comes. Fails when the service cannot be reached. */
	send(call: ServiceCall, values: Values = {}): Promise<unknown> {
		const own = typeof call.values === "function" ? call.values() : call.values;
		const all = {
			time: clock.deviceSeconds,
			...this.common(),
			...own,
			...values,
		};
		const params = this.paramsOf(call, all);
		return call.method === "POST"
			? http.post(call.url, params)
			: http.get(call.url, params);
	}

	/** Fails when the service cannot be reached or answers nonsense. */
	async ask(call: ServiceCall, values?: Values): Promise<Reply> {
		const reply = readReply(await this.send(call, values));
		if (call.logs) console.log(call.logs, reply.status);
		return reply;
	}

	/** Like `ask`, but a service that fails counts as one that refuses. */
	async askGently(call: ServiceCall, values?: Values): Promise<Reply> {
		try {
			return await this.ask(call, values);
		} catch (error) {
			report("asking the account service", error);
			const info = lang("sdk.login.lbl.tips0");
			return { status: NO_ANSWER, info, data: undefined };
		}
	}

	/** Sends a report whose answer nobody needs. */
	notify(call: ServiceCall, values?: Values): void {
		void this.askGently(call, values);
	}

	private paramsOf(call: ServiceCall, values: Values): Params {
		const { sends, signs, key = this.key } = call;
		const signed = signs?.split(" ").map((name) => values[name]);
		const params: Params = {};
		for (const name of sends.split(" ")) {
			if (name === "device") Object.assign(params, this.device());
			const value =
				name === "sign" && signed ? md5(signed.join("") + key) : values[name];
			if (value !== undefined) params[name] = value;
		}
		return params;
	}
}

function readReply(answer: unknown): Reply {
	if (!isRecord(answer))
		throw new Error("The account service answers nonsense");
	const { status, info, data } = answer;
	return {
		status: Number(status ?? NO_ANSWER),
		info: typeof info === "string" ? info : "",
		// The maker's open log-in has the account where others have their text.
		data: isRecord(info) ? info : (data ?? undefined),
	};
}
