/*
 * Shows a person met on patrol, with their words on a sheet of paper and the rewards to collect
 * below. The reward cells are made from a template, so the layout for them starts empty.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Layout } from "#engine/Layout";
import { GiltButton } from "#look/buttons";
import { Painting } from "#look/painting";
import { LEFT } from "#look/places";
import { BodyText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { PatrolTalkView } from "#modules/patrol/PatrolTalkView";

/**
 * Two cells and a gap take 2 * 76 + 12 = 164 of the 180 set aside for rewards.
 */
const goods = <GoodsItem size={[76, 76]} />;

/**
 * The words are anchored at their upper left, so they grow downwards. From y 90 to the paper's
 * lower edge at -42 there is 132, room for three lines of 34.
 */
export default (
	<PatrolTalkView name="patrol_talk_view" _itemPfb={goods}>
		<PopupWindow size={[680, 400]}>
			<Painting name="person" size={[198, 262]} x={-202} y={-26} />
			<Frame frame="paper" size={[396, 148]} x={106} y={32} />
			<BodyText
				name="content"
				size={[356, 100]}
				anchor={[0, 1]}
				x={-70}
				y={90}
				overflow="grow"
				lineHeight={34}
				color={colors.onPaper}
			/>
			<Layout
				name="rewards"
				size={[180, 80]}
				anchor={LEFT}
				x={-78}
				y={-108}
				gap={12}
			/>
			<GiltButton
				name="take_btn"
				text="收下"
				x={218}
				y={-108}
				size={[160, 56]}
			/>
		</PopupWindow>
	</PatrolTalkView>
);
