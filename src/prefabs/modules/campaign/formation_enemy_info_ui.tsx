/*
 * Builds the drawer with facts about the enemy: a column of sections that each pair an optional
 * title with texts or buff icons. The column and its sections take their height from their
 * content, so a longer text pushes the later sections down. The arrow and the column share the
 * "drawer" group and so slide as one.
 */
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { RoundButton } from "#look/buttons";
import { NoteText, PartTitle } from "#look/texts";
import {
	BUFF_CELLS,
	FormationEnemyInfo,
} from "#modules/campaign/FormationEnemyInfo";

/**
 * The panel hangs on its upper left corner, so with the drawer at x 0 it lies wholly to the right
 * of the component's position and only the arrow remains on the left. Open, the drawer stands 540
 * further left.
 */
const WIDTH = 540;
const TITLE = 92;
/**
 * Inner width, the panel's 540 less the padding of 14 on both sides.
 */
const ROOM = WIDTH - 28;

/**
 * Without a title no title node is made, and the content begins at the left edge. The remaining
 * props come last, so a caller can override the size or the alignment.
 */
const Section = ({
	title,
	children,
	...props
}: NodeProps & { title?: string }) => (
	<Layout size={[ROOM, 0]} hug="height" valign="top" {...props}>
		{title !== undefined && (
			<PartTitle
				text={title}
				fontSize={20}
				size={[TITLE, 24]}
				overflow="shrink"
				align="left"
			/>
		)}
		{children}
	</Layout>
);

/**
 * Wraps at 512 - 92 = 420, the width left beside a title; the untitled section keeps the same
 * limit.
 */
const text = (name: string) => (
	<RichText
		name={name}
		maxWidth={ROOM - TITLE}
		fontSize={17}
		color={colors.body}
	/>
);

/** Its position is the upper right corner of the open panel. */
export const EnemyInfo = (props: NodeProps) => (
	<FormationEnemyInfo name="enemy_info" {...props}>
		<Group name="drawer">
			<RoundButton name="arrow_btn" frame="round_next" x={-32} y={-28} />
			<Layout
				name="sections"
				direction="column"
				size={[WIDTH, 0]}
				anchor={[0, 1]}
				hug="height"
				padding={[14, 8, 14, 8]}
				gap={2}
				with={[<Frame frame="card" />]}
			>
				<Section name="fast_skill_info">{text("fast_text")}</Section>
				<Section name="enemy_skill_info" title="#18145#">
					{text("skill_text")}
				</Section>
				<Section name="buff_info" title="#18146#">
					{Array.from({ length: BUFF_CELLS }, (_, index) => (
						<Sprite
							name={`cell_${index}`}
							size={[34, 34]}
							with={[<Button />]}
						/>
					))}
					<NoteText
						name="buff_text"
						size={[ROOM - TITLE - BUFF_CELLS * 34, 34]}
						fontSize={17}
						color={colors.body}
						overflow="shrink"
						align="left"
					/>
				</Section>
				<Section name="attr_info" title="#15055#">
					<Layout hug="both" valign="top" gap={24}>
						{text("attr_text")}
						{text("more_attr_text")}
					</Layout>
				</Section>
			</Layout>
		</Group>
	</FormationEnemyInfo>
);
