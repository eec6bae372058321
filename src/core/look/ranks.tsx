import { Avatar } from "#core/common/Avatar";
import { CountryFlag } from "#core/common/CountryFlag";
import { NameLabel } from "#core/common/NameLabel";
import { OwnRankLine, RankLine } from "#core/common/RankLine";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { GiltTag } from "./marks";
import { LEFT, RIGHT } from "./places";
import { RankMark } from "./RankMark";
import { RowFrame } from "./RowFrame";
import { NoteText, ValueText } from "./texts";

/** Give the same to a ranking's rows and to its heading. */
interface RankColumns extends Omit<NodeProps, "size"> {
	width?: number;
	/** Widths of the value columns, from left to right. */
	columns?: readonly number[];
	/** Room at the right end for the row's children, such as a button. */
	tail?: number;
}

const RANK_X = 48;
const WHO_X = 96;
/** Avatar, flag and the gaps beside them. */
const BEFORE_NAME = 110;
const EDGE = 20;

/** The right edge and the width of each column, and where the first one begins. */
function measure({ width = 860, columns = [160], tail = 0 }: RankColumns) {
	const left = -width / 2;
	const first = columns.reduce((x, room) => x - room, -left - EDGE - tail);
	let x = first;
	const ends = columns.map((room) => {
		x += room;
		return { x, room };
	});
	return { width, left, first, ends };
}

/** Rank, avatar, country, name and values; `RankLine` draws it. */
export function RankRow({
	line: Line = RankLine,
	width: wanted,
	columns,
	tail,
	with: more = [],
	children,
	...props
}: RankColumns & { line?: typeof RankLine }) {
	const { width, left, first, ends } = measure({
		width: wanted,
		columns,
		tail,
	});
	const room = first - left - WHO_X - BEFORE_NAME;
	return (
		<Line size={[width, 72]} {...props} with={[<RowFrame />, ...more]}>
			<RankMark name="rank" x={left + RANK_X} />
			<Layout name="who" hug="both" gap={12} anchor={LEFT} x={left + WHO_X}>
				<Avatar name="avatar" size={[56, 56]} active={false} />
				<CountryFlag name="flag" active={false} />
				<Layout name="texts" direction="column" align="left" hug="both">
					<NameLabel name="name" room={room} />
					<NoteText name="note" room={room} />
				</Layout>
			</Layout>
			<Group name="values">
				{ends.map((end) => (
					<ValueText {...end} anchor={RIGHT} />
				))}
			</Group>
			{children}
		</Line>
	);
}

/** The player's own place, which always stands below the list; it shows once it is known. */
export const OwnRankRow = (props: RankColumns) => (
	<RankRow name="own" line={OwnRankLine} active={false} {...props}>
		<GiltTag
			text="我的"
			size={[50, 22]}
			x={-measure(props).left - EDGE - 25}
			y={34}
		/>
	</RankRow>
);

/** The titles above the rows, as labels "title0", "title1" and so on: rank, name, then the columns. */
export function RankHeading({
	titles: [rank = "", name = "", ...values],
	width: wanted,
	columns,
	tail,
	...props
}: RankColumns & { titles: readonly string[] }) {
	const { width, left, ends } = measure({ width: wanted, columns, tail });
	return (
		<Group size={[width, 30]} {...props}>
			<NoteText name="title0" text={rank} x={left + RANK_X} />
			<NoteText name="title1" text={name} x={left + WHO_X} anchor={LEFT} />
			{ends.map((end, i) => (
				<NoteText
					name={`title${i + 2}`}
					text={values[i] ?? ""}
					{...end}
					anchor={RIGHT}
				/>
			))}
		</Group>
	);
}
