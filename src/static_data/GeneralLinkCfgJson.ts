import { TableReader } from "./TableReader";
import type { GeneralLinkCfgRow } from "./Tables";

/** Groups of sworn generals. */
export class GeneralLinkCfgJson extends TableReader<GeneralLinkCfgRow> {
	private readonly groups = new Map(
		this.rows.flatMap((row) =>
			row.general.split("|").map((id) => [Number(id), row.ident] as const),
		),
	);

	/** The general's group, 0 when he has none. */
	getLinkGeneralIdByGeneralId(generalId: number): number {
		return this.groups.get(generalId) ?? 0;
	}

	/** Whether the general can swear brotherhood. */
	canJieYi(generalId: number): boolean {
		return this.groups.has(generalId);
	}
}
