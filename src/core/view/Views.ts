import type { ViewBase } from "./ViewBase";

/**
 * The class of each view whose `init` takes something, or of which others use more than its node. It adds itself at
 * the end of its own file:
 *
 *     declare module "#core/view/Views" {
 *         interface Views {
 *             [ViewModule.ALL_MAIL_VIEW]: AllMailView;
 *         }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: the views fill it
export interface Views {}

/** The class of the view with this id. */
export type ViewOf<Id extends string> = Id extends keyof Views
	? Views[Id]
	: ViewBase;

/** What the view's `init` takes. For an id that is only known as a text, anything will do. */
export type ViewArgs<Id extends string> = string extends Id
	? unknown[]
	: Id extends keyof Views
		? Parameters<NonNullable<Views[Id]["init"]>>
		: [];

/** The same for a view inside the framed dialog, whose `init` takes the dialog first. */
export type DialogArgs<Id extends string> = string extends Id
	? unknown[]
	: ViewArgs<Id> extends [dialog?: unknown, ...rest: infer Rest]
		? Rest
		: [];
