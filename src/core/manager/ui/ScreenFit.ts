import { CommonConfig } from "#core/config/CommonConfig";
import { SettingOpTypeEnum } from "#core/enum/SettingEnum";
import { ClearOfNotch } from "#core/look/ClearOfNotch";
import { Align } from "#engine/Align";
import { EditBox } from "#engine/EditBox";
import { Layout } from "#engine/Layout";
import type { SceneNode } from "#engine/SceneNode";
import { stage } from "#engine/Stage";
import { localStore } from "#framework/LocalStore";
import { runtime } from "#framework/runtime";
import { staysClear } from "./notches";

const { DESIGN_WIDTH, DESIGN_HEIGHT } = CommonConfig;
/** Phones of this system report more room beside the notch than a view needs. */
const IOS_CORRECTION = 15;

/** The design size, stretched along one side so that it fills the device's screen. */
export class ScreenFit {
	realWidth: number = DESIGN_WIDTH;
	realHeight: number = DESIGN_HEIGHT;
	private pageWidth = 0;

	get ratioX(): number {
		return this.realWidth / DESIGN_WIDTH;
	}

	get ratioY(): number {
		return this.realHeight / DESIGN_HEIGHT;
	}

	fit(): void {
		const { width, height } = stage.frame;
		if (!width || !height) return;
		// The keyboard has taken room from the page: the game goes on below it.
		if (EditBox.edited && width === this.pageWidth) return;
		this.pageWidth = width;
		const design = DESIGN_WIDTH / DESIGN_HEIGHT;
		const isWide = width / height >= design;
		this.realWidth = isWide ? (DESIGN_HEIGHT * width) / height : DESIGN_WIDTH;
		this.realHeight = isWide ? DESIGN_HEIGHT : (DESIGN_WIDTH * height) / width;
		stage.resize(this.realWidth, this.realHeight);
	}

	scaleWidth({ width }: SceneNode): number {
		return (this.realWidth - DESIGN_WIDTH + width) / width;
	}

	scaleHeight({ height }: SceneNode): number {
		return (this.realHeight - DESIGN_HEIGHT + height) / height;
	}

	/** At this scale a node of the design's size covers the stretched side. */
	coverScale(node: SceneNode): number {
		return this.ratioX > this.ratioY
			? this.scaleWidth(node)
			: this.scaleHeight(node);
	}
}

/** Keeps a node clear of notches at the left and the right. */
export function fixSafeArea(node: SceneNode): void {
	if (staysClear()) return;
	const align = node.ensure(Align);
	if (!node.get(ClearOfNotch)) {
		const isIos = runtime.isNative && runtime.os === "ios";
		align.left = align.right = isIos ? -IOS_CORRECTION : 0;
		node.add(ClearOfNotch);
	}
	align.alignNow();
}

const isConfirmRight = () =>
	localStore.get(SettingOpTypeEnum.RIGHT_ON_RIGHT, 0) > 0;

/** Puts confirm and cancel on the sides that the player chose. */
export function fixSureAndCancelPos(
	confirm: SceneNode | null,
	cancel: SceneNode | null,
): void {
	if (!confirm || !cancel) return;
	const [left, right] = [confirm.x, cancel.x].sort((a, b) => a - b) as [
		number,
		number,
	];
	confirm.x = isConfirmRight() ? right : left;
	cancel.x = isConfirmRight() ? left : right;
}

/** The same for two buttons in a layout, by their order. */
export function fixSureAndCancelPosInLayout(
	confirm: SceneNode | null,
	cancel: SceneNode | null,
): void {
	const parent = confirm?.parentNode;
	if (!parent || parent !== cancel?.parentNode || !parent.get(Layout)) return;
	const confirmFirst = confirm.siblingIndex < cancel.siblingIndex;
	if (confirmFirst !== isConfirmRight()) return;
	const [low, high] = confirmFirst ? [confirm, cancel] : [cancel, confirm];
	const [first, second] = [low.siblingIndex, high.siblingIndex];
	high.siblingIndex = first;
	low.siblingIndex = second;
}
