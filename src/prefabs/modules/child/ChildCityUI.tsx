/*
 * Lays out the city screen around a background picture, with every block pinned to an edge or to
 * the middle line by `Align`, so the blocks keep their margins when the screen changes size. The
 * left column holds the child, the six affairs and the action bar, the right one the achievements
 * and the button to the next quarter, and the medals stand at the bottom. The tree gives positions
 * and names, while bars, values, costs and most texts are left empty for the view component at the
 * root to fill.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { MONEY } from "#core/enum/goodsKinds";
import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { PortraitCell } from "#core/look/PortraitCell";
import { RowFrame } from "#core/look/RowFrame";
import { ShortList } from "#core/look/ShortList";
import { Align } from "#engine/Align";
import { Cover } from "#engine/Cover";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { Bar } from "#look/bars";
import { GiltButton } from "#look/buttons";
import { HeadBar } from "#look/headBar";
import { fill, LEFT, RIGHT } from "#look/places";
import { Clouds } from "#look/scenery";
import { ListText, NoteText, SceneText, ValueText } from "#look/texts";
import { Medal } from "#look/things";
import { TipsBox } from "#look/tips";
import { Panel, SectionTitle } from "#look/windows";
import {
	ChildCityAchieveItem,
	ChildCityAchievePanel,
} from "#modules/child/city/ChildCityAchievePanel";
import { ChildCityUI } from "#modules/child/city/ChildCityUI";
import { seasonIcons } from "../menu/parts";

/**
 * Width of both side columns. The tips box starts at `SIDE + 24` = 288, which is 12 beyond the
 * left column's right edge at 12 + 264 = 276.
 */
const SIDE = 264;
/**
 * The order matters: the index picks both the row and the picture, so the first title gets
 * `affair_1` and the sixth `affair_6`. Moving a title without its picture would pair it with the
 * wrong icon.
 */
const AFFAIRS = ["治安", "商业", "农业", "城防", "军备", "情报"];
/**
 * Six rows of 46 take 276 of the panel's 296, leaving 10 above and below. A seventh row would need
 * a taller panel.
 */
const ROW = 46;
const GOAL = 58;

/**
 * The 2.5 centres six rows on the panel: index 0 lands at y = 115 and index 5 at y = -115. It is
 * half of the last index, so it has to change with the number of affairs. The icon's centre comes
 * to 22 - 132 + 12 = -98, which puts its left edge 4 inside the row, the same margin as the value
 * has at the right.
 */
const Affair = ({ title, index }: { title: string; index: number }) => (
	<Group size={[SIDE - 24, ROW]} y={(2.5 - index) * ROW}>
		<Sprite
			path={`images/Child/affair_${index + 1}`}
			size={[36, 36]}
			x={22 - SIDE / 2 + 12}
		/>
		<NoteText text={title} fontSize={20} x={-70} anchor={LEFT} />
		<Bar name="bar" size={[70, 14]} x={16} metal="green" />
		<ValueText name="value" x={SIDE / 2 - 16} anchor={RIGHT} />
	</Group>
);

/**
 * The row is 20 narrower than the column because the achievement panel pads 10 on each side. The
 * list below uses the same width and `GOAL` for its height, so row and list have to change
 * together.
 */
const goal = (
	<ChildCityAchieveItem size={[SIDE - 20, GOAL]} with={[<RowFrame />]}>
		<ItemCell name="icon" size={[48, 48]} x={-94} />
		<ListText name="name" x={-60} anchor={LEFT} />
	</ChildCityAchieveItem>
);

/**
 * Name, hue, picture and label of each medal, from left to right. The position follows from the
 * place in this list, and the treasure count is set by hand at x = 52, under the third medal at (2
 * - 1.5) * 104 = 52. Reordering the entries would leave the count under another medal. `as const`
 * keeps the names and hues as literal types.
 */
const medals = [
	["backHomeBtn", "clay", "images/MenuIcon/return", "召回"],
	["descBtn", "ochre", "images/MenuIcon/scroll", "说明"],
	["treasureBtn", "purple", "images/MenuIcon/chest", "寻宝"],
	["interiorBtn", "blue", "images/MenuIcon/seal", "政务"],
] as const;

