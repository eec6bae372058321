/*
 * Lays out the resource tab of the warehouse: a list of categories on the left, and on the right
 * the selected goods with their buttons. A list row has a heading and Row.CELLS cells, 94 apart,
 * which is 84 of cell and 10 of space. The section line sits 54 above the row's centre, 3 past its
 * top edge at 51, and so runs through the middle of the 6 gap between rows.
 */
import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { RecyclingList } from "#engine/RecyclingList";
import { CinnabarButton, GiltButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { LEFT } from "#look/places";
import { PartTitle } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel } from "#look/windows";
import { WareHouseResourceRowView as Row } from "#modules/store/resources/WareHouseResourceRowView";
import { WareHouseResourceView } from "#modules/store/resources/WareHouseResourceView";
import { BUTTONS_Y, TAB_SIZE } from "../intensify/parts";
import { Detail } from "./parts";

/**
 * Given to "sell" and "merge" only; "use" keeps the default size of its button.
 */
const BUTTON = [170, 58] as const;

/** Lines part the categories, whose goods may fill several rows. */
const line = (
	<Row size={[868, 102]}>
		<Group name="heading" x={-410}>
			<Frame frame="section_line" size={[868, 2]} x={410} y={54} />
			<Frame frame="section_diamond" />
			<PartTitle name="title" anchor={LEFT} x={16} />
		</Group>
		<Group name="cells" x={-276}>
			{Array.from({ length: Row.CELLS }, (_, i) => (
				<ItemCell
					name={`cell${i}`}
					size={[84, 84]}
					x={94 * i}
					with={[<Button />]}
				/>
			))}
		</Group>
	</Row>
);

/**
 * Both panels have a child named "empty", so a lookup by name has to start from the right panel.
 * Detail starts inactive, which leaves the "no selection" state visible at first.
 */
export default (
	<WareHouseResourceView name="warehouse_resource_ui" size={TAB_SIZE}>
		<Panel name="left" size={[904, 602]} x={-203}>
			<RecyclingList
				name="list"
				row={line}
				gap={6}
				padding={6}
				size={[894, 586]}
			>
				<ScrollBar />
			</RecyclingList>
			<EmptyState name="empty" text="暂无资源" />
		</Panel>
		<Panel name="info" size={[396, 602]} x={457}>
			<Detail name="goods" />
			<EmptyState name="empty" text="未选择资源" />
			<Layout name="btnBox" hug="both" gap={20} y={BUTTONS_Y}>
				<CinnabarButton name="sell" text="#964#" size={BUTTON} />
				<GiltButton name="merge" text="#1620#" size={BUTTON} />
				<GiltButton name="use" text="#5299#" />
			</Layout>
		</Panel>
	</WareHouseResourceView>
);
