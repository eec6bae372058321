import { ChallengeTopTypeEnum as Stage } from "#core/enum/ChallengeEnum";
import { lang } from "#static_data/lang";

/** From `TOP_64` on: a stage as a title, and as a player's best result. */
const TEXTS = [
	["challenge.new.text5", "dialog.challenge.text11"],
	["challenge.new.text7", "dialog.challenge.text10"],
	["challenge.new.text8", "dialog.challenge.text9"],
	["challenge.new.text9", "dialog.challenge.text8"],
	["challenge.new.text10", "dialog.challenge.text5"],
	["challenge.new.text11", "dialog.challenge.text7"],
	["challenge.new.text11", "dialog.challenge.text6"],
] as const;

export const stageTitle = (stage: number): string =>
	lang(TEXTS[stage - Stage.TOP_64]?.[0] ?? "challenge.new.text4");

/** Empty for what is no stage. */
export function bestStageText(stage: number): string {
	const key = TEXTS[stage - Stage.TOP_64]?.[1];
	return key ? lang(key) : "";
}
