import { RichText } from "#engine/RichText";
import { GiltButton } from "#look/buttons";
import { BodyText } from "#look/texts";
import { Popup } from "#look/windows";
import { MoveCityView } from "#modules/main_city/MoveCityView";

export default (
	<MoveCityView name="move_city_guide_ui">
		<Popup title="#2722#" width={760}>
			<BodyText
				text="主城已达此地的等级上限。满足下列任一条件，便可迁往更高级的地区："
				size={[660, 70]}
				overflow="grow"
				lineHeight={34}
			/>
			<RichText name="areas" fontSize={20} lineHeight={38} maxWidth={660} />
			<GiltButton name="go_btn" text="#18137#" />
		</Popup>
	</MoveCityView>
);
