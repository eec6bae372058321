import { RichText } from "#engine/RichText";
import { GiltButton } from "#look/buttons";
import { BodyText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { MoveCityView } from "#modules/main_city/MoveCityView";

export default (
	<MoveCityView name="move_city_guide_ui">
		<PopupWindow title="#2722#" size={[760, 440]}>
			<BodyText
				text="主城已达此地的等级上限。满足下列任一条件，便可迁往更高级的地区："
				size={[660, 70]}
				overflow="grow"
				anchor={[0.5, 1]}
				y={130}
				lineHeight={34}
			/>
			<RichText
				name="areas"
				fontSize={20}
				lineHeight={38}
				maxWidth={660}
				y={-16}
			/>
			<GiltButton name="go_btn" text="#18137#" y={-152} />
		</PopupWindow>
	</MoveCityView>
);
