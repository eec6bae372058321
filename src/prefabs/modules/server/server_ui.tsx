/*
 * Builds the server window, with groups in a left column and servers to its right. The right side
 * holds two views in the same place: a plain list, and an inactive one that puts a single row
 * above a second list. Both lists come from List, so their rows and columns match.
 */
import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { DataScrollList } from "#engine/DataScrollList";
import type { NodeProps } from "#engine/jsx-runtime";
import { ScrollBar } from "#look/lists";
import { fill } from "#look/places";
import { RiverView } from "#look/scenery";
import { ListText } from "#look/texts";
import { PopupWindow, SectionTitle } from "#look/windows";
import { ServerCommonUseView } from "#modules/server/ServerCommonUseView";
import { ServerItemView2 } from "#modules/server/ServerItemView2";
import { ServerListView } from "#modules/server/ServerListView";
import { ServersView } from "#modules/server/ServersView";
import group from "./group_ui";
import item, { serverTexts } from "./server_item_ui";

/**
 * Without a bottom a node keeps its own height; the lists pass both, and 128 and 32 leave 380 of
 * the window's 540.
 */
const below = (top: number, bottom?: number) => [
	<Align top={top} bottom={bottom} />,
];

/**
 * Two 372-wide rows and the gap of 8 take 752 of the 764, leaving 12 spare.
 */
const List = (props: NodeProps) => (
	<ServerListView size={[764, 0]} {...props}>
		<DataScrollList name="rows" row={item} columns={2} gap={8} with={[fill]}>
			<ScrollBar />
		</DataScrollList>
	</ServerListView>
);

/**
 * The single row is 752 wide and shifted by -6 to share the list's left edge at -382. Its height
 * of 72 plus a gap of 8 gives the 80 at which the other rows begin.
 */
export default (
	<ServersView name="server_ui">
		<PopupWindow title="#15067#" size={[1060, 540]}>
			{/* Takes the room below the rows; the view sets its height. */}
			<RiverView
				name="river"
				size={[984, 200]}
				lift={0.65}
				with={[<Align bottom={36} />]}
			/>
			<SectionTitle
				title="#40076#"
				size={[200, 34]}
				x={-392}
				with={below(84)}
			/>
			<SectionTitle title="#40077#" size={[760, 34]} x={112} with={below(84)} />
			<DataScrollList
				name="server_group"
				row={group}
				size={[204, 0]}
				gap={8}
				x={-392}
				with={below(128, 32)}
			/>
			<List name="server_list" x={112} with={below(128, 32)} />
			<ServerCommonUseView
				name="common_use_server"
				size={[764, 0]}
				x={112}
				active={false}
				with={below(128, 32)}
			>
				<ServerItemView2
					name="last"
					size={[752, 72]}
					x={-6}
					with={[<Frame frame="row_selected" />, ...below(0)]}
				>
					{serverTexts}
					<ListText text="选择该服务器" x={220} />
				</ServerItemView2>
				<List name="others" with={below(80, 0)} />
			</ServerCommonUseView>
		</PopupWindow>
	</ServersView>
);
