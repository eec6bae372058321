/*
 * Lays out a dialog shell with an empty body above a confirm row. The window starts hidden.
 */
import { CommonDialogView } from "#core/common/CommonDialogView";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Align } from "#engine/Align";
import { Group } from "#engine/Group";
import { PopupWindow } from "#look/windows";

/**
 * The buttons reach up to 28 + 60 = 88 from the bottom, so the body's margin of 100 leaves 12
 * between them.
 */
export default (
	<CommonDialogView name="common_dialog_ui">
		<PopupWindow title="#5197#" active={false}>
			<Group
				name="body"
				with={[<Align left={25} right={25} top={64} bottom={100} />]}
			/>
			<ConfirmRow
				name="bottom"
				size={[440, 60]}
				confirmText="#3543#"
				cancelText="#3544#"
				with={[<Align bottom={28} middleX={0} />]}
			/>
		</PopupWindow>
	</CommonDialogView>
);
