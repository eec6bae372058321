/*
 * Builds the hunting screen, in which one field serves three states: the running game, the choice
 * among four hunts and the notice that no hunts are left. These three start inactive and overlap,
 * so the view has to show one at a time. Below the field a fixed bar holds the hunter and the
 * tallies. The general chooser is added after the window, as a sibling of it.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { GoodsLine } from "#core/common/GoodsLine";
import { MONEY } from "#core/enum/goodsKinds";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { PushButton } from "#core/look/PushButton";
import { Button } from "#engine/Button";
import { Clip } from "#engine/Clip";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { Bar } from "#look/bars";
import { FloatText } from "#look/marks";
import { Painting } from "#look/painting";
import { LEFT, RIGHT } from "#look/places";
import {
	ListText,
	NoteText,
	PartTitle,
	SceneText,
	ValueText,
} from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, ScreenWindow, Well } from "#look/windows";
import { HuntingGameLogic } from "#modules/hunting/HuntingGameLogic";
import { HuntingUI } from "#modules/hunting/HuntingUI";
import chooser from "../arena/choose_general_ui";

/**
 * The game area is 1304 by 524, three units smaller on each side, so its Clip cuts animals and
 * arrows off just inside the painting's edge.
 */
const FIELD = [1310, 530] as const;
/**
 * The field reaches from -200 to 330.
 */
const FIELD_Y = 65;
/**
 * The bar is 120 high and so ends at -210, ten below the field.
 */
const BAR_Y = -270;

/** Name, typical quarry and a word on each kind of hunt. */
const KINDS = [
	["郊野射猎", "hare", "多为野兔山鸡"],
	["林间行猎", "deer", "常见獐狍麋鹿"],
	["深山围猎", "boar", "时有野猪黑熊"],
	["上林秋狩", "tiger", "猛兽成群出没"],
] as const;

/**
 * The four wells give their text the same name, "value", so a tally is told apart by its position;
 * keep the order in step with the code that fills them.
 */
const TALLIES = [
	["银币", "images/common/icon/res_1"],
	["军功", "images/common/icon/res_3"],
	["军令", "images/common/icon/res_14"],
	["剩余次数", "ui/hunting/bow"],
] as const;

/**
 * A template handed to the game as a prop, not a child of the field. The "shot" text starts
 * hidden, as it belongs to an animal that has been hit.
 */
const animal = (
	<Group name="animal" size={[128, 128]}>
		<Sprite name="figure" size={[128, 128]} />
		<Bar name="life" metal="cinnabar" size={[70, 11]} y={56} />
		<FloatText name="shot" text="猎获" y={60} active={false} />
	</Group>
);

/**
 * Anchored at the middle of its top edge, so a position given to the arrow is that of its upper
 * end, not its centre.
 */
const arrow = (
	<Sprite path="ui/hunting/arrow" size={[20, 90]} anchor={[0.5, 1]} />
);

/**
 * The panels are numbered from 0 but their buttons from 1: the third hunt is kind2 with btn3. The
 * first button is gilt because its index 0 counts as false. In each panel the price and the free
 * label share one spot, as do the hunter and add buttons in the bar, so each pair is a choice of
 * one.
 */
export default (
	<HuntingUI name="HuntingUI">
		<ScreenWindow title="狩猎" goods={MONEY}>
			<Painting path="ui/hunting/field" size={FIELD} y={FIELD_Y} />
			<HuntingGameLogic
				name="game"
				size={[1304, 524]}
				y={FIELD_Y}
				animal={animal}
				arrow={arrow}
				active={false}
				with={[<Clip />]}
			>
				<Group name="animals" />
				<Group name="arrows" />
				<Sprite name="bow" path="ui/hunting/bow" size={[120, 120]} y={-226} />
				<SceneText name="left" fontSize={24} x={630} y={228} anchor={RIGHT} />
				<SceneText text="点击猎物放箭" x={630} y={-236} anchor={RIGHT} />
			</HuntingGameLogic>
			<Frame name="quiver" frame="chip" size={[150, 40]} x={-562} y={293}>
				<Sprite path="ui/hunting/arrow" size={[9, 38]} x={-54} angle={-45} />
				<NoteText text="剩余" fontSize={20} x={-10} />
				<ValueText name="count" x={40} />
			</Frame>
			<Layout name="kinds" hug="both" gap={36} y={FIELD_Y - 24} active={false}>
				{KINDS.map(([name, quarry, note], kind) => (
					<Panel name={`kind${kind}`} size={[250, 380]}>
						<PartTitle text={name} fontSize={32} y={150} />
						<Sprite
							path={`images/Hunting/${quarry}`}
							size={[150, 150]}
							y={46}
						/>
						<NoteText text={note} fontSize={20} y={-48} />
						<GoodsLine name="price" y={-88} />
						<ValueText name="free" text="免费" color={colors.gain} y={-88} />
						<PushButton
							name={`btn${kind + 1}`}
							kind={kind ? "patina" : "gilt"}
							size={[200, 60]}
							text="狩猎"
							y={-140}
						/>
					</Panel>
				))}
			</Layout>
			<Panel name="timesZero" size={[420, 180]} y={FIELD_Y} active={false}>
				<EmptyState
					text="今日狩猎次数已用完，明日再来"
					picture="ui/hunting/bow"
				/>
			</Panel>
			<Panel size={[1310, 120]} y={BAR_Y} />
			<Button name="hunter" size={[380, 110]} x={-455} y={BAR_Y}>
				<GeneralHead name="head" size={[98, 98]} x={-136}>
					<ValueText name="name" fontSize={24} x={64} y={32} anchor={LEFT} />
				</GeneralHead>
				<ListText name="curLv" x={-72} y={-2} anchor={LEFT} />
				<NoteText name="nextLv" fontSize={20} x={-72} y={-32} anchor={LEFT} />
				<ListText
					name="hunting"
					text="正在狩猎"
					color={colors.gain}
					x={130}
					y={32}
					active={false}
				/>
			</Button>
			<Button name="add" size={[380, 110]} x={-455} y={BAR_Y}>
				<Frame frame="cell_empty" size={[98, 98]} x={-136}>
					<Frame frame="round_plus" />
				</Frame>
				<ValueText text="委派猎手" x={-72} y={18} anchor={LEFT} />
				<NoteText text="随行武将可获得经验" x={-72} y={-18} anchor={LEFT} />
			</Button>
			<Layout name="tallies" hug="both" gap={10} x={205} y={BAR_Y}>
				{TALLIES.map(([name, picture]) => (
					<Well size={[210, 92]}>
						<Sprite path={picture} size={[56, 56]} x={-62} />
						<NoteText text={name} x={-20} y={18} anchor={LEFT} />
						<ValueText
							name="value"
							fontSize={26}
							x={-20}
							y={-14}
							anchor={LEFT}
						/>
					</Well>
				))}
			</Layout>
		</ScreenWindow>
		{chooser}
	</HuntingUI>
);
