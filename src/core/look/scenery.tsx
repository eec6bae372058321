import { CloudCurtain } from "#core/common/CloudCurtain";
import { Cover } from "#engine/Cover";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { PictureOnDemand } from "#engine/PictureOnDemand";
import { Afloat } from "./Afloat";
import { TallScreenPicture } from "./TallScreenPicture";

/** Dawn over the river with the game's name: what lies behind every screen before the game. */
export const LoginScene = (props: NodeProps) => (
	<Group
		name="mainBg"
		size={[1626, 750]}
		{...props}
		with={[<Cover lean={0.1} />]}
	>
		<PictureOnDemand name="ground" path="ui/login/scene" size={[1626, 750]} />
		<PictureOnDemand
			path="ui/login/boat_1"
			size={[168, 144]}
			x={-424}
			y={-166}
			scale={0.86}
			with={[<Afloat reach={30} period={95} />]}
		/>
		<PictureOnDemand
			path="ui/login/boat_1"
			size={[168, 144]}
			x={2}
			y={-178}
			with={[<Afloat reach={-36} period={110} />]}
		/>
		<PictureOnDemand
			name="signin_logo"
			path="ui/login/signin_logo"
			size={[500, 270]}
			x={-262}
			y={150}
		/>
	</Group>
);

/** Clouds over the whole screen, until they part. */
export const Clouds = () => (
	<CloudCurtain
		name="cloudAni"
		size={[1334, 750]}
		active={false}
		with={[<Cover />]}
	/>
);

/** The river at dawn, faint on the lacquer above and below a window's content, where a screen is taller than it. */
export const TallGround = () => (
	<TallScreenPicture
		name="river"
		path="ui/login/scene"
		size={[1626, 750]}
		opacity={50}
		with={[<Cover />]}
	/>
);
