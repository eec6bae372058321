/*
 * Supplies the army row and the two skill layouts that the command tab and its popups share.
 * SkillRow spreads the caller's props last, so they can replace its name and gap. SkillText lets
 * the caller change the size but sets its well frame after the props, so that frame stays. Its tag
 * is optional, and its tooltip grows downwards from y 28.
 */
import { CountryFlag } from "#core/common/CountryFlag";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { RowFrame } from "#core/look/RowFrame";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { GiltTag } from "#look/marks";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { CommandArmyItem } from "#modules/command/troops/CommandArmyItem";
import { CommandSkillItem } from "#modules/command/troops/CommandSkillItem";
import { SoldierPicture } from "../general/com/soldiers";

/**
 * The width must exceed 194, or no room is left for the name. Lock and seal share one place at the
 * right.
 */
export function armyRow(width: number) {
	// Positions are measured from the row's ends through this half width. For 286 it is 143: the
	// name starts at -17 with room 92 and ends at 75, 3 before the tag at 78. That gap stays 3 at
	// any width.
	const edge = width / 2;
	return (
		<CommandArmyItem size={[width, 84]} with={[<RowFrame />]}>
			<SoldierPicture side={72} x={44 - edge} />
			<CountryFlag name="flag" x={105 - edge} y={17} />
			<ValueText
				name="name"
				x={126 - edge}
				y={17}
				anchor={LEFT}
				room={width - 194}
			/>
			<NoteText
				name="level"
				fontSize={20}
				x={92 - edge}
				y={-19}
				anchor={LEFT}
			/>
			<GiltTag
				name="command"
				text="统领"
				size={[54, 24]}
				x={edge - 38}
				y={17}
			/>
			<NoteText
				name="lock"
				x={edge - 12}
				y={-19}
				anchor={RIGHT}
				color={colors.shortage}
			/>
			<NoteText
				name="seal"
				x={edge - 12}
				y={-19}
				anchor={RIGHT}
				room={width - 170}
			/>
		</CommandArmyItem>
	);
}

/** A troop's three skills side by side, 488 × 150. */
export const SkillRow = (props: NodeProps) => (
	<Layout name="skills" hug="both" gap={7} {...props}>
		{[0, 1, 2].map((pos) => (
			<CommandSkillItem
				name={`skill${pos}`}
				size={[158, 150]}
				with={[<RowFrame />]}
			>
				<Sprite name="icon" size={[76, 76]} y={28} />
				<ValueText name="name" room={146} y={-28} />
				<NoteText name="level" y={-55} />
			</CommandSkillItem>
		))}
	</Layout>
);

/** A skill with its text, 684 wide. */
export const SkillText = ({ tag, ...props }: NodeProps & { tag?: string }) => (
	<CommandSkillItem
		size={[684, 138]}
		{...props}
		with={[<Frame frame="well" />]}
	>
		<Sprite name="icon" size={[88, 88]} x={-282} />
		<ValueText name="name" fontSize={24} x={-222} y={46} anchor={LEFT} />
		<NoteText name="level" fontSize={20} x={-90} y={46} anchor={LEFT} />
		<NoteText text={tag} fontSize={20} x={328} y={46} anchor={RIGHT} />
		<RichText
			name="tooltip"
			fontSize={20}
			maxWidth={520}
			x={-222}
			y={28}
			anchor={[0, 1]}
		/>
	</CommandSkillItem>
);
