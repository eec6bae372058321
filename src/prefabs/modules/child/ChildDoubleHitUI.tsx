/*
 * Lists event combinations in a scrolling window, each row showing up to five steps, the rewards
 * and a bonus line. The view component fills the rows, which are built from the one template
 * `combo`.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { PortraitCell } from "#core/look/PortraitCell";
import { RowFrame } from "#core/look/RowFrame";
import { Group } from "#engine/Group";
import { RecyclingList } from "#engine/RecyclingList";
import { ScrollBar } from "#look/lists";
import { NoteText, ValueText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import {
	ChildDoubleHitUI,
	DoubleHitRow,
} from "#modules/child/awakening/ChildDoubleHitUI";

const WIDTH = 800;
/** Room for the scroll bar; as much at the other side. */
const BESIDE = 14;

/**
 * Step centres run from 56 - 400 = -344 to 32 in strides of 94, so the 64-wide portraits end at x
 * = 64 and leave the right part of the row to the rewards. Each name hangs below its own portrait
 * and moves with it.
 */
const combo = (
	<DoubleHitRow size={[WIDTH, 112]} with={[<RowFrame />]}>
		<Group name="steps">
			{[0, 1, 2, 3, 4].map((step) => (
				<PortraitCell size={[64, 64]} x={56 + step * 94 - WIDTH / 2} y={13}>
					<NoteText name="name" y={-51} />
				</PortraitCell>
			))}
		</Group>
		<GoodsLine name="rewards" x={230} y={18} named />
		<ValueText name="bonus" x={230} y={-22} />
	</DoubleHitRow>
);

/**
 * The list height of 466 is exactly four rows and their gaps: 4 * 112 + 3 * 6.
 */
export default (
	<ChildDoubleHitUI name="ChildDoubleHitUI">
		<PopupWindow title="连续历练" size={[880, 620]}>
			<NoteText text="依次经历以下事件，另有所得" y={216} fontSize={20} />
			<RecyclingList
				name="list"
				size={[WIDTH + 2 * BESIDE, 466]}
				y={-44}
				gap={6}
				row={combo}
			>
				<ScrollBar />
			</RecyclingList>
		</PopupWindow>
	</ChildDoubleHitUI>
);
