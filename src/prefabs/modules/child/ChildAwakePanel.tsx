/*
 * Lays out the awakening screen: the child's portrait, facts and skills at the left, and at the
 * right the progress, four event cards, the goods and the action buttons. `info` and `card` build
 * the larger pieces, and the exported tree puts them in place. Cards and some marks start hidden,
 * so the bare layout shows only their surroundings.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { GoodsLine } from "#core/common/GoodsLine";
import { MONEY } from "#core/enum/goodsKinds";
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { RowFrame } from "#core/look/RowFrame";
import { Seal } from "#core/look/Seal";
import { Group } from "#engine/Group";
import { RecyclingList } from "#engine/RecyclingList";
import { Sprite } from "#engine/Sprite";
import { Bar } from "#look/bars";
import { CinnabarButton, GiltButton, PatinaButton } from "#look/buttons";
import { Facts } from "#look/facts";
import { LEFT } from "#look/places";
import { NoteText, PartTitle, ValueText } from "#look/texts";
import { Chip } from "#look/things";
import { Panel, ScreenWindow, SectionTitle, Well } from "#look/windows";
import { ChildAwakeEventItem } from "#modules/child/awakening/ChildAwakeEventItem";
import {
	AwakeSkillRow,
	ChildAwakeInfoPanel,
} from "#modules/child/awakening/ChildAwakeInfoPanel";
import { ChildAwakePanel } from "#modules/child/awakening/ChildAwakePanel";

/**
 * The side panel covers x -655 to -355 and the wide ones -345 to 655, so together they are centred
 * with a gap of 10.
 */
const SIDE = 300;
/**
 * Four cards of 236 with gaps of 12 take 980, which leaves 10 at each end.
 */
const WIDE = 1000;
/**
 * The scene is 16 narrower than this, so it keeps 8 free at each side.
 */
const CARD = [236, 372] as const;
/**
 * Shared by the picture and its rim, which must match to lie exactly over each other.
 */
const SCENE = [220, 176] as const;

/**
 * Has the size of the wells behind the skill list, so a filled row covers its well.
 */
const skill = (
	<AwakeSkillRow size={[134, 38]} with={[<RowFrame />]}>
		<ValueText name="lblName" fontSize={20} room={120} />
	</AwakeSkillRow>
);

/**
 * The six wells mark the places for skills, and the list lies over them at the same y. Both use a
 * step of 4 beyond the cell: columns at -69 and 69, rows at 42, 0 and -42. Three rows of 38 with
 * two gaps of 4 give the list's height of 122, so changing the cell size or gap in one means
 * changing it in the other.
 */
const info = (
	<Panel
		name="info"
		size={[SIDE, 660]}
		x={-505}
		with={[<ChildAwakeInfoPanel />]}
	>
		<GeneralPortrait name="portrait" size={[204, 272]} y={182} />
		<Flash name="gain" y={182} />
		<ValueText name="name" y={26} fontSize={28} room={260} />
		<Facts rows={3} columns={2} cell={[134, 38]} y={-58} />
		<Facts name="soldiers" rows={1} cell={[272, 38]} y={-142} />
		<SectionTitle title="可选技能" size={[272, 34]} y={-184} />
		<Group y={-266}>
			{[0, 1, 2, 3, 4, 5].map((place) => (
				<Well
					size={[134, 38]}
					x={(place % 2) * 138 - 69}
					y={42 - 42 * Math.floor(place / 2)}
				/>
			))}
		</Group>
		<RecyclingList
			name="skills"
			size={[276, 122]}
			y={-266}
			columns={2}
			gap={4}
			row={skill}
		/>
		<Frame
			name="arrow"
			frame="plate_arrow"
			angle={180}
			y={-320}
			active={false}
		/>
	</Panel>
);

/**
 * The outer group holds the card's place, so the item inside stays at 0 and can be moved relative
 * to it. Places 0 to 3 give x -372, -124, 124 and 372. `gains` and `promise` cover the same area,
 * so a card can show only one of them readably.
 */
