import { armyOf } from "../features/generals/army";
import type { Player } from "../players";
import type { Army } from "./Army";
import { fairArmy } from "./foes";

/** A role fights with its own formation, a rival with a fair army of its generals. */
export const playerArmy = (player: Player): Army =>
	player.role ? armyOf(player.role) : fairArmy(player);
