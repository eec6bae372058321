/*
 * Builds a role card on the shared face, with six labelled values.
 */
import { ChooseAccountRoleView } from "#modules/main/ChooseAccountRoleView";
import { CARD, RoleValue, roleFace } from "./roleCard";

const values = [
	["等级", "level"],
	["战力", "power"],
	["VIP", "vip_level"],
	["元宝", "gold"],
	["声望", "prestige"],
	["将魂", "soul"],
];

/**
 * Values go down in steps of 28, from y -16 to -156.
 */
export default (
	<ChooseAccountRoleView size={CARD}>
		{roleFace}
		{values.map(([label, name = ""], i) => (
			<RoleValue label={label} name={name} y={-16 - i * 28} />
		))}
	</ChooseAccountRoleView>
);