const card = (place: number) => (
	<Group x={(place - 1.5) * (CARD[0] + 12)}>
		<ChildAwakeEventItem
			name={`card${place}`}
			size={CARD}
			active={false}
			with={[<Frame frame="panel" />]}
		>
			<Sprite name="scene" size={SCENE} y={90} />
			<Frame name="rim" size={SCENE} y={90} />
			<ItemCell name="icon" size={[56, 56]} x={-80} y={-32} />
			<PartTitle name="name" x={-44} y={-32} anchor={LEFT} room={152} />
			<Facts name="gains" rows={2} columns={2} cell={[106, 26]} bare y={-92} />
			<NoteText
				name="promise"
				y={-96}
				size={[200, 54]}
				fontSize={20}
				overflow="grow"
				align="center"
				color={colors.body}
			/>
			<GoodsLine
				name="cost"
				direction="column"
				fontSize={20}
				gap={2}
				y={-156}
			/>
			<Seal name="hit" text="连" size={[44, 44]} x={88} y={156} />
		</ChildAwakeEventItem>
	</Group>
);

/**
 * Maps each chip's node name to the number in its picture's path, so `layout_bun` uses `res_26`.
 * The order here is the order on the screen. The row is centred by `i - 2.5`, which fits six
 * entries only; another one would need a new offset.
 */
const GOODS = {
	layout_bun: 26,
	layout_meat: 27,
	layout_wine: 28,
	layout_pearl: 39,
	layout_jade: 40,
	layout_censer: 41,
};

/**
 * `chain` is a separate group at the same place as the progress panel, so its cells line up with
 * the heading there: their centres run from 106 to 338, between that heading and the help button.
 * `outcome` comes last and has `z` 5, which sets it apart from the panels it lies over.
 */
export default (
	<ChildAwakePanel name="ChildAwakePanel">
		<ScreenWindow title="觉醒" goods={MONEY}>
			{info}
			<Panel size={[WIDE, 112]} x={155} y={274}>
				<PartTitle text="觉醒进度" x={-484} y={24} anchor={LEFT} />
				<Bar name="progress" text="" size={[420, 24]} x={-274} y={-18} />
				<PartTitle text="连续历练" x={-44} anchor={LEFT} />
				<PatinaButton name="btnHelp" text="详情" size={[100, 40]} x={430} />
			</Panel>
			<Group name="chain" x={155} y={274}>
				{[1, 2, 3, 4, 5].map((step) => (
					<ItemCell size={[54, 54]} x={48 + step * 58} />
				))}
			</Group>
			<Panel size={[WIDE, 408]} x={155} y={4}>
				<Group name="itemsLayout">{[0, 1, 2, 3].map(card)}</Group>
			</Panel>
			<Group name="costNode" x={155} y={-226}>
				{Object.entries(GOODS).map(([name, kind], i) => (
					<Chip
						name={name}
						picture={`images/common/icon/res_${kind}`}
						size={[158, 40]}
						x={(i - 2.5) * 168}
					/>
				))}
			</Group>
			<Group x={155} y={-284}>
				<CinnabarButton
					name="btnStop"
					text="终止觉醒"
					size={[170, 60]}
					x={-415}
				/>
				<NoteText
					text="今日剩余免费觉醒"
					x={-310}
					fontSize={20}
					anchor={LEFT}
				/>
				<ValueText name="leftEventNum" x={-140} anchor={LEFT} />
				<PatinaButton
					name="btnRefresh"
					text="更换事件"
					size={[170, 60]}
					x={100}
				/>
				<NoteText name="leftRefreshNum" x={200} anchor={LEFT} fontSize={20} />
				<GiltButton name="btnAutoAwake" text="自动觉醒" x={400} />
			</Group>
			<Flash name="outcome" path="" x={155} y={60} z={5} />
		</ScreenWindow>
	</ChildAwakePanel>
);
