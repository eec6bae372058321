import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { GiltButton } from "#look/buttons";
import { PopupWindow } from "#look/windows";
import { ChooseRoleForMavoView } from "#modules/main/ChooseRoleForMavoView";
import role from "./choose_role_for_mavo_item_ui";

export default (
	<ChooseRoleForMavoView name="choose_role_for_mavo_ui" _rolePrefab={role}>
		<PopupWindow title="#3309#" size={[1040, 568]}>
			<Group name="container">
				<Layout name="roles" size={[960, 320]} gap={18} align="center" y={26} />
				<GiltButton name="entry" text="#3307#" y={-210} />
			</Group>
		</PopupWindow>
	</ChooseRoleForMavoView>
);
