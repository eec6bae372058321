import { Component } from "./Component";

/**
 * A row of a list. A list in a window that is not open yet hands the element
 * over before `onLoad`.
 */
export abstract class ListItem<T> extends Component {
	abstract setData(element: T): void;
}
