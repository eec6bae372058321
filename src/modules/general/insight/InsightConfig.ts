import { MavoPath } from "#config/MavoPath";
import { type InsightMaterialName, insightCosts } from "#rules/trainingRules";
import { langById } from "#static_data/lang";
import type { GeneralRow } from "#static_data/Tables";

/** The number of each material's name, and of its small and its large picture. */
const LOOKS: Readonly<
	Record<
		InsightMaterialName,
		readonly [text: number, small: number, large: number]
	>
> = {
	bun: [6920, 1, 1],
	meat: [6921, 2, 2],
	wine: [6922, 3, 3],
	pearl: [6923, 6, 6],
	jade: [6924, 7, 7],
	censer: [6925, 8, 8],
	amber: [6926, 9, 9],
	sapphire: [6927, 10, 10],
	langyaJade: [6928, 11, 11],
	snowLotus: [2575, 12, 12],
	ganoderma: [2576, 13, 13],
	polygonumMultiflorum: [2577, 14, 14],
	blueLotus: [20110, 18, 14],
	flatPeach: [20111, 17, 14],
	ginsengFruit: [20112, 19, 14],
};

export interface InsightMaterial {
	readonly name: InsightMaterialName;
	/** Its number on the wire. */
	readonly style: number;
	/** Its `REWARD_GOODS_TYPE`. */
	readonly cost_type: number;
	readonly cost: number;
	readonly lang: string;
	readonly icon: string;
	readonly big_icon: string;
}

/** The role's stock of each material, and how much of it a general has eaten. */
export type InsightInfo = Partial<
	Record<`${InsightMaterialName}_${"num" | "exp"}`, number>
>;

export const InsightConfig = {
	/** The materials that promote a general of this row. */
	getInsightConfig: (row: GeneralRow): InsightMaterial[] =>
		insightCosts(row).map(({ name, style, kind, cost }) => {
			const [text, small, large] = LOOKS[name];
			return {
				name,
				style,
				cost,
				cost_type: kind,
				lang: langById(text),
				icon: `${MavoPath.ICON_UI}d784_${small}`,
				big_icon: `${MavoPath.UI}general/d784_${large}`,
			};
		}),
};
