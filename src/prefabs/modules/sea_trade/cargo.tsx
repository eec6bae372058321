/*
 * Builds the cargo panel shared by the harbour page and the automatic sailing pop-up: four goods
 * slots with their rewards, a choice of four load sizes, and the cost. The caller's props are
 * spread last, so they can place the panel and also override its name or size.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { ItemCell } from "#core/look/ItemCell";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { ToggleGroup } from "#engine/ToggleGroup";
import { RadioButton } from "#look/fields";
import { LEFT } from "#look/places";
import { ListText, NoteText } from "#look/texts";
import { Well } from "#look/windows";
import { CargoPanel } from "#modules/sea_trade/CargoPanel";
import { goodsCount } from "#rules/seaTradeRules";

/**
 * Counts from zero for both rows, but the names differ: slots run from slot0 to slot3, sizes from
 * num_1 to num_4. For k = 2 the slot stands at x -318 + 228 = -90, and the button num_3 shows
 * goodsCount(3).
 */
const FOUR = [0, 1, 2, 3];

/** The ship's load, 964 × 190. */
export const Cargo = (props: NodeProps & { marksSlot?: boolean }) => (
	<CargoPanel name="cargo" size={[964, 190]} {...props}>
		<NoteText text="货物" fontSize={20} x={-470} y={40} anchor={LEFT} />
		<Well size={[570, 40]} x={-197} y={-72} />
		<NoteText text="#17244#" fontSize={20} x={-470} y={-72} anchor={LEFT} />
		<Group name="set_list">
			{FOUR.map((k) => (
				<ItemCell name={`slot${k}`} size={[98, 98]} x={-318 + 114 * k} y={40}>
					<ListText name="name" y={-70} room={108} />
					<GoodsLine name="reward" fontSize={19} explains={false} y={-112} />
				</ItemCell>
			))}
		</Group>
		<Well size={[380, 94]} x={292} y={42}>
			<NoteText text="#17243#" fontSize={20} x={-176} y={26} anchor={LEFT} />
		</Well>
		<ToggleGroup name="sizes" x={292} y={24}>
			{FOUR.map((k) => (
				<RadioButton
					name={`num_${k + 1}`}
					text={String(goodsCount(k + 1))}
					size={[84, 52]}
					x={-134 + 92 * k}
				/>
			))}
		</ToggleGroup>
		<Well size={[380, 80]} x={292} y={-52}>
			<NoteText text="装载消耗" fontSize={20} x={-176} y={20} anchor={LEFT} />
		</Well>
		<GoodsLine name="cost" fontSize={18} x={116} y={-68} anchor={LEFT} />
	</CargoPanel>
);
