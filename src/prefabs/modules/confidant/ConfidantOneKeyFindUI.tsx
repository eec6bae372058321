/*
 * Builds a popup for visiting several people in one run. Tabs and a tick-all box stand above a
 * grid of people, and the number of talks, the price and the start button below it. `person` is
 * the template that the recycling list repeats for its cells.
 */
import { RunPrice } from "#core/common/RunPrice";
import { PortraitCell } from "#core/look/PortraitCell";
import { Group } from "#engine/Group";
import { RecyclingList } from "#engine/RecyclingList";
import { Toggle } from "#engine/Toggle";
import { GiltButton } from "#look/buttons";
import { CheckBox, NumberField, tick } from "#look/fields";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { Tabs } from "#look/tabs";
import { BodyText, ListText, NoteText, ValueText } from "#look/texts";
import { Popup, Well } from "#look/windows";
import { ConfidantOneKeyFindUI } from "#modules/confidant/search/ConfidantOneKeyFindUI";
import { ConfidantTickItem } from "#modules/confidant/search/ConfidantTickItem";

const WIDTH = 964;

/**
 * The toggle is the root, and `ConfidantTickItem` is attached to it through `with`. `tick` is
 * called as a function, not used as a tag, and its result becomes a child of the toggle.
 */
const person = (
	<Toggle size={[118, 122]} with={[<ConfidantTickItem />]}>
		<PortraitCell name="icon" size={[84, 84]} y={12} />
		<ListText name="name" y={-46} room={110} />
		{tick({ scale: 0.8, x: 33, y: -21 })}
	</Toggle>
);

/**
 * Eight cells of 118 take 944 of the list's 960 width, so a wider cell or a ninth column would not
 * fit. The number of talks is limited to 1 to 99. The count is anchored on its right at 350, so
 * longer numbers grow away from the box, which begins at 382.
 */
export default (
	<ConfidantOneKeyFindUI name="ConfidantOneKeyFindUI">
		<Popup title="自动寻访" width={1040} gap={10}>
			<Group size={[WIDTH, 46]}>
				<Tabs name="kinds" texts={["百姓", "佳人"]} size={[240, 46]} x={-362} />
				<ValueText name="count" x={350} anchor={RIGHT} />
				<CheckBox name="all" text="全选" size={[96, 40]} x={430} />
			</Group>
			<Well size={[WIDTH, 340]}>
				<RecyclingList
					name="persons"
					size={[WIDTH - 4, 332]}
					columns={8}
					row={person}
				>
					<ScrollBar />
				</RecyclingList>
			</Well>
			<NoteText text="#80172#" fontSize={20} />
			<Group size={[WIDTH, 64]}>
				<BodyText text="交谈次数" x={-300} />
				<NumberField name="times" min={1} max={99} x={-130} />
				<RunPrice name="price" anchor={LEFT} x={0} />
				<GiltButton name="btnStart" text="开始寻访" x={360} />
			</Group>
		</Popup>
	</ConfidantOneKeyFindUI>
);
