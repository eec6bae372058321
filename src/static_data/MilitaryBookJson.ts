import { BOOK_TOP_LEVEL, bookIdent } from "#rules/bookRules";
import { groupBy } from "./indexes";
import { TableReader } from "./TableReader";
import type { List, MilitaryBookRow } from "./Tables";

/** Military books: a row for each level that a book can have. */
export class MilitaryBookJson extends TableReader<MilitaryBookRow> {
	private readonly books = groupBy(this.rows, (row) => row.bookId);

	getBookInfoByIdent(ident: number): MilitaryBookRow | undefined {
		return this.getItemById(ident);
	}

	getBookInfoByBookIdWithLevel(
		bookId: number,
		rank: number,
		level: number,
	): MilitaryBookRow | undefined {
		return this.getItemById(bookIdent(bookId, rank, level));
	}

	getAttInfoByType(
		ident: number,
	): List<{ readonly type: number; readonly value: number }> {
		return this.getItemById(ident)?.Attr ?? [];
	}

	/** One row for each book. */
	getTypeOfBooks(): MilitaryBookRow[] {
		return [...this.books.values()].flatMap((rows) => rows.slice(0, 1));
	}

	/** Experience from this level to the next. */
	getExpByIdent(ident: number): number {
		return this.findItem(ident)?.exp ?? 0;
	}

	/** The level that the book reaches within its rank with so much experience. */
	getLevelByExpvalue(
		bookId: number,
		rank: number,
		level: number,
		exp: number,
	): number {
		return this.rise(bookId, rank, level, exp).level;
	}

	/** What is left of the experience at that level. */
	getLeftExpByExpvalue(
		bookId: number,
		rank: number,
		level: number,
		exp: number,
	): number {
		return this.rise(bookId, rank, level, exp).exp;
	}

	/** How many books of experience still raise it within its rank. */
	getMaxBookExpByBookId(
		bookId: number,
		rank: number,
		level: number,
		exp: number,
		expPerItem: number,
	): number {
		let missing = -exp;
		for (let step = level; step < BOOK_TOP_LEVEL; step++)
			missing += this.getExpByIdent(bookIdent(bookId, rank, step));
		return missing > 0 && expPerItem > 0 ? Math.ceil(missing / expPerItem) : 0;
	}

	private rise(bookId: number, rank: number, level: number, exp: number) {
		let left = exp;
		let reached = level;
		for (; reached < BOOK_TOP_LEVEL; reached++) {
			const need = this.getExpByIdent(bookIdent(bookId, rank, reached));
			if (need <= 0 || left < need) break;
			left -= need;
		}
		return { level: reached, exp: left };
	}
}
