/*
 * Plays the cup and the contest of kings against a simulated server, tapping the client's screens
 * while the server's state is moved or its messages are delayed, altered or held back. All but one
 * of the tests begin with enter, which opens one of the two views and hands out its body. From
 * there a test changes the server through challengeCup, cups or game.role.send, lets time run with
 * game.pass, and compares screen, toasts and app.role.challenge with what the server holds. Tests
 * about races set up their delays and withheld messages before they let time pass.
 */
import { expect, it, vi } from "vitest";
import {
	ChallengeResultEnum,
	type ChallengeTopTypeEnum,
	ChallengeTypeEnum,
	ChallengeTopTypeEnum as Stage,
} from "#core/enum/ChallengeEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { Sprite } from "#engine/Sprite";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PLACES } from "#rules/challengeRules";
import { cups } from "#sandbox/server/features/contests/Cup";
import {
	challengeCup,
	kingContest,
} from "#sandbox/server/features/contests/cups";
import { entrant } from "#sandbox/server/features/contests/duels";
import { mail } from "#sandbox/server/features/mail";
import { storedReport } from "#sandbox/server/features/reports";
import { rivals } from "#sandbox/server/players";
import { ELDER, type ReadyRole, VETERAN } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { WAIT } from "#utils/refusal";
import { CHANGED } from "#utils/spend";
import { textOf } from "../../../tools/test/generals";
import { watchReplays } from "../../../tools/test/replays";
import { TestGame } from "../../../tools/test/TestGame";

/**
 * Logs in and opens a challenge view. The replays are watched before the view opens, so none is
 * missed, and goTo moves the cup alone, whichever view is shown.
 */
async function enter(who: ReadyRole, id: string) {
	const game = await TestGame.enter(who);
	const replays = watchReplays();
	const body = (await game.open(id)).need("screen/body");
	const goTo = async (stage: ChallengeTopTypeEnum) => {
		challengeCup.phases.goTo(game.world.game, stage);
		// The 700 milliseconds let the news of the stage reach the client before a test looks at
		// it.
		await game.pass(700);
	};
	return { game, replays, body, goTo };
}

it("dares the holder of a place, and is refused during the cool-down", async () => {
	const { game, replays, body } = await enter(VETERAN, V.CHALLENGE_VIEW);
	const { holders } = challengeCup.course(game.world.game);
	// Nobody beats the strongest of all.
	for (const holder of holders) Object.assign(holder, { id: rivals[0]?.id });
	// The holders were changed on the server behind the client's back. A new count makes the
	// client ask for the list again.
	game.role.send(P.S_2_C_CHALLENGE_COUNT, { count: holders.length });
	await game.pass(1000);
	// A page shows 18 places, so three steps to the right pass 54 of the 64 and leave 10 on the
	// last page, where the button to the right goes away.
	for (let i = 0; i < 3; i++) await game.tap(body.need("stage/board/right"));
	expect(body.need("stage/board/right").active).toBe(false);
	expect(
		body.need("stage/board/body").nodes.filter(({ active }) => active),
	).toHaveLength(10);

	await game.tap(body.need("bar/sign_in"));
	expect(game.toasts).toContain("请先点选要挑战的主公");
	await game.tap(body.need("stage/board/body/place2"));
	await game.tap(body.need("bar/sign_in"));
	// The last page begins with place 55, and place2 is its third node, counted from zero: 55 + 2
	// = 57.
	expect(app.role.challenge.darePos).toBe(57);
	expect(game.toasts).toContain(lang("dialog.challenge.text22"));
	// The pattern accepts 20 to 39 seconds left, so the test does not depend on the exact moment
	// at which the label is read.
	expect(textOf(body, "stage/header/tips")).toMatch(/^挑战冷却：00:00:[23]/);
	await game.tap(body.need("bar/sign_in"));
	expect(game.toasts).toContain(lang("dialog.challenge.error2"));
	// Two dares were tapped after the choice, but the one refused during the cool-down must not
	// play a battle.
	expect(replays).toHaveLength(1);
});

it("dares nobody else who has just won the place of the chosen one", async () => {
	const { game, body } = await enter(ELDER, V.CHALLENGE_VIEW);
	await game.tap(body.need("stage/board/body/place2"));
	// Index 2 of the list is the holder whom place2 shows on the first page.
	const [, , holder] = app.role.challenge.top64Players;
	const friend = game.world.join({ ...ELDER, account: "friend", name: "云长" });
	const role = needed(game.world.game.rolesOf("friend")[0]);
	friend.closeSocket();
	// Without the count the client does not learn that the friend takes the place, so it still has
	// the former holder in mind when the dare is tapped.
	game.world.withhold(P.S_2_C_CHALLENGE_COUNT);
	challengeCup.seat(role, needed(holder).pos);
	await game.tap(body.need("bar/sign_in"));
	expect(game.toasts).toContain(CHANGED);
	// A position of 0 shows that no dare was begun, not even one against the new holder.
	expect(app.role.challenge.darePos).toBe(0);
});

