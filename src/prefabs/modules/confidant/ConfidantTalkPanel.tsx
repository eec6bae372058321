import { Bubble } from "./parts";

// Over the picture of the school's windows, clear of their cards and buttons.
export default <Bubble name="ConfidantTalkPanel" active x={245} y={193} />;
