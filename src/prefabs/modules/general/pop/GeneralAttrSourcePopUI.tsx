/*
 * Lays out a wide popup that breaks a general's attributes down by source: a grid of facts on top,
 * a table of three attributes against nine sources in the middle, and a scrolling list of sworn
 * rows below. Captions and values of the table share columnAt, which keeps them lined up.
 */
import { colors } from "#core/look/colors";
import { DataScrollList } from "#engine/DataScrollList";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { ScrollBar } from "#look/lists";
import { LEFT } from "#look/places";
import { ListText, NoteText, ValueText } from "#look/texts";
import { Popup, SectionTitle, Well } from "#look/windows";
import { GeneralAttrSourcePopView } from "#modules/general/info/GeneralAttrSourcePopView";
import { AttrRow } from "../com/attrRows";
import { swornRow } from "../com/swornRow";

/**
 * Three facts of 324 with two gaps of 6 fill this exactly.
 */
const WIDTH = 984;
/**
 * The order fixes the columns: entry i is captioned by lb{i} and its amounts go in val{i}.
 */
const SOURCES = [
	"#11102#",
	"#1368#",
	"#1771#",
	"#11103#",
	"#11104#",
	"#11105#",
	"#5988#",
	"#11106#",
	"#20113#",
];
/**
 * Three lines of three; at 38 high with gaps of 4 they take the 122 of the facts layout.
 */
const FACTS = 9;

/**
 * Nine columns run from -240 to 448, within the half width of 492; a tenth would fall outside.
 */
const columnAt = (i: number) => -240 + i * 86;

/**
 * Rows land at y 28, -14 and -56, leaving 4 between wells of 38.
 */
const attribute = (k: number) => (
	<Well name={`attr${k}`} size={[WIDTH, 38]} y={28 - k * 42}>
		<ListText name="title" x={-476} anchor={LEFT} />
		<ValueText name="val" x={-360} fontSize={24} color={colors.gain} />
		{SOURCES.map((_, i) => (
			<ListText name={`val${i}`} x={columnAt(i)} />
		))}
	</Well>
);

export default (
	<GeneralAttrSourcePopView name="GeneralAttrSourcePopUI">
		<Popup title="#542#" width={WIDTH + 76} gap={10}>
			<Layout
				name="facts"
				size={[WIDTH, 122]}
				direction="grid"
				columns={3}
				gap={[6, 4]}
			>
				{Array.from({ length: FACTS }, () => (
					<AttrRow size={[324, 38]} />
				))}
			</Layout>
			<Group name="sources" size={[WIDTH, 154]}>
				<Group name="captions" y={63}>
					<NoteText text="合计" x={-360} />
					{SOURCES.map((text, i) => (
						<NoteText name={`lb${i}`} text={text} x={columnAt(i)} />
					))}
				</Group>
				{[0, 1, 2].map(attribute)}
			</Group>
			<Group name="sworn" size={[WIDTH, 200]}>
				<SectionTitle title="#6275#" size={[WIDTH, 34]} y={85} />
				<DataScrollList
					name="list"
					size={[WIDTH, 164]}
					y={-18}
					columns={3}
					gap={6}
					padding={1}
					row={swornRow}
				>
					<ScrollBar />
				</DataScrollList>
			</Group>
		</Popup>
	</GeneralAttrSourcePopView>
);
