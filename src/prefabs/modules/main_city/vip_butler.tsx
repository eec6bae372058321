import { Frame } from "#core/look/Frame";
import { Sprite } from "#engine/Sprite";
import { BodyText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { VipButlerView } from "#modules/main_city/VipButlerView";

export default (
	<VipButlerView name="vip_butler">
		<PopupWindow title="贵宾管家" size={[680, 420]}>
			<Sprite name="picture" size={[230, 230]} x={-196} y={-20} />
			<Frame frame="picture_frame" size={[230, 230]} x={-196} y={-20} />
			<BodyText
				text="主公安好。府中大小事务，若有不便之处，尽可吩咐在下。"
				size={[360, 200]}
				anchor={[0, 1]}
				x={-60}
				y={90}
				overflow="grow"
				lineHeight={36}
			/>
		</PopupWindow>
	</VipButlerView>
);
