/*
 * Sets the general as he is on the position beside what he returns to, and asks the server to
 * remove him on confirmation. Both heads share his name and picture, while quality and level
 * differ by side. The view closes on confirmation, or when the server reports that this same
 * position was vacated.
 */
import type { StagePosition } from "#cache/general/stage";
import { GeneralHead } from "#core/common/GeneralHead";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { colors } from "#core/look/colors";
import { PopView } from "#core/view/PopView";
import { onGeneralsChange, receive } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";

/** Shows what a general returns to, and asks whether he shall leave his position. */
export class GeneralAppointStageDownGeneralView extends PopView {
	override init(position: StagePosition): void {
		const { type, pos, general_id, old_general_id, old_level } = position;
		const body = this.node.need("bg/body");
		const drawSides = () => {
			// The defaults let both sides be drawn even when the general is not found.
			const {
				name = "",
				generalIconFile = "",
				level = 0,
			} = app.role.general.getGeneralById(general_id) ?? {};
			// The id serves to look up the quality in the static data, and the level is paired
			// with it: the present one for "now", the one kept in the position for "after".
			for (const [side, id, shownLevel] of [
				["now", general_id, level],
				["after", old_general_id, old_level],
			] as const) {
				const row = app.staticData.general.findItem(id);
				// A side whose id has no static row is left as it stands.
				if (!row) continue;
				const head = body.part(`sides/${side}`, GeneralHead);
				head.show({ name, generalIconFile, quality_type: row.qualityType });
				head.node.part("lv", Label).text = `Lv${shownLevel}`;
			}
		};
		// The level of the "now" side is read afresh at each change, while the ids and old_level
		// stay as they were when the view opened.
		onGeneralsChange(this, drawSides);
		receive(this, P.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN, (left) => {
			// Both fields must match, because pos is counted within a type and the answer may
			// concern another position.
			if (left.pos_type === type && left.pos === pos) this.disposeSelf();
		});
		drawSides();
		body.part("tip", RichText).text =
			lang("generalAppoint.downGeneral.tip1") +
			StringUtil.rich(lang("generalAppoint.downGeneral.tip2"), colors.gain) +
			lang("generalAppoint.downGeneral.tip3");
		body.part("buttons", ConfirmRow).onConfirm(() => {
			send(P.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN, {
				type,
				pos,
			});
			this.disposeSelf();
		});
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_POINT_DOWN_GENERAL_VIEW]: GeneralAppointStageDownGeneralView;
	}
}
