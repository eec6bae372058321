import { Cache } from "#cache/Cache";
import { ViewModule } from "#core/enum/ViewModule";
import { app } from "#framework/app";

/** The knights' tower, whose masters teams fight together. */
export class KnightTower extends Cache {
	constructor() {
		super("KnightTower");
	}

	/** Shows the teams of a master, or lets the player choose one. */
	enterKnightTower(master?: number): void {
		app.ui.show(ViewModule.KNIGHT_TOWER_VIEW, null, null, master);
	}
}
