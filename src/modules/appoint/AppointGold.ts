/*
 * Fills in the gold tier of the stone-wish panel. A tap on the stand opens a window with the
 * present choice, and the stone picked there comes back as an event and is shown before the server
 * confirms it. Each refresh also redraws the luck bar.
 */
import { AppointType } from "#core/enum/AppointEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { listen } from "#core/view/subscriptions";
import { app } from "#framework/app";
import type { CostInfoData } from "#utils/CostInfoData";
import { openView } from "#utils/ui";
import { StoneWishPanel } from "./StoneWishPanel";

/** The draws for gold. */
export class AppointGold extends StoneWishPanel {
	protected readonly tier = AppointType.BT_GOLD;

	override onLoad(): void {
		super.onLoad();
		this.onWish("stand/sup", () =>
			openView(V.APPOINT_GOLD_CHOOSE_VIEW, this.choice),
		);
		listen(this, EventEnum.ON_APPIONT_GOLD_CHOOSE, (choice) =>
			this.showSent(choice),
		);
	}

	protected get kept(): number {
		return app.role.appoint.goldWishReward;
	}

	protected override refresh(): void {
		super.refresh();
		this.drawLuck(app.role.appoint.goldLuckValue);
	}

	protected wishName({ name }: CostInfoData): string {
		return name;
	}
}
