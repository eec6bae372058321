/*
 * Builds a popup with a heading line above a list of records, plus an `EmptyPopup` as its sibling.
 * One column table feeds both the headings and the row template, which keeps them aligned.
 */
import { RowFrame } from "#core/look/RowFrame";
import { Group } from "#engine/Group";
import { EmptyPopup } from "#look/empty";
import { LEFT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { Popup } from "#look/windows";
import {
	InspireRecordItem,
	InspireRecordView,
} from "#modules/competition/InspireRecordView";
import { ShortRecords } from "../contest/parts";

/**
 * Node name, heading and left edge of a column. The heading group and the row are both 844 wide,
 * so one x suits both. `as const` keeps the entries as tuples; otherwise x would have the type
 * string or number.
 */
const COLUMNS = [
	["round", "轮次", -400],
	["player", "主公", -250],
	["cheered", "助威的局", 70],
	["won", "获胜的局", 250],
] as const;

const row = (
	<InspireRecordItem size={[844, 64]} with={[<RowFrame />]}>
		{COLUMNS.map(([name, , x]) => (
			<ValueText name={name} room={300} anchor={LEFT} x={x} />
		))}
	</InspireRecordItem>
);

/**
 * The headings take text and x and skip the node name, while the row takes name and x and skips
 * the text.
 */
export default (
	<InspireRecordView name="inspire_record_view">
		<Popup title="#4833#" width={940} gap={4}>
			<Group size={[844, 30]}>
				{COLUMNS.map(([, text, x]) => (
					<NoteText text={text} anchor={LEFT} x={x} />
				))}
			</Group>
			<ShortRecords width={868} row={row} />
		</Popup>
		<EmptyPopup text="32强赛起可以助威" lead="看赛况" />
	</InspireRecordView>
);
