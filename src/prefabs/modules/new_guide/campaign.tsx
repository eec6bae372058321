import { GuideCampaignPanel } from "#modules/new_guide/GuideCampaignPanel";
import { Highlight } from "#modules/new_guide/Highlight";
import { Light, Speech, TapGround } from "./parts";

/** The adviser explains the battle that stands still behind him. */
export const BattleTalk = ({ name, text }: { name: string; text: string }) => (
	<GuideCampaignPanel name={name} text={text}>
		<TapGround opacity={110} />
		<Light with={[<Highlight />]} />
		<Speech name="talkBg" y={-230} />
	</GuideCampaignPanel>
);
