import { Frame } from "#core/look/Frame";
import { RedPoint } from "#core/look/RedPoint";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import type { Children, NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { Bar } from "#look/bars";
import { PatinaButton } from "#look/buttons";
import {
	ListText,
	NoteText,
	PartTitle,
	SceneText,
	ValueText,
} from "#look/texts";
import { Medal, type MedalHue } from "#look/things";
import { Panel, PopupWindow, SectionTitle } from "#look/windows";
import { RoleAttrView } from "#modules/role_attr/RoleAttrView";

const RANKS = ["crown", "laurels_champion", "merit"];
const BOX = [334, 176] as const;

const titles = [
	["officer", "官阶"],
	["athletics", "竞技"],
	["tournament", "比武"],
] as const;

const ways: readonly (readonly [string, string, string, MedalHue])[] = [
	["btn_system", "settings", "设置", "blue"],
	["btn_recharge", "gold", "充值", "ochre"],
	["btn_gift", "gift", "礼包码", "cinnabar"],
	["btn_service", "chat", "客服", "green"],
	["btn_account", "locked", "账号", "purple"],
];

interface BoxProps extends NodeProps {
	title: string;
	/** What stands there until it opens. */
	later: string;
	children?: Children;
}

const Box = ({ title, later, children, ...props }: BoxProps) => (
	<Panel size={BOX} {...props}>
		<SectionTitle title={title} size={[300, 34]} y={60} />
		<Group name="open">{children}</Group>
		<Group name="closed">
			<Sprite
				path="images/MenuIcon/locked"
				size={[34, 34]}
				y={8}
				opacity={120}
			/>
			<NoteText text={later} y={-34} />
		</Group>
	</Panel>
);

export default (
	<RoleAttrView
		name="role_attr_ui"
		_ranks={RANKS.map((sign) => `images/MenuIcon/${sign}`)}
	>
		<PopupWindow title="主公" size={[1040, 640]}>
			<Button name="head" size={[230, 296]} x={-360} y={72}>
				<Frame frame="well" size={[230, 296]} />
				<Sprite name="picture" size={[214, 214]} y={30} />
				<SceneText text="更换头像" y={-112} />
			</Button>
			<Sprite name="country" size={[42, 42]} x={-202} y={196} />
			<PartTitle name="name" fontSize={32} x={-170} y={196} anchor={[0, 0.5]} />
			<NoteText text="等级" fontSize={20} x={-222} y={146} anchor={[0, 0.5]} />
			<ValueText name="level" x={-170} y={146} anchor={[0, 0.5]} />
			<PatinaButton
				name="btn_rename"
				text="改名"
				size={[120, 48]}
				x={410}
				y={204}
			/>
			<Layout
				name="titles"
				size={[560, 56]}
				x={190}
				y={142}
				gap={10}
				align="right"
			>
				{titles.map(([name, text]) => (
					<Button name={name} size={[150, 52]}>
						<Frame frame="row" size={[150, 52]} />
						<Frame name="selected" frame="row_selected" size={[150, 52]} />
						<Sprite
							name="picture"
							path="images/MenuIcon/challenge"
							size={[36, 36]}
							x={-44}
						/>
						<ListText text={text} x={22} />
					</Button>
				))}
			</Layout>
			<Box name="lord" title="统御" later="主公修行尚未开启" x={-55} y={12}>
				<NoteText text="等级" fontSize={20} x={-146} y={16} anchor={[0, 0.5]} />
				<ValueText name="level" x={-92} y={16} anchor={[0, 0.5]} />
				<PatinaButton
					name="btn_skills"
					text="修行"
					size={[110, 48]}
					x={94}
					y={16}
				>
					<RedPoint name="red_point" x={50} y={20} active={false} />
				</PatinaButton>
				<Bar name="exp" text="" size={[292, 24]} y={-48} />
			</Box>
			<Box name="office" title="官职" later="50级开启" x={303} y={12}>
				<ValueText name="name" fontSize={30} y={-14} />
			</Box>
			<Layout name="ways" size={[960, 100]} y={-200} gap={64} align="center">
				{ways.map(([name, sign, text, hue]) => (
					<Medal
						name={name}
						picture={`images/MenuIcon/${sign}`}
						text={text}
						hue={hue}
					/>
				))}
			</Layout>
		</PopupWindow>
	</RoleAttrView>
);
