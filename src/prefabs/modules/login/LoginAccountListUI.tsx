/*
 * Builds the screen for logging in with a saved account: a button shows the chosen account and a
 * drop-down below it holds the others. Further buttons lead to other ways of logging in. The
 * chosen account and the rows use the same AccountName part, so both have the same child names and
 * tags.
 */
import { Frame } from "#core/look/Frame";
import { RowFrame } from "#core/look/RowFrame";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { DataScrollList } from "#engine/DataScrollList";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import { Layout } from "#engine/Layout";
import { GiltButton, PatinaButton } from "#look/buttons";
import { LoginScene } from "#look/scenery";
import { NoteText } from "#look/texts";
import { LoginAccountListView } from "#modules/login/LoginAccountListView";
import { NodeAccountItem } from "#modules/login/NodeAccountItem";
import { NodeAccountList } from "#modules/login/NodeAccountList";
import {
	AccountName,
	Board,
	ContactButton,
	Content,
	SocialLogins,
} from "./parts";

/**
 * Template for one saved account. The row ends at x 168, which leaves the scroll bar, 173 to 179,
 * free beside it; the delete button spans 106 to 166.
 */
const row = (
	<NodeAccountItem size={[336, 60]}>
		<RowFrame name="ground" size={[336, 60]} />
		<AccountName />
		<Button name="btnDel" size={[60, 60]} x={136}>
			<NoteText text="删除" />
		</Button>
	</NodeAccountItem>
);

/**
 * The drop-down hangs from its top edge, 4 below the button that opens it. On the board it runs
 * from y 62 (98 - 36) down to -198, across the log-in buttons, so its input blocker is needed to
 * keep taps on the list from reaching them.
 */
export default (
	<LoginAccountListView name="LoginAccountListUI">
		<LoginScene />
		<Content>
			<Board title="选择账号">
				<GiltButton name="btnLogin" text="登录" size={[370, 64]} y={10} />
				<Layout
					direction="column"
					size={[370, 200]}
					gap={16}
					anchor={[0.5, 1]}
					y={-42}
				>
					<Layout size={[370, 56]} gap={10} align="center">
						<PatinaButton name="btnPhone" text="手机登录" size={[180, 56]} />
						<PatinaButton name="btnAccount" text="其他账号" size={[180, 56]} />
					</Layout>
					<SocialLogins />
				</Layout>
				<NodeAccountList name="nodeAccountList" y={98}>
					<Button
						name="btnOpenList"
						size={[370, 64]}
						with={[<Frame frame="edit" />]}
					>
						<AccountName />
						<NoteText text="▼" x={160} />
					</Button>
					<Group
						name="list"
						size={[370, 260]}
						anchor={[0.5, 1]}
						y={-36}
						active={false}
						with={[<Frame frame="panel" />, <InputBlocker />]}
					>
						<DataScrollList
							name="rows"
							row={row}
							gap={4}
							with={[<Align left={5} right={5} top={6} bottom={6} />]}
						>
							<Frame name="bar" frame="scroll_bar" size={[6, 40]} x={176} />
						</DataScrollList>
					</Group>
				</NodeAccountList>
			</Board>
			<ContactButton middleY={-202} />
		</Content>
	</LoginAccountListView>
);
