import { ITEM_TYPE } from "./ItemEnum";

/** An item, or its row of the table. */
interface Typed {
	readonly type: number;
}

/** One of the seven kinds that are strengthened, refined and cast. */
export const isEquipment = ({ type }: Typed): boolean =>
	type >= ITEM_TYPE.ITEM_WEAPON && type <= ITEM_TYPE.ITEM_JEWELRY;

export const isFlag = ({ type }: Typed): boolean =>
	type === ITEM_TYPE.ITEM_FLAG;

export const isJewelry = ({ type }: Typed): boolean =>
	type === ITEM_TYPE.ITEM_JEWELRY;

/** Generals have a slot for it. */
export const isWearable = (item: Typed): boolean =>
	isEquipment(item) || isFlag(item);

export const isSoloWeapon = ({ type }: Typed): boolean =>
	type >= ITEM_TYPE.ITEM_HIDDEN_WEAPON && type <= ITEM_TYPE.ITEM_ARMOUR;

export const isCastMaterial = ({ type }: Typed): boolean =>
	type === ITEM_TYPE.ITEM_CAST_MATERIALS;

/** Several of it share one cell. */
export const isStacked = ({ type }: Typed): boolean =>
	type > ITEM_TYPE.ITEM_FLAG;
