/*
 * Lays out the well of refunded materials, used by the succession window. The list and the hint
 * lie in the same well, and RefundPreview is attached after the caller's props, so it can't be
 * overridden.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import type { NodeProps } from "#engine/jsx-runtime";
import { RecyclingList } from "#engine/RecyclingList";
import { ScrollBar } from "#look/lists";
import { EmptyState } from "#look/things";
import { Well } from "#look/windows";
import { RefundPreview } from "#modules/store/inherit/RefundPreview";

/**
 * Eleven of these with ten gaps of 8 and 16 of padding on both sides take 948 of the list's 956
 * width.
 */
const goods = <GoodsItem size={[76, 76]} />;

/** The materials that the player gets back for a general. */
export const RefundWell = ({
	hint = "",
	...props
}: NodeProps & { hint?: string }) => (
	<Well name="refund" size={[964, 222]} {...props} with={[<RefundPreview />]}>
		<RecyclingList
			name="list"
			row={goods}
			columns={11}
			gap={8}
			padding={16}
			size={[956, 214]}
		>
			<ScrollBar />
		</RecyclingList>
		<EmptyState name="hint" text={hint} picture="images/MenuIcon/bag" />
	</Well>
);
