/*
 * Gathers the drawings and soul jade for a seal's break and sends it once both are complete.
 * `init` builds one `Requirement` for each kind and hands its materials to the list cells, which
 * change the counts in place. Their refresh event brings the view back to `draw`, which sums the
 * counts anew. `confirm` checks the same sums before it sends anything, then closes the view.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ownedOfNeeded } from "#core/look/amounts";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { DataScrollList } from "#engine/DataScrollList";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { SoulSealData } from "#static_data/SoulSealData";
import { Goods } from "#utils/Goods";
import { spend } from "#utils/spend";
import { sum } from "#utils/sum";
import { warn } from "#utils/ui";
import {
	type BreakMaterial,
	OrangeGeneralSkillBreakItemCell,
} from "./OrangeGeneralSkillBreakItemCell";
import { drawSoulSeal } from "./soulSealLooks";

/** One of the two kinds of goods that a break takes. */
class Requirement {
	constructor(
		readonly needed: number,
		readonly materials: readonly BreakMaterial[],
	) {}

	/**
	 * Summed at each read, because the cells change the materials without telling this object.
	 */
	get chosen(): number {
		return sum(this.materials, ({ chosen }) => chosen);
	}

	/**
	 * Reaches 0 when the amount is exactly met; the cells' maximum keeps it from going below.
	 */
	get missing(): number {
		return this.needed - this.chosen;
	}
}

const materialOf = (
	kind: number,
	ident: number,
	held: () => number,
): BreakMaterial => ({
	goods: Goods.getCostInfo(kind, ident),
	held,
	chosen: 0,
});

/** The player counts out the drawings and the soul jade that take a seal to its next rank. */
export class OrangeGeneralSkillBreakView extends PopView {
	private drawings!: Requirement;
	private jade!: Requirement;

	override init(seal: SoulSealData, general: GeneralData): void {
		const { soulSeal, countryId } = app.role;
		const { soulSealStruct, exclusiveWeaponDrawing } = app.staticData;
		// The costs are looked up by the rank that the seal leaves, not by the one it reaches. If
		// there is no entry, both costs fall back to 0.
		const rank = soulSeal.getSoulSealRank(seal.ident);
		const { unlockCost = 0, unlockCost2 = 0 } =
			soulSealStruct.getBreakCostByRank(rank) ?? {};
		// Ids without a drawing drop out through the empty array. A drawing without a country type
		// suits everyone, others must match the role's country.
		const offered = seal.brokenMaterial
			.flatMap((id) => exclusiveWeaponDrawing.getItemById(id) ?? [])
			.filter(({ countryType }) => !countryType || countryType === countryId);
		this.drawings = new Requirement(
			unlockCost2,
			offered.map(({ ident }) =>
				materialOf(Kind.EX_DRAWING, ident, () =>
					app.role.exclusiveWeapon.countOf(ident),
				),
			),
		);
		this.jade = new Requirement(unlockCost, [
			materialOf(Kind.SOULJADE, 0, () => Goods.getResourceNum(Kind.SOULJADE)),
		]);
		drawSoulSeal(this.node.need("bg/stand"), seal, rank);
		// Each row gets a function reading its whole kind's shortage, so rows of one kind share a
		// single limit: counting out more in one drawing row leaves less for the next.
		for (const [name, kind] of [
			["drawings", this.drawings],
			["jade", this.jade],
		] as const)
			this.node
				.part(`bg/${name}`, DataScrollList)
				.of(OrangeGeneralSkillBreakItemCell)
				.setData(
					kind.materials.map(
						(material) => [material, () => kind.missing] as const,
					),
				);
		this.node.part("bg/btnBreak", Button).onClick(() => this.confirm(general));
	}

	/**
	 * Drawing reads both requirements, so `init` has to come first.
	 */
	override onLoad(): void {
		listen(this, EventEnum.GENERAL_ORANGL_GENERAL_REFRESH_COST, () =>
			this.draw(),
		);
		this.draw();
	}

	private draw(): void {
		const { drawings, jade, node } = this;
		node.part("bg/drawingsNeed/cost", RichText).text = ownedOfNeeded(
			drawings.chosen,
			drawings.needed,
		);
		node.part("bg/jadeNeed/cost", RichText).text = ownedOfNeeded(
			jade.chosen,
			jade.needed,
		);
		// One counted item is enough to make the button respond, so that a tap can tell what is
		// missing; it looks ready only when both kinds are complete.
		node.part("bg/btnBreak", PushButton).setFields({
			interactable: drawings.chosen + jade.chosen > 0,
			isReady: !drawings.missing && !jade.missing,
		});
	}

	private confirm(general: GeneralData): void {
		const { drawings, jade } = this;
		// Lists drawings by id and count and leaves out rows at 0. The jade is checked below but
		// is not part of the message.
		const materialInfo = drawings.materials
			.filter(({ chosen }) => chosen)
			.map(({ goods, chosen }) => ({ id: goods.ident, num: chosen }));
		// One shortage is named at a time, drawings first. With 5 needed and 1 chosen, the warning
		// says 4.
		if (drawings.missing) warn(lang("soulseal.txt.20135", drawings.missing));
		else if (jade.missing) warn(lang("soulseal.txt.20131", jade.missing));
		else
			spend(() => ({
				target: `a seal's level for ${general.id}`,
				run: () => {
					const owerId = general.id;
					// If the outcome stays uncertain, the seals are asked for again, so that the
					// cache learns whether the break took place. The view closes without waiting
					// for the answer.
					send(P.C_2_S_SOUL_SEAL_LEVEL_UP, { owerId, materialInfo })?.ifInDoubt(
						() => send(P.C_2_S_SOUL_SEAL_INFO, {}),
					);
					this.disposeSelf();
				},
			}));
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.ORANGE_GENERAL_SKILL_BREAK_VIEW]: OrangeGeneralSkillBreakView;
	}
}
