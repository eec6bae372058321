import { Frame } from "#core/look/Frame";
import { Sprite } from "#engine/Sprite";
import { notched } from "#look/painting";
import { LEFT } from "#look/places";
import { BodyText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { VipButlerView } from "#modules/main_city/VipButlerView";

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
			<BodyText
				text="主公安好。府中大小事务，若有不便之处，尽可吩咐在下。"
				size={[340, 200]}
				anchor={LEFT}
				x={-40}
				y={-22}
				overflow="grow"
				lineHeight={36}
			/>
		</PopupWindow>
	</VipButlerView>
);
