/*
 * Compares opening, drawing and closing a list window made of the engine's nodes with the same
 * list put together from pixi.js objects. The JSX tree is made once and instantiated for each
 * opening, while the plain way builds everything by hand each time. Every window is destroyed
 * before the next one opens, so windows don't pile up in the scene.
 */
import {
	Container,
	Graphics,
	Sprite as Picture,
	Text,
	TextStyle,
	Texture,
} from "pixi.js";
import { Clip } from "#engine/Clip";
import { clock } from "#engine/clock";
import { instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { Scene } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import type { Comparison } from "./Comparison";
import { makeRenderer, screen } from "./scriptTime";

const TIMES = 10;
/**
 * Each of the 50 rows becomes four nodes, a background, an icon and two labels: the 200 in the
 * comparison's name.
 */
const rows = Array.from({ length: 50 }, (_, i) => ({
	y: i * 14,
	name: `名字${i}`,
	level: `${i}级`,
}));

const list = (
	<Clip size={[600, 700]}>
		{rows.map(({ y, name, level }) => (
			<Sprite y={y} size={[560, 12]} texture={Texture.WHITE}>
				<Sprite size={[12, 12]} texture={Texture.WHITE} />
				<Label text={name} />
				<Label text={level} />
			</Sprite>
		))}
	</Clip>
);

/**
 * One style serves all plain texts, so making styles isn't part of the time.
 */
const style = new TextStyle({ fontFamily: "sans-serif", fontSize: 22 });

function plainList(): Container {
	const list = new Container();
	// As a child of the list, the mask moves with it and is destroyed with it. Its rectangle is
	// centred on the list's origin, from -300 to 300 and -350 to 350.
	list.mask = list.addChild(
		new Graphics().rect(-300, -350, 600, 700).fill("#ffffff"),
	);
	for (const { y, name, level } of rows) {
		const row = list.addChild(new Container());
		row.y = y;
		for (const [width, height] of [
			[560, 12],
			[12, 12],
		] as const)
			row.addChild(new Picture(Texture.WHITE)).setSize(width, height);
		for (const text of [name, level]) row.addChild(new Text({ text, style }));
	}
	return list;
}

const scene = new Scene(screen.width, screen.height);
const plainScene = new Container();
const renderer = await makeRenderer();
const plainRenderer = await makeRenderer();

export default [
	{
		name: `${TIMES} times a window of 200 nodes opened, drawn and closed`,
		limit: 2,
		ours() {
			for (let time = 0; time < TIMES; time++) {
				const window = scene.addChild(instantiate(list));
				// The engine gets its frame before the drawing, so its own work on a new window
				// counts too.
				clock.frame(1 / 60);
				renderer.render(scene);
				window.destroy();
			}
		},
		plain() {
			for (let time = 0; time < TIMES; time++) {
				const window = plainScene.addChild(plainList());
				plainRenderer.render(plainScene);
				// Without `children`, pixi.js would destroy the outer container alone and leave
				// the rows and texts undestroyed. The shared white texture isn't included, so the
				// next window can use it.
				window.destroy({ children: true });
			}
		},
	},
] satisfies Comparison[];
