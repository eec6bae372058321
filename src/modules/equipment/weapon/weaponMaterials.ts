import { REWARD_GOODS_TYPE as Kind, QUALITY_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import type { ExclusiveWeaponDrawingRow } from "#static_data/Tables";
import { picturePath } from "#utils/picturePath";

/** A whole drawing that the role holds, or the pieces that it holds of one. */
export interface WeaponMaterial {
	readonly row: ExclusiveWeaponDrawingRow;
	readonly isPieces: boolean;
	readonly num: number;
}

/** In the order of the server's report. */
export function weaponMaterials(): WeaponMaterial[] {
	const table = app.staticData.exclusiveWeaponDrawing;
	const materials = new Map<string, WeaponMaterial>();
	const held = app.role.material.getItemById(Kind.EX_DRAWING);
	for (const [id, num] of typeof held === "number" ? [] : held) {
		const whole = table.getItemById(id)?.weaponId;
		const row = table.getItemById(whole || id);
		const key = `${row?.ident} ${!!whole}`;
		if (row && num > 0)
			materials.set(key, {
				row,
				isPieces: !!whole,
				num: num + (materials.get(key)?.num ?? 0),
			});
	}
	return [...materials.values()];
}

/** The four pieces of a drawing, by corner. */
export const piecesOf = ({
	needDrawing,
}: ExclusiveWeaponDrawingRow): ExclusiveWeaponDrawingRow[] =>
	needDrawing
		.split(",")
		.flatMap(
			(id) => app.staticData.exclusiveWeaponDrawing.getItemById(id) ?? [],
		)
		.sort((a, b) => a.type - b.type);

export const piecePicture = (
	whole: ExclusiveWeaponDrawingRow,
	corner: number,
): string => `${picturePath(whole.icon)}_0${corner + 1}`;

/** A piece in a cell, where goods show the whole weapon. */
export function pieceLook(piece: number) {
	const table = app.staticData.exclusiveWeaponDrawing;
	const whole = table.getItemById(table.getItemById(piece)?.weaponId ?? 0);
	const corner = whole
		? piecesOf(whole).findIndex(({ ident }) => ident === piece)
		: -1;
	return {
		quality: QUALITY_TYPE.QUALITY_2,
		picture: whole && corner >= 0 ? piecePicture(whole, corner) : "",
	};
}

/** Empty for the universal drawing. */
export function bearerName({ ident }: ExclusiveWeaponDrawingRow): string {
	const { general, exclusiveWeapon } = app.staticData;
	const id = exclusiveWeapon.getWeaponFirstGeneral(ident);
	return id ? (general.getGeneralById(id)?.name ?? "") : "";
}
