/*
 * Shows the shared contest screen set up for the challenge cup.
 */
import { ChallengeTypeEnum } from "#core/enum/ChallengeEnum";
import { ChallengeScreen } from "./screen";

export default <ChallengeScreen type={ChallengeTypeEnum.CHALLENGE_CUP} />;
