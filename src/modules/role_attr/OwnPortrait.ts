import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { app } from "#framework/app";

/** The large portrait of the player's own lord. */
export class OwnPortrait extends GeneralPortrait {
	override onLoad(): void {
		const { imgType, imgId } = app.role.master;
		this.showLord(imgType, imgId);
	}
}
