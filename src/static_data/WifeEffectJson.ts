import { TableReader } from "./TableReader";
import type { WifeEffectRow } from "./Tables";

/** What a wife adds to fight power. */
export class WifeEffectJson extends TableReader<WifeEffectRow> {
	/** In thousandths, by her level of intimacy and her kind, 1 to 3. */
	getEffectVal(level: number, iconType: number): number {
		const { value1 = 0, value2 = 0, value3 = 0 } = this.findItem(level) ?? {};
		return [value1, value2, value3][iconType - 1] ?? 0;
	}
}
