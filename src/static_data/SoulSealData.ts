import { app } from "#framework/app";
import { GeneralJsonData } from "./GeneralJsonData";
import type { GeneralRow, SoulSealRow } from "./Tables";

export interface SoulSealRankData {
	readonly ident: number;
	readonly unlockCost: number;
	/** Animation of the seal at that rank. */
	readonly movie: string;
}

/** What a seal gains at a level of a rank. */
export interface SoulSealLevelData {
	/** The level, counted from 0. */
	readonly ident: number;
	readonly rank: number;
	readonly cost: number;
	readonly skillId: number;
	readonly skillIcon: string;
	readonly skillPos: number;
}

/** A soul seal. */
export class SoulSealData {
	readonly ident = 0;
	readonly name = "";
	readonly desc = "";
	/** Its first general, who also names the family that it belongs to. */
	readonly generalId = 0;
	readonly arrGeneralIds: readonly number[] = [];
	/** Animation of the seal before it is activated. */
	readonly uiMovie = "";
	readonly icon = "";
	readonly attackType = 0;
	readonly attr1 = 0;
	readonly attr2 = 0;
	readonly attr3 = 0;
	readonly picName = "";
	/** Drawings that can pay for a new rank. */
	readonly brokenMaterial: readonly string[] = [];
	readonly rankArr: readonly SoulSealRankData[] = [];
	/** What its levels bring to the first and second place for skills. */
	readonly skillArr1: readonly SoulSealLevelData[] = [];
	readonly skillArr2: readonly SoulSealLevelData[] = [];
	/** The role has an orange general for it. */
	readonly hasGeneral: boolean = false;

	static of(row: SoulSealRow): SoulSealData {
		const { Rank, brokenMaterial, ...fields } = row;
		const levels = Object.values(Rank).flatMap((rank) =>
			Object.values(rank.Level).map((level) => ({
				...level,
				rank: rank.ident,
			})),
		);
		return Object.assign(new SoulSealData(), fields, {
			arrGeneralIds: [Math.trunc(row.generalId)],
			brokenMaterial: brokenMaterial.split("|"),
			rankArr: Object.values(Rank).map(({ ident, unlockCost, movie }) => ({
				ident,
				unlockCost,
				movie,
			})),
			skillArr1: levels.filter((level) => level.skillPos === 1),
			skillArr2: levels.filter((level) => level.skillPos === 2),
		});
	}

	/** The seal's skill at a rank. */
	getCurrentSkillData(rank: number): SoulSealLevelData | undefined {
		let current: SoulSealLevelData | undefined;
		for (const skill of this.skillArr1) {
			const isReached =
				skill.rank < rank || (skill.rank === rank && skill.ident <= rank);
			if (!isReached) break;
			current = skill;
		}
		return current ?? this.skillArr1[0];
	}

	getMovie(rank: number): string {
		return this.getRankById(Math.max(1, rank))?.movie ?? "";
	}

	getRankById(rank: number): SoulSealRankData | null {
		return this.rankArr.find(({ ident }) => ident === rank) ?? null;
	}

	/** Its generals who serve the role's country. */
	getGeneralIds(): GeneralRow[] {
		return this.arrGeneralIds.flatMap((id) => {
			const general = app.staticData.general.getGeneralById(id);
			if (!general) return [];
			const serves = new GeneralJsonData(general).serves(app.role.countryId);
			return serves ? [general] : [];
		});
	}

	/** All that the seal gives at a rank and level, by name. */
	getLvlAttrs(
		rank: number,
		level: number,
	): { readonly name: string; readonly val: number }[] {
		const { soulSealAttrs, types } = app.staticData;
		const { attrs, effs } = soulSealAttrs.getEffectsByRankLvlType(
			this.attackType,
			rank,
			level,
		);
		const own = [this.attr1, this.attr2, this.attr3];
		return [
			...attrs.map((val, place) => [own[place] ?? 0, val] as const),
			...effs,
		]
			.filter(([, val], place) => place >= own.length || val > 0)
			.map(([type, val]) => ({
				name: types.getEffectTypeName(type) ?? "",
				val,
			}));
	}

	/** A record of the caller's own. */
	copy(hasGeneral = false): SoulSealData {
		return Object.assign(new SoulSealData(), this, { hasGeneral });
	}
}
