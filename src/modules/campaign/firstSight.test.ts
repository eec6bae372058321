/*
 * Makes each foe of the tested campaigns the next one in turn and fails with a list of those whose
 * camp or arrow leaves the screen or lies under the HUD. A row of the table gives one screen size
 * and notch. The HUD's boxes are measured once per row, after the campaign view is open; then the
 * role is told which foes are beaten, the view is updated, and the visible parts of its camps are
 * compared with those boxes.
 */
import { expect, it, onTestFinished, vi } from "vitest";
import { CampaignTypeEnum } from "#core/enum/CampaignEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Frame } from "#core/look/Frame";
import { needed } from "#core/view/samples";
import { Button } from "#engine/Button";
import { common } from "#engine/boxes";
import type { Box, SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { stage } from "#engine/Stage";
import { app } from "#framework/app";
import { ELDER } from "#sandbox/server/readyRoles";
import type { InstanceMap, MapObject } from "#static_data/InstanceMap";
import { TestGame } from "../../../tools/test/TestGame";
import { TroopView } from "./TroopView";

/** They only darken what lies below them. */
const SCRIMS = /^bg_(top|under)$/;

/** What is drawn or can be tapped. */
const furniture = (node: SceneNode): Box[] =>
	!node.active || SCRIMS.test(node.label)
		? []
		: [
				...(node.get(Frame) || node.get(Sprite) || node.get(Button)
					? [node.boxInWorld()]
					: []),
				...node.nodes.flatMap(furniture),
			];

/** Every campaign whose foes stand below the HUD, with the file of its map. */
function campaigns(): [id: number, kind: number, file: string][] {
	const { campaign, mapCfg } = app.staticData;
	const { ELITE, SHI_BING } = CampaignTypeEnum;
	return [
		...[...campaign.campaigns.values()]
			.filter(({ type }) => type !== SHI_BING)
			.map(({ ident, type, map }): [number, number, string] => [
				ident,
				type,
				`instance/${map?.file}`,
			]),
		...[1, 2, 3, 4, 5, 6].map((id): [number, number, string] => [
			id,
			ELITE,
			`elite/${mapCfg.getEliteMapName(id)}`,
		]),
	];
}

/** The foes that must be beaten before this one. */
function before(map: InstanceMap, npc: MapObject): number[] {
	// Follows the premises back until one names no object, and puts the oldest first: if C needs B
	// and B needs A, C yields the idents of A and B in that order.
	const premise = map.getObjectById(npc.premiseObjectId);
	return premise ? [...before(map, premise), premise.ident] : [];
}

it.each([
	["the usual screen", 1334, 750, 0],
	["a desk", 1920, 1080, 0],
	["a tablet", 1024, 768, 0],
	["a phone", 2340, 1080, 0],
	["a phone with a notch", 2340, 1080, 90],
	["a longer phone", 2400, 1080, 60],
])(
	"every stage of a campaign begins with its camps and the arrow clear of the HUD, on %s",
	async (_, width, height, notch) => {
		const game = await TestGame.enter(ELDER);
		stage.scene.fit(width, height);
		// The stage is shared by the rows, so its usual size has to come back even when an
		// expectation fails.
		onTestFinished(() => stage.scene.fit(1334, 750));
		const insets = { left: notch, right: notch, top: 0, bottom: 0 };
		const spy = vi.spyOn(stage, "insets", "get").mockReturnValue(insets);
		onTestFinished(() => spy.mockRestore());
		app.ui.adapterGameSize();
		const { scene } = game.screen;
		scene.fit(app.ui.realWidth, app.ui.realHeight);
		await game.open(V.MAIN_CITY_VIEW);
		app.role.campaign.enterCurCampagin();
		await game.pass(2000);
		const view = game.view(V.CAMPAIGN_VIEW);
		// Not every campaign has all of them.
		const ways = view.node.need("ui_group/bar");
		// An inactive button adds no box to the furniture, so all three are switched on to measure
		// the HUD at its fullest.
		for (const way of ["pre_btn", "next_btn", "pattern_btn"])
			ways.need(way).active = true;
		const hud = [
			game.view(V.MENU_VIEW).node,
			ways,
			scene.need("Canvas/UIRoot/chat"),
		].flatMap(furniture);
		// Touching one HUD box is enough, and so is a box that the scene doesn't cover.
		const isHidden = (node: SceneNode) => {
			const box = node.boxInWorld();
			return !scene.coversWorld(box) || hud.some((part) => common(part, box));
		};

		let stages = 0;
		const hidden: string[] = [];
		for (const [id, type, file] of campaigns()) {
			const map = needed(await app.staticData.getInstanceMap(file));
			for (const npc of map.objects) {
				// With exactly its premises beaten, this foe becomes the one that the view has to
				// bring into sight.
				Object.assign(app.role.campaign, {
					map,
					curPassNpcAry: before(map, npc),
				});
				view.updateView(id, type);
				stages++;
				const parts = view.node
					.all(TroopView)
					.filter(({ node }) => node.active)
					.flatMap(({ node }) =>
						["icon", "head", "plate/plate", "arrow"].map((part) =>
							node.need(part),
						),
					);
				// Parts that are switched off can't be hidden. A foe is listed once, however many
				// parts are covered.
				if (parts.some((part) => part.active && isHidden(part)))
					hidden.push(`${file}: ${npc.name}`);
			}
		}
		// Without this, a run that found no maps or foes would pass with an empty list.
		expect(stages).toBeGreaterThan(500);
		expect(hidden).toEqual([]);
	},
);
