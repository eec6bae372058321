import { MavoPath } from "#config/MavoPath";
import { generalColor } from "#core/common/GeneralHead";
import { app } from "#framework/app";
import type { BattleSide, BattleUnit } from "#utils/BattleSide";
import { fileNameOf } from "#utils/fileNameOf";
import { picturePath } from "#utils/picturePath";

type Who = Pick<BattleUnit, "generalId" | "name" | "collectionId">;

/** How the general of a unit is shown. */
export interface GeneralLook {
	readonly name: string;
	readonly quality: number;
	readonly color: string;
	readonly portrait: string;
	/** The same without a ground. */
	readonly bust: string;
}

/** Nothing for a general whom the table doesn't know. */
export function lookOf(who: Who | undefined): GeneralLook | undefined {
	const { general, generalSkin } = app.staticData;
	const row = who && general.findItem(who.generalId);
	if (!who || !row) return undefined;
	const skin = generalSkin.findItem(who.collectionId)?.iconFile;
	const portrait = skin ?? picturePath(row.icon);
	return {
		name: who.name || row.name,
		quality: row.qualityType,
		color: generalColor(row.qualityType),
		portrait,
		bust: MavoPath.GENERAL_BUST + fileNameOf(portrait),
	};
}

/** The general who stands for a side: the one of the highest quality. */
export const leaderOf = ({
	battleUnits,
}: BattleSide): GeneralLook | undefined =>
	[...battleUnits.values()]
		.flatMap((unit) => lookOf(unit) ?? [])
		.sort((a, b) => b.quality - a.quality)[0];
