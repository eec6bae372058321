import { GoodsItem } from "#core/common/GoodsItem";
import { GoodsRow } from "#core/common/GoodsRow";
import { Align } from "#engine/Align";
import { Layout } from "#engine/Layout";
import { GiltButton } from "#look/buttons";
import { BodyText, SceneText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { RewardDialogView } from "#modules/reward_dialog/RewardDialogView";

const goods = (
	<GoodsItem size={[84, 84]}>
		<SceneText name="name" fontSize={17} y={-56} />
	</GoodsItem>
);

export default (
	<RewardDialogView name="RewardDialogUI">
		<PopupWindow size={[640, 420]}>
			<BodyText name="note" y={100} />
			<GoodsRow
				name="rewards"
				cell={goods}
				size={[560, 84]}
				y={14}
				with={[<Layout align="center" gap={40} />]}
			/>
			<GiltButton
				name="btnDraw"
				text="领取"
				with={[<Align bottom={28} middleX={0} />]}
			/>
		</PopupWindow>
	</RewardDialogView>
);
