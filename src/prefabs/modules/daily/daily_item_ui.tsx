/*
 * Draws one daily activity as a tall framed picture, with its name, status and tip near the foot
 * and a dark cover with a lock for when it is closed.
 */
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { RedPoint } from "#core/look/RedPoint";
import { Sprite } from "#engine/Sprite";
import { notched } from "#look/painting";
import { ListText, SceneText, WindowTitle } from "#look/texts";
import { DailyActivityItemView } from "#modules/daily/DailyActivityItemView";

/**
 * The frame has this full size; picture and cover are 6 smaller both ways, so their edges stay
 * hidden beneath it.
 */
const SIZE = [180, 640] as const;

export default (
	<DailyActivityItemView size={SIZE}>
		<Sprite name="bg" size={[174, 634]} with={[notched]}>
			<RedPoint name="red_point" x={66} y={294} />
		</Sprite>
		<Frame
			name="mask"
			frame="dim"
			size={[174, 634]}
			opacity={200}
			with={[notched]}
		>
			<Sprite
				name="lock"
				path="images/MenuIcon/locked"
				size={[56, 56]}
				y={60}
			/>
		</Frame>
		<Frame frame="picture_frame" size={SIZE} />
		<SceneText
			name="chip_status"
			fontSize={22}
			lineHeight={26}
			color={colors.shortage}
			y={-158}
		/>
		<WindowTitle name="name" spacing={0} y={-206} />
		<Frame frame="section_line" size={[130, 2]} y={-240} />
		<ListText name="tip" fontSize={19} room={164} y={-270} />
	</DailyActivityItemView>
);
