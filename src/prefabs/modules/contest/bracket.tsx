import { Frame } from "#core/look/Frame";
import type { FrameName } from "#core/look/frames";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";

type Point = readonly [x: number, y: number];

const THICK = 4;

/** A line of a bracket: across, then up or down. */
export const Elbow = ({
	from: [x, y],
	to: [endX, endY],
	frame = "slider",
	color = "#ffffff",
	...props
}: NodeProps & {
	from: Point;
	to: Point;
	frame?: FrameName;
	color?: string;
}) => (
	<Group {...props}>
		<Frame
			frame={frame}
			color={color}
			size={[Math.abs(endX - x) + THICK, THICK]}
			x={(x + endX) / 2}
			y={y}
		/>
		{endY !== y && (
			<Frame
				frame={frame}
				color={color}
				size={[Math.abs(endY - y), THICK]}
				angle={90}
				x={endX}
				y={(y + endY) / 2}
			/>
		)}
	</Group>
);

/** Where a node of a tree of eight stands: 1 is the winner, 8 to 15 the leaves, half of them on each side. */
export function placeInTree(
	node: number,
	columns: readonly number[],
	step: number,
): Point {
	const depth = Math.floor(Math.log2(node));
	if (!depth) return [0, 0];
	const aSide = 2 ** (depth - 1);
	const index = node - 2 ** depth;
	const y = ((aSide - 1) / 2 - (index % aSide)) * step * (4 / aSide);
	return [(index < aSide ? -1 : 1) * (columns[depth - 1] ?? 0), y];
}
