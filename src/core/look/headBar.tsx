/*
 * Lays a frame across the upper edge, with a back button and the title at the left and an empty
 * row at the right. `CommonHeadView` receives the kinds in `goods` and a `ResourceChip` as prefab
 * for its items; `HeadBar` itself puts no chip into the row. Button, title and row carry
 * `ClearOfNotch` beside their `Align`.
 */
import { CommonHeadItem } from "#core/common/CommonHeadItem";
import { CommonHeadView } from "#core/common/CommonHeadView";
import { Align } from "#engine/Align";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { RoundButton } from "./buttons";
import { ClearOfNotch } from "./ClearOfNotch";
import { Frame } from "./Frame";
import { LEFT } from "./places";
import { WindowTitle } from "./texts";
import { Chip } from "./things";

/** The role's amount of a resource. */
const ResourceChip = (props: NodeProps) => (
	<Chip
		name="common_head_item"
		plus
		text="0"
		{...props}
		with={[<CommonHeadItem />]}
	/>
);

/**
 * Other node props go on to the view and can replace its name or size, but a `with` is lost, since
 * the bar's own comes after them.
 */
interface HeadBarProps extends NodeProps {
	title?: string;
	/** Kinds of which it shows the role's amounts. */
	goods?: readonly number[];
}

/** Way back, title and resources, along the upper edge of a full-screen window. */
export const HeadBar = ({ title = "", goods = [], ...props }: HeadBarProps) => (
	<CommonHeadView
		name="common_head_ui"
		_headItemPrefab={<ResourceChip />}
		goods={goods}
		size={[1334, 64]}
		{...props}
		with={[<Frame frame="head_bar" />, <Align left={0} right={0} top={0} />]}
	>
		<RoundButton
			name="close_btn"
			frame="round_back"
			with={[<Align left={18} middleY={2} />, <ClearOfNotch />]}
		/>
		<WindowTitle
			name="title"
			text={title}
			anchor={LEFT}
			with={[<Align left={80} middleY={2} />, <ClearOfNotch />]}
		/>
		<Layout
			name="item_layout"
			size={[10, 40]}
			hug="width"
			gap={10}
			with={[<Align right={12} middleY={2} />, <ClearOfNotch />]}
		/>
	</CommonHeadView>
);
