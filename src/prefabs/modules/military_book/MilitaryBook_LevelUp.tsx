/*
 * Lays out the popup for raising a book's level: three materials to tap, a field for how many to
 * use, then the change of level and the bar of experience with the gain written beside it.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { colors } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { RowFrame } from "#core/look/RowFrame";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { Bar } from "#look/bars";
import { PatinaButton } from "#look/buttons";
import { Change } from "#look/changes";
import { NumberField } from "#look/fields";
import { LEFT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { Popup, Well } from "#look/windows";
import { MilitaryBook_LevelUp } from "#modules/military_book/MilitaryBook_LevelUp";

/**
 * The names `item0` to `item2` come from the index, and so does the place: 232 * (i - 1) gives
 * -232, 0 and 232. With a width of 220 that leaves gaps of 12 and fills the 684 of the group
 * exactly.
 */
export default (
	<MilitaryBook_LevelUp name="MilitaryBook_LevelUp">
		<Popup title="#60005#" width={760} gap={12}>
			<Group name="items" size={[684, 190]}>
				{[0, 1, 2].map((i) => (
					<Button
						name={`item${i}`}
						size={[220, 190]}
						x={232 * (i - 1)}
						with={[<RowFrame />]}
					>
						<ItemCell name="cell" size={[98, 98]} y={32} />
						<ValueText name="name" y={-40} room={208} />
						<NoteText name="worth" y={-70} />
					</Button>
				))}
			</Group>
			<Well name="count" size={[684, 64]}>
				<NoteText text="#60006#" fontSize={20} anchor={LEFT} x={-330} />
				<NumberField name="picker" size={[260, 48]} />
				<PatinaButton name="btnMax" text="#1079#" size={[100, 40]} x={276} />
			</Well>
			<Change name="level" title="当前等级" size={[684, 44]} />
			<Group name="exp" size={[684, 36]}>
				<Bar name="progress" text="" size={[570, 24]} x={-55} />
				<ValueText name="added" color={colors.gain} x={288} />
			</Group>
			<ConfirmRow name="buttons" />
		</Popup>
	</MilitaryBook_LevelUp>
);
