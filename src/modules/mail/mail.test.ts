/*
 * Tests the mail views against a sandbox server that runs along with the game. Before each test a
 * new game is entered and the mail view opened, and body points into that view. Most expectations
 * compare what the screen shows with the letters the sandbox holds for the same role. Tests let
 * time pass for messages to arrive, and some raise the world's delay so that taps overtake
 * answers. A few check the parsing of rewards and links directly.
 */
import { beforeEach, expect, test, vi } from "vitest";
import type { MailRecord } from "#cache/Mail";
import { GoodsItem } from "#core/common/GoodsItem";
import { REWARD_GOODS_TYPE as Kind, MAIL_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V, ViewEnum } from "#core/enum/ViewModule";
import { ItemCell } from "#core/look/ItemCell";
import { needed } from "#core/view/samples";
import { BoundList } from "#engine/BoundList";
import { EditBox } from "#engine/EditBox";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { parseMarkup } from "#engine/richMarkup";
import type { SceneNode } from "#engine/SceneNode";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { mail, post } from "#sandbox/server/features/mail";
import { lang } from "#static_data/lang";
import { findItem, isItemKind } from "#utils/GoodsItems";
import { REFUSED } from "#utils/refusal";
import { expectFault } from "../../../tools/test/faults";
import { textOf } from "../../../tools/test/generals";
import { TestGame } from "../../../tools/test/TestGame";
import { MailItem } from "./MailItem";
import { withLinks } from "./mailLinks";
import { rewardsIn } from "./mailReward";

let game: TestGame;
let body: SceneNode;

beforeEach(async () => {
	game = await TestGame.enter({ daysOld: 3 });
	body = (await game.open(V.ALL_MAIL_VIEW)).need("screen/body");
});

/**
 * Read anew on each call, because letters arrive, are deleted or are replaced during a test. The
 * newest comes first.
 */
const letters = () => mail.of(game.role).letters;
/**
 * Counts the list's data, not the row nodes on screen.
 */
const rows = () => body.part("list", BoundList).data.length;

test("shows the newest mail first and marks it read", () => {
	const [newest] = letters();
	expect(rows()).toBe(letters().length);
	expect(body.part("detail/title", Label).text).toBe(newest?.title);
	// Nothing has been tapped yet: opening the view alone selects the newest letter and marks it,
	// and no other, as read.
	expect(letters().filter((letter) => letter.isRead)).toEqual([newest]);
});

test("counts the hours of a letter's time beyond a day", () => {
	const [letter] = body.part("list", BoundList<MailRecord>).data;
	const row = needed(body.all(MailItem)[0]);
	// 26 hours are 93,600 seconds; the remaining 184 are 3 minutes and 4 seconds. The copy leaves
	// the listed record as it was.
	row.initItem({ ...needed(letter), send_time: 93_784 });
	expect(textOf(row.node, "time")).toMatch(/ 26:03:04$/);
});

test("stays with the letter that is read when another one comes", async () => {
	const [newest] = letters();
	const type = MAIL_TYPE.MAIL_TYPE_SYS;
	// The new letter goes to the top and pushes the selected one down a place. A selection kept by
	// position would now point to the wrong letter.
	post(game.role, { type, from: "", title: "急报", content: "" });
	await game.pass(700);
	expect(body.part("detail/title", Label).text).toBe(newest?.title);
	await game.tap(body.need("detail/reward_box/btn_get_reward"));
	// The claim must reach the letter that was on screen, so the one just posted stays unread and
	// unclaimed.
	expect(letters().map(({ isRead, isClaimed }) => [isRead, isClaimed])).toEqual(
		letters().map((letter) => [letter === newest, letter === newest]),
	);
});

