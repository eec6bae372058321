/*
 * Builds the city map, which can be dragged and scaled between 0.5 and 1.5. Buildings, people and
 * red envelopes are run by components on the `map` node, so they share its coordinates and scale
 * with it. The building and walker prefabs are handed to those components here.
 */
import { ScaleDrag } from "#core/view/ScaleDrag";
import { FrontLayer } from "#engine/FrontLayer";
import { Group } from "#engine/Group";
import { Sprite } from "#engine/Sprite";
import { fill } from "#look/places";
import { CityBuildings } from "#modules/main_city/CityBuildings";
import { CityPeople } from "#modules/main_city/CityPeople";
import { AIR, SIGNS } from "#modules/main_city/layers";
import { MainCityView } from "#modules/main_city/MainCityView";
import { RedEnvelopes } from "#modules/main_city/RedEnvelopes";
import { SeasonAir } from "#modules/main_city/SeasonAir";
import buildItem from "./build_item_1";
import npc from "./npc";

/** The usual size of the map; petals and snow on it are then as large as they are painted. */
const SCALE = 0.75;

/**
 * The air is scaled by 1 / 0.75, which cancels the map's default scale; at the smallest scale it
 * appears at about two thirds of its painted size.
 */
export default (
	<MainCityView
		name="main_city_ui"
		with={[<ScaleDrag minScale={0.5} defaultScale={SCALE} maxScale={1.5} />]}
	>
		<Group
			name="map"
			size={[2001, 1000]}
			with={[
				<CityBuildings _buildItemPrefab={buildItem} />,
				<CityPeople _npcPfb={npc} />,
				<RedEnvelopes />,
				<FrontLayer height={SIGNS} />,
			]}
		>
			{[1, 2, 3, 4, 5, 6].map((piece) => (
				<Sprite name={`map${piece}`} />
			))}
			<SeasonAir name="air" z={AIR} scale={1 / SCALE} with={[fill]} />
		</Group>
	</MainCityView>
);
