import { http, type Params } from "#framework/HttpRequest";
import { isRecord } from "#utils/isRecord";
import { md5 } from "#utils/md5";

/** A request to an account service: what it sends, in this order, and what of it is signed. */
export interface ServiceCall {
	readonly url: string;
	readonly method?: "POST";
	/** Names of the parameters; "sign" stands where the signature goes, "device" for the device's fields. */
	readonly sends: string;
	/** Names of the signed values; nothing is signed without them. */
	readonly signs?: string;
}

/** Answer of an account service. */
export interface Reply<T = unknown> {
	/** 0 is success nearly everywhere. */
	readonly status: number;
	/** A text for the player. */
	readonly info: string;
	readonly data: T | undefined;
}

/** Values by name; those that are not there are not sent. */
export type Values = Readonly<Record<string, string | number | undefined>>;

/** Sends signed requests to one account service. */
export class AccountService {
	constructor(
		/** Ends every signed text. */
		private readonly key: string,
		/** Values that hold for all requests unless one brings its own. */
		private readonly common: () => Values,
		private readonly device: () => Params,
	) {}

	async ask(call: ServiceCall, values: Values = {}): Promise<Reply> {
		const params = this.paramsOf(call, { ...this.common(), ...values });
		const answer = await (call.method === "POST"
			? http.post(call.url, params)
			: http.get(call.url, params));
		return readReply(answer);
	}

	/** The signature of these values in this order. */
	sign(...values: readonly (string | number | undefined)[]): string {
		return md5(values.join("") + this.key);
	}

	private paramsOf({ sends, signs = "" }: ServiceCall, values: Values): Params {
		const params: Params = {};
		for (const name of sends.split(" ")) {
			if (name === "device") Object.assign(params, this.device());
			const value =
				name === "sign"
					? this.sign(...signs.split(" ").map((signed) => values[signed]))
					: values[name];
			if (value !== undefined) params[name] = value;
		}
		return params;
	}
}

function readReply(answer: unknown): Reply {
	if (!isRecord(answer))
		throw new Error("The account service answers nonsense");
	return {
		status: Number(answer.status ?? Number.NaN),
		info: typeof answer.info === "string" ? answer.info : "",
		data: answer.data ?? undefined,
	};
}
