/*
 * Builds the window that describes a foe before the fight: portrait and traits on the left,
 * description, figures and drops on the right, soul facts and a report filter below. The popup
 * holds the facts, while the row of action buttons is a sibling after it and therefore lies on
 * top. PreFightFacts sits beside PreFightView on the root and gets the buff icon as a prop. Most
 * texts and pictures are named and empty here, to be filled by code.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Seal } from "#core/look/Seal";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { PatinaButton } from "#look/buttons";
import { SunkFact } from "#look/facts";
import { CheckBox } from "#look/fields";
import { GoodsCells } from "#look/goods";
import { Plate } from "#look/marks";
import { LEFT, RIGHT } from "#look/places";
import { BodyText, NoteText, PartTitle, ValueText } from "#look/texts";
import { Panel, Popup } from "#look/windows";
import { PreFightFacts } from "#modules/campaign/PreFightFacts";
import { PreFightView } from "#modules/campaign/PreFightView";

/**
 * Width of the right column and of the button row, both centred at 147. The column spans -143 to
 * 437 and the portrait -437 to -167, which together fill the group's 874 with 24 between them. The
 * two facts of attr_1 fit exactly, 286 + 8 + 286 = 580, and in height 100 + 44 + 196 with two gaps
 * of 10 make 360.
 */
const WIDTH = 580;
/**
 * One size for the seals and the buff icons, equal to the height of the traits row.
 */
const TRAIT = [46, 46] as const;

/**
 * At this width three buttons fit the row, 3 * 176 + 2 * 20 = 568 of 580, while a fourth would
 * need 764. Of the seven made below, no more than three can be shown at once without running over.
 */
const action = (name: string, text: string) => (
	<PatinaButton name={name} text={text} size={[176, 60]} />
);

/**
 * The button row gets only its x here, so its height on the screen has to be set elsewhere; the
 * filter's group keeps to the left part, up to -157, and leaves the space under the right column
 * free. The soul facts fill their row exactly, 4 * 211 + 3 * 10 = 874. Of the three seals,
 * double_icon has no Button and so doesn't react to a press.
 */
export default (
	<PreFightView
		name="pre_fight_ui"
		with={[
			<PreFightFacts buffIcon={<Sprite size={TRAIT} with={[<Button />]} />} />,
		]}
	>
		<Popup width={950} gap={12}>
			<Group size={[874, 360]}>
				<GeneralPortrait name="head" size={[270, 360]} x={-302}>
					<Plate name="level" text="" x={-88} y={154} z={1} />
				</GeneralPortrait>
				<Layout
					name="traits"
					size={[250, 46]}
					x={-302}
					y={-146}
					gap={6}
					align="center"
				>
					<Seal name="master_icon" text="技" size={TRAIT} with={[<Button />]} />
					<Seal name="fast_icon" text="先" size={TRAIT} with={[<Button />]} />
					<Seal name="double_icon" text="倍" size={TRAIT} />
				</Layout>
				<Layout direction="column" size={[WIDTH, 360]} x={147} gap={10}>
					<Frame frame="paper" size={[WIDTH, 100]}>
						<BodyText
							name="desc"
							size={[WIDTH - 40, 84]}
							overflow="shrink"
							align="left"
							color={colors.onPaper}
						/>
					</Frame>
					<Layout name="attr_1" size={[WIDTH, 44]} gap={8}>
						<SunkFact name="merit" size={[286, 44]} />
						<SunkFact name="count" size={[286, 44]} />
					</Layout>
					<Panel name="drops" size={[WIDTH, 196]}>
						<PartTitle name="drop_title" x={-274} y={70} anchor={LEFT} />
						<Group name="drop_value" x={274} y={70}>
							<NoteText name="title" x={-64} anchor={RIGHT} />
							<ValueText name="value" anchor={RIGHT} fontSize={20} />
						</Group>
						<GoodsCells name="drop_cells" size={[WIDTH - 32, 84]} side={84} />
						<RichText
							name="drop_names"
							x={-274}
							y={-70}
							anchor={LEFT}
							maxWidth={WIDTH - 32}
							fontSize={19}
							color={colors.quiet}
						/>
					</Panel>
				</Layout>
			</Group>
			<Layout name="attr_2" size={[874, 44]} gap={10}>
				{[0, 1, 2, 3].map((index) => (
					<SunkFact name={`soul_${index}`} size={[211, 44]}>
						<NoteText name="effect" anchor={LEFT} x={-50} />
					</SunkFact>
				))}
			</Layout>
			<Group size={[874, 68]}>
				<CheckBox
					name="filter_report"
					text="#1251#"
					size={[280, 48]}
					x={-297}
					y={-4}
				/>
			</Group>
		</Popup>
		<Layout
			name="btn_layout"
			size={[WIDTH, 60]}
			x={147}
			gap={20}
			align="center"
		>
			{action("guide_btn", "#1230#")}
			{action("repeat_attack_btn", "#548#")}
			{action("formation_btn", "#1234#")}
			{action("mop_up_btn", "#1232#")}
			{action("attack_btn", "#1896#")}
			{action("reset_btn", "#1231#")}
			{action("force_attack_btn", "#1238#")}
		</Layout>
	</PreFightView>
);
