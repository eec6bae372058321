/*
 * Offers three daily login rewards side by side under LoginRewardUI, each card built by one helper
 * from its place number.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { Frame } from "#core/look/Frame";
import { Button } from "#engine/Button";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { PatinaButton } from "#look/buttons";
import { BodyText, ListText } from "#look/texts";
import { Popup } from "#look/windows";
import {
	LoginRateCard,
	LoginRewardUI,
} from "#modules/reward_dialog/LoginRewardUI";

/**
 * The place counts from 1 and goes into both the node name and the chest picture: card(2) gives
 * reward2 with chest_2. A new place needs a picture of that number.
 */
const card = (place: number) => (
	<LoginRateCard
		name={`reward${place}`}
		size={[272, 380]}
		with={[<Frame frame="panel" />]}
	>
		<Button name="btnReward" size={[180, 180]} y={90}>
			<Sprite path={`images/modules/gifts/chest_${place}`} size={[180, 180]} />
		</Button>
		<GoodsLine
			name="goods"
			direction="grid"
			columns={2}
			fontSize={20}
			y={-38}
		/>
		<ListText name="lbGold" y={-98} />
		<PatinaButton name="btnGet" y={-146} />
	</LoginRateCard>
);

/**
 * Three cards of 272 and two gaps of 16 fill the width of 848 exactly.
 */
export default (
	<LoginRewardUI name="LoginRewardUI">
		<Popup title="每日登录" width={924}>
			<BodyText text="每日可任选一档领取一次" />
			<Layout name="layout" size={[848, 380]} align="center" gap={16}>
				{card(1)}
				{card(2)}
				{card(3)}
			</Layout>
		</Popup>
	</LoginRewardUI>
);
