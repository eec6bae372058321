/*
 * Lays out the result of a draw: a chest above, the goods in a grid below, and buttons to confirm
 * or go on. Two sprites play the chest, one that starts high at y 300 and one that waits inactive
 * at 164 on the stand. The scroll bar starts inactive too, as the list is empty until the chest
 * has landed.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { GoodsLine } from "#core/common/GoodsLine";
import { ConfirmSide } from "#core/look/ConfirmSide";
import { DataScrollList } from "#engine/DataScrollList";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton } from "#look/buttons";
import { Stand } from "#look/facts";
import { CheckBox } from "#look/fields";
import { ScrollBar } from "#look/lists";
import { ListText } from "#look/texts";
import { PopupWindow, Well } from "#look/windows";
import { AppointTen } from "#modules/appoint/AppointTen";
import { AppointTenItem } from "#modules/appoint/AppointTenItem";

/**
 * Shared by both chest sprites, so that one can take the other's place without a jump in size.
 */
const CHEST = [116, 116] as const;

/**
 * Ten cells fill the list in two lines: 2 * 112 + 4 + 2 * 2 is exactly its height of 232, so a
 * taller cell would make it scroll.
 */
const cell = (
	<AppointTenItem name="ten_item" size={[128, 112]}>
		<GoodsItem name="goods" size={[84, 84]} y={13}>
			<ListText name="name" room={130} y={-57} />
		</GoodsItem>
	</AppointTenItem>
);

/**
 * The cost is a child of the continue button, so it moves and hides with it. ConfirmSide names the
 * confirm button, so both must be renamed together.
 */
export default (
	<AppointTen name="appoint_ten">
		<PopupWindow title="委任所得" size={[760, 630]}>
			<Stand cloth="gold" size={[684, 136]} y={166} />
			<Sprite name="moving" size={CHEST} y={300} />
			<Sprite name="chest" size={CHEST} y={164} active={false} />
			<CheckBox name="skip" size={[150, 40]} x={287} y={-189} />
			<Well size={[684, 240]} y={-32} />
			<DataScrollList
				name="list"
				row={cell}
				columns={5}
				gap={4}
				padding={2}
				size={[676, 232]}
				y={-32}
			>
				{/* Nothing lies in the list while the chest falls. */}
				<ScrollBar active={false} />
			</DataScrollList>
			<PatinaButton name="confirm" x={-140} y={-256} />
			<GiltButton
				name="continue"
				x={140}
				y={-256}
				with={[<ConfirmSide beside="confirm" />]}
			>
				<GoodsLine name="cost" explains={false} y={67} />
			</GiltButton>
		</PopupWindow>
	</AppointTen>
);
