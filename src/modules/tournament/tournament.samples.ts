/*
 * Brings the tournament's windows into a state worth showing, by playing matches through the real
 * protocol and then opening the view. Samples behind a button open the view first and click that
 * button.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { answer, needed, type Samples } from "#core/view/samples";
import { Button } from "#engine/Button";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { openView } from "#utils/ui";

async function open() {
	openView(V.TOURNAMENT_VIEW);
	await answer(P.S_2_C_TOURNAMENT_LOAD_RANK_END);
	return needed(app.ui.getView(V.TOURNAMENT_VIEW)).node;
}

const behind = (button: string) => async () => {
	needed((await open()).search(button)?.get(Button)).click();
};

export default {
	TOURNAMENT_VIEW: async () => {
		// Each result is awaited before the next request, so the matches are played one after the
		// other.
		for (let i = 0; i < 4; i++) {
			send(P.C_2_S_TOURNAMENT_ENTER_MATCH, {});
			await answer(P.S_2_C_TOURNAMENT_BATTLE_RESULT_NOTIFY);
		}
		await open();
	},
	"TOURNAMENT_VIEW.rewards": behind("reward"),
	"TOURNAMENT_VIEW.explanation": behind("explain"),
} satisfies Samples;