test("hands a mail's reward over once", async () => {
	const silver = game.role.amount(Kind.COIN);
	const button = body.need("detail/reward_box/btn_get_reward");
	await game.tap(button);
	// The server's amount and the client's own copy must both rise by the same sum.
	expect(game.role.amount(Kind.COIN)).toBe(silver + 20000);
	expect(app.role.money).toBe(silver + 20000);
	expect(game.toasts).toContain("获得银币*20000");
	expect(button.active).toBe(false);

	const cell = body.need("detail/reward_box/rewards/content/listItem0");
	// The goods stay in view, marked as taken, and a tap on them still opens their tip.
	expect(cell.get(ItemCell)?.state).toBe("taken");
	await game.tap(cell);
	await game.pass(500);
	const tip = app.ui.getTypeNode(ViewEnum.TIPS)?.search("res_name");
	expect(tip?.get(Label)?.text).toBe("银币");
});

test("takes everything out at once, then deletes what is left", async () => {
	// The spy records calls and still passes them on, so the server goes on answering.
	const sent = vi.spyOn(Connection.get(), "send");
	// With the newest letter first, findLast picks the oldest one that holds a reward. It has not
	// been opened, so the read message expected below must come from claiming.
	const mail_id = letters().findLast(({ reward }) => reward)?.id;
	const claimAll = body.need("btn_one_key_get");
	// This tap is not awaited, so the second one follows while the first claim may still be under
	// way. It must not lead to the notice that there is nothing to claim.
	game.screen.tap(claimAll);
	await game.tap(claimAll);
	expect(game.toasts).not.toContain("暂无可领取的奖励");
	expect(sent).toHaveBeenCalledWith(P.C_2_S_READL_MAIL, { mail_id });
	expect(letters().some((l) => l.reward && !l.isClaimed)).toBe(false);
	const gains = game.view(V.COMMON_REWARD_UI);
	const names = gains.node.all(GoodsItem).map(({ goods }) => goods?.name);
	expect(names).toContain("银币");
	// A repeated name would make the set smaller than the list: goods of one name from several
	// letters must be shown as one entry.
	expect(new Set(names).size).toBe(names.length);
	app.ui.hide(V.COMMON_REWARD_UI);
	await game.tap(body.need("btn_delall"));
	// With every reward claimed, the question before deleting has no reason to mention them.
	expect(game.view(V.MESSAGE_BOX_VIEW).contentStr).not.toContain("奖励");
	await game.confirm();
	expect([letters().length, rows()]).toEqual([0, 0]);
	expect(body.need("tips").active).toBe(true);
});

test("tells that rewards may be deleted with their letters, also while these are late", async () => {
	// Asks for deletion, reads the question and cancels, so the letters survive and the check can
	// be repeated.
	const isTold = async () => {
		await game.tap(body.need("btn_delall"));
		const { contentStr } = game.view(V.MESSAGE_BOX_VIEW);
		await game.cancel();
		return contentStr.includes("尚未领取的奖励");
	};
	expect(await isTold()).toBe(true);
	// The flags are changed on the server's side, where the client does not see them until it
	// fetches the letters again.
	for (const letter of letters()) letter.isClaimed = true;
	app.ui.hideAll();
	await game.logInAgain();
	// The delay is set after log-in and before the view opens, so the first question comes while
	// the letters are still on their way. Until they arrive the client cannot rule rewards out,
	// and has to warn.
	game.world.delay = 3000;
	body = (await game.open(V.ALL_MAIL_VIEW)).need("screen/body");
	expect(await isTold()).toBe(true);
	await game.pass(3000);
	expect(await isTold()).toBe(false);
});

test("a letter is marked as read for each of its goods that are taken out at once", async () => {
	const [letter] = letters();
	const mail_id = letter?.id ?? 0;
	// The answer is replaced by one that names the same mail twice, once for each of its two kinds
	// of goods.
	game.world.distort(P.S_2_C_MAIL_DRAW_ALL_REWARD, {
		draw_mail_ids: [mail_id, mail_id],
		mail_rewards: [Kind.COIN, Kind.FOOD].map((cost_type) => ({
			cost_type,
			item_id: 0,
			num: 5,
		})),
	});
	const sent = vi.spyOn(Connection.get(), "send");
	await game.tap(body.need("btn_one_key_get"));
	const read = sent.mock.calls.filter(([id]) => id === P.C_2_S_READL_MAIL);
	// Two entries mean two read messages, even for the same mail; the ids are not reduced to
	// distinct ones.
	expect(read.map(([, values]) => values)).toEqual([{ mail_id }, { mail_id }]);
});

