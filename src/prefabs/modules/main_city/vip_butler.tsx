/*
 * Shows a butler's picture beside a fixed greeting on paper; the view has only the picture to fill
 * in by name.
 */
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Sprite } from "#engine/Sprite";
import { notched } from "#look/painting";
import { BodyText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { VipButlerView } from "#modules/main_city/VipButlerView";

/**
 * The frame is 6 larger than the picture and comes after it, so it covers the edge. The greeting
 * needs three or four lines of 44, which fit into 190.
 */
export default (
	<VipButlerView name="vip_butler">
		<PopupWindow title="贵宾管家" size={[680, 370]}>
			<Sprite
				name="picture"
				size={[230, 230]}
				x={-186}
				y={-22}
				with={[notched]}
			/>
			<Frame frame="picture_frame" size={[236, 236]} x={-186} y={-22} />
			<Frame frame="paper" size={[370, 236]} x={132} y={-22}>
				<BodyText
					text="主公安好。府中上下皆已打点妥当，新茶也已备好。军务繁忙，还请主公保重身体，稍歇片刻。"
					size={[322, 190]}
					fontSize={23}
					overflow="grow"
					align="left"
					lineHeight={44}
					color={colors.onPaper}
				/>
			</Frame>
		</PopupWindow>
	</VipButlerView>
);
