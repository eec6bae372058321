/*
 * Lays out the popup for a resource that is needed: its icon, name, count and description on top,
 * and below them the list of ways to get it, with rows from `res_way_item`.
 */
import { ResWayView } from "#core/common/ResWayView";
import { Frame } from "#core/look/Frame";
import { ShortList } from "#core/look/ShortList";
import { Group } from "#engine/Group";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, PartTitle, ValueText } from "#look/texts";
import { Popup, SectionTitle } from "#look/windows";
import wayItem from "./res_way_item";

/**
 * The left edge of the head, which is 540 wide and has its origin in the middle.
 */
const EDGE = -270;

/**
 * The count starts at 154 and has room for 116, so it ends exactly at the right edge, 270. The
 * list's step of 70 is the row's 64 plus the gap of 6.
 */
export default (
	<ResWayView name="res_way_ui">
		<Popup title="#18126#" gap={10}>
			<Group name="goods" size={[540, 100]}>
				<Frame frame="cell_empty" x={EDGE + 42} />
				<Sprite name="res_icon" size={[60, 60]} x={EDGE + 42} />
				<PartTitle
					name="res_name"
					anchor={LEFT}
					x={EDGE + 104}
					y={24}
					fontSize={28}
				/>
				<NoteText text="#18127#" anchor={RIGHT} x={150} y={24} />
				<ValueText name="res_count" anchor={LEFT} x={154} y={24} room={116} />
				<RichText
					name="res_desc"
					anchor={[0, 1]}
					x={EDGE + 104}
					y={2}
					fontSize={20}
					maxWidth={430}
				/>
			</Group>
			<SectionTitle title="#5542#" size={[540, 34]} />
			<ShortList name="list" row={wayItem} size={[564, 0]} gap={6} step={70}>
				<ScrollBar />
			</ShortList>
		</Popup>
	</ResWayView>
);
