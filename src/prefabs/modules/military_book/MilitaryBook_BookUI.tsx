/*
 * Lays out the page of books: a list to pick from on the left, and the chosen book with its
 * attributes and buttons on the right. The right panel carries a component of its own,
 * `MilitaryBook_InfoUI`, next to the one at the root.
 */
import { PayButton } from "#core/common/PayButton";
import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { PickList } from "#core/look/PickList";
import { PushButton } from "#core/look/PushButton";
import { Seal } from "#core/look/Seal";
import { Stars } from "#core/look/Stars";
import { PatinaButton } from "#look/buttons";
import { Facts } from "#look/facts";
import { ScrollBar } from "#look/lists";
import { NoteText, ValueText } from "#look/texts";
import { Panel, SectionTitle, TabBody } from "#look/windows";
import { MilitaryBook_BookUI } from "#modules/military_book/MilitaryBook_BookUI";
import { MilitaryBook_InfoUI } from "#modules/military_book/MilitaryBook_InfoUI";
import { MilitaryBook_Item } from "#modules/military_book/MilitaryBook_Item";
import { BookCard } from "./parts";

/**
 * `stars` and `closed` share one place, so only one of them can be read at a time. `inUse` is a
 * small seal on the lower right corner of the cell.
 */
const book = (
	<MilitaryBook_Item size={[226, 128]} with={[<Frame frame="row" />]}>
		<Frame name="selected" frame="row_selected" size={[226, 128]} />
		<ItemCell name="cell" size={[92, 92]} x={-56} />
		<ValueText name="name" room={106} x={52} y={18} />
		<Stars name="stars" starSize={19} x={52} y={-18} />
		<NoteText name="closed" text="未开启" x={52} y={-18} />
		<Seal name="inUse" text="用" size={[30, 30]} x={-22} y={-34} />
	</MilitaryBook_Item>
);

/**
 * The panels leave 10 between them: the left one ends at -169, the right one starts at -159. In
 * the right one the card ends at 75 and a column 310 wide starts at 85; two buttons of 150 with 10
 * between them fill it. `btnMain` and the seal `top` overlap, so they are meant for different
 * states.
 */
export default (
	<MilitaryBook_BookUI name="MilitaryBook_BookUI">
		<TabBody>
			<Panel name="books" size={[486, 602]} x={-412}>
				<SectionTitle title="#60001#" size={[462, 34]} y={274} />
				<PickList
					name="list"
					row={book}
					columns={2}
					gap={6}
					padding={6}
					size={[480, 546]}
					y={-24}
				>
					<ScrollBar />
				</PickList>
			</Panel>
			<Panel
				name="info"
				size={[814, 602]}
				x={248}
				with={[<MilitaryBook_InfoUI />]}
			>
				<BookCard size={[470, 578]} x={-160} />
				<SectionTitle name="attrTitle" size={[310, 34]} x={240} y={274} />
				<Facts rows={4} cell={[310, 48]} x={240} y={148} />
				<PatinaButton
					name="btnSkill"
					text="技能"
					size={[150, 56]}
					x={160}
					y={-4}
				/>
				<PatinaButton
					name="btnExchange"
					text="#60004#"
					size={[150, 56]}
					x={320}
					y={-4}
				/>
				<PushButton name="btnSet" size={[310, 56]} x={240} y={-76} />
				<PayButton name="btnMain" x={240} y={-240} />
				<Seal
					name="top"
					text="已满阶"
					stamped
					size={[110, 110]}
					x={240}
					y={-206}
				/>
			</Panel>
		</TabBody>
	</MilitaryBook_BookUI>
);
