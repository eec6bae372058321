/*
 * Lists what a seal's skill is called and does at each rank it knows, and marks the rank that the
 * role has reached. The rows come from the seal's own rank list when the view opens, and nothing
 * redraws them afterwards.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { ShortList } from "#core/look/ShortList";
import { PopView } from "#core/view/PopView";
import { app } from "#framework/app";
import { RankSkillRow } from "#modules/general/RankSkillRow";
import { lang } from "#static_data/lang";
import type { SoulSealData } from "#static_data/SoulSealData";

/** The skill of a soul seal at each of its ranks. */
export class OrangeGeneralSkillEffectView extends PopView {
	override init(seal: SoulSealData): void {
		const { skill } = app.staticData;
		// A seal still at rank 0 marks a row only if the list has a rank 0.
		const present = app.role.soulSeal.getSoulSealRank(seal.ident);
		this.node
			.part("bg/body/list", ShortList)
			.of(RankSkillRow)
			.setData(
				seal.rankArr.map(({ ident: rank }) => {
					// The skill may differ from rank to rank, so it is looked up for each; without
					// one the id is 0.
					const id = seal.getCurrentSkillData(rank)?.skillId ?? 0;
					return {
						title: lang(`exWeapon.label.rank${rank}`),
						note: skill.getSkillNameById(id),
						desc: skill.getSkillDescById(id, rank),
						isInForce: rank === present,
					};
				}),
			);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.ORANGE_GENERAL_SKILL_EFFECT_VIEW]: OrangeGeneralSkillEffectView;
	}
}
