import { startVoyage } from "#cache/sea_trade/cargo";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { answer, type Samples } from "#core/view/samples";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { openTab } from "#utils/ui";

export default {
	// A tab of the common window.
	SEA_TRADE: null,
	"tab76.atSea": async () => {
		startVoyage([{ value: 0, steps: 4 }], false);
		await answer(P.S_2_C_SEA_TRADE_START);
		openTab(MOUDLE_TYPE.MODULE_SEA_TRADE);
	},
} satisfies Samples;
