import { app } from "#framework/app";
import { picturePath } from "#utils/picturePath";
import type { ExclusiveWeaponRow } from "./Tables";

/** A skill that a weapon gains at a step. */
export interface WeaponSkill {
	readonly rank: number;
	readonly level: number;
	readonly skillId: number;
	readonly skillIcon: string;
	readonly skillPos: number;
}

/** Who bears a weapon, or would bear it. */
export interface Bearer {
	readonly general: number;
	/** He serves the role. */
	readonly isOwned: boolean;
	/** Of a child that has become a general. */
	readonly name?: string;
}

/** An exclusive weapon as its table has it, or in the hands of a bearer: then it is as far as he has come with it now. */
export class ExclusiveWeaponData {
	readonly bearer?: Bearer;
	readonly ident: number;
	readonly name: string;
	readonly icon: string;
	/** Family of generals that it belongs to. */
	readonly familyKey: number;
	/** 0 for a weapon without a drawing of its own. */
	readonly drawingId: number;
	readonly attackType: number;
	/** Types of its base attributes. */
	readonly attr1: number;
	readonly attr2: number;
	readonly attr3: number;
	/** Skills of the first place, by rank and level. */
	readonly skillArr1: readonly WeaponSkill[];
	readonly skillArr2: readonly WeaponSkill[];

	private readonly movie: string;

	constructor(row: ExclusiveWeaponRow) {
		this.ident = row.ident;
		this.name = row.name;
		this.icon = row.icon;
		this.familyKey = row.familyKey;
		this.drawingId = row.drawingId;
		this.attackType = row.attackType;
		this.attr1 = row.attr1;
		this.attr2 = row.attr2;
		this.attr3 = row.attr3;
		this.movie = row.movie;
		this.skillArr1 = skillsOf(row, 1);
		this.skillArr2 = skillsOf(row, 2);
		Object.freeze(this);
	}

	/** The weapon in the hands of this bearer. */
	borneBy(bearer: Bearer): ExclusiveWeaponData {
		const borne: ExclusiveWeaponData = Object.create(
			ExclusiveWeaponData.prototype,
		);
		return Object.assign(borne, this, { bearer });
	}

	get currentGeneral(): number | undefined {
		return this.bearer?.general;
	}

	get hasGeneral(): boolean {
		return this.bearer?.isOwned ?? false;
	}

	get generalName(): string | undefined {
		return this.bearer?.name;
	}

	get currentRank(): number {
		return this.progress?.ex_rank ?? 0;
	}

	get currentLevel(): number {
		return this.progress?.ex_level ?? 0;
	}

	/** Switches of the two skills; above 0 means off. */
	get skillStat1(): number {
		return this.progress?.skillId1 ?? 0;
	}

	get skillStat2(): number {
		return this.progress?.skillId2 ?? 0;
	}

	/** Path of the weapon's animation. */
	getMovie(): string {
		return picturePath(this.movie);
	}

	/** The skill that the weapon has reached in a place (1 or 2). */
	getCurrentSkillData(position: number): WeaponSkill | undefined {
		return (position === 1 ? this.skillArr1 : this.skillArr2).findLast(
			({ rank, level }) =>
				rank < this.currentRank ||
				(rank === this.currentRank && level <= this.currentLevel),
		);
	}

	/** The skill that the last step has brought, if any. */
	hasNewSkill(): WeaponSkill | undefined {
		return [...this.skillArr1, ...this.skillArr2].find(
			({ rank, level }) =>
				rank === this.currentRank && level === this.currentLevel,
		);
	}

	private get progress() {
		return this.bearer?.isOwned
			? app.role.exclusiveWeapon.exclusiveWeaponMap.get(this.bearer.general)
			: undefined;
	}
}

function skillsOf(row: ExclusiveWeaponRow, position: number): WeaponSkill[] {
	return Object.entries(row.Rank).flatMap(([rank, { Level }]) =>
		Object.entries(Level)
			.filter(([, skill]) => skill.skillPos === position)
			.map(([level, skill]) => ({
				...skill,
				rank: Number(rank),
				level: Number(level),
			})),
	);
}
