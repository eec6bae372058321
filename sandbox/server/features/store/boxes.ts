/*
 * Opens boxes from a role's bag in three ways: plain ones give their whole content or one random
 * thing each, others give the entry at the picked index, and book boxes give the pages of a chosen
 * book. The stack is first checked by boxOf, then its content is read, and spend takes the boxes
 * away before the goods are handed out. A refusal by boxOf or open comes before anything is used
 * up.
 */
import { ITEM_TYPE } from "#core/enum/ItemEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { type Item, rowOf } from "../../bag/Item";
import { taken } from "../../bag/messages";
import { Feature } from "../../Feature";
import { type Goods, goodsOf } from "../../goods";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { citySkinInfo } from "../citySkins";
import { collectSkin } from "../generalSkins";
import { itemOf, useUp } from "../items";

/** The pages of a military book are the material of its number plus this. */
const PAGES = 100;

/**
 * USE_CHEST opens only these types and open() refuses them, so a plain box can't be turned into a
 * free choice.
 */
const PLAIN: readonly number[] = [
	ITEM_TYPE.ITEM_BOX,
	ITEM_TYPE.ITEM_LUCKY_BAG,
	ITEM_TYPE.ITEM_REWARD_PACA,
];

interface Pick {
	readonly ep_db_id: number;
	readonly index: number;
}

/** Opens boxes: for all that is in them, for one thing by chance, or for the one that the player picks. */
export const boxes = new Feature("boxes");

boxes.on(P.C_2_S_USE_CHEST, (role, { ep_db_id, num }) => {
	const box = boxOf(role, ep_db_id, num);
	if (!box || !PLAIN.includes(rowOf(box).type)) return undefined;
	const all = contentOf(role, box);
	// A lucky bag, or a box with nothing but equipment, gives one random entry per box. Three such
	// bags make three separate picks, which may repeat; three other boxes give the whole content
	// three times.
	const isByChance =
		rowOf(box).type === ITEM_TYPE.ITEM_LUCKY_BAG ||
		all.every(({ type }) => type === Kind.EQUIPMENT);
	const { dice } = role.game;
	const won = Array.from({ length: num }).flatMap(() =>
		isByChance ? (dice.pick(all) ?? []) : all,
	);
	spend(role, box, num);
	role.gain(...won);
	return opened(won);
});

// The four requests differ only in the kind they allow; open() compares it with the picked goods,
// so none can fetch another kind.
for (const [id, kind] of [
	[P.C_2_S_USE_SELECT_CHEST, Kind.ATTSTONE],
	[P.C_2_S_USE_GENERAL_CHEST, Kind.GENERAL],
	[P.C_2_S_GENERAL_EXTRA_TOKEN_CHEST_USE, Kind.TOKEN],
	[P.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_CHEST_USE, Kind.SOLDIER_SKIN],
] as const)
	boxes.on(id, (role, pick) => {
		const goods = open(role, pick, kind);
		if (goods) role.gain(goods);
		return goods && opened([goods]);
	});

boxes.on(P.C_2_S_USE_GENERAL_SKIN_CHEST, (role, pick) => {
	const skin = open(role, pick, Kind.GENERAL_SKIN);
	// A skin is recorded by collectSkin instead of gain, and the answer names no rewards.
	if (skin?.id) collectSkin(role, skin.id);
	return skin && opened([]);
});

boxes.on(P.C_2_S_CITY_SKIN_CHEST_USE, (role, pick) => {
	const skin = open(role, pick, Kind.CITYFACADE);
	if (!skin?.id) return undefined;
	role.gain(skin);
	return [reply(P.S_2_C_CITY_SKIN_ADD, { ident: skin.id }), citySkinInfo(role)];
});

boxes.on(P.C_2_S_MASTER_CHEST_USE, (role, { ep_db_id, index }) => {
	const head = open(role, { ep_db_id, index }, Kind.MAJESTY_HEAD);
	if (!head?.id) return undefined;
	role.gain(head);
	return [
		reply(P.S_2_C_MASTER_CHEST_USE, { ep_db_id, index, img_id: head.id }),
		reply(P.S_2_C_MASTER_IMG_CHEST_LIST, {
			img_list: role.items(Kind.MAJESTY_HEAD).map(([id]) => id),
		}),
	];
});

boxes.on(P.C_2_S_MILITARY_BOOK_BOX_USE, (role, { ep_db_id, bookId, num }) => {
	const box = boxOf(role, ep_db_id, num);
	if (!box || rowOf(box).type !== ITEM_TYPE.ITEM_BOOK_BOX) return undefined;
	// Book 3 is looked up as material 103. With 5 pages a box, opening 4 boxes gives 20.
	const pages = contentOf(role, box).find(({ id }) => id === PAGES + bookId);
	if (!pages) return undefined;
	spend(role, box, num);
	role.gain({ ...pages, num: pages.num * num });
	return reply(P.S_2_C_MILITARY_BOOK_BOX_USE, { bookId, num: pages.num * num });
});

/** The stack, if the role may open so many of it. */
function boxOf(role: Role, id: number, num: number): Item | undefined {
	const box = itemOf(role, id);
	// A box with an expiry time, or one above the role's level, stays shut.
	const isOpen = box && !box.expiresAt && rowOf(box).needLevel <= role.level;
	return isOpen && num > 0 && num <= box.count ? box : undefined;
}

const contentOf = (role: Role, box: Item) =>
	goodsOf(rowOf(box).Reward ?? [], role.level);

/** Uses one box up and returns the picked goods, for the caller to hand out. */
function open(role: Role, pick: Pick, kind: number): Goods | undefined {
	const box = boxOf(role, pick.ep_db_id, 1);
	// An index outside the content yields undefined, which the comparison of kinds below turns
	// away.
	const goods = box && contentOf(role, box)[pick.index];
	if (!box || goods?.type !== kind || PLAIN.includes(rowOf(box).type))
		return undefined;
	// Tested before spend, so a general or city skin that the role already has doesn't cost the
	// box.
	const isUnique = kind === Kind.GENERAL || kind === Kind.CITYFACADE;
	if (isUnique && role.has(goods)) return undefined;
	spend(role, box, 1);
	return goods;
}

function spend(role: Role, box: Item, num: number): void {
	useUp(role, box, num);
	role.sendAll(taken(box));
}

const opened = (goods: readonly Goods[]) =>
	reply(P.S_2_C_ACTIVITY_USE_CHEST, {
		rewards: goods.map(({ type, id = 0, num }) => ({
			cost_type: type,
			value: id,
			num,
		})),
	});
