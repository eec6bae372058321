/*
 * Shows the table of offices in a popup: fixed headings above a recycling list, with both built
 * from the same column table so that they stay aligned.
 */
import { RowFrame } from "#core/look/RowFrame";
import { RecyclingList } from "#engine/RecyclingList";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { ListText, NoteText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import {
	OfficerLine,
	PrestigeOfficerExplainView,
} from "#modules/protect/PrestigeOfficerExplainView";

/**
 * The x values count from the middle of both the window and the row, which works because the list
 * is centred. Texts anchored LEFT start at x, those anchored RIGHT end there.
 */
const COLUMNS = [
	{ text: "官职", x: -452, anchor: LEFT },
	{ text: "特权", x: -250, anchor: LEFT },
	{ text: "俸禄", x: 160, anchor: RIGHT },
	{ text: "橙玉", x: 290, anchor: RIGHT },
	{ text: "攻防加成", x: 450, anchor: RIGHT },
];

/**
 * The cells have no names, so only their order tells them apart; reordering COLUMNS reorders the
 * children of OfficerLine. Each starts with its heading as text.
 */
const row = (
	<OfficerLine size={[944, 48]} with={[<RowFrame />]}>
		{COLUMNS.map((column) => (
			<ListText {...column} />
		))}
	</OfficerLine>
);

/**
 * Rows of 48 with gaps of 6 put nine whole rows, 480 in height, into the list of 486.
 */
export default (
	<PrestigeOfficerExplainView name="prestige_officer_explain_ui">
		<PopupWindow title="官职一览" size={[1040, 640]}>
			{COLUMNS.map((column) => (
				<NoteText {...column} y={222} />
			))}
			<RecyclingList name="list" size={[964, 486]} y={-42} gap={6} row={row}>
				<ScrollBar />
			</RecyclingList>
		</PopupWindow>
	</PrestigeOfficerExplainView>
);
