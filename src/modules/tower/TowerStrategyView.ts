/*
 * Shows won fights of other players on one floor, filtered by the country of the chosen tab. Each
 * time the panel is enabled it is cleared and the floor's guides are requested. The answer is kept
 * in `guides`, so that changing tabs only filters it again without asking the server.
 */
import { CountryFlag } from "#core/common/CountryFlag";
import { receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";

type Guide = ReceivedRecord<
	typeof P.S_2_C_TOWER_NPC_GUIDE
>["guideInfo"][number];

/** How others have passed a floor, by country. */
export class TowerStrategyView extends Component {
	/** The floor; set it before the panel is shown. */
	layerID = 0;

	/** Nothing until the server has answered. */
	private guides?: readonly Guide[];

	override onLoad(): void {
		// Passes the kept guides back in, since draw overwrites the field with its argument.
		this.tabs.onChange(() => this.draw(this.guides));
		receive(this, P.S_2_C_TOWER_NPC_GUIDE, ({ layerId, guideInfo }) => {
			// An answer for another floor, asked for before layerID was changed, is dropped.
			if (layerId === this.layerID) this.draw(guideInfo);
		});
	}

	override onEnable(): void {
		// Without an argument this forgets the guides of the last showing, so they don't stand
		// under the new floor while the answer is on its way.
		this.draw();
		send(P.C_2_S_TOWER_NPC_GUIDE, { layerId: this.layerID, npcId: 0 });
	}

	/** One for each country. */
	private get tabs(): ToggleGroup {
		return this.node.part("btn_group", ToggleGroup);
	}

	private draw(guides?: readonly Guide[]): void {
		this.guides = guides;
		// Tabs count from 0 and countries from 1, so the first tab shows country 1.
		const country = this.tabs.index + 1;
		const shown =
			guides?.filter(({ countryId }) => countryId === country) ?? [];
		this.node.part("list", DataScrollList).of(TowerGuideRow).setData(shown);
		// The empty notice needs an answer: undefined means still waiting, while an empty list
		// means that nobody from this country is there.
		this.node.need("empty").active = guides !== undefined && !shown.length;
	}
}

/** A lord's won fight, to be watched. */
export class TowerGuideRow extends ListItem<Guide> {
	override setData({ playerName, countryId, battleReport }: Guide): void {
		this.node.part("flag", CountryFlag).country = countryId;
		this.node.part("name", Label).text = playerName;
		this.node
			.part("btn_watch", Button)
			.onClick(() => app.role.battle.showBattle(battleReport));
	}
}
