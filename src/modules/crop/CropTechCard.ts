import type { CropsTech } from "#cache/Crops";
import { TechInfo } from "#cache/Tech";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { pointsOfLevel, TOP_GUILD_TECH } from "#rules/guildRules";
import { picturePath } from "#utils/picturePath";

/** Points that each level of a guild technology costs more than the one before. */
export const increaseOf = ({ tech_id }: CropsTech): number =>
	app.staticData.tech.getItemById(tech_id)?.Cost[0]?.increase ?? 0;

/** A guild technology, and how far it is from its next level. A small one does without what it brings. */
export class CropTechCard extends Component {
	show(tech: CropsTech): void {
		const { node } = this;
		const { tech_id, tech_level, cost_plan } = tech;
		const row = app.staticData.tech.getItemById(tech_id);
		node.part("icon", Sprite).path = picturePath(row?.icon);
		node.part("name", Label).text = row?.name ?? "";
		node.part("level", Label).text = `${tech_level}/${TOP_GUILD_TECH}级`;
		if (node.find("desc")) {
			node.part("desc", Label).text = row?.desc ?? "";
			node.part("gain", Label).text = row
				? new TechInfo(row, tech_level).getEffectDisplay()
				: "";
		}
		const bar = node.part("progress", ProgressBar);
		const needed = pointsOfLevel(tech_level, increaseOf(tech));
		bar.show(tech_level < TOP_GUILD_TECH ? cost_plan : needed, needed);
	}
}
