/*
 * Prepares states of the ancient city in which its windows can be opened directly. `inCity` sends
 * the request to enter, waits for the answer, then writes the given fields over the shared state
 * and opens the view. The order matters: fields written before the answer could be replaced by
 * what it brings.
 */
import { AncientCity } from "#cache/AncientCity";
import { AncientCityOneKeyConfig } from "#cache/ancient_city/AncientCityOneKeyConfig";
import { BuyStrategy } from "#core/enum/AncientCityEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { answer, type Samples } from "#core/view/samples";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { openView } from "#utils/ui";

/** Opens a view of the first city, as if an exploration had come to this state. */
const inCity =
	(open: () => unknown, fields: Partial<AncientCity> = {}) =>
	async () => {
		const state = AncientCity.instance;
		state.msg.enterReq();
		await answer(P.S_2_C_ANCIENT_CITY_ENTER);
		Object.assign(state, { curCityId: 1 }, fields);
		// `open` may return a plain value or a promise; awaiting it lets `explore` finish buying
		// before the sample counts as open.
		await open();
	};

/**
 * Spreading this copies only the top level, so the samples that use it refer to the same nested
 * objects.
 */
const atTroop = {
	sceneData: { cur_layer: 3, detour_times: 1 },
	npc: { npc_pos: 1 },
};

/** Each opening takes one of the day's explorations. */
async function explore(): Promise<void> {
	const { leftTimes, msg } = AncientCity.instance;
	// With no exploration left, one is bought and the answer awaited first, so that the view opens
	// with one to take.
	if (!leftTimes) {
		msg.buyTimesReq();
		await answer(P.S_2_C_ANCIENT_CITY_BUY_TIMES);
	}
	openView(V.ANCIENT_CITY_EXPLORE);
}

/**
 * The series view receives its settings as an argument, so they are built here: two explorations
 * with two of the strategies switched on.
 */
function openSeries(): void {
	const config = new AncientCityOneKeyConfig();
	config.times = 2;
	config.setBuyStrategy(BuyStrategy.AGREE_CHALLENGE, true);
	config.setBuyStrategy(BuyStrategy.ENTER_SECRET, true);
	openView(V.ANCIENT_CITY_ONEKEY_REWARD, config);
}

/**
 * A suffix after a dot, as in `ANCIENT_CITY_NPC.lost`, marks another state of the same view.
 * `satisfies` checks the entries against `Samples` while the export keeps its own exact keys.
 */
export default {
	ANCIENT_CITY_EXPLORE: inCity(explore),
	ANCIENT_CITY_SWEEP: inCity(() => openView(V.ANCIENT_CITY_SWEEP)),
	ANCIENT_CITY_ONEKEY: inCity(() => openView(V.ANCIENT_CITY_ONEKEY)),
	ANCIENT_CITY_ONEKEY_REWARD: inCity(openSeries),
	ANCIENT_CITY_NPC: inCity(() => openView(V.ANCIENT_CITY_NPC), atTroop),
	"ANCIENT_CITY_NPC.lost": inCity(() => openView(V.ANCIENT_CITY_NPC), {
		...atTroop,
		hasLost: true,
	}),
	ANCIENT_CITY_STRATEGY_VIEW: inCity(
		() => openView(V.ANCIENT_CITY_STRATEGY_VIEW),
		atTroop,
	),
	ANCIENT_CITY_PLAYER: inCity(() => openView(V.ANCIENT_CITY_PLAYER), {
		player: { name: "羽扇不摇", name_len: 12, level: 139, power: 16_863 },
	}),
	ANCIENT_CITY_MERCHANT: inCity(() => openView(V.ANCIENT_CITY_MERCHANT)),
	ANCIENT_CITY_GOLD_MERCHANT: inCity(() =>
		openView(V.ANCIENT_CITY_GOLD_MERCHANT),
	),
	ANCIENT_CITY_FINAL_REWARD: inCity(
		() => openView(V.ANCIENT_CITY_FINAL_REWARD),
		{
			rate: 2,
			treasure: {
				count: 2,
				rewards: [
					{ cost_type: Kind.ORANGE_JADE, id: 0, value: 6 },
					{ cost_type: Kind.COIN, id: 0, value: 23_800 },
				],
			},
		},
	),
} satisfies Samples;
