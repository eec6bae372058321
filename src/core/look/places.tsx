import { Align } from "#engine/Align";

/** Stretches a node over the whole of its parent, and keeps it so. */
export const fill = <Align left={0} right={0} top={0} bottom={0} />;
