import { ColorConfig } from "#core/config/ColorConfig";
import { colorText } from "#core/look/colors";
import { PortraitCell } from "#core/look/PortraitCell";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { picturePath } from "#utils/picturePath";

/** What a head shows of a general; a `GeneralData` has it all. */
export interface GeneralFace {
	readonly name: string;
	readonly generalIconFile: string;
	readonly quality_type: number;
}

/** A general's portrait in the rim of his quality, and his name if it has a label "name". */
export class GeneralHead extends PortraitCell {
	/** Takes a general or the id of his table row; nobody leaves an empty cell. */
	show(general: GeneralFace | number | null | undefined): void {
		const face = typeof general === "number" ? faceOf(general) : general;
		this.picture = face?.generalIconFile ?? "";
		this.quality = face?.quality_type ?? 0;
		this.node
			.find("name")
			?.get(Label)
			?.setFields({
				text: face?.name ?? "",
				color: generalColor(this.quality),
			});
	}
}

/** The colour of a general's name, by his quality. */
export const generalColor = (quality: number): string =>
	colorText(ColorConfig.GENERAL_COLOR[quality - 1] ?? ColorConfig.DARK_GOLD);

function faceOf(id: number): GeneralFace | undefined {
	const row = app.staticData.general.getItemById(id);
	return (
		row && {
			name: row.name,
			generalIconFile: picturePath(row.icon),
			quality_type: row.qualityType,
		}
	);
}
