/*
 * Builds the popup for choosing a soul seal, with two sections stacked in a column: usable and
 * others. Both use the same section component and the same cell template, so a change to the cell
 * shows in both. Each section carries its own list and its own empty text.
 */
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { ShortList } from "#core/look/ShortList";
import { Button } from "#engine/Button";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { PatinaButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Popup, SectionTitle } from "#look/windows";
import { OrangeGeneralChooseSkillCell } from "#modules/general/soul_seal/OrangeGeneralChooseSkillCell";
import { OrangeGeneralChooseSkillView } from "#modules/general/soul_seal/OrangeGeneralChooseSkillView";
import { SoldierTypes } from "./parts";

/**
 * Two cells of 432 and a gap of 6 take 870, which leaves 14 beside them for the scroll bar. The
 * popup adds 76 around this.
 */
const WIDTH = 884;

/**
 * The button and the "more" sign both end at x 202 in the lower right corner, so they overlap if
 * shown together.
 */
const cell = (
	<OrangeGeneralChooseSkillCell
		size={[432, 104]}
		with={[<Frame frame="row" />, <Button />]}
	>
		<ItemCell name="cell" size={[84, 84]} x={-162}>
			<ValueText
				name="name"
				fontSize={24}
				room={190}
				anchor={LEFT}
				x={56}
				y={24}
			/>
		</ItemCell>
		<SoldierTypes anchor={LEFT} x={-106} y={-20} />
		<NoteText name="wearer" fontSize={20} anchor={RIGHT} x={200} y={26} />
		<NoteText
			name="warning"
			color={colors.shortage}
			anchor={LEFT}
			x={-20}
			y={-20}
		/>
		<PatinaButton
			name="btnUnEquip"
			text="#20125#"
			size={[100, 40]}
			x={152}
			y={-18}
		/>
		<Frame name="more" frame="round_next" size={[36, 36]} x={184} y={-20} />
	</OrangeGeneralChooseSkillCell>
);

/**
 * The step of 110 is the cell's height of 104 plus the gap of 6, so it must change with either.
 * The list starts with height 0 and mostRows caps it at two rows.
 */
const Section = ({ title, ...props }: NodeProps & { title: string }) => (
	<Layout direction="column" hug="both" gap={6} {...props}>
		<SectionTitle title={title} size={[WIDTH, 34]} />
		<ShortList
			name="list"
			row={cell}
			columns={2}
			gap={6}
			step={110}
			mostRows={2}
			size={[WIDTH, 0]}
		>
			<ScrollBar />
		</ShortList>
		<EmptyState name="empty" text="没有适合该武将的魂印" size={[WIDTH, 140]} />
	</Layout>
);

export default (
	<OrangeGeneralChooseSkillView name="OrangeGeneralChooseSkillUI">
		<Popup title="#20114#" width={WIDTH + 76} gap={6}>
			<Section name="usable" title="#20144#" />
			<Section name="others" title="#20145#" />
		</Popup>
	</OrangeGeneralChooseSkillView>
);
