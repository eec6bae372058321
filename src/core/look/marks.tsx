import type { NodeProps } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { Layout } from "#engine/Layout";
import { Frame } from "./Frame";
import { SceneText, type TextProps, ValueText } from "./texts";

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
