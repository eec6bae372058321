/*
 * Lays out the school screen: the children at the left, the chosen child's state in the middle,
 * and at the right the panel for that child's present stage. The seven stage panels lie on top of
 * each other over one shared background panel and start hidden, so a stage changes by showing one
 * and hiding the rest. When there are no children, a landscape takes the place of the middle and
 * right parts. Bubble, event panel and effect belong to the whole screen and stand outside the
 * chosen child's group.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { PayButton } from "#core/common/PayButton";
import { MONEY } from "#core/enum/goodsKinds";
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { PickList } from "#core/look/PickList";
import { PortraitCell } from "#core/look/PortraitCell";
import { RowFrame } from "#core/look/RowFrame";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton } from "#look/buttons";
import { Column, Facts } from "#look/facts";
import { Landscape } from "#look/painting";
import { LEFT, RIGHT } from "#look/places";
import { BodyText, NoteText, SceneText, ValueText } from "#look/texts";
import { Panel, ScreenWindow, SectionTitle } from "#look/windows";
import { ChildSchoolView } from "#modules/child/ChildSchoolView";
import { ChildHeadItem } from "#modules/child/childRows";
import {
	ChildChooseHeadPanel,
	ChildInfoPanel,
	ChildSectionInfoPanel,
	LookCard,
} from "#modules/child/sectionPanels";
import {
	ChildAwakeFinishPanel,
	ChildChooseSkillPanel,
	ChildCompareOldPanel,
} from "#modules/child/skillChoice";
import { Bubble, EventPanel } from "../confidant/parts";
import { CityList } from "./cityList";
import {
	Children,
	INNER,
	Progress,
	SCHOOL_SCENE,
	SIDE,
	Skill,
	Skills,
} from "./parts";

/**
 * The `Button` in `with` makes the whole row pressable. The texts start at x = -24 and the name
 * has 132, so it ends at 108, 5 before the row's edge at 113.
 */
const head = (
	<ChildHeadItem size={[226, 84]} with={[<RowFrame />, <Button />]}>
		<PortraitCell name="icon" size={[72, 72]} x={-71} />
		<ValueText name="name" x={-24} y={17} anchor={LEFT} room={132} />
		<NoteText name="rankName" x={-24} y={-17} anchor={LEFT} fontSize={20} />
	</ChildHeadItem>
);

/**
 * At 104 high with a gap of 8, four cards fill the list of 440 exactly: 4 * 104 + 3 * 8.
 */
const look = (
	<LookCard size={[104, 104]} with={[<RowFrame />]}>
		<GeneralHead name="head" size={[84, 84]} />
	</LookCard>
);

/**
 * Heading for a stage panel, at one height for all of them, so it doesn't jump when the stage
 * changes. Its top edge is at 298 + 17 = 315, 15 below the top of the 660-high panel.
 */
const Title = ({ text }: { text: string }) => (
	<SectionTitle title={text} size={[INNER, 34]} y={298} />
);

/**
 * One of the two results being compared. The title is 70 narrower than the row and moved left by
 * half of that, so its left edge stays at -INNER / 2 and the freed 70 at the right go to the job.
 * Both results have the same inner names, so a lookup has to start from the outer `old` or `new`
 * passed through `props`.
 */
const Self = ({ title, ...props }: NodeProps & { title: string }) => (
	<Column {...props}>
		<Group size={[INNER, 34]}>
			<SectionTitle title={title} size={[INNER - 70, 34]} x={-35} />
			<ValueText name="job" x={INNER / 2} anchor={RIGHT} />
		</Group>
		<Skill />
	</Column>
);

/**
 * `btnWeapon` has no picture or text here: it is a touch area laid over the last of the five
 * `nature` rows, with the size of one cell. If the rows move or their number changes, it has to
 * move as well. The lock lies on the portrait's upper left corner, and the lock time starts 14
 * right of the lock button, so it can grow without touching it. The two columns of `values` take 2
 * * 262 = 524, about the width of the job row above.
 */
const status = (
	<Panel name="status" size={[560, 660]} x={-115}>
		<GeneralPortrait name="portrait" size={[264, 352]} x={-132} y={138} />
		<Sprite
			name="locked"
			path="images/MenuIcon/locked"
			size={[44, 44]}
			x={-228}
			y={280}
		/>
		<ValueText name="name" x={140} y={284} fontSize={32} room={240} />
		<Facts
			name="nature"
			rows={5}
			cell={[248, 54]}
			x={140}
			y={105}
			color={colors.title}
		/>
		<Button name="btnWeapon" size={[248, 54]} x={140} y={-11} />
		<Facts name="job" rows={1} cell={[528, 42]} y={-70} color={colors.title} />
		<Facts name="values" rows={3} columns={2} cell={[262, 42]} y={-162} />
		<PatinaButton name="btnLock" size={[140, 56]} x={-194} y={-280} />
		<Countdown name="lockTime" x={-110} y={-280} anchor={LEFT} />
		<PatinaButton
			name="btnChildDesc"
			text="说明"
			size={[140, 56]}
			x={194}
			y={-280}
		/>
	</Panel>
);

