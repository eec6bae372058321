/*
 * Explains a demotion in three rows, each with a picture and a rich text.
 */
import { colors } from "#core/look/colors";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { LEFT } from "#look/places";
import { Well } from "#look/windows";
import { DemotionGeneralExplainView } from "#modules/store/demotion/DemotionGeneralExplainView";

const RULES = [
	["images/MenuIcon/generals", "武将回到1级与最初的品质，装备与阵位不变。"],
	[
		"images/common/icon/res_3",
		"经验、酒馆属性、技能、顿悟、强兵与宴请所耗，按返还比例退回。",
	],
	[
		"images/MenuIcon/equipment",
		"专属武器与魂印回到未激活，所耗材料按固定比例退回。",
	],
] as const;

/**
 * Wells are 90 high and 98 apart, at y 104, 6 and -92. Text is limited to 510, so from -218 it
 * ends by 292, inside the well's edge at 310.
 */
export default (
	<DemotionGeneralExplainView
		name="demotion_general_explain_ui"
		size={[646, 326]}
	>
		{RULES.map(([picture, text], i) => (
			<Well size={[620, 90]} y={104 - 98 * i}>
				<Sprite path={picture} size={[56, 56]} x={-262} />
				<RichText
					text={text}
					fontSize={22}
					color={colors.body}
					maxWidth={510}
					anchor={LEFT}
					x={-218}
				/>
			</Well>
		))}
	</DemotionGeneralExplainView>
);
