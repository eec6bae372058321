import { Cache } from "#cache/Cache";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";

type Children = ReceivedRecord<
	typeof P.S_2_C_GENERAL_SCHOOL_CHILDREN_INFO
>["childs"];

/** The role's children, born and unborn. */
export class Child extends Cache {
	childDataArr: Children = [];

	constructor() {
		super("Child");
		this.on(P.S_2_C_GENERAL_SCHOOL_CHILDREN_INFO, ({ childs }) => {
			this.childDataArr = childs;
		});
	}

	/** The child who has become this general. */
	getChildDataByGeneralId(id: number): Children[number] | undefined {
		return this.childDataArr.findLast(({ generalId }) => generalId === id);
	}
}
