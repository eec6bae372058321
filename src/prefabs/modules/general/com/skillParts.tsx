import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import type { NodeProps } from "#engine/jsx-runtime";
import { RichText } from "#engine/RichText";
import { Switch } from "#look/fields";
import { colors, NoteText, PartTitle, ValueText } from "#look/texts";
import { Well } from "#look/windows";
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
				anchor={[0, 0.5]}
				x={side / 2 + 14}
			/>
		) : (
			<ValueText name="name" fontSize={24} outline={3} y={-side / 2 - 22} />
		)}
		{children}
	</ItemCell>
);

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
		<NoteText
			name="inactive"
			fontSize={20}
			anchor={[1, 0.5]}
			x={width / 2 - 16}
		/>
	</Well>
);

/** A skill's "name", its "level" and what it does, "desc". */
export const skillTextParts = (width: number, height: number) => [
	<Frame frame="row" size={[width, height]} />,
	<PartTitle
		name="name"
		fontSize={24}
		anchor={[0, 0.5]}
		x={16 - width / 2}
		y={height / 2 - 22}
	/>,
	<NoteText
		name="level"
		fontSize={20}
		anchor={[1, 0.5]}
		x={width / 2 - 16}
		y={height / 2 - 22}
	/>,
	<RichText
		name="desc"
		fontSize={20}
		color={colors.body}
		maxWidth={width - 32}
		anchor={[0, 1]}
		x={16 - width / 2}
		y={height / 2 - 40}
	/>,
];
