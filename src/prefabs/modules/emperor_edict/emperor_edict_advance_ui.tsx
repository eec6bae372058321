/*
 * Offers the advanced pass: a portrait at the left, and at the right the rewards with the button
 * to buy it.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { GiltButton } from "#look/buttons";
import { BodyText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { EmperorEdictAdvanceView } from "#modules/emperor_edict/EmperorEdictAdvanceView";
import { GoodsGrid } from "./goodsGrid";

/**
 * The portrait ends at x -157; the rest shares the centre 177 to stay beside it.
 */
export default (
	<EmperorEdictAdvanceView name="emperor_edict_advance_ui">
		<PopupWindow title="战令进阶" size={[1070, 590]}>
			<GeneralPortrait head="caocao.png" size={[340, 474]} x={-327} y={-27} />
			<BodyText
				text="进阶后可领取全部高级奖励，已达成的等级也能补领"
				x={177}
				y={194}
			/>
			<GoodsGrid name="rewards" columns={6} rows={3} x={177} y={-6} />
			<GiltButton name="btn_buy" size={[240, 60]} x={177} y={-232} />
		</PopupWindow>
	</EmperorEdictAdvanceView>
);
