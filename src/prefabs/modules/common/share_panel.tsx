/*
 * Builds a small box with one button for each chat channel that something can be shown in. Buttons
 * follow the order of `channels`, and a channel added there gets one unless `SILENT` lists it.
 */
import { ShareView } from "#core/common/ShareView";
import { ChatMsgType as Channel } from "#core/enum/ChatEnum";
import { PatinaButton } from "#look/buttons";
import { NoteText } from "#look/texts";
import { TipsBox } from "#look/tips";
import { channels } from "../chat/channels";

/** Nothing can be shown in these. */
const SILENT: readonly number[] = [Channel.CHAT_TEAM, Channel.CHAT_PRIVATE];

/**
 * The channel's number is part of the button's name.
 */
export default (
	<TipsBox name="share_panel" z={9999} size={[180, 0]} with={[<ShareView />]}>
		<NoteText text="展示到" />
		{channels
			.filter(([channel]) => !SILENT.includes(channel))
			.map(([channel, text]) => (
				<PatinaButton
					name={`channel_${channel}`}
					text={text}
					size={[140, 44]}
				/>
			))}
	</TipsBox>
);
