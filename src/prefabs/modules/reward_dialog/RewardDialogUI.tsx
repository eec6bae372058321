import { GoodsRow } from "#core/common/GoodsRow";
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { Layout } from "#engine/Layout";
import { GiltButton } from "#look/buttons";
import { Popup } from "#look/windows";
import { RewardDialogView } from "#modules/reward_dialog/RewardDialogView";
import { namedGoods } from "./namedGoods";

export default (
	<RewardDialogView name="RewardDialogUI">
		<Popup>
			<Countdown name="note" fontSize={22} color={colors.body} />
			<GoodsRow
				name="rewards"
				cell={namedGoods}
				size={[560, 120]}
				with={[<Layout align="center" valign="top" gap={40} />]}
			/>
			<GiltButton name="btnDraw" text="领取" />
		</Popup>
	</RewardDialogView>
);
