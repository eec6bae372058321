/*
 * Lays out the window for sharing out attribute points among tavern generals: a header of radio
 * buttons above a list with one row for each general. Header and rows are separate nodes that line
 * up only because both are 944 wide, centred on the same x, and take their column positions from
 * the same constants.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { Frame } from "#core/look/Frame";
import { RowFrame } from "#core/look/RowFrame";
import { BoundList } from "#engine/BoundList";
import { ToggleGroup } from "#engine/ToggleGroup";
import { GiltButton } from "#look/buttons";
import { RadioButton } from "#look/fields";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { BodyText, NoteText, ValueText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import {
	ATTRIBUTES,
	TavernGeneralItem,
} from "#modules/tavern/TavernGeneralItem";
import { TavernGeneralUI } from "#modules/tavern/TavernGeneralUI";

/**
 * Centre of the rebirth column, in the header and in the rows.
 */
const REBIRTHS_X = -258;
/**
 * Column i has its seam here: -118, 50, 218 and so on. The value ends at the seam and its bonus
 * starts 4 after it.
 */
const columnX = (i: number) => -118 + 168 * i;

/**
 * flatMap puts each attribute's two labels into one flat list of children. The bonus label's name
 * is the column name plus "Add", so it changes along with ATTRIBUTES.
 */
const row = (
	<TavernGeneralItem size={[944, 68]} with={[<RowFrame />]}>
		<GeneralHead name="head" size={[58, 58]} x={-434} />
		<ValueText name="generalName" x={-394} anchor={LEFT} room={106} />
		<ValueText name="relife" x={REBIRTHS_X} />
		{ATTRIBUTES.flatMap(({ column }, i) => [
			<ValueText name={column} x={columnX(i)} anchor={RIGHT} />,
			<NoteText
				name={`${column}Add`}
				x={columnX(i) + 4}
				anchor={LEFT}
				room={80}
				color={colors.gain}
			/>,
		])}
	</TavernGeneralItem>
);

/**
 * Toggle names count from 1 while the index counts from 0, so the first attribute is toggle1, and
 * it alone starts on. Each is 160 wide in a step of 168, which leaves 8 between neighbours.
 */
export default (
	<TavernGeneralUI name="TavernGeneralUI">
		<PopupWindow title="属性分配" size={[1040, 640]}>
			<ToggleGroup
				name="chooseAttrHead"
				size={[944, 56]}
				y={212}
				with={[<Frame frame="well" />]}
			>
				<BodyText text="武将" x={-394} anchor={LEFT} />
				<BodyText text="转生" x={REBIRTHS_X} />
				{ATTRIBUTES.map((_, i) => (
					<RadioButton
						name={`toggle${i + 1}`}
						size={[160, 52]}
						x={columnX(i) + 4}
						isOn={i === 0}
					/>
				))}
			</ToggleGroup>
			<BoundList
				name="generalScroll"
				size={[968, 392]}
				y={-18}
				gap={4}
				row={row}
			>
				<ScrollBar />
			</BoundList>
			<NoteText
				text="长按可连续分配"
				fontSize={20}
				x={124}
				y={-260}
				anchor={LEFT}
			/>
			<GiltButton name="btnSure" text="#1484#" y={-260} />
			<Flash name="sucAni" path="effect/ui/tavern/QT099" scale={1.6} />
		</PopupWindow>
	</TavernGeneralUI>
);
