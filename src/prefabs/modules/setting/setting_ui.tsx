/*
 * Builds the settings window: a column for group buttons on the left, the server and account
 * buttons under it, and a frame for a panel on the right. The group button and the four panels are
 * handed to SettingView as props rather than placed as children, so the column and the frame are
 * empty here.
 */
import { RowFrame } from "#core/look/RowFrame";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { PatinaButton } from "#look/buttons";
import { LEFT } from "#look/places";
import { ListText, NoteText } from "#look/texts";
import { Panel, PopupWindow } from "#look/windows";
import { SettingGroupView } from "#modules/setting/SettingGroupView";
import { SettingView } from "#modules/setting/SettingView";
import account from "./account_panel";
import audio from "./audio_panel";
import consume from "./consume_panel";
import other from "./other_panel";

const GROUP = [200, 64] as const;
/**
 * The licence asks for credit and a note of changes, so this line has to stay readable in the
 * window.
 */
const ICONS =
	"Icons: Game Icons by Lorc, Delapouite and contributors, github.com/game-icons/icons, CC BY 3.0, recoloured.";

const groupButton = (
	<SettingGroupView size={GROUP} with={[<Button />]}>
		<RowFrame name="ground" size={GROUP} />
		<ListText name="name" fontSize={22} />
	</SettingGroupView>
);

/**
 * The panel frame is 740 by 440, the size each of the four panels declares; change them together.
 */
export default (
	<SettingView
		name="setting_ui"
		_groupButton={groupButton}
		_panels={[account, audio, consume, other]}
	>
		<PopupWindow title="设置" size={[1040, 640]}>
			<Layout
				name="groups"
				direction="column"
				gap={8}
				size={[GROUP[0], 440]}
				x={-382}
				y={-10}
			/>
			<Group name="ways" x={-382} y={-168}>
				<PatinaButton name="btn_server" text="换区" size={[200, 56]} y={34} />
				<PatinaButton
					name="btn_account"
					text="切换账号"
					size={[200, 56]}
					y={-34}
				/>
			</Group>
			<Panel name="panel" size={[740, 440]} x={112} y={-10} />
			<NoteText text={ICONS} fontSize={17} y={-262} />
			<NoteText name="version" fontSize={17} x={-482} y={258} anchor={LEFT} />
		</PopupWindow>
	</SettingView>
);
