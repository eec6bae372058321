import { Button } from "#engine/Button";
import type { SceneNode } from "#engine/SceneNode";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";

/** The skill levels at which the server shows a general in a fight. */
const DEMO_LEVELS = [0, 100];

/** Lets the buttons "btnDemo0" and "btnDemo100" below a node ask for a demonstration. */
export function bindDemos(buttons: SceneNode, generalId: number): void {
	for (const level of DEMO_LEVELS)
		buttons
			.part(`btnDemo${level}`, Button)
			.onClick(() => send(P.C_2_S_GENERAL_BATTLE_DEMO, { generalId, level }));
}
