import { Frame } from "#core/look/Frame";
import { Group } from "#engine/Group";
import { ListText } from "#look/texts";
import { NpcMove } from "#modules/main_city/NpcMove";

/** Somebody who walks in the city; the origin lies between the feet. */
export default (
	<NpcMove name="npc" size={[56, 64]} anchor={[0.5, 0.1]}>
		<Group name="body" y={22} scale={0.74} />
		<Frame
			name="tips"
			frame="tooltip"
			y={62}
			anchor={[0.5, 0]}
			z={1}
			active={false}
		>
			<ListText name="text" anchor={[0.5, 0]} y={9} />
			<Frame name="pointer" frame="tooltip_pointer" y={-6} />
		</Frame>
	</NpcMove>
);
