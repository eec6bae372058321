/*
 * Shows a reward popup under RewardDialogView: a countdown note, a row of rewards and a draw
 * button, stacked in that order without positions of their own.
 */
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { GiltButton } from "#look/buttons";
import { NamedGoodsRow } from "#look/goods";
import { Popup } from "#look/windows";
import { RewardDialogView } from "#modules/reward_dialog/RewardDialogView";

export default (
	<RewardDialogView name="RewardDialogUI">
		<Popup>
			<Countdown name="note" fontSize={22} color={colors.body} />
			<NamedGoodsRow name="rewards" size={[560, 120]} />
			<GiltButton name="btnDraw" text="领取" />
		</Popup>
	</RewardDialogView>
);
