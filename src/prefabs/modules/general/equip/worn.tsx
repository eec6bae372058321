import { ITEM_TYPE } from "#core/enum/ItemEnum";
import { Flash } from "#core/look/Flash";
import { Frame } from "#core/look/Frame";
import { Button } from "#engine/Button";
import { DoubleTap } from "#engine/DoubleTap";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { NoteText, SceneText } from "#look/texts";
import { EquipmentCell } from "#modules/equipment/EquipmentCell";
import { GeneralEquipDressItem } from "#modules/general/equip/GeneralEquipDressItem";

/** What an empty slot waits for. */
const SIGNS: Readonly<Record<number, string>> = {
	[ITEM_TYPE.ITEM_WEAPON]: "sword",
	[ITEM_TYPE.ITEM_CUIRASS]: "vest",
	[ITEM_TYPE.ITEM_HORSE]: "horse",
	[ITEM_TYPE.ITEM_BOOK]: "slips",
	[ITEM_TYPE.ITEM_CLOAK]: "cape",
	[ITEM_TYPE.ITEM_SHIELD]: "guard",
	[ITEM_TYPE.ITEM_JEWELRY]: "pendant",
	[ITEM_TYPE.ITEM_FLAG]: "flag",
};

/** A general's slot, named after its item type. */
export const Slot = ({
	type,
	side,
	...props
}: NodeProps & { type: number; side: number }) => (
	<GeneralEquipDressItem name={String(type)} type={type} {...props}>
		<EquipmentCell name="cell" size={[side, side]} with={[<DoubleTap />]} />
		<Sprite
			name="sign"
			path={`images/MenuIcon/${SIGNS[type]}`}
			size={[side / 2, side / 2]}
			opacity={60}
		/>
		<NoteText name="kind" fontSize={17} y={-side / 2 - 12} />
		<Button name="btnAdd" size={[44, 44]} x={side / 2 - 14} y={side / 2 - 14}>
			<Frame frame="plus" />
		</Button>
		<Flash name="flash" scale={0.7} />
	</GeneralEquipDressItem>
);

/** Name and level, to lie on a portrait. */
export const Title = (props: NodeProps) => (
	<Layout
		name="layTitle"
		size={[0, 36]}
		hug="width"
		gap={10}
		padding={[14, 0, 14, 0]}
		{...props}
		with={[<Frame frame="plate" />]}
	>
		<SceneText name="lbName" fontSize={22} room={140} outline={2} />
		<SceneText name="lbLv" outline={0} />
	</Layout>
);
