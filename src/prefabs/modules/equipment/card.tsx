/*
 * Builds the item details card that screens place in their own panels. Fixed-width parts are
 * stacked in a column by a Layout, so leaving parts out in compact form closes the space instead
 * of leaving a hole. The named groups and rows are placeholders with little text of their own,
 * under an EquipmentCard on the root.
 */
import { SYNTHESIS_TYPE } from "#core/enum/ItemEnum";
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { ItemCell } from "#core/look/ItemCell";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import type { Fields, NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { Toggle } from "#engine/Toggle";
import { PatinaButton } from "#look/buttons";
import { tick } from "#look/fields";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { SectionTitle, Well } from "#look/windows";
import { EquipmentCard } from "#modules/equipment/EquipmentCard";
import { EquipmentCell } from "#modules/equipment/EquipmentCell";
import { EquipmentLock } from "#modules/equipment/EquipmentLock";

/**
 * Full width of the head, the text rows and the groups below. The right-hand cells are placed to
 * end on its edge: the third stamp is centred at 3 * 76 - 80 = 148 and is 68 wide, so it reaches
 * 182.
 */
export const CARD_WIDTH = 364;
/**
 * Positions count from the centre, so this is the left edge, -182, and -EDGE is the right one.
 */
const EDGE = -CARD_WIDTH / 2;
/**
 * Comes to -72: the 98 wide cell ends at -84, which leaves 12 before the text. The name has room
 * for 250 and so stops at 178, just inside the card.
 */
const BESIDE_CELL = EDGE + 110;
/**
 * The height also sets that of the rates group. Centres 104 apart leave 8 between boxes, and the
 * last one, at 134, ends at 182 on the card's edge.
 */
const RATE_SIZE = [96, 64] as const;
/** Names what a row of cells beside it comes from. */
const rowName = { fontSize: 20, anchor: LEFT, x: EDGE + 12 };

/**
 * One element made when the module loads and used in every Card, so nothing in it can depend on
 * the card's props.
 */
const head = (
	<Group name="head" size={[CARD_WIDTH, 108]}>
		<EquipmentCell name="cell" size={[98, 98]} x={EDGE + 49} />
		<ValueText
			name="name"
			fontSize={24}
			room={250}
			anchor={LEFT}
			x={BESIDE_CELL}
			y={38}
		/>
		<RichText
			name="wearer"
			fontSize={18}
			color={colors.quiet}
			anchor={LEFT}
			x={BESIDE_CELL}
			y={9}
		/>
		<PatinaButton
			name="btnShare"
			text="#53#"
			size={[72, 38]}
			x={BESIDE_CELL + 36}
			y={-28}
		/>
		<EquipmentLock name="lock" x={BESIDE_CELL + 124} y={-28}>
			<PatinaButton name="btnLock" size={[88, 38]} />
			<Countdown name="lbTime" fontSize={17} anchor={LEFT} x={50} />
		</EquipmentLock>
	</Group>
);

/**
 * Makes count rows with the same inner names, title and value. The rows themselves have no name,
 * so they differ by their order alone.
 */
const Lines = ({ name, count }: { name: string; count: number }) => (
	<Layout name={name} direction="column" hug="both" gap={4}>
		{Array.from({ length: count }, () => (
			<Well size={[CARD_WIDTH, 34]}>
				<NoteText name="title" fontSize={20} anchor={LEFT} x={EDGE + 12} />
				<RichText
					name="value"
					fontSize={20}
					color={colors.title}
					anchor={RIGHT}
					x={-EDGE - 12}
				/>
			</Well>
		))}
	</Layout>
);

const Rate = ({
	type,
	title,
	ticks,
	x,
}: {
	/**
	 * Becomes the node's name as a string, so the types within one group must differ.
	 */
	type: number;
	title: string;
	/**
	 * Adds the Toggle and its tick mark together, and moves both texts 18 to the right to make
	 * room for the mark at -34.
	 */
	ticks: boolean;
	x: number;
}) => (
	<Well
		name={String(type)}
		size={RATE_SIZE}
		x={x}
		with={ticks ? [<Toggle />] : []}
	>
		<NoteText text={title} x={ticks ? 18 : 0} y={14} />
		<ValueText name="value" color={colors.good} x={ticks ? 18 : 0} y={-13} />
		{ticks && tick({ x: -34 })}
		<Flash name="effect_node" sample={10} scale={0.6} />
	</Well>
);

/**
 * Other props are spread after the default name and size and can replace them. The Layout in with
 * comes after the spread, so a with from the caller is lost.
 */
interface CardProps extends NodeProps, Fields<EquipmentCard> {
	/** The rates have check boxes. */
	ticks?: boolean;
	/** Leaves out the title and the description. */
	compact?: boolean;
}

/** An item's details, as high as they are. */
export const Card = ({
	ticks = false,
	compact = false,
	...props
}: CardProps) => (
	<EquipmentCard
		name="card"
		size={[CARD_WIDTH, 0]}
		{...props}
		with={[<Layout direction="column" hug="height" gap={compact ? 4 : 10} />]}
	>
		{head}
		{!compact && <SectionTitle title="#59#" size={[CARD_WIDTH, 34]} />}
		<Lines name="attr_list" count={3} />
		<Group name="rates" size={[CARD_WIDTH, RATE_SIZE[1]]}>
			<NoteText text="宝石" {...rowName} />
			<Rate type={SYNTHESIS_TYPE.CRIT} title="#49#" ticks={ticks} x={-74} />
			<Rate type={SYNTHESIS_TYPE.BATE_BACK} title="#51#" ticks={ticks} x={30} />
			<Rate
				type={SYNTHESIS_TYPE.DEC_INJURE}
				title="#52#"
				ticks={ticks}
				x={134}
			/>
		</Group>
		<Lines name="refined_box" count={2} />
		<Lines name="append_attr" count={3} />
		<Group name="stamps" size={[CARD_WIDTH, 72]}>
			<NoteText text="铭文" {...rowName} />
			{[1, 2, 3].map((slot) => (
				<ItemCell
					name={`node${slot}`}
					size={[68, 68]}
					x={slot * 76 - 80}
					with={[<Button />]}
				/>
			))}
		</Group>
		{!compact && (
			<RichText
				name="description"
				fontSize={18}
				color={colors.quiet}
				maxWidth={CARD_WIDTH - 16}
			/>
		)}
	</EquipmentCard>
);
