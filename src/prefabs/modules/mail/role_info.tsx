import { Frame } from "#core/look/Frame";
import { Group } from "#engine/Group";
import { Sprite } from "#engine/Sprite";
import { NoteText, ValueText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { PreviewRoleInfo } from "#modules/mail/PreviewRoleInfo";

const rows = [
	["name", "名号"],
	["lvl", "等级"],
	["official", "官职"],
	["crops", "军团"],
	["area", "所在"],
] as const;

export default (
	<PreviewRoleInfo name="role_info">
		<PopupWindow title="主公名片" size={[640, 400]}>
			<Sprite name="head" size={[170, 210]} x={-190} y={-30} />
			<Frame frame="cell_rim_4" size={[180, 220]} x={-190} y={-30} />
			{rows.map(([name, title], i) => (
				<Group name={name} x={-60} y={60 - i * 44}>
					<NoteText text={title} fontSize={20} anchor={[0, 0.5]} />
					<ValueText name="value" x={70} anchor={[0, 0.5]} />
				</Group>
			))}
		</PopupWindow>
	</PreviewRoleInfo>
);
