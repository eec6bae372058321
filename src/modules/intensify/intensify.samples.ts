import type { Samples } from "#core/view/samples";

export default {
	// A closed tab: the window doesn't offer it.
	tab99: null,
} satisfies Samples;
