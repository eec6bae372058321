import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import type { EditBox } from "#engine/EditBox";
import { Group } from "#engine/Group";
import type { Fields, NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { Toggle } from "#engine/Toggle";
import { EditField } from "#look/fields";
import { ListText, SceneText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { NodeAgreement } from "#modules/login/NodeAgreement";

/** What stands in front of the scene. */
export const Content = ({ children }: NodeProps) => (
	<Group
		name="container"
		with={[<Align left={0} right={0} top={0} bottom={0} />]}
	>
		{children}
	</Group>
);

/** The lacquer board at the right of a log-in screen; the game's name stands at its left. */
export const Board = ({
	title,
	size = [436, 470],
	children,
}: NodeProps & { title: string }) => (
	<Group name="board" size={size} with={[<Align right={40} middleY={70} />]}>
		<PopupWindow title={title} size={size} closable={false}>
			{children}
		</PopupWindow>
	</Group>
);

/** A field as wide as the board. */
export const BoardField = (props: NodeProps & Fields<EditBox>) => (
	<EditField size={[360, 52]} {...props} />
);

/** One of the tabs on a board. */
export const BoardTab = ({
	text,
	...props
}: NodeProps & { text: string; isOn?: boolean }) => (
	<Toggle size={[116, 46]} {...props}>
		<Group name="off">
			<Frame frame="tab_closed" size={[116, 46]} />
			<ListText text={text} color="#ab977a" />
		</Group>
		<Group name="on">
			<Frame frame="tab_open" size={[116, 46]} />
			<ListText text={text} color="#ffffcc" />
		</Group>
	</Toggle>
);

/** A text on the painting that can be tapped. */
export const TextButton = ({
	text,
	size = [110, 44],
	...props
}: NodeProps & { text: string }) => (
	<Button size={size} {...props}>
		<SceneText name="text" text={text} />
	</Button>
);

/** Below the board: the box to tick, and the texts to read. */
export const AgreementRow = (props: NodeProps) => (
	<NodeAgreement
		name="layout3"
		size={[436, 44]}
		{...props}
		with={[<Align right={40} middleY={-202} />]}
	>
		<Layout name="row" size={[10, 44]} hug="width">
			<Toggle name="toggle_choose" size={[156, 44]}>
				<Frame name="off" frame="check" x={-62} />
				<Frame name="on" frame="check_on" x={-62} />
				<SceneText text="已阅读并同意" anchor={[0, 0.5]} x={-40} />
			</Toggle>
			<TextButton
				name="button_agreement"
				text="《用户协议》"
				size={[122, 44]}
			/>
			<SceneText text="与" />
			<TextButton
				name="button_privacy"
				text="《隐私协议》"
				size={[122, 44]}
			/>
		</Layout>
	</NodeAgreement>
);
