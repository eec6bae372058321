/*
 * Sets up the area's map screen: a 1600 by 960 city map that can be dragged and scaled, with a
 * pager after it.
 */
import { ScaleDrag } from "#core/view/ScaleDrag";
import { AreaBuildItem } from "#modules/area/AreaBuildItem";
import { AreaView } from "#modules/area/AreaView";
import { CityMap, CityMarker } from "../common/lordCity";
import { Pager } from "./parts";

/**
 * The marker is handed over as a template, not placed as a child. At the smallest scale, 0.8, the
 * map still measures 1280 by 768.
 */
export default (
	<AreaView
		name="AreaMapUI"
		marker={<CityMarker name="city" with={[<AreaBuildItem />]} />}
		with={[<ScaleDrag defaultScale={0.84} minScale={0.8} maxScale={1.5} />]}
	>
		<CityMap size={[1600, 960]} />
		<Pager way="to_res" />
	</AreaView>
);
