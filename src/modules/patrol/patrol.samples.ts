/*
 * Opens the patrol talk as a sample, with NPC 1.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import type { Samples } from "#core/view/samples";
import { openView } from "#utils/ui";

export default {
	PATROL_TALK_VIEW: () => openView(V.PATROL_TALK_VIEW, { ident: 1 }),
} satisfies Samples;
