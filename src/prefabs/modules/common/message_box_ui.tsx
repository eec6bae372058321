import { MessageBoxView } from "#core/common/MessageBoxView";
import { colors } from "#core/look/colors";
import { Align } from "#engine/Align";
import type { Children } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { GiltButton, PatinaButton } from "#look/buttons";
import { CheckBox } from "#look/fields";
import { PopupWindow } from "#look/windows";

const WIDTH = 640;
const TEXT_WIDTH = 540;

/** The frame of all message boxes; what is given stands below the text. */
export const messageBox = (more?: Children) => (
	<PopupWindow title="#5197#" size={[WIDTH, 460]} closable={false}>
		<Layout
			name="layout"
			size={[TEXT_WIDTH, 60]}
			direction="column"
			hug="height"
			gap={14}
			with={[<Align middleX={0} middleY={24} />]}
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
		<CheckBox
			name="tip_toggle"
			text="#2814#"
			size={[126, 36]}
			with={[<Align bottom={112} middleX={0} />]}
		/>
		<PatinaButton
			name="btnCancel"
			text="#9#"
			x={-140}
			with={[<Align bottom={28} />]}
		/>
		<GiltButton
			name="btnConfirm"
			text="#8#"
			x={140}
			with={[<Align bottom={28} />]}
		/>
	</PopupWindow>
);

export default (
	<MessageBoxView name="message_box_ui">{messageBox()}</MessageBoxView>
);
