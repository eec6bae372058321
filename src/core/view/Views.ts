import type { ViewBase } from "./ViewBase";

/**
 * The class of each view, by id. A view adds itself at the end of its own file:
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

/** What the view's `init` takes. One whose id is not known takes anything. */
export type ViewArgs<Id extends string> = Id extends keyof Views
	? Parameters<NonNullable<Views[Id]["init"]>>
	: unknown[];

/** The same for a view inside the framed dialog, whose `init` takes the dialog first. */
export type DialogArgs<Id extends string> = Id extends keyof Views
	? ViewArgs<Id> extends [dialog?: unknown, ...rest: infer Rest]
		? Rest
		: []
	: unknown[];
