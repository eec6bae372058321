import { Frame } from "#core/look/Frame";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { PatinaButton } from "#look/buttons";
import { NumberField } from "#look/fields";
import { LEFT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { Chip } from "#look/things";
import { PopupWindow } from "#look/windows";
import { Heap } from "#modules/recharge/Heap";
import type { RechargeItem } from "#modules/recharge/RechargeItem";

interface RechargeWindowProps {
	/** The class of the cards. */
	Card: new () => RechargeItem;
	/** Where several of a tier are bought at once, the picture leaves room for their number. */
	counts?: boolean;
}

/** Who pays, and two rows of cards, which the view makes from the one that is here. */
export const RechargeWindow = ({
	Card,
	counts = false,
}: RechargeWindowProps) => (
	<PopupWindow title="充值" size={[1040, 640]}>
		<Group y={218}>
			<NoteText text="充值角色" anchor={LEFT} x={-478} />
			<ValueText name="payer" anchor={LEFT} x={-394} />
			<Chip picture="images/common/icon/res_2" size={[168, 40]} x={398} />
		</Group>
		<Layout
			name="tiers"
			direction="grid"
			align="center"
			size={[964, 482]}
			gap={10}
			y={-52}
		>
			<Card name="tier" size={[233, 236]} with={[<Frame frame="panel" />]}>
				<Heap
					name="icon"
					size={counts ? [112, 80] : [182, 130]}
					y={counts ? 74 : 48}
				/>
				<Layout size={[220, 34]} align="center" gap={10} y={counts ? 18 : -32}>
					<ValueText name="gold" fontSize={24} />
					<NoteText name="name" />
				</Layout>
				<NumberField
					name="count"
					active={counts}
					min={1}
					size={[180, 46]}
					y={-24}
				/>
				<PatinaButton
					name="btnBuy"
					size={[180, counts ? 44 : 52]}
					y={counts ? -86 : -80}
				/>
			</Card>
		</Layout>
	</PopupWindow>
);
