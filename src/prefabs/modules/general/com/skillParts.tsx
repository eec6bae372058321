/*
 * Supplies the building blocks for showing skills: a cell with a name, a well that combines such a
 * cell with a switch, and a list of a skill's ranks. Positions are worked out from the width or
 * side passed in, so the same parts fit panels of different sizes.
 */
import { ItemCell } from "#core/look/ItemCell";
import { RowFrame } from "#core/look/RowFrame";
import { ShortList } from "#core/look/ShortList";
import type { NodeProps } from "#engine/jsx-runtime";
import { RichText } from "#engine/RichText";
import { Switch } from "#look/fields";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, PartTitle, ValueText } from "#look/texts";
import { Well } from "#look/windows";
import { RankSkillRow } from "#modules/general/RankSkillRow";
import { WeaponSkillSwitch } from "#modules/general/weapon/WeaponSkillSwitch";

/** The cell of a skill, with its name below or beside it. */
export const SkillCell = ({
	side,
	beside = false,
	children,
	...props
}: NodeProps & { side: number; beside?: boolean }) => (
	<ItemCell name="cell" size={[side, side]} {...props}>
		{beside ? (
			<ValueText
				name="name"
				fontSize={24}
				room={190}
				anchor={LEFT}
				x={side / 2 + 14}
			/>
		) : (
			<ValueText name="name" fontSize={24} outline={3} y={-side / 2 - 22} />
		)}
		{children}
	</ItemCell>
);

/**
 * Insets are measured from the edges: the cell of 68 is centred 44 from the left, which leaves 10
 * beside it, and its name starts at 92. The switch and the "inactive" note occupy the same right
 * end, so they are meant as alternatives.
 */
export const SkillSwitch = ({
	width,
	...props
}: NodeProps & { width: number }) => (
	<Well
		name="skill"
		size={[width, 84]}
		{...props}
		with={[<WeaponSkillSwitch />]}
	>
		<SkillCell side={68} beside x={44 - width / 2} />
		<Switch name="switch" x={width / 2 - 56} />
		<NoteText name="inactive" fontSize={20} anchor={RIGHT} x={width / 2 - 16} />
	</Well>
);

/** Room for a title beside the text. */
const TITLE_WIDTH = 84;

/**
 * Keeps a margin of 16 at both sides. With width 500 and the title beside, the text starts at 16 -
 * 250 + 84 = -150 and may be 500 - 32 - 84 = 384 wide, ending at 234, which is 16 from the edge.
 */
const rankSkill = (width: number, height: number, beside: boolean) => (
	<RankSkillRow size={[width, height]} with={[<RowFrame />]}>
		<PartTitle
			name="name"
			fontSize={24}
			anchor={LEFT}
			x={16 - width / 2}
			y={beside ? 0 : height / 2 - 20}
		/>
		<NoteText
			name="level"
			fontSize={20}
			anchor={RIGHT}
			x={width / 2 - 16}
			y={height / 2 - 20}
		/>
		<RichText
			name="desc"
			fontSize={20}
			maxWidth={width - 32 - (beside ? TITLE_WIDTH : 0)}
			anchor={LEFT}
			x={16 - width / 2 + (beside ? TITLE_WIDTH : 0)}
			y={beside ? 0 : -15}
		/>
	</RankSkillRow>
);

/** A skill at each of its ranks, whose titles stand above or beside the texts. */
export const RankSkills = ({
	width,
	rowHeight = 98,
	beside = false,
}: {
	width: number;
	/**
	 * Sets both the row's height and the list's step, which must differ by the gap of 4: 98 gives
	 * 102.
	 */
	rowHeight?: number;
	beside?: boolean;
}) => (
	<ShortList
		name="list"
		row={rankSkill(width, rowHeight, beside)}
		gap={4}
		step={rowHeight + 4}
		size={[width, 0]}
	/>
);
