import { app } from "#framework/app";
import { TableReader } from "./TableReader";
import type { SkillRow, SkillUpgradeRow } from "./Tables";

/** "{1}" asks for the first value of the first effect, "{2%}" for its second one in percent. */
const PLACEHOLDER = /\{(\d+)(%?)\}/;

/** Skills and their descriptions. */
export class SkillJson extends TableReader<SkillRow> {
	getSkillById(skillId: number | string): SkillRow | undefined {
		return this.getItemById(skillId);
	}

	getSkillNameById(skillId: number | string): string {
		return this.getItemById(skillId)?.name ?? "";
	}

	/** The description with the effects that the skill has at a level; `raw` leaves out its base values. */
	getSkillDescById(
		skillId: number | string,
		level: number,
		raw = false,
	): string {
		const skill = this.getItemById(skillId);
		let text = skill?.tooltip ?? "";
		const upgrade = app.staticData.skillUpgrade.getItemById(skillId);
		if (!skill || !upgrade) return text;
		for (
			let match = PLACEHOLDER.exec(text);
			match;
			match = PLACEHOLDER.exec(text)
		) {
			const value = effectAt(skill, upgrade, Number(match[1]), level, raw);
			// What follows an effect that is missing stays as it is written.
			if (value === undefined) return text;
			const shown = match[2] ? Math.round(value * 10000) / 100 : value;
			text = text.replace(match[0], () => plain(Math.abs(shown)));
		}
		return text;
	}
}

/** Sums of fractions are off by a hair, which players needn't see. */
const plain = (value: number) => String(Number(value.toPrecision(12)));

function effectAt(
	skill: SkillRow,
	upgrade: SkillUpgradeRow,
	place: number,
	level: number,
	raw: boolean,
): number | undefined {
	if (level === 0) return 0;
	const number = Math.ceil(place / 2);
	const { skillUpgrade } = app.staticData;
	const growth = skillUpgrade.getSkillEffectById(upgrade, number);
	const effect = skill.Effect?.[number];
	const buff = skill.Buff?.[number];
	if (!growth || !(effect ?? buff)) return undefined;

	const tens = Math.floor(level / 10);
	const sum = (key: "value1" | "value2") =>
		(skillUpgrade.getSkillEffectLevel(growth, 10)?.[key] ?? 0) * tens +
		(skillUpgrade.getSkillEffectLevel(growth, 1)?.[key] ?? 0) * (level - tens);
	if (place % 2 === 0) return sum("value2");
	const base = effect?.value || (effect ?? buff)?.effectValue || 0;
	return raw ? sum("value1") : base * sum("value1");
}
