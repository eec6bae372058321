import { Bubble } from "./parts";

export default <Bubble name="ConfidantTalkPanel" active />;
