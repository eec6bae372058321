import { PortraitCell } from "#core/look/PortraitCell";
import { Formula } from "#rules/Formula";

const GILT = 4;

/** A lord's portrait in a gilt rim. */
export class Avatar extends PortraitCell {
	override onAdd(): void {
		super.onAdd();
		this.quality = GILT;
	}

	/** Takes the portrait's `GeneralAvatarTypeEnum` and its id, as the server sends them. */
	show(type: number, id: number): void {
		this.picture = Formula.generalIcon(type, id) ?? "";
	}
}
