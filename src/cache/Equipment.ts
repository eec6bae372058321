import { Cache } from "#cache/Cache";

/** The role's items: in the bag, and worn by its generals. */
export class Equipment extends Cache {
	/** War flags that no general carries, by their ids. */
	readonly flagsBagList = new Map<number, unknown>();
	/** Materials for casting, by item. */
	readonly castItemList = new Map<
		number,
		{ readonly leftNum: number; readonly expireTime: number }
	>();

	constructor() {
		super("Equipment");
	}
}
