/*
 * Lays out the strip for running announcements: a bar with an icon and a clipped container. The
 * text is a template given as `_itemNode`, not a child of the bar.
 */
import { TopLanternBar } from "#core/common/TopLanternBar";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { Clip } from "#engine/Clip";
import { Group } from "#engine/Group";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { LEFT } from "#look/places";

const announcement = (
	<RichText fontSize={19} color={colors.onPainting} anchor={LEFT} />
);

/**
 * The container's width of 0 is replaced by its two alignments: 712 - 44 - 10 = 658.
 */
export default (
	<TopLanternBar name="top_lantern_bar_ui" _itemNode={announcement}>
		<Frame
			name="bar"
			frame="marquee"
			size={[712, 30]}
			with={[<Align left={252} top={148} />]}
		>
			<Sprite
				path="images/MenuIcon/notice"
				size={[24, 24]}
				with={[<Align left={14} />]}
			/>
			<Group
				name="container"
				size={[0, 30]}
				anchor={LEFT}
				with={[<Clip />, <Align left={44} right={10} />]}
			/>
		</Frame>
	</TopLanternBar>
);
