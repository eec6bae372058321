/*
 * Lays out a city's popup: a painted scene with the city, a portrait, a flag and an enemy text on
 * the left, facts and a vassal list on the right, and a row of buttons below. The AreaCity
 * component wraps it all, while the tree itself holds only places, sizes and names.
 */
import { Avatar } from "#core/common/Avatar";
import { CountryFlag } from "#core/common/CountryFlag";
import { colors } from "#core/look/colors";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { PatinaButton } from "#look/buttons";
import { Column, Fact } from "#look/facts";
import { Landscape } from "#look/painting";
import { ListName, NoteText, SceneText } from "#look/texts";
import { PopupWindow, Well } from "#look/windows";
import { AreaCity } from "#modules/area/AreaCity";

/**
 * Scene and right column share their edges: the scene spans y 24 ± 150, so its top is 174, where
 * the column is placed, and its bottom is -126, where the well at -91 with half height 35 also
 * ends. The buttons start hidden in a row that hugs its width; four of them take 4 * 170 + 3 * 20
 * = 740 of the window's 820.
 */
export default (
	<AreaCity name="AreaCity">
		<PopupWindow size={[820, 520]}>
			<Landscape
				name="scene"
				path="images/MapBg/land221"
				size={[340, 300]}
				x={-202}
				y={24}
			>
				<Sprite name="city" anchor={[0.5, 0]} y={-136} x={10} scale={0.65} />
				<Avatar name="avatar" size={[84, 84]} x={-116} y={96} />
				<CountryFlag name="flag" size={[40, 40]} x={136} y={116} />
				<SceneText name="enemy" color={colors.shortage} x={136} y={78} />
			</Landscape>
			<Column name="infoLayout" gap={13} x={182} y={174}>
				{["name", "level", "state", "protect", "owner"].map((name) => (
					<Fact name={name} width={376} />
				))}
			</Column>
			<Well name="vassals" size={[384, 70]} x={182} y={-91}>
				<NoteText text="#1891#" fontSize={20} x={-158} />
				<ListName
					name="sc_1"
					size={[296, 62]}
					overflow="clip"
					align="right"
					x={32}
				/>
			</Well>
			<Layout name="btns" hug="width" gap={20} size={[0, 60]} y={-186}>
				{[1, 2, 3, 4, 5].map((number) => (
					<PatinaButton
						name={`btn_${number}`}
						size={[170, 60]}
						active={false}
					/>
				))}
			</Layout>
		</PopupWindow>
	</AreaCity>
);
