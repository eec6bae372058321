import { GoodsItem } from "#core/common/GoodsItem";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ItemCell } from "#core/look/ItemCell";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import type { ExchangeTable } from "#static_data/Tables";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";
import { StringUtil } from "#utils/StringUtil";
import { sum } from "#utils/sum";

export type ExchangeRow = ExchangeTable["Materials"][number];

/** One side of an exchange: the goods, and how many the role has. */
export interface Side {
	readonly info: CostInfoData;
	readonly owned: number;
}

/** The `exchangeType` of stones for stones; the other stones bring equipment. */
const FOR_STONES = 3;

/** What is given and what is received; null for a material that the role can't own. */
export function sidesOf(
	row: ExchangeRow,
	isStone: boolean,
): [left: Side | null, right: Side | null] {
	if (!isStone) return [material(row.displace), material(row.replace)];
	const received = row.exchangeType === FOR_STONES ? stone : equipment;
	return [stone(row.displace), received(row.replace)];
}

/** How many are given for one. */
export const rateText = ({ scale }: ExchangeRow): string =>
	`${lang("material.exchange.text3")} ${scale}:1`;

/** Draws a side into a cell, and says below it how many the role has. */
export function drawSide(cell: SceneNode, side: Side | null): void {
	cell.active = side !== null;
	if (!side) return;
	cell.ensure(GoodsItem).setData(side.info);
	cell.ensure(ItemCell).count = "";
	cell.part("owned", Label).text =
		`拥有 *${StringUtil.toLocalNumeric(side.owned, 1)}`;
}

function material(kind: number): Side | null {
	const owned = Goods.getMaterialNumById(kind);
	return owned < 0 ? null : { info: Goods.getCostInfo(kind, owned), owned };
}

function stone(id: number): Side {
	const owned = app.role.material.getResourceCount(Kind.STONE, id);
	return { info: Goods.getCostInfo(Kind.MATERIAL, id, owned), owned };
}

function equipment(id: number): Side {
	const items = [...app.role.equipment.itemList.values()];
	const stacks = items.filter((item) => item.id === id);
	const owned = sum(stacks, ({ leftNum }) => leftNum);
	return { info: Goods.getCostInfo(Kind.EQUIPMENT, id), owned };
}
