import { Align } from "#engine/Align";

/** Stretches a node over the whole of its parent, and keeps it so. */
export const fill = <Align left={0} right={0} top={0} bottom={0} />;

/** Anchors of what begins at its position, and of what ends there. */
export const LEFT = [0, 0.5] as const;
export const RIGHT = [1, 0.5] as const;
