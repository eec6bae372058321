import type { SkillUpgradeRow } from "#static_data/Tables";

/** "{1}" asks for the first value of the first effect, "{2%}" for its second one in percent. */
const PLACEHOLDER = /\{(\d+)(%?)\}/g;
/** Values are added up in thousandths, so that fractions stay exact. */
const SCALE = 1000;

/** Fills the placeholders of a skill's text with what its levels add; `tenthOnly`: with the step of every tenth level. */
export function computeSkillAttr(
	text: string,
	level: number,
	effects: SkillUpgradeRow["Effect"] | undefined,
	twoDecimals = false,
	tenthOnly = false,
): string {
	return text.replace(PLACEHOLDER, (written, digits, percent) => {
		const place = Number(digits);
		const effect = effects?.find(
			({ effectId }) => effectId === Math.ceil(place / 2),
		);
		if (!effect) return written;
		if (effect.Level.length !== 2) return place.toFixed(twoDecimals ? 2 : 0);
		const [step = 0, tenthStep = 0] = effect.Level.map(
			(values) => SCALE * (place % 2 ? values.value1 : values.value2),
		);
		const tens = Math.floor(level / 10);
		const scaled = Math.abs(
			tenthOnly ? tenthStep : tens * tenthStep + (level - tens) * step,
		);
		return twoDecimals && percent
			? (scaled / 10).toFixed(2)
			: String(Math.trunc(scaled / SCALE));
	});
}
