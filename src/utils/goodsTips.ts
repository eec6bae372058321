import { MATERIALS, STAMPS } from "#core/enum/goodsKinds";
import { ITEM_TYPE } from "#core/enum/ItemEnum";
import { TIPS_PATH } from "#core/enum/TipsPathEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { app } from "#framework/app";

/** Tips by kind of goods; null: nothing is told of them. All others are resources. */
const TIPS: ReadonlyMap<number, TIPS_PATH | null> = new Map(
	(
		[
			[TIPS_PATH.RARE, Kind.RARE],
			[TIPS_PATH.EX_DRAWING, Kind.EX_DRAWING],
			[TIPS_PATH.MATERIAL, ...MATERIALS],
			[TIPS_PATH.ETCHED, ...STAMPS],
			[TIPS_PATH.ATTSTONE, Kind.ATTSTONE],
			[TIPS_PATH.SKILLCARD, Kind.SKILL_CARD],
			[
				null,
				Kind.TOKEN,
				Kind.ELITE_CARD,
				Kind.CITYFACADE,
				Kind.SUPER_GENERAL,
				Kind.GENERAL_SKIN,
			],
		] as const
	).flatMap(([path, ...kinds]) => kinds.map((kind) => [kind, path] as const)),
);

/** Tips of items by the last type that each serves, beginning with `ITEM_WEAPON`. */
const ITEM_TIPS: readonly (readonly [last: number, path: TIPS_PATH | null])[] =
	[
		[ITEM_TYPE.NONE, null],
		[ITEM_TYPE.ITEM_JEWELRY, TIPS_PATH.EQUIP],
		[ITEM_TYPE.ITEM_ARMOUR, TIPS_PATH.JIANGQI],
		[ITEM_TYPE.ITEM_FLAG, TIPS_PATH.FLAG],
		[ITEM_TYPE.ITEM_BOX - 1, null],
		[ITEM_TYPE.END - 1, TIPS_PATH.BOX],
	];

/** The tip's prefab for these goods, if anything is to be told of them. */
export function getTipsPfb(kind: number, ident: number): TIPS_PATH | undefined {
	if (kind === Kind.EQUIPMENT) return itemTips(ident);
	const path = TIPS.get(kind);
	return path === undefined ? TIPS_PATH.RES : (path ?? undefined);
}

function itemTips(ident: number): TIPS_PATH | undefined {
	const item = app.staticData.equipment.getItemById(ident);
	if (!item) return undefined;
	const path = ITEM_TIPS.find(([last]) => Number(item.type) <= last)?.[1];
	if (!path) console.log("未知类型", ident);
	return path ?? undefined;
}
