import { PageFrame } from "#engine/PageFrame";
import { PopupWindow } from "#look/windows";
import { ShowAgreementUI } from "#modules/login/ShowAgreementUI";

export default (
	<ShowAgreementUI name="ShowAgreementUI">
		<PopupWindow size={[1040, 640]}>
			<PageFrame name="page" size={[964, 520]} y={-24} />
		</PopupWindow>
	</ShowAgreementUI>
);
