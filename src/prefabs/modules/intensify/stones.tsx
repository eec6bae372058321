/*
 * Builds the block for combining stones, used both in a tab and in a popup. Three lines each show
 * a stone, what it turns into and two buttons. Over them lie two boxes that start inactive: a menu
 * for choosing a stone and a box for choosing how many to combine. Both come after the lines and
 * have the size of the whole block, so when shown they cover it.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { Button } from "#engine/Button";
import { InputBlocker } from "#engine/InputBlocker";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { PatinaButton } from "#look/buttons";
import { NumberField } from "#look/fields";
import { Arrow } from "#look/marks";
import { LEFT } from "#look/places";
import { ListText, NoteText, PartTitle } from "#look/texts";
import { Panel, Well } from "#look/windows";
import { StonePickBox } from "#modules/intensify/StonePickBox";
import { StoneSynthesisBox } from "#modules/intensify/StoneSynthesisBox";
import { INNER_WIDTH } from "./parts";

/**
 * The height is three lines of 168 with two gaps of 11.
 */
const SIZE = [INNER_WIDTH, 526] as const;
const LINE = [INNER_WIDTH, 168] as const;
/** Stones of a kind that can be chosen for combining. */
const CHOICES = 4;

/**
 * The label is placed from the cell's height, 15 below its lower edge: at -57 for the usual 84 and
 * at -75 for the 120 of the pick box. A size passed in must therefore be a pair.
 */
const Stone = ({ size = [84, 84], ...props }: NodeProps) => (
	<ItemCell size={size} {...props}>
		<NoteText name="name" y={-size[1] / 2 - 15} />
	</ItemCell>
);

/**
 * Places count from 1, so the second line is the middle one: the three stand at 179, 0 and -179.
 * The first stone can be pressed, while the next one just shows the result.
 */
const Line = ({ place, title }: { place: number; title: string }) => (
	<Well name={`line${place}`} size={LINE} y={(2 - place) * 179}>
		<PartTitle text={title} anchor={LEFT} x={-232} y={60} />
		<Stone name="stone" x={-186} y={-4} with={[<Button />]} />
		<RichText name="haveValue" fontSize={20} x={-80} y={18} />
		<Arrow x={-80} y={-16} />
		<Stone name="next" x={26} y={-4} />
		<PatinaButton
			name="btn_select"
			text="选择宝石"
			size={[128, 44]}
			x={170}
			y={34}
		/>
		<PatinaButton name="btnHc" text="#118#" size={[128, 56]} x={170} y={-34} />
	</Well>
);

/**
 * The button covers the whole block while the entries take one line's area, so a press beside them
 * still lands on the menu. Four stones of 84, three gaps of 34 and the padding of 24 come to 462,
 * within the 504 there is.
 */
const menu = (
	<Button name="selectMenu" size={SIZE} active={false}>
		<Layout
			name="entries"
			size={LINE}
			align="center"
			gap={34}
			padding={[0, 0, 0, 24]}
			with={[<Frame frame="row_selected" />]}
		>
			{Array.from({ length: CHOICES }, () => (
				<Stone />
			))}
		</Layout>
	</Button>
);

/**
 * The field and the max button together reach from -188 to 188, so the pair is centred even though
 * neither is.
 */
const pickBox = (
	<Panel
		name="hcBox"
		size={SIZE}
		active={false}
		with={[<StonePickBox />, <InputBlocker />]}
	>
		<Stone name="stone" size={[120, 120]} x={-120} y={160} />
		<Arrow y={160} />
		<Stone name="next" size={[120, 120]} x={120} y={160} />
		<ListText name="owned" x={-120} y={54} />
		<NumberField name="number" size={[260, 46]} x={-58} y={-24} />
		<PatinaButton name="max" text="#1079#" size={[96, 44]} x={140} y={-24} />
		<RichText name="tip" fontSize={20} maxWidth={470} align="center" y={-104} />
		<ConfirmRow name="buttons" confirmText="#118#" size={[440, 60]} y={-206} />
	</Panel>
);

/** The three kinds of attribute stones, and the boxes that lie over them. */
export const Stones = (props: NodeProps) => (
	<StoneSynthesisBox name="stoneSynthesis" size={SIZE} {...props}>
		<Line place={1} title="#49#" />
		<Line place={2} title="#51#" />
		<Line place={3} title="#52#" />
		{menu}
		{pickBox}
	</StoneSynthesisBox>
);
