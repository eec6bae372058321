import { ShareView } from "#core/common/ShareView";
import { PatinaButton } from "#look/buttons";
import { NoteText } from "#look/texts";
import { TipsBox } from "#look/tips";

/** Channels by their numbers: those of the old world, then those of the season map. */
const CHANNELS = [
	[1, "#2013#"],
	[2, "#2014#"],
	[3, "#2015#"],
	[4, "#2016#"],
	[13, "天下"],
	[14, "邦国"],
	[15, "#2015#"],
] as const;

export default (
	<TipsBox name="share_panel" z={9999} size={[180, 0]} with={[<ShareView />]}>
		<NoteText text="展示到" />
		{CHANNELS.map(([channel, text]) => (
			<PatinaButton name={`channel_${channel}`} text={text} size={[140, 44]} />
		))}
	</TipsBox>
);
