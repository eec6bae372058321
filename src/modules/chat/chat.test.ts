/*
 * Plays the chat window inside a simulated game with its own server. Before each test a role of
 * level 50 enters and opens the chat; the helpers then type, tap and let time pass. Results are
 * read from both ends: the server's record of what was said, and the rows, boxes and toasts that
 * the player sees. A few tests near the end need no window and check only how a raw text is turned
 * into a shown one.
 */
import { beforeEach, expect, test } from "vitest";
import { shownText } from "#cache/chat/chatText";
import {
	ChatMsgType as Channel,
	ChatShowType,
	SHOW_TYPE,
} from "#core/enum/ChatEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V, ViewEnum } from "#core/enum/ViewModule";
import { EditBox } from "#engine/EditBox";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { NewChatLines } from "#modules/menu/NewChatLines";
import { HeadedTipsItem } from "#modules/tips/HeadedTipsItem";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { chat, sayAsLord } from "#sandbox/server/features/chat";
import { lang } from "#static_data/lang";
import { UNCONFIRMED } from "#utils/refusal";
import { refuse } from "../../../tools/test/refuse";
import { TestGame } from "../../../tools/test/TestGame";
import { ChatMsgBase } from "./ChatMsgBase";
import { ChatRows } from "./ChatRows";
import { leaveOut } from "./chatFilter";

/**
 * Both are replaced by enter. The helpers read them at each call, so they follow a test that
 * enters a second time.
 */
let game: TestGame;
let view: SceneNode;

const enter = async (level: number) => {
	game = await TestGame.enter({ level });
	view = await game.open(V.CHAT_VIEW);
};
beforeEach(() => enter(50));

/**
 * Sorted by height on the screen, from top to bottom, so that at(-1) is the newest line whatever
 * the order of the nodes.
 */
const rows = () =>
	view
		.part("list", ChatRows)
		.content.all(ChatMsgBase)
		.sort((a, b) => b.node.y - a.node.y);
const words = () => rows().map(({ msg }) => msg?.content);
/**
 * The last line in the server's record. Tests compare it by identity: the same object as before
 * means that nothing new was said.
 */
const said = () => chat.ofAll(game.world.game).lines.at(-1);
const choose = (channel: number) =>
	game.tap(view.need(`channels/toggle_${channel}`));

async function say(text: string, box = "input_bg"): Promise<void> {
	view.part(`${box}/input_content`, EditBox).text = text;
	await game.tap(view.need("btn_send"));
	// Skips the five seconds of rest, so that the next message isn't refused for coming too soon.
	// A test about haste must tap the button itself.
	game.world.time.skip(5000);
}

test("shows what was said, and the player's own words once the server has them", async () => {
	await say("你好/微笑");
	// The typed name of a face travels as a short code, and the row turns the code into the
	// picture's name.
	expect(said()?.text).toBe("你好&10");
	const own = rows().at(-1);
	expect(own?.node.label).toBe("msg_self");
	expect(own?.node.part("paper/text", RichText).text).toContain("face_10");
	expect(view.part("input_bg/input_content", EditBox).text).toBe("");
});

test("a connection that comes back repeats nothing", async () => {
	const talk = () =>
		app.role.chatMgr
			.getMsgByChannel(Channel.CHAT_ALL)
			.filter(({ playerName }) => playerName);
	// Lines without a player's name are left out of the comparison. The check for more than ten
	// keeps two empty lists from passing as equal.
	const before = talk();
	expect(before.length).toBeGreaterThan(10);
	Connection.get().send(P.C_2_S_LOAD_CHAR_INFO, {});
	await game.pass(1000);
	expect(talk()).toEqual(before);
});

test("players can't put markup into a text", async () => {
	await say('<on click="_chatItemClick" param="6,x">看</on>');
	const { text } = rows().at(-1)?.node.part("paper/text", RichText) ?? {};
	// The bracket is shown as a character, so the typed tag can't become a link.
	expect(text).toContain("&lt;on click");
});

