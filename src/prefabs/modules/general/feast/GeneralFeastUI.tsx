/*
 * Lays out the feast tab: the list of generals, the guest's portrait with name and level, and the
 * feast panel. That panel holds two versions of its content in the same place, an ordinary feast
 * with a choice of foods and a senior one with fixed costs. The ordinary one is active at first,
 * and the two are meant to be swapped. Both have a "btnFeast", so it must be looked up through its
 * group.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { HEAD_MODULE_TYPE } from "#core/enum/ItemEnum";
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { Frame } from "#core/look/Frame";
import { Seal } from "#core/look/Seal";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import { Layout } from "#engine/Layout";
import { ToggleGroup } from "#engine/ToggleGroup";
import { Bar } from "#look/bars";
import { GiltButton, HelpButton, RoundButton } from "#look/buttons";
import { Change } from "#look/changes";
import { RowToggle } from "#look/fields";
import { LEFT, RIGHT } from "#look/places";
import { BodyText, NoteText, PartTitle, ValueText } from "#look/texts";
import { Panel, SectionTitle, TabBody } from "#look/windows";
import { GeneralFeastUI } from "#modules/general/feast/GeneralFeastUI";
import { StockCell } from "#modules/general/StockCell";
import { FEAST_FOODS, SENIOR_FEAST_LEVEL } from "#rules/trainingRules";
import { GeneralList } from "../com/GeneralListPanel";
import { stockParts } from "../com/training";
import { SeniorCosts } from "./costs";

/**
 * Content width of the feast panel, leaving 16 at each side of its 640.
 */
const WIDTH = 608;
/**
 * Five cards with the gaps of 7 fill the width exactly: 5 × 116 + 4 × 7 = 608.
 */
const FOOD = [116, 168] as const;
/**
 * Line breaks are part of the text, so the lines must start at the margin without indentation.
 * Three lines at 40 take 120 of the 150 the help box gives; a fourth would need 160 and be
 * clipped. The level comes from the rules, so the text follows a change there.
 */
const HELP = `宴请可提升武将的统军等级，每一级都增加带兵数量。
一次宴请补足本级所缺的经验，统军等级不能超过主城等级。
统军${SENIOR_FEAST_LEVEL}级起改为高级宴请，还会提升统率、武力与智力。`;

/**
 * Food type 0 is the one selected at first, through !type, and the cards are named after their
 * types, such as "food0". The experience bar is 68 narrower than the content and moved right by
 * half of that, so it ends flush at 304 and leaves the left to its caption.
 */
const ordinary = (
	<Group name="ordinary">
		<Change name="level" title="统军等级" size={[WIDTH, 56]} y={220} />
		<Change name="troop" title="兵力加成" size={[WIDTH, 56]} y={156} />
		<NoteText text="#216#" x={-292} y={96} anchor={LEFT} fontSize={20} />
		<Bar name="exp" text="" size={[WIDTH - 68, 24]} x={34} y={96} />
		<SectionTitle title="选择酒食" size={[WIDTH, 34]} y={40} />
		<ToggleGroup
			name="foods"
			size={[WIDTH, FOOD[1]]}
			y={-72}
			with={[<Layout gap={7} />]}
		>
			{FEAST_FOODS.map(({ type }) => (
				<RowToggle
					name={`food${type}`}
					size={FOOD}
					isOn={!type}
					with={[<StockCell />]}
				>
					{stockParts(84, 18)}
				</RowToggle>
			))}
		</ToggleGroup>
		<NoteText text="一次宴请补足本级所缺的经验" fontSize={20} y={-190} />
		<GiltButton name="btnFeast" text="宴请" y={-254} />
	</Group>
);

/**
 * The four change rows have no names, so their order is what identifies them; they stand at 196,
 * 144, 92 and 40. Below them "offer", "needLevel" and "full" share one area, so showing one calls
 * for hiding the others.
 */
const senior = (
	<Group name="senior" active={false}>
		<NoteText text="当前加成" x={118} y={236} anchor={RIGHT} />
		<NoteText name="caption" x={158} y={236} anchor={LEFT} />
		{["#191#", "#188#", "#189#", "#190#"].map((title, i) => (
			<Change title={title} size={[WIDTH, 46]} y={196 - 52 * i} />
		))}
		<Group name="offer">
			<SectionTitle title="高级宴请" size={[WIDTH, 34]} y={-14} />
			<SeniorCosts width={WIDTH} y={-120} />
			<GiltButton name="btnFeast" text="宴请" y={-254} />
		</Group>
		<BodyText name="needLevel" color={colors.shortage} y={-140} />
		<Seal name="full" text="满级" stamped size={[140, 140]} y={-140} />
	</Group>
);

/**
 * The help box comes after both feast groups because it opens over their upper part, from 250 down
 * to 22. It starts hidden and carries an input blocker for the time it covers them.
 */
export default (
	<GeneralFeastUI name="GeneralFeastUI">
		<TabBody>
			<GeneralList moduleType={HEAD_MODULE_TYPE.GENERAL_FEAST} x={-530} />
			<Panel name="guest" size={[400, 602]} x={-195}>
				<GeneralPortrait name="portrait" size={[372, 486]} y={44} />
				<GeneralHead name="head" size={[72, 72]} x={-148} y={-248}>
					<ValueText
						name="name"
						x={50}
						anchor={LEFT}
						fontSize={26}
						room={170}
					/>
				</GeneralHead>
				<NoteText text="统军等级" x={182} y={-228} anchor={RIGHT} />
				<PartTitle
					name="level"
					font="text"
					x={182}
					y={-262}
					anchor={RIGHT}
					fontSize={32}
				/>
				<Flash name="flash" y={44} />
			</Panel>
			<Panel name="feast" size={[640, 602]} x={335}>
				<SectionTitle title="宴请武将" size={[560, 34]} x={-24} y={275} />
				<HelpButton x={284} y={275} />
				{ordinary}
				{senior}
				<Group
					name="help"
					size={[WIDTH, 228]}
					y={136}
					active={false}
					with={[<Frame frame="tooltip" />, <InputBlocker />]}
				>
					<PartTitle text="宴请说明" y={82} />
					<BodyText
						text={HELP}
						size={[WIDTH - 40, 150]}
						y={-22}
						fontSize={20}
						lineHeight={40}
						overflow="clip"
						align="left"
					/>
					<RoundButton name="btnClose" frame="round_close" x={272} y={82} />
				</Group>
			</Panel>
		</TabBody>
	</GeneralFeastUI>
);
