import { app } from "#framework/app";
import type { SkillRow } from "#static_data/Tables";

/** "{round}" asks for a field of the buff, "{rate%}" for one in percent. */
const PLACEHOLDER = /\{\W*(\w+)[^}]*\}/g;

/** What each kind of buff that a skill applies does. */
export function buffLines({
	Buff = {},
}: Pick<SkillRow, "Buff">): { name: string; text: string }[] {
	const buffs = Object.values(Buff);
	return buffs
		.filter(
			(buff) =>
				buff === buffs.find(({ buffType }) => buffType === buff.buffType),
		)
		.flatMap((buff) => {
			const type = app.staticData.types.geBuffTypeData(buff.buffType);
			if (!type?.skillDesc) return [];
			const text = type.skillDesc.replace(
				PLACEHOLDER,
				(written, field: keyof typeof buff) => {
					const value = Math.abs(buff[field] ?? 0);
					return written.includes("%")
						? `${Math.round(100 * value)}%`
						: String(Math.round(value));
				},
			);
			return { name: type.name, text };
		});
}
