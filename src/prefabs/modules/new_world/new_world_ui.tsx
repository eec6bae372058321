/*
 * Builds the large world map, with its ground, boats and clouds, and the templates for a city and
 * a marching path. The templates go to NewWorldView as _cityPfb and _pathPfb, so no city or path
 * stands in the tree itself. Positions on the map count from its centre with y pointing up. The
 * ground is a grid of blank pieces laid along with one picture of the whole map.
 */
import { WARRING_COUNTRIES } from "#cache/new_world/CountryScores";
import { NewWorldCfg } from "#core/config/NewWorldCfg";
import { Afloat } from "#core/look/Afloat";
import { FadeUnderHud } from "#core/look/FadeUnderHud";
import { Flutter } from "#core/look/Flutter";
import { Seal } from "#core/look/Seal";
import { ScaleDrag } from "#core/view/ScaleDrag";
import { Button } from "#engine/Button";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { Bar } from "#look/bars";
import { Plate } from "#look/marks";
import { PassingClouds } from "#look/scenery";
import { MapCulling } from "#modules/new_world/MapCulling";
import { NewWorldCity } from "#modules/new_world/NewWorldCity";
import { NewWorldView } from "#modules/new_world/NewWorldView";
import {
	PlayerPathItem,
	walkerEffect,
} from "#modules/new_world/path/PlayerPathItem";

const { MAP_WIDTH, MAP_HEIGHT } = NewWorldCfg;
/**
 * Both map sides must be multiples of this, or the number of columns and pieces would not be
 * whole.
 */
const PIECE = 1000;
const COLUMNS = MAP_WIDTH / PIECE;

/**
 * Pieces run row by row from the upper left and have no names, so their order identifies them. On
 * a map of 4000 by 3000 there are 12, and piece 5 lies in column 1 of row 1, at x 1.5 * 1000 -
 * 2000 = -500 and y 1500 - 1500 = 0. The extra unit in the size makes neighbours overlap, which
 * hides seams.
 */
const pieces = Array.from(
	{ length: (COLUMNS * MAP_HEIGHT) / PIECE },
	(_, i) => (
		<Sprite
			size={[PIECE + 1, PIECE + 1]}
			x={((i % COLUMNS) + 0.5) * PIECE - MAP_WIDTH / 2}
			y={MAP_HEIGHT / 2 - (Math.floor(i / COLUMNS) + 0.5) * PIECE}
		/>
	),
);

/** On the rivers and off the coast, from the map's upper left corner. */
const BOATS = [
	[740, 2190],
	[1560, 1800],
	[2300, 2040],
	[2800, 2005],
	[3440, 1580],
	[1830, 1120],
	[2420, 1040],
	[3120, 610],
	[1450, 1476],
	[2620, 1530],
	[3960, 1420],
	[3800, 2560],
] as const;

/**
 * Effects start hidden and without a path; the props come last, so a caller can override either
 * default.
 */
const Mark = (props: NodeProps) => (
	<EffectNode loop active={false} {...props} />
);

/**
 * The flag's anchor puts the origin at its foot, near the pole side, so it stands on the spot.
 * Marks, seal and bars start inactive, so a fresh city shows none of them.
 */
const city = (
	<NewWorldCity size={[150, 110]} with={[<Sprite rawSize />, <Button />]}>
		<Mark name="circleEff" scale={1.9} />
		<Sprite
			name="flag"
			size={[56, 84]}
			anchor={[0.2, 0]}
			with={[<Flutter />]}
		/>
		<Group name="attackEffNode">
			<Mark name="fireAni" x={24} y={64} scale={0.7} />
			<Mark name="attackAni" scale={0.8} />
		</Group>
		<Mark name="spyEffNode" x={64} y={20} scale={0.6} />
		<Layout
			name="barLayout"
			direction="column"
			hug="both"
			anchor={[0.5, 0]}
			gap={4}
		>
			<Mark name="arrowEff" size={[76, 64]} />
			<Seal name="mass" text="集" size={[40, 40]} active={false} />
			<Bar
				name="spy"
				metal="blue"
				text="刺探中"
				size={[120, 22]}
				active={false}
			/>
			<Bar
				name="wallStrength"
				metal="cinnabar"
				text=""
				size={[176, 24]}
				active={false}
			/>
		</Layout>
		<Sprite name="realm" size={[250, 140]} />
		<Plate name="title" text="" scale={1.2} with={[<FadeUnderHud />]} />
	</NewWorldCity>
);

/**
 * The dot and the walker are templates given as props, while the dots group starts empty.
 */
const path = (
	<PlayerPathItem
		dot={<Sprite path="ui/new_world/path_arrow" size={[9, 12]} />}
		walker={<EffectNode loop scale={0.7} />}
	>
		<Group name="dots" />
	</PlayerPathItem>
);

/**
 * Boats are listed from the upper left corner, so x loses half the width and y is flipped: on a
 * 4000 by 3000 map, [740, 2190] becomes -1260, -690. The hidden group gets two effects per
 * country, one for each side, and lies outside the culled map.
 */
export default (
	<NewWorldView
		name="new_world_ui"
		_cityPfb={city}
		_pathPfb={path}
		with={[<ScaleDrag defaultScale={0.8} minScale={0.6} maxScale={1.5} />]}
	>
		<Group name="map" size={[MAP_WIDTH, MAP_HEIGHT]} with={[<MapCulling />]}>
			<Sprite
				name="whole"
				path="images/NewWorld/season_map"
				size={[MAP_WIDTH, MAP_HEIGHT]}
			/>
			<Group name="ground">{pieces}</Group>
			{BOATS.map(([x, y]) => (
				<Sprite
					path="images/modules/estate/ship"
					size={[78, 65]}
					x={x - MAP_WIDTH / 2}
					y={MAP_HEIGHT / 2 - y}
					with={[<Afloat reach={28} period={70} />]}
				/>
			))}
			<PassingClouds size={[MAP_WIDTH, MAP_HEIGHT]} />
		</Group>
		{/* Hidden, these keep the armies' frames loaded from one march to the next. */}
		<Group active={false}>
			{WARRING_COUNTRIES.flatMap((country) =>
				(["l", "r"] as const).map((side) => (
					<EffectNode path={walkerEffect(country, side)} />
				)),
			)}
		</Group>
	</NewWorldView>
);
