/*
 * A sample opens the history window with four made-up wins in the player's own name. The window
 * reverses its input, so the MILITARY prize stands on top.
 */
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import type { Samples } from "#core/view/samples";
import { app } from "#framework/app";
import { openView } from "#utils/ui";

export default {
	"HIT_TANK_HISTORY_VIEW.won": () =>
		openView(
			V.HIT_TANK_HISTORY_VIEW,
			[
				[Kind.COIN, 2_000_000],
				[Kind.GOLD, 200],
				[Kind.ORANGE_JADE, 20],
				[Kind.MILITARY, 20_000],
			].map(([costType = 0, value = 0]) => ({
				name: app.role.accName,
				costType,
				value,
			})),
		),
} satisfies Samples;
