/*
 * Lays out the drill screen in three parts: the pupil with attribute bars, the teachers to pick
 * from, and the chosen teacher with the drill's costs and counts. The drill animation plays in the
 * pupil's panel, and the checkbox to skip it sits beside the drill button. The view component at
 * the root fills in the portraits, texts and numbers.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { GoodsLine } from "#core/common/GoodsLine";
import { MONEY } from "#core/enum/goodsKinds";
import { colors } from "#core/look/colors";
import { PortraitCell } from "#core/look/PortraitCell";
import { EffectNode } from "#engine/EffectNode";
import { GiltButton } from "#look/buttons";
import { Facts } from "#look/facts";
import { CheckBox } from "#look/fields";
import { Landscape } from "#look/painting";
import { LEFT } from "#look/places";
import { NoteText, PartTitle, ValueText } from "#look/texts";
import { Panel, ScreenWindow, Well } from "#look/windows";
import { ChildPurpleTrainUI } from "#modules/child/purple/ChildPurpleTrainUI";
import { DrillStage } from "#modules/child/purple/DrillStage";
import { INNER, SIDE, Teachers } from "./parts";
import { Bars } from "./purpleParts";

/**
 * `stage` starts hidden and holds three separate effect nodes inside the landscape, so they move
 * along with the picture. Name and nature share the left edge x = -124, which is 16 right of the
 * portrait's edge at -182 + 42 = -140.
 */
const pupil = (
	<Panel name="pupil" size={[SIDE, 660]} x={-415}>
		<PortraitCell name="icon" size={[84, 84]} x={-182} y={272} />
		<ValueText
			name="name"
			x={-124}
			y={292}
			anchor={LEFT}
			fontSize={28}
			room={330}
		/>
		<NoteText
			name="nature"
			x={-124}
			y={252}
			anchor={LEFT}
			fontSize={20}
			room={330}
		/>
		<Bars width={INNER} gains y={52} />
		<Landscape
			path="images/Child/career_drill"
			size={[INNER, 190]}
			lift={-0.3}
			y={-219}
		>
			<DrillStage name="stage" active={false}>
				<EffectNode name="first" />
				<EffectNode name="last" />
				<EffectNode name="success" />
			</DrillStage>
		</Landscape>
	</Panel>
);

/**
 * Four wells stand at y = 232, 146, 60 and -26, a stride of 86 for a height of 78, which leaves 8
 * between them. Neither the wells nor their goods lines carry a name here, so their order is what
 * tells them apart. The drill button shares the wells' centre at x = 152.
 */
const lesson = (
	<Panel size={[540, 660]} x={385}>
		<GeneralPortrait name="portrait" size={[288, 384]} x={-110} y={122} />
		<PartTitle text="历练所需" x={152} y={294} />
		{[0, 1, 2, 3].map((i) => (
			<Well size={[204, 78]} x={152} y={232 - 86 * i}>
				<GoodsLine x={-90} anchor={LEFT} />
			</Well>
		))}
		<Facts
			name="counts"
			rows={3}
			cell={[508, 46]}
			y={-156}
			color={colors.title}
		/>
		<CheckBox name="skips" text="跳过动画" x={-144} y={-280} />
		<GiltButton name="btnDrill" text="历练" x={152} y={-280} />
	</Panel>
);

export default (
	<ChildPurpleTrainUI name="ChildPurpleTrainUI">
		<ScreenWindow title="历练" goods={MONEY}>
			{pupil}
			<Teachers x={-30} />
			{lesson}
		</ScreenWindow>
	</ChildPurpleTrainUI>
);
