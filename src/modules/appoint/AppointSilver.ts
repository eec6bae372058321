/*
 * Fills in the silver tier. The arrows step round its list of wishes, and each step sends the new
 * wish and shows it at once. A wish is named by the effect of its stone, not by the name of the
 * goods.
 */
import { AppointType } from "#core/enum/AppointEnum";
import { app } from "#framework/app";
import { WISH_STONES } from "#rules/drawRules";
import type { CostInfoData } from "#utils/CostInfoData";
import { StoneWishPanel } from "./StoneWishPanel";

/** The draws for silver; arrows step through its wishes. */
export class AppointSilver extends StoneWishPanel {
	protected readonly tier = AppointType.BT_SILVER;

	override onLoad(): void {
		super.onLoad();
		this.onWish("stand/left", () => this.step(-1));
		this.onWish("stand/right", () => this.step(1));
	}

	protected get kept(): number {
		return app.role.appoint.wishReward;
	}

	protected wishName({ ident }: CostInfoData): string {
		const { attrStone, types } = app.staticData;
		return (
			types.getEffectTypeDisplay(
				attrStone.getItemById(ident)?.effectType ?? 0,
			) ?? ""
		);
	}

	private step(by: number): void {
		const { length } = WISH_STONES[this.tier];
		// Adding the length keeps the remainder from going negative: with three wishes, a step
		// left from 0 gives (0 - 1 + 3) % 3 = 2, and a step right from 2 gives 0.
		const choice = (this.choice + by + length) % length;
		app.role.appoint.appointRewardTypeReq(this.tier, choice);
		this.showSent(choice);
	}
}
