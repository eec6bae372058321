/*
 * Builds the window for writing a letter: recipient, optional title, text and a confirm row. The
 * recipient's length limit comes from the network protocol, while title and text have their own
 * limits of 20 and 200.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { EditField } from "#look/fields";
import { LEFT } from "#look/places";
import { NoteText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { ReplyView } from "#modules/mail/ReplyView";
import { Protocol as P } from "#network/protocol/ProtocolBase";

/**
 * Left edge of the labels. Fields are placed by their centre instead: 580 wide at x 40, they span
 * -250 to 330, so the form has equal margins on both sides.
 */
const LABEL_X = -330;
const FIELD_X = 40;

export default (
	<ReplyView name="reply_ui">
		<PopupWindow title="写信" size={[760, 568]}>
			<NoteText text="收信人" x={LABEL_X} y={170} anchor={LEFT} />
			<EditField
				name="role_name"
				size={[580, 48]}
				x={FIELD_X}
				y={170}
				maxLength={P.MAX_ACCOUNT_NAME_LEN}
				trims
				placeholder="主公名号"
			/>
			<NoteText text="标题" x={LABEL_X} y={108} anchor={LEFT} />
			<EditField
				name="title_txt"
				size={[580, 48]}
				x={FIELD_X}
				y={108}
				maxLength={20}
				placeholder="可不填"
			/>
			<NoteText text="正文" x={LABEL_X} y={50} anchor={LEFT} />
			<EditField
				name="content_txt"
				size={[580, 220]}
				x={FIELD_X}
				y={-40}
				maxLength={200}
				multiline
				placeholder="见字如面"
			/>
			<ConfirmRow name="buttons" confirmText="送出" y={-220} />
		</PopupWindow>
	</ReplyView>
);