test("shows the newest letter when there are too few for the chosen place", async () => {
	const list = body.part("list", BoundList<MailRecord>);
	const { toggles } = body.part("btn_group", ToggleGroup);
	// The last place is chosen so that it lies beyond the end of any shorter list that follows.
	list.select(list.data.length - 1);
	// The list shrinks in two ways: by a change of tab, and by an answer that holds fewer letters.
	for (const deed of [
		() => game.tap(toggles[1]?.node as SceneNode),
		async () => {
			await game.tap(toggles[0]?.node as SceneNode);
			list.select(list.data.length - 1);
			// Two letters are left on the server, and the request below makes the client fetch
			// them.
			mail.of(game.role).letters = letters().slice(0, 2);
			send(P.C_2_S_MAIL_INFO, {});
			await game.pass(700);
		},
	]) {
		await deed();
		expect(list.data.length).toBeGreaterThan(0);
		// The selection falls back to the first letter, and the count follows the new length.
		expect([
			body.part("detail/title", Label).text,
			body.part("count", Label).text,
		]).toEqual([list.data[0]?.title, `${list.data.length}/60`]);
	}
});

test("shows letters that have come before at once", async () => {
	const { toggles } = body.part("btn_group", ToggleGroup);
	// Any answer would now take three seconds, so what the tab shows right after the tap must come
	// from letters already received.
	game.world.delay = 3000;
	await game.tap(toggles[1]?.node as SceneNode);
	const ofSystem = letters().filter((l) => l.type === MAIL_TYPE.MAIL_TYPE_SYS);
	expect(rows()).toBe(ofSystem.length);
	expect(body.part("detail/title", Label).text).toBe(ofSystem[0]?.title);
});

test("lists a letter once whose notice comes behind the list", async () => {
	const [newest] = letters();
	const notice = { mail_id: newest?.id ?? 0, mail_type: newest?.type ?? 0 };
	// The notice concerns a letter that is already listed. Adding it blindly would give one row
	// too many.
	game.role.send(P.S_2_C_NEW_MAIL, notice);
	await game.pass(700);
	expect(rows()).toBe(letters().length);
});

test("opens with the letter that has come since", async () => {
	// The letter arrives while the view is closed, so opening must not settle for the list from
	// before.
	app.ui.hide(V.ALL_MAIL_VIEW);
	const type = MAIL_TYPE.MAIL_TYPE_SYS;
	post(game.role, { type, from: "", title: "急报", content: "" });
	const view = await game.open(V.ALL_MAIL_VIEW);
	await game.pass(700);
	// The view was opened anew, so its own node is searched instead of body.
	expect(view.part("screen/body/detail/title", Label).text).toBe("急报");
});

test("answers a player's mail", async () => {
	const group = body.part("btn_group", ToggleGroup);
	await game.tap(group.toggles[2]?.node as SceneNode);
	expect(rows()).toBe(
		letters().filter((l) => l.type === MAIL_TYPE.MAIL_TYPE_PLAYER).length,
	);
	await game.tap(body.need("detail/reply_box/btn_reply"));
	const reply = game.view(V.MAIL_REPLY_PANEL).node;
	// The recipient is taken over from the sender shown beside the letter.
	expect(reply.part("bg/role_name", EditBox).text).toBe(
		body.part("detail/sender", Label).text,
	);
});

