/*
 * Builds the side panel with two contents for the same space: a portrait with facts, or a large
 * cell with name and text. The parts start inactive, apart from the empty-looking fact group. The
 * panel frame comes after the spread props, so a caller may change name, size and place but not
 * the frame.
 */
import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { PortraitCell } from "#core/look/PortraitCell";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { PatinaButton } from "#look/buttons";
import { Stand, SunkFact } from "#look/facts";
import { BodyText, PartTitle } from "#look/texts";
import { TowerGeneralRightInfo } from "#modules/tower/TowerGeneralRightInfo";

/**
 * Facts step down by 45 from y 86, so the seventh is at -184. An eighth, at -229, would run into
 * the buttons at -252. They have no names and are told apart by order.
 */
const FACTS = 7;

/** The side panel of a general's card, 340 × 602. */
export const GeneralRightInfo = (props: NodeProps) => (
	<TowerGeneralRightInfo
		name="right_info"
		size={[340, 602]}
		{...props}
		with={[<Frame frame="panel" />]}
	>
		<PortraitCell name="icon" size={[160, 160]} y={202} active={false} />
		<Group name="attribute_list">
			{Array.from({ length: FACTS }, (_, i) => (
				<SunkFact size={[304, 40]} y={86 - i * 45} active={false} />
			))}
		</Group>
		<Group name="item" active={false}>
			<Stand cloth="gold" size={[308, 350]} y={108}>
				<ItemCell name="cell" size={[160, 160]} y={30} />
				<PartTitle name="name" fontSize={30} outline={3} y={-116} />
			</Stand>
			<BodyText name="info" size={[292, 160]} overflow="grow" y={-176} />
		</Group>
		<PatinaButton
			name="btn_skill"
			text="技能"
			size={[140, 56]}
			x={-80}
			y={-252}
			active={false}
		/>
		<PatinaButton
			name="insightBtn"
			text="顿悟"
			size={[140, 56]}
			x={80}
			y={-252}
			active={false}
		/>
	</TowerGeneralRightInfo>
);
