/*
 * Builds the two templates for showing a general in a list, a wide row and an upright tile, and a
 * panel that lays out a given template in three columns. Both templates are GeneralHeadItem nodes
 * that hold a "general" button and a "btnAdd" over the same spot, with the same node names inside,
 * so one logic can serve either shape.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { Frame } from "#core/look/Frame";
import type { PickList } from "#core/look/PickList";
import { RedPoint } from "#core/look/RedPoint";
import { Button } from "#engine/Button";
import type { Element } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import type { RecyclingList } from "#engine/RecyclingList";
import { Sprite } from "#engine/Sprite";
import { ScrollBar } from "#look/lists";
import { PatinaTag } from "#look/marks";
import { LEFT } from "#look/places";
import { CountText, NoteText, SceneText, ValueText } from "#look/texts";
import { Panel, SectionTitle } from "#look/windows";
import { GeneralHeadAddItem } from "#modules/general/list/GeneralHeadAddItem";
import { GeneralHeadItem } from "#modules/general/list/GeneralHeadItem";

/**
 * GeneralListPanel derives its list height from ROW[1], so a change here alters how many rows fit.
 * With a gap of 8 the step is 92: a panel 602 high leaves 548, which gives six whole rows and a
 * list 546 high.
 */
export const ROW = [226, 84] as const;
/**
 * Its height matches the 116 of GeneralStrip, which shows one line of these tiles.
 */
const TILE = [92, 116] as const;

/**
 * A function, so that the row and the tile each get elements of their own. The layouts around them
 * are tight: 90 holds three tags of 28 with gaps of 3, and the tile's 78 holds a 26 and a 28
 * pushed to the two sides by a gap of 24.
 */
const marks = () => [
	<Sprite name="spEquipStatus" size={[26, 26]} />,
	<PatinaTag name="mirrorSp" text="影" size={[28, 26]} />,
	<PatinaTag name="spExpire" text="练" size={[28, 26]} />,
	<PatinaTag name="formationSp" text="阵" size={[28, 26]} />,
];

/** A general in a column. */
export const headRow = (
	<GeneralHeadItem size={ROW}>
		<Button name="general" size={ROW} with={[<Frame frame="row" />]}>
			<Frame name="spSelected" frame="row_selected" size={ROW} active={false} />
			<GeneralHead name="head" size={[70, 70]} x={-71}>
				<ValueText name="name" x={45} y={17} anchor={LEFT} room={128} />
			</GeneralHead>
			<NoteText name="level" x={-26} y={-17} anchor={LEFT} fontSize={19} />
			<Layout name="marks" size={[90, 26]} x={60} y={-17} gap={3} align="right">
				{marks()}
			</Layout>
			<RedPoint name="sworn_redPoint" x={-40} y={31} />
			<RedPoint name="redPoint" x={102} y={31} />
		</Button>
		<GeneralHeadAddItem name="btnAdd" size={ROW} with={[<Frame frame="row" />]}>
			<Frame frame="round_plus" x={-71} />
			<NoteText text="增加栏位" fontSize={22} x={-26} anchor={LEFT} />
		</GeneralHeadAddItem>
	</GeneralHeadItem>
);

/** A general in a strip or a grid, also on a painting. */
export const headTile = (
	<GeneralHeadItem size={TILE}>
		<Button name="general" size={TILE}>
			<GeneralHead name="head" size={[84, 84]} y={12}>
				<SceneText name="name" y={-60} fontSize={18} room={92} />
			</GeneralHead>
			<Frame
				name="spSelected"
				frame="cell_selected"
				size={[84, 84]}
				y={12}
				active={false}
			/>
			<CountText name="level" x={-37} y={41} anchor={LEFT} />
			<Layout name="marks" size={[78, 26]} y={-14} gap={24} align="right">
				{marks()}
			</Layout>
		</Button>
		<GeneralHeadAddItem
			name="btnAdd"
			size={[84, 84]}
			y={12}
			with={[<Frame frame="cell_empty" />]}
		>
			<Frame frame="round_plus" />
		</GeneralHeadAddItem>
	</GeneralHeadItem>
);

interface HeadsPanelProps {
	/**
	 * The caller hands over the component itself; both lists are imported here as types only.
	 * Whatever is passed must accept the row, columns, gap and padding set below.
	 */
	readonly list: typeof RecyclingList | typeof PickList;
	/**
	 * May be up to 105 wide: the list's 344 less 12 of padding and 16 of gaps, shared by three
	 * columns.
	 */
	readonly row: Element;
}

/** Generals, three a row, at the left of a tab. */
export const HeadsPanel = ({ list: List, row }: HeadsPanelProps) => (
	<Panel name="heads" size={[350, 602]} x={-480}>
		<SectionTitle title="#161#" size={[326, 34]} y={274} />
		<List
			name="list"
			row={row}
			columns={3}
			gap={8}
			padding={6}
			size={[344, 546]}
			y={-24}
		>
			<ScrollBar />
		</List>
	</Panel>
);
