/*
 * Drives a test game through taps and presses and reads the outcome from the nodes in the tips
 * layer. A new game with one 76 by 76 goods cell stands ready before each test, so no tip is left
 * over from the test before. Tips come some time after the touch, so a test lets game time pass
 * before it looks, or leaves that time out on purpose to see what becomes of a late tip. The table
 * at the end asks the static data directly which tip belongs to which goods.
 */
import { beforeEach, expect, test } from "vitest";
import { EquipmentData } from "#cache/equipment/EquipmentData";
import { TIPS_PATH, TIPS_TRIGGER_MODE } from "#core/enum/TipsPathEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewEnum } from "#core/enum/ViewModule";
import { Group } from "#engine/Group";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { StaticDataUtil } from "#utils/StaticDataUtil";
import { TestGame } from "../../../tools/test/TestGame";
import { CommonTips } from "./CommonTips";
import { GoodsItem } from "./GoodsItem";

let game: TestGame;
let cell: SceneNode;

beforeEach(async () => {
	game = await TestGame.enter();
	cell = game.screen.show(<GoodsItem size={[76, 76]} />);
});

/**
 * Looks the layer up at each call, since tips come and go, and takes an absent layer as one
 * without tips.
 */
const tips = () => app.ui.getTypeNode(ViewEnum.TIPS)?.nodes ?? [];
const AWAY = { x: 5, y: 5 };

test("a tap explains the goods that a cell shows now", async () => {
	const item = cell.get(GoodsItem);
	item?.setData(StaticDataUtil.getCostInfo(Kind.EQUIPMENT, 21));
	// The second call replaces the equipment, so a tip built from data remembered at the first
	// call would show the wrong name.
	item?.setData(StaticDataUtil.getCostInfo(Kind.MATERIAL, 20, 5));
	await game.tap(cell);
	await game.tap(cell);
	// The cell was tapped twice, and `others` catches a second tip that would lie over the first.
	const [tip, ...others] = tips();
	expect(others).toEqual([]);
	expect(tip?.opacity).toBe(255);
	expect(tip?.part("head/texts/res_name", Label).text).toBe(
		StaticDataUtil.getCostInfo(Kind.MATERIAL, 20).name,
	);
	expect(tip?.part("count", Label).text).toMatch(/5$/);
	game.screen.press(AWAY);
	await game.pass(20);
	expect(tips()).toEqual([]);
});

test("a tap on a tip closes it and reaches nothing below", async () => {
	cell.get(GoodsItem)?.setData(StaticDataUtil.getCostInfo(Kind.GOLD, 5));
	await game.tap(cell);
	const [tip] = tips() as [SceneNode];
	const taps: string[] = [];
	const ground = game.screen.show(<Group size={[1334, 750]} />);
	// The ground is as large as the design screen but lies below the tip, so it records a tap only
	// if the tip lets one through.
	ground.zIndex = -1;
	ground.onTouch("end", () => taps.push("ground"));
	await game.tap(tip);
	expect([tip.isValid, taps]).toEqual([false, []]);
});

test("a long press explains until it ends, however late the tip comes", async () => {
	const node = game.screen.show(<Group size={[50, 50]} />);
	const press = node.add(CommonTips);
	press.setFields({
		triggerMode: TIPS_TRIGGER_MODE.PRESS,
		pfbFun: () => TIPS_PATH.SIMPLE,
		paramFun: () => ["一", "二"],
	});
	// In press mode a plain tap is too short to open anything.
	await game.tap(node);
	expect(tips()).toEqual([]);
	game.screen.press(node);
	await game.pass(700);
	expect(tips()[0]?.part("des", RichText).text).toBe("一\n二");
	game.screen.release(node);
	expect(tips()).toEqual([]);
	game.screen.press(node);
	// Time moves on without an await, so pending promises get no turn before the release. The 700
	// that follow give a late tip every chance to appear.
	game.screen.time.pass(510);
	game.screen.release(node);
	await game.pass(700);
	expect(tips()).toEqual([]);
	// The mode is changed on the live component, so it has to be read at the press and not only
	// when the component is added.
	press.triggerMode = TIPS_TRIGGER_MODE.MANUAL;
	game.screen.press(node);
	await game.pass(700);
	expect(tips()).toEqual([]);
});

test("equipment is explained with the strength that it has reached", async () => {
	const item = new EquipmentData();
	item.updateJsonInfo(83);
	item.updateLevel(100);
	const node = game.screen.show(<Group size={[50, 50]} />);
	node.add(CommonTips).setFields({
		pfbFun: () => TIPS_PATH.EQUIP,
		paramFun: () => [Kind.EQUIPMENT, item.id, 1, item],
	});
	await game.tap(node);
	const text = tips()[0]?.part("des", RichText).text;
	// The "<" after the number makes it match in full: "+12<" is not found in "+123<".
	for (const value of [item.effectCurVal, item.epSoldierNum])
		expect(text).toContain(`+${value}<`);
});

test("a tip that comes after its owner has gone is not shown", async () => {
	cell.get(GoodsItem)?.setData(StaticDataUtil.getCostInfo(Kind.GOLD, 5));
	// This tap is not awaited, so the cell is destroyed before the tip can have come.
	game.screen.tap(cell);
	cell.destroy();
	await game.pass(700);
	expect(tips()).toEqual([]);
});

// `undefined` stands for no tip at all, both for an unknown id and for a kind that has none.
test.each([
	["an accessory", Kind.EQUIPMENT, 17, TIPS_PATH.EQUIP],
	["a throwing knife", Kind.EQUIPMENT, 225, TIPS_PATH.JIANGQI],
	["steel for casting", Kind.EQUIPMENT, 301, TIPS_PATH.BOX],
	["an item that doesn't exist", Kind.EQUIPMENT, 99999, undefined],
	["a material", Kind.STONE, 1, TIPS_PATH.MATERIAL],
	["a general", Kind.GENERAL, 1, TIPS_PATH.RES],
	["a token", Kind.TOKEN, 1, undefined],
])("chooses the tip of %s", (_, kind, ident, path) => {
	expect(StaticDataUtil.getTipsPfb(kind, ident)).toBe(path);
});
