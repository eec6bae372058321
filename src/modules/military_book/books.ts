/*
 * Holds the lookups and drawing that the book windows share. Static rows are found by book, rank
 * and level, and what the player holds is read from the role's materials. Fragments have material
 * ids of their own, so counts, goods and prices all go through fragmentId.
 */
import { MavoPath } from "#config/MavoPath";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { colors } from "#core/look/colors";
import type { Fact } from "#core/look/FactRows";
import { Stars } from "#core/look/Stars";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { BOOK_TOP_RANK, isCountryRate } from "#rules/bookRules";
import { lang } from "#static_data/lang";
import type { MilitaryBookRow } from "#static_data/Tables";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";
import type { GoodsPrice } from "#utils/price";
import { StringUtil } from "#utils/StringUtil";

/**
 * With the defaults this is the row of a book not yet opened. The result may be undefined, and
 * callers have to allow for it.
 */
export const bookRow = (bookId: number, rank = 1, level = 0) =>
	app.staticData.militaryBook.getBookInfoByBookIdWithLevel(bookId, rank, level);

/**
 * Empty when the row, its skill or the skill's text is absent.
 */
export const skillText = (row: MilitaryBookRow | undefined): string =>
	(row && app.staticData.skill.getSkillById(row.skillId)?.tooltip) ?? "";

const fragmentId = (bookId: number) =>
	app.staticData.types.getMilitaryBookFragsByIdent(bookId);

export const fragmentCount = (bookId: number): number =>
	app.role.material.getMaterialCountByMaterialId(fragmentId(bookId));

/**
 * The amount defaults to 1, which serves where just the name and icon are wanted.
 */
export const fragments = (bookId: number, num = 1): CostInfoData =>
	Goods.getCostInfoNew(Kind.MILITARY_BOOK_FRAGS, fragmentId(bookId), num);

export const fragmentPrice = (bookId: number, amount: number): GoodsPrice => ({
	kind: Kind.MILITARY_BOOK_FRAGS,
	ident: fragmentId(bookId),
	amount,
});

/**
 * The pictures count from 0 and the books from 1: book 3 has the picture ending in 2.
 */
export const bookPicture = (bookId: number): string =>
	`${MavoPath.MODULES_UI}militarybook/ui_d_1046_${bookId - 1}`;

/** Draws a book on a card; level 0 is one that is not opened yet. */
export function drawBook(
	card: SceneNode,
	bookId: number,
	rank: number,
	level: number,
): void {
	const row = bookRow(bookId, rank, level);
	card.part("stand/picture", Sprite).path = bookPicture(bookId);
	card.part("stand/name", Label).text = row?.name ?? "";
	card.part("stand/level", Label).text = lang("military.info.level", level);
	// An unopened book comes with rank 1, so the level decides that it shows no stars.
	card.part("stand/stars", Stars).show(level ? rank : 0, BOOK_TOP_RANK);
	card.part("skill/desc", RichText).text =
		StringUtil.rich(`[${lang("demotion.token.text6")}${rank}]`, colors.link) +
		skillText(row);
}

/**
 * Rates are stored as fractions and shown as whole percents: 0.02 becomes 2%, and 0.014 is rounded
 * to 1%. Other values stay plain numbers, and a missing row gives no facts.
 */
export const bookFacts = (row: MilitaryBookRow | undefined): Fact[] =>
	(row?.Attr ?? []).map(({ type, value }) => [
		app.staticData.types.getEffectTypeDisplay(type) ?? "",
		isCountryRate(type) ? `${(100 * value).toFixed(0)}%` : value,
	]);
