/*
 * Lays out the settings for talking to tavern guests in one go: check boxes for whom to talk to, a
 * radio choice for what to do when nobody is left, and a field for the number of talks. The three
 * toggle blocks share one grid setup and start with height 0, as the grid hugs its rows and sets
 * the height itself.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Frame } from "#core/look/Frame";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { ToggleGroup } from "#engine/ToggleGroup";
import { CheckBox, EditField, RadioButton } from "#look/fields";
import { BodyText } from "#look/texts";
import { Popup, SectionTitle } from "#look/windows";
import { TavernOneKeyPanel } from "#modules/tavern/TavernOneKeyPanel";

/**
 * Inner width shared by the headings, the toggle blocks and the panel for the talk count.
 */
const WIDTH = 684;
/**
 * Three toggles take 636 of the 684, which leaves 48 for padding and gaps, so a fourth can't fit
 * in the row.
 */
const TOGGLE = [212, 52] as const;
const PADDING = [20, 6, 20, 6] as const;
/**
 * "as const" keeps direction and hug as literal types; as plain strings they might not match what
 * Layout accepts once spread into it.
 */
const grid = {
	direction: "grid",
	hug: "height",
	padding: PADDING,
} as const;

/**
 * Check boxes allow several kinds of guest at once, while the ToggleGroup makes its two radio
 * buttons one choice. As that node is a ToggleGroup, its grid is attached through "with". The
 * toggles toggleGod1 to toggleGod5 get no text here.
 */
export default (
	<TavernOneKeyPanel name="TavernOneKeyPanel">
		<Popup title="一键交谈" width={760} gap={10}>
			<SectionTitle title="交谈对象" size={[WIDTH, 34]} />
			<Layout
				name="guests"
				size={[WIDTH, 0]}
				{...grid}
				with={[<Frame frame="well" />]}
			>
				<CheckBox name="toggleGeneral" text="#1516#" size={TOGGLE} />
				<CheckBox name="toggleSpeGeneral" text="#1517#" size={TOGGLE} />
				<CheckBox name="toggleGodAll" text="#6845#" size={TOGGLE} />
			</Layout>
			<Layout
				name="toggleLayout"
				size={[WIDTH, 0]}
				{...grid}
				with={[<Frame frame="well" />]}
			>
				{[1, 2, 3, 4, 5].map((n) => (
					<CheckBox name={`toggleGod${n}`} size={TOGGLE} />
				))}
				<CheckBox name="toggleSpeGod" text="活动贵客" size={TOGGLE} />
			</Layout>
			<SectionTitle title="无人可谈" size={[WIDTH, 34]} />
			<ToggleGroup
				name="toggleContainer"
				size={[WIDTH, 0]}
				with={[<Layout {...grid} />, <Frame frame="well" />]}
			>
				<RadioButton name="toggleCity" text="#7612#" size={TOGGLE} />
				<RadioButton name="toggleDrink" text="#7611#" size={TOGGLE} />
			</ToggleGroup>
			<Group name="talkTimesPanel" size={[WIDTH, 64]}>
				<BodyText text="交谈次数" x={-110} />
				<EditField
					name="editbox"
					size={[200, 48]}
					align="center"
					isNumber
					placeholder="请输入次数"
					maxLength={4}
					x={60}
				/>
			</Group>
			<ConfirmRow name="buttons" confirmText="#1696#" cancelText="#1415#" />
		</Popup>
	</TavernOneKeyPanel>
);
