/*
 * Builds a list of reward lines: goal texts on the left, goods in the middle, and at the right end
 * a button and a stamped seal that share one spot.
 */
import { ClaimLine } from "#core/common/ClaimLine";
import { RowFrame } from "#core/look/RowFrame";
import { Seal } from "#core/look/Seal";
import { ShortList } from "#core/look/ShortList";
import type { NodeProps } from "#engine/jsx-runtime";
import { GiltButton } from "#look/buttons";
import { GoodsCells } from "#look/goods";
import { ScrollBar } from "#look/lists";
import { LEFT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";

/**
 * The texts may run from -370 to -80, so they end 16 before the goods at -64. The list's step of
 * 90 is this height of 84 plus the gap of 6, so the three change together.
 */
const row = (
	<ClaimLine size={[780, 84]} with={[<RowFrame />]}>
		<ValueText name="title" x={-370} y={15} anchor={LEFT} room={290} />
		<NoteText name="note" x={-370} y={-17} anchor={LEFT} room={290} />
		<GoodsCells name="goods" x={-64} anchor={LEFT} hug="both" />
		<GiltButton name="btn_take" text="领取" size={[116, 48]} x={316} />
		<Seal name="taken" text="已领" stamped size={[60, 60]} x={316} />
	</ClaimLine>
);

/** Goals and their rewards, for a `Popup` 880 wide. */
export const ClaimList = (props: NodeProps) => (
	<ShortList name="list" size={[804, 0]} step={90} gap={6} row={row} {...props}>
		<ScrollBar />
	</ShortList>
);
