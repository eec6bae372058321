/*
 * Builds the pop-up for automatic sailing: a switch and a downwind check box above the same Cargo
 * panel as the harbour page uses.
 */
import { Group } from "#engine/Group";
import { CheckBox, Switch } from "#look/fields";
import { LEFT } from "#look/places";
import { BodyText, NoteText } from "#look/texts";
import { Popup } from "#look/windows";
import { AutoSeaTradeView } from "#modules/sea_trade/AutoSeaTradeView";
import { DOWNWIND_PRICE } from "#rules/seaTradeRules";
import { Cargo } from "./cargo";

/**
 * The label takes its price from DOWNWIND_PRICE and so follows the rule. Cargo hands marksSlot on
 * to CargoPanel.
 */
export default (
	<AutoSeaTradeView name="AutoSeaTradeUI">
		<Popup title="#7008#" width={1040}>
			<Group name="switches" size={[964, 56]}>
				<BodyText text="#7008#" x={-470} anchor={LEFT} />
				<Switch name="switch" x={-326} />
				<CheckBox
					name="downwind"
					text={`顺风出航（每次${DOWNWIND_PRICE}元宝）`}
					size={[300, 52]}
					x={266}
				/>
			</Group>
			<Cargo marksSlot={false} />
			<NoteText
				text="开启并选定货物或载货量后，每次登录将自动出航一次。"
				fontSize={20}
			/>
		</Popup>
	</AutoSeaTradeView>
);
