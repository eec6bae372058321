import { Frame } from "#core/look/Frame";
import { RedPoint } from "#core/look/RedPoint";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { EffectNode } from "#engine/EffectNode";
import type { NodeProps } from "#engine/jsx-runtime";
import { Sprite } from "#engine/Sprite";
import { SceneText } from "#look/texts";
import type { MedalHue } from "#look/things";

interface MenuMedalProps extends NodeProps {
	hue?: MedalHue;
	/** A word for what is on it, as the painter of signs knows it. */
	sign: string;
	text?: string;
	/** Width of the medal itself; the size is what can be tapped. */
	face?: number;
	/** Name of the node with the text. */
	textName?: string;
	redPoint?: string;
}

const SIGN_PART = 0.56;
const RIM = 0.37;

/** A medal of the HUD: small to the eye, with room for a thumb around it. */
export function MenuMedal({
	hue = "clay",
	sign,
	text = "",
	textName = "text",
	face = 58,
	size = [76, 88],
	redPoint,
	children,
	...props
}: MenuMedalProps) {
	const y = (size[1] - face) / 2 - 3;
	const signSize = face * SIGN_PART;
	return (
		<Button size={size} {...props}>
			<Frame name="ground" frame={`medal_${hue}`} size={[face, face]} y={y} />
			<Sprite
				name="sign"
				path={`images/MenuIcon/${sign}`}
				size={[signSize, signSize]}
				y={y}
			/>
			<SceneText
				name={textName}
				text={text}
				fontSize={face < 70 ? 17 : 20}
				y={y - face / 2 - 9}
			/>
			{redPoint !== undefined && (
				<RedPoint
					name={redPoint}
					x={face * RIM}
					y={y + face * RIM}
					active={false}
				/>
			)}
			{children}
		</Button>
	);
}

/** The scrims reach under notches, which the HUD itself stays clear of. */
const NOTCH = 200;

/** What lies below the HUD, so that it can be read on any picture. */
export const hudGround = [
	<Frame
		name="bg_top"
		frame="scrim_top"
		with={[<Align left={-NOTCH} right={-NOTCH} top={0} />]}
	/>,
	<Frame
		name="bg_under"
		frame="scrim_bottom"
		with={[<Align left={-NOTCH} right={-NOTCH} bottom={0} />]}
	/>,
	<Frame
		name="bg_year"
		frame="card"
		size={[132, 40]}
		with={[<Align right={74} top={12} />]}
	/>,
];

/** From spring to winter. */
export const seasonIcons = [
	"red_blossom",
	"jade_lotus",
	"gold_wheat",
	"azure_snowing",
].map((name) => `images/season/${name}`);

/** An arrow that beckons; 90 degrees turn it to the right. */
export const Beckon = ({ angle = 90, ...props }: NodeProps) => (
	<EffectNode
		name="arrow"
		path="effect/ui/QT_005"
		loop
		angle={angle}
		{...props}
	/>
);
