import { Flash } from "#core/look/Flash";
import { Frame } from "#core/look/Frame";
import { BoundList } from "#engine/BoundList";
import type { Element, NodeProps } from "#engine/jsx-runtime";
import { Sprite } from "#engine/Sprite";
import { ScrollBar } from "#look/lists";
import { notched } from "#look/painting";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, PartTitle, ValueText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel } from "#look/windows";
import { EquipmentCell } from "#modules/equipment/EquipmentCell";
import { EquipHandleList } from "#modules/intensify/EquipHandleList";
import { EquipmentDetail } from "#modules/intensify/EquipmentDetail";
import { Showcase } from "#modules/intensify/Showcase";
import { Card } from "../equipment/card";
import item from "./equipment_Item";

export const TAB_SIZE = [1310, 602] as const;
/** The width of what stands in the middle panel. */
export const INNER_WIDTH = 504;
/** Where a panel's buttons stand. */
export const BUTTONS_Y = -254;

interface ListProps extends NodeProps {
	moduleType: number;
	/** What stands in place of the items when there are none. */
	empty: string;
}

/** The list of items; its children stand below it. */
export const ListPanel = ({ moduleType, empty, children }: ListProps) => (
	<Panel
		name="nodeEquip"
		size={[358, 602]}
		x={-476}
		with={[<EquipHandleList moduleType={moduleType} />]}
	>
		<PartTitle text="#5519#" anchor={LEFT} x={-160} y={274} />
		<NoteText name="count" fontSize={20} anchor={RIGHT} x={160} y={274} />
		<BoundList
			name="svList"
			row={item}
			columns={3}
			gap={4}
			padding={8}
			size={[346, children ? 470 : 542]}
			y={children ? 17 : -19}
		>
			<ScrollBar />
		</BoundList>
		<EmptyState
			name="empty"
			text={empty}
			picture="images/MenuIcon/equipment"
			active={false}
		/>
		{children}
	</Panel>
);

interface StockProps extends NodeProps {
	title: string;
	/** Names of the text that counts and of the list. */
	count: string;
	list: string;
	row: Element;
}

/** Much of one kind, eight a row; its children stand below it. */
export const StockPanel = ({
	title,
	count,
	list,
	row,
	children,
	...props
}: StockProps) => (
	<Panel size={[904, 602]} x={-203} {...props}>
		<PartTitle text={title} anchor={LEFT} x={-430} y={274} />
		<ValueText name={count} anchor={RIGHT} x={430} y={274} />
		<BoundList
			name={list}
			row={row}
			columns={8}
			gap={4}
			padding={8}
			size={[890, 470]}
			y={17}
		>
			<ScrollBar />
		</BoundList>
		{children}
	</Panel>
);

export const MiddlePanel = (props: NodeProps) => (
	<Panel name="middle" size={[536, 602]} x={-19} {...props} />
);

export const DetailPanel = ({ ticks = false }: { ticks?: boolean }) => (
	<Panel
		name="equipment_detail"
		size={[396, 602]}
		x={457}
		with={[<EquipmentDetail />]}
	>
		<Card ticks={ticks} anchor={[0.5, 1]} y={287} />
		<EmptyState name="empty" text="未选择装备" active={false} />
	</Panel>
);

/** The item before the forge, at the top of the middle panel. */
export const Forge = ({ height = 236 }: { height?: number }) => (
	<Showcase name="showcase" size={[INNER_WIDTH, height]} y={285 - height / 2}>
		<Sprite
			path="images/modules/intensify/forge"
			size={[INNER_WIDTH, height]}
			with={[notched]}
		/>
		<Frame frame="picture_frame" size={[INNER_WIDTH, height]} />
		<EquipmentCell name="cell" size={[120, 120]} y={height * 0.1} />
		<ValueText name="name" fontSize={26} outline={3} y={28 - height / 2} />
		<Flash name="flash" y={height * 0.1} scale={1.3} />
	</Showcase>
);

/** Stands below the forge while no item is selected. */
export const NoItem = () => (
	<EmptyState
		name="empty"
		text="请先选择装备"
		picture="images/MenuIcon/strengthen"
		y={-120}
		active={false}
	/>
);
