import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { NoteText, ValueText } from "#look/texts";
import { PopupWindow, Well } from "#look/windows";
import { PreviewRoleInfo } from "#modules/mail/PreviewRoleInfo";

const WIDTH = 350;

const rows = [
	["name", "名号"],
	["lvl", "等级"],
	["official", "官职"],
	["crops", "军团"],
	["area", "所在"],
] as const;

export default (
	<PreviewRoleInfo name="role_info">
		<PopupWindow title="主公名片" size={[680, 430]}>
			<GeneralPortrait name="head" size={[222, 296]} x={-191} y={-28} />
			{rows.map(([name, title], i) => (
				<Well name={name} size={[WIDTH, 52]} x={127} y={94 - i * 61}>
					<NoteText
						text={title}
						fontSize={20}
						anchor={[0, 0.5]}
						x={14 - WIDTH / 2}
					/>
					<ValueText
						name="value"
						room={WIDTH - 90}
						anchor={[1, 0.5]}
						x={WIDTH / 2 - 14}
					/>
				</Well>
			))}
		</PopupWindow>
	</PreviewRoleInfo>
);
