/*
 * Draws a soldier's picture and two views of the same rates, a grid with grades and a column with
 * gains. Both views map over RATES and name a node after each rate; the value nodes inside repeat
 * their names, so they have to be looked up through that parent. Titles are matched by index
 * alone.
 */
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { LEFT, RIGHT } from "#look/places";
import { ListText, NoteText, ValueText } from "#look/texts";
import { Well } from "#look/windows";
import { RATES, SoldierRates } from "#modules/general/soldiers/SoldierRates";

/** In the order of `RATES`. */
const TITLES = ["#6007#", "#6008#", "#6009#", "#6010#", "#6011#", "#6012#"];
/**
 * Between the rows of the grid; the gap between its two columns is 8.
 */
const GAP = 5;

/** A soldier's picture in a rim. */
export const SoldierPicture = ({
	side,
	...props
}: NodeProps & { side: number }) => (
	<Sprite name="iconSp" size={[side - 6, side - 6]} {...props}>
		<Frame frame="cell_rim_4" size={[side, side]} />
	</Sprite>
);

/** The six rates with their grades: attack at the left, defence at the right. */
export function RateGrid({ size = [488, 172], ...props }: NodeProps) {
	// The default 488 × 172 gives cells of (488 - 8) / 2 = 240 by (172 - 10) / 3 = 54. The 3 is
	// fixed for six rates in two columns and does not follow RATES.length.
	const cell = [(size[0] - 8) / 2, (size[1] - 2 * GAP) / 3] as const;
	// Half the cell less a margin of 12, so 108 by default. The value then ends at 56 and the
	// grade, centred at 88 with room for 48, begins at 64.
	const edge = cell[0] / 2 - 12;
	return (
		<SoldierRates
			size={size}
			{...props}
			with={[<Layout direction="grid" columns={2} gap={[8, GAP]} />]}
		>
			{RATES.map((rate, i) => (
				<Well name={rate} size={cell}>
					<NoteText text={TITLES[i]} x={-edge} anchor={LEFT} fontSize={20} />
					<ValueText name="lbVal" x={edge - 52} anchor={RIGHT} />
					<ValueText name="lbGrade" x={edge - 20} room={48} />
				</Well>
			))}
		</SoldierRates>
	);
}

/** The six rates below each other, each with its gain. */
export function RateColumn({ size = [208, 168], ...props }: NodeProps) {
	// No margin here: texts reach the sides of the column. The value stops 60 short of the right
	// side to leave that room to the gain.
	const edge = size[0] / 2;
	// The height is shared out by RATES.length, so 168 gives six lines of 28.
	return (
		<SoldierRates
			name="rates"
			size={size}
			{...props}
			with={[<Layout direction="column" />]}
		>
			{RATES.map((rate, i) => (
				<Group name={rate} size={[size[0], size[1] / RATES.length]}>
					<NoteText text={TITLES[i]} x={-edge} anchor={LEFT} />
					<ListText name="lbVal" x={edge - 60} anchor={RIGHT} />
					<NoteText
						name="lbBonus"
						x={edge}
						anchor={RIGHT}
						color={colors.gain}
					/>
				</Group>
			))}
		</SoldierRates>
	);
}
