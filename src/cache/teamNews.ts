/** For whoever has not left his team by his own wish. */
export const THROWN_OUT = "已被请出队伍";
