/*
 * Asks for confirmation of a reset and shows the goods it refunds.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Layout } from "#engine/Layout";
import { NamedGoods } from "#look/goods";
import { BodyText, NoteText } from "#look/texts";
import { Popup } from "#look/windows";
import { CommandResetRewardPopView } from "#modules/command/troops/CommandResetRewardPopView";

/**
 * The six refund cells carry no names, so they can be told apart only by their order within the
 * layout; a refund of more kinds needs more cells here.
 */
export default (
	<CommandResetRewardPopView name="CommandResetRewardPopUI">
		<Popup title="#1231#" width={760}>
			<BodyText name="question" />
			<Layout name="refund" hug="both" gap={26} padding={[0, 0, 0, 32]}>
				{Array.from({ length: 6 }, () => (
					<NamedGoods room={106} />
				))}
			</Layout>
			<NoteText text="重置后，所有精锐进入重置冷却。" fontSize={20} />
			<ConfirmRow name="buttons" danger />
		</Popup>
	</CommandResetRewardPopView>
);
