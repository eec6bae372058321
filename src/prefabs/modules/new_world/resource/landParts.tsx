/*
 * Supplies the scene, the yield and the order button that the two land windows share. Each part
 * passes its remaining props to its outermost node, so the window decides place and visibility
 * while the inner names stay the same in both.
 */
import { type ButtonKind, PushButton } from "#core/look/PushButton";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Sprite } from "#engine/Sprite";
import { Landscape } from "#look/painting";
import { NoteText } from "#look/texts";
import { Amount } from "#look/things";
import { SectionTitle, Well } from "#look/windows";

/** The land in its landscape. */
export const LandScene = (
	props: NodeProps & { size: readonly [number, number] },
) => (
	<Landscape name="scene" path="images/MapBg/land223" {...props}>
		<Sprite name="land" anchor={[0.5, 0]} scale={0.6} y={-68} />
	</Landscape>
);

/**
 * Offsets count from the title, so the group moves as one. Silver keeps 54 from the left edge
 * whatever the width: x is 54 - 210 = -156 at width 420 and -136 at 380. Food stays at 44, just
 * right of the middle.
 */
export const LandYield = ({
	width,
	...props
}: NodeProps & { width: number }) => (
	<Group name="yield" {...props}>
		<SectionTitle title="#19004#" size={[width, 34]} />
		<Well size={[width, 64]} y={-58} />
		<Amount
			name="silver"
			picture="images/common/icon/res_1"
			x={54 - width / 2}
			y={-58}
		/>
		<Amount name="food" picture="images/common/icon/res_10" x={44} y={-58} />
	</Group>
);

/** A button with the number of times that are left above it. */
export const LandOrder = ({
	text,
	kind,
	...props
}: NodeProps & { text: string; kind: ButtonKind }) => (
	<Group {...props}>
		<NoteText name="left_times" y={48} />
		<PushButton name="btn" size={[200, 60]} kind={kind} text={text} />
	</Group>
);
