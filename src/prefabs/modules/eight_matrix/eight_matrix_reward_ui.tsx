/*
 * Shows what the wheel can give: a row for each sector with its cell rewards and the extra for
 * opening both cells, then the grand prize for opening all.
 */
import { SECTORS } from "#cache/activity/matrixRules";
import { GoodsLine } from "#core/common/GoodsLine";
import { RowFrame } from "#core/look/RowFrame";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { GoodsCells } from "#look/goods";
import { NoteText, PartTitle } from "#look/texts";
import { Popup } from "#look/windows";
import { EightMatrixRewardView } from "#modules/eight_matrix/EightMatrixRewardView";

/**
 * Two rows of 477 and the gap of 10 make up the grid's 964, so a wider row would drop to a single
 * column.
 */
export default (
	<EightMatrixRewardView name="eight_matrix_reward_ui">
		<Popup title="奖励一览" width={1040}>
			<Layout
				name="sectors"
				direction="grid"
				size={[964, 0]}
				hug="height"
				gap={10}
			>
				{SECTORS.map((name) => (
					<Group size={[477, 92]} with={[<RowFrame />]}>
						<PartTitle text={`${name}阵`} x={-188} />
						<GoodsCells name="cells" hug="both" x={-60} />
						<NoteText text="两格全开" x={84} />
						<GoodsCells name="extra" hug="both" x={180} />
					</Group>
				))}
			</Layout>
			<Layout name="great" hug="width" size={[0, 44]} gap={24}>
				<PartTitle text="八阵全开" />
				<GoodsLine name="goods" named />
			</Layout>
		</Popup>
	</EightMatrixRewardView>
);
