/*
 * Lays out the window for choosing a city's look: a grid of shapes on the left, and on the right a
 * preview of a shape with its name, state, explanation, power and condition. The grid builds its
 * cells from one template, and the preview's parts sit in a group of their own, so they move
 * together.
 */
import { PickList } from "#core/look/PickList";
import { RowFrame } from "#core/look/RowFrame";
import { Seal } from "#core/look/Seal";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton } from "#look/buttons";
import { Fact } from "#look/facts";
import { ScrollBar } from "#look/lists";
import { Landscape } from "#look/painting";
import { LEFT, RIGHT } from "#look/places";
import { ListText, NoteText, SceneText, ValueText } from "#look/texts";
import { PopupWindow, SectionTitle } from "#look/windows";
import { ChangeSkin } from "#modules/area/ChangeSkin";
import { CityShapeItem } from "#modules/area/CityShapeItem";

/**
 * The shape stands on its foot at -44, so pictures of different heights share a ground line above
 * the name at -60.
 */
const cell = (
	<CityShapeItem size={[176, 164]} with={[<RowFrame />]}>
		<Sprite name="shape" anchor={[0.5, 0]} y={-44} scale={0.7} />
		<ValueText name="shape_name" fontSize={20} room={160} y={-60} />
		<Seal name="in_use" text="用" size={[30, 30]} x={-64} y={58} />
	</CityShapeItem>
);

/**
 * Three cells of 176 with two gaps of 8 take 544 of the list's 560, which leaves 16 for the scroll
 * bar. List and scene both end at y 198 on top. The buttons "change" and "back" lie on the same
 * spot, so just one of them may be visible at a time.
 */
export default (
	<ChangeSkin name="ChangeSkin">
		<PopupWindow size={[1040, 640]}>
			<SectionTitle name="left_title" size={[556, 34]} x={-204} y={222} />
			<PickList
				name="scroll"
				row={cell}
				columns={3}
				gap={8}
				size={[560, 444]}
				x={-202}
				y={-24}
			>
				<ScrollBar />
			</PickList>
			<NoteText name="tips" x={-204} y={-272} />
			<Group name="right_bg" x={290}>
				<SectionTitle name="heading" size={[384, 34]} y={222} />
				<Landscape
					name="scene"
					path="images/MapBg/land221"
					size={[384, 270]}
					y={63}
				>
					<Sprite name="city" anchor={[0.5, 0]} y={-124} scale={0.65} />
					<EffectNode name="effect" loop y={-30} />
					<SceneText name="name" fontSize={24} anchor={LEFT} x={-176} y={108} />
					<SceneText name="state" anchor={RIGHT} x={176} y={108} />
				</Landscape>
				<ListText name="explain" size={[384, 56]} overflow="clip" y={-108} />
				<Fact name="power" title="武将战力" width={384} y={-154} />
				<NoteText name="condition" room={384} y={-190} />
				<GiltButton name="change" y={-252} />
				<PatinaButton name="back" y={-252} />
			</Group>
		</PopupWindow>
	</ChangeSkin>
);
