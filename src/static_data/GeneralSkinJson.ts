/*
 * Finds any skin by its own id, and base skins by general, through an index that enters a base row
 * under its generalId and each linked form. If rows share a form, the later one wins.
 */
import { BASE_SKIN } from "#rules/skinRules";
import { TableReader } from "./TableReader";
import type { GeneralSkinRow } from "./Tables";

/** Skins of generals. */
export class GeneralSkinJson extends TableReader<GeneralSkinRow> {
	/** Base skins by every form of the general. */
	private readonly baseSkins = new Map(
		this.rows
			.filter((row) => row.skinType === BASE_SKIN)
			.flatMap((row) =>
				[row.generalId, ...row.linkGenerals.map(({ ident }) => ident)].map(
					(id) => [id, row] as const,
				),
			),
	);

	getGeneralDataBySkin(skinId: number | string): GeneralSkinRow | undefined {
		return this.getItemById(skinId);
	}

	getBaseSkinById(generalId: number): GeneralSkinRow | undefined {
		return this.baseSkins.get(generalId);
	}
}
