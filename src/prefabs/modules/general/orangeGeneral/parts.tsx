/*
 * Supplies the building blocks shared by the soul seal screens: a stand for the seal, a titled
 * list of gains, a button for the skill and a row of soldier pictures. The stand places its parts
 * from its own size, so they keep to its edges: at 452 by 350 the movie is 231 square, the owner's
 * head sits at (-176, -121) and the rank starts at (-206, 147).
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Button } from "#engine/Button";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { Facts, Stand } from "#look/facts";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, PartTitle } from "#look/texts";
import { SectionTitle } from "#look/windows";
import { SkillCell } from "../com/skillParts";

/** What `drawSoulSeal` draws on. */
export const SoulSealStand = ({
	size,
	children,
	...props
}: NodeProps & { size: readonly [number, number] }) => (
	<Stand cloth="silver" size={size} {...props}>
		<EffectNode
			name="movie"
			loop
			size={[size[1] * 0.66, size[1] * 0.66]}
			y={size[1] * 0.13}
		/>
		<Sprite name="name" y={36 - size[1] / 2} />
		<GeneralHead
			name="owner"
			size={[68, 68]}
			x={50 - size[0] / 2}
			y={54 - size[1] / 2}
		/>
		<PartTitle
			name="rank"
			outline={3}
			anchor={LEFT}
			x={20 - size[0] / 2}
			y={size[1] / 2 - 28}
		/>
		{children}
	</Stand>
);

/**
 * The origin is the title's centre, not the middle of the block: the rows reach down to about
 * -179, which callers must leave free.
 */
export const Gains = ({
	title,
	color = colors.gain,
	...props
}: NodeProps & { title: string; color?: string }) => (
	<Group {...props}>
		<SectionTitle title={title} size={[440, 34]} />
		<Facts rows={5} cell={[440, 30]} color={color} y={-104} />
	</Group>
);

/**
 * Props come after name and size but before with, so a caller can change the first two while the
 * row frame stays.
 */
export const OwnSkill = (props: NodeProps) => (
	<Button
		name="skill"
		size={[440, 100]}
		{...props}
		with={[<Frame frame="row" />]}
	>
		<SkillCell side={80} beside x={-168} />
		<NoteText text="#20130#" fontSize={20} anchor={RIGHT} x={160} />
		<Frame frame="round_next" size={[36, 36]} x={190} />
	</Button>
);

/**
 * Four blank pictures; the numbers in the array are unused, just their count matters.
 */
export const SoldierTypes = (props: NodeProps) => (
	<Layout name="soldiers" hug="both" gap={6} {...props}>
		{[0, 1, 2, 3].map(() => (
			<Sprite size={[34, 34]} />
		))}
	</Layout>
);
