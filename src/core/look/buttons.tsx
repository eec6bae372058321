import { Button } from "#engine/Button";
import type { Fields, NodeProps } from "#engine/jsx-runtime";
import { Frame } from "./Frame";
import type { FrameName } from "./frames";
import { type ButtonKind, PushButton } from "./PushButton";
import { ValueText } from "./texts";

export type ButtonProps = NodeProps & Omit<Fields<PushButton>, "kind">;

const metal =
	(kind: ButtonKind) =>
	({ size = [200, 60], ...props }: ButtonProps) => (
		<PushButton size={size} kind={kind} {...props} />
	);

/** The step that most players want; one on a screen. */
export const GiltButton = metal("gilt");
/** Another way. */
export const PatinaButton = metal("patina");
/** Takes something away. */
export const CinnabarButton = metal("cinnabar");

/** A round button with a picture of the look on it. */
export const RoundButton = ({
	frame = "round",
	size = [46, 46],
	with: more = [],
	...props
}: NodeProps & { frame?: FrameName }) => (
	<Button size={size} {...props} with={[<Frame frame={frame} />, ...more]} />
);

/** Explains the thing beside it. */
export const HelpButton = (props: NodeProps) => (
	<RoundButton name="btnHelp" size={[40, 40]} {...props}>
		<ValueText text="?" fontSize={24} />
	</RoundButton>
);
