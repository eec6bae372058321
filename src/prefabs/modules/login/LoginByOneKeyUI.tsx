/*
 * Builds the one-tap phone log-in: the device's number, a log-in button and a link to use another
 * number. labelNumber has no text here and stays blank until it is filled; the agreement row
 * stands below the board, outside it.
 */
import { LoginScene } from "#look/scenery";
import { NoteText, ValueText } from "#look/texts";
import { LoginByOneKeyView } from "#modules/login/LoginByOneKeyView";
import { SlowButton } from "#modules/login/SlowButton";
import { AgreementRow, Board, Content, LinkButton } from "./parts";

export default (
	<LoginByOneKeyView name="LoginByOneKeyUI">
		<LoginScene />
		<Content>
			<Board title="手机登录">
				<NoteText name="caption" text="本机号码" y={100} fontSize={20} />
				<ValueText name="labelNumber" fontSize={34} y={50} />
				<SlowButton
					name="btnLogin"
					text="一键登录"
					kind="gilt"
					size={[340, 64]}
					y={-50}
				/>
				<LinkButton
					name="btnOther"
					text="使用其他手机号"
					size={[200, 60]}
					y={-130}
				/>
			</Board>
			<AgreementRow />
		</Content>
	</LoginByOneKeyView>
);
