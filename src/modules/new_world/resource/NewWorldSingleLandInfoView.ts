/*
 * Shows the yield of the small land and how many occupy it. Both answers, to the question and to
 * the taking of the land, carry a total that redraws the window.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { receive } from "#core/view/subscriptions";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { askForHeld, LandWindow } from "./LandWindow";
import { occupierText } from "./lands";

/** The small land, on which there is room for everybody. */
export class NewWorldSingleLandInfoView extends LandWindow {
	override onLoad(): void {
		receive(this, P.S_2_C_NEWWORLD_SINGLE_MINE_INFO, ({ total_num }) =>
			this.draw(total_num),
		);
		receive(this, P.S_2_C_NEWWORLD_OCCUPY_SINGLE_MINE, ({ total_num }) =>
			this.draw(total_num),
		);
		// Fills the window before the answer is there; 0 leaves the occupier text empty.
		this.draw(0);
		this.ask();
	}

	protected ask(): void {
		send(P.C_2_S_NEWWORLD_SINGLE_MINE_INFO, this.land);
	}

	protected occupy(): void {
		// Should the outcome stay in doubt, askForHeld finds out what the role holds.
		send(P.C_2_S_NEWWORLD_OCCUPY_SINGLE_MINE, {})?.ifInDoubt(askForHeld);
	}

	private draw(occupiers: number): void {
		// Without a holding the end time is 0.
		this.drawYield(1, app.role.newWorld.personalRes?.end_time ?? 0);
		this.node.part("bg/occupiers", RichText).text =
			occupiers > 0 ? occupierText(occupiers) : "";
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.NEW_WORLD_SINGLE_LAND_INFO_VIEW]: NewWorldSingleLandInfoView;
	}
}
