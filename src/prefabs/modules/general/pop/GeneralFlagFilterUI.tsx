/*
 * Lays out a popup for filtering flags by soldier kind and by attribute, with one toggle group for
 * each.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { ToggleGroup } from "#engine/ToggleGroup";
import { RadioButton } from "#look/fields";
import { Popup, SectionTitle } from "#look/windows";
import { GeneralFlagFilterView } from "#modules/general/equip/GeneralFlagFilterView";

/**
 * Three choices of 176 with two gaps of 4 need 536, which fits the 540 left in a group.
 */
const WIDTH = 564;
/** Any soldiers, then each kind by its id. */
const SOLDIERS = ["#6014#", "#6015#", "#6016#", "#6017#", "#6018#", "#6019#"];

/**
 * Without an argument it gives a blank button, which the view receives as its choice prop.
 */
const choice = (text = "") => <RadioButton text={text} size={[176, 56]} />;

/**
 * The height of 0 is a start value; the grid hugs its content, so six choices give two lines, 116
 * high.
 */
const Choices = (props: NodeProps) => (
	<ToggleGroup
		size={[WIDTH - 24, 0]}
		{...props}
		with={[<Layout direction="grid" columns={3} hug="height" gap={4} />]}
	/>
);

export default (
	<GeneralFlagFilterView name="GeneralFlagFilterUI" choice={choice()}>
		<Popup title="战旗筛选" gap={12}>
			<SectionTitle title="#7280#" size={[WIDTH, 34]} />
			<Choices name="soldiers">{SOLDIERS.map((text) => choice(text))}</Choices>
			<SectionTitle title="#3359#" size={[WIDTH, 34]} />
			<Choices name="attributes">{choice("#20094#")}</Choices>
			<ConfirmRow name="buttons" />
		</Popup>
	</GeneralFlagFilterView>
);
