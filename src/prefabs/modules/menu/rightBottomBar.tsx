/*
 * Builds the menu in the lower right corner of the screen: a strip of medals and, to the right of
 * it, the large battle button. The root has no size and is aligned to the corner, so children
 * count leftwards with negative x and upwards with positive y.
 */
import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { WindowTitle } from "#look/texts";
import type { MedalHue } from "#look/things";
import type { menuActions } from "#modules/menu/menuActions";
import { MenuMedal } from "./parts";

/**
 * Button name, hue, sign and text. The first is typed by the keys of `menuActions`, so a name
 * without an action does not compile.
 */
const menus: readonly (readonly [
	keyof typeof menuActions,
	MedalHue,
	string,
	string,
])[] = [
	["btnGeneral", "cinnabar", "generals", "武将"],
	["btnEquip", "blue", "broadsword", "装备"],
	["btnStrengthen", "ochre", "strengthen", "强化"],
	["btnTechnology", "green", "technology", "科技"],
	["btnCrops", "purple", "legion", "军团"],
];

/**
 * `rightMainCityBtn` lies over the place of `fightBtn` and starts inactive, so the two should not
 * be shown together.
 */
export default (
	<Group
		name="rightBottomBar"
		size={[0, 0]}
		with={[<Align right={0} bottom={0} />]}
	>
		<Group name="bg_bottom" />
		<Layout name="hLayout" anchor={[1, 0]} hug="both" gap={8} x={-154} y={4}>
			{menus.map(([name, hue, sign, text]) => (
				<MenuMedal
					name={name}
					hue={hue}
					sign={sign}
					text={text}
					face={70}
					size={[80, 104]}
					redPoint="red_point"
				/>
			))}
		</Layout>
		<Button name="fightBtn" size={[130, 130]} x={-80} y={78}>
			<Frame frame="medal_war" size={[120, 120]} />
			<Sprite path="images/MenuIcon/battle" size={[72, 72]} y={8} />
			<EffectNode name="effNode" loop scale={1.2} active={false} />
			<WindowTitle
				text="征战"
				fontSize={32}
				outline={4}
				outlineColor="#4a120b"
				y={-40}
			/>
		</Button>
		<MenuMedal
			name="rightMainCityBtn"
			hue="blue"
			sign="hall"
			text="主城"
			face={96}
			size={[110, 130]}
			x={-80}
			y={70}
			active={false}
		/>
	</Group>
);
