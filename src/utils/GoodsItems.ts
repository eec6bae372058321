import { MavoPath } from "#config/MavoPath";
import {
	BOOK_MATERIALS,
	COMMON_MATERIALS,
	STAMPS,
} from "#core/enum/goodsKinds";
import {
	ETCH_QUALITY,
	REWARD_GOODS_TYPE as Kind,
	QUALITY_TYPE,
} from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import type { List, Words } from "#static_data/Tables";

/** A kind of goods whose numbers name rows of a table, and how such an item is told. */
interface ItemKind {
	readonly kinds: readonly number[];
	readonly table: ItemTable;
	/** Root of its pictures; `IMAGES_UI` when not told. */
	readonly root?: string;
	/** It comes in amounts; others are shown as one. */
	readonly counted?: boolean;
	/** Its name wears the colour of its own quality. */
	readonly graded?: boolean;
	readonly quality?: QUALITY_TYPE;
	/** The line about a reward; name, "*" and amount when not told. */
	readonly line?: (name: string, amount: number) => string;
}

type ItemTable =
	| "attrStone"
	| "cityFacade"
	| "eliteCard"
	| "equipment"
	| "etched"
	| "exclusiveWeaponDrawing"
	| "famous"
	| "general"
	| "generalSkin"
	| "generalSuper"
	| "material"
	| "skillCard"
	| "token";

interface ItemRow {
	readonly name: string;
	readonly icon?: string;
	readonly qualityType?: number;
	readonly Content?: List<Words>;
	readonly content?: string;
	readonly desc?: string;
}

/** One item, as costs and rewards show it. */
export interface GoodsItem {
	readonly kind: ItemKind;
	readonly name: string;
	/** Path of the picture; empty when there is none. */
	readonly icon: string;
	readonly quality: number | undefined;
	/** What the item tells of itself. */
	readonly content: string;
	/** A shorter text, for kinds that have no content. */
	readonly desc: string;
}

/** Whether numbers of this kind name rows of a table that holds them. */
export function isItemKind(type: number): boolean {
	return ITEM_KINDS.has(type);
}

/** The row that the goods name; nothing for resources and for missing rows. */
export function findItem(type: number, ident: number): GoodsItem | undefined {
	const kind = ITEM_KINDS.get(type);
	const row = kind && findRow(kind.table, type, ident);
	return (
		row && {
			kind,
			name: row.name,
			icon: row.icon ? (kind.root ?? MavoPath.IMAGES_UI) + row.icon : "",
			quality: kind.quality ?? row.qualityType,
			content: row.Content?.[0]?.content ?? "",
			desc: row.desc ?? row.content ?? "",
		}
	);
}

function findRow(
	table: ItemTable,
	type: number,
	ident: number,
): ItemRow | undefined {
	const { staticData } = app;
	if (table === "etched") {
		const stamp = staticData.etched.getEtchedByType(type, ident);
		if (!stamp) return undefined;
		const isImproved = stamp.quality !== ETCH_QUALITY.ETCH;
		return { name: stampName(type, stamp.level, isImproved), icon: stamp.icon };
	}
	if (table === "cityFacade") {
		const skin = staticData.cityFacade.getItemById(ident);
		return skin && { ...skin, icon: `MapBg/AreaIcon/${skin.file}_1` };
	}
	return staticData[table].getItemById(ident);
}

/** A stamp has no name of its own: it is called by its level and kind. */
export function stampName(
	kind: number,
	level: number | undefined,
	isImproved: boolean,
): string {
	const key = STAMP_TEXTS[kind]?.[isImproved ? 1 : 0];
	return `${level ?? ""}${key ? lang(key) : ""}`;
}

/** Plain and improved stamps by kind of goods. */
const STAMP_TEXTS: Readonly<Record<number, readonly [string, string]>> = {
	[Kind.ATTACK]: ["etched.text6", "etched.text9"],
	[Kind.DEFENSE]: ["etched.text7", "etched.text10"],
	[Kind.PRIVATES]: ["etched.text8", "etched.text11"],
};

const treasure = (name: string, amount: number) =>
	`${lang("dialog.ancientCity.text37", name)}*${amount}`;

const ITEM_KINDS: ReadonlyMap<number, ItemKind> = new Map(
	(
		[
			{
				kinds: [Kind.EQUIPMENT, Kind.WEAPON],
				table: "equipment",
				graded: true,
				line: (name) => name,
			},
			{
				kinds: [Kind.GENERAL],
				table: "general",
				line: (name) => lang("dialog.tavern.text24", name),
			},
			{
				kinds: COMMON_MATERIALS,
				table: "material",
				counted: true,
			},
			{
				kinds: BOOK_MATERIALS,
				table: "material",
				root: MavoPath.MODULES_UI,
				counted: true,
			},
			{
				kinds: STAMPS,
				table: "etched",
				root: MavoPath.ITEMS_UI,
				counted: true,
			},
			{
				kinds: [Kind.SUPER_GENERAL],
				table: "generalSuper",
				line: () => "",
			},
			{ kinds: [Kind.RARE], table: "famous", counted: true, line: treasure },
			{
				kinds: [Kind.ELITE_CARD],
				table: "eliteCard",
				counted: true,
				line: treasure,
			},
			{
				kinds: [Kind.ATTSTONE],
				table: "attrStone",
				counted: true,
				graded: true,
				line: treasure,
			},
			{ kinds: [Kind.CITYFACADE], table: "cityFacade" },
			{ kinds: [Kind.TOKEN], table: "token" },
			{ kinds: [Kind.SKILL_CARD], table: "skillCard", counted: true },
			{
				kinds: [Kind.EX_DRAWING],
				table: "exclusiveWeaponDrawing",
				quality: QUALITY_TYPE.QUALITY_4,
			},
			{ kinds: [Kind.GENERAL_SKIN], table: "generalSkin" },
		] satisfies readonly ItemKind[]
	).flatMap((kind: ItemKind) =>
		kind.kinds.map((type) => [type, kind] as const),
	),
);
