/*
 * Sells levels of the pass: the player sets a count and sees the levels and rewards it brings
 * before paying.
 */
import { PayButton } from "#core/common/PayButton";
import { Group } from "#engine/Group";
import { NumberField } from "#look/fields";
import { BodyText } from "#look/texts";
import { Popup } from "#look/windows";
import { EmperorEdictBuyLvView } from "#modules/emperor_edict/EmperorEdictBuyLvView";
import { GoodsGrid } from "./goodsGrid";

/**
 * Least and shown rows are both two, so the popup keeps its height while the count changes the
 * rewards.
 */
export default (
	<EmperorEdictBuyLvView name="emperor_edict_buy_lv_ui">
		<Popup title="#7222#">
			<BodyText name="levels" />
			<GoodsGrid
				name="rewards"
				columns={5}
				rows={2}
				leastRows={2}
				align="center"
			/>
			<NumberField name="count" size={[260, 46]} />
			<Group name="foot" size={[200, 96]}>
				<PayButton name="btn_buy" text="购买" y={-18} />
			</Group>
		</Popup>
	</EmperorEdictBuyLvView>
);