it("books a place that was won for the contest of the dare, also while the other one is on the screen", async () => {
	const { game } = await enter(ELDER, V.CHALLENGE_NATION_VIEW);
	const { challenge } = app.role;
	// The answer of isJoinChallenge depends on the current contest, so each question first
	// switches to the contest it is about.
	const isIn = (type: number) => {
		challenge.currentChallengeType = type;
		return challenge.isJoinChallenge;
	};
	challenge.dare(ChallengeTypeEnum.CHALLENGE_CUP, 5);
	// With the news of the entry held back, the place can only be booked from the answer to the
	// dare.
	game.world.withhold(P.S_2_C_ENTER_CHALLENGE_CUP);
	game.role.send(P.S_2_C_DARE_CHALLENGER, {
		ret: ChallengeResultEnum.WIN,
		cd_time: 0,
		general_report_id: "",
	});
	await game.pass(10);
	// The cup comes first among the values and was won; the other contest must stay without an
	// entry although its view is the open one.
	expect(Object.values(ChallengeTypeEnum).map(isIn)).toEqual([true, false]);
});

it("books a won place for its own contest although a dare in the other one is refused next", async () => {
	const { game } = await enter(ELDER, V.CHALLENGE_VIEW);
	const { challenge } = app.role;
	const { CHALLENGE_CUP, CHALLENGE_NATION } = ChallengeTypeEnum;
	game.world.withhold(P.S_2_C_ENTER_CHALLENGE_CUP);
	// Both dares are sent within about 100 milliseconds, so the second is under way before the
	// first is answered. The client has to match each answer to its own dare instead of to the
	// latest one.
	game.world.delay = 1000;
	for (const [type, ret] of [
		[CHALLENGE_CUP, ChallengeResultEnum.WIN],
		[CHALLENGE_NATION, ChallengeResultEnum.CD_TIME_COOLING],
	] as const) {
		const answer = { ret, cd_time: 0, general_report_id: "" };
		game.world.distort(P.S_2_C_DARE_CHALLENGER, answer);
		challenge.dare(type, 5);
		await game.pass(50);
	}
	await game.pass(1500);
	// Neither dare has switched the current contest, so this still asks about the cup, whose view
	// was opened.
	expect(challenge.isJoinChallenge).toBe(true);
	challenge.currentChallengeType = CHALLENGE_NATION;
	expect(challenge.isJoinChallenge).toBe(false);
});

it("asks for the holders whenever places have changed, and once for what is told together", async () => {
	const { game } = await enter(VETERAN, V.CHALLENGE_VIEW);
	// The spy starts after the view has opened, so the requests made while opening are not
	// counted.
	const send = vi.spyOn(Connection.get(), "send");
	for (let second = 0; second < 10; second++) {
		// Two counts arrive together in each of the ten rounds. The 20 messages must lead to 10
		// requests: one for each pair, and none left out because an earlier one was made.
		for (const count of [63, 64])
			game.role.send(P.S_2_C_CHALLENGE_COUNT, { count });
		await game.pass(1000);
	}
	const asked = send.mock.calls.filter(([id]) => id === P.C_2_S_REQUEST_TOP64);
	expect(asked).toHaveLength(10);
});

it("shows the last 32 although the list of all 64 comes only then", async () => {
	const { game, body, goTo } = await enter(VETERAN, V.CHALLENGE_VIEW);
	const stages: number[] = [];
	events.on(
		EventEnum.ON_CHALLENGE_TOP64_LOAD_SUCCESS,
		() => stages.push(app.role.challenge.challengeCCType),
		{},
	);
	// The count makes the client ask for the list, and the stage moves on before any time passes,
	// so the list arrives when the last 32 are already the stage.
	game.role.send(P.S_2_C_CHALLENGE_COUNT, { count: PLACES });
	await goTo(Stage.TOP_32);
	// One entry means that the list was loaded once, and its value that the stage had changed by
	// then.
	expect(stages).toEqual([Stage.TOP_32]);
	// At 18 places a page, 32 need two pages: 18 and 14.
	expect(textOf(body, "stage/board/page")).toBe("1/2");
});

