/*
 * Supplies a sample of the new-role view in its settled state, with the adviser's question fully
 * visible.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { type Samples, until } from "#core/view/samples";
import { app } from "#framework/app";
import { openView } from "#utils/ui";
import { RoleOpening } from "./RoleOpening";

export default {
	NEW_ROLE_VIEW: async () => {
		openView(V.NEW_ROLE_VIEW);
		const { node } = await until(() => app.ui.getView(V.NEW_ROLE_VIEW));
		// Skips the verses; the view listens once, so their real end later changes nothing.
		node.need("first_view").emit(RoleOpening.ENDED);
		const map = node.need("next_view");
		// The adviser asks for a country, and the clouds have passed.
		await until(
			() =>
				!node.isValid ||
				(map.need("npc_say_node").opacity === 255 &&
					!map.need("yun_node").opacity),
		);
	},
} satisfies Samples;
