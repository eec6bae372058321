import { Cache } from "#cache/Cache";
import { ViewModule } from "#core/enum/ViewModule";
import { openView } from "#utils/ui";

/** The knights' tower, whose masters teams fight together. */
export class KnightTower extends Cache {
	/** A team met in the chat, which the role joins at the tower; -1 for none. */
	chatAutoJoinTeamId: number | bigint = -1;

	constructor() {
		super("KnightTower");
	}

	/** Shows the teams of a master, or lets the player choose one. */
	enterKnightTower(master?: number): void {
		openView(ViewModule.KNIGHT_TOWER_VIEW, master);
	}
}
