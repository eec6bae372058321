/*
 * Shows a tip of one rich text, wrapped at tipsWidth, without the goods head.
 */
import { RichText } from "#engine/RichText";
import { TipsBox, tipsWidth } from "#look/tips";
import { TextTipsItem } from "#modules/tips/TextTipsItem";

export default (
	<TipsBox with={[<TextTipsItem />]}>
		<RichText name="des" fontSize={20} maxWidth={tipsWidth} />
	</TipsBox>
);
