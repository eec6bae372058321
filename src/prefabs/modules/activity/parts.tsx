/*
 * Holds the building blocks that activity windows are put together from, some as ready elements to
 * hand over as they are, others as components that take props. Positions count from the parent's
 * centre with y upwards, so a banner 170 high at y 245 ends at 330, the upper edge of a 660 high
 * panel. The screen sets a 240 wide column beside an area of PANEL size with a gap of 10: -535 +
 * 120 is -415, and 125 - 530 is -405. That area holds two nodes in one place, an empty group and a
 * notice that starts inactive, so showing one calls for hiding the other.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { NameLabel } from "#core/common/NameLabel";
import { ClearOfNotch } from "#core/look/ClearOfNotch";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { RedPoint } from "#core/look/RedPoint";
import { RowFrame } from "#core/look/RowFrame";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { GoodsCells } from "#look/goods";
import { ScrollColumn } from "#look/lists";
import { LEFT } from "#look/places";
import { BodyText, ListText, ValueText, WindowTitle } from "#look/texts";
import { Chip, EmptyState } from "#look/things";
import { Panel, Popup, ScreenWindow } from "#look/windows";
import { ActivityBanner } from "#modules/activity/ActivityBanner";
import { ActivityEntry } from "#modules/activity/ActivityEntry";
import { ResourceBar } from "#modules/activity/ResourceBar";

/** The room that a window gives a panel. */
export const PANEL = [1060, 660] as const;

/**
 * A row for the column at the left, 216 wide so that it fits the column's 230. The icon ends at
 * -44 and the name starts at -34; with its room of 132 the name ends at 98, which is 10 short of
 * the row's edge.
 */
export const entry = (
	<ActivityEntry size={[216, 72]} with={[<RowFrame />, <Button />]}>
		<Sprite name="icon" size={[52, 52]} x={-70} />
		<NameLabel name="name" fontSize={24} room={132} anchor={LEFT} x={-34} />
		<RedPoint name="red_point" x={98} y={26} active={false} />
	</ActivityEntry>
);

/**
 * The kind picks the picture by its number, so kind 14 loads images/common/icon/res_14, and a new
 * kind needs a picture of that name.
 */
const Resource = ({ name, kind }: { name: string; kind: number }) => (
	<Chip
		name={name}
		picture={`images/common/icon/res_${kind}`}
		plus
		with={[<Button />]}
	/>
);

/** What both activity windows are made of. */
export const ActivityScreen = ({ title }: { title: string }) => (
	<ScreenWindow title={title}>
		<Panel name="left" size={[240, 660]} x={-535}>
			<ScrollColumn
				name="itemScroll"
				size={[236, 644]}
				width={230}
				gap={6}
				padding={[0, 4, 0, 4]}
			/>
		</Panel>
		<Group name="rightView" size={PANEL} x={125} />
		<Panel name="closed" size={PANEL} x={125} active={false}>
			<EmptyState text="活动暂未开放" picture="images/MenuIcon/calendar" />
		</Panel>
	</ScreenWindow>
);

/**
 * The chips give no x of their own, because the Layout on the bar sets them out in the order
 * written here, 10 apart. Their kinds don't follow that order, so name and kind have to be moved
 * together.
 */
export const resourceBar = (
	<ResourceBar
		name="resources"
		size={[702, 40]}
		with={[
			<Layout gap={10} />,
			<Align right={12} top={10} />,
			<ClearOfNotch />,
		]}
	>
		<Resource name="gold_btn" kind={2} />
		<Resource name="money_btn" kind={1} />
		<Resource name="geste_btn" kind={3} />
		<Resource name="military_node" kind={14} />
	</ResourceBar>
);

/** The upper 170 units of a panel. */
export const Banner = ({
	picture = "",
	children,
	...props
}: NodeProps & { picture?: string }) => (
	<ActivityBanner name="banner" size={[1060, 170]} y={245} {...props}>
		<Sprite name="picture" path={picture} size={[1060, 170]} />
		<WindowTitle name="title" fontSize={46} anchor={LEFT} x={-500} y={42} />
		<RichText
			name="text"
			fontSize={21}
			color={colors.onPainting}
			outline={2}
			anchor={LEFT}
			x={-500}
			y={-12}
		/>
		<Layout name="time" size={[760, 28]} gap={24} x={-120} y={-54}>
			<ListText name="span" fontSize={18} outline={2} />
			<Countdown name="left" fontSize={18} outline={2} />
		</Layout>
		{children}
	</ActivityBanner>
);

/** A reward with its name below it. */
export const namedCell = (
	<GoodsItem size={[98, 98]}>
		<ValueText name="name" fontSize={20} outline={2} room={126} y={-68} />
	</GoodsItem>
);

/** The content of a pop-up in which one reward is picked. */
export const RewardChoice = ({
	title,
	text,
}: {
	title: string;
	/**
	 * Stands above the grid. Six rewards fit a line of it, since 6 * 98 + 5 * 34 is 758 of 784;
	 * the 50 between lines and the 44 below the last leave room for the names under the cells.
	 */
	text: string;
}) => (
	<Popup title={title} width={860}>
		<BodyText text={text} />
		<GoodsCells
			name="choices"
			cell={namedCell}
			size={[784, 0]}
			direction="grid"
			align="center"
			hug="height"
			gap={[34, 50]}
			padding={[0, 8, 0, 44]}
		/>
		<ConfirmRow name="buttons" />
	</Popup>
);

/** A small label on the corner of an offer. */
export const Tag = (props: NodeProps) => (
	<Frame frame="plate_level" size={[66, 28]} {...props}>
		<ValueText name="text" fontSize={19} />
	</Frame>
);
