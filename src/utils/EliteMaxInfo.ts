import type { CostInfoData } from "./CostInfoData";

/** What the number chooser `ELITE_MAX_VIEW` asks, and whom it answers. */
export class EliteMaxInfo {
	/** The `type` that takes the number without a further question. */
	static readonly AT_ONCE = 2;

	title = "";
	/** The number shown; the chosen one when the callback runs. */
	cur_value = 1;
	min_value = 1;
	max_value = 1;
	type = 1;
	/** The text below the number, which is also the question. */
	tips_callback?: (info: EliteMaxInfo) => string;
	/** The goods that the number brings. */
	goods_callback?: (info: EliteMaxInfo) => readonly CostInfoData[];
	ok_callback?: (text: string, info: EliteMaxInfo) => void;
	cancel_callback?: () => void;

	constructor(values: Partial<EliteMaxInfo> = {}) {
		Object.assign(this, values);
	}
}
