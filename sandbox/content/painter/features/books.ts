import { bookName } from "../names";
import type { Painter, PictureRule } from "../painters";
import type { Material } from "../palette";
import { paintSign } from "../things";

const COVERS: readonly Material[] = [
	"plum",
	"azure",
	"cinnabar",
	"jade",
	"bronze",
	"gilt",
	"steel",
	"wood",
];

/** A military book by its number, or a leaf of it, with its name on it. */
const book = (number: number, scale: number, glyph = "bound-book") =>
	paintSign(
		{
			glyph,
			material: COVERS[number % COVERS.length] ?? "azure",
			title: bookName(number),
		},
		scale,
	);

/** For the window of the books. These pictures count from 0. */
const largeBook: Painter = (path, scale) =>
	book(Number(path.split("_").at(-1)) + 1, 3 * scale);

const bookIcon: Painter = (path, scale) =>
	book(Number(path.split("_").at(-1)), scale);

/** What the files of leaves call the books, in the order of their numbers. */
const BOOKS = "sunzi wuzi liutao sanlue simafa mengde weiliaozi mozi".split(
	" ",
);

const bookPage: Painter = (path, scale) =>
	book(
		BOOKS.indexOf(path.split("_").at(-1) ?? "") + 1,
		scale,
		"scroll-unfurled",
	);

export const rules: readonly PictureRule[] = [
	[/military_book\/page_[a-z]+$/, bookPage],
	[/militarybook\/ui_d_1046_\d+$/, largeBook],
	[/\/bs_\d+$/, bookIcon],
];
