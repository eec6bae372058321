import { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { drawBook } from "./books";

/** Shows a book that has just been opened. */
export class MilitaryBook_Get extends PopView {
	override init(bookId: number): void {
		drawBook(this.node.need("bg/body/card"), bookId, 1, 1);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.MILITARYBOOK_GET]: MilitaryBook_Get;
	}
}