test("refuses what a role may not say, and keeps the typed text", async () => {
	// Replaces the game of level 50 that beforeEach has entered.
	await enter(19);
	const before = said();
	await say("大家好");
	await choose(Channel.CHAT_COUNTRY);
	await say("同袍好");
	await choose(Channel.CHAT_CROPS);
	await say("有人吗");
	expect(said()).toBe(before);
	// A refused message doesn't empty the box. The three channels share it, so it holds the last
	// of the three texts.
	expect(view.part("input_bg/input_content", EditBox).text).toBe("有人吗");
	// This channel is open at the same level, which shows that the refusals belong to the channels
	// and not to the role as a whole.
	await choose(Channel.CHAT_AREA);
	await say("邻居好");
	expect(said()?.text).toBe("邻居好");
});

test("gives back the words that the server has passed over", async () => {
	refuse(game, P.C_2_S_CHAT_MSG);
	await say("在吗");
	// The words come back only once the wait for an answer is over, because until then the outcome
	// is open.
	await game.pass(PATIENCE);
	expect(game.toasts).toContain(UNCONFIRMED);
	expect(view.part("input_bg/input_content", EditBox).text).toBe("在吗");
});

test("one message in five seconds", async () => {
	await say("一");
	view.part("input_bg/input_content", EditBox).text = "二";
	// The two taps follow each other with no time between them. The first passes, as say has
	// skipped the rest; the second finds all of it left, hence the 5 in the expected toast.
	game.screen.tap(view.need("btn_send"));
	view.part("input_bg/input_content", EditBox).text = "三";
	game.screen.tap(view.need("btn_send"));
	await game.pass(300);
	expect(said()?.text).toBe("二");
	expect(game.toasts).toContain(lang("chat.time.limit", 5));
});

test("a tap on a portrait begins a private talk, which the other lord answers", async () => {
	const other = rows().findLast(({ node }) => node.label === "msg_other");
	const name = other?.msg?.playerName;
	await game.tap(other?.node.need("portrait") as SceneNode);
	const receiver = view.part("input_bg_private/private_receive", EditBox);
	expect(receiver.text).toBe(name);
	expect(view.part("channels/toggle_5", Toggle).isOn).toBe(true);
	await say("在吗", "input_bg_private");
	await game.pass(5000);
	// The own words stand last but one, since the other lord's answer has come in below them.
	expect(rows().at(-2)?.msg?.content).toBe("在吗");
	expect(rows().at(-1)?.msg?.playerName).toBe(name);
	const menu = await game.open(V.MENU_VIEW);
	const lines = menu.getBelow(NewChatLines)?.node.part("lines", RichText);
	// Picks out the speakers: each match runs from the end of a tag up to the wide colon.
	expect(lines?.text.match(/[^>]+：/g)).toEqual([
		`${app.role.accName}：`,
		`${name}：`,
	]);
});

// Names that could get lost on the way from the portrait to the server: long ones, some with signs
// of markup, signs outside the basic plane, and spaces at the ends.
test.each([
	"十二个汉字的名字刚好满员",
	"abcdefghijklmnopqrstuvwxyz0123456789",
	"<color=red>张[三]&",
	"😀😀龙",
	" 孤 云 ",
])("words to %j reach nobody else", async (name) => {
	const { game: server } = game.world;
	const { id } = server.createRole({
		account: "other",
		name,
		level: 50,
		country: 1,
	});
	const receiver = view.need("input_bg_private/private_receive");
	sayAsLord(server, id, "在吗");
	await game.pass(700);
	await game.tap(rows().at(-1)?.node.need("portrait") as SceneNode);
	await say("在", "input_bg_private");
	// The receiver is checked by id, so a name that was cut or changed on its way would show here.
	expect(said()).toMatchObject({ to: id, text: "在" });

	// A space typed after the name is dropped, while spaces inside the name stay.
	game.screen.type(receiver, `${name.trim()} `);
	expect(receiver.get(EditBox)?.text).toBe(name.trim());
});

