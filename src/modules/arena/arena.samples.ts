/*
 * Brings the arena into the states that the exported keys name. The entries go through open(),
 * which waits for the configuration reply before it hands out the view; after that they click a
 * button found by name, or save a fighter and wait for that reply too.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { answer, needed, type Samples } from "#core/view/samples";
import { Button } from "#engine/Button";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { openView } from "#utils/ui";

async function open() {
	openView(V.ARENA_VIEW);
	await answer(P.S_2_C_GET_ATHLETICS_CONFIG);
	return needed(app.ui.getView(V.ARENA_VIEW));
}

const behind = (button: string) => async () => {
	needed((await open()).node.search(button)?.get(Button)).click();
};

export default {
	"ARENA_VIEW.fighter": async () => {
		await open();
		// The save goes straight to the server, past the choosing panel, with the last of the
		// role's generals.
		send(P.C_2_S_ATHLETICS_SAVE, {
			general_id: needed(app.role.general.allGenerals.at(-1)).id,
		});
		await answer(P.S_2_C_ATHLETICS_SAVE);
	},
	"ARENA_VIEW.chooser": behind("portrait"),
	"ARENA_VIEW.explanation": behind("btn_explain"),
	"ARENA_VIEW.achievements": behind("btn_achievement"),
	ARENA_TOP_BATTLE_VIEW: behind("btn_top"),
} satisfies Samples;
