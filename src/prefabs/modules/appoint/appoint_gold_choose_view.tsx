/*
 * Lays out the pop-up that picks the kind of gem to wish for, around choices shared with the
 * store, so a change to those shows here too.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { BodyText } from "#look/texts";
import { Popup } from "#look/windows";
import { AppointGoldChooseView } from "#modules/appoint/AppointGoldChooseView";
import { Choices } from "../store/parts";

export default (
	<AppointGoldChooseView name="appoint_gold_choose_view">
		<Popup title="心愿宝石" width={680}>
			<BodyText text="元宝委任将产出所选种类的宝石" />
			<Choices />
			<ConfirmRow name="buttons" />
		</Popup>
	</AppointGoldChooseView>
);
