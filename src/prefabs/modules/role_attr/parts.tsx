import { Frame } from "#core/look/Frame";
import type { NodeProps } from "#engine/jsx-runtime";
import { Sprite } from "#engine/Sprite";
import { RoundButton } from "#look/buttons";
import { ValueText } from "#look/texts";
import { Panel } from "#look/windows";
import { LordPoints } from "#modules/role_attr/LordPoints";
import { OwnPortrait } from "#modules/role_attr/OwnPortrait";

/** A skill or a strategy, right of the lord. */
export const ROW = [1000, 143] as const;
export const ROWS = { size: [ROW[0], 602], x: 155, gap: 10 } as const;
/** Where the words of a row begin. */
export const WORDS_X = -366;

/** The lord whose points are given, at the left of the page. */
export const Lord = ({ children, ...props }: NodeProps) => (
	<Panel size={[300, 602]} x={-505} {...props}>
		<OwnPortrait size={[276, 368]} y={105} />
		{children}
	</Panel>
);

export const icon = [
	<Frame frame="well" size={[112, 112]} x={-432} />,
	<Sprite name="icon" size={[92, 92]} x={-432} />,
];

export const Points = ({ children, ...props }: NodeProps) => (
	<LordPoints name="points" {...props}>
		{children}
		<ValueText name="count" x={-20} />
		<RoundButton name="btn_add" frame="round_plus" x={60} />
	</LordPoints>
);
