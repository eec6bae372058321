import { MavoPath } from "#config/MavoPath";
import { LordCity } from "#core/common/LordCity";
import { Frame } from "#core/look/Frame";
import { Seal } from "#core/look/Seal";
import { Button } from "#engine/Button";
import { EffectNode } from "#engine/EffectNode";
import { FrontLayer } from "#engine/FrontLayer";
import { InputBlocker } from "#engine/InputBlocker";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { SceneName, SceneText } from "#look/texts";

/** Points down at what is the role's own. */
export const OwnArrow = (props: NodeProps) => (
	<EffectNode
		name="arrow"
		path={`${MavoPath.ANIMATION}area/arrow`}
		loop
		active={false}
		{...props}
	/>
);

/** Above all cities of a map, however near they stand. */
const NAMES = 10_000;

/** A map that markers of cities stand on. */
export const CityMap = (props: NodeProps) => (
	<Sprite name="map" with={[<FrontLayer height={NAMES} />]} {...props} />
);

/** A square flag beside a city; its text is the lord's own. */
export const CityFlag = ({
	size,
	...props
}: Omit<NodeProps, "size"> & { size: number }) => (
	<Seal name="flag" size={[size, size]} {...props}>
		<Sprite
			path="ui/map/flagpole"
			size={[size * 0.2, size * 2]}
			x={size * -0.52}
			y={size * -0.36}
		/>
	</Seal>
);

/** A lord's city on a map; a tap on its name counts, too. One that is seen from afar needs larger names. */
export const CityMarker = ({
	nameSize = 18,
	...props
}: NodeProps & { nameSize?: number }) => (
	<LordCity size={[160, 130]} {...props}>
		<Button name="build" with={[<Sprite rawSize />]}>
			<Layout
				name="name_bg"
				hug="width"
				size={[0, nameSize + 10]}
				gap={4}
				padding={[10, 0, 10, 0]}
				y={-60}
				with={[<Frame frame="plate" />, <InputBlocker />]}
			>
				<Sprite
					name="defendIcon"
					path="images/MenuIcon/shield"
					size={[20, 20]}
				/>
				<SceneName name="name" fontSize={nameSize} outline={0} room={210} />
			</Layout>
		</Button>
		<EffectNode name="effect" loop />
		<CityFlag size={30} x={-62} y={22} />
		<SceneText name="server" fontSize={20} y={-90} />
		<OwnArrow y={76} />
	</LordCity>
);
