/*
 * Brings the tavern's views on screen as samples that share one way in: ask for the tavern, await
 * the guest list, then wait until the view is there. The talk sample takes the first guest, so the
 * list must not be empty.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { answer, needed, type Samples, until } from "#core/view/samples";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { openView } from "#utils/ui";
import { TavernTalkPanel } from "./TavernTalkPanel";

async function enter() {
	app.role.tavern.enter();
	await answer(P.S_2_C_TAVERN_LOAD_TAVERN_INFO);
	return until(() => app.ui.getView(V.TAVERN_VIEW));
}

export default {
	TAVERN_VIEW: enter,
	"TAVERN_VIEW.talk": async () => {
		const { node } = await enter();
		const [guest] = app.role.tavern.npcInfoMap.values();
		node.part("talk", TavernTalkPanel).showTalk(needed(guest));
	},
	TAVERN_SPE_GENERAL_PANEL: async () => {
		await enter();
		openView(V.TAVERN_SPE_GENERAL_PANEL);
	},
} satisfies Samples;
