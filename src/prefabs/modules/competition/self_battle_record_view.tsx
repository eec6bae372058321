/*
 * Builds a popup listing a player's own duels, with headings, a hidden seal and an `EmptyPopup` as
 * sibling. Headings and rows keep separate x values that have to agree, since both are laid out
 * 944 wide.
 */
import { NameLabel } from "#core/common/NameLabel";
import { Frame } from "#core/look/Frame";
import { RowFrame } from "#core/look/RowFrame";
import { Seal } from "#core/look/Seal";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { EmptyPopup } from "#look/empty";
import { LEFT } from "#look/places";
import { BodyText, NoteText, PartTitle, ValueText } from "#look/texts";
import { Popup } from "#look/windows";
import {
	SelfBattleRecordItem,
	SelfBattleRecordView,
} from "#modules/competition/SelfBattleRecordView";
import { ShortRecords } from "../contest/parts";

/**
 * The first three x values repeat those of `round`, `opponent` and `score` in the row. The fourth,
 * 130, meets the left edge of the first report button at 158 - 29 = 129.
 */
const HEADS = [
	["#4837#", -452],
	["#4838#", -270],
	["#4839#", 30],
	["#4954#", 130],
] as const;

/**
 * Sets count from 1, giving `report_1` at x 158 up to `report_5` at 422, with gaps of 8 between
 * buttons 58 wide. The label inside is called `result` in all five, so the button's name is what
 * tells them apart.
 */
const row = (
	<SelfBattleRecordItem size={[944, 64]} with={[<RowFrame />]}>
		<BodyText name="round" anchor={LEFT} x={-452} />
		<NameLabel name="opponent" room={280} anchor={LEFT} x={-270} />
		<ValueText name="score" anchor={LEFT} x={30} />
		{[1, 2, 3, 4, 5].map((set) => (
			<Button
				name={`report_${set}`}
				size={[58, 48]}
				x={92 + set * 66}
				with={[<Frame frame="chip" />]}
			>
				<PartTitle name="result" />
			</Button>
		))}
	</SelfBattleRecordItem>
);

/**
 * The seal is 84 high in a heading line of 30, so it reaches beyond the line on purpose of its
 * size and offset; it starts inactive.
 */
export default (
	<SelfBattleRecordView name="self_battle_record_view">
		<Popup title="#4821#" width={1040} gap={4}>
			<Group name="heads" size={[944, 30]}>
				{HEADS.map(([text, x]) => (
					<NoteText text={text} anchor={LEFT} x={x} />
				))}
				<Seal
					name="out"
					text="淘汰"
					stamped
					size={[84, 84]}
					x={390}
					y={28}
					active={false}
				/>
			</Group>
			<ShortRecords width={968} row={row} />
		</Popup>
		<EmptyPopup text="还没有对决" lead="看赛况" />
	</SelfBattleRecordView>
);
