/*
 * Lays out the window for choosing a general: a two-column list on the left, the picked general's
 * details on the right. The list borrows its row from the skin box, so a change to that row shows
 * up here too. Until a general is picked, the right panel holds the "empty" state, while "details"
 * starts inactive in the same place.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { DataScrollList } from "#engine/DataScrollList";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { EmptyPopup } from "#look/empty";
import { SunkFact } from "#look/facts";
import { ScrollBar } from "#look/lists";
import { NoteText, PartTitle } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, PopupWindow } from "#look/windows";
import { InheritChooseGeneralView } from "#modules/store/inherit/InheritChooseGeneralView";
import row from "../skin_box/skin_item_ui";

/**
 * Each key becomes a SunkFact's node name and each value its title. The order of the entries is
 * the order down the column.
 */
const FACTS = {
	level: "等级",
	power: "战力",
	soldiers: "兵力",
	skill: "技能",
	skillLevel: "技能等级",
};

/**
 * Two rows of 226, a gap of 6 and 8 of padding on both sides take 474 of the list's 478, so a
 * wider row would no longer fit in two columns.
 */
export default (
	<InheritChooseGeneralView name="inherit_choose_general_view">
		<PopupWindow title="选择武将" size={[1040, 620]}>
			<NoteText name="hint" fontSize={20} y={226} />
			<Panel name="left" size={[486, 400]} x={-240} y={2}>
				<DataScrollList
					name="list"
					row={row}
					columns={2}
					gap={6}
					padding={8}
					size={[478, 392]}
				>
					<ScrollBar />
				</DataScrollList>
			</Panel>
			<Panel name="right" size={[470, 400]} x={248} y={2}>
				<EmptyState
					name="empty"
					text="未选择武将"
					picture="images/MenuIcon/generals"
				/>
				<Group name="details" active={false}>
					<GeneralPortrait name="portrait" size={[236, 326]} x={-105} />
					<PartTitle name="name" fontSize={32} room={196} x={124} y={138} />
					<Layout
						name="facts"
						direction="column"
						hug="both"
						gap={8}
						x={124}
						y={-32}
					>
						{Object.entries(FACTS).map(([name, title]) => (
							<SunkFact name={name} title={title} size={[200, 46]} />
						))}
					</Layout>
				</Group>
			</Panel>
			<ConfirmRow name="buttons" y={-250} />
		</PopupWindow>
		<EmptyPopup
			text="没有可选的武将"
			picture="images/MenuIcon/generals"
			lead="去招募"
			tab={MOUDLE_TYPE.MOUDLE_GENERAL_RECRUIT}
		/>
	</InheritChooseGeneralView>
);
