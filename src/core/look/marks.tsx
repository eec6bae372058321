import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { Layout } from "#engine/Layout";
import { colors } from "./colors";
import { Frame } from "./Frame";
import { NoteText, SceneText, type TextProps, ValueText } from "./texts";

interface PlateProps extends NodeProps {
	text: string;
	level?: number;
	/** An arrow beside it tells that it can grow. */
	grows?: boolean;
}

/** A third digit needs more room. */
const levelSize = (level: number) => [level > 99 ? 40 : 34, 24] as const;

/** Name and level of a building, as wide as they are. */
export const Plate = ({ text, level, grows = false, ...props }: PlateProps) => (
	<Layout hug="width" gap={5} size={[0, 28]} {...props}>
		<Layout
			name="plate"
			hug="width"
			gap={7}
			padding={[level === undefined ? 10 : 2, 0, 10, 0]}
			size={[0, 28]}
			with={[<Frame frame="plate" />]}
		>
			{level !== undefined && (
				<Frame name="level" frame="plate_level" size={levelSize(level)}>
					<ValueText name="text" text={String(level)} fontSize={17} />
				</Frame>
			)}
			<SceneText name="name" text={text} fontSize={18} outline={0} />
		</Layout>
		<Frame name="arrow" frame="plate_arrow" active={grows} />
	</Layout>
);

interface TagProps extends NodeProps {
	text: string;
}

/** A word on a small plate: what something is. */
export const GiltTag = ({ text, ...props }: TagProps) => (
	<Frame frame="tag_gilt" {...props}>
		<NoteText text={text} color={colors.onGilt} />
	</Frame>
);

export const PatinaTag = ({ text, ...props }: TagProps) => (
	<Frame frame="tag_patina" {...props}>
		<NoteText text={text} color={colors.onPatina} />
	</Frame>
);

/** Leads from what is to what will be. */
export const Arrow = (props: NodeProps & { grey?: boolean }) => (
	<Frame name="arrow" frame="plate_arrow" angle={-90} {...props} />
);

/** The same when that is less: green tells of a gain. */
export const LossArrow = (props: NodeProps) => <Arrow {...props} grey />;

/** A line at each side of a heading, so far from its middle. */
export const Ornaments = ({ width, at }: { width: number; at: number }) => (
	<Group>
		<Frame frame="title_ornament" size={[width, 12]} x={at} />
		<Frame frame="title_ornament" size={[width, 12]} x={-at} scale={[-1, 1]} />
	</Group>
);

/** A number that rises from somebody who is hit. */
export const FloatText = (props: TextProps) => (
	<Label
		fontSize={30}
		color={["#ffc98a", "#e23a22"]}
		outline={4}
		outlineColor="#3f0d08"
		{...props}
	/>
);
