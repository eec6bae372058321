/*
 * Lays out a cost cell whose parts end 49 below its centre, leaving the progress bar its place at
 * -66; props may override the size.
 */
import type { NodeProps } from "#engine/jsx-runtime";
import { Bar } from "#look/bars";
import { GeneralInsightCostCountItem } from "#modules/general/insight/GeneralInsightCostCountItem";
import { stockParts } from "./training";

export const InsightCost = (props: NodeProps) => (
	<GeneralInsightCostCountItem size={[100, 136]} {...props}>
		{stockParts(68, 18)}
		<Bar name="progress" metal="green" size={[84, 9]} y={-66} />
	</GeneralInsightCostCountItem>
);
