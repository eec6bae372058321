/*
 * Plays the guild tabs and the guild battle view through TestGame, against the sandbox server. A
 * fresh game with the VETERAN role is entered before each test; two tests enter again with a role
 * one level short of a guild. The tests tap nodes as a player would, let time pass and then
 * compare what is shown with what the role holds. Settings on game.world hold answers back, so
 * that late and crossing ones can be tried.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { TabButton } from "#core/common/TabButton";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { clock } from "#engine/clock";
import { RecyclingList } from "#engine/RecyclingList";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { GUILD_LEVEL, goldCap } from "#rules/guildRules";
import { guild } from "#sandbox/server/features/guild/guild";
import { mail } from "#sandbox/server/features/mail";
import { VETERAN } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { UNCONFIRMED, WAIT } from "#utils/refusal";
import { CHANGED } from "#utils/spend";
import { isOpen, shownView } from "#utils/ui";
import { textOf } from "../../../tools/test/generals";
import { raiseCity } from "../../../tools/test/raiseCity";
import { TestGame } from "../../../tools/test/TestGame";
import type { CropApplyMemberInfo } from "./CropApplyMemberInfo";

const DAY = 86_400_000;
const NO_POST = -1;

let game: TestGame;

beforeEach(async () => {
	game = await TestGame.enter(VETERAN);
});

it("refuses one applicant, accepts the next, and switches automatic acceptance", async () => {
	const tab = await game.openTab(MOUDLE_TYPE.MOUDLE_CROP_APPLY);
	const names = () =>
		tab
			.part("body/content/scrollLimited", RecyclingList<CropApplyMemberInfo>)
			.data.map(({ name }) => name);
	const members = () =>
		Number(textOf(tab, "body/centerPanel/facts/members/value"));
	const [before, count] = [names(), members()];
	// An entry has an empty name until its details come, so this makes sure that the names
	// compared below are real ones.
	expect(before).not.toContain("");

	await game.tap(tab.need("body/content/refuse_btn"));
	// Accept is tapped twice, 150 ms apart, and must take in one applicant, not two. Together with
	// the one refused, two names are gone and the guild has one member more.
	game.screen.tap(tab.need("body/content/accept_btn"));
	await game.pass(150);
	await game.tap(tab.need("body/content/accept_btn"));
	expect([names(), members()]).toEqual([before.slice(2), count + 1]);

	await game.tap(tab.need("body/content/autoNode/auto_btn"));
	const dialog = game.view(V.CROPS_AUTO_JOIN_VIEW).node;
	await game.tap(dialog.need("bg/body/level/number/add"));
	await game.tap(dialog.need("bg/body/buttons/btnConfirm"));
	expect(app.role.crops.autoJoinSetting).toEqual({
		isOpen: true,
		level: 10,
		contribution: 0,
	});
	await game.tap(tab.need("body/content/autoNode/auto_off_btn"));
	expect(app.role.crops.autoJoinSetting?.isOpen).toBe(false);
});

// After 7000 ms the view has heard of the friend's refusal, so nobody is chosen and the tap asks
// for a choice. With 0 ms the player's own request goes out first and meets a decision already
// made.
it.each([
	["while the player looks", 7000, "请先选择申请人"],
	["just before the player's tap", 0, CHANGED],
])(
	"accepts nobody else when a friend has refused the chosen applicant %s",
	async (_when, ms, news) => {
		const tab = await game.openTab(MOUDLE_TYPE.MOUDLE_CROP_APPLY);
		const list = tab.part(
			"body/content/scrollLimited",
			RecyclingList<CropApplyMemberInfo>,
		);
		const friend = game.world.join({
			...VETERAN,
			account: "friend",
			name: "云长",
		});
		game.world.game.isStill = true;
		game.world.delay = 300;
		// Taken before the friend acts, because his refusal gives the list new data.
		const [chosen, next] = list.data;
		friend.send(P.C_2_S_REFUSE_APPLY, { acc_id: needed(chosen).acc_id });
		await game.pass(ms);
		// Cleared here, so that the first recorded call belongs to the tap that follows.
		const told = vi.spyOn(app.ui, "showHyperText").mockClear();
		await game.tap(tab.need("body/content/accept_btn"));
		await game.pass(PATIENCE);
		// The friend may also be quicker between the last look and the request.
		expect([news, UNCONFIRMED]).toContain(told.mock.calls[0]?.[0]);
		// A second tap must not fall on the next applicant, who has moved up to first place
		// without being chosen.
		await game.tap(tab.need("body/content/accept_btn"));
		expect(list.data[0]).toBe(next);
	},
);

it("takes a decision about one applicant while that about another is late, and keeps who was chosen since", async () => {
	const tab = await game.openTab(MOUDLE_TYPE.MOUDLE_CROP_APPLY);
	const list = tab.part(
		"body/content/scrollLimited",
		RecyclingList<CropApplyMemberInfo>,
	);
	// The first, second and fourth applicants are decided about below, so the third and those from
	// the fifth on have to remain.
	const [, , third, , ...others] = list.data;
	// Long enough for the next taps to come before the answers, and short enough for the 6000 ms
	// waited later.
	game.world.deedDelay = 5000;
	await game.tap(tab.need("body/content/accept_btn"));
	await game.tap(needed(list.content.nodes[1]));
	await game.tap(tab.need("body/content/accept_btn"));
	// The fourth is chosen while both answers are under way. When they come, neither names the
	// current applicant, so he stays chosen and the refusal hits him and not the first one left.
	await game.tap(needed(list.content.nodes[3]));
	await game.pass(6000);
	await game.tap(tab.need("body/content/refuse_btn"));
	await game.pass(6000);
	expect(list.data).toEqual([third, ...others]);
});

it("asks once more for applicants' details that have never come", async () => {
	const answer = game.world.withhold(
		P.S_2_C_LOAD_CROPS_APPLY_MEMBER_INFO_PER_PAGE,
	);
	const tab = await game.openTab(MOUDLE_TYPE.MOUDLE_CROP_APPLY);
	const list = tab.part(
		"body/content/scrollLimited",
		RecyclingList<CropApplyMemberInfo>,
	);
	// The ids are there but the details are held back, and the entry is already marked as asked
	// for.
	expect(list.data[0]?.name).toBe("");
	answer();
	// In this time the ids have to be loaded again: an entry without details is then replaced by a
	// new one, whose row may ask once more.
	await game.pass(61_000);
	expect(list.data[0]?.name).not.toBe("");
});

it("opens the guild's rule for applicants only once it has come", async () => {
	// The tap comes well before the answer with the rule, so checkKnown has to say WAIT.
	game.world.delay = 3000;
	const tab = await game.openTab(MOUDLE_TYPE.MOUDLE_CROP_APPLY);
	await game.tap(tab.need("body/content/autoNode/auto_btn"));
	expect(game.toasts).toContain(WAIT);
});

it("opens it also to a role that is given the right while it looks at the applicants", async () => {
	// Changed on the client only. The right has to come back with an update while the tab is open,
	// on which the view shows the button and asks for the rule it left out at first.
	app.role.crops.positionId = NO_POST;
	const tab = await game.openTab(MOUDLE_TYPE.MOUDLE_CROP_APPLY);
	await game.tap(tab.need("body/content/autoNode/auto_btn"));
	expect(isOpen(V.CROPS_AUTO_JOIN_VIEW)).toBe(true);
});

it("leads from the guild's page to donations in the same window", async () => {
	const page = await game.openTab(MOUDLE_TYPE.MOUDLE_CROP_INFO);
	// Held from before the tap, so that the check below shows this very window changing its tab.
	const window = shownView(V.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_CROP_INFO);
	await game.tap(page.need("body/board/btn_donate"));
	expect(window?.defaultId).toBe(MOUDLE_TYPE.MOUDLE_CROP_TECHNOLOGY);
	expect(page.active).toBe(false);
});

it("keeps a contribution of nothing to itself", async () => {
	const tab = await game.openTab(MOUDLE_TYPE.MOUDLE_CROP_TECHNOLOGY);
	await game.tap(tab.need("body/panel/list/content/listItem0/btnGold"));
	const dialog = game.view(V.CROPS_CONTRIBUTE_VIEW);
	// Confirmed without picking an amount: contribute warns and returns before spend, and the
	// dialog has to stay open.
	await game.tap(dialog.node.need("bg/body/buttons/btnConfirm"));
	expect([game.toasts, dialog.isValid]).toEqual([["本次没有捐献"], true]);
});

it("takes coin up to the daily cap, and gold at 150 points each", async () => {
	const tab = await game.openTab(MOUDLE_TYPE.MOUDLE_CROP_TECHNOLOGY);
	const give = async (kind: string, amount: string) => {
		await game.tap(tab.need(`body/panel/list/content/listItem0/${kind}`));
		const dialog = game.view(V.CROPS_CONTRIBUTE_VIEW).node;
		await game.tap(dialog.need(`bg/body/amount/${amount}`));
		await game.tap(dialog.need("bg/body/buttons/btnConfirm"));
	};
	// Coin, gold and the points of the first technology, in the order of the differences expected
	// below.
	const state = () => [
		app.role.money,
		app.role.gold,
		app.role.crops.technologies[0]?.cost_plan ?? 0,
	];
	const before = state();
	const level = app.role.crops.technologies[0]?.tech_level ?? 0;
	// Half a percent for each level: level 3 would read +1.5%.
	expect(textOf(tab, "body/panel/list/content/listItem0/card/gain")).toBe(
		`+${level / 2}%`,
	);

	await give("btnCoin", "max_btn");
	// The cap is used up, so the button answers with the reason and no dialog opens.
	await game.tap(tab.need("body/panel/list/content/listItem0/btnCoin"));
	expect([game.toasts, app.ui.getView(V.CROPS_CONTRIBUTE_VIEW)]).toEqual([
		["今日捐银已达上限"],
		undefined,
	]);
	await give("btnGold", "number/add");

	// 1200 coin bring 1200 points and 1 gold brings 150, which makes 1350.
	expect(state().map((now, i) => now - (before[i] ?? 0))).toEqual([
		-1200, -1, 1350,
	]);
	const given = () => textOf(tab, "body/today/facts/coin/value");
	expect(given()).toBe("1200/1200");
	// The tab stays open over the change of day and has to show the new count by itself.
	await game.skip(DAY);
	await game.pass(6000);
	expect(given()).toBe("0/1200");

	// The dialog still offers what is on its way already.
	const gold = game.role.amount(Kind.GOLD);
	// With answers 9 seconds late, the second gift is confirmed before the first is known to have
	// gone through. It has to be met by WAIT, and the server may take the gold for one gift only.
	game.world.delay = 9000;
	await give("btnGold", "max_btn");
	await give("btnGold", "max_btn");
	expect(game.toasts).toContain(WAIT);
	expect(gold - game.role.amount(Kind.GOLD)).toBe(20_000);
});

it("takes in a role that reaches the level, and writes to it once", async () => {
	game = await TestGame.enter({ level: GUILD_LEVEL - 1 });
	const welcomes = () =>
		mail.of(game.role).letters.filter(({ title }) => title === "欢迎入团")
			.length;
	await game.pass(2000);
	// One level short of the guild there is neither membership nor a letter.
	expect([app.role.crops.hasCrop, welcomes()]).toEqual([false, 0]);
	// Raised in the server's own record, so the client has to learn of it from the server.
	game.role.saved.level++;
	await game.pass(2000);
	// Resetting knownId gives the server an occasion to welcome him again; the count of 1 at the
	// end shows that it does not.
	guild.of(game.role).knownId = 0;
	await game.pass(2000);
	// This server may have taken him in without a word.
	await game.openTab(MOUDLE_TYPE.MOUDLE_CROP_WORLD);
	expect([app.role.crops.hasCrop, welcomes()]).toEqual([true, 1]);
});

it("counts whoever else joins while the window is open", async () => {
	// Not every server tells of them unasked.
	game.world.game.isQuiet = false;
	const tab = await game.openTab(MOUDLE_TYPE.MOUDLE_CROP_APPLY);
	const members = () =>
		Number(textOf(tab, "body/centerPanel/facts/members/value"));
	const before = members();
	const { country } = game.role;
	const level = GUILD_LEVEL;
	// Same country and the level for a guild, so that the friend lands in the role's guild. The
	// open tab has to count him without being opened again.
	game.world.join({ account: "friend", name: "云长", country, level });
	await game.pass(2000);
	expect(members()).toBe(before + 1);
});

it("gives the open window its other tabs and the technologies when a guild takes the role in", async () => {
	game = await TestGame.enter({ level: GUILD_LEVEL - 1 });
	const tab = await game.openTab(MOUDLE_TYPE.MOUDLE_CROP_WORLD);
	const shown = () => [
		game.view(V.COMMON_VIEW).node.all(TabButton).length,
		tab.part("body/board/techs", RecyclingList).data.length,
	];
	// Without a guild the window has no tab buttons and the list of technologies is empty.
	expect(shown()).toEqual([0, 0]);
	raiseCity(game.role);
	await game.pass(2000);
	// The nodes are those of the window opened before, so both must have filled without opening it
	// again.
	expect(shown()).toEqual([5, 4]);
});

it("limits gold to what a technology still needs", () => {
	// Here the technology lacks so little that 7 gold are enough, far below the 500 allowed. In
	// the next case it lacks more, and the 500 given as the last argument is the limit.
	expect(goldCap({ tech_level: 99, cost_plan: 0 }, 10, 500)).toBe(7);
	expect(goldCap({ tech_level: 3, cost_plan: 0 }, 20_000, 500)).toBe(500);
});

it("lists the members of a battle that has begun, and refuses next year's", async () => {
	const view = await game.open(V.CORP_BATTLE_CITY_VIEW);
	const list = view.part("bg/members/list", RecyclingList);
	const title = () => textOf(view, "bg/members/heading/title");
	const shown = title();
	expect(list.data).toHaveLength(9);
	await game.tap(view.need("bg/areas/content/listItem1"));
	// The refused battle must leave the heading as it was, so that the list still belongs to the
	// battle shown.
	expect([game.toasts, title()]).toEqual([[lang("corp.battle.text2")], shown]);
	// Emptied by hand, so that nine rows afterwards can come only from a new answer.
	list.setData([]);
	await game.tap(view.need("bg/areas/content/listItem0"));
	expect(list.data).toHaveLength(9);
});

it("opens a battle by the server's clock, whatever the device's says", async () => {
	const [[battle] = []] = app.role.corpBattle.corpBattles.values();
	// Puts the battle one hour ahead, so that the first tap is refused.
	Object.assign(needed(battle), { hour: clock.date.getHours() + 1 });
	const view = await game.open(V.CORP_BATTLE_CITY_VIEW);
	const entry = view.need("bg/areas/content/listItem0");
	await game.tap(entry);
	expect(game.toasts).toEqual([lang("corp.battle.text2")]);
	// Gives the first refusal time to go; otherwise the empty list of toasts below would not show
	// that the second tap was accepted.
	await game.pass(5000);
	// Moves the server's time on by an hour, counted in seconds, which brings it to the battle's
	// hour.
	clock.serverUTCTime += 3600;
	await game.tap(entry);
	expect(game.toasts).toEqual([]);
});
