import {
	DT_INT,
	DT_SHORT,
	list,
	nested,
	Protocol,
	ppclass,
	size,
} from "./ProtocolBase";

export const MilitaryInfo = nested({
	bookId: DT_INT,
	exp: DT_INT,
	level: DT_INT,
	rank: DT_INT,
});

/** Open a book not owned yet, or raise an owned one at level 10 to the next rank, for its fragments. */
export const C_2_S_MILITARY_BOOK_RANK_UP = ppclass(
	Protocol.C_2_S_MILITARY_BOOK_RANK_UP,
	{
		bookId: DT_INT,
	},
	[Protocol.S_2_C_MATERIALS_COUNT, Protocol.S_2_C_MILITARY_BOOK_RANK_UP],
);

/** Use itemNum experience items (material 84, 85 or 86) on a book; itemNum may be 0. */
export const C_2_S_MILITARY_BOOK_LEVEL_UP = ppclass(
	Protocol.C_2_S_MILITARY_BOOK_LEVEL_UP,
	{
		bookId: DT_INT,
		itemType: DT_INT,
		itemNum: DT_INT,
	},
	[Protocol.S_2_C_MATERIALS_COUNT, Protocol.S_2_C_MILITARY_BOOK_LEVEL_UP],
);

/** Set an owned book; 0 takes the set one off. */
export const C_2_S_MILITARY_BOOK_SET = ppclass(
	Protocol.C_2_S_MILITARY_BOOK_SET,
	{
		bookId: DT_INT,
	},
	[Protocol.S_2_C_MILITARY_BOOK_SET],
);

/** Turn fragments of book costBookId into num fragments of book bookId. */
export const C_2_S_MILITARY_BOOK_EXCHANGE = ppclass(
	Protocol.C_2_S_MILITARY_BOOK_EXCHANGE,
	{
		bookId: DT_INT,
		costBookId: DT_INT,
		num: DT_INT,
	},
	[Protocol.S_2_C_MATERIALS_COUNT, Protocol.S_2_C_MILITARY_BOOK_EXCHANGE],
);

/** Open num fragment boxes (ep_db_id: the item) for fragments of one book. */
export const C_2_S_MILITARY_BOOK_BOX_USE = ppclass(
	Protocol.C_2_S_MILITARY_BOOK_BOX_USE,
	{
		ep_db_id: DT_INT,
		bookId: DT_INT,
		num: DT_INT,
	},
	[
		Protocol.S_2_C_EQUIPMENT_DELETE,
		Protocol.S_2_C_MATERIALS_COUNT,
		Protocol.S_2_C_MILITARY_BOOK_BOX_USE,
	],
);

/** The set book (0 none) and all owned books; must come at arrival, else the fight power never completes. */
export const S_2_C_MILITARY_BOOK_INFO = ppclass(
	Protocol.S_2_C_MILITARY_BOOK_INFO,
	{
		bookId: DT_INT,
		bookCount: size(DT_SHORT),
		books: list(MilitaryInfo),
	},
);

/** The book after its rank-up, or a newly opened one at rank 1, level 1. */
export const S_2_C_MILITARY_BOOK_RANK_UP = ppclass(
	Protocol.S_2_C_MILITARY_BOOK_RANK_UP,
	{
		bookId: DT_INT,
		exp: DT_INT,
		level: DT_INT,
		rank: DT_INT,
	},
);

/** The book after using experience items. */
export const S_2_C_MILITARY_BOOK_LEVEL_UP = ppclass(
	Protocol.S_2_C_MILITARY_BOOK_LEVEL_UP,
	{
		bookId: DT_INT,
		exp: DT_INT,
		level: DT_INT,
		rank: DT_INT,
	},
);

/** The set book, 0 when none is set now, -1 when refused. */
export const S_2_C_MILITARY_BOOK_SET = ppclass(
	Protocol.S_2_C_MILITARY_BOOK_SET,
	{
		bookId: DT_INT,
	},
);

/** The exchange is done; the fragment counts come before it. */
export const S_2_C_MILITARY_BOOK_EXCHANGE = ppclass(
	Protocol.S_2_C_MILITARY_BOOK_EXCHANGE,
	{},
);

/** Fragments won from boxes; no screen reads it. */
export const S_2_C_MILITARY_BOOK_BOX_USE = ppclass(
	Protocol.S_2_C_MILITARY_BOOK_BOX_USE,
	{
		bookId: DT_INT,
		num: DT_INT,
	},
);
