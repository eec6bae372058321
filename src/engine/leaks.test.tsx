/*
 * Opens and destroys one window with many kinds of components 50 times and compares what the
 * engine holds before and after. The rows of both lists start a timer and a tween, so that each
 * round ends with work under way. `held` takes the counts, and a round must first raise them and
 * then bring them back exactly.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { Align } from "./Align";
import { BoundList } from "./BoundList";
import { Button } from "./Button";
import { clock } from "./clock";
import { DataScrollList } from "./DataScrollList";
import { EditBox } from "./EditBox";
import { EffectNode } from "./EffectNode";
import { Label } from "./Label";
import { Layout } from "./Layout";
import { tickingCount } from "./Life";
import { ListItem } from "./ListItem";
import { LongPress } from "./LongPress";
import { PageView } from "./PageView";
import { ProgressBar } from "./ProgressBar";
import { resources } from "./Resources";
import { RichText } from "./RichText";
import { Slider } from "./Slider";
import { Sprite } from "./Sprite";
import { Toggle } from "./Toggle";
import { ToggleGroup } from "./ToggleGroup";
import { movingCount, tween } from "./Tween";
import { TestScreen } from "./testing";

class Row extends ListItem<number> {
	override setData(element: number): void {
		this.node.part("text", Label).text = element;
		// Neither this timer nor the tween is stopped here; the end of the row has to do that.
		this.schedule(() => {}, 1);
		tween(this.node).to(9, { opacity: 0 }).start();
	}
}

const row = (
	<Row size={[200, 30]} with={[<Button />, <LongPress />]}>
		<Label name="text" />
		<Sprite name="icon" path="images/icon" />
	</Row>
);

const window = (
	<Layout
		direction="grid"
		size={[900, 700]}
		with={[<Align to="screen" left={0} />]}
	>
		<DataScrollList name="data" size={[200, 300]} row={row} />
		<BoundList name="bound" size={[200, 300]} row={row} />
		<PageView size={[200, 100]}>
			<EffectNode path="effect/a" loop />
			<EffectNode path="effect/b" />
		</PageView>
		<ToggleGroup size={[200, 30]}>
			<Toggle size={[90, 30]} isOn />
			<Toggle size={[90, 30]} />
		</ToggleGroup>
		<EditBox name="edit" size={[200, 40]} />
		<Slider size={[200, 30]} progress={0.3} />
		<ProgressBar size={[200, 30]}>
			<Sprite name="bar" path="ui/bar" fill={0.2} />
		</ProgressBar>
		<RichText text="<color=#ff0000>a</c><img src='images/icon'/>" />
	</Layout>
);

let screen: TestScreen;
beforeEach(() => {
	screen = new TestScreen();
});
afterEach(() => screen.close());

/**
 * Counts what could outlive a node. The tests compare with an earlier result and not with zero, as
 * the screen may hold something of its own.
 */
const held = () => ({
	nodes: screen.scene.children.length,
	assets: resources.size,
	timers: clock.waitingCount,
	ticking: tickingCount(),
	moving: movingCount(),
	listeners: screen.scene.listenerCount("size-changed"),
	fields: Number(screen.field !== null),
});

test("a window that came and went 50 times leaves nothing behind", async () => {
	const before = held();
	for (let round = 0; round < 50; round++) {
		const node = screen.show(window);
		// A list 300 high has room for 10 rows of 30, so 60 elements reach far beyond what is
		// seen.
		const numbers = Array.from({ length: 60 }, (_, i) => i);
		node.part("data", DataScrollList).of(Row).setData(numbers);
		node.part("bound", BoundList).of(Row).setData(numbers);
		screen.tap(node.need("edit"));
		// Every fifth round, the first included, closes the window after 10 instead of 200, so
		// that it also ends while it has hardly begun.
		await screen.time.live(round % 5 ? 200 : 10, 20);
		// Without this the test would also pass if the window had never held anything.
		expect(held()).not.toEqual(before);
		node.destroy();
		// Destroying is finished only in a later frame, so time has to pass before the counts are
		// compared.
		await screen.time.live(1000, 20);
		expect(held()).toEqual(before);
	}
});
