import { Flash } from "#core/look/Flash";
import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { SkillCard } from "#modules/general/skill/SkillCard";

const ICON = 98;
const MARGIN = 16;
/** Skills have no quality of their own: all bear the same frame. */
export const SKILL_QUALITY = 7;

/** As high as its text, unless it has a height of its own. */
export const SkillBox = ({
	width,
	height = 0,
}: {
	width: number;
	height?: number;
}) => (
	<SkillCard
		name="skill"
		size={[width, height]}
		with={[
			<Frame frame="well" />,
			<Layout hug={height ? "none" : "height"} padding={MARGIN} gap={MARGIN} />,
		]}
	>
		<ItemCell name="icon" size={[ICON, ICON]} quality={SKILL_QUALITY}>
			<Flash name="flash" z={1} />
		</ItemCell>
		<RichText name="text" fontSize={20} maxWidth={width - ICON - 3 * MARGIN} />
	</SkillCard>
);
