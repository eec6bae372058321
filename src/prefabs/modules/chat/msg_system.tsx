/*
 * Lays out a system line as rich text on a quiet card, without portrait or name.
 */
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { RichText } from "#engine/RichText";
import { ChatItem } from "#modules/chat/ChatItem";
import { ChatMsgSystemItem } from "#modules/chat/ChatMsgSystemItem";
import { ROW_WIDTH } from "./rows";

/**
 * The text starts 14 from the left edge and wraps at 544, leaving 14 at the right too.
 */
export default (
	<ChatMsgSystemItem
		name="msg_system"
		size={[ROW_WIDTH, 46]}
		anchor={[0.5, 1]}
		with={[<Frame frame="card_quiet" />]}
	>
		<RichText
			name="text"
			anchor={[0, 1]}
			x={14 - ROW_WIDTH / 2}
			y={-8}
			fontSize={18}
			lineHeight={28}
			maxWidth={ROW_WIDTH - 28}
			color={colors.quiet}
			with={[<ChatItem />]}
		/>
	</ChatMsgSystemItem>
);
