/*
 * Asks for confirmation of a senior feast, stacking the question, its costs, a check box and the
 * confirm buttons in a popup. Question and costs share a width of 564 so that their edges agree.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { CheckBox } from "#look/fields";
import { BodyText } from "#look/texts";
import { Popup } from "#look/windows";
import { GeneralFeastTips } from "#modules/general/feast/GeneralFeastTips";
import { SeniorCosts } from "./costs";

export default (
	<GeneralFeastTips name="GeneralFeastTips">
		<Popup title="高级宴请" gap={12}>
			<BodyText name="question" room={564} />
			<SeniorCosts width={564} />
			<CheckBox name="toggle" text="#2814#" size={[136, 40]} />
			<ConfirmRow name="buttons" />
		</Popup>
	</GeneralFeastTips>
);
