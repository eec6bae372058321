import type { NodeProps } from "#engine/jsx-runtime";
import { RankRow } from "#look/ranks";
import { PopupWindow } from "#look/windows";
import {
	TournamentRankRowView,
	TournamentRankView,
} from "#modules/tournament/TournamentRankView";
import { Records } from "../contest/parts";

const Row = (props: NodeProps) => (
	<TournamentRankRowView size={[944, 72]} {...props}>
		<RankRow name="line" width={944} columns={[110, 190, 150]} />
	</TournamentRankRowView>
);

export default (
	<TournamentRankView name="tournament_rank_ui">
		<PopupWindow title="积分排行" size={[1040, 640]}>
			<Records size={[964, 436]} y={18} row={<Row />} empty="榜上还没有人" />
			<Row name="own" y={-252} active={false} />
		</PopupWindow>
	</TournamentRankView>
);
