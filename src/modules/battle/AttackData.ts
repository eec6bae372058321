import {
	BattleBallisticExtraEnum,
	BattleSideEnum,
	BattleSkillExtraEnum,
	BattleFullEnum as Full,
	BattleSkillIconEnum as Icon,
} from "#core/enum/BattleEnum";
import { app } from "#framework/app";
import type { SkillRow } from "#static_data/Tables";
import type { Army } from "./army/Army";
import { pictureName } from "./effects";

/** A picture of a skill, and how it is shown. */
export interface BattleEffectVo {
	/** Empty when the skill has no such picture. */
	readonly skill_name: string;
	readonly is_full: Full;
}

const STRATAGEM = 4;
const FIRST_NEW_STYLE = 507;
const EARLY_NEW_STYLE = 428;
const LATE_OLD_STYLES: readonly number[] = [540, 633, 643];

/** The attack that is being played. Between attacks it has no skill and no pictures. */
export class AttackData {
	readonly skillInfo?: SkillRow;

	constructor(
		readonly skillId = 0,
		readonly attackSide: number = BattleSideEnum.NONE,
		readonly attacker?: Army,
	) {
		this.skillInfo = app.staticData.skill.findItem(skillId);
	}

	/** The two styles of skills use their pictures differently. */
	get isNewStyle(): boolean {
		const id = this.skillId;
		return (
			id === EARLY_NEW_STYLE ||
			(id >= FIRST_NEW_STYLE && !LATE_OLD_STYLES.includes(id))
		);
	}

	/** Its first effect is a blow of arms, not a stratagem. */
	get isHandToHand(): boolean {
		return this.skillInfo?.Effect?.[1]?.damageType !== STRATAGEM;
	}

	getSkillIconName(kind: Icon): string {
		return pictureName(this.skillInfo?.[kind]);
	}

	getBattleEffectVo(kind: Icon): BattleEffectVo {
		const skill_name = this.getSkillIconName(kind);
		if (skill_name.includes(BattleSkillExtraEnum.FULL))
			return { skill_name, is_full: Full.FULL };
		const flies = kind === Icon.SHOT_ICON && skill_name;
		return { skill_name, is_full: flies ? Full.BALLISTIC : Full.NORMAL };
	}

	/** Names of all pictures that the skill may show. */
	get pictures(): string[] {
		return Object.values(Icon).flatMap((kind) => {
			const { skill_name, is_full } = this.getBattleEffectVo(kind);
			if (is_full !== Full.BALLISTIC) return skill_name || [];
			return Object.values(BattleBallisticExtraEnum).map(
				(part) => skill_name + part,
			);
		});
	}
}
