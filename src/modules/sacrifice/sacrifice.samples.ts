/*
 * Opens the donation, exchange and rank windows with what the running role really has. Each opener
 * first awaits the same loader, so that the rows are read after the server's answer and not from
 * an empty cache.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed, type Samples, until } from "#core/view/samples";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { openView } from "#utils/ui";

/** The cache, once the server has told of the running sacrifice. */
async function loaded() {
	const { sacrifice } = app.role;
	send(P.C_2_S_SACRIFICE_HEAVEN_INFO, {});
	// Sending doesn't wait for the answer. An index that is 0 or undefined keeps the opener
	// waiting.
	await until(() => sacrifice.curActivityIdx);
	return sacrifice;
}

export default {
	SACRIFICE_DONATE_VIEW: async () => {
		const data = needed((await loaded()).donateItemDatas[0]);
		openView(V.SACRIFICE_DONATE_VIEW, {
			data,
			curVal: 1,
			maxVal: 80,
			minVal: 0,
		});
	},
	SACRIFICE_ONE_KEY_EXCHANGE_VIEW: async () =>
		openView(V.SACRIFICE_ONE_KEY_EXCHANGE_VIEW, {
			data: needed((await loaded()).shopRows[0]),
		}),
	SACRIFICE_RANK_VIEW: async () => {
		await loaded();
		openView(V.SACRIFICE_RANK_VIEW);
	},
} satisfies Samples;