/**
 * Every panel here starts with `active={false}`, and they all share one origin, so a new one needs
 * the same or it would show through the others. The main button of a stage stays at y = -280
 * throughout. In `compare` the three buttons are 110, 160 and 160 wide with gaps of 9, running
 * from -224 to 224, so a wider label needs all three moved. In `foundSkills` the scene takes just
 * under half of the width, ending left of the centre, which leaves the other half to the single
 * column of skills.
 */
const panels = (
	<Group name="panels" x={415}>
		<ChildSectionInfoPanel name="section" active={false}>
			<Progress y={170} />
			<Landscape
				path="images/Child/school_yard"
				whole={[442, 184]}
				lift={-1}
				size={[INNER, 170]}
				y={-70}
			/>
			<BodyText name="step" size={[INNER, 60]} overflow="grow" y={-198} />
			<GiltButton name="btnNext" y={-280} />
		</ChildSectionInfoPanel>
		<ChildChooseHeadPanel name="chooseHead" active={false}>
			<Title text="选择形象" />
			<GeneralPortrait name="look" size={[330, 440]} y={54} />
			<PickList
				name="looks"
				size={[104, 440]}
				x={172}
				y={54}
				gap={8}
				row={look}
			/>
			<Facts
				name="job"
				rows={1}
				cell={[INNER, 42]}
				y={-194}
				color={colors.title}
			/>
			<GiltButton name="btnLook" text="确定" y={-280} />
		</ChildChooseHeadPanel>
		<ChildChooseSkillPanel name="chooseSkill" active={false}>
			<Title text="选择技能" />
			<Skills y={272} />
			<GiltButton name="btnGraduate" text="出师" y={-280} />
		</ChildChooseSkillPanel>
		<ChildCompareOldPanel name="compare" active={false}>
			<Column name="selves" y={315} gap={16}>
				<Self name="old" title="原先所学" />
				<Self name="new" title="此次所学" />
			</Column>
			<PatinaButton
				name="btnAgain"
				text="重选"
				size={[110, 56]}
				x={-169}
				y={-280}
			/>
			<PatinaButton
				name="btnOld"
				text="保留原先"
				size={[160, 56]}
				x={-25}
				y={-280}
			/>
			<GiltButton
				name="btnNew"
				text="采用此次"
				size={[160, 56]}
				x={144}
				y={-280}
			/>
		</ChildCompareOldPanel>
		<ChildAwakeFinishPanel name="foundSkills" active={false}>
			<Title text="" />
			<Landscape
				name="scene"
				path=""
				size={[INNER / 2 - 3, 246]}
				x={-INNER / 4 - 1}
				y={151}
			/>
			<Skills columns={1} y={272} />
			<GiltButton name="btnChoose" text="选定技能" y={-280} />
		</ChildAwakeFinishPanel>
		<CityList name="cityList" active={false} />
		<ChildInfoPanel name="info" active={false}>
			<Title text="" />
			<Landscape path="" size={[INNER, 240]} y={153} />
			<Skill y={22} />
			<Layout name="steps" size={[INNER, 60]} align="center" gap={14} y={-280}>
				{[0, 1, 2].map(() => (
					<PayButton />
				))}
			</Layout>
		</ChildInfoPanel>
	</Group>
);

/**
 * `noChild` spans x = -395 to 655, from the left edge of the status panel onwards, so it would
 * cover the `chosen` group if both were active; it starts hidden and `chosen` does not. The event
 * panel has the same width of 1050 and the same centre at x = 130. The right background panel is
 * placed before `panels` so that the stage contents lie on top of it.
 */
export default (
	<ChildSchoolView name="ChildSchoolUI">
		<ScreenWindow title="#3337#" goods={MONEY}>
			<Children width={250} row={head} x={-530}>
				<PatinaButton name="btnGoWife" text="内宅" y={-280} />
			</Children>
			<Group name="chosen">
				{status}
				<Panel size={[SIDE, 660]} x={415} />
				{panels}
			</Group>
			<Landscape
				name="noChild"
				path={SCHOOL_SCENE}
				size={[1050, 660]}
				x={130}
				active={false}
			>
				<SceneText text="学堂清静，多与夫人交谈，静待添丁" fontSize={28} />
			</Landscape>
			<Bubble x={130} y={-70} />
			<Group x={130}>
				<EventPanel width={1050} />
			</Group>
			<Flash name="globalEffect" path="images/Child/QT130" scale={1.6} />
		</ScreenWindow>
	</ChildSchoolView>
);
