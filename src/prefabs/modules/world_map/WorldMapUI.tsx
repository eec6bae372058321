/*
 * Builds the world map: one large picture that can be dragged and scaled, and a template for the
 * sites on it, which the view receives as its item.
 */
import { ScaleDrag } from "#core/view/ScaleDrag";
import { Button } from "#engine/Button";
import { Sprite } from "#engine/Sprite";
import { NoteText } from "#look/texts";
import { WorldBuildItem } from "#modules/world_map/WorldBuildItem";
import { WorldMapView } from "#modules/world_map/WorldMapView";
import { NamePlate } from "../area/parts";
import { OwnArrow } from "../common/lordCity";

/**
 * The picture is anchored at its bottom middle, so pictures of different heights stand on the same
 * line, y = -40, and grow upwards from it.
 */
const site = (
	<Button size={[128, 110]} with={[<WorldBuildItem />]}>
		<Sprite name="picture" anchor={[0.5, 0]} y={-40} scale={0.64} />
		<NamePlate y={-44}>
			<NoteText name="tier" fontSize={17} />
		</NamePlate>
		<OwnArrow y={76} />
	</Button>
);

export default (
	<WorldMapView
		name="WorldMapUI"
		item={site}
		with={[<ScaleDrag minScale={0.6} defaultScale={0.9} maxScale={1.5} />]}
	>
		<Sprite name="map" path="images/MapBg/map01" size={[2400, 1440]} />
	</WorldMapView>
);
