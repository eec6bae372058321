/*
 * Lays out the list of past prizes, with an EmptyPopup beside it under the same view for when
 * there is nothing to list.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { NameLabel } from "#core/common/NameLabel";
import { RowFrame } from "#core/look/RowFrame";
import { ShortList } from "#core/look/ShortList";
import { EmptyPopup } from "#look/empty";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { Popup } from "#look/windows";
import {
	HitTankHistoryView,
	JarWinRow,
} from "#modules/hitTank/HitTankHistoryView";

/**
 * The height of 60 plus the list's gap of 6 makes its step of 66; change the three together.
 */
const row = (
	<JarWinRow size={[552, 60]} with={[<RowFrame />]}>
		<NameLabel name="name" room={250} x={-256} anchor={LEFT} />
		<GoodsLine name="prize" named x={256} anchor={RIGHT} />
	</JarWinRow>
);

/**
 * The list is given no height of its own, just a limit of seven rows.
 */
export default (
	<HitTankHistoryView name="my_history_reward">
		<Popup title="获奖记录">
			<ShortList
				name="list"
				size={[576, 0]}
				gap={6}
				step={66}
				mostRows={7}
				row={row}
			>
				<ScrollBar />
			</ShortList>
		</Popup>
		<EmptyPopup text="新的获奖会记在这里" lead="去砸罐" />
	</HitTankHistoryView>
);
