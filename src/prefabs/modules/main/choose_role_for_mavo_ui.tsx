/*
 * Builds a role chooser from the shared window and row, with its own card prefab handed to the
 * view. Unlike the account chooser it keeps the default closing behaviour and has a single button.
 */
import { Group } from "#engine/Group";
import { GiltButton } from "#look/buttons";
import { PopupWindow } from "#look/windows";
import { ChooseRoleForMavoView } from "#modules/main/ChooseRoleForMavoView";
import role from "./choose_role_for_mavo_item_ui";
import { roleRow } from "./roleCard";

export default (
	<ChooseRoleForMavoView name="choose_role_for_mavo_ui" _rolePrefab={role}>
		<PopupWindow title="#3309#" size={[640, 600]}>
			<Group name="container">
				{roleRow(0.3)}
				<GiltButton name="entry" text="#3307#" y={-226} />
			</Group>
		</PopupWindow>
	</ChooseRoleForMavoView>
);
