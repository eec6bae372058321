import { Frame } from "#core/look/Frame";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { GeneralFeastCostItem } from "#modules/general/feast/GeneralFeastCostItem";
import { stockParts } from "../com/training";

/** The four materials of a senior feast. */
export const SeniorCosts = ({
	width,
	...props
}: NodeProps & { width: number }) => (
	<Layout name="costs" size={[width, 160]} gap={8} align="center" {...props}>
		{Array.from({ length: 4 }, () => (
			<GeneralFeastCostItem
				size={[(width - 24) / 4, 160]}
				with={[<Frame frame="well" />]}
			>
				{stockParts(84)}
			</GeneralFeastCostItem>
		))}
	</Layout>
);