test("nobody writes to himself", async () => {
	await choose(Channel.CHAT_PRIVATE);
	view.part("input_bg_private/private_receive", EditBox).text =
		app.role.accName;
	const before = said();
	await say("喂", "input_bg_private");
	expect(said()).toBe(before);
	// The notice is a line of the chat but never reaches the server, as the check above shows.
	expect(words().at(-1)).toBe(lang("chat.msg.isSelf"));
});

test("a channel shows its own lines, the first one all", async () => {
	// Does what an arriving message does: the line is stored first, then announced, because the
	// view reads the store when it hears the event.
	const tell = (msg_type: number, s_content: string) => {
		app.role.chatMgr.appendMsg({ msg_type, s_content });
		events.emit(
			EventEnum.ON_CHAT_MESSAGE,
			app.role.chatMgr.getMsgByChannel(msg_type).at(-1),
		);
	};
	tell(Channel.CHAT_COUNTRY, "甲");
	expect(words().at(-1)).toBe("甲");
	await choose(Channel.CHAT_AREA);
	tell(Channel.CHAT_COUNTRY, "乙");
	expect(words()).not.toContain("乙");
	await choose(Channel.CHAT_COUNTRY);
	// The second line was stored while another tab was open, so it appears once its own tab is
	// chosen.
	expect(words().slice(-2)).toEqual(["甲", "乙"]);
});

test("an empty channel says why the player can't begin", async () => {
	await choose(Channel.CHAT_CROPS);
	const silence = view.need("silence");
	expect([silence.active, silence.part("text", Label).text]).toEqual([
		true,
		lang("chat.notin.crops"),
	]);
	await choose(Channel.CHAT_ALL);
	expect(silence.active).toBe(false);
});

test("the first tab can do without a channel, which keeps its own tab", async () => {
	const countryLines = () =>
		rows().filter(({ msg }) => msg?.msg_type === Channel.CHAT_COUNTRY).length;
	expect(countryLines()).toBeGreaterThan(0);
	await game.tap(view.need("btn_filter"));
	const box = view.need("filterNode/box/got_nodes/tog_2");
	await game.tap(box);
	// Other lines must remain, or an empty list would also count as one without this channel.
	expect([rows().length > 3, countryLines()]).toEqual([true, 0]);
	await game.tap(box);
	expect(countryLines()).toBeGreaterThan(0);
	// Leaves the channel out once more, so that its own tab is tried while the filter is at work.
	await game.tap(box);
	// The first tap beside the filter closes it.
	await choose(Channel.CHAT_COUNTRY);
	await choose(Channel.CHAT_COUNTRY);
	expect(countryLines()).toBeGreaterThan(0);
	// The choice lies in the local store and not in the view, so it is taken back here to keep it
	// from later tests.
	leaveOut(Channel.CHAT_COUNTRY, false);
});

test("older lines come at the top, and what is shown stays in its place", async () => {
	const { chatMgr } = app.role;
	for (let i = 0; i < 60; i++)
		chatMgr.appendMsg({ msg_type: Channel.CHAT_AREA, s_content: `第${i}句` });
	await choose(Channel.CHAT_AREA);
	const list = view.part("list", ChatRows);
	const [first] = rows();
	const count = rows().length;
	expect(count).toBeLessThan(60);
	list.scrollToTop();
	// Reaching the top adds four older lines, not all that are left.
	expect(rows().length).toBe(count + 4);
	const top = list.node.boxInWorld();
	// A box is placed by its lower edge, so this says that the upper edge of the former first row
	// still meets the top of the list. The added rows lie above it.
	expect(first?.node.boxInWorld().y).toBeCloseTo(
		top.y + top.height - (first?.node.height ?? 0),
	);
	await game.pass(100);
	// With 20 rows at first, 24 are expected: the oldest is number 36 and the last is number 59.
	// The wait before shows that no more are loaded by themselves.
	expect(words()).toEqual(
		Array.from({ length: count + 4 }, (_, i) => `第${56 - count + i}句`),
	);
});

