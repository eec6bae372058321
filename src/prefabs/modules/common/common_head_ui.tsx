/*
 * Offers the shared head bar, with its default props, as a prefab of its own.
 */
import { HeadBar } from "#look/headBar";

export default <HeadBar />;
