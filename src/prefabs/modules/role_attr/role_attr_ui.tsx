/*
 * Builds the lord's main window: a portrait button, the name line, three ranking buttons, two
 * boxes that can be open or closed, and a row of round buttons. The tables below supply names,
 * labels and pictures, and the tree maps over them, so the order of a table is the order on
 * screen. RoleAttrView wraps it all and gets the ranking pictures as paths.
 */
import { CountryFlag } from "#core/common/CountryFlag";
import { NameLabel } from "#core/common/NameLabel";
import { Frame } from "#core/look/Frame";
import { RedPoint } from "#core/look/RedPoint";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import type { Children, NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { Bar } from "#look/bars";
import { PatinaButton } from "#look/buttons";
import { LEFT } from "#look/places";
import { ListText, NoteText, SceneText, ValueText } from "#look/texts";
import { Medal, type MedalHue } from "#look/things";
import { Panel, PopupWindow, SectionTitle } from "#look/windows";
import { OwnPortrait } from "#modules/role_attr/OwnPortrait";
import { RoleAttrView } from "#modules/role_attr/RoleAttrView";

/**
 * Each sign becomes a picture path in _ranks, in this order, so the view receives a plain list in
 * which position is the only key.
 */
const RANKS = ["crown", "ranking", "merit"];
/**
 * The boxes stand at x 2 and 312, so a width of 300 leaves 10 between them.
 */
const BOX = [300, 160] as const;
/**
 * Shared by the button and both of its frames so that they cover each other. Three titles with two
 * gaps of 10 take 470 of the layout's 480.
 */
const TITLE = [150, 44] as const;

/**
 * Node name, then label.
 */
const titles = [
	["officer", "官阶榜"],
	["athletics", "竞技榜"],
	["tournament", "比武榜"],
] as const;

/**
 * Node name, picture file, label and hue. Five medals of 70 with four gaps of 52 take 558 of the
 * 610 in the layout, so a sixth would not fit at this gap.
 */
const ways: readonly (readonly [string, string, string, MedalHue])[] = [
	["btn_system", "settings", "设置", "blue"],
	["btn_recharge", "gold", "充值", "ochre"],
	["btn_gift", "gift", "礼包码", "cinnabar"],
	["btn_service", "chat", "客服", "green"],
	["btn_account", "locked", "账号", "purple"],
];

interface BoxProps extends NodeProps {
	title: string;
	children?: Children;
}

/**
 * Builds both states at once: the children go under open, the lock and the until note under
 * closed. Neither is switched off here, so whoever owns the box must show just one of them.
 */
const Box = ({ title, children, ...props }: BoxProps) => (
	<Panel size={BOX} {...props}>
		<SectionTitle title={title} size={[272, 34]} y={54} />
		<Group name="open">{children}</Group>
		<Group name="closed">
			<Sprite
				path="images/MenuIcon/locked"
				size={[34, 34]}
				y={8}
				opacity={120}
			/>
			<NoteText name="until" y={-34} />
		</Group>
	</Panel>
);

/**
 * The rename button, titles, boxes and ways all end at x 462, for example 402 + 60 and 312 + 150.
 * The names level and name each occur both in the window and inside a box, so a search by name
 * must start from the right parent.
 */
export default (
	<RoleAttrView
		name="role_attr_ui"
		_ranks={RANKS.map((sign) => `images/MenuIcon/${sign}`)}
	>
		<PopupWindow title="主公" size={[1000, 500]}>
			<Button name="head" size={[296, 380]} x={-314} y={-24}>
				<OwnPortrait size={[296, 380]} />
				<Frame frame="card" size={[150, 40]} y={-156} />
				<SceneText text="更换头像" y={-156} />
			</Button>
			<CountryFlag name="country" size={[42, 42]} x={-127} y={142} />
			<NameLabel
				name="name"
				font="title"
				fontSize={32}
				room={420}
				x={-96}
				y={142}
				anchor={LEFT}
			/>
			<NoteText text="等级" fontSize={20} x={-148} y={83} anchor={LEFT} />
			<ValueText name="level" x={-98} y={83} anchor={LEFT} />
			<PatinaButton
				name="btn_rename"
				text="改名"
				size={[120, 48]}
				x={402}
				y={146}
			/>
			<Layout
				name="titles"
				size={[480, 44]}
				x={222}
				y={90}
				gap={10}
				align="right"
			>
				{titles.map(([name, text]) => (
					<Button name={name} size={TITLE}>
						<Frame frame="button_small_patina" size={TITLE} />
						<Frame name="selected" frame="row_selected" size={TITLE} />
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
			<Box name="lord" title="统御" x={2} y={-26}>
				<NoteText text="等级" fontSize={20} x={-132} y={8} anchor={LEFT} />
				<ValueText name="level" x={-80} y={8} anchor={LEFT} />
				<PatinaButton
					name="btn_skills"
					text="修行"
					size={[110, 48]}
					x={80}
					y={8}
				>
					<RedPoint name="red_point" x={50} y={20} active={false} />
				</PatinaButton>
				<Bar name="exp" text="" size={[268, 24]} y={-48} />
			</Box>
			<Box name="office" title="官职" x={312} y={-26}>
				<Sprite path="images/MenuIcon/seal" size={[52, 52]} y={4} />
				<ValueText name="name" fontSize={26} room={268} y={-46} />
			</Box>
			<Layout
				name="ways"
				size={[610, 80]}
				x={157}
				y={-156}
				gap={52}
				align="center"
			>
				{ways.map(([name, sign, text, hue]) => (
					<Medal
						name={name}
						picture={`images/MenuIcon/${sign}`}
						text={text}
						hue={hue}
						size={[70, 70]}
					/>
				))}
			</Layout>
		</PopupWindow>
	</RoleAttrView>
);
