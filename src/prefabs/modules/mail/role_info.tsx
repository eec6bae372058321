/*
 * Builds a player's card, with a portrait beside a column of facts.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { SunkFact } from "#look/facts";
import { PopupWindow } from "#look/windows";
import { PreviewRoleInfo } from "#modules/mail/PreviewRoleInfo";

/**
 * Each pair gives the node's name, then its caption; the order is the order from top to bottom.
 */
const rows = [
	["name", "名号"],
	["lvl", "等级"],
	["official", "官职"],
	["crops", "军团"],
	["area", "所在"],
] as const;

/**
 * Five facts 52 high and 61 apart run from y 120 to -176, exactly the span of the portrait;
 * another row would break this.
 */
export default (
	<PreviewRoleInfo name="role_info">
		<PopupWindow title="主公名片" size={[680, 430]}>
			<GeneralPortrait name="head" size={[222, 296]} x={-191} y={-28} />
			{rows.map(([name, title], i) => (
				<SunkFact
					name={name}
					title={title}
					size={[350, 52]}
					x={127}
					y={94 - i * 61}
				/>
			))}
		</PopupWindow>
	</PreviewRoleInfo>
);
