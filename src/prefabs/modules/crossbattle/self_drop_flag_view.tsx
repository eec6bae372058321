/*
 * Tells the player after a battle which flags were won, or that there were none.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { NoteText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Popup } from "#look/windows";
import { SelfDropFlagView } from "#modules/crossbattle/SelfDropFlagView";
import flag from "./drop_flag_item";

/**
 * Both outcomes start hidden inside a group of fixed size, so the popup keeps its height whichever
 * is shown. The template passed on is the flag with its owner.
 */
export default (
	<SelfDropFlagView name="self_drop_flag_view" flag={flag}>
		<Popup title="战旗缴获">
			<Group name="spoils" size={[564, 216]}>
				<Group name="gained" active={false}>
					<NoteText text="此战缴获的战旗已收入行囊" fontSize={20} y={92} />
					<Layout name="drops" hug="both" gap={20} y={-20} />
				</Group>
				<EmptyState name="no_drop" text="此战未缴获战旗" active={false} />
			</Group>
			<ConfirmRow name="buttons" single />
		</Popup>
	</SelfDropFlagView>
);
