import { ChooseRoleForMavoItemView } from "#modules/main/ChooseRoleForMavoItemView";
import { RoleValue, roleFace } from "./roleCard";

export default (
	<ChooseRoleForMavoItemView size={[220, 320]}>
		{roleFace}
		{["level", "vip", "power"].map((name, i) => (
			<RoleValue labelName={name} name={`${name}2`} y={-50 - i * 34} />
		))}
	</ChooseRoleForMavoItemView>
);
