/*
 * Builds a popup with a scrolling column for rules, and hands `RuleView` the pieces to fill it: a
 * title template, a paragraph template and rows of picture signs under number keys.
 */
import { Group } from "#engine/Group";
import { RichText } from "#engine/RichText";
import { ScrollColumn } from "#look/lists";
import { PopupWindow, SectionTitle } from "#look/windows";
import { RuleView } from "#modules/competition/RuleView";
import { Door } from "../contest/parts";

/**
 * Shared by titles, paragraphs, sign rows and the column's content, so they wrap and centre alike.
 * The scroll area is 24 wider than this.
 */
const WIDTH = 1000;

/**
 * Centres the signs around x 0 at steps of 130. Six signs run from -2.5 * 130 = -325 to 325, and a
 * single sign lands on 0.
 */
const Signs = ({
	signs,
}: {
	signs: readonly (readonly [icon: string, text: string])[];
}) => (
	<Group size={[WIDTH, 110]}>
		{signs.map(([icon, text], i) => (
			<Door
				icon={icon}
				text={text}
				hue="purple"
				x={(i - (signs.length - 1) / 2) * 130}
				y={12}
			/>
		))}
	</Group>
);

/**
 * The keys are not positions in a list, so adding an entry must not renumber the others.
 */
const icons = {
	22: (
		<Signs
			signs={[
				["scroll", "报名"],
				["soldier", "初选赛"],
				["attack", "淘汰赛"],
				["general", "32强赛"],
				["drum", "决赛"],
				["champion", "冠军"],
			]}
		/>
	),
	37: <Signs signs={[["exchange", "兑换"]]} />,
	41: <Signs signs={[["champion", "英雄榜"]]} />,
};

export default (
	<RuleView
		name="rule_view"
		icons={icons}
		title={<SectionTitle size={[WIDTH, 44]} />}
		paragraph={<RichText fontSize={24} lineHeight={34} maxWidth={WIDTH} />}
	>
		<PopupWindow title="#4886#" size={[1100, 640]}>
			<ScrollColumn
				name="list"
				size={[WIDTH + 24, 508]}
				y={-20}
				width={WIDTH}
				align="left"
				gap={6}
			/>
		</PopupWindow>
	</RuleView>
);
