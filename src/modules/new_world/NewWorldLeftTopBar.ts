/*
 * Shows the lord and his standing in the war, and offers ways to the related views. `start` wires
 * the buttons, then draws the two halves: `drawLord` for what is drawn once, and `draw` for what
 * any of the listed events may change. The switch for auto-fight shares its tap rule through
 * `switchAutoFight`, and `draw` sets it again from the cache.
 */
import { CountryFlag } from "#core/common/CountryFlag";
import { EventEnum } from "#core/enum/EventEnum";
import { NewWorldAutoFightEnum } from "#core/enum/NewWorldEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { Sprite } from "#engine/Sprite";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { Formula } from "#rules/Formula";
import { FULL_LIFE } from "#rules/seasonRules";
import { lang } from "#static_data/lang";
import { openView, shownView, warn } from "#utils/ui";
import { cityName } from "./places";

/** The ring of experience is the last two fifths of a circle. */
const EMPTY_RING = 0.6;

/** After these the role's standing in the war may be another. */
export const WAR_STANDING = [
	EventEnum.NEW_WORLD_MOVE_STATUS,
	EventEnum.NEW_WORLD_DEFENSE_RETURN,
	EventEnum.NEW_WORLD_ATTACK_RETURN,
	EventEnum.NEW_WORLD_ATTACK_WALL,
	EventEnum.NEW_WORLD_AUTO_FIGHT_STATE,
] as const;

/**
 * Does nothing when the map isn't shown, as there is no view to move.
 */
const centreOn = (cityId: number) =>
	shownView(V.NEW_WORLD_VIEW)?.moveToCity(cityId);

/** What a tap on a switch for auto-fight does; the switch shows the state that holds until the player has answered. */
export function switchAutoFight(
	toggle: Toggle,
	mode: NewWorldAutoFightEnum,
): void {
	const {
		newWorld: { autoFight },
		legion,
	} = app.role;
	// Undoes the flip of the tap before any order goes out. If the order takes effect, a later
	// `draw` shows the new state; if it is refused, the switch is already right.
	toggle.isOn = autoFight.isOn;
	// Switching off asks for nothing, but switching on needs a legion; without one the player gets
	// only a warning.
	if (autoFight.isOn) autoFight.cancelAutoMask();
	else if (legion.isInLegion) autoFight.switchOn(mode);
	else warn(lang("bug.other25"));
}

/** The lord during the country war: score, city, life, auto-fight and his country's buff. */
export class NewWorldLeftTopBar extends Component {
	override start(): void {
		const { node } = this;
		node.part("playerIcon", Button).onClick(() => openView(V.ROLE_ATTR_VIEW));
		node
			.part("checkBtn", Button)
			.onClick(() => openView(V.NEW_WORLD_RANK_REWARD_VIEW));
		node
			.part("nizhanNode", Button)
			.onClick(() => openView(V.NEW_WORLD_NIZHAN_POP_UI));
		node
			.part("goBtn", Button)
			.onClick(() => centreOn(app.role.newWorld.curCityId));
		node
			.part("cropNode0/gatherBtn", Button)
			.onClick(() => centreOn(app.role.newWorld.assembleCityId));
		node
			.part("tog", Toggle)
			.onToggle((toggle) =>
				switchAutoFight(toggle, NewWorldAutoFightEnum.NEW_WORLD),
			);
		for (const event of [
			...WAR_STANDING,
			EventEnum.NEW_WORLD_SET_ASSEMBLE,
			EventEnum.NEW_WORLD_UPDATE_COUNTRY_SCORE_ICON,
			EventEnum.NEW_WORLD_COUNTRY_WAR_STATUS,
		] as const)
			listen(this, event, () => this.draw());
		// Not tied to any event, so name, level and experience stay as they were at the start;
		// only `draw` runs again.
		this.drawLord();
		this.draw();
	}

	private drawLord(): void {
		const { node } = this;
		const { accName, countryId, master } = app.role;
		// The share of the level, rounded to hundredths: 333 of 1000 gives 0.33.
		const part =
			Math.round((100 * master.exp) / Formula.getMasterTotalExp(master.level)) /
			100;
		node.part("nameLb", Label).text = accName;
		node.part("levelLb", Label).text =
			`${lang("playerinfo.accname")}:${master.level}`;
		node.part("playerIcon/icon", Sprite).path =
			Formula.generalIcon(master.imgType, master.imgId) ?? "";
		// Maps the share onto the visible part of the circle: 0 gives 0.6, 0.5 gives 0.8 and 1
		// gives the full 1.
		node.part("playerIcon/exp_bar", Sprite).fill =
			EMPTY_RING + (1 - EMPTY_RING) * part;
		node.part("countrySp", CountryFlag).country = countryId;
	}

	private draw(): void {
		const { node } = this;
		const { newWorld, countryId } = app.role;
		const { assembleCityId, isWarFighting, scores } = newWorld;
		// Outside the fighting the buff counts as 0, which hides its button below whatever the
		// scores say.
		const buff = isWarFighting ? scores.buffOf(countryId) : 0;
		node.part("scoreLb", Label).text = newWorld.curIntegral;
		node.part("cityLb", Label).text = cityName(newWorld.curCityId);
		node.part("pg", ProgressBar).show(newWorld.curlife, FULL_LIFE);
		node.part("tog", Toggle).isOn = newWorld.autoFight.isOn;
		// City 0 means that no gathering place is set. Just one of the two nodes shows, so the
		// name written next is out of sight when there is no such city.
		node.need("cropNode0").active = assembleCityId !== 0;
		node.need("cropNode1").active = assembleCityId === 0;
		node.part("cropNode0/name", Label).text = cityName(assembleCityId);
		node.need("nizhanNode").active = buff > 0;
		// An id without a row in the table leaves the label empty, while the button still shows.
		if (buff)
			node.part("nizhanNode/lb", Label).text =
				app.staticData.redlandCityBuff.getBuffById(buff)?.name ?? "";
	}
}
