/*
 * Opens the sea trade tab and the automatic trade window with cargo already in the slots, or with
 * a voyage already begun.
 */
import { startVoyage, storeSlots } from "#cache/sea_trade/cargo";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { answer, type Samples } from "#core/view/samples";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { openTab, openView } from "#utils/ui";
import { seaSetting } from "./port";

/** Tea, pottery, salt and silk. */
const CARGO = [0, 1, 2, 3].map((value) => ({ value, steps: 2 }));

const load = () => storeSlots(seaSetting(), CARGO);

function openPort(): void {
	load();
	openTab(MOUDLE_TYPE.MODULE_SEA_TRADE);
}

export default {
	AUTO_SEA_TRADE_VIEW: () => {
		load();
		openView(V.AUTO_SEA_TRADE_VIEW);
	},
	// A tab of the common window.
	SEA_TRADE: null,
	tab76: openPort,
	"tab76.atSea": async () => {
		startVoyage(CARGO, false);
		// The tab waits for the answer to the start, so that it opens on a voyage the server has
		// answered.
		await answer(P.S_2_C_SEA_TRADE_START);
		openPort();
	},
} satisfies Samples;
