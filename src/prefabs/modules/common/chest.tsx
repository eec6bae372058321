/*
 * Lays out a milestone chest whose shut, open and due pictures are stacked on one spot. Only the
 * shut one starts active; the due one is a button with a looping effect and a red point.
 */
import { ProgressChest } from "#core/common/ProgressChest";
import { RedPoint } from "#core/look/RedPoint";
import { Button } from "#engine/Button";
import { EffectNode } from "#engine/EffectNode";
import type { NodeProps } from "#engine/jsx-runtime";
import { Sprite } from "#engine/Sprite";
import { ValueText } from "#look/texts";

/**
 * Shared by the root and its pictures. Props can resize the root, but the pictures keep 76 by 76.
 */
const SIZE = [76, 76] as const;

/** Its threshold stands `drop` below it, which leaves room for the bar. */
export const ChestMark = ({
	drop = 74,
	...props
}: NodeProps & { drop?: number }) => (
	<ProgressChest size={SIZE} {...props}>
		<Sprite name="close" path="ui/daily/chest_shut" size={SIZE} />
		<Sprite name="open" path="ui/daily/chest_open" size={SIZE} active={false} />
		<Button name="getStatus" size={SIZE} active={false}>
			<EffectNode path="effect/ui/QT_003_2" loop />
			<Sprite path="ui/daily/chest_due" size={SIZE} />
			<RedPoint x={30} y={28} />
		</Button>
		<ValueText name="score" fontSize={20} y={-drop} />
	</ProgressChest>
);
