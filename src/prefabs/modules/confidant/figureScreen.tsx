import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { fill } from "#look/places";
import { NoteText, WindowTitle } from "#look/texts";
import { Figure } from "./parts";

/** A figure on the screen's lower edge, with her name and the children beside her. */
export const FigureScreen = ({
	figureHeight,
	nameY = 90,
	children,
	...props
}: NodeProps & { figureHeight: number; nameY?: number }) => (
	<Button name="screen" {...props} with={[fill]}>
		{children}
		<Group
			size={[1000, figureHeight]}
			with={[<Align middleX={0} bottom={0} />]}
		>
			<Figure x={-200} />
			<Frame frame="card" size={[260, 84]} x={290} y={nameY}>
				<WindowTitle name="name" fontSize={50} />
			</Frame>
			<Frame frame="toast" size={[320, 44]} x={290} y={-230} />
			<NoteText
				text="点击任意处关闭"
				x={290}
				y={-230}
				outline={3}
				color="#eadbbe"
			/>
		</Group>
	</Button>
);
