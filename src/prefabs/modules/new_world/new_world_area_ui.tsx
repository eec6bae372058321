/*
 * Builds a map of cities that can be dragged and zoomed, with controls laid over it for moving
 * between areas. The marker is passed as a template in _buildItemPfb, not placed in the tree. The
 * empty notice and the bottom card both start inactive, so neither shows until it is switched on.
 */
import { NameLabel } from "#core/common/NameLabel";
import { Frame } from "#core/look/Frame";
import { ScaleDrag } from "#core/view/ScaleDrag";
import { Align } from "#engine/Align";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import { Sprite } from "#engine/Sprite";
import { RoundButton } from "#look/buttons";
import { LEFT } from "#look/places";
import { NoteText } from "#look/texts";
import { EmptyState } from "#look/things";
import { NewWorldAreaUI } from "#modules/new_world/area/NewWorldAreaUI";
import { CityMap, CityMarker } from "../common/lordCity";

const arrow = { size: [64, 64] } as const;

/**
 * At the lowest scale of 0.75 the 1800 by 1080 map still measures 1350 by 810, and at 1.4 it
 * measures 2520 by 1512. The two large arrows mirror each other at 470 either side of the middle,
 * while the smaller pair belongs to the bottom card and is hidden along with it.
 */
export default (
	<NewWorldAreaUI
		name="new_world_area_ui"
		_buildItemPfb={<CityMarker nameSize={23} />}
		with={[<ScaleDrag defaultScale={0.75} minScale={0.75} maxScale={1.4} />]}
	>
		<CityMap size={[1800, 1080]} />
		<RoundButton
			name="btnLeft"
			frame="round_back"
			{...arrow}
			with={[<Align middleX={-470} bottom={178} />]}
		/>
		<RoundButton
			name="btnRight"
			frame="round_next"
			{...arrow}
			with={[<Align middleX={470} bottom={178} />]}
		/>
		<EmptyState
			name="empty"
			text="此处暂无可查看的区域"
			size={[400, 140]}
			active={false}
			with={[<Frame frame="card" />, <Align middleX={0} middleY={0} />]}
		/>
		<Group
			name="bottom"
			size={[400, 76]}
			active={false}
			with={[
				<Frame frame="card" />,
				<InputBlocker />,
				<Align middleX={-120} bottom={84} />,
			]}
		>
			<RoundButton name="leftArea" frame="round_back" x={-162} />
			<Sprite name="legionIcon" size={[60, 60]} x={-90} />
			<NameLabel name="legionName" anchor={LEFT} x={-50} y={14} room={180} />
			<NoteText name="areaName" anchor={LEFT} x={-50} y={-16} />
			<RoundButton name="rightArea" frame="round_next" x={162} />
		</Group>
	</NewWorldAreaUI>
);
