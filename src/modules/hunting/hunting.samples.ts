/*
 * Opens the hunting window with a hunt under way, by choosing the first general as hunter and
 * requesting a hunt at once.
 */
import { HUNTING_GAME_TYPE } from "#core/enum/HuntingEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { type Samples, until } from "#core/view/samples";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { openView } from "#utils/ui";

export default {
	"HUNTING_VIEW.playing": async () => {
		openView(V.HUNTING_VIEW);
		const hunt = await until(() => app.ui.getView(V.HUNTING_VIEW));
		const generalId = app.role.general.allGenerals[0]?.id ?? 0;
		send(P.C_2_S_HUNTING_SELECT_HUNTER, { generalId });
		send(P.C_2_S_HUNTING_START, { huntingType: HUNTING_GAME_TYPE.TWO });
		// A window that has been closed also ends the wait, as its field would never become
		// active.
		await until(
			() => !hunt.isValid || hunt.node.need("screen/body/game").active,
		);
	},
} satisfies Samples;
