/*
 * Shows a child's drilling in three panels: the child at the left, the bars and achievements
 * gained in the middle, and the teacher with the next steps at the right. The lower part of the
 * right panel has room for one of three things, the drill medals, the finished seal or the weapon,
 * which share the same space. The view component fills the named nodes and switches between such
 * alternatives.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { MONEY } from "#core/enum/goodsKinds";
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { Seal } from "#core/look/Seal";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { RecyclingList } from "#engine/RecyclingList";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton } from "#look/buttons";
import { Facts } from "#look/facts";
import { notched } from "#look/painting";
import { LEFT } from "#look/places";
import { BodyText, ListText, NoteText, ValueText } from "#look/texts";
import { Medal } from "#look/things";
import { TipsBox } from "#look/tips";
import { Panel, ScreenWindow, SectionTitle, Well } from "#look/windows";
import { ChildInfoItem } from "#modules/child/purple/ChildInfoItem";
import { ChildPurpleUI } from "#modules/child/purple/ChildPurpleUI";
import { Bars } from "./purpleParts";

/**
 * The side panels stand at x = ±455, which is half of `MIDDLE`, a gap of 10 and half of `SIDE`:
 * 245 + 10 + 200. These offsets are typed in, so a new panel width needs new offsets too.
 */
const SIDE = 400;
const INNER = SIDE - 32;
const MIDDLE = 490;
/**
 * Side of the square teacher picture, frame included. The picture itself is 6 smaller, so the
 * frame reaches 3 beyond it all round.
 */
const MASTER = 278;
const MIDDLE_INNER = MIDDLE - 40;

const achievement = (
	<ChildInfoItem size={[84, 84]}>
		<ItemCell name="icon" size={[76, 76]} quality={6} />
	</ChildInfoItem>
);

const child = (
	<Panel size={[SIDE, 660]} x={-455}>
		<GeneralPortrait name="portrait" size={[318, 424]} y={102} />
		<ValueText name="name" y={-138} fontSize={32} room={INNER} />
		<Facts rows={2} cell={[INNER, 42]} y={-205} color={colors.title} />
		<PatinaButton name="btnRules" text="说明" size={[140, 56]} y={-282} />
	</Panel>
);

/**
 * The empty note lies at the same height as the achievement list, so the two are alternatives. The
 * list is 90 high and shows one row of 84; further rows are reached by scrolling. The tip is
 * anchored at its bottom edge, y = -134, just above the list's top at -135, so a longer text grows
 * upwards and doesn't cover the icons. `z` lifts it over the bars it then overlaps.
 */
const gains = (
	<Panel size={[MIDDLE, 660]}>
		<SectionTitle title="历练所成" size={[MIDDLE_INNER, 34]} y={298} />
		<Bars width={MIDDLE_INNER} y={100} />
		<SectionTitle title="寻宝成就" size={[MIDDLE_INNER, 34]} y={-104} />
		<RecyclingList
			name="achievements"
			size={[MIDDLE_INNER, 90]}
			y={-180}
			columns={5}
			row={achievement}
		/>
		<NoteText
			name="noAchievement"
			text="每次寻宝都可能赢得成就"
			fontSize={20}
			y={-180}
		/>
		<PatinaButton name="btnDig" text="寻宝" y={-280} />
		<TipsBox
			name="tip"
			size={[450, 0]}
			anchor={[0.5, 0]}
			y={-134}
			active={false}
			z={1}
		>
			<ListText name="tipText" size={[410, 0]} overflow="grow" />
		</TipsBox>
	</Panel>
);

/**
 * `cooling` groups the countdown with the button that clears it, so both appear and vanish
 * together. The name, the countdown and the show button share the left edge x = -56. The show
 * button ends at x = 44 and the clearing button starts at 52, so widening either closes the gap of
 * 8.
 */
const weapon = (
	<Group name="weapon" y={-120}>
		<Well size={[INNER, 150]}>
			<ItemCell
				name="btnWeapon"
				size={[98, 98]}
				x={-122}
				y={10}
				quality={6}
				with={[<Button />]}
			/>
			<NoteText text="点击更换" x={-122} y={-56} />
			<ValueText
				name="weaponName"
				fontSize={24}
				x={-56}
				y={44}
				anchor={LEFT}
				room={230}
			/>
			<PatinaButton
				name="btnShow"
				text="查看"
				size={[100, 40]}
				x={-6}
				y={-36}
			/>
			<Group name="cooling">
				<Countdown name="cdTime" x={-56} y={6} anchor={LEFT} />
				<PatinaButton
					name="btnReduce"
					text="清除冷却"
					size={[120, 40]}
					x={112}
					y={-36}
				/>
			</Group>
		</Well>
	</Group>
);

/**
 * `drills`, `schooled` and `weapon` are centred within 16 of each other, so no two of them may be
 * visible together; only the seal starts hidden. The count of drills left sits inside `drills` and
 * therefore goes away with the medals. The teacher's picture is placed by its top edge: 314 - 278
 * / 2 = 175 keeps it 16 below the panel's top whatever `MASTER` is. `btnOut` has no label here.
 */
const way = (
	<Panel size={[SIDE, 660]} x={455}>
		<Group size={[MASTER, MASTER]} y={314 - MASTER / 2}>
			<Sprite name="teacher" size={[MASTER - 6, MASTER - 6]} with={[notched]} />
			<Frame frame="picture_frame" size={[MASTER, MASTER]} />
		</Group>
		<Well size={[INNER, 50]} y={-4}>
			<BodyText name="talk" room={INNER - 24} />
		</Well>
		<Group name="drills" y={-104}>
			<Medal
				name="btnLeader"
				picture="images/MenuIcon/banner"
				hue="green"
				text="统率历练"
				x={-124}
			/>
			<Medal
				name="btnStrength"
				picture="images/MenuIcon/attack"
				text="武力历练"
			/>
			<Medal
				name="btnIntellect"
				picture="images/MenuIcon/book"
				hue="blue"
				text="智力历练"
				x={124}
			/>
			<NoteText name="drillsLeft" fontSize={20} y={-102} />
		</Group>
		<Seal
			name="schooled"
			text="学有所成"
			stamped
			size={[120, 120]}
			y={-120}
			active={false}
		/>
		{weapon}
		<GiltButton name="btnOut" y={-280} />
	</Panel>
);

export default (
	<ChildPurpleUI name="ChildPurpleUI">
		<ScreenWindow title="历练" goods={MONEY}>
			{child}
			{gains}
			{way}
		</ScreenWindow>
	</ChildPurpleUI>
);
