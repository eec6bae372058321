import type { Samples } from "#core/view/samples";

export default {
	// It logs in and gives way to the city.
	LOADING_RES_UI: null,
} satisfies Samples;
