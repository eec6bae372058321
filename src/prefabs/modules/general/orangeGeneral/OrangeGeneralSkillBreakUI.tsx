/*
 * Builds the window for breaking a soul seal: the seal, two needs and the break button on the
 * left, the materials to spend on the right. Drawings and jade each have a need and a list, paired
 * by the same title text, #20117# and #20118#. Both lists share one row template, so the picker
 * and the max button work on the same node names in each.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { DataScrollList } from "#engine/DataScrollList";
import type { NodeProps } from "#engine/jsx-runtime";
import { RichText } from "#engine/RichText";
import { GiltButton, PatinaButton } from "#look/buttons";
import { NumberField } from "#look/fields";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, SceneText, ValueText } from "#look/texts";
import { PopupWindow, SectionTitle, Well } from "#look/windows";
import { OrangeGeneralSkillBreakItemCell } from "#modules/general/soul_seal/OrangeGeneralSkillBreakItemCell";
import { OrangeGeneralSkillBreakView } from "#modules/general/soul_seal/OrangeGeneralSkillBreakView";
import { SoulSealStand } from "./parts";

/**
 * The name's x of 44 is measured from the cell at -250, which gives -206, the same left edge as
 * the held count.
 */
const row = (
	<OrangeGeneralSkillBreakItemCell
		size={[584, 80]}
		with={[<Frame frame="row" />]}
	>
		<GoodsItem name="cell" size={[66, 66]} x={-250}>
			<ValueText
				name="name"
				fontSize={20}
				room={190}
				anchor={LEFT}
				x={44}
				y={15}
			/>
		</GoodsItem>
		<NoteText name="held" anchor={LEFT} x={-206} y={-16} />
		<NumberField name="picker" size={[190, 46]} x={88} />
		<PatinaButton name="btnMax" text="#1079#" size={[84, 40]} x={238} />
	</OrangeGeneralSkillBreakItemCell>
);

/**
 * The title starts at -160 and the cost ends at 160, which keeps 15 free at each end of the 350
 * wide well. Title and cost share one line, so a long title can run into the cost.
 */
const Need = ({ title, ...props }: NodeProps & { title: string }) => (
	<Well size={[350, 46]} x={-307} {...props}>
		<NoteText text={title} fontSize={20} anchor={LEFT} x={-160} />
		<RichText
			name="cost"
			fontSize={22}
			color={colors.body}
			anchor={RIGHT}
			x={160}
		/>
	</Well>
);

/**
 * The drawings list shows four rows at once, 4 * 80 + 3 * 6 = 338, and scrolls beyond that. The
 * jade list is 84 high, room for a single row, and has no scroll bar.
 */
export default (
	<OrangeGeneralSkillBreakView name="OrangeGeneralSkillBreakUI">
		<PopupWindow title="#20115#" size={[1040, 630]}>
			<SoulSealStand size={[350, 310]} x={-307} y={76}>
				<SceneText text="#20116#" anchor={RIGHT} x={158} y={127} />
			</SoulSealStand>
			<Need name="drawingsNeed" title="#20117#" y={-114} />
			<Need name="jadeNeed" title="#20118#" y={-166} />
			<GiltButton name="btnBreak" text="#20119#" x={-307} y={-246} />
			<SectionTitle title="#20117#" size={[590, 34]} x={186} y={214} />
			<DataScrollList
				name="drawings"
				row={row}
				gap={6}
				size={[608, 338]}
				x={186}
				y={23}
			>
				<ScrollBar />
			</DataScrollList>
			<SectionTitle title="#20118#" size={[590, 34]} x={186} y={-178} />
			<DataScrollList name="jade" row={row} size={[600, 84]} x={186} y={-242} />
		</PopupWindow>
	</OrangeGeneralSkillBreakView>
);
