import { CommonDialogView } from "#core/common/CommonDialogView";
import { Align } from "#engine/Align";
import { Group } from "#engine/Group";
import { GiltButton, PatinaButton } from "#look/buttons";
import { PopupWindow } from "#look/windows";

export default (
	<CommonDialogView name="common_dialog_ui">
		<PopupWindow title="#5197#" active={false}>
			<Group
				name="body"
				with={[<Align left={25} right={25} top={64} bottom={100} />]}
			/>
			<Group
				name="bottom"
				size={[440, 60]}
				with={[<Align bottom={28} middleX={0} />]}
			>
				<PatinaButton name="btnCancel" text="#3544#" x={120} />
				<GiltButton name="btnConfirm" text="#3543#" x={-120} />
			</Group>
		</PopupWindow>
	</CommonDialogView>
);