it("keeps the last 32 on the board when the stage is told again, or only behind them", async () => {
	const { game, body, goTo } = await enter(VETERAN, V.CHALLENGE_VIEW);
	await goTo(Stage.TOP_32);
	const shown = () =>
		body.need("stage/board/body").nodes.filter(({ active }) => active).length;
	// Tells the client alone of a stage, using the role's real record with only cc_type replaced;
	// the server's cup stays where it is.
	const tell = async (cc_type: ChallengeTopTypeEnum) => {
		const record = challengeCup.record(game.role);
		game.role.send(P.S_2_C_UPDATE_CHALLENGE_CUP, { ...record, cc_type });
		await game.pass(100);
	};
	expect(shown()).toBe(18);
	await tell(Stage.TOP_32);
	expect(shown()).toBe(18);
	// From here on no list of names gets through, so the board has to manage with what the client
	// already holds while the stage goes to 64 and back.
	for (const id of [
		P.S_2_C_CHALLENGE_NAME_BEGIN,
		P.S_2_C_CHALLENGE_NAME,
		P.S_2_C_CHALLENGE_NAME_END,
	])
		game.world.withhold(id);
	await tell(Stage.TOP_64);
	await tell(Stage.TOP_32);
	expect(shown()).toBe(18);
});

it("takes one bet among the last eight, and ends with a champion and all battles", async () => {
	const { game, replays, body, goTo } = await enter(VETERAN, V.CHALLENGE_VIEW);
	await goTo(Stage.TOP_8);
	const silver = game.role.amount(Kind.COIN);
	await game.tap(body.need("bar/chip"));
	expect(game.toasts).toContain("请先点选要助威的主公");
	await game.tap(
		body.need(`stage/bracket/tree/stage${Stage.TOP_8}/slot3/player`),
	);
	await game.tap(body.need("bar/chip"));
	await game.confirm();
	// The first bet is confirmed by now. This second tap must be refused with a toast and cost
	// nothing, which is why the silver falls by 100 and not by 200.
	await game.tap(body.need("bar/chip"));
	await game.pass(1000);
	expect(game.toasts).toContain(lang("dialog.challenge.text37"));
	expect(game.role.amount(Kind.COIN)).toBe(silver - 100);

	await goTo(Stage.TOP_1);
	expect(
		textOf(body, `stage/bracket/tree/stage${Stage.TOP_1}/slot0/player/name`),
	).toBe(textOf(body, "side/champion/name"));
	await game.tap(body.need("side/battles/content/listItem62/duel/replay"));
	// What the client was asked to replay has to be a report that the server really keeps.
	expect(storedReport(game.world.game, replays[0] ?? "")).toBeDefined();

	await goTo(Stage.NONE);
	await game.pass(21_000);
	expect(textOf(body, "stage/header/title")).toBe(lang("challenge.new.text6"));
	expect(body.need("stage/board/body/place0").active).toBe(true);
});

it("knows on whom the role has bet although it has tried another one before the answer", async () => {
	const { game, goTo } = await enter(VETERAN, V.CHALLENGE_VIEW);
	await goTo(Stage.TOP_8);
	const { challenge } = app.role;
	const [first, second] = challenge.stagePlayers.map(({ pos }) => pos);
	game.world.delay = 1000;
	// Without the statistics the client can learn only from the answers which of its two bets was
	// taken.
	game.world.withhold(P.S_2_C_CHIP_IN_STAT);
	for (const pos of [first, second]) challenge.betOn(needed(pos));
	await game.pass(3000);
	// The server keeps the first bet and turns down the second, so the client must not mark the
	// one it tried last.
	expect(challengeCup.course(game.world.game).bets[game.role.id]).toBe(first);
	expect(challenge.betsOn(needed(first)).isOwn).toBe(true);
});

it("knows on whom the role has bet although others have bet before the answer", async () => {
	const { game, goTo } = await enter(VETERAN, V.CHALLENGE_VIEW);
	await goTo(Stage.TOP_8);
	const { challenge } = app.role;
	const pos = needed(challenge.stagePlayers[2]).pos;
	game.world.withhold(P.S_2_C_CHIP_IN_STAT);
	game.world.deedDelay = 1000;
	challenge.betOn(pos);
	// This count tells of seven bets by others and arrives while the role's own bet still waits a
	// second for its answer. It must not make the client forget that bet.
	game.role.send(P.S_2_C_CHIP_IN_COUNT, {
		cup_type: ChallengeTypeEnum.CHALLENGE_CUP,
		chips: [{ pos, count: 7 }],
	});
	await game.pass(2000);
	expect(challenge.betsOn(pos).isOwn).toBe(true);
});

