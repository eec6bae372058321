/*
 * Builds the shared merchant window in its default, jade-taking form.
 */
import { Merchant } from "./parts";

export default <Merchant name="meet_merchant" />;
