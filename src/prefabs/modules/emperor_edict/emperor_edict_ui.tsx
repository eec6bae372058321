/*
 * Builds the season pass screen. A panel at the left shows the next key level, a header the level
 * and experience, and below it two pages share one place: rewards by level and tasks. Three tabs
 * stand over these two pages, and the reward page is the one that starts visible.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { GoodsItem } from "#core/common/GoodsItem";
import { MONEY } from "#core/enum/goodsKinds";
import { Frame } from "#core/look/Frame";
import { RedPoint } from "#core/look/RedPoint";
import { DataScrollList } from "#engine/DataScrollList";
import { Group } from "#engine/Group";
import { RecyclingList } from "#engine/RecyclingList";
import { Bar } from "#look/bars";
import { GiltButton, PatinaButton } from "#look/buttons";
import { CheckBox } from "#look/fields";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, PartTitle, SceneText, ValueText } from "#look/texts";
import { Panel, ScreenWindow } from "#look/windows";
import { EmperorEdictView } from "#modules/emperor_edict/EmperorEdictView";
import taskItem from "./emperor_edict_task_item";
import levelItem from "./singleLvItem";

const BUTTON = [180, 56] as const;
/** The middle of the right-hand panels, and the line of the buttons at their foot. */
const PAGE_X = 155;
/**
 * Lies 38 above the lower edge of the page panel, at -330, so a button of 56 still fits inside.
 */
const FOOT = -292;

/**
 * The reward's name is placed from its cell, at -92 + 54 = -38, which is also where the
 * description's left edge falls. Move the cell and the two no longer line up.
 */
const nextKeyLevel = (
	<Panel name="key" size={[300, 602]} x={-505} y={-29}>
		<GeneralPortrait head="caocao.png" size={[276, 350]} y={114} />
		<NoteText
			text="下个大奖等级"
			x={-132}
			y={-86}
			anchor={LEFT}
			fontSize={20}
		/>
		<PartTitle name="lb_key_lvl" x={132} y={-86} anchor={RIGHT} />
		<GoodsItem name="reward" size={[84, 84]} x={-92} y={-158}>
			<ValueText name="name" x={54} y={30} anchor={LEFT} room={174} />
		</GoodsItem>
		<NoteText
			name="description"
			size={[174, 72]}
			x={49}
			y={-176}
			overflow="clip"
		/>
		<PatinaButton name="btn_advance" text="#23405#" size={[264, 56]} y={-263} />
	</Panel>
);

/**
 * The level is written over the medal and the experience over the bar, so these pairs share their
 * places and must move together. The time's value starts 104 after its label, which has to fit in
 * that.
 */
const head = (
	<Panel name="head" size={[1000, 96]} x={PAGE_X} y={224}>
		<Frame frame="medal_cinnabar" size={[80, 80]} x={-446} />
		<SceneText name="lb_lvl" fontSize={32} x={-446} />
		<NoteText text="#23403#" x={-388} y={18} anchor={LEFT} fontSize={20} />
		<Bar name="exp_bar" size={[580, 24]} x={-20} y={18} />
		<SceneText name="exp_val" fontSize={18} x={-20} y={18} />
		<NoteText
			name="lb_over_time"
			text="#7240#"
			x={-388}
			y={-20}
			anchor={LEFT}
			fontSize={20}
		/>
		<ValueText
			name="lb_over_value"
			x={-284}
			y={-20}
			anchor={LEFT}
			fontSize={20}
		/>
		<PatinaButton name="btn_buy_level" text="#7222#" size={BUTTON} x={396} />
	</Panel>
);

/**
 * The two upright titles stay outside the list, so they remain in view while the levels scroll
 * sideways.
 */
const levels = (
	<Group name="reward_layout" x={PAGE_X}>
		<PartTitle text={"普\n通"} x={-462} y={42} />
		<PartTitle text={"高\n级"} x={-462} y={-133} />
		<RecyclingList
			name="list"
			row={levelItem}
			horizontal
			vertical={false}
			size={[914, 400]}
			x={33}
			y={-46}
			gap={12}
		/>
		<NoteText
			text="完成每日与每周任务可提升战令等级，进阶后可另领高级奖励。"
			x={-480}
			y={FOOT}
			anchor={LEFT}
		/>
	</Group>
);

/**
 * Task rows of 968 leave 24 of the list's width for the scroll bar. The foot holds two lines,
 * hence the shifts of 14 up and 20 down.
 */
const tasks = (
	<Group name="task_layout" x={PAGE_X} active={false}>
		<DataScrollList
			name="svg_task_list"
			row={taskItem}
			size={[992, 404]}
			y={-46}
			gap={6}
		>
			<ScrollBar />
		</DataScrollList>
		<CheckBox
			name="tog_useorder"
			text="#7266#"
			size={[150, 40]}
			x={-405}
			y={FOOT + 14}
		/>
		<NoteText
			name="label_ownOrder"
			text="#7979#"
			x={-310}
			y={FOOT + 14}
			anchor={LEFT}
			fontSize={20}
		/>
		<ValueText name="lb_order_num" x={-206} y={FOOT + 14} anchor={LEFT} />
		<NoteText name="tips" text="#7249#" x={-480} y={FOOT - 20} anchor={LEFT} />
	</Group>
);

/**
 * The page panel comes before both pages so that it lies behind them. The two buttons at the foot
 * belong to neither page, so hiding a page leaves them standing.
 */
export default (
	<EmperorEdictView name="emperor_edict_ui">
		<ScreenWindow
			title="赛季战令"
			goods={MONEY}
			tabs={["奖励", "每日任务", "每周任务"]}
			tabSize={[136, 46]}
		>
			{nextKeyLevel}
			{head}
			<Panel size={[1000, 496]} x={PAGE_X} y={-82} />
			{levels}
			{tasks}
			<PatinaButton
				name="btn_preview"
				text="#23404#"
				size={BUTTON}
				x={PAGE_X + 200}
				y={FOOT}
			/>
			<GiltButton
				name="btn_onekey_reward"
				text="#7259#"
				size={BUTTON}
				x={PAGE_X + 396}
				y={FOOT}
			>
				<RedPoint name="red_point" x={84} y={24} />
			</GiltButton>
		</ScreenWindow>
	</EmperorEdictView>
);
