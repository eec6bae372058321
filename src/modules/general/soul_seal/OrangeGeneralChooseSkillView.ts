/*
 * Shows the role's soul seals in two sections, those that serve the general's soldiers and the
 * rest. `draw` weighs each record with `weightOf`, sorts by that weight and splits on whether it
 * is 0. It runs on load and again whenever a seal is put on or taken off.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { type SoulSealRecord, soldierTypeOf } from "#cache/SoulSeal";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ShortList } from "#core/look/ShortList";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { app } from "#framework/app";
import { OrangeGeneralChooseSkillCell } from "./OrangeGeneralChooseSkillCell";

/** Lists the role's soul seals for a general to wear, those that suit him best first. */
export class OrangeGeneralChooseSkillView extends PopView {
	private general!: GeneralData;

	/**
	 * `onLoad` draws at once, so the general must be stored before it runs.
	 */
	override init(general: GeneralData): void {
		this.general = general;
	}

	override onLoad(): void {
		listen(this, EventEnum.SOUL_SEAL_EQUIP, () => this.draw());
		this.draw();
	}

	private draw(): void {
		// The spread makes a new array, so sorting leaves the role's map alone. Seals of equal
		// weight keep the map's order.
		const entries = [...app.role.soulSeal.soulSealInfoMap.values()]
			.map((record) => ({
				record,
				general: this.general,
				weight: weightOf(record, this.general),
			}))
			.sort((a, b) => b.weight - a.weight);
		const lists = {
			usable: entries.filter(({ weight }) => weight),
			others: entries.filter(({ weight }) => !weight),
		};
		for (const [name, shown] of Object.entries(lists)) {
			const section = this.node.need(`bg/body/${name}`);
			// The usable section stays even with nothing in it, so that its "empty" note can be
			// seen; the other one disappears.
			section.active = shown.length > 0 || name === "usable";
			section.need("empty").active = !shown.length;
			section
				.part("list", ShortList)
				.of(OrangeGeneralChooseSkillCell)
				.setData(shown);
		}
	}
}

/** His own seal, then free ones, then those of others; among them by the soldiers served. 0: it serves none of his. */
function weightOf(record: SoulSealRecord, general: GeneralData): number {
	const { soulSeal } = app.role;
	// For a single served type, a free seal gets 38 if that is the type of his first soldiers,
	// else 36, and 4 less if it does not fit his battle soldiers: 34 or 32. Worn by another, the
	// same cases give 18, 16, 14 and 12. Even the worst free seal, at 32, thus stays ahead of the
	// best one taken from someone else, at 20.
	const types = soulSeal.getCanUseSoldiers(record, general);
	if (!types.length) return 0;
	if (record.userid === general.familyKey) return 50;
	const best = record.userid > 0 ? 20 : 40;
	if (types.length > 1) return best;
	const isFirst = types[0] === soldierTypeOf(general.soldier_id_1);
	return (
		best -
		(isFirst ? 2 : 4) -
		(soulSeal.checkBattleSoldier(record, general) ? 0 : 4)
	);
}

declare module "#core/view/Views" {
	interface Views {
		[V.ORANGE_GENERAL_CHOOSE_SKILL_VIEW]: OrangeGeneralChooseSkillView;
	}
}
