import { GoodsItem } from "#core/common/GoodsItem";
import { GoodsRow } from "#core/common/GoodsRow";
import { Countdown } from "#core/look/Countdown";
import { Layout } from "#engine/Layout";
import { GiltButton } from "#look/buttons";
import { colors, SceneText } from "#look/texts";
import { Popup } from "#look/windows";
import { RewardDialogView } from "#modules/reward_dialog/RewardDialogView";

const goods = (
	<GoodsItem size={[84, 84]}>
		<SceneText name="name" fontSize={17} y={-56} />
	</GoodsItem>
);

export default (
	<RewardDialogView name="RewardDialogUI">
		<Popup>
			<Countdown name="note" fontSize={22} color={colors.body} />
			<GoodsRow
				name="rewards"
				cell={goods}
				size={[560, 120]}
				with={[<Layout align="center" valign="top" gap={40} />]}
			/>
			<GiltButton name="btnDraw" text="领取" />
		</Popup>
	</RewardDialogView>
);
