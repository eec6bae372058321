/*
 * Draws one area with its land, icon, name, state and date, and decides what a tap on it does.
 * `init` fixes the battle, draws once, then listens for sign-up lists and asks for its own. A tap
 * hands the battle to the parent once `hasBegun` is true; before that it gives one of two
 * warnings, depending on whether the player is among those signed up.
 */
import type { GuildBattle } from "#cache/CorpBattle";
import { MavoPath } from "#config/MavoPath";
import { SeasonEnum } from "#core/enum/BuildEnum";
import { CORP_BATTLE_TYPE_ENUM } from "#core/enum/GameEnum";
import { receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { calendar } from "#framework/calendar";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";
import { areaOf, askSignedUp } from "./battles";

const PICTURES = `${MavoPath.UI}corp_battle/`;
const ICONS: Readonly<Record<number, string>> = {
	[CORP_BATTLE_TYPE_ENUM.CITY]: "GN_28",
	[CORP_BATTLE_TYPE_ENUM.FARM]: "GN_02",
	[CORP_BATTLE_TYPE_ENUM.MINE]: "GN_29",
};
const LANDS: Readonly<Record<number, string>> = {
	[CORP_BATTLE_TYPE_ENUM.CITY]: "images/battle_bg/zc226",
	[CORP_BATTLE_TYPE_ENUM.FARM]: "images/battle_bg/zc121",
	[CORP_BATTLE_TYPE_ENUM.MINE]: "images/MapBg/zc331",
};
/** The areas whose names are the pictures from "f256" on. */
const NAMED = [11, 21, 12, 13, 22, 20, 31, 27, 29, 33, 32, 30];
/**
 * The position in `NAMED` is added to this, so the order there matters: area 12 stands at index 2
 * and gets "f258".
 */
const FIRST_NAME = 256;
const Status = { SIGN_IN: "d1498", NOT_OPEN: "d1499", FIGHTING: "d1450" };
/** Hours of an autumn day. */
const SIGN_IN_ENDS = 16;
const FIGHT_HOUR = 20;

/**
 * Outside autumn the hour does not count and signing in is shown. In autumn, 15:59 still shows it,
 * 16 to 19 shows not open, 20:00 to 20:59 fighting, and from 21 not open again.
 */
function statusNow(): string {
	const hour = clock.serverDate.getHours();
	if (calendar.season !== SeasonEnum.AUTUMN || hour < SIGN_IN_ENDS)
		return Status.SIGN_IN;
	return hour === FIGHT_HOUR ? Status.FIGHTING : Status.NOT_OPEN;
}

function hasBegun({ year, season, hour, minute }: GuildBattle): boolean {
	// The season has to match even in a later year, so a battle counts as begun only during its
	// own season.
	if (calendar.season !== season) return false;
	if (calendar.year !== year) return calendar.year > year;
	const { serverDate } = clock;
	// Compared in minutes of the day: a battle at 20:30 begins at 1230, so 20:29 is too early and
	// 20:30 is not.
	return (
		serverDate.getHours() * 60 + serverDate.getMinutes() >= hour * 60 + minute
	);
}

interface BattleScreen {
	onBattleSelected(battle: GuildBattle, areaId: number): void;
}

/** An area that guilds fight for; a tap enters its battle once that has begun. */
export class CorpCityItemView extends Component {
	private battle!: GuildBattle;
	private hasSignedUp = false;

	init(areaId: number, battle: GuildBattle, parent: BattleScreen): void {
		this.battle = battle;
		this.draw(areaId);
		this.node.ensure(Button).onClick(() => {
			if (hasBegun(this.battle)) parent.onBattleSelected(this.battle, areaId);
			else
				warn(
					this.hasSignedUp
						? lang("dialog.pvp.text5")
						: lang("corp.battle.text2"),
				);
		});
		receive(
			this,
			P.S_2_C_LOAD_MEMBER_INFO_FROM_MUTI_BATTLE,
			({ world_area_id, player_info }) => {
				// Lists for other areas arrive here too and are passed over by id. Once true it
				// stays true, so a later list cannot undo it.
				this.hasSignedUp ||=
					world_area_id === areaId &&
					player_info.some(({ acc_id }) => acc_id === app.role.accId);
			},
		);
		// Asked last, when the handler for the answer is already in place.
		askSignedUp(battle);
	}

	private draw(areaId: number): void {
		const { node } = this;
		const { year, season, hour, minute } = this.battle;
		// An unknown area gives NaN, which matches no key, so the land and the icon get empty
		// paths instead of an error.
		const type = Math.trunc(Number(areaOf(areaId)?.type));
		const icon = ICONS[type];
		const named = NAMED.indexOf(areaId);
		// Pads the minutes alone: 9 and 5 become "9:05".
		const time = `${hour}:${String(minute).padStart(2, "0")}`;
		node.part("canvas/picture", Sprite).path = LANDS[type] ?? "";
		node.part("icon", Sprite).path = icon ? PICTURES + icon : "";
		node.part("name", Sprite).path =
			named < 0 ? "" : `${PICTURES}f${FIRST_NAME + named}`;
		node.part("state", Sprite).path = PICTURES + statusNow();
		node.part("title", Label).text = lang(
			"corp.battle.text1",
			year,
			time,
			lang(`season${season}`),
		);
	}
}