test("a reply reaches whoever has written, headed by its first words", async () => {
	// Outer spaces and a piece of markup are part of this name. Trimming or parsing it anywhere on
	// the way would leave the reply without a recipient.
	const other = game.world.game.createRole({
		account: "other",
		name: " <b>云游四海的老剑客 ",
		level: 50,
		country: 1,
	});
	const type = MAIL_TYPE.MAIL_TYPE_PLAYER;
	post(game.role, { type, from: other.name, title: "", content: "" });
	await game.pass(700);
	body.part("list", BoundList).select(0);
	await game.tap(body.need("detail/reply_box/btn_reply"));
	const { node } = game.view(V.MAIL_REPLY_PANEL);
	// Nine characters, the eighth an emoji of two UTF-16 units. The title must keep it whole and
	// drop the ninth.
	game.screen.type(node.need("bg/content_txt"), "久违了，一切安😀好");
	await game.tap(node.need("bg/buttons/btnConfirm"));
	expect(mail.of(other).letters[0]?.title).toBe("久违了，一切安😀");
});

test("a letter that finds nobody comes back", async () => {
	await game.tap(body.need("btn_new"));
	const { node } = game.view(V.MAIL_REPLY_PANEL);
	const words = { role_name: "无名氏", content_txt: "久疏问候" };
	for (const [field, text] of Object.entries(words))
		game.screen.type(node.need(`bg/${field}`), text);
	await game.tap(node.need("bg/buttons/btnConfirm"));
	// The returned letter is the newest, comes as a system mail, and quotes the name before a line
	// break and the lost text after it.
	const [back] = letters();
	expect(back?.type).toBe(MAIL_TYPE.MAIL_TYPE_SYS);
	expect(back?.content).toMatch(/无名氏.*\n久疏问候/);
});

test("a player's mail is shown as he wrote it, and holds no link", async () => {
	// The text joins a ready click tag, a link in the server's form and an image, so each way into
	// the markup is tried.
	const content = `<on click="_reportClick" param="x:39,s1,7">点我</on><a href='x:9,甲'>打</a><img src='res_2'/>`;
	const type = MAIL_TYPE.MAIL_TYPE_PLAYER;
	post(game.role, { type, from: "曹操", title: "密信", content });
	await game.pass(700);
	body.part("list", BoundList).select(0);
	const { text } = body.part("detail/text/content/content", RichText);
	const look = { color: "#ffffff" };
	// One single run that equals the content proves that no tag was interpreted.
	expect(parseMarkup(text, look)).toEqual([{ look, text: content }]);
});

test("rewards come by rising kind, in either form of an amount", () => {
	// Kind 1 has a bare amount and kind 2 a pair, whose second number counts. Kind 24 is an item
	// with id 1, five times. Kind 999 is unknown and the entry of 29 starts with code 0, so both
	// drop out.
	const reward = '{"24":[[1,5]],"2":[[0,500]],"1":30,"999":7,"29":[[0,1,1]]}';
	expect(rewardsIn(reward).map(({ type, num }) => [type, num])).toEqual([
		[Kind.COIN, 30],
		[Kind.GOLD, 500],
		[Kind.MATERIAL, 5],
	]);
	// Text that cannot be parsed gives no goods, and the error is reported instead of thrown.
	expect(rewardsIn("{broken")).toEqual([]);
	expectFault("a mail's reward");
});

test("shows as many of each kind of goods as arrive", () => {
	const ids = Array.from({ length: 2000 }, (_, id) => id + 1);
	// The set removes repeated values. Kinds without static data are left out because rewardsIn
	// drops them, and the numeric order is the one it returns.
	const kinds = [...new Set(Object.values(Kind))]
		.filter((kind) => app.staticData.types.getCostTypeById(kind))
		.sort((a, b) => a - b);
	// Every kind gets the amount 3, as a bare number or as a pair with the first id that exists
	// for it, so a kind that gets lost shows up in the comparison.
	const letter = kinds.map((kind) => {
		const id = ids.find((id) => findItem(kind, id));
		return [kind, isItemKind(kind) ? [[id, 3]] : 3];
	});
	const shown = rewardsIn(JSON.stringify(Object.fromEntries(letter)));
	expect(shown.map(({ type, num }) => [type, num])).toEqual(
		kinds.map((kind) => [kind, 3]),
	);
});

