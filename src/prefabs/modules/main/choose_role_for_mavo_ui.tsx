import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { GiltButton } from "#look/buttons";
import { PopupWindow } from "#look/windows";
import { ChooseRoleForMavoView } from "#modules/main/ChooseRoleForMavoView";
import role from "./choose_role_for_mavo_item_ui";

export default (
	<ChooseRoleForMavoView name="choose_role_for_mavo_ui" _rolePrefab={role}>
		<PopupWindow title="#3309#" size={[1080, 600]}>
			<Group name="container">
				<Layout
					name="roles"
					size={[1000, 362]}
					gap={16}
					align="center"
					y={30}
				/>
				<GiltButton name="entry" text="#3307#" y={-226} />
			</Group>
		</PopupWindow>
	</ChooseRoleForMavoView>
);
