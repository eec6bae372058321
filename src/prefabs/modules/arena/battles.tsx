/*
 * Builds the battle report window that the arena's two report prefabs share, differing only in the
 * title.
 */
import { EmptyPopup } from "#look/empty";
import { Popup } from "#look/windows";
import { ArenaBattlesView } from "#modules/arena/ArenaBattlesView";
import { duelRow, ShortRecords } from "../contest/parts";

/**
 * The list and the notice for an empty one are siblings, so either can be shown without the other.
 */
export const BattlesWindow = ({ title }: { title: string }) => (
	<ArenaBattlesView name="arena_battles">
		<Popup title={title} width={1040}>
			<ShortRecords width={968} row={duelRow} />
		</Popup>
		<EmptyPopup text="还没有战报" lead="去挑战" />
	</ArenaBattlesView>
);
