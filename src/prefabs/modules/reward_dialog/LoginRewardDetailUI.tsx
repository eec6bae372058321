import { GoodsRow } from "#core/common/GoodsRow";
import { Layout } from "#engine/Layout";
import { Popup } from "#look/windows";
import { LoginRewardDetailUI } from "#modules/reward_dialog/LoginRewardDetailUI";
import { namedGoods } from "./namedGoods";

export default (
	<LoginRewardDetailUI name="LoginRewardDetailUI">
		<Popup>
			<GoodsRow
				name="rewards"
				cell={namedGoods}
				size={[560, 120]}
				with={[<Layout align="center" valign="top" gap={40} />]}
			/>
		</Popup>
	</LoginRewardDetailUI>
);