it("joins the contest of kings, whose screen the cup's news leaves alone", async () => {
	const { game, body, goTo } = await enter(ELDER, V.CHALLENGE_NATION_VIEW);
	expect(textOf(body, "side/my/times")).toBe("暂无");
	await game.tap(body.need("bar/sign_in"));
	expect(textOf(body, "side/my/times")).toBe("64强");
	// Only the cup moves to the last 16. Title and status on the screen of the kings must not
	// follow it.
	await goTo(Stage.TOP_16);
	expect(kingContest.course(game.world.game).holders).toHaveLength(61);
	expect(body.part("bar/status", Sprite).path).toBe("ui/challenge/ui_d_1081");
	expect(textOf(body, "stage/header/title")).toBe(lang("challenge.new.text6"));
});

it("takes a player's entry for done as soon as the server agrees, whatever else it tells of the contest", async () => {
	const { game, body } = await enter(ELDER, V.CHALLENGE_NATION_VIEW);
	// With both messages held back, the button and the status can change only through the server's
	// consent to the entry itself.
	game.world.withhold(P.S_2_C_UPDATE_CHALLENGE_CUP);
	game.world.withhold(P.S_2_C_CHALLENGE_COUNT);
	await game.tap(body.need("bar/sign_in"));
	expect(body.need("bar/sign_in").active).toBe(false);
	expect(body.part("bar/status", Sprite).path).toBe("ui/challenge/ui_d_1081");
});

it("leaves automatic bets as they are while their state is unknown", async () => {
	// The view is not opened through enter here, because the server's setting and the delay must
	// be in place between login and opening.
	const game = await TestGame.enter(VETERAN);
	cups.of(game.role).betsByItself = true;
	game.world.delay = 2000;
	const auto = (await game.open(V.CHALLENGE_VIEW)).need(
		"screen/body/bar/auto_chip",
	);
	await game.tap(auto);
	expect(game.toasts).toContain(WAIT);
	await game.pass(3000);
	// The toggle shows the server's setting once it is known; a tap that had been carried out
	// would have switched it off.
	expect(auto.get(Toggle)?.isOn).toBe(true);
});

it("turns automatic bets on once, also by two taps in two windows", async () => {
	const { game, body } = await enter(VETERAN, V.CHALLENGE_VIEW);
	game.world.deedDelay = 3000;
	await game.tap(body.need("bar/auto_chip"));
	// The first switch is still unanswered when the window is closed and opened again, so the wait
	// has to outlast the window.
	app.ui.hide(V.CHALLENGE_VIEW);
	await game.open(V.CHALLENGE_VIEW);
	await game.tapIn(V.CHALLENGE_VIEW, "screen/body/bar/auto_chip");
	expect(game.toasts).toContain(WAIT);
	// Seven seconds are enough for two deeds of three seconds each, so a second switch would have
	// turned the bets off again by now.
	await game.pass(7000);
	expect(cups.of(game.role).betsByItself).toBe(true);
});

it("bets by itself once that is ticked, and mails the prize of a bet on the champion", async () => {
	const { game, body, goTo } = await enter(VETERAN, V.CHALLENGE_VIEW);
	const silver = game.role.amount(Kind.COIN);
	await game.tap(body.need("bar/auto_chip"));
	await goTo(Stage.TOP_8);
	expect(app.role.challenge.isChip).toBe(true);
	expect(game.role.amount(Kind.COIN)).toBe(silver - 100);

	// The others withdraw.
	const course = challengeCup.course(game.world.game);
	// Only the player bet on is left, so he becomes champion whatever the strength of the others,
	// and the prize is certain.
	course.holders = course.holders.filter(
		({ pos }) => pos === course.bets[game.role.id],
	);
	await goTo(Stage.TOP_1);
	expect(JSON.stringify(mail.of(game.role))).toContain("助威奖励");
});

it("counts one more victory when the reigning champion wins again", async () => {
	const { game, body, goTo } = await enter(VETERAN, V.CHALLENGE_VIEW);
	const reigning = textOf(body, "side/champion/name");
	const times = (count: number) => count + lang("dialog.challenge.text4");
	expect(textOf(body, "side/champion/times")).toBe(times(1));

	// The others withdraw.
	const course = challengeCup.course(game.world.game);
	// The screen tells only the champion's name while a holder has an id, so the name is looked up
	// through entrant.
	course.holders = course.holders.filter(
		({ id }) => entrant(game.world.game, id).name === reigning,
	);
	await goTo(Stage.TOP_1);
	expect(textOf(body, "side/champion/name")).toBe(reigning);
	expect(textOf(body, "side/champion/times")).toBe(times(2));
});
