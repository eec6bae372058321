/*
 * Opens the assistant's panels on the role's own settings, and the record window on made-up
 * results. Which panel opens follows from the chore through panelOf.
 */
import {
	ASSISTANT_TYPE as Chore,
	REWARD_GOODS_TYPE as Kind,
} from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed, type Samples } from "#core/view/samples";
import { app } from "#framework/app";
import { panelOf } from "#modules/assistant/choreOptions";
import { openView } from "#utils/ui";

/**
 * The setting is looked up when the sample runs, not when the module loads.
 */
const panel = (chore: number) => () =>
	openView(
		panelOf(chore),
		needed(app.role.assistant.getSettingInfoById(chore)),
	);

export default {
	ASSISTANT_SET_VIEW: panel(Chore.INVEST),
	"ASSISTANT_SET_VIEW.camps": panel(Chore.ELITE_CAMP),
	ASSISTANT_SET_JAR: panel(Chore.JAR),
	ASSISTANT_SET_DELEGATE: panel(Chore.DELEGATE),
	// Covers a single kind of goods, a row of many, and an investment with an error code, which
	// reads as scheduled and not as failed.
	ASSISTANT_FINISH_VIEW: () =>
		openView(V.ASSISTANT_FINISH_VIEW, [
			{ type: Chore.FARM, rewards: [{ type: Kind.FOOD, value: 24_000 }] },
			{
				type: Chore.ELITE_CAMP,
				rewards: [
					{ type: Kind.COIN, value: 37_200 },
					{ type: Kind.MILITARY, value: 2500 },
					...[20, 32, 50, 51, 52].map((value) => ({
						type: Kind.REINFORCED,
						value,
						num: 200,
					})),
				],
			},
			{ type: Chore.INVEST, errorCode: 1 },
		]),
} satisfies Samples;
