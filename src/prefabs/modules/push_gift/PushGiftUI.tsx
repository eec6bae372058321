/*
 * Opens the shared gift window for the LEVEL kind of gifts.
 */
import { PUSH_GIFT_TYPE } from "#core/enum/ActivityEnum";
import { GiftWindow } from "./giftWindow";

export default <GiftWindow kind={PUSH_GIFT_TYPE.LEVEL} />;
