import { colors } from "#core/look/colors";
import { RichText } from "#engine/RichText";
import { Popup } from "#look/windows";
import { VitailtyTips } from "#modules/vitality/VitailtyTips";

export default (
	<VitailtyTips name="vitalityTips">
		<Popup title="活跃度">
			<RichText
				name="text"
				fontSize={22}
				lineHeight={38}
				color={colors.body}
				maxWidth={564}
			/>
		</Popup>
	</VitailtyTips>
);
