/*
 * Builds one role card: the shared face above, then three label and value rows at y -30, -70 and
 * -110.
 */
import { ChooseRoleForMavoItemView } from "#modules/main/ChooseRoleForMavoItemView";
import { CARD, RoleValue, roleFace } from "./roleCard";

export default (
	<ChooseRoleForMavoItemView size={CARD}>
		{roleFace}
		{["level", "vip", "power"].map((name, i) => (
			<RoleValue labelName={name} name={`${name}2`} y={-30 - i * 40} />
		))}
	</ChooseRoleForMavoItemView>
);
