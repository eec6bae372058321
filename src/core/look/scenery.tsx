import { CloudCurtain } from "#core/common/CloudCurtain";
import { Cover } from "#engine/Cover";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { PictureOnDemand } from "#engine/PictureOnDemand";
import { Afloat } from "./Afloat";
import { Passing } from "./Passing";
import { Landscape } from "./painting";
import { TallScreenPicture } from "./TallScreenPicture";

type Size = readonly [width: number, height: number];

/** Size of pictures that lie behind everything: they fill the longest phones. */
export const WIDEST: Size = [1626, 750];

/** So much of a map has one cloud. */
const SKY_OF_A_CLOUD = 700_000;
/** Steps of the golden ratio fall evenly, and never in rows. */
const GOLDEN = 0.618;
const share = (at: number) => (at % 1) - 0.5;

/** Dawn over the river with the game's name: what lies behind every screen before the game. Panels stand on its right and in its middle, so boats sail on the left. */
export const LoginScene = (props: NodeProps) => (
	<Group name="mainBg" size={WIDEST} {...props} with={[<Cover lean={0.1} />]}>
		<PictureOnDemand name="ground" path="ui/login/scene" size={WIDEST} />
		<PictureOnDemand
			path="ui/login/boat"
			size={[168, 144]}
			x={-444}
			y={-166}
			scale={0.86}
			with={[<Afloat reach={24} period={95} />]}
		/>
		<PictureOnDemand
			path="ui/login/boat"
			size={[168, 144]}
			x={-272}
			y={-152}
			scale={0.6}
			with={[<Afloat reach={-16} period={110} />]}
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

/** The same river, framed in a window. */
export const RiverView = (
	props: NodeProps & { size: Size; lean?: number; lift?: number },
) => <Landscape path="ui/login/scene" whole={WIDEST} {...props} />;

/** Clouds over the whole screen, until they part. */
export const Clouds = () => (
	<CloudCurtain
		name="cloudAni"
		size={[1334, 750]}
		active={false}
		with={[<Cover />]}
	/>
);

/** Clouds that pass low over a map of this size; what stands on it stays clear. */
export const PassingClouds = ({ size: [width, height] }: { size: Size }) => (
	<Group name="clouds">
		{Array.from(
			{ length: Math.round((width * height) / SKY_OF_A_CLOUD) },
			(_, i) => (
				<PictureOnDemand
					path="ui/scenery/cloud"
					size={[300, 200]}
					x={share(0.2 + i * GOLDEN) * width}
					y={share(0.7 + i * GOLDEN * GOLDEN) * height}
					scale={[1 + (i % 3) * 0.2, 0.9 + (i % 3) * 0.15]}
					opacity={200}
					with={[
						<Passing
							way={width + 500}
							period={((150 + (i % 4) * 20) * width) / 1600}
						/>,
					]}
				/>
			),
		)}
	</Group>
);

/** The river at dawn, faint on the lacquer above and below a window's content, where a screen is taller than it. */
export const TallGround = () => (
	<TallScreenPicture
		name="river"
		path="ui/login/scene"
		size={WIDEST}
		opacity={50}
		with={[<Cover />]}
	/>
);
