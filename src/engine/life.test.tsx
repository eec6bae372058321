/*
 * Pins down the life of nodes and components: the order of hooks, faults in them, timers, and what
 * happens on destroying. `Say` components write each hook into the shared `seen`, and `take` reads
 * and empties it, so every check sees only what came since the last one. Time moves only by hand
 * through `time.pass`, which is what lets `start`, `update` and timers run. The last two tests
 * cover the order of siblings and the change between local and world points.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { takeFaults } from "../../tools/test/faults";
import { Component } from "./Component";
import { HandTime } from "./HandTime";
import { instantiate } from "./jsx-runtime";
import { tickingCount } from "./Life";
import { Scene, SceneNode } from "./SceneNode";

const seen: string[] = [];
const take = () => seen.splice(0).join(" ");
let time: HandTime;
let scene: Scene;

beforeEach(() => {
	time = HandTime.take();
	scene = new Scene(1334, 750);
});

afterEach(() => {
	scene.destroy();
	// Destroying the scene makes the remaining components write once more, so the log is emptied
	// after it, or the next test would begin with those words.
	take();
	vi.restoreAllMocks();
});

class Say extends Component {
	override onLoad = () => this.say("load");
	override onEnable = () => this.say("on");
	override start = () => this.say("start");
	override onDisable = () => this.say("off");
	override onDestroy = () => this.say("gone");

	private say(what: string) {
		seen.push(`${this.node.label}.${what}`);
	}
}

const tree = () =>
	instantiate(
		<Say name="a">
			<Say name="b">
				<Say name="c" />
			</Say>
		</Say>,
	);

test("hooks run in the order that features count on", () => {
	const a = tree();
	const b = a.need("b");
	expect(take()).toBe("");
	scene.addChild(a);
	// All nodes load before the first is enabled, parents first; `start` waits for the next frame.
	expect(take()).toBe("a.load b.load c.load a.on b.on c.on");
	time.pass(40);
	expect(take()).toBe("a.start b.start c.start");
	b.active = false;
	expect(take()).toBe("b.off c.off");
	b.active = true;
	scene.removeChild(a);
	scene.addChild(a);
	// Leaving the scene only switches off. On the way back neither `onLoad` nor `start` runs
	// again.
	expect(take()).toBe("b.on c.on a.off b.off c.off a.on b.on c.on");
	a.destroy();
	// Destroying goes from the deepest child up, while switching off above went from the parent
	// down.
	expect(take()).toBe("c.off c.gone b.off b.gone a.off a.gone");
	// A node is invalid at once but counts as destroyed only after a frame. Until then handlers
	// may still write to it, as the next line does.
	expect([a.isValid, a.destroyed]).toEqual([false, false]);
	a.x = 3;
	time.pass(20);
	expect([a.destroyed, b.destroyed]).toEqual([true, true]);
});

test("a hook that throws leaves all others running", () => {
	for (const hook of [
		"onLoad",
		"onEnable",
		"start",
		"update",
		"onDisable",
		"onDestroy",
	] as const) {
		class Bad extends Component {
			/**
			 * The computed name puts the fault into another hook in each round.
			 */
			[hook] = () => {
				throw new Error(hook);
			};
		}
		const node = instantiate(
			<Bad name="bad">
				<Say name="good" />
			</Bad>,
		);
		scene.addChild(node);
		time.pass(16);
		node.destroy();
		expect(take()).toBe("good.load good.on good.start good.off good.gone");
		expect(takeFaults()).toEqual([`scene/bad Bad.${hook}: ${hook}`]);
	}
});

test("a parent may change its tree while it loads", () => {
	const a = tree();
	class Changer extends Component {
		override onLoad() {
			a.need("b").destroy();
			this.node.addChild(instantiate(<Say name="new" />));
		}
	}
	const root = instantiate(<Changer name="root" />);
	root.addChild(a);
	scene.addChild(root);
	// `b` goes before its turn to load, so neither it nor `c` says anything. `new` joins a parent
	// that is already in the scene and therefore loads and goes on inside `addChild`, before `a`.
	expect(take()).toBe("new.load new.on a.load a.on");
});

test("timers rest while their node is inactive and end with it", () => {
	const node = instantiate(<Say name="t" />);
	const say = node.get(Say) as Say;
	let shots = 0;
	const shoot = () => shots++;
	say.schedule(shoot, 1);
	// The same function scheduled twice is one timer: 2.1 seconds give two shots, not four.
	say.schedule(shoot, 1);
	time.pass(2000);
	expect(shots).toBe(0);
	scene.addChild(node);
	time.pass(2100);
	expect(shots).toBe(2);
	node.active = false;
	time.pass(5000);
	node.active = true;
	time.pass(1000);
	// The 0.1 seconds left over before the rest still count: 0.1 + 1 reaches the third shot.
	expect(shots).toBe(3);
	// This comes at 3.6 seconds of active time, before the fourth shot at 4.
	say.scheduleOnce(() => node.destroy(), 0.5);
	time.pass(3000);
	expect(shots).toBe(3);
	expect(tickingCount()).toBe(0);
});

test("what a detached component holds is given back too", () => {
	const node = instantiate(<Say />);
	let ended = 0;
	node.get(Say)?.atEnd(() => ended++);
	node.destroy();
	node.destroy();
	// The second `destroy` must not run the handler again, and the component needs no scene to
	// give back what it holds.
	expect(ended).toBe(1);
});

test("what a handler adds to a node that was just destroyed ends with it", () => {
	const a = tree();
	scene.addChild(a);
	const b = a.need("b");
	a.destroy();
	const late = b.addChild(tree()).part("b", Say);
	const own = b.add(Say);
	time.pass(20);
	expect([late.isValid, own.isValid]).toEqual([false, false]);
});

test("siblings keep their order, also after a z-order came back", () => {
	const names = () => scene.nodes.map((n) => n.label).join("");
	const [a, b, c] = ["a", "b", "c"].map((n) => new SceneNode(n)) as [
		SceneNode,
		SceneNode,
		SceneNode,
	];
	scene.addChild(a, b, c);
	a.zIndex = 5;
	expect(names()).toBe("bca");
	a.zIndex = 0;
	expect(names()).toBe("abc");
	c.siblingIndex = 0;
	expect(names()).toBe("cab");
	b.zIndex = -1;
	// Z-order goes before sibling order: `b` at -1 comes first, and `c` and `a` keep the order
	// they had.
	expect(names()).toBe("bca");
});

test("points and boxes are told in world units from the lower left", () => {
	const parent = new SceneNode("p");
	const child = new SceneNode("c");
	parent.position.set(100, 50);
	parent.scale.set(2);
	child.resize(10, 20);
	child.setAnchor(0, 0);
	child.position.set(5, 5);
	parent.addChild(child);
	scene.addChild(parent);
	// The parent's scale of 2 applies to place and size: 100 + 2 * 5 = 110 and 50 + 2 * 5 = 60.
	expect(child.boxInWorld()).toEqual({ x: 110, y: 60, width: 20, height: 40 });
	expect(child.fromWorld({ x: 112, y: 64 })).toMatchObject({ x: 1, y: 2 });
	const other = new SceneNode("o");
	other.position.set(10, 10);
	scene.addChild(other);
	child.moveTo(other);
	// `moveTo` changes the parent but keeps the place in the world.
	expect(child.toWorld({ x: 0, y: 0 })).toMatchObject({ x: 110, y: 60 });
});
