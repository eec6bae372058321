/*
 * Builds the pop-up that asks how many times to exchange: both sides with the rate between them, a
 * number field with a button beside it, a tip and the confirm row.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { PatinaButton } from "#look/buttons";
import { NumberField } from "#look/fields";
import { Arrow } from "#look/marks";
import { BodyText, ListText } from "#look/texts";
import { Popup } from "#look/windows";
import { ExchangeView } from "#modules/secret_businessman/ExchangeView";
import { SideCell } from "./parts";

/**
 * With cells of 98 the owned count lies at 25 - 49 - 35 = -59, within the group's half height of
 * 74.
 */
export default (
	<ExchangeView name="exchange_ui">
		<Popup title="兑换" gap={20}>
			<Group name="sides" size={[560, 148]}>
				<SideCell name="left" size={[98, 98]} x={-130} y={25} />
				<Arrow y={25} />
				<ListText name="rate" y={-9} />
				<SideCell name="right" size={[98, 98]} x={130} y={25} />
			</Group>
			<Layout name="number" hug="both" gap={12}>
				<NumberField name="picker" size={[320, 48]} />
				<PatinaButton name="btn_max" text="#2071#" size={[100, 40]} />
			</Layout>
			<BodyText name="tip" text="请选择兑换数量" />
			<ConfirmRow name="buttons" confirmText="兑换" />
		</Popup>
	</ExchangeView>
);
