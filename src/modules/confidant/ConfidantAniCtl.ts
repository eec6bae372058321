/*
 * Places and starts a beauty's animated figure. Her id picks the shift, the kind of view picks the
 * scale, and the last part of her picture's path picks the animation. The large still picture is
 * found from the same path, with one folder word exchanged.
 */
import type { ConfidantData } from "#cache/confidant/ConfidantData";
import { MavoPath } from "#config/MavoPath";
import {
	BEAUTY_ANI_VIEW_TYPE,
	CONFIDANT_WOMEN_TYPE as Who,
} from "#core/enum/ConfidantEnum";
import { Component } from "#engine/Component";
import { EffectNode } from "#engine/EffectNode";
import { fileNameOf } from "#utils/fileNameOf";
import { Pictures } from "#utils/Pictures";

/** Each figure lies elsewhere in its frames. */
const OFFSETS: Readonly<Record<number, readonly [x: number, y: number]>> = {
	[Who.BEI_MI_HU]: [-100, -32],
	[Who.ZHANG_QI_YING]: [-188, -15],
	[Who.ZAHNG_XING_CAI]: [0, -35],
	[Who.FU_SHOU]: [20, -13],
	[Who.BU_LIAN_SHI]: [-50, -12],
	[Who.ZHANG_NING]: [-40, 0],
	[Who.XIAO_QIAO]: [-40, 0],
};

/** The large picture that goes with her head. */
export const beautyPicture = ({ filePath }: ConfidantData): string =>
	filePath.replace("General", "Beauty");

/** Plays a terrace beauty's figure on the child "figure". */
export class ConfidantAniCtl extends Component {
	showAni({ id, filePath }: ConfidantData, view: BEAUTY_ANI_VIEW_TYPE): void {
		const figure = this.node.part("figure", EffectNode);
		figure.loop = true;
		// Off while it is moved and scaled, so that a figure from an earlier call isn't seen
		// jumping to the new place.
		figure.node.active = false;
		// An id that the table lacks gets [0, 0], no shift at all.
		figure.node.position.set(...(OFFSETS[id] ?? [0, 0]));
		figure.node.scale.set(
			view === BEAUTY_ANI_VIEW_TYPE.BEAUTY_SHOW ? 1.8 : 1.6,
		);
		Pictures.playAsyncAni(
			figure,
			MavoPath.CONFIDANT_PLIST_ANIM + fileNameOf(filePath),
		);
	}
}
