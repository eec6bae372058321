/*
 * Lays out the window that welcomes a returning player: a countdown, a row of chests along a
 * progress bar, a two-column list of tasks and a hidden tooltip for rewards. The chest template
 * goes to Back_UI as a prop, and the task row comes from the neighbouring prefab.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { Countdown } from "#core/look/Countdown";
import { Frame } from "#core/look/Frame";
import { RedPoint } from "#core/look/RedPoint";
import { DataScrollList } from "#engine/DataScrollList";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { Bar } from "#look/bars";
import { ScrollBar } from "#look/lists";
import { ListText } from "#look/texts";
import { Panel, PopupWindow } from "#look/windows";
import { Back_UI } from "#modules/back/Back_UI";
import { BackBox } from "#modules/back/BackBox";
import task from "./back_Item";

/**
 * Width of one chest box, from which the bar's length and the row's width are derived.
 */
const STEP = 168;
const CHEST = [116, 116] as const;
/**
 * Shared by the bar and the knob in each box, so that the knobs sit on the bar.
 */
const BAR = -36;

/**
 * The closed and the open chest have the same size and place, so swapping them doesn't shift the
 * picture.
 */
const box = (
	<BackBox size={[STEP, 170]}>
		<Sprite
			name="box_close"
			path="images/modules/gifts/chest_3"
			size={CHEST}
			y={28}
		/>
		<Sprite
			name="box_open"
			path="images/modules/gifts/chest_open"
			size={CHEST}
			y={28}
		/>
		<RedPoint name="can_open" x={40} y={60} />
		<Frame name="point" frame="knob" y={BAR} />
		<ListText name="num" y={-68} />
	</BackBox>
);

/**
 * With six boxes the row is 1008 wide and its outer centres lie at -420 and 420; the bar of 5 *
 * 168 = 840 runs exactly between them, so another number of boxes needs both factors changed. The
 * tooltip is anchored at its top and hangs down from y 34, over the tasks.
 */
export default (
	<Back_UI name="back_UI" box={box}>
		<PopupWindow title="主公归来" size={[1110, 640]}>
			<Countdown name="time" y={232} />
			<Panel name="days" size={[1034, 180]} y={120}>
				<Bar name="bar" size={[5 * STEP, 14]} y={BAR} />
				<Layout name="layout" size={[6 * STEP, 170]} align="center" />
			</Panel>
			<DataScrollList
				name="tasks"
				row={task}
				columns={2}
				size={[1034, 306]}
				gap={8}
				y={-135}
			>
				<ScrollBar />
			</DataScrollList>
			<GoodsLine
				name="rewardsLayout"
				named
				explains={false}
				direction="column"
				align="left"
				padding={14}
				anchor={[0.5, 1]}
				y={34}
				active={false}
				with={[<Frame frame="tooltip" />]}
			/>
		</PopupWindow>
	</Back_UI>
);
