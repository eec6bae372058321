import { GoodsItem } from "#core/common/GoodsItem";
import { GoodsLine } from "#core/common/GoodsLine";
import { DataScrollList } from "#engine/DataScrollList";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton } from "#look/buttons";
import { CheckBox } from "#look/fields";
import { ScrollBar } from "#look/lists";
import { ListText } from "#look/texts";
import { PopupWindow, Well } from "#look/windows";
import { AppointTen } from "#modules/appoint/AppointTen";
import { AppointTenItem } from "#modules/appoint/AppointTenItem";

const CHEST = [120, 120] as const;

const cell = (
	<AppointTenItem name="ten_item" size={[128, 136]}>
		<GoodsItem name="goods" size={[98, 98]} y={14}>
			<ListText name="name" room={130} y={-66} />
		</GoodsItem>
	</AppointTenItem>
);

export default (
	<AppointTen name="appoint_ten">
		<PopupWindow title="委任所得" size={[760, 630]}>
			<Sprite name="moving" size={CHEST} y={300} />
			<Sprite name="chest" size={CHEST} y={186} active={false} />
			<Well size={[684, 300]} y={-28} />
			<DataScrollList
				name="list"
				row={cell}
				columns={5}
				gap={4}
				padding={10}
				size={[676, 296]}
				y={-28}
			>
				{/* Nothing lies in the list while the chest falls. */}
				<ScrollBar active={false} />
			</DataScrollList>
			<CheckBox name="skip" size={[150, 40]} x={266} y={150} />
			<PatinaButton name="confirm" x={-140} y={-256} />
			<GoodsLine name="cost" explains={false} x={140} y={-202} />
			<GiltButton name="continue" x={140} y={-256} />
		</PopupWindow>
	</AppointTen>
);
