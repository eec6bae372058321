import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import type { EditBox } from "#engine/EditBox";
import { Group } from "#engine/Group";
import type { Fields, NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { Toggle } from "#engine/Toggle";
import { EditField, tick } from "#look/fields";
import { PatinaTag } from "#look/marks";
import { fill, LEFT } from "#look/places";
import { ListText, NoteText, SceneText, ValueText } from "#look/texts";
import { Medal } from "#look/things";
import { PopupWindow } from "#look/windows";
import { NodeAgreement } from "#modules/login/NodeAgreement";
import { SlowButton } from "#modules/login/SlowButton";

/** What stands in front of the scene. */
export const Content = ({ children }: NodeProps) => (
	<Group name="container" with={[fill]}>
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

type FieldProps = NodeProps & Fields<EditBox> & { name: string; label: string };

/** A field to write in, with its name before it; together as wide as the board. */
export const NamedField = ({
	name,
	label,
	size = [276, 52],
	y = 0,
	...props
}: FieldProps) => (
	<Group name={`row_${name}`} size={[370, 52]} y={y}>
		<ListText name={`label_${name}`} text={label} anchor={LEFT} x={-185} />
		<EditField name={name} size={size} anchor={LEFT} x={-91} {...props} />
	</Group>
);

export const MobileField = (props: NodeProps) => (
	<NamedField
		name="mobile"
		label="手机号"
		placeholder="请输入手机号"
		maxLength={20}
		{...props}
	/>
);

/** The field for a code that is sent to the player's phone, and the button that asks for it. */
export const CodeField = (props: NodeProps) => (
	<Group {...props}>
		<NamedField
			name="code"
			label="验证码"
			size={[150, 52]}
			maxLength={8}
			placeholder="验证码"
		/>
		<SlowButton
			name="btnGetSMS"
			text="获取"
			kind="patina"
			pause={0}
			size={[114, 48]}
			x={128}
		/>
	</Group>
);

/** One of the tabs on a board. */
export const BoardTab = ({
	text,
	...props
}: NodeProps & { text: string; isOn?: boolean }) => (
	<Toggle size={[116, 46]} {...props}>
		<Group name="off">
			<Frame frame="tab_closed" size={[116, 46]} />
			<ListText text={text} color={colors.quiet} />
		</Group>
		<Group name="on">
			<Frame frame="tab_open" size={[116, 46]} />
			<ListText text={text} color={colors.title} />
		</Group>
	</Toggle>
);

/** A text on the painting that can be tapped. */
const TextButton = ({
	text,
	size = [110, 44],
	...props
}: NodeProps & { text: string }) => (
	<Button size={size} {...props}>
		<SceneText name="text" text={text} />
	</Button>
);

/** The same on the lacquer of a board or window. */
export const LinkButton = ({
	text,
	size = [110, 44],
	...props
}: NodeProps & { text: string }) => (
	<Button size={size} {...props}>
		<NoteText name="text" text={text} fontSize={20} color={colors.link} />
	</Button>
);

/** Below the board, for those who can't log in. */
export const ContactButton = ({ middleY }: { middleY: number }) => (
	<TextButton
		name="btnHelp"
		text="联系客服"
		with={[<Align right={203} middleY={middleY} />]}
	/>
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
			<Toggle name="toggle_choose" size={[170, 44]}>
				{tick({ x: -68 })}
				<SceneText text="已阅读并同意" anchor={LEFT} x={-46} />
			</Toggle>
			<TextButton
				name="button_agreement"
				text="《用户协议》"
				size={[122, 44]}
			/>
			<SceneText text="与" />
			<TextButton name="button_privacy" text="《隐私协议》" size={[122, 44]} />
		</Layout>
	</NodeAgreement>
);

/** The accounts of other services with which some apps log in. */
export const SocialLogins = (props: NodeProps) => (
	<Layout name="others" size={[320, 90]} gap={36} align="center" {...props}>
		<Medal
			name="btnWX"
			picture="images/MenuIcon/conversation"
			text="微信"
			hue="green"
			size={[58, 58]}
		/>
		<Medal
			name="btnQQ"
			picture="images/MenuIcon/friend"
			text="QQ"
			hue="blue"
			size={[58, 58]}
		/>
		<Medal
			name="btnFacebook"
			picture="images/MenuIcon/friend"
			text="Facebook"
			hue="blue"
			size={[58, 58]}
		/>
	</Layout>
);

/** Name of a saved account, and how it logs in. */
export const AccountName = () => (
	<Layout name="name" size={[300, 30]} gap={10}>
		<ValueText name="lblAccount" />
		<PatinaTag name="spQQ" text="QQ" size={[52, 26]} active={false} />
		<PatinaTag name="spWX" text="微信" size={[52, 26]} active={false} />
		<PatinaTag name="spPhone" text="手机" size={[52, 26]} active={false} />
		<PatinaTag name="spGuest" text="游客" size={[52, 26]} active={false} />
	</Layout>
);
