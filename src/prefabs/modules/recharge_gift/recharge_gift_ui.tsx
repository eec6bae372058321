/*
 * Lays out the first recharge gift under RechargeGiftView: a general on the left, two reward tiers
 * on the right and two buttons below them.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { ConfirmSide } from "#core/look/ConfirmSide";
import { colors } from "#core/look/colors";
import { Seal } from "#core/look/Seal";
import { RichText } from "#engine/RichText";
import { Bar } from "#look/bars";
import { GiltButton, PatinaButton } from "#look/buttons";
import { NamedGoodsRow } from "#look/goods";
import { LEFT } from "#look/places";
import { Panel, PopupWindow } from "#look/windows";
import { RechargeGiftView } from "#modules/recharge_gift/RechargeGiftView";

/**
 * The middle of the right half as a plain number, not an anchor like LEFT. The tiers are centred
 * on it and the buttons stand 140 to either side, at 32 and 312.
 */
const RIGHT = 172;

/**
 * Starts hidden, and its children have the same names in both tiers, so look them up through the
 * tier's own node. In the top line the seal covers 64 to 116 and the bar 132 to 312, so a long
 * title must end before 64.
 */
const Tier = ({ name, y }: { name: string; y: number }) => (
	<Panel name={name} size={[660, 186]} x={RIGHT} y={y} active={false}>
		<RichText
			name="title"
			fontSize={22}
			color={colors.title}
			x={-310}
			y={62}
			anchor={LEFT}
		/>
		<Bar name="paid" text="" size={[180, 24]} x={222} y={62} />
		<NamedGoodsRow name="goods" size={[600, 112]} y={-24} />
		<Seal
			name="finish_icon"
			text="已领"
			stamped
			size={[52, 52]}
			x={90}
			y={62}
		/>
	</Panel>
);

/**
 * Tiers of 186 placed 196 apart leave a gap of 10. ConfirmSide finds its neighbour by the name
 * recharge_btn.
 */
export default (
	<RechargeGiftView name="recharge_gift_ui">
		<PopupWindow title="首充豪礼" size={[1080, 590]}>
			<GeneralPortrait name="general" size={[330, 474]} x={-337} y={-27} />
			<Tier name="tier0" y={117} />
			<Tier name="tier1" y={-79} />
			<PatinaButton
				name="recharge_btn"
				text="前往充值"
				x={RIGHT - 140}
				y={-230}
			/>
			<GiltButton
				name="reward_btn"
				text="#7257#"
				x={RIGHT + 140}
				y={-230}
				with={[<ConfirmSide beside="recharge_btn" />]}
			/>
		</PopupWindow>
	</RechargeGiftView>
);
