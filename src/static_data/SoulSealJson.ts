import { app } from "#framework/app";
import { SoulSealData } from "./SoulSealData";
import { TableReader } from "./TableReader";
import type { SoulSealRow } from "./Tables";

/** Soul seals of orange generals. */
export class SoulSealJson extends TableReader<SoulSealRow> {
	readonly soulSealMapById: ReadonlyMap<number, SoulSealData> = new Map(
		this.rows.map((row) => [row.ident, SoulSealData.of(row)]),
	);

	/** A copy that the caller may change. */
	getSoulSealById(ident: number): SoulSealData | null {
		return this.soulSealMapById.get(ident)?.copy() ?? null;
	}

	getSoulSealByGeneralId(familyKey: number): SoulSealData | null {
		const seals = [...this.soulSealMapById.values()];
		return seals.find((seal) => seal.generalId === familyKey) ?? null;
	}

	/** Whether the seal's skill serves a kind of soldier. */
	canSoldierUse(sealId: number, rank: number, soldierType: number): boolean {
		const skill = this.soulSealMapById.get(sealId)?.getCurrentSkillData(rank);
		return (
			!!skill &&
			app.staticData.soulSkills
				.getSoulSkillSoldiers(skill.skillId)
				.includes(soldierType)
		);
	}

	getSoulSealSkillName(sealId: number, rank: number): string {
		const skill = this.soulSealMapById.get(sealId)?.getCurrentSkillData(rank);
		return skill ? app.staticData.skill.getSkillNameById(skill.skillId) : "";
	}

	/** Seals of generals who serve the role's country. */
	get mySoulSealMap(): SoulSealData[] {
		return [...this.soulSealMapById.values()].filter(
			(seal) => seal.getGeneralIds().length > 0,
		);
	}
}
