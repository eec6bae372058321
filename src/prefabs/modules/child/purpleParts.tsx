/*
 * Draws one line for each name in `PURPLE_BARS`: a title, a bar and, if asked for, a gain at the
 * right edge.
 */
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Bar } from "#look/bars";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { PURPLE_BARS, PurpleBars } from "#modules/child/purple/PurpleBars";

/**
 * Matched to `PURPLE_BARS` by index, so both must keep the same order.
 */
const TITLES = [
	"统率",
	"统率成长",
	"武力",
	"武力成长",
	"智力",
	"智力成长",
	"兵力",
];
/**
 * Index 3 is the middle row: y runs from 144 down to -144.
 */
const STEP = 48;
const TITLE = 92;
/** Room for what a drill would add. */
const GAIN = 92;

/** The seven values of a purple child, 336 high. */
export const Bars = ({
	width,
	gains = false,
	...props
}: NodeProps & { width: number; gains?: boolean }) => {
	// The bar takes what the texts leave: a width of 448 gives 356, or 264 with gains.
	const room = width - TITLE - (gains ? GAIN : 0);
	return (
		<PurpleBars name="bars" size={[width, 7 * STEP]} {...props}>
			{PURPLE_BARS.map((name, i) => (
				<Group name={name} y={(3 - i) * STEP}>
					<NoteText
						text={TITLES[i] ?? ""}
						fontSize={20}
						x={-width / 2}
						anchor={LEFT}
					/>
					<Bar
						name="bar"
						metal={name === "soldiers" ? "green" : "purple"}
						text=""
						size={[room, 26]}
						x={TITLE - width / 2 + room / 2}
					/>
					{gains && (
						<ValueText name="gain" fontSize={20} x={width / 2} anchor={RIGHT} />
					)}
				</Group>
			))}
		</PurpleBars>
	);
};
