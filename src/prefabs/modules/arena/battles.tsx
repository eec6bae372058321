import { PopupWindow } from "#look/windows";
import { ArenaBattlesView } from "#modules/arena/ArenaBattlesView";
import { duelRow, Records } from "../contest/parts";

export const BattlesWindow = ({ title }: { title: string }) => (
	<ArenaBattlesView name="arena_battles">
		<PopupWindow title={title} size={[1040, 540]}>
			<Records size={[964, 420]} y={-26} row={duelRow} empty="还没有战报" />
		</PopupWindow>
	</ArenaBattlesView>
);
