/*
 * Stacks a grid of treasures above a list of found skills, both on the same eight columns so that
 * their cells line up. A tip box for one skill starts inactive and lies at z 2 over the lists, and
 * the flash lies above that at z 3.
 */
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { ItemCell } from "#core/look/ItemCell";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { RecyclingList } from "#engine/RecyclingList";
import { RichText } from "#engine/RichText";
import { GoodsCells } from "#look/goods";
import { RIGHT } from "#look/places";
import { NoteText, PartTitle } from "#look/texts";
import { EmptyState } from "#look/things";
import { TipsBox } from "#look/tips";
import { SectionTitle } from "#look/windows";
import { ChildCityDigSkillItem } from "#modules/child/dig/DigView";

const WIDTH = 628;
const COLUMNS = 8;
const CELL = 70;
/**
 * The space that makes eight cells fill the width exactly: (628 - 560) / 7, about 9.71. As it is a
 * fraction, the treasure grid is given one more pixel of width as slack for rounding.
 */
const GAP = (WIDTH - COLUMNS * CELL) / (COLUMNS - 1);

/**
 * The name may stick out 4 on either side of its cell, which is less than half the gap, so the
 * names of neighbours don't touch.
 */
const skill = (
	<ChildCityDigSkillItem size={[CELL, 98]}>
		<ItemCell name="icon" size={[CELL, CELL]} quality={5} y={14} />
		<NoteText name="name" y={-34} color={colors.body} room={CELL + 8} />
	</ChildCityDigSkillItem>
);

/** What a `DigView` shows of its treasures and finds, 628 by 434. */
export const Diggings = (props: NodeProps) => (
	<Group size={[WIDTH, 434]} {...props}>
		<SectionTitle title="地下珍宝" size={[WIDTH, 34]} y={200} />
		<GoodsCells
			name="treasures"
			direction="grid"
			columns={COLUMNS}
			size={[WIDTH + 1, 158]}
			gap={[GAP, 10]}
			y={98}
			side={CELL}
		/>
		<SectionTitle title="寻得技能" size={[WIDTH - 180, 34]} x={-90} y={-14} />
		<RecyclingList
			name="skills"
			size={[WIDTH, 164]}
			y={-120}
			columns={COLUMNS}
			gap={GAP}
			row={skill}
		/>
		<NoteText
			name="skillHint"
			text="按住技能可查看详情"
			x={WIDTH / 2}
			y={-14}
			anchor={RIGHT}
		/>
		<EmptyState name="noSkills" text="尚未寻得技能" y={-120} />
		<TipsBox name="description" size={[560, 0]} y={100} z={2} active={false}>
			<PartTitle name="skillTitle" />
			<RichText
				name="lbTitle"
				fontSize={20}
				color={colors.body}
				maxWidth={520}
			/>
		</TipsBox>
		<Flash name="digFlash" scale={1.6} z={3} />
	</Group>
);
