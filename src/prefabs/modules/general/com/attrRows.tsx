import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Button } from "#engine/Button";
import type { NodeProps } from "#engine/jsx-runtime";
import { Sprite } from "#engine/Sprite";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { GeneralAttrItem } from "#modules/general/info/GeneralAttrItem";

/** Room for the arrow of a row that leads on. */
const ARROW = 36;

/** A title at the left, its value at the right. */
export function AttrRow({
	size = [240, 40],
	leads = false,
	title = "",
	fontSize = 20,
	...props
}: NodeProps & { leads?: boolean; title?: string; fontSize?: number }) {
	const edge = size[0] / 2 - 12;
	const right = leads ? edge - ARROW : edge;
	return (
		<GeneralAttrItem size={size} {...props} with={[<Frame frame="well" />]}>
			<NoteText
				name="lbTitle"
				text={title}
				x={-edge}
				anchor={LEFT}
				fontSize={fontSize}
			/>
			<ValueText
				name="lbVal"
				fontSize={fontSize + 2}
				x={right}
				anchor={RIGHT}
				room={edge + right - 48}
			/>
			{leads && (
				<Button name="link" size={size} active={false}>
					<Frame frame="round_next" size={[32, 32]} x={edge - 11} />
				</Button>
			)}
		</GeneralAttrItem>
	);
}

/** One of the three attributes, large, with what other sources add to it. */
export const AttrTile = ({
	picture,
	...props
}: NodeProps & { picture: string }) => (
	<GeneralAttrItem size={[204, 78]} {...props} with={[<Frame frame="well" />]}>
		<Sprite path={picture} size={[52, 52]} x={-64} />
		<NoteText name="lbTitle" x={-26} y={18} anchor={LEFT} fontSize={20} />
		<ValueText name="lbVal" x={-26} y={-13} anchor={LEFT} fontSize={30} />
		<NoteText name="lbName" x={90} y={18} anchor={RIGHT} color={colors.gain} />
	</GeneralAttrItem>
);
