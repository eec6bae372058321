/*
 * Shows the cities a country holds and the prizes for them, in a pop-up that grows with its rows.
 */
import { CountryFlag } from "#core/common/CountryFlag";
import { Layout } from "#engine/Layout";
import { NoteText, PartTitle } from "#look/texts";
import { Popup } from "#look/windows";
import { NewWorldRewardPopView } from "#modules/new_world/NewWorldRewardPopView";
import { prizeRow, rows } from "./parts";

/**
 * The width and height repeat prizeRow's own size; with most left out, the list keeps its default
 * of 5 rows.
 */
export default (
	<NewWorldRewardPopView name="new_world_reward_pop_ui">
		<Popup title="城池奖励" width={780} gap={12}>
			<Layout name="held" hug="both" gap={12}>
				<CountryFlag name="flag" size={[40, 40]} />
				<PartTitle name="count" />
			</Layout>
			{rows({ row: prizeRow, width: 684, height: 80 })}
			<NoteText text="国战结束后，奖励通过信件发放" fontSize={20} />
		</Popup>
	</NewWorldRewardPopView>
);
