import { Popup } from "#look/windows";
import { ArenaBattlesView } from "#modules/arena/ArenaBattlesView";
import { duelRow, Records } from "../contest/parts";

export const BattlesWindow = ({ title }: { title: string }) => (
	<ArenaBattlesView name="arena_battles">
		<Popup title={title} width={1040}>
			<Records size={[964, 140]} step={70} row={duelRow} empty="还没有战报" />
		</Popup>
	</ArenaBattlesView>
);
