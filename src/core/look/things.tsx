import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Sprite } from "#engine/Sprite";
import { Frame } from "./Frame";
import type { FrameName } from "./frames";
import { colors, NoteText, SceneText } from "./texts";

/** Hue of a medal by the group of what it opens. */
export type MedalHue =
	"cinnabar" | "blue" | "green" | "ochre" | "purple" | "clay";

interface MedalProps extends NodeProps {
	hue?: MedalHue;
	/** Path of the picture on it. */
	picture: string;
	text?: string;
}

const PICTURE_PART = 0.56;

/** A round button of the menus, with its name below. */
export function Medal({
	hue = "cinnabar",
	picture,
	text = "",
	size = [80, 80],
	children,
	...props
}: MedalProps) {
	const [width, height] = size;
	return (
		<Button size={size} {...props}>
			<Frame name="ground" frame={`medal_${hue}`} size={size} />
			<Sprite
				name="picture"
				path={picture}
				size={[width * PICTURE_PART, height * PICTURE_PART]}
			/>
			<SceneText
				name="text"
				text={text}
				fontSize={width < 70 ? 18 : 20}
				y={-height / 2 - 10}
			/>
			{children}
		</Button>
	);
}

/** What stands where a list has nothing to show. */
export const EmptyState = ({
	text = "",
	picture = "images/MenuIcon/scroll",
	...props
}: NodeProps & { text?: string; picture?: string }) => (
	<Group {...props}>
		<Frame frame="empty" y={24} />
		<Sprite path={picture} size={[44, 44]} y={24} opacity={110} />
		<NoteText name="text" text={text} y={-40} fontSize={20} />
	</Group>
);

interface CostProps extends NodeProps {
	picture?: string;
	text?: string;
	frame?: FrameName;
}

/** A picture and an amount beside it. */
export const Amount = ({ picture = "", text = "", ...props }: CostProps) => (
	<Group {...props}>
		<Sprite
			name="picture"
			path={picture}
			size={[30, 30]}
			x={-4}
			anchor={[1, 0.5]}
		/>
		<NoteText
			name="text"
			text={text}
			anchor={[0, 0.5]}
			x={4}
			fontSize={22}
			color={colors.title}
		/>
	</Group>
);
