/*
 * Compares a skill's present and next state above the materials and the upgrade button.
 */
import { Layout } from "#engine/Layout";
import { GiltButton } from "#look/buttons";
import { GiltTag } from "#look/marks";
import { Popup } from "#look/windows";
import { CommandSkillUpgradePopView } from "#modules/command/troops/skillPopViews";
import { StockCell } from "#modules/general/StockCell";
import { SKILL_MATERIALS } from "#rules/troopRules";
import { stockParts } from "../../general/com/training";
import { SkillText } from "../parts";

/**
 * One cell is made per entry of SKILL_MATERIALS, and the entries themselves are not read, so cells
 * match materials by position. stockParts is called for each cell, which gives every one its own
 * parts.
 */
export default (
	<CommandSkillUpgradePopView name="CommandSkillUpgradePopUI">
		<Popup title="#1410#" width={760} gap={10}>
			<SkillText name="now" tag="#6005#" />
			<SkillText name="next" tag="#6006#" />
			<Layout name="materials" hug="both" gap={6}>
				{SKILL_MATERIALS.map(() => (
					<StockCell size={[130, 144]}>
						{stockParts(76)}
						<GiltTag name="own" text="专属" size={[50, 22]} x={-28} y={58} />
					</StockCell>
				))}
			</Layout>
			<GiltButton name="btnUpgrade" text="#2#" />
		</Popup>
	</CommandSkillUpgradePopView>
);
