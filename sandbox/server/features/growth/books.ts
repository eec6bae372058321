/*
 * Lets a role collect military books, raise them and choose one to use. A book is bought and
 * ranked up with its own fragments, and levelled with exp items. Its id, rank and level pick one
 * table row, which gives its attributes and the costs of its next step. All owned books affect all
 * generals through `influenceGenerals`, so after each rank or level gained by request the generals
 * are sent again.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	BOOK_EXP_ITEMS,
	BOOK_TOP_LEVEL,
	BOOK_TOP_RANK,
	bookForce,
	bookIdent,
	FRAGMENT_PRICE,
} from "#rules/bookRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import type { Goods } from "../../goods";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { sendGenerals } from "../generals/changes";
import { influenceGenerals } from "../generals/influences";
import { membersOf } from "../generals/roster";

interface Book {
	readonly bookId: number;
	rank: number;
	level: number;
	/**
	 * Progress within the present level; what a level costs is taken off when it is gained.
	 */
	exp: number;
}

/** Every military book adds to all generals, and the one in use goes into fights. A refusal gets no answer, except that of a choice. */
export const books = new Feature("military books", {
	fresh: () => ({ owned: [] as Book[], inUse: 0 }),
});

/**
 * The row changes with each rank or level, so it has to be looked up again after either changes.
 */
const rowOfBook = ({ bookId, rank, level }: Book) =>
	table("MilitaryBook").MilitaryBook[bookIdent(bookId, rank, level)];
const bookOf = (role: Role, id: number) =>
	books.of(role).owned.find(({ bookId }) => bookId === id);
const attributesOf = (role: Role) =>
	books.of(role).owned.flatMap((book) => rowOfBook(book)?.Attr ?? []);

/**
 * Undefined for a book without a fragment type, which callers treat as a refusal.
 */
function fragmentsOf(bookId: number, num: number): Goods | undefined {
	const id = table("Types").MilitaryBookFrags[0]?.Type[bookId]?.value;
	return id ? { type: Kind.MILITARY_BOOK_FRAGS, id, num } : undefined;
}

books.on(P.C_2_S_MILITARY_BOOK_INFO, (role) => {
	const { owned, inUse } = books.of(role);
	return reply(P.S_2_C_MILITARY_BOOK_INFO, { bookId: inUse, books: owned });
});

books.on(P.C_2_S_MILITARY_BOOK_SET, (role, { bookId }) => {
	// An id of 0 puts the book away. For a book not owned the choice stays as it was and the
	// answer is -1.
	const isSet = !bookId || !!bookOf(role, bookId);
	if (isSet) books.of(role).inUse = bookId;
	return reply(P.S_2_C_MILITARY_BOOK_SET, { bookId: isSet ? bookId : -1 });
});

books.on(P.C_2_S_MILITARY_BOOK_RANK_UP, (role, { bookId }) => {
	const owned = bookOf(role, bookId);
	// A book not yet owned is priced by its row at rank 1, level 0. It joins the list only once
	// paid for.
	const book = owned ?? { bookId, rank: 1, level: 0, exp: 0 };
	const price = fragmentsOf(bookId, rowOfBook(book)?.fragment ?? 0);
	// An owned book must be at its top level and below the top rank.
	const isDue =
		!owned || (book.level === BOOK_TOP_LEVEL && book.rank < BOOK_TOP_RANK);
	// The payment stands last, so nothing is taken when another condition fails.
	if (!isDue || !price || !role.pay(price)) return undefined;
	if (owned) book.rank++;
	else books.of(role).owned.push(book);
	// Both a new book and one just ranked up start at level 1; exp is left as it is.
	book.level = 1;
	sendGenerals(role, ...membersOf(role));
	return reply(P.S_2_C_MILITARY_BOOK_RANK_UP, { ...book });
});

books.on(
	P.C_2_S_MILITARY_BOOK_LEVEL_UP,
	(role, { bookId, itemType, itemNum }) => {
		const book = bookOf(role, bookId);
		const worth = table("Types").MilitaryBooks[0]?.Type[itemType]?.value;
		if (
			!book ||
			!worth ||
			book.level >= BOOK_TOP_LEVEL ||
			!role.pay({ type: Kind.MILITARY_BOOK_EXP, id: itemType, num: itemNum })
		)
			return undefined;
		// A function, because the cost differs by level and must be read afresh in each round.
		const needed = () => rowOfBook(book)?.exp ?? 0;
		book.exp += worth * itemNum;
		// Several levels can come at once. With 50 exp, two items worth 100 and costs of 100, 120
		// and 150, the 250 exp pay for two levels and leave 30. At the top level the rest simply
		// remains.
		while (book.level < BOOK_TOP_LEVEL && book.exp >= needed()) {
			book.exp -= needed();
			book.level++;
		}
		sendGenerals(role, ...membersOf(role));
		return reply(P.S_2_C_MILITARY_BOOK_LEVEL_UP, { ...book });
	},
);

books.on(
	P.C_2_S_MILITARY_BOOK_EXCHANGE,
	(role, { bookId, costBookId, num }) => {
		const [gain, price] = [
			fragmentsOf(bookId, num),
			fragmentsOf(costBookId, FRAGMENT_PRICE * num),
		];
		// A book's fragments cannot be traded for the same book's. For 3 fragments the role pays 3
		// * `FRAGMENT_PRICE` of the other book.
		if (!gain || !price || bookId === costBookId || !role.pay(price))
			return undefined;
		role.gain(gain);
		return reply(P.S_2_C_MILITARY_BOOK_EXCHANGE, {});
	},
);

influenceGenerals("military books", {
	source: "books",
	forAll: (role) =>
		attributesOf(role).map(({ type, value }) => ({ effectType: type, value })),
	power: (role) => ({ books: bookForce(attributesOf(role)) }),
	// Just the book in use goes along with an army; without one nothing is added.
	army: (role) => {
		const book = bookOf(role, books.of(role).inUse);
		return book
			? { book: { id: book.bookId, rank: book.rank, level: book.level } }
			: {};
	},
});

books.past((role) => {
	if (role.level < CommonConfig.MILITARY_BOOK_OPEN_LEVEL) return;
	books.of(role).owned = [
		{ bookId: 1, rank: 2, level: 6, exp: 120 },
		{ bookId: 2, rank: 1, level: 10, exp: 0 },
		{ bookId: 4, rank: 1, level: 3, exp: 0 },
	];
	books.of(role).inUse = 1;
	// The exp items come in amounts of 30, 60, 90 and so on. The fragment numbers belong to books
	// 1 to 7 in order, and a book without a fragment type is skipped.
	role.gain(
		...BOOK_EXP_ITEMS.map((id, i) => ({
			type: Kind.MILITARY_BOOK_EXP,
			id,
			num: 30 * (i + 1),
		})),
		...[45, 32, 14, 8, 6, 26, 3].flatMap(
			(num, i) => fragmentsOf(i + 1, num) ?? [],
		),
	);
});
