/*
 * Stacks a skill box, a thin separator, a block of buff text and a row of buttons in one popup,
 * all measured from a single content width.
 */
import { Frame } from "#core/look/Frame";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { GiltButton } from "#look/buttons";
import { Popup } from "#look/windows";
import { GeneralSkillInfoPopView } from "#modules/general/skill/GeneralSkillInfoPopView";
import { SkillBox } from "../com/skillCard";
import { demoButtons } from "../com/training";

/**
 * Changing this moves everything together: the popup becomes 644 + 76 = 720 wide, and the buff
 * text wraps at 644 - 32 = 612, a little inside the separator.
 */
const WIDTH = 644;
const BUTTON = [180, 56] as const;

export default (
	<GeneralSkillInfoPopView name="GeneralSkillInfoPopUI">
		<Popup width={WIDTH + 76}>
			<SkillBox width={WIDTH} />
			<Frame name="separator" frame="section_line" size={[WIDTH, 2]} />
			<RichText
				name="buffs"
				fontSize={20}
				lineHeight={32}
				maxWidth={WIDTH - 32}
			/>
			<Layout name="buttons" size={[WIDTH, 60]} gap={24} align="center">
				{demoButtons(BUTTON)}
				<GiltButton name="btnUpgrade" text="#1410#" size={BUTTON} />
			</Layout>
		</Popup>
	</GeneralSkillInfoPopView>
);
