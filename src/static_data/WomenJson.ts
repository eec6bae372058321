import { CONFIDANT_ICON_TYPE } from "#core/enum/ConfidantEnum";
import { TableReader } from "./TableReader";
import type { WomenRow } from "./Tables";

/** People whom the lord can get to know. */
export class WomenJson extends TableReader<WomenRow> {
	/** The beauties of the bronze terrace, as its gallery shows them. */
	getTongQueIds(): number[] {
		return this.rows
			.filter((row) => row.iconType === CONFIDANT_ICON_TYPE.TYPE_3)
			.sort((a, b) => (a.order ?? 0) - (b.order ?? 0))
			.map((row) => row.ident);
	}
}
