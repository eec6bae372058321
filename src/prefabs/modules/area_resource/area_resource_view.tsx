/*
 * Sets up the map of an area's resource points: a ground picture, an empty group for the points
 * and the pager that leads back to the area. The look of a point is passed to the view as a
 * template.
 */
import { Flash } from "#core/look/Flash";
import { Seal } from "#core/look/Seal";
import { Button } from "#engine/Button";
import { Cover } from "#engine/Cover";
import { Group } from "#engine/Group";
import { Sprite } from "#engine/Sprite";
import { AreaResourceItem } from "#modules/area_resource/AreaResourceItem";
import { AreaResourceView } from "#modules/area_resource/AreaResourceView";
import { NamePlate, Pager } from "../area/parts";
import { OwnArrow } from "../common/lordCity";

/**
 * The two seals sit on opposite sides, so both can show at once. The arrow at 64 clears the
 * button's upper edge at 50.
 */
const point = (
	<Button size={[130, 100]} with={[<AreaResourceItem />]}>
		<Sprite name="picture" anchor={[0.5, 0]} y={-42} scale={0.76} />
		<Seal name="plunder" text="倍" size={[30, 30]} x={54} y={-8} />
		<Seal name="plunder_cd" text="护" size={[30, 30]} x={-54} y={-8} />
		<NamePlate y={-44} />
		<Flash name="plundering" />
		<OwnArrow y={64} />
	</Button>
);

/**
 * The ground is as large as the city map of the area screen, 1600 by 960.
 */
export default (
	<AreaResourceView name="area_resource_view" point={point}>
		<Sprite name="ground" size={[1600, 960]} with={[<Cover />]} />
		<Group name="scroll" />
		<Pager way="to_area" />
	</AreaResourceView>
);
