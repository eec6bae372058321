/*
 * Builds the window in which an account's role is chosen before entering. The card prefab goes to
 * the view as `_rolePrefab`, while `roleRow` supplies only the scene and an empty `content` strip
 * for cards.
 */
import { Layout } from "#engine/Layout";
import { GiltButton, PatinaButton } from "#look/buttons";
import { PopupWindow } from "#look/windows";
import { ChooseAccountView } from "#modules/main/ChooseAccountView";
import role from "./choose_account_role_ui";
import { roleRow } from "./roleCard";

/**
 * There is no close button, so the two buttons below are the window's own ways on.
 */
export default (
	<ChooseAccountView name="choose_account_ui" _rolePrefab={role}>
		<PopupWindow title="#3309#" size={[640, 600]} closable={false}>
			{roleRow(-0.38)}
			<Layout size={[600, 60]} gap={80} align="center" y={-226}>
				<PatinaButton name="btnDefault" text="#3308#" />
				<GiltButton name="btnEnter" text="#3307#" />
			</Layout>
		</PopupWindow>
	</ChooseAccountView>
);
