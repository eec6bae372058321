/*
 * Lists the generals who can fill one position and sends the chosen one to the server. The choice
 * lives only in the list's selectedIndex, which the rows and the confirm button read through
 * chosen. When the generals change, the candidates are worked out again and the chosen one is
 * found by id. Confirming closes the view without waiting for the answer.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { PopView } from "#core/view/PopView";
import { onGeneralsChange } from "#core/view/subscriptions";
import { BoundList } from "#engine/BoundList";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { GeneralAppointStageChooseGeneralAvatarView as Avatar } from "./GeneralAppointStageChooseGeneralAvatarView";

/** Most lines of heads that are seen at once. */
const MOST_LINES = 3;
/**
 * Height of one line of heads, from which init works out the height of the list.
 */
const LINE_HEIGHT = 150;

/** Chooses the general for a free position of the stage. */
export class GeneralAppointStageChooseGeneralView extends PopView {
	override init(type: number, pos: number): void {
		const body = this.node.need("bg/body");
		let generals = candidates(type);
		const list = body.part("list", BoundList).of(Avatar);
		const buttons = body.part("buttons", ConfirmRow);
		// Reads both variables at each call, so it follows when generals is replaced. It gives
		// undefined while the index points at no row.
		const chosen = () => generals[list.selectedIndex];
		// With four columns, for example, 5 generals need 2 lines and a height of 300, while 13
		// need 4 lines but are held to 3, which is 450.
		list.node.height =
			LINE_HEIGHT *
			Math.min(MOST_LINES, Math.ceil(generals.length / list.columns));
		list.onRow((node, general) => {
			const avatar = node.ensure(Avatar);
			avatar.setData(general);
			avatar.isChosen = general === chosen();
		});
		// The redraw runs onRow again, which moves the mark from the former choice to the new one.
		list.onSelect(() => {
			list.redraw();
			buttons.confirm.isReady = true;
		});
		list.setData(generals);
		onGeneralsChange(this, () => {
			// The id must be read before generals is replaced, because the index still belongs to
			// the old array.
			const id = chosen()?.id;
			generals = candidates(type);
			// If the chosen general is no longer a candidate, this gives -1, chosen gives
			// undefined, and confirming sends nothing.
			list.selectedIndex = generals.findIndex((general) => general.id === id);
			list.setData(generals);
		});
		this.node.need("empty").active = !generals.length;
		buttons.confirm.isReady = false;
		buttons.onConfirm(() => {
			const general_id = chosen()?.id;
			if (general_id)
				send(P.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_UP, {
					pos,
					type,
					general_id,
				});
			this.disposeSelf();
		});
	}
}

/** The generals who suit this kind of position and have no part in the stage yet, the best first. */
function candidates(type: number): GeneralData[] {
	const { allGenerals, stage } = app.role.general;
	const busy = [
		...(stage?.base_general_cell ?? []),
		...(stage?.inherit_cell ?? []),
	].map(({ general_id }) => general_id);
	// The filter makes a new array, so sorting it leaves the order of allGenerals alone. Higher
	// quality comes first, and among equals the lower id.
	return allGenerals
		.filter(
			({ id, general_json }) =>
				general_json?.pointType === type && !busy.includes(id),
		)
		.sort((a, b) => b.quality_type - a.quality_type || a.id - b.id);
}

declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_POINT_CHOOSE_GENERAL_VIEW]: GeneralAppointStageChooseGeneralView;
	}
}
