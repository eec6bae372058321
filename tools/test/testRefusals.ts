import { expect, it } from "vitest";
import { loadTestTables } from "#sandbox/content/loadTestTables";
import { type LoneView, loneViews } from "../../src/devViews";
import { dealt } from "./dealt";
import { takeFaults } from "./faults";
import { OUTSIDE } from "./openAlone";
import { Refuser } from "./Refuser";

/** So many test files share the features, to run side by side. */
const PARTS = 3;
const LONGEST = 600_000;

/** Buttons that still leave the player in the dark. */
const NOT_MENDED: readonly string[] = [
	"ChildPurpleDigPopUI/bg/digBtn",
	"ChildPurpleUI/screen/body//btnOut",
	"ChildSchoolUI/screen/body/chosen/panels/cityList/offer/btnOther",
	"ChildSchoolUI/screen/body/chosen/panels/info/steps/btnReStudy",
	"common_window_ui/container/*/body/nodeGeneralEquipInfo/nodeBase/btnEquip",
	"common_window_ui/container/*/middle/flag/offer/btn_upgrade",
	"knight_tower_ui/screen/body/team_ui/btn_group/invitation_btn",
	"meet_npc/bg/btn_inspire",
	"world_boss_offer_reward_ui/bg/body/list/content/listItem0/btn_take",
];

const featureOf = ({ prefab }: LoneView) => prefab.split("/")[2] ?? "";

/** Tests one part of all features. */
export async function testRefusals(part: number): Promise<void> {
	await loadTestTables();
	const views = await loneViews(
		(view) =>
			!OUTSIDE.test(view.prefab) && dealt(featureOf(view), PARTS) === part,
	);
	it.each([...new Set(views.map(featureOf))])(
		"modules/%s/ tells what the server refuses",
		async (feature) => {
			const player = await Refuser.enter();
			const found: string[] = [];
			for (const view of views.filter((one) => featureOf(one) === feature)) {
				for (const fault of await player.visit(view))
					if (!NOT_MENDED.some((button) => fault.startsWith(button)))
						found.push(fault);
				// A sample that needs a state which the role has left says so.
				takeFaults();
			}
			await player.end();
			expect(found).toEqual([]);
		},
		LONGEST,
	);
}
