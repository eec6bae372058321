import { Component } from "./Component";

/** A row of a table view. It gets another element whenever it is used again. */
export abstract class TableCell<T> extends Component {
	abstract init(element: T, index: number): void;
}