/**
 * `cost` and `obstacle` are both anchored by their right edge at the same point above the next
 * quarter button, so they would overlap if both were shown. The tips box starts hidden and opens
 * level with the affairs panel, whose top is also 118. The input blocker fills the screen so that
 * touches between the blocks don't reach what lies behind.
 */
export default (
	<ChildCityUI name="ChildCityUI" _quarterSps={seasonIcons}>
		<Group name="screen" with={[<InputBlocker />, fill]}>
			<Sprite name="mainBg" size={[1334, 750]} with={[<Cover />]} />
			<Frame
				frame="scrim_bottom"
				with={[<Align left={0} right={0} bottom={0} />]}
			/>
			<HeadBar goods={MONEY} />
			<Group
				name="body"
				with={[<Align left={0} right={0} top={64} bottom={0} />]}
			>
				<Panel size={[SIDE, 96]} with={[<Align left={12} top={12} />]}>
					<PortraitCell name="icon" size={[76, 76]} x={-82} />
					<ValueText name="name" x={-34} y={16} anchor={LEFT} room={150} />
					<NoteText text="城中主事" x={-34} y={-18} anchor={LEFT} />
				</Panel>
				<Panel
					name="affairs"
					size={[SIDE, 296]}
					with={[<Align left={12} top={118} />]}
				>
					<Group name="rows">
						{AFFAIRS.map((title, index) => (
							<Affair title={title} index={index} />
						))}
					</Group>
				</Panel>
				<TipsBox
					name="tips"
					size={[340, 0]}
					active={false}
					with={[<Align left={SIDE + 24} top={118} />]}
				>
					<ListText name="tipsText" lineHeight={32} />
				</TipsBox>
				<Frame
					frame="card"
					size={[360, 48]}
					with={[<Align middleX={0} top={14} />]}
				>
					<Sprite name="season" size={[32, 32]} x={-150} />
					<ValueText name="time" x={14} />
				</Frame>
				<Layout
					name="ChildCityAchievePanel"
					size={[SIDE, 0]}
					direction="column"
					hug="height"
					padding={10}
					gap={6}
					with={[
						<Frame frame="panel" />,
						<ChildCityAchievePanel />,
						<Align right={12} top={12} />,
					]}
				>
					<SectionTitle title="治城成就" size={[SIDE - 30, 34]} />
					<ShortList
						name="list"
						size={[SIDE - 20, GOAL]}
						step={GOAL + 3}
						mostRows={7}
						gap={3}
						row={goal}
					/>
				</Layout>
				<Group size={[SIDE, 60]} with={[<Align left={12} bottom={16} />]}>
					<SceneText text="行动力" x={-SIDE / 2} y={18} anchor={LEFT} />
					<Bar name="action" size={[SIDE, 24]} text="" y={-12} />
				</Group>
				<Group size={[420, 100]} with={[<Align middleX={-144} bottom={36} />]}>
					{medals.map(([name, hue, picture, text], i) => (
						<Medal
							name={name}
							hue={hue}
							picture={picture}
							text={text}
							size={[70, 70]}
							x={(i - 1.5) * 104}
							y={16}
						/>
					))}
					<SceneText name="treasureNum" fontSize={18} x={52} y={-61} />
				</Group>
				<Group size={[280, 130]} with={[<Align right={12} bottom={12} />]}>
					<GoodsLine
						name="cost"
						x={140}
						y={76}
						anchor={RIGHT}
						fontSize={20}
						gap={[12, 6]}
						padding={[14, 5, 14, 5]}
						with={[<Frame frame="card" />]}
					/>
					<Layout
						name="obstacle"
						x={140}
						y={76}
						anchor={RIGHT}
						hug="both"
						padding={[14, 6, 14, 6]}
						with={[<Frame frame="card" />]}
					>
						<ListText name="obstacleText" />
					</Layout>
					<GiltButton name="nextSeasionBtn" size={[220, 60]} x={30} />
					<SceneText name="quarterNum" fontSize={18} x={30} y={-48} />
				</Group>
			</Group>
		</Group>
		<Clouds />
	</ChildCityUI>
);
