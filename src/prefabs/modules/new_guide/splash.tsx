/*
 * Builds a splash in which a country's hero stands before that country's banner, name picture and
 * two short lines of text. A dimmed frame fills the space behind it and holds back input. The
 * country string is pasted into the artwork paths, so this one value selects the whole look.
 */
import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { Clip } from "#engine/Clip";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import { Sprite } from "#engine/Sprite";
import { fill } from "#look/places";
import { SceneText, WindowTitle } from "#look/texts";
import { GuideEnterCtl } from "#modules/new_guide/GuideEnterCtl";

interface SplashProps {
	name: string;
	/**
	 * Ends up in four paths: banner_, name_ and hero_ under ui/guide, and flag_ under ui/new_role.
	 * A further country needs artwork for each of them.
	 */
	country: "shu" | "wu" | "wei";
	/** What the country stands for. */
	lines: readonly [string, string];
}

/**
 * The clip is 440 wide on a 480 stroke, so 20 stays free at either end and longer text is cut
 * there.
 */
const Line = ({
	name,
	text,
	x,
	y,
}: {
	name: string;
	text: string;
	x: number;
	y: number;
}) => (
	<Sprite name={name} path="ui/guide/stroke" size={[480, 76]} x={x} y={y}>
		<Group size={[440, 76]} with={[<Clip />]} name="text">
			<WindowTitle text={text} fontSize={38} spacing={8} />
		</Group>
	</Sprite>
);

/** A hero before his country's banner. */
export const Splash = ({ name, country, lines }: SplashProps) => (
	<GuideEnterCtl name={name}>
		<Frame name="mask" frame="dim" with={[<InputBlocker />, fill]} />
		<Group name="bg" x={90}>
			<Sprite path={`ui/guide/banner_${country}`} size={[1300, 330]} />
			<EffectNode
				name="countryIcon"
				loop
				path={`ui/new_role/flag_${country}`}
				scale={1.5}
				x={-118}
				y={-110}
			/>
			<Line name="textBg1" text={lines[0]} x={250} y={-10} />
			<Line name="textBg2" text={lines[1]} x={310} y={-92} />
			<Sprite
				name="icon"
				path={`ui/guide/name_${country}`}
				size={[430, 230]}
				x={270}
				y={128}
			/>
			<SceneText name="hintText" text="#30025#" x={280} y={-210} />
		</Group>
		<Sprite
			name="role"
			path={`ui/guide/hero_${country}`}
			size={[640, 820]}
			x={-340}
			with={[<Align bottom={-10} />]}
		/>
	</GuideEnterCtl>
);
