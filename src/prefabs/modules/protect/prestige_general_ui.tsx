/*
 * Lays out the tab for recruiting generals under PrestigeGeneralView. A horizontal list with an
 * arrow on either side shows the generals, the recruit button and position text stand below it,
 * and a shared information panel from the tower folder fills the right side.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { RowFrame } from "#core/look/RowFrame";
import { Seal } from "#core/look/Seal";
import { DataScrollList } from "#engine/DataScrollList";
import { Group } from "#engine/Group";
import { GiltButton, RoundButton } from "#look/buttons";
import { BodyText, NoteText, PartTitle } from "#look/texts";
import { Panel, SectionTitle, TabBody } from "#look/windows";
import {
	PrestigeGeneralItemView,
	PrestigeGeneralView,
} from "#modules/protect/PrestigeGeneralView";
import { GeneralRightInfo } from "../tower/general_right_info";

/**
 * The seal stays outside the card group, so a change made to the group as a whole does not touch
 * the seal.
 */
const entry = (
	<PrestigeGeneralItemView size={[200, 380]} with={[<RowFrame />]}>
		<Group name="card">
			<GeneralPortrait name="icon" size={[184, 256]} y={52} />
			<PartTitle name="name" y={-110} />
			<NoteText name="officer" fontSize={20} y={-152} />
		</Group>
		<Seal name="not_achieve_bg" text="已招" size={[56, 56]} x={58} y={146} />
	</PrestigeGeneralItemView>
);

/**
 * An entry of 200 and the gap of 6.25 make a step of 206.25, and four steps are exactly the list
 * width of 825. Keep that relation so that a move by one list width ends on the edge of an entry.
 * The get button and the is_get text share one place; the text starts hidden.
 */
export default (
	<PrestigeGeneralView name="prestige_general_ui">
		<TabBody>
			<Panel name="left" size={[960, 602]} x={-175}>
				<SectionTitle title="官职招贤" size={[920, 34]} y={270} />
				<DataScrollList
					name="list"
					size={[825, 384]}
					y={46}
					horizontal
					vertical={false}
					gap={6.25}
					row={entry}
				/>
				<RoundButton name="pre_page" frame="round_back" x={-446} y={46} />
				<RoundButton name="next_page" frame="round_next" x={446} y={46} />
				<GiltButton name="get" text="招募" y={-204} />
				<PartTitle name="is_get" text="已招募" y={-204} active={false} />
				<BodyText name="position" y={-266} />
			</Panel>
			<GeneralRightInfo x={485} />
		</TabBody>
	</PrestigeGeneralView>
);
