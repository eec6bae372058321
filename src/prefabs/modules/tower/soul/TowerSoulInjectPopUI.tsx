/*
 * Lays out a popup for entering an amount: the goods in stock, a number field with minus, plus and
 * maximum buttons, a line for the cost and the confirm row.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Group } from "#engine/Group";
import { PatinaButton, RoundButton } from "#look/buttons";
import { EditField } from "#look/fields";
import { BodyText } from "#look/texts";
import { Popup } from "#look/windows";
import { TowerSoulInjectPopView } from "#modules/tower/soul/TowerSoulInjectPopView";

/**
 * The field spans x -158 to 42, and the minus and plus buttons sit 40 beyond its ends. Eight
 * digits cap the entry at 99999999, whatever the stock is.
 */
export default (
	<TowerSoulInjectPopView name="TowerSoulInjectPopUI">
		<Popup title="#2463#">
			<GoodsItem name="stock" size={[98, 98]} />
			<Group name="amount" size={[564, 52]}>
				<RoundButton name="delBtn" frame="round_minus" x={-198} />
				<EditField
					name="editbox"
					size={[200, 48]}
					x={-58}
					align="center"
					isNumber
					maxLength={8}
					placeholder="#669#"
				/>
				<RoundButton name="addBtn" frame="round_plus" x={82} />
				<PatinaButton name="maxBtn" text="#2071#" size={[100, 40]} x={180} />
			</Group>
			<Group name="cost" size={[564, 30]}>
				<BodyText name="lbTip" />
			</Group>
			<ConfirmRow name="buttons" confirmText="#3543#" cancelText="#3544#" />
		</Popup>
	</TowerSoulInjectPopView>
);