test("tells an improved stamp by the code that letters have for it", () => {
	// An entry of three parts is code, id and count. Code 54 decides the kind here, not the key 30
	// under which the entry lies.
	const [stamp] = rewardsIn('{"30":[[54,1,2]]}');
	expect(stamp).toMatchObject({ type: Kind.DEFENSE, num: 2 });
});

test("links of known kinds can be tapped, others stay as they are", () => {
	const player = "<a href='player:5,刘备'>刘备</a>";
	const text = withLinks(
		`<a href='report:6,1'>看</a>${player}<a href='x:9,甲'>打</a>`,
	);
	// Two of the three links become tappable, with their parameters unchanged; the player link has
	// no label and stays as written.
	expect(text.match(/param="[^"]*"/g)).toEqual([
		'param="report:6,1"',
		'param="x:9,甲"',
	]);
	const look = { color: "#ffffff" };
	expect(text).toContain(player);
	// The link left alone is still displayed, as its bare text.
	expect(parseMarkup(player, look)).toEqual([{ look, text: "刘备" }]);
});

test("a late answer marks the mail that was claimed, not the one selected since", async () => {
	const list = body.part("list", BoundList<MailRecord>);
	// Index 0 is falsy, so the search skips the first letter, which is the one being claimed.
	const other = list.data.findIndex(({ reward }, index) => index && reward);
	const sent = vi.spyOn(Connection.get(), "send");
	game.world.delay = 300;
	// Both taps fall before the first answer, and just one claim may be sent.
	for (const _ of ["a tap", "a slip of the finger"])
		game.screen.tap(body.need("detail/reward_box/btn_get_reward"));
	// The selection moves while the claim is under way, so the answer has to be matched to its
	// mail and not to the current row.
	list.select(other);
	await game.pass(700);
	const claims = sent.mock.calls.filter(([id]) => id === P.C_2_S_MAIL_REWARD);
	expect(claims).toHaveLength(1);
	expect([0, other].map((at) => list.data[at]?.get_state)).toEqual([1, 0]);
	expect(game.toasts.join()).toContain("银币*20000");
	// The letter now selected has not been claimed, so its button must stay.
	expect(body.need("detail/reward_box/btn_get_reward").active).toBe(true);
});

test("of two tabs tapped quickly, the last one shows its own mails alone", async () => {
	const { toggles } = body.part("btn_group", ToggleGroup);
	game.world.delay = 300;
	// The taps are not awaited, so the second tab is chosen before the first one's answer can
	// arrive.
	for (const at of [1, 2]) game.screen.tap(toggles[at]?.node as SceneNode);
	await game.pass(700);
	const { data } = body.part("list", BoundList<MailRecord>);
	expect(data.map(({ title }) => title)).toEqual(
		letters()
			.filter(({ type }) => type === MAIL_TYPE.MAIL_TYPE_PLAYER)
			.map(({ title }) => title),
	);
});

test.each([
	[3, () => REFUSED],
	[4, () => lang("battle.failed.text6")],
])("a counter-attack refused with %i is explained", async (error, reason) => {
	// Error 4 has a text of its own, while 3 gets the general refusal. Comparing the whole list of
	// toasts also rules out a second notice.
	const answer = { error, report_id: "0", add_ress: "" };
	game.role.send(P.S_2_C_NEWWORLD_ATTACK_ENEMY, answer);
	await game.pass(700);
	expect(game.toasts).toEqual([reason()]);
});

test("a claim that the server refuses in silence leaves the next one its answer", async () => {
	const { data } = body.part("list", BoundList<MailRecord>);
	const [first, second] = data.filter(({ reward }) => reward) as MailRecord[];
	// The answer to the first claim is held back, as if the server had said nothing; release lets
	// later answers through again.
	const release = game.world.withhold(P.S_2_C_GET_REWARD_REPLY);
	app.role.mail.claim(first as MailRecord);
	await game.pass(100);
	release();
	app.role.mail.claim(second as MailRecord);
	await game.pass(100);
	// The second answer must not be credited to the first claim, which is still waiting for its
	// own.
	expect([first?.get_state, second?.get_state]).toEqual([0, 1]);
});
