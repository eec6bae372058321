/*
 * Builds a window that shows an agreement as an embedded page, inset by 8 on each side of its
 * well.
 */
import { PageFrame } from "#engine/PageFrame";
import { PopupWindow, Well } from "#look/windows";
import { ShowAgreementUI } from "#modules/login/ShowAgreementUI";

export default (
	<ShowAgreementUI name="ShowAgreementUI">
		<PopupWindow size={[1040, 640]}>
			<Well size={[972, 528]} y={-24} />
			<PageFrame name="page" size={[956, 512]} y={-24} />
		</PopupWindow>
	</ShowAgreementUI>
);