test("lines that come quickly are all followed, but not under a finger", async () => {
	const list = view.part("list", ChatRows);
	const hear = (count: number) => {
		for (let i = 0; i < count; i++) {
			const { chatMgr } = app.role;
			const msg_type = Channel.CHAT_COUNTRY;
			chatMgr.appendMsg({ msg_type, s_content: `第${i}句` });
			const line = chatMgr.getMsgByChannel(msg_type).at(-1);
			events.emit(EventEnum.ON_CHAT_MESSAGE, line);
		}
	};
	// All 15 lines come at one moment, and the list must still end at its bottom, which is a ratio
	// of 1.
	hear(15);
	await game.pass(500);
	expect(list.ratio).toBe(1);

	const { x, y } = list.node.boxInWorld();
	const place = () => rows().at(-1)?.node.boxInWorld().y;
	const before = place();
	// The finger stays down while three lines arrive, and the last row must not move until it is
	// lifted.
	game.screen.touches.start(1, x + 5, y + 5);
	hear(3);
	await game.pass(500);
	expect(place()).toBe(before);
	game.screen.touches.end(1, x + 5, y + 5);
	await game.pass(500);
	// hear counts from 0 at each call, so the third of the later lines bears the number 2.
	expect([list.ratio, words().at(-1)]).toEqual([1, "第2句"]);
});

test("lets others look at what the player owns", async () => {
	const anchor = view.need("btn_send");
	const { equipment, general } = app.role;
	const [item] = equipment.allEquipList.values();
	const [member] = general.generalList.values();
	const shown: [number, SHOW_TYPE, string][] = [
		[item?.dbId ?? 0, SHOW_TYPE.EQUIPMENT, item?.name ?? ""],
		[member?.id ?? 0, SHOW_TYPE.GENERAL, member?.name ?? ""],
	];
	// Each thing goes the whole way: it is shared, a channel is picked, and a tap on the new line
	// opens a tip with the thing's name.
	for (const [id, type, name] of shown) {
		app.ui.share(id, anchor, type);
		await game.pass(500);
		await game.tap(game.screen.scene.search("channel_1") as SceneNode);
		await game.tap(rows().at(-1)?.node.need("paper/text") as SceneNode);
		const [tip] = app.ui.getTypeNode(ViewEnum.TIPS)?.all(HeadedTipsItem) ?? [];
		expect(tip?.node.part("head/texts/res_name", Label).text).toBe(name);
	}
});

test("a text full of line breaks stays one line", () => {
	// Real line breaks and several spellings of the tag are mixed, and the whole run must shrink
	// to a single space.
	const breaks = "\n".repeat(300) + "<br/>< br a=1></br>".repeat(100);
	expect(shownText(ChatShowType.GOODS, `a${breaks}b`)).toBe("a b");
	expect(shownText(1, `a${"\r\n".repeat(300)}b`)).toBe("a b");
});

test("an invitation may colour its goods, other words may not", () => {
	const goods = "<font color='#FFFFCC'>军功</font>";
	const link = "multibattle.label.attackLink18,5,";
	expect(shownText(1, goods + link)).toMatch(
		/^<color=#FFFFCC>军功<\/color><on /,
	);
	// Without the link behind it the same coloured text loses its tags.
	expect(shownText(1, goods)).not.toContain("<");
	// A colour that holds more than a plain value is not taken over, so the first tag left is that
	// of the link.
	expect(shownText(1, `<font color='x><img'>a</font>${link}`)).toMatch(
		/^[^<]*<on /,
	);
});

test("only who was there by then finds the lords' first whispers", async () => {
	const whispers = () =>
		app.role.chatMgr.getMsgByChannel(Channel.CHAT_PRIVATE).length;
	expect(whispers()).toBe(0);
	// The second game is entered with a role that is a day old, and that one finds two whispers
	// where the new role had none.
	game = await TestGame.enter({ daysOld: 1 });
	expect(whispers()).toBe(2);
});
