/*
 * Plays a lost battle of the country war on the sandbox server and follows the letter it leaves,
 * from its arrival to the tap on the link that replays the fight.
 */
import { expect, it, vi } from "vitest";
import { CountryWarStateEnum as War } from "#core/enum/NewWorldEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { MailTextItem } from "#modules/mail/MailTextItem";
import { mail } from "#sandbox/server/features/mail";
import { armies } from "#sandbox/server/features/season/armies";
import { warPhases } from "#sandbox/server/features/season/cycle";
import { presence } from "#sandbox/server/features/season/presence";
import { TestGame } from "../../../tools/test/TestGame";

const FREE_CITY = 401;

it("writes to a role that was beaten in the war, once a day, and lets him strike back", async () => {
	const game = await TestGame.enter({ level: 210 });
	presence.of(game.role).isOnMap = true;
	warPhases.goTo(game.world.game, War.COUNTRY_WAR_FIGHT);
	await game.pass(1000);
	const stand = { from: FREE_CITY, to: FREE_CITY, end: 0 };
	// Puts the army on the free city, with from and to the same, once the fight phase has run for
	// a second.
	Object.assign(armies.of(game.role), stand);
	await game.pass(60_000);
	const letters = mail
		.of(game.role)
		.letters.filter(({ title }) => title === "国战失利");
	// A whole minute of war has passed, and still there is one letter only.
	expect(letters).toHaveLength(1);

	const shown = vi.spyOn(app.role.battle, "showBattle").mockReturnValue();
	const box = await game.open(V.ALL_MAIL_VIEW);
	// Takes the link up to its closing quote; without a match it is empty.
	const [, link = ""] =
		/'(attack:39[^']*)'/.exec(letters[0]?.content ?? "") ?? [];
	// Each mail text gets the link, so it does not matter which one shows the letter.
	for (const text of box.all(MailTextItem)) text._reportClick(link);
	await game.pass(500);
	expect(shown).toHaveBeenCalled();
});
