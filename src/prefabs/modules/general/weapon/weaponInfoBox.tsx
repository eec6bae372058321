/*
 * Builds the weapon info box: a stand with the weapon's movie, name, rank and stars, then two
 * columns of properties and two skill buttons. The columns compare current and next values and are
 * built to be resized, with their contents aligned to their edges. The box is offered both as a
 * component for other screens and as a finished element.
 */
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Stars } from "#core/look/Stars";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Sprite } from "#engine/Sprite";
import { Stand } from "#look/facts";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, PartTitle, ValueText } from "#look/texts";
import { Well } from "#look/windows";
import { WeaponInfoBox } from "#modules/general/weapon/WeaponInfoBox";

const WIDTH = 480;
const STAND = [WIDTH, 250] as const;
/**
 * Row i sits at 44 - 28 * i, so five rows run from 44 down to -68 inside a well that reaches to
 * -95. A sixth at -96 would fall out of it.
 */
const ROWS = 5;

/**
 * Pins the rows group 14 inside both edges of its column, so it widens or narrows along with it.
 */
const across = <Align left={14} right={14} />;

/**
 * Everything inside hangs on the column's edges or its middle instead of on fixed x values: titles
 * keep to the left, values to the right, the heading to the centre. This lets the column change
 * width without being laid out anew.
 */
const Column = ({
	title,
	color,
	...props
}: NodeProps & { title: string; color: string }) => (
	<Well size={[WIDTH, 190]} y={-88} {...props}>
		<PartTitle
			text={title}
			fontSize={22}
			y={74}
			with={[<Align middleX={0} />]}
		/>
		<Group name="rows" with={[across]}>
			{Array.from({ length: ROWS }, (_, i) => (
				<Group y={44 - 28 * i} with={[<Align left={0} right={0} />]}>
					<NoteText
						name="title"
						fontSize={20}
						anchor={LEFT}
						with={[<Align left={0} />]}
					/>
					<ValueText
						name="value"
						fontSize={20}
						color={color}
						anchor={RIGHT}
						with={[<Align right={0} />]}
					/>
				</Group>
			))}
		</Group>
	</Well>
);

/**
 * At 236 wide and placed 122 either side, two of these fill the box: 2 * 122 + 236 = 480, with a
 * gap of 8.
 */
const Skill = (props: NodeProps) => (
	<Button size={[236, 74]} y={-228} {...props} with={[<Frame frame="row" />]}>
		<Sprite name="icon" size={[60, 60]} x={-78} />
		<ValueText name="name" room={146} anchor={LEFT} x={-38} />
	</Button>
);

/**
 * Both columns start at the full width of 480 and cover each other. One anchored at the left edge
 * and the other at the right, they stay on their own sides when narrowed, while a single one can
 * fill the box alone.
 */
export const WeaponInfo = (props: NodeProps) => (
	<WeaponInfoBox name="weaponInfoBox" size={[WIDTH, 530]} {...props}>
		<Stand cloth="final" size={STAND} y={140}>
			<EffectNode name="movie" loop size={[150, 150]} scale={0.8} y={34} />
			<Sprite name="name" y={-70} />
			<PartTitle name="rank" outline={3} anchor={LEFT} x={-222} y={98} />
			<Stars name="stars" starSize={20} y={-104} />
		</Stand>
		<Column
			name="current"
			title="#7307#"
			color={colors.title}
			anchor={LEFT}
			x={-WIDTH / 2}
		/>
		<Column
			name="next"
			title="#1774#"
			color={colors.gain}
			anchor={RIGHT}
			x={WIDTH / 2}
		/>
		<Skill name="skill1" x={-122} />
		<Skill name="skill2" x={122} />
	</WeaponInfoBox>
);

export default <WeaponInfo />;
