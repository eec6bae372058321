/*
 * Presents one seal with picture, skill and gains, drawn once by the shared helpers. The given
 * rank steers picture and skill, while the gains follow the role's own rank and level.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import type { SoulSealData } from "#static_data/SoulSealData";
import { drawOwnSkill, drawSoulSeal, drawSoulSealGains } from "./soulSealLooks";

/** Shows a soul seal at a rank, with the attributes that the role has of it. */
export class OrangeGeneralSkillShowView extends PopView {
	override init({
		data,
		rank,
	}: {
		readonly data: SoulSealData | null;
		readonly rank: number;
	}): void {
		const content = this.node.need("bg/content");
		// Without data the content is hidden rather than left empty.
		content.active = !!data;
		if (!data) return;
		// Rank 0 would draw the sleeping seal without a rank, so at least rank 1 is shown.
		drawSoulSeal(content.need("stand"), data, Math.max(1, rank));
		drawOwnSkill(content.need("skill"), data, Math.max(1, rank));
		drawSoulSealGains(content, data);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.ORANGE_GENERAL_SKILL_SHOW_VIEW]: OrangeGeneralSkillShowView;
	}
}
