/*
 * Lays out the screen that presents won goods: a full-size button at the back, a wide bar with a
 * caption on its upper edge, and an empty grid for the goods. The template of a reward goes to the
 * component apart from the tree.
 */
import { CommonRewardUI } from "#core/common/CommonRewardUI";
import { Frame } from "#core/look/Frame";
import { Backdrop } from "#core/view/Backdrop";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { NamedGoods } from "#look/goods";
import { fill } from "#look/places";
import { WindowTitle } from "#look/texts";

/**
 * The grid hangs from its top edge at 66, so more rows grow downwards and leave the caption in
 * place. Cells of 98 with a gap of 32 repeat after 130, just enough for names 126 wide.
 */
export default (
	<CommonRewardUI
		name="common_reward_ui"
		_rewardItemPfb={<NamedGoods side={98} room={126} />}
		with={[<Backdrop />]}
	>
		<Button name="bg" with={[fill]} />
		<Group
			name="bgBar"
			anchor={[0.5, 1]}
			size={[1334, 230]}
			y={110}
			with={[<Align left={0} right={0} />, <Frame frame="marquee" />]}
		>
			<Frame frame="tab_line" with={[<Align left={0} right={0} top={0} />]} />
			<Frame
				frame="tab_line"
				with={[<Align left={0} right={0} bottom={0} />]}
			/>
		</Group>
		<Frame
			name="getTxtBg"
			frame="toast_warning"
			anchor={[0.5, 0]}
			size={[460, 50]}
			y={110}
		/>
		<WindowTitle name="getTxt" text="恭喜获得" y={132} />
		<Layout
			name="layout"
			direction="grid"
			hug="height"
			align="center"
			gap={[32, 52]}
			anchor={[0.5, 1]}
			size={[1180, 98]}
			y={66}
		/>
	</CommonRewardUI>
);
