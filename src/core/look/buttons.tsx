import type { Fields, NodeProps } from "#engine/jsx-runtime";
import { type ButtonKind, PushButton } from "./PushButton";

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
/** Not now; a tap tells why. */
export const ClayButton = metal("clay");
