/*
 * Lays out the common full-screen window: a ground that blocks touches, the head bar, a row of
 * tabs on a line, and an empty container for the content below it. The row starts empty, and its
 * tab template goes to the component apart from the tree.
 */
import { CommonView } from "#core/common/CommonView";
import { TabButton } from "#core/common/TabButton";
import { Frame } from "#core/look/Frame";
import { RedPoint } from "#core/look/RedPoint";
import { Align } from "#engine/Align";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import { Layout } from "#engine/Layout";
import { HeadBar } from "#look/headBar";
import { TallGround } from "#look/scenery";
import { ListText } from "#look/texts";

/**
 * The row hangs from its top left corner at -655, so tabs are added to the right, one after 116 +
 * 8 = 124. Their height of 46 takes them from 299 down to 253, onto the line around 253.5; a
 * taller tab would cross it.
 */
const tab = (
	<TabButton size={[116, 46]}>
		<Frame name="ground" frame="tab_closed" size={[116, 46]} />
		<ListText name="text" fontSize={22} />
		<RedPoint name="red_point" x={50} y={20} active={false} />
	</TabButton>
);

/** On screens of other shapes the tabs stay with their content, which stands in the middle. */
export default (
	<CommonView
		name="common_window_ui"
		_tabPrefab={tab}
		with={[<Frame frame="window_ground" />, <InputBlocker />]}
	>
		<TallGround />
		<HeadBar />
		<Frame
			name="line"
			frame="tab_line"
			size={[1334, 3]}
			with={[<Align left={0} right={0} middleY={253.5} />]}
		/>
		<Group name="btn_group" with={[<Align middleX={-655} middleY={299} />]}>
			<Layout
				name="content"
				size={[10, 46]}
				anchor={[0, 1]}
				hug="width"
				gap={8}
			/>
		</Group>
		<Group
			name="container"
			with={[<Align left={0} right={0} top={124} bottom={0} />]}
		/>
	</CommonView>
);
