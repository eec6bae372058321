/*
 * Fills the popup for one front with its name, portrait, strength and rewards, taken from the map
 * object and its troop. The attack button closes the popup and passes the same campaign row, map
 * object and troop on to the formation view.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { GoodsRow } from "#core/common/GoodsRow";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import type { CampaignData } from "#static_data/CampaignJson";
import type { MapObject, Troop } from "#static_data/InstanceMap";
import { describeRewards } from "#utils/describeRewards";
import { openView } from "#utils/ui";
import { withoutExtension } from "#utils/withoutExtension";

/** A front of the eight troops, and the way to the grid from which it is attacked. */
export class BrokenFormationView extends PopView {
	override init(
		row: CampaignData | undefined,
		npc: MapObject,
		troop: Troop | undefined,
	): void {
		// Stops before anything is drawn or the button is wired, since the formation view needs
		// both; from here on they count as defined.
		if (!row || !troop) throw new Error(`front ${npc.ident} has no troop`);
		const { node } = this;
		node.part("bg/title", Label).text = npc.name;
		node.part("bg/body/foe/head", GeneralPortrait).head = withoutExtension(
			npc.headIcon ?? "",
		);
		// The number of parts is the length of the troop's army. Only the first talk is shown;
		// without one the second line stays blank.
		node.part("bg/body/foe/about", Label).text =
			`${npc.level}级守军，共${troop.Army.length}部\n${npc.Talk?.[0]?.content ?? ""}`;
		node
			.part("bg/body/foe/reward_list", GoodsRow)
			.show(describeRewards(npc.Reward ?? []));
		node.part("bg/body/foe/btn_attack", Button).onClick(() => {
			this.disposeSelf();
			openView(V.PRE_FIGHT_FORMATION_VIEW, row, npc, troop);
		});
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.BROKEN_FORMATION_VIEW]: BrokenFormationView;
	}
}
