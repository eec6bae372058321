import { CropsStateEnum } from "#core/enum/CropsEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { NumberPicker } from "#core/look/NumberPicker";
import { listen } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { Toggle } from "#engine/Toggle";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { foldLimits } from "#rules/raidRules";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";

/** Places among the limits; the first one takes in everybody. */
const COUNTRY = 1;
const CORPS = 2;

/** Whom a new team takes in. */
export class CreateTeamNoTeamItem extends Component {
	/** The raid for which the player chooses. */
	private raid = 0;

	override onLoad(): void {
		listen(this, EventEnum.CROSSBATTLE_UPDATE_TEAMLIST, () => this.draw());
		this.draw();
	}

	/** The limits in one number; nothing when they can't be. */
	calLimit(): number | undefined {
		const { node } = this;
		const choice = node.part("team_limit", ToggleGroup).index;
		const { cropsState } = app.role.crops;
		if (choice === CORPS && cropsState !== CropsStateEnum.CROPS) {
			warn(lang("milleniumprison.error1"));
			return undefined;
		}
		return foldLimits({
			level: node.part("level_limit", NumberPicker).value,
			isCountry: choice === COUNTRY,
			isCorps: choice === CORPS,
			isServer: node.part("same_server", Toggle).isOn,
		});
	}

	private draw(): void {
		const { battleID } = app.role.crossBattle;
		const row = app.staticData.raidCfgJson.findItem(battleID);
		// The list also changes while the player chooses.
		if (!row || battleID === this.raid) return;
		this.raid = battleID;
		this.node
			.part("level_limit", NumberPicker)
			.setBounds(row.need_level, app.role.level).value = row.need_level;
	}
}
