/*
 * Exports one speech bubble from the shared parts, active from the start.
 */
import { Bubble } from "./parts";

export default <Bubble name="ConfidantTalkPanel" size={[520, 147]} active />;
