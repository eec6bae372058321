/*
 * Lays out a screen for picking a general: a horizontal list of cards with page buttons, three
 * lines of hints, a price with its button, and a side panel with details. TowerGeneralChoose gets
 * the screen, and TowerGeneralChooseItem gets each card.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { GoodsLine } from "#core/common/GoodsLine";
import { colors } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { RowFrame } from "#core/look/RowFrame";
import { Seal } from "#core/look/Seal";
import { DataScrollList } from "#engine/DataScrollList";
import { GiltButton, RoundButton } from "#look/buttons";
import { Stand } from "#look/facts";
import { LEFT } from "#look/places";
import { ListText, NoteText, ValueText } from "#look/texts";
import { Panel, SectionTitle, TabBody } from "#look/windows";
import { TowerGeneralChoose } from "#modules/tower/TowerGeneralChoose";
import { TowerGeneralChooseItem } from "#modules/tower/TowerGeneralChooseItem";
import { GeneralRightInfo } from "./general_right_info";

/**
 * The portrait and the box with its cell have the same size and place, so a card can show a
 * general or goods without moving its texts. The two would overlap if both were visible.
 */
const card = (
	<TowerGeneralChooseItem size={[198, 400]} with={[<RowFrame />]}>
		<GeneralPortrait name="icon" size={[178, 246]} y={66} />
		<Stand name="box" cloth="gold" size={[178, 246]} y={66}>
			<ItemCell name="cell" size={[120, 120]} />
		</Stand>
		<ValueText name="name" y={-86} fontSize={26} room={178} />
		<ListText name="soul" y={-128} />
		<ListText name="layer" y={-164} />
		<Seal name="not_achieve_bg" size={[72, 72]} x={48} y={-16} text="已获取" />
	</TowerGeneralChooseItem>
);

/**
 * The list is 816 wide, which is four cards of 198 and three gaps of 8, so a page shows whole
 * cards. The button and the owned mark both start inactive near the same spot, to be shown one
 * instead of the other. The hints step down by 32, to y -198, -230 and -262.
 */
export default (
	<TowerGeneralChoose name="general_choose_ui">
		<TabBody>
			<Panel name="choose_bg" size={[960, 602]} x={-175}>
				<SectionTitle title="塔中名将" size={[928, 34]} y={272} />
				<DataScrollList
					name="svlist"
					size={[816, 404]}
					y={40}
					horizontal
					vertical={false}
					gap={8}
					row={card}
				/>
				<RoundButton name="pre_page" frame="round_back" x={-446} y={40} />
				<RoundButton name="next_page" frame="round_next" x={446} y={40} />
				{["#2186#", "#2187#", "#2188#"].map((text, i) => (
					<NoteText
						text={text}
						x={-408}
						y={-198 - i * 32}
						anchor={LEFT}
						fontSize={20}
					/>
				))}
				<GoodsLine name="soul_layout" x={312} y={-194} />
				<GiltButton
					name="btn_choose"
					text="#2185#"
					x={312}
					y={-250}
					active={false}
				/>
				<ValueText
					name="is_get"
					text="已获取"
					x={312}
					y={-236}
					fontSize={26}
					color={colors.gain}
					active={false}
				/>
			</Panel>
			<GeneralRightInfo x={485} />
		</TabBody>
	</TowerGeneralChoose>
);
