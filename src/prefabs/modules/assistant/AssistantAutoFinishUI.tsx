/*
 * Lays out the record of automatically finished tasks, one row for each result with its goods, and
 * a notice for when there are none yet.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { RowFrame } from "#core/look/RowFrame";
import { ShortList } from "#core/look/ShortList";
import { DataScrollList } from "#engine/DataScrollList";
import { Sprite } from "#engine/Sprite";
import { EmptyPopup } from "#look/empty";
import { ScrollBar } from "#look/lists";
import { LEFT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { Popup } from "#look/windows";
import {
	AssistantAutoFinishUI,
	FinishRow,
} from "#modules/assistant/AssistantAutoFinishUI";

/**
 * The goods scroll sideways only. Seven items of 68 with six gaps of 8 fill the 524 exactly;
 * further ones have to be scrolled to.
 */
const row = (
	<FinishRow size={[772, 88]} with={[<RowFrame />]}>
		<Sprite name="icon" size={[56, 56]} x={-342} />
		<ValueText name="name" room={140} x={-302} y={15} anchor={LEFT} />
		<NoteText name="result" x={-302} y={-17} anchor={LEFT} />
		<DataScrollList
			name="goods"
			size={[524, 72]}
			x={112}
			horizontal
			vertical={false}
			gap={8}
			row={<GoodsItem size={[68, 68]} />}
		/>
	</FinishRow>
);

/**
 * The step of 94 is the row's height of 88 plus the gap of 6, so change all three together.
 */
export default (
	<AssistantAutoFinishUI name="AssistantAutoFinishUI">
		<Popup title="执行记录" width={860}>
			<ShortList name="list" size={[796, 0]} gap={6} step={94} row={row}>
				<ScrollBar />
			</ShortList>
		</Popup>
		<EmptyPopup text="新的执行结果会记在这里" lead="去办理" />
	</AssistantAutoFinishUI>
);
