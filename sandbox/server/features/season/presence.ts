import { Feature } from "../../Feature";
import type { Game } from "../../Game";
import type { Answer } from "../../Reply";
import type { Role } from "../../Role";

/** Which of the two worlds a role lives in. */
export const presence = new Feature("season presence", {
	fresh: () => ({ isOnMap: false }),
});

export const isOnMap = (role: Role): boolean => presence.of(role).isOnMap;

/** Those who play on the season map at the moment. */
export const onMap = (game: Game): Role[] => game.players.filter(isOnMap);

export function sendToMap(game: Game, answer: Answer): void {
	for (const role of onMap(game)) role.sendAll(answer);
}
