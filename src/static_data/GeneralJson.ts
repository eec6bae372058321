import { MavoPath } from "#config/MavoPath";
import { QUALITY_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { picturePath } from "#utils/picturePath";
import { groupBy } from "./indexes";
import { TableReader } from "./TableReader";
import type { GeneralRow } from "./Tables";

/** Generals, their families of forms and what they grow into. */
export class GeneralJson extends TableReader<GeneralRow> {
	readonly generalMap: ReadonlyMap<number, GeneralRow> = new Map(
		this.rows.map((row) => [row.ident, row]),
	);
	/** By the form that a general grows into. */
	private readonly previous = new Map(
		this.rows.filter((row) => row.nextId > 0).map((row) => [row.nextId, row]),
	);
	private readonly families = groupBy(
		this.rows.filter((row) => row.familyKey > 0),
		(row) => row.familyKey,
	);

	getGeneralById(ident: number | string): GeneralRow | undefined {
		return this.getItemById(ident);
	}

	getPreGeneralByIdent(ident: number): GeneralRow | undefined {
		return this.previous.get(ident);
	}

	getFamilyKeyByGeneralId(ident: number): number | undefined {
		const key = this.generalMap.get(ident)?.familyKey ?? 0;
		return key > 0 ? key : undefined;
	}

	getGeneralListByFamilyKey(key: number): number[] | undefined {
		return this.families.get(key)?.map((row) => row.ident);
	}

	getGeneralByFamilyKeyAndQuality(
		key: number,
		quality: number,
	): GeneralRow | undefined {
		return this.families.get(key)?.find((row) => row.qualityType === quality);
	}

	/** 0 for an unknown general. */
	getGeneralQualityById(ident: number | string): number {
		return this.getItemById(ident)?.qualityType ?? 0;
	}

	/** Path of the frame that shows the quality. */
	getGeneralQualitySpriteById(ident: number | string): string {
		const quality = this.getGeneralQualityById(ident);
		return `${MavoPath.UI}challenge/ui_d_14_${quality - 1}`;
	}

	getGeneralHeadIconById(ident: number | string): string | undefined {
		const row = this.getItemById(ident);
		return row && picturePath(row.icon);
	}

	/** Generals of an appointment point, limited to the given ones if there are any. */
	getGeneralByPointType(
		type: number,
		idents: readonly number[] = [],
	): GeneralRow[] {
		return this.rows.filter(
			(row) =>
				row.pointType === type &&
				(!idents.length || idents.includes(row.ident)),
		);
	}

	/** Whether the role has the general or may take him in, in any of his forms. */
	hasGeneral(ident: number): boolean {
		const { generalList, recruitList } = app.role.general;
		const has = (id: number) => generalList.has(id) || recruitList.has(id);
		if (has(ident)) return true;
		for (
			let next = this.generalMap.get(ident)?.nextId;
			next && next > 0;
			next = this.generalMap.get(next)?.nextId
		)
			if (has(next)) return true;
		for (
			let form = this.previous.get(ident);
			form;
			form = this.previous.get(form.ident)
		)
			if (has(form.ident)) return true;
		return false;
	}

	getChildHeadsDataByType(type: number): GeneralRow[] {
		return this.rows.filter(
			(row) => row.type === type && row.qualityType === QUALITY_TYPE.QUALITY_2,
		);
	}
}
