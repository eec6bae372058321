/*
 * Builds the customer service dialog from a short table of titles and values taken partly from the
 * settings.
 */
import { settings } from "#config/settings";
import { Group } from "#engine/Group";
import { GiltButton } from "#look/buttons";
import { LEFT } from "#look/places";
import { BodyText, NoteText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { LoginHelpView } from "#modules/login/LoginHelpView";

/**
 * An empty support setting is replaced by a hint where to look. Support hours have no such
 * fallback: when empty, their line is hidden. They stand last, so hiding them leaves no hole
 * between lines.
 */
const lines = [
	["联系方式", settings.support || "见登录页右上角的“公告”"],
	["来信请附", "账号、区服与出错的时间"],
	["服务时间", settings.supportHours],
];

/**
 * Lines are 48 apart, at y 74, 26 and -22, and are named line1 to line3.
 */
export default (
	<LoginHelpView name="LoginHelpUI">
		<PopupWindow title="联系客服" size={[640, 400]} closable={false}>
			<Group name="container">
				{lines.map(([title, value], i) => (
					<Group name={`line${i + 1}`} y={74 - i * 48} active={!!value}>
						<NoteText
							name="title"
							text={title}
							fontSize={20}
							anchor={LEFT}
							x={-230}
						/>
						<BodyText
							name="value"
							text={value}
							anchor={LEFT}
							x={-110}
							size={[390, 0]}
							overflow="grow"
							lineHeight={24}
						/>
					</Group>
				))}
				<GiltButton name="btnOK" text="#8#" y={-128} />
			</Group>
		</PopupWindow>
	</LoginHelpView>
);
