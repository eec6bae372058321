import { TopLanternBar } from "#core/common/TopLanternBar";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { Clip } from "#engine/Clip";
import { Group } from "#engine/Group";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { LEFT } from "#look/places";

const WIDTH = 860;
const ROOM = 560;

const announcement = (
	<RichText fontSize={19} color={colors.onPainting} anchor={LEFT} />
);

export default (
	<TopLanternBar name="top_lantern_bar_ui" _itemNode={announcement}>
		<Frame
			name="bar"
			frame="marquee"
			size={[WIDTH, 30]}
			with={[<Align top={62} middleX={0} />]}
		>
			<Sprite
				path="images/MenuIcon/notice"
				size={[24, 24]}
				x={-ROOM / 2 - 18}
			/>
			<Group
				name="container"
				size={[ROOM, 30]}
				anchor={LEFT}
				x={-ROOM / 2}
				with={[<Clip />]}
			/>
		</Frame>
	</TopLanternBar>
);
