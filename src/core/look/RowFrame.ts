import { Frame } from "./Frame";

/** The ground of a list's row, which tells whether the row is the chosen one. */
export class RowFrame extends Frame {
	override onAdd(): void {
		super.onAdd();
		this.frame = "row";
	}

	get isChosen(): boolean {
		return this.frame === "row_selected";
	}

	set isChosen(isChosen: boolean) {
		this.frame = isChosen ? "row_selected" : "row";
	}
}
