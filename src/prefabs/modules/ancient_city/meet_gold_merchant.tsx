/*
 * Builds the shared merchant window in its gold-taking form.
 */
import { Merchant } from "./parts";

export default <Merchant name="meet_gold_merchant" takesGold />;
