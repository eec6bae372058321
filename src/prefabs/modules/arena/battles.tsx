import { ShortList } from "#core/look/ShortList";
import { EmptyPopup } from "#look/empty";
import { ScrollBar } from "#look/lists";
import { Popup } from "#look/windows";
import { ArenaBattlesView } from "#modules/arena/ArenaBattlesView";
import { duelRow } from "../contest/parts";

export const BattlesWindow = ({ title }: { title: string }) => (
	<ArenaBattlesView name="arena_battles">
		<Popup title={title} width={1040}>
			<ShortList
				name="list"
				size={[968, 0]}
				gap={6}
				step={70}
				mostRows={6}
				row={duelRow}
			>
				<ScrollBar />
			</ShortList>
		</Popup>
		<EmptyPopup text="还没有战报" lead="去挑战" />
	</ArenaBattlesView>
);
