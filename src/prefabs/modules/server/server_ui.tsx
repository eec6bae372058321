import { Frame } from "#core/look/Frame";
import { DataScrollList } from "#engine/DataScrollList";
import type { NodeProps } from "#engine/jsx-runtime";
import { ListText } from "#look/texts";
import { PopupWindow, SectionTitle } from "#look/windows";
import { ServerCommonUseView } from "#modules/server/ServerCommonUseView";
import { ServerItemView2 } from "#modules/server/ServerItemView2";
import { ServerListView } from "#modules/server/ServerListView";
import { ServersView } from "#modules/server/ServersView";
import group from "./group_ui";
import item, { serverTexts } from "./server_item_ui";

const List = ({ size = [764, 440], ...props }: NodeProps) => (
	<ServerListView size={size} {...props}>
		<DataScrollList name="rows" row={item} size={size} columns={2} gap={8}>
			<Frame name="bar" frame="scroll_bar" size={[8, 40]} x={378} />
		</DataScrollList>
	</ServerListView>
);

export default (
	<ServersView name="server_ui">
		<PopupWindow title="#15067#" size={[1060, 620]}>
			<SectionTitle title="#40076#" size={[200, 34]} x={-392} y={190} />
			<SectionTitle title="#40077#" size={[760, 34]} x={112} y={190} />
			<DataScrollList
				name="server_group"
				row={group}
				size={[204, 440]}
				gap={8}
				x={-392}
				y={-56}
			/>
			<List name="server_list" x={112} y={-56} />
			<ServerCommonUseView
				name="common_use_server"
				x={112}
				y={-56}
				active={false}
			>
				<ServerItemView2
					name="last"
					size={[752, 84]}
					y={178}
					with={[<Frame frame="row_selected" />]}
				>
					{serverTexts}
					<ListText text="选择该服务器" x={220} />
				</ServerItemView2>
				<List name="others" size={[764, 344]} y={-48} />
			</ServerCommonUseView>
		</PopupWindow>
	</ServersView>
);
