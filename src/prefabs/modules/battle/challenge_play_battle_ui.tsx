/*
 * Puts ChallengePlayBattle on a bare root node without children or settings.
 */
import { ChallengePlayBattle } from "#modules/battle/ChallengePlayBattle";

export default <ChallengePlayBattle name="challenge_play_battle_ui" />;
