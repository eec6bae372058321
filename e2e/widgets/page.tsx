/*
 * Builds the page that the widget tests drive: a window with a button, a text box and a list of 40
 * rows, which write what happens to them into `log`. The stage is opened and sized first; then the
 * window is made and added, and last come the handlers and the list's data.
 */
import { Texture } from "pixi.js";
import { Button } from "#engine/Button";
import { DataScrollList } from "#engine/DataScrollList";
import { EditBox } from "#engine/EditBox";
import { instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { Sprite } from "#engine/Sprite";
import { stage } from "#engine/Stage";
import { drawSeldom } from "../../src/drawSeldom";

/** What happened on the page, in order. */
const log: string[] = [];

class Row extends ListItem<number> {
	override setData(row: number): void {
		this.node.part("text", Label).text = `row ${row}`;
		// The handler keeps the number of this call, so the entry names the data that the tapped
		// row was given, not its place on the screen.
		this.node.get(Button)?.onClick(() => log.push(`row ${row}`));
	}
}

await stage.open(document.body);
stage.resize(1334, 750);
drawSeldom();

const ground = { texture: Texture.WHITE, color: "#5a4127" };
const window = instantiate(
	<Sprite
		name="window"
		x={667}
		y={375}
		size={[1334, 750]}
		color="#35241c"
		texture={Texture.WHITE}
	>
		<Button
			name="button"
			x={-450}
			y={200}
			size={[200, 80]}
			with={[<Sprite {...ground} />]}
		/>
		<EditBox
			name="name"
			x={-450}
			y={0}
			size={[300, 48]}
			maxLength={4}
			with={[<Sprite {...ground} />]}
		/>
		<DataScrollList
			name="list"
			x={300}
			size={[400, 500]}
			gap={10}
			inertia={false}
			row={
				<Row size={[400, 60]} with={[<Sprite {...ground} />, <Button />]}>
					<Label name="text" />
				</Row>
			}
		/>
	</Sprite>,
);
stage.scene.addChild(window);
window.part("button", Button).onClick(() => log.push("button"));
window.part("name", EditBox).onChange((text) => log.push(text));
window
	.part("list", DataScrollList<number>)
	.setData(Array.from({ length: 40 }, (_, i) => i));

// The tests run code in the page that uses these names, and a module's own constants can't be seen
// from there.
Object.assign(globalThis, { __game: { scene: stage.scene }, log });
