/*
 * Lays out a popup about a general: a portrait with a rank plate at the left, and two panels at
 * the right, for the skill and for the soldiers. Both panels take their heading, name and
 * description from one helper and their picture's position from another, each working from the
 * panel's height.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { Plate } from "#look/marks";
import { LEFT } from "#look/places";
import { ValueText } from "#look/texts";
import { Panel, PopupWindow, SectionTitle } from "#look/windows";
import { GeneralInfoPopView } from "#modules/campaign/GeneralInfoPopView";
import { SoldierCard } from "#modules/general/soldiers/SoldierCard";
import { SKILL_QUALITY } from "../general/com/skillCard";

const WIDTH = 540;
const CELL = [84, 84] as const;
/** The picture in a panel of this height. */
const pictureIn = (height: number) => ({ x: -212, y: height / 2 - 92 });

/** Heading, name and description, from the top of a panel of this height; room for a picture at the left. */
function entry(title: string, text: string, height: number) {
	// Panel coordinates start at the centre, so the upper edge is half the height. For 210 that is
	// 105, with the heading at 79, the name at 41 and the description from 23; for 152 it is 76,
	// giving 50, 12 and -6.
	const top = height / 2;
	// The text parameter is the description's node name, not its wording. Its anchor is the top
	// left corner, so longer text grows downwards. The left edge at -156 clears the picture, which
	// ends at -212 + 42 = -170.
	return [
		<SectionTitle title={title} size={[WIDTH - 28, 34]} y={top - 26} />,
		<ValueText name="nameLb" x={-156} y={top - 64} anchor={LEFT} />,
		<RichText
			name={text}
			x={-156}
			y={top - 82}
			anchor={[0, 1]}
			maxWidth={410}
			fontSize={19}
			color={colors.body}
		/>,
	];
}

/**
 * The height given to entry and pictureIn must equal the panel's own, or heading and picture drift
 * from its edge. The soldier picture and its rim use the same position, the rim 4 larger so that
 * it frames the picture.
 */
export default (
	<GeneralInfoPopView name="general_info_pop_ui">
		<PopupWindow size={[910, 492]}>
			<GeneralPortrait name="portrait" size={[280, 372]} x={-277} y={-24}>
				<Plate name="rank" text="" y={-160} z={1} />
			</GeneralPortrait>
			<Panel name="skill" size={[WIDTH, 210]} x={147} y={57}>
				{entry("武将技", "skill_desc", 210)}
				<ItemCell
					name="icon"
					size={CELL}
					{...pictureIn(210)}
					quality={SKILL_QUALITY}
				/>
			</Panel>
			<Panel
				name="soldier"
				size={[WIDTH, 152]}
				x={147}
				y={-134}
				with={[<SoldierCard />]}
			>
				{entry("所部兵马", "soldier_desc", 152)}
				<Sprite name="iconSp" size={[80, 80]} {...pictureIn(152)} />
				<Frame frame="cell_rim_4" size={CELL} {...pictureIn(152)} />
			</Panel>
		</PopupWindow>
	</GeneralInfoPopView>
);
