/*
 * Builds the frame that message boxes share, and the plain box from it. Callers of `messageBox`
 * can put nodes between the main text and the quiet tips, and wrap the result in their own view.
 */
import { MessageBoxView } from "#core/common/MessageBoxView";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { colors } from "#core/look/colors";
import type { Children } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { CheckBox } from "#look/fields";
import { Popup } from "#look/windows";

/**
 * Both texts wrap at the full width of their column, so their centred lines share one middle. The
 * row of goods in `message_box_with_items_ui` is as wide, with a number of its own.
 */
const TEXT_WIDTH = 540;

/** The frame of all message boxes; what is given stands below the text. */
export const messageBox = (more?: Children) => (
	<Popup title="#5197#" closable={false} gap={20}>
		<Layout
			name="layout"
			size={[TEXT_WIDTH, 60]}
			direction="column"
			hug="height"
			padding={[0, 14, 0, 14]}
			gap={14}
		>
			<RichText
				name="content"
				fontSize={24}
				maxWidth={TEXT_WIDTH}
				align="center"
			/>
			{more}
			<RichText
				name="tips"
				fontSize={20}
				color={colors.quiet}
				maxWidth={TEXT_WIDTH}
				align="center"
			/>
		</Layout>
		<CheckBox name="tip_toggle" text="#2814#" size={[126, 36]} />
		<ConfirmRow name="buttons" />
	</Popup>
);

/**
 * Without an argument nothing stands between the content and the tips.
 */
export default (
	<MessageBoxView name="message_box_ui">{messageBox()}</MessageBoxView>
);
