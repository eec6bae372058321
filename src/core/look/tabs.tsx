import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { Toggle } from "#engine/Toggle";
import { ToggleGroup } from "#engine/ToggleGroup";
import { colors } from "./colors";
import { Frame } from "./Frame";
import { RedPoint } from "./RedPoint";
import { ListText } from "./texts";

interface TabsProps extends NodeProps {
	/** The tabs from left to right; their nodes are named "tab0", "tab1" and so on. */
	texts: readonly string[];
	tabSize?: readonly [number, number];
	/** Place of the open one. */
	open?: number;
	/** Places of those that wear a padlock; it is each tab's node "lock". */
	locked?: readonly number[];
}

/** A row of tabs of which one is open. */
export const Tabs = ({
	texts,
	tabSize = [116, 46],
	open = 0,
	locked = [],
	size = [1310, 46],
	...props
}: TabsProps) => (
	<ToggleGroup
		name="btn_group"
		size={size}
		{...props}
		with={[<Layout gap={8} />]}
	>
		{texts.map((text, i) => (
			<Toggle name={`tab${i}`} size={tabSize} isOn={i === open}>
				<Group name="off">
					<Frame frame="tab_closed" size={tabSize} />
					<ListText text={text} color={colors.quiet} fontSize={22} />
				</Group>
				<Group name="on">
					<Frame frame="tab_open" size={tabSize} />
					<ListText text={text} color={colors.title} fontSize={22} />
				</Group>
				<Sprite
					name="lock"
					path="images/MenuIcon/locked"
					size={[18, 18]}
					x={tabSize[0] / 2 - 15}
					y={tabSize[1] / 2 - 14}
					active={locked.includes(i)}
				/>
				<RedPoint
					name="red_point"
					x={tabSize[0] / 2 - 8}
					y={tabSize[1] / 2 - 3}
					active={false}
				/>
			</Toggle>
		))}
	</ToggleGroup>
);
