/*
 * Lets a member donate coin or gold to a technology: the card on top, today's sum, then the amount
 * with a button for the maximum.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { colors } from "#core/look/colors";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { PatinaButton } from "#look/buttons";
import { Fact } from "#look/facts";
import { NumberField } from "#look/fields";
import { Popup, Well } from "#look/windows";
import { CropContributeView } from "#modules/crop/CropContributeView";
import { TechCard } from "../parts";

/**
 * The coin and gold icons lie on the same spot and neither is hidden here, so the one not in use
 * has to be switched off. The number field gets no range here, unlike the ones for automatic
 * approval.
 */
export default (
	<CropContributeView name="crops_contribute_ui">
		<Popup title="军团捐献">
			<TechCard />
			<Fact name="contribute_lb" title="今日已捐" width={560} />
			<Well name="amount" size={[560, 76]}>
				<Sprite
					name="coinNode"
					path="images/common/icon/res_1"
					size={[44, 44]}
					x={-226}
				/>
				<Sprite
					name="goldNode"
					path="images/common/icon/res_2"
					size={[44, 44]}
					x={-226}
				/>
				<NumberField name="number" size={[300, 46]} x={-24} />
				<PatinaButton name="max_btn" text="最大" size={[100, 40]} x={208} />
			</Well>
			<RichText name="tip_lb" fontSize={20} color={colors.body} />
			<ConfirmRow name="buttons" />
		</Popup>
	</CropContributeView>
);
