import type { MinGamePayData } from "#core/mini_game/MinGameBase";
import { MinGameCtl } from "#core/mini_game/MinGameCtl";
import { app } from "#framework/app";
import { RechargeItem } from "./RechargeItem";

/** One tier of gold, bought through the mini-game's host. */
export class RechargeMingameItem extends RechargeItem<MinGamePayData> {
	protected override buy({ num, productId }: MinGamePayData): void {
		MinGameCtl.instance.doMinPay(num, productId, 0, app.server.ident);
	}
}
