/*
 * Builds the popup for giving materials to a general. The slots grid is empty here, and a single
 * hidden slot stands outside the popup; five slots of 130 with gaps of 8 take 682 of the grid's
 * 684.
 */
import { Frame } from "#core/look/Frame";
import { Layout } from "#engine/Layout";
import { NoteText } from "#look/texts";
import { Popup } from "#look/windows";
import { GeneralInsightLogic } from "#modules/general/legacy/GeneralInsightLogic";
import { InsightUseMaterialItemLogic } from "#modules/general/legacy/InsightUseMaterialItemLogic";
import { stockParts } from "./com/training";

export default (
	<GeneralInsightLogic name="insight_ui">
		<Popup title="顿悟" width={760}>
			<Layout
				name="slots"
				size={[684, 160]}
				direction="grid"
				columns={5}
				hug="height"
				gap={8}
				align="center"
			/>
			<NoteText text="点击材料赠予武将，再点一次取回" fontSize={20} />
		</Popup>
		<InsightUseMaterialItemLogic
			name="slot"
			size={[130, 160]}
			active={false}
			with={[<Frame frame="row" />]}
		>
			{stockParts(84)}
		</InsightUseMaterialItemLogic>
	</GeneralInsightLogic>
);
