import { isClosed } from "#core/config/closedScreens";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { SUPREMACY_FUNTION_TYPE } from "#core/enum/SupremacyEnum";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { app } from "#framework/app";
import { openTab } from "#utils/ui";

/** The ways from a battlefield to the generals and to the lord's strategy. */
export class ArmyShortcuts extends Component {
	/** The strategy waits for the server's stage that opens it. */
	isGated = false;

	override onLoad(): void {
		this.node
			.part("btn_general", Button)
			.onClick(() => openTab(MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL));
		const strategy = this.node.part("btn_strategy", Button);
		strategy.node.active = !isClosed(MOUDLE_TYPE.MODULE_STRATEGY_SIMPLE);
		strategy.onClick(() => {
			if (
				this.isGated &&
				!app.role.supremacy.isFunctionOpen(
					SUPREMACY_FUNTION_TYPE.MAIN_CITY_LEVEL,
				)
			)
				return;
			openTab(MOUDLE_TYPE.MODULE_STRATEGY_SIMPLE);
		});
	}
}
