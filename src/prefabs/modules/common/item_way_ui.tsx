/*
 * Lays out the popup that lists where an item can be got. One row template holds three hidden
 * layouts for different kinds of sources, and they share a single button. A hidden notice stands
 * by for an empty list.
 */
import { RowFrame } from "#core/look/RowFrame";
import { ShortList } from "#core/look/ShortList";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Sprite } from "#engine/Sprite";
import { PatinaButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { ListText, NoteText, ValueText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Popup } from "#look/windows";
import { ItemWayItem } from "#modules/item_way/ItemWayItem";
import { ItemWayView } from "#modules/item_way/ItemWayView";

/**
 * The left edge of the row's texts, 12 to the right of the icon.
 */
const text = { anchor: LEFT, x: -196 } as const;

/**
 * One layout of the row. It starts hidden, so a row shows no source until one of its layouts is
 * made active.
 */
const Content = ({ children, ...props }: NodeProps) => (
	<Group active={false} {...props}>
		<Sprite name="icon" size={[56, 56]} x={-236} />
		{children}
	</Group>
);

/**
 * In the battle layout the texts end at 4, the item's name takes 14 to 134, and the button begins
 * at 149. Wider rooms would make them overlap.
 */
const way = (
	<ItemWayItem name="item_way_item" size={[552, 80]} with={[<RowFrame />]}>
		<Content name="singleNode">
			<ValueText name="name" {...text} />
		</Content>
		<Content name="battleNode">
			<ValueText name="campaignName" room={200} {...text} y={15} />
			<NoteText name="npcLabel" room={200} {...text} y={-15} />
			<ListText name="itemName" room={120} anchor={RIGHT} x={134} />
		</Content>
		<Content name="eliteNode">
			<ValueText name="name" {...text} y={15} />
			<NoteText name="place" {...text} y={-15} />
		</Content>
		<PatinaButton name="go_btn" text="#70050#" size={[110, 44]} x={204} />
	</ItemWayItem>
);

/**
 * The step of 88 is the row's 80 plus the gap of 8.
 */
export default (
	<ItemWayView name="item_way_ui">
		<Popup title="#5542#">
			<ShortList name="list" row={way} size={[576, 0]} step={88} gap={8}>
				<ScrollBar />
			</ShortList>
			<EmptyState
				name="tips"
				text="暂无直达途径，可留意战役掉落"
				size={[300, 150]}
				active={false}
			/>
		</Popup>
	</ItemWayView>
);
