import { ChooseAccountRoleView } from "#modules/main/ChooseAccountRoleView";
import { RoleValue, roleFace } from "./roleCard";

const values = [
	["等级", "level"],
	["战力", "power"],
	["VIP", "vip_level"],
	["元宝", "gold"],
	["威望", "prestige"],
	["兵魂", "soul"],
];

export default (
	<ChooseAccountRoleView size={[220, 320]}>
		{roleFace}
		{values.map(([label, name = ""], i) => (
			<RoleValue label={label} name={name} y={-30 - i * 23} />
		))}
	</ChooseAccountRoleView>
);
