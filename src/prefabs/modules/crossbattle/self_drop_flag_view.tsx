import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { GiltButton } from "#look/buttons";
import { NoteText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Popup } from "#look/windows";
import { SelfDropFlagView } from "#modules/crossbattle/SelfDropFlagView";
import flag from "./drop_flag_item";

export default (
	<SelfDropFlagView name="self_drop_flag_view" flag={flag}>
		<Popup title="战旗缴获">
			<NoteText text="此战缴获的战旗已收入行囊" fontSize={20} />
			<Layout name="drops" hug="both" gap={20} active={false} />
			<Group name="no_drop" size={[564, 150]} active={false}>
				<EmptyState text="此战未缴获战旗" />
			</Group>
			<GiltButton name="ok" text="#8#" />
		</Popup>
	</SelfDropFlagView>
);
