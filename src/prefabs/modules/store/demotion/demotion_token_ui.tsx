/*
 * Lets a player pick a general to demote: a two-column list on the left, the portrait and facts on
 * the right, and the confirm row below. The list's row is borrowed from the skin box, so a change
 * there shows here as well.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { colors } from "#core/look/colors";
import { DataScrollList } from "#engine/DataScrollList";
import { Group } from "#engine/Group";
import { EmptyPopup } from "#look/empty";
import { Facts } from "#look/facts";
import { ScrollBar } from "#look/lists";
import { NoteText } from "#look/texts";
import { Panel, PopupWindow, SectionTitle } from "#look/windows";
import { DemotionTokenView } from "#modules/store/demotion/DemotionTokenView";
import row from "../skin_box/skin_item_ui";

/**
 * The details start inactive, so the right panel is bare until they are switched on. Five fact
 * rows of 66 take 330 of its 400.
 */
export default (
	<DemotionTokenView name="demotion_token_ui">
		<PopupWindow size={[1100, 620]}>
			<NoteText name="hint" fontSize={20} y={226} />
			<Panel name="left" size={[486, 400]} x={-270} y={2}>
				<SectionTitle title="#6152#" size={[462, 34]} y={174} />
				<DataScrollList
					name="list"
					row={row}
					columns={2}
					gap={6}
					padding={8}
					size={[478, 352]}
					y={-20}
				>
					<ScrollBar />
				</DataScrollList>
			</Panel>
			<Panel name="right" size={[530, 400]} x={248} y={2}>
				<Group name="details" active={false}>
					<GeneralPortrait name="portrait" size={[250, 346]} x={-130} />
					<Facts rows={5} cell={[254, 66]} color={colors.title} x={130} />
				</Group>
			</Panel>
			<ConfirmRow name="buttons" y={-250} />
		</PopupWindow>
		<EmptyPopup text="没有可降级的武将" picture="images/MenuIcon/generals" />
	</DemotionTokenView>
);
