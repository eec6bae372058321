import { RowFrame } from "#core/look/RowFrame";
import { ShortList } from "#core/look/ShortList";
import { Sprite } from "#engine/Sprite";
import { GiltButton } from "#look/buttons";
import { LEFT } from "#look/places";
import { BodyText, NoteText, PartTitle } from "#look/texts";
import { Popup } from "#look/windows";
import { MoveCityView, NextAreaRow } from "#modules/main_city/MoveCityView";

const area = (
	<NextAreaRow size={[684, 96]} with={[<RowFrame />]}>
		<Sprite name="picture" x={-262} scale={0.8} />
		<PartTitle name="name" anchor={LEFT} x={-176} y={20} />
		<NoteText
			name="condition"
			fontSize={20}
			room={500}
			anchor={LEFT}
			x={-176}
			y={-20}
		/>
	</NextAreaRow>
);

export default (
	<MoveCityView name="move_city_guide_ui">
		<Popup title="#2722#" width={760}>
			<BodyText
				text="主城已达此地的等级上限。满足下列任一条件，便可迁往更高级的地区："
				size={[660, 70]}
				overflow="grow"
				lineHeight={34}
			/>
			<ShortList name="areas" row={area} gap={8} step={104} size={[684, 0]} />
			<GiltButton name="go_btn" text="#18137#" />
		</Popup>
	</MoveCityView>
);
