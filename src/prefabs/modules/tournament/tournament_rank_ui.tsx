/*
 * Lays out a ranking popup: a recycling list of rows, one separate row below it, and an
 * empty-state popup beside the window.
 */
import type { NodeProps } from "#engine/jsx-runtime";
import { RecyclingList } from "#engine/RecyclingList";
import { EmptyPopup } from "#look/empty";
import { ScrollBar } from "#look/lists";
import { OwnRankRow, RankRow } from "#look/ranks";
import { PopupWindow } from "#look/windows";
import {
	TournamentRankRowView,
	TournamentRankView,
} from "#modules/tournament/TournamentRankView";

/**
 * The line component can be swapped while size and columns stay the same, so the separate row
 * lines up with the list. Other props land on the row view and may override its size.
 */
const Row = ({
	line: Line = RankRow,
	...props
}: NodeProps & { line?: typeof RankRow }) => (
	<TournamentRankRowView size={[944, 72]} {...props}>
		<Line name="line" width={944} columns={[110, 190, 150]} />
	</TournamentRankRowView>
);

export default (
	<TournamentRankView name="tournament_rank_ui">
		<PopupWindow title="积分排行" size={[1040, 640]}>
			<RecyclingList name="list" size={[964, 436]} y={18} gap={6} row={<Row />}>
				<ScrollBar />
			</RecyclingList>
			<Row name="own" line={OwnRankRow} y={-252} />
		</PopupWindow>
		<EmptyPopup text="榜上还没有人" lead="去比试" />
	</TournamentRankView>
);
