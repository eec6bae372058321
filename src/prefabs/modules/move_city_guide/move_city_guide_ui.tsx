/*
 * Lays out the popup that lists the higher areas a city can move to, with a button below that
 * leads to the campaign. Each row pairs a small picture of the land with the area's name, what is
 * known of it, the condition and the state.
 */
import { Frame } from "#core/look/Frame";
import { RowFrame } from "#core/look/RowFrame";
import { ShortList } from "#core/look/ShortList";
import { Group } from "#engine/Group";
import { Sprite } from "#engine/Sprite";
import { GiltButton } from "#look/buttons";
import { notched } from "#look/painting";
import { LEFT, RIGHT } from "#look/places";
import { BodyText, NoteText, PartTitle } from "#look/texts";
import { Popup } from "#look/windows";
import { MoveCityView, NextAreaRow } from "#modules/main_city/MoveCityView";

const LAND = [232, 112] as const;

/**
 * The canvas is 3 smaller than the frame on each side, so the frame, drawn after it, covers its
 * edge. City and feature come later still and lie on top.
 */
const area = (
	<NextAreaRow size={[684, 132]} with={[<RowFrame />]}>
		<Group name="land" size={LAND} x={-216}>
			<Group name="canvas" size={[226, 106]} with={[notched]}>
				<Sprite
					name="map"
					path="images/MapBg/map01"
					size={[2400, 1440]}
					scale={0.5}
				/>
			</Group>
			<Frame frame="picture_frame" size={LAND} />
			<Sprite name="city" x={-44} y={4} scale={0.8} />
			<Sprite name="feature" x={62} y={-12} scale={0.34} />
		</Group>
		<PartTitle name="name" anchor={LEFT} x={-84} y={34} />
		<BodyText name="known" fontSize={20} anchor={LEFT} x={-84} y={0} />
		<NoteText
			name="condition"
			fontSize={20}
			room={410}
			anchor={LEFT}
			x={-84}
			y={-34}
		/>
		<NoteText name="state" fontSize={20} anchor={RIGHT} x={322} y={34} />
	</NextAreaRow>
);

/**
 * `step` is the row's height plus `gap`: 132 + 8 = 140. Change them together.
 */
export default (
	<MoveCityView name="move_city_guide_ui">
		<Popup title="#2722#" width={760}>
			<BodyText
				text="主城已达此地的等级上限。满足条件后，可迁往下列任一更高级的地区："
				size={[660, 70]}
				overflow="grow"
				lineHeight={34}
			/>
			<ShortList name="areas" row={area} gap={8} step={140} size={[684, 0]} />
			<GiltButton name="go_btn" text="前往战役" />
		</Popup>
	</MoveCityView>
);
