import { Cache } from "#cache/Cache";

/** The role's children, at school and in their cities. */
export class Child extends Cache {
	constructor() {
		super("Child");
	}
}
