/*
 * Checks how parseMarkup cuts marked-up text into runs, and how RichText measures and wraps them,
 * answers taps on links and holds pictures. The parser and size tests need no scene; the link test
 * sends touches through its own router, and the picture test lets time run so that files can
 * arrive.
 */
import { expect, test, vi } from "vitest";
import { instantiate } from "./jsx-runtime";
import { resources } from "./Resources";
import { RichText } from "./RichText";
import { escapeMarkup, parseMarkup } from "./richMarkup";
import { Scene } from "./SceneNode";
import { Sprite } from "./Sprite";
import { TouchRouter } from "./TouchRouter";
import { TestScreen } from "./testing";

const runs = (source: string) =>
	parseMarkup(source, { color: "#ffffff" }).map((run) => [
		"text" in run ? run.text : run.image,
		run.look.color,
	]);

// A </c> closes color and is ignored when none is open. <b> and <constructor> are unknown and drop
// out, the latter because Object.hasOwn skips inherited names. <Lv.5> stays text, since a dot
// can't follow a tag name. Picture names with dots, a leading slash or a question mark give no
// run. Neighbouring texts that share one look object merge.
test.each([
	[
		"<color=#ff0000>红</c>白",
		[
			["红", "#ff0000"],
			["白", "#ffffff"],
		],
	],
	["<color = #ff0000>红</color>", [["红", "#ff0000"]]],
	[
		"<outline color=#124C2C  width=1>字</c></outline>尾",
		[
			["字", "#ffffff"],
			["尾", "#ffffff"],
		],
	],
	["a<3 <b>粗</b><constructor>", [["a<3 粗", "#ffffff"]]],
	["<Lv.5>", [["<Lv.5>", "#ffffff"]]],
	["<img src='../../pay'/><img src='/pay'/><img src='a?b=1'/>", []],
	["一<br/>二\n三", [["一\n二\n三", "#ffffff"]]],
	["<img src='res_2'  height=50 width=50/>", [["res_2", "#ffffff"]]],
	[escapeMarkup("<color=#ff0000>坏"), [["<color=#ff0000>坏", "#ffffff"]]],
])("reads %s", (source, expected) => {
	expect(runs(source)).toEqual(expected);
});

test("no markup makes a text larger than it can be drawn", () => {
	// The outline finds no colour in "nonsense" and turns black; its 1000 is cut to 6. The width
	// 9999 is cut to 128, while -5 counts as no size and falls back to 32.
	const [run] = parseMarkup(
		"<outline color=nonsense width=1000><img src='a' width=9999 height=-5/>",
		{ color: "#ffffff" },
	);
	expect(run).toMatchObject({
		look: { outline: 6, outlineColor: "#000000" },
		width: 128,
		height: 32,
	});
	// A word without spaces has to be broken inside to fit.
	const word = instantiate(<RichText maxWidth={200} text={"a".repeat(500)} />);
	expect(word.width).toBeLessThanOrEqual(200);
});

test("knows its size at once", () => {
	const node = instantiate(<RichText fontSize={20} lineHeight={30} />);
	const rich = node.get(RichText) as RichText;
	rich.text = "攻占了三座城";
	expect(node.height).toBe(30);
	// Five units less than the text needs forces a second line: 2 × 30 = 60.
	rich.maxWidth = node.width - 5;
	expect(node.height).toBe(60);
	rich.text = "";
	expect([node.width, node.height]).toEqual([0, 0]);
});

test("a closing mark behind a coloured word stays with it", () => {
	const node = instantiate(<RichText />);
	const rich = node.get(RichText) as RichText;
	rich.text = "击败<color=#ff0000>敌军</c>，";
	const { width } = node;
	// Five characters of equal width get room for four. A comma alone on the second line would
	// leave the first one four fifths wide; three fifths shows that it took company along.
	rich.maxWidth = (width * 4) / 5;
	expect(node.width).toBeCloseTo((width * 3) / 5);
});

test("a link calls its listed handler and no other", () => {
	const scene = new Scene(1334, 750);
	const router = new TouchRouter(scene);
	const node = instantiate(<RichText x={300} y={300} fontSize={20} />);
	const called: string[] = [];
	const rich = node.get(RichText) as RichText;
	rich.onLink("open", (param) => called.push(param));
	scene.addChild(node);
	const tap = () => {
		router.start(1, 300, 300);
		router.end(1, 300, 300);
	};
	rich.text = `<on click="open" param="7">战报</on>`;
	tap();
	rich.text = `<on click="destroy">战报</on>`;
	tap();
	expect(called).toEqual(["7"]);
	// Links lie where they are seen, also in the middle of a shorter line.
	rich.setFields({
		align: "center",
		text: `第一行比第二行长得多<br/><on click="open" param="8">战报</on>`,
	});
	// y = 290 is below the node's middle, on the second line. Aligned left, the short link would
	// lie under the start of the longer line, away from x = 300.
	router.start(1, 300, 290);
	router.end(1, 300, 290);
	expect(called).toEqual(["7", "8"]);
	scene.destroy();
});

test("gives back only pictures that have come", async () => {
	vi.spyOn(console, "error").mockImplementation(() => {});
	const screen = new TestScreen();
	const { missing } = screen.files;
	missing.add("/res/images/coin.png");
	const coin = `<img src="images/coin"/>`;
	const text = screen.show(<RichText text={coin} />).get(RichText) as RichText;
	await screen.time.live(100);
	missing.clear();
	screen.show(<Sprite path="images/coin" />);
	await screen.time.live(100);
	// The text's own load failed, so emptying it must not give back the picture that the Sprite
	// has loaded since.
	text.text = "";
	expect(resources.size).toBe(1);
	text.text = coin;
	// Emptied before the picture could arrive, the text must again leave the Sprite's hold alone.
	text.text = "";
	await screen.time.live(100);
	expect(resources.size).toBe(1);
	screen.close();
	expect(resources.size).toBe(0);
	vi.restoreAllMocks();
});
