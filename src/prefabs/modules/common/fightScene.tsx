import { ArmyShortcuts } from "#core/common/ArmyShortcuts";
import { RedPoint } from "#core/look/RedPoint";
import { Align } from "#engine/Align";
import { Cover } from "#engine/Cover";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { RoundButton } from "#look/buttons";
import { fill, LEFT } from "#look/places";
import { WindowTitle } from "#look/texts";
import { Medal, type MedalHue } from "#look/things";

/** A painting that covers the screen and keeps touches from what lies below. */
export const SceneGround = ({ path }: { path: string }) => (
	<Sprite
		name="ground"
		path={path}
		size={[1334, 750]}
		with={[<Cover />, <InputBlocker />]}
	/>
);

/** What lies over a scene: the way back and the title. Children align to its edges. */
export const SceneBody = ({
	title = "",
	children,
}: NodeProps & { title?: string }) => (
	<Group name="body" with={[fill]}>
		<RoundButton
			name="btn_exit"
			frame="round_back"
			with={[<Align left={18} top={12} />]}
		/>
		<WindowTitle
			name="title"
			text={title}
			outline={3}
			anchor={LEFT}
			with={[<Align left={80} top={10} />]}
		/>
		{children}
	</Group>
);

const MEDAL = [70, 70] as const;

/** A medal of a `SceneMenu`, with a hidden red point. */
export const SceneMedal = ({
	icon,
	...props
}: {
	name: string;
	text: string;
	icon: string;
	hue: MedalHue;
}) => (
	<Medal picture={`images/MenuIcon/${icon}`} size={MEDAL} {...props}>
		<RedPoint name="red_point" x={26} y={26} active={false} />
	</Medal>
);

/** The lower left row of medals; it begins with the generals and the strategy. */
export const SceneMenu = ({
	children,
	isGated = false,
}: NodeProps & { isGated?: boolean }) => (
	<ArmyShortcuts
		name="menu"
		isGated={isGated}
		size={MEDAL}
		anchor={LEFT}
		with={[<Layout hug="width" gap={18} />, <Align left={24} bottom={34} />]}
	>
		<SceneMedal name="btn_general" text="武将" icon="generals" hue="cinnabar" />
		<SceneMedal name="btn_strategy" text="策略" icon="technology" hue="green" />
		{children}
	</ArmyShortcuts>
);
