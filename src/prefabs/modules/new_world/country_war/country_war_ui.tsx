/*
 * Lays out the country war window, with the city under siege at the left and the player's side
 * panel at the right. The three armies and the three troop counts are generated from lists whose
 * positions stand for the countries' numbers. Bars and most counts start without values.
 */
import { Countdown } from "#core/look/Countdown";
import { Flash } from "#core/look/Flash";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import { Sprite } from "#engine/Sprite";
import { Bar } from "#look/bars";
import { GiltButton, PatinaButton } from "#look/buttons";
import { Column, Fact } from "#look/facts";
import { CheckBox } from "#look/fields";
import { Landscape } from "#look/painting";
import { RIGHT } from "#look/places";
import { SceneText, WindowTitle } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, ScreenWindow, SectionTitle } from "#look/windows";
import { CountryWarView } from "#modules/new_world/country_war/CountryWarView";
import { walkerEffect } from "#modules/new_world/path/PlayerPathItem";

/**
 * Common width of the panel's lines. In a panel of 380 it leaves 25 at either side.
 */
const WIDTH = 330;
/**
 * Order matters: place 0 becomes country1, so the names must run shu, wu, wei.
 */
const NAMES = ["蜀军", "吴军", "魏军"];
/**
 * Position and side of each army, in the same country order. The third entry becomes army3 and
 * gets walkerEffect(3, "l"), as it stands right of the city.
 */
const ARMIES = [
	[-310, -170, "r"],
	[0, -240, "r"],
	[310, -170, "l"],
] as const;

/**
 * The life bar ends at 65 + 100 = 165, the right edge of the 330 wide lines, where the countdown
 * is anchored too. The orders and the watching notice lie over the same part of the panel and both
 * start active, so one has to be hidden.
 */
export default (
	<CountryWarView name="country_war_ui">
		<ScreenWindow title="国战">
			<Landscape
				name="field"
				path="images/MapBg/zc331"
				size={[920, 660]}
				x={-195}
			>
				<Sprite name="city" scale={1.1} y={-20} />
				<Sprite name="flag" size={[84, 126]} x={-200} y={60} />
				<Flash name="blow" path="effect/ui/baozha" y={-40} scale={1.4} />
				{ARMIES.map(([x, y, side], i) => (
					<EffectNode
						name={`army${i + 1}`}
						path={walkerEffect(i + 1, side)}
						loop
						x={x}
						y={y}
						scale={1.5}
					/>
				))}
				<WindowTitle name="name" fontSize={52} outline={4} y={270} />
				<Bar name="wall" metal="cinnabar" text="" size={[520, 28]} y={210} />
				<SceneText name="protected" text="免战保护中" y={172} />
			</Landscape>
			<Panel name="side" size={[380, 660]} x={465}>
				<SectionTitle title="城中兵力" size={[WIDTH, 34]} y={294} />
				<Column name="players" y={268} gap={10}>
					{NAMES.map((name, i) => (
						<Fact name={`country${i + 1}`} title={name} width={WIDTH} />
					))}
				</Column>
				<SectionTitle title="我军" size={[WIDTH, 34]} y={116} />
				<Group name="own">
					<Fact name="score" title="#11083#" width={WIDTH} y={72} />
					<Fact title="#11085#" width={WIDTH} y={30} />
					<Bar
						name="life"
						metal="green"
						text=""
						size={[200, 24]}
						x={65}
						y={30}
					/>
					<Fact title="攻击冷却" width={WIDTH} y={-12} />
					<Countdown name="rest" anchor={RIGHT} x={WIDTH / 2} y={-12} />
				</Group>
				<Group name="orders">
					<CheckBox name="auto" text="#1140#" size={[160, 48]} y={-98} />
					<PatinaButton
						name="wall_btn"
						text="攻打城墙"
						size={[260, 60]}
						y={-182}
					/>
					<GiltButton
						name="enemy_btn"
						text="攻打敌军"
						size={[260, 60]}
						y={-266}
					/>
				</Group>
				<EmptyState
					name="watching"
					text="观战中"
					picture="images/MenuIcon/hide"
					y={-180}
				/>
			</Panel>
		</ScreenWindow>
	</CountryWarView>
);
