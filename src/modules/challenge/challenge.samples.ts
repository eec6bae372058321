/*
 * Opens the challenge view at four stages of the cup: each sample makes the cup the current
 * contest, skips phases until the role's own record shows the wanted stage, and only then opens
 * the view.
 */
import {
	ChallengeTypeEnum,
	ChallengeTopTypeEnum as Stage,
} from "#core/enum/ChallengeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { type Samples, skipPhases } from "#core/view/samples";
import { app } from "#framework/app";
import { openView } from "#utils/ui";

const cupIn = (stage: number) => async () => {
	const { challenge } = app.role;
	challenge.currentChallengeType = ChallengeTypeEnum.CHALLENGE_CUP;
	await skipPhases("CUP", () => challenge.challengeCCType === stage);
	openView(V.CHALLENGE_VIEW);
};

export default {
	"CHALLENGE_VIEW.last16": cupIn(Stage.TOP_16),
	"CHALLENGE_VIEW.bets": cupIn(Stage.TOP_8),
	"CHALLENGE_VIEW.champion": cupIn(Stage.TOP_1),
	"CHALLENGE_VIEW.closed": cupIn(Stage.NONE),
} satisfies Samples;
