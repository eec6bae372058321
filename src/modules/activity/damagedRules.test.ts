/*
 * Damages the activities' rule texts at random, sends them to the client and opens both activity
 * windows, to check that bad rules still leave something to show. spoil walks down a parsed rule
 * and swaps one value in it for junk; the test sends the results in three rounds and taps through
 * the entries after each. The closing takeFaults call takes the warnings that this has caused.
 */
import { expect, it } from "vitest";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Dice } from "#sandbox/Dice";
import { ELDER } from "#sandbox/server/readyRoles";
import { takeFaults } from "../../../tools/test/faults";
import { TestGame } from "../../../tools/test/TestGame";
import { ActivityEntry } from "./ActivityEntry";

const JUNK = [null, 0, -1, 1e9, "", "x", [], {}, true] as const;
const WINDOWS = [V.COMMON_ACTIVITY_VIEW, V.COLORFUL_ACTIVITY_VIEW] as const;
const ROUNDS = 3;

/** Puts junk in the place of one value, or of all that is in it. */
function spoil(value: unknown, dice: Dice): unknown {
	const keys = Object.keys(Object(value));
	const key = dice.pick(keys);
	// A value without keys ends the descent, and so does a string, which has index keys but is no
	// object; an object or array is replaced whole in about 15 of 100 cases.
	if (typeof value !== "object" || key === undefined || dice.chance(0.15))
		return dice.pick(JUNK);
	const copy = structuredClone(value) as Record<string, unknown>;
	copy[key] = spoil(copy[key], dice);
	return copy;
}

it("shows either a panel or a notice for every activity whose rules are damaged", async () => {
	const game = await TestGame.enter(ELDER);
	game.frame = 100;
	const dice = new Dice("damaged rules");
	const { activity } = app.role;
	const rules = Object.values(ACTIVITY_TYPE)
		.flatMap((type) => activity.getActivityTotalData(type) ?? [])
		.map(({ pp, ...info }) => info);
	expect(rules.length).toBeGreaterThan(30);

	for (let round = 0; round < ROUNDS; round++) {
		for (const info of rules) {
			const text = info.activityInfo;
			// About one text in ten is cut at a random place, which mostly breaks the JSON; the
			// others still parse but hold junk.
			const activityInfo = dice.chance(0.1)
				? text.slice(0, dice.whole(0, text.length))
				: JSON.stringify(spoil(JSON.parse(text), dice));
			game.role.send(P.S_2_C_ACTIVITY_INFO, { ...info, activityInfo });
		}
		for (const id of WINDOWS) {
			const window = await game.open(id);
			for (const { node } of window.all(ActivityEntry)) {
				await game.tap(node);
				const body = window.need("screen/body");
				const panels = body.need("rightView").nodes.filter((one) => one.active);
				expect(panels.length).toBe(body.need("closed").active ? 0 : 1);
			}
			app.ui.hide(id);
		}
	}
	// Each is a warning in the log.
	takeFaults();
});
