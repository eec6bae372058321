/*
 * Groups the bond rows by linkId once, on construction, so a lookup hands back all rows of a
 * group.
 */
import { groupBy } from "./indexes";
import { TableReader } from "./TableReader";
import type { GeneralLinkDataRow } from "./Tables";

/** Bonds of sworn groups. */
export class GeneralLinkDataJson extends TableReader<GeneralLinkDataRow> {
	private readonly bonds = groupBy(this.rows, (row) => row.linkId);

	getDataByLinkId(linkId: number): readonly GeneralLinkDataRow[] | undefined {
		return this.bonds.get(linkId);
	}
}
