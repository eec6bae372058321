import { handlersOf } from "#cache/Cache";
import type { MessageId } from "#network/Connection";
import { PROTOCOL_STRUCTS } from "#network/protocol/ProtocolBase";
import { tellRefusal } from "#utils/refusal";

/** Tells the player of each result that refuses a request without a reason. */
export function watchRefusals(): void {
	const on = handlersOf("refusals");
	for (const { type, declared } of PROTOCOL_STRUCTS.values())
		for (const [name, field] of Object.entries(declared))
			if ("isResult" in field)
				on(type as MessageId, (record: Readonly<Record<string, unknown>>) => {
					if (record[name]) tellRefusal();
				});
}
