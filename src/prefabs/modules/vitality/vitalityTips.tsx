/*
 * Wraps one empty paragraph in a popup; its text is left to be set by name.
 */
import { Paragraph } from "#look/rules";
import { Popup } from "#look/windows";
import { VitailtyTips } from "#modules/vitality/VitailtyTips";

export default (
	<VitailtyTips name="vitalityTips">
		<Popup title="活跃度">
			<Paragraph name="text" maxWidth={564} />
		</Popup>
	</VitailtyTips>
);
