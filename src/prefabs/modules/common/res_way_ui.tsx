import { ResWayView } from "#core/common/ResWayView";
import { Frame } from "#core/look/Frame";
import { DataScrollList } from "#engine/DataScrollList";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { ScrollBar } from "#look/lists";
import { NoteText, PartTitle, ValueText } from "#look/texts";
import { PopupWindow, SectionTitle } from "#look/windows";
import wayItem from "./res_way_item";

const LEFT = -270;

export default (
	<ResWayView name="res_way_ui">
		<PopupWindow title="#18126#" size={[640, 600]}>
			<Frame frame="cell_empty" x={LEFT + 42} y={162} />
			<Sprite name="res_icon" size={[60, 60]} x={LEFT + 42} y={162} />
			<PartTitle
				name="res_name"
				anchor={[0, 0.5]}
				x={LEFT + 104}
				y={186}
				fontSize={28}
			/>
			<NoteText text="#18127#" anchor={[1, 0.5]} x={150} y={186} />
			<ValueText name="res_count" anchor={[0, 0.5]} x={154} y={186} />
			<RichText
				name="res_desc"
				anchor={[0, 1]}
				x={LEFT + 104}
				y={164}
				fontSize={20}
				maxWidth={430}
			/>
			<SectionTitle title="#5542#" size={[540, 34]} y={84} />
			<DataScrollList
				name="list"
				row={wayItem}
				size={[560, 300]}
				y={-92}
				gap={6}
			>
				<ScrollBar />
			</DataScrollList>
		</PopupWindow>
	</ResWayView>
);
