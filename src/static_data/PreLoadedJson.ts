/*
 * Looks up texts and generals by section and key.
 */
import { LocalTextData } from "./LocalTextData";
import type { PreLoadedTable } from "./Tables";

/** Texts and heroes for the screens before log-in. */
export class PreLoadedJson extends LocalTextData {
	/**
	 * Redeclares the inherited field with a narrower type, which makes `General` readable below.
	 */
	constructor(override readonly data: Readonly<Partial<PreLoadedTable>>) {
		super(data);
	}

	getGeneralById(
		id: number | string,
	): PreLoadedTable["General"][string] | undefined {
		return this.data.General?.[id];
	}

	/**
	 * A missing section or name gives undefined.
	 */
	override find(kind: "Key" | "Id", name: string): string | undefined {
		return this.data[kind]?.[name]?.text;
	}
}
