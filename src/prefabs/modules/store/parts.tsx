/*
 * Holds the pieces that the store's dialogs and tabs share: the goods detail, the quantity box,
 * the strip of choices and the dialog content built around that strip. In Detail, Quantity and
 * Choices the caller's props come after the defaults but before "with", so a caller can move,
 * resize or rename the piece, yet can't replace its attached components. Detail is anchored at its
 * top edge with height 0 and hugs its content, so it grows downwards from y 285.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { colors } from "#core/look/colors";
import { FactRows } from "#core/look/FactRows";
import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { PortraitCell } from "#core/look/PortraitCell";
import { BoundList } from "#engine/BoundList";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { PatinaButton } from "#look/buttons";
import { Stand, SunkFact } from "#look/facts";
import { NumberField } from "#look/fields";
import { LEFT } from "#look/places";
import { BodyText, ValueText } from "#look/texts";
import { SectionTitle } from "#look/windows";
import { ChoiceBoxView } from "#modules/store/ChoiceBoxView";
import { ChoiceCard } from "#modules/store/ChoiceCard";
import { ChoiceStrip } from "#modules/store/ChoiceStrip";
import { GoodsDetail } from "#modules/store/GoodsDetail";
import { QuantityBox } from "#modules/store/QuantityBox";
import { CARD_WIDTH } from "../equipment/card";

/** Goods on a stand of that height, for the top of a tab's right panel. */
export const Detail = ({
	stand = 236,
	...props
}: NodeProps & { stand?: number }) => (
	<GoodsDetail
		size={[CARD_WIDTH, 0]}
		anchor={[0.5, 1]}
		y={285}
		active={false}
		{...props}
		with={[<Layout direction="column" hug="height" gap={10} />]}
	>
		<Stand cloth="goods" size={[CARD_WIDTH, stand]}>
			<ItemCell name="cell" size={[stand / 2, stand / 2]} y={22} />
			<ValueText
				name="name"
				fontSize={26}
				outline={3}
				room={330}
				y={30 - stand / 2}
			/>
		</Stand>
		<FactRows
			name="facts"
			with={[<Layout direction="column" hug="both" gap={4} />]}
		>
			{[0, 1].map(() => (
				<SunkFact size={[CARD_WIDTH, 36]} />
			))}
		</FactRows>
		<Layout name="about" direction="column" hug="both" gap={4}>
			<SectionTitle title="说明" size={[CARD_WIDTH, 34]} />
			<RichText
				name="desc"
				fontSize={20}
				color={colors.body}
				maxWidth={CARD_WIDTH - 16}
			/>
		</Layout>
	</GoodsDetail>
);

/**
 * The name hangs on the cell, so it starts at -212 + 70 = -142, which is also the left edge of the
 * picker: -2 - 140. Move or resize one and the other needs the same shift.
 */
export const Quantity = (props: NodeProps) => (
	<QuantityBox
		name="quantity"
		size={[560, 130]}
		{...props}
		with={[<Frame frame="well" />]}
	>
		<GoodsItem name="cell" size={[98, 98]} x={-212}>
			<ValueText name="name" fontSize={24} anchor={LEFT} x={70} y={30} />
		</GoodsItem>
		<NumberField name="picker" size={[280, 48]} x={-2} y={-24} />
		<PatinaButton name="max" text="#2071#" size={[100, 40]} x={208} y={-24} />
	</QuantityBox>
);

/**
 * The goods cell and the portrait fill the same square, so one card serves both kinds of choice
 * but has room for only one of them at a time. The width comes from ChoiceStrip, which keeps card
 * and strip in step.
 */
const card = (
	<ChoiceCard size={[ChoiceStrip.CARD_WIDTH, 230]}>
		<ItemCell name="cell" size={[120, 120]} y={38} />
		<PortraitCell name="face" size={[120, 120]} y={38} />
		<ValueText name="name" room={170} y={-46} />
		<Frame name="mark" frame="radio" y={-86} />
	</ChoiceCard>
);

/**
 * Scrolls sideways only. The default height of 240 leaves 10 over the card's 230, so a caller that
 * sets its own size has to keep at least the card's height.
 */
export const Choices = (props: NodeProps) => (
	<BoundList
		name="choices"
		row={card}
		horizontal
		vertical={false}
		gap={12}
		size={[600, 240]}
		{...props}
		with={[<ChoiceStrip />]}
	/>
);

/** The content of the dialog for any box with a choice. */
export const ChoiceBox = (props: NodeProps) => (
	<ChoiceBoxView size={[620, 312]} {...props}>
		<BodyText name="desc" room={600} y={138} />
		<Stand cloth="goods" size={[614, 264]} y={-26} />
		<Choices y={-26} />
	</ChoiceBoxView>
);
