/*
 * Offers two lists of generals and asks the server to swap the equipment of the two selected ones.
 * `init` preselects a different general on each side, and `exchange` reads both selections at the
 * tap.
 */
import type { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { Button } from "#engine/Button";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { GeneralListUI } from "#modules/general/list/GeneralListUI";
import { spend } from "#utils/spend";
import { warn } from "#utils/ui";

/** Lets two generals exchange all that they wear. */
export class GeneralExchangePopView extends PopView {
	/** Takes the general who stands on the left. */
	override init(generalId = -1): void {
		const ids = app.role.general.allGenerals.map(({ id }) => id);
		// An unknown id, such as the default -1, falls back to the first general. With ids 5, 7
		// and 9, asking for 7 gives 7 on the left and 5 on the right.
		const [left = 0] = ids.includes(generalId) ? [generalId] : ids;
		this.left.scrollGeneralId = left;
		// With a single general nobody remains for the right side, which gets 0.
		this.right.scrollGeneralId = ids.find((id) => id !== left) ?? 0;
	}

	override onLoad(): void {
		this.node.part("bg/btnExchange", Button).onClick(() => this.exchange());
	}

	private get left(): GeneralListUI {
		return this.node.part("bg/nodeLeftList", GeneralListUI);
	}

	private get right(): GeneralListUI {
		return this.node.part("bg/nodeRightList", GeneralListUI);
	}

	private exchange(): void {
		const left = this.left.selected?.id;
		const right = this.right.selected?.id;
		// Both sides list the generals independently, so the same one can be selected twice; that
		// is refused before anything is sent.
		if (!left || !right || left === right) {
			warn("请选择两名不同的武将");
			return;
		}
		// The toggle travels as 1 or 0.
		const exchange = {
			exchangeGeneralId1: left,
			exchangeGeneralId2: right,
			exchangeFlag: Number(this.node.part("bg/togFlag", Toggle).isOn),
		};
		spend(() => ({
			target: `an exchange of ${left} and ${right}`,
			run: () => app.role.equipment.askExchange(exchange),
		}));
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_EXCHANGE_VIEW]: GeneralExchangePopView;
	}
}
