/*
 * Shows one small scene per case and compares everything `audit` reports about it with the lines
 * written beside it. The cases are a table of title, element and expected lines, and a single test
 * body at the end runs them all. Half the table's worth lies in its empty lists, which pin down
 * what must not be reported.
 */
import { Texture } from "pixi.js";
import { expect, test } from "vitest";
import { Button } from "#engine/Button";
import { Clip } from "#engine/Clip";
import { Group } from "#engine/Group";
import type { Element } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { TestScreen } from "#engine/testing";
import { audit } from "./audit";

/**
 * Ten characters, which the cases below need to be wider than a button of 100 and a label of 60.
 */
const long = "一二三四五六七八九十";

/**
 * Paths start at the root, "scene". The card's scale of 1.3 is above the 1.05 that `blurred`
 * allows texts, though a picture would pass with up to 1.5. The hidden window yields nothing even
 * at x 5000, because `audit` turns back at an inactive node.
 */
const cases: [string, Element, string[]][] = [
	[
		"a label that fits its button",
		<Button name="ok" size={[200, 60]}>
			<Label name="text" text="确定" />
		</Button>,
		[],
	],
	[
		"a label wider than its button",
		<Button name="ok" size={[100, 60]}>
			<Label name="text" text={long} />
		</Button>,
		[`text overflows its box: "${long}" in scene/ok/text`],
	],
	[
		"a label that had to be shortened",
		<Label name="name" size={[60, 30]} overflow="shrink" text={long} />,
		[`text is cut: "${long}" in scene/name`],
	],
	[
		"a text that no table knows",
		<Label name="title" text="mail.title.text1" />,
		['text is missing: "mail.title.text1" in scene/title'],
	],
	[
		"a button over the edge",
		<Button name="back" x={660} size={[100, 60]} />,
		["outside the screen: scene/back"],
	],
	[
		"a picture that has not come",
		<Sprite name="portrait" size={[90, 90]} path="images/General/a" />,
		["picture is missing: images/General/a in scene/portrait"],
	],
	[
		"a text in a card that is enlarged",
		<Group name="card" scale={1.3}>
			<Label name="name" text="孙权" />
		</Group>,
		['text is blurred: "孙权" in scene/card/name'],
	],
	[
		"rows that a list hides",
		<Clip name="list" size={[400, 300]}>
			<Label name="row" y={-900} text="孙权" />
		</Clip>,
		[],
	],
	[
		"a text written over another one",
		<Group name="row">
			<Label name="name" text="孙权" />
			<Label name="level" text="三级" x={10} />
		</Group>,
		['texts overlap: "孙权" in scene/row/name and "三级" in scene/row/level'],
	],
	[
		"a text on a plate that hides another one",
		<Group name="row">
			<Label name="name" text="孙权" />
			<Sprite name="plate" size={[200, 60]} texture={Texture.WHITE} />
			<Label name="level" text="三级" x={10} />
		</Group>,
		[],
	],
	[
		"a hidden window",
		<Button name="window" active={false} x={5000} size={[100, 60]} />,
		[],
	],
];

test.each(cases)("%s", (_, element, found) => {
	const screen = new TestScreen();
	screen.show(element);

	// The whole list must match in order, so an additional finding fails a case too.
	expect(audit(screen.scene)).toEqual(found);

	screen.close();
});
