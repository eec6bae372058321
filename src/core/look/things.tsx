import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import type { NodeProps } from "#engine/jsx-runtime";
import { Sprite } from "#engine/Sprite";
import { Frame } from "./Frame";
import { LEFT, RIGHT } from "./places";
import { NoteText, SceneText, ValueText } from "./texts";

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

/** A round button of the menus, with its name below; a tap on the name presses it too. */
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
				with={[<InputBlocker />]}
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
		<NoteText
			name="text"
			text={text}
			y={-26}
			anchor={[0.5, 1]}
			fontSize={20}
			align="center"
		/>
	</Group>
);

interface PicturedProps extends NodeProps {
	/** Path of the picture. */
	picture?: string;
	text?: string;
}

/** A picture and an amount beside it. */
export const Amount = ({
	picture = "",
	text = "",
	...props
}: PicturedProps) => (
	<Group {...props}>
		<Sprite
			name="picture"
			path={picture}
			size={[30, 30]}
			x={-4}
			anchor={RIGHT}
		/>
		<ValueText name="text" text={text} anchor={LEFT} x={4} />
	</Group>
);

/** A resource with its amount, as wide as there is room. */
export const Chip = ({
	picture = "",
	text = "",
	plus = false,
	size = [plus ? 168 : 140, 40],
	with: more = [],
	...props
}: PicturedProps & { plus?: boolean }) => {
	const edge = size[0] / 2;
	return (
		<Group size={size} {...props} with={[<Frame frame="chip" />, ...more]}>
			<Sprite name="res_icon" path={picture} size={[30, 30]} x={22 - edge} />
			<ValueText
				name="res_value"
				text={text}
				x={plus ? 2 : 15}
				size={[size[0] - (plus ? 76 : 46), 34]}
				align="center"
				overflow="shrink"
			/>
			{plus && <Frame name="add_icon" frame="plus" x={edge - 20} />}
		</Group>
	);
};
