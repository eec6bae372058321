import { Cache } from "#cache/Cache";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";

/** The chapter that the role is in, with its tasks. */
export class NewTask extends Cache {
	taskInfo?: ReceivedRecord<typeof P.S_2_C_CHAPTER_TASK_LOAD_INFO>;

	constructor() {
		super("NewTask");
		this.on(P.S_2_C_CHAPTER_TASK_LOAD_INFO, (record) => {
			this.taskInfo = record;
		});
	}
}
